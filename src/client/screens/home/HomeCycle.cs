using Tessary.UI.Home;

namespace Tessary.Scene;

/// <summary>Asks the server every few minutes what is new, and hands out what it has for the player.</summary>
sealed class HomeCycle
{
    int margin;

    /// <summary>The bonuses are looked for as soon as nothing else is in the way.</summary>
    bool isBonusWaiting;

    static ConnectManager Connection => ConnectManager.Instance;

    static AppManager Application => AppManager.Instance;

    static bool IsHomeFree => UIPageManager.Instance.GetPageStackCount() == 0;

    /// <summary>Before the player sees the home.</summary>
    public IEnumerator Begin()
    {
        margin = MasterUtil.GetDefineNumber(DefineMstConst.DEFINE_CYCLE_HOME_MARGIN_SEC) ?? 0;
        Connection.AddRequest(new NoticeUpdate());
        Send();
        while (Connection.IsBusy) yield return null;
        isBonusWaiting = true;
    }

    public void Update(HomeScene home, UIHomeEventMenu events)
    {
        if (Connection.IsBusy) return;
        if (margin > 0 && Application.HomeCycleConnectElapsedTime >= margin)
        {
            Send();
            isBonusWaiting = true;
        }
        else if (isBonusWaiting && IsHomeFree && !TutorialManager.Instance.IsRunningTutorial)
        {
            isBonusWaiting = false;
            TutorialManager.Instance.HoldTouchesFor(home, false);
            events.CheckLoginBonus();
        }
    }

    /// <summary>A lesson is over. Between it and the bonus that has waited for its end nothing is touched.</summary>
    public void OnFinishTutorial(HomeScene home)
    {
        if (isBonusWaiting && IsHomeFree) TutorialManager.Instance.HoldTouchesFor(home, true);
    }

    static void Send()
    {
        Application.HomeCycleConnectElapsedTime = 0;
        RequestManager.Instance.BatchRequest(false, null);
        Connection.AddRequest(new CycleHomeUpdate());
        Connection.ConnectStart(false, true);
    }
}
