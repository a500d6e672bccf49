/*
 * Picks the scene after the login in a fixed order. An interrupted battle is settled first; only
 * if that has started no quest does the tutorial quest follow, and home is what remains.
 */
using Tessary.Battle.Log;
using static Tessary.Constants.Game.UiBuiltInMsg;

namespace Tessary.Scene;

/// <summary>Where the login leads: back into an interrupted battle, to the first quest, or home.</summary>
public sealed partial class LoginScene
{
    const int TutorialSwitchType = 800, TutorialSwitchIndex = 394;
    const int TutorialQuestId = 1, TutorialQuestCategory = 3;

    IEnumerator SelectNextScene()
    {
        var resume = new BattleResume(AppManager.Battles);
        yield return resume.Settle();
        // 0 stands for the usual 2.5 seconds.
        music.FadeOutBgm(0);
        if (resume.HasStartedQuest) yield break;
        if (IsTutorialQuest) yield return StateTutorialQuest();
        else GoHome();
    }

    static bool IsTutorialQuest => DataManager.Instance.BootResult.IsTutorial >= 1
        && !TutorialManager.Instance.IsTutorialSkip
        && !DataManager.Instance.IsSwitch(TutorialSwitchType, TutorialSwitchIndex);

    void GoHome()
    {
        CommonUIManager.Instance.BgScreen.Enable = true;
        ScenePush(SceneTypes.Home);
    }

    static IEnumerator StateTutorialQuest()
    {
        // Static fields of the request's class, not arguments, so they are set before the request
        // is created.
        QuestRequest.QuestID = TutorialQuestId;
        QuestRequest.QuestCategory = TutorialQuestCategory;
        QuestRequest.SetRainforceFriendData(0, true);
        var start = ServerCall.Send(new QuestRequest.StoryStart());
        yield return start;
        // After a failure there is no quest to enter, so the game reboots, unless a scene change
        // is already under way.
        if (start.Succeeded) QuestPhaseDirector.SetupAndStartQuest(TutorialQuestId, false);
        else if (!AppManager.Instance.SceneController.IsChanging) AppManager.Instance.SceneController.RebootGame();
    }
}
