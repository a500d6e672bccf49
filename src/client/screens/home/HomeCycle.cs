using Tessary.UI.Home;

namespace Tessary.Scene;

/// <summary>Hands out what the server has for the player.</summary>
sealed class HomeCycle
{
    readonly NewsCycle news = new();

    /// <summary>The bonuses are looked for as soon as nothing else is in the way.</summary>
    bool isBonusWaiting;

    /// <summary>Before the player sees the home.</summary>
    public IEnumerator Begin()
    {
        ServerCall.SendAlone(new NoticeUpdate(), WaitingSign.None);
        yield return news.Ask();
    }

    public void Update(HomeScene home, UIHomeEventMenu events)
    {
        isBonusWaiting |= news.Update();
        if (!isBonusWaiting || !NewsCycle.IsSceneFree || TutorialManager.Instance.IsRunningTutorial) return;
        isBonusWaiting = false;
        TutorialManager.Instance.HoldTouchesFor(home, false);
        events.CheckLoginBonus();
    }

    /// <summary>A lesson is over. Between it and the bonus that has waited for its end nothing is touched.</summary>
    public void OnFinishTutorial(HomeScene home)
    {
        if (isBonusWaiting && NewsCycle.IsSceneFree) TutorialManager.Instance.HoldTouchesFor(home, true);
    }
}
