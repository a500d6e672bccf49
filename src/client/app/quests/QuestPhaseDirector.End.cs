using Tessary.Scene;

namespace Tessary;

/// <summary>The ways out of a quest.</summary>
public sealed partial class QuestPhaseDirector
{
    const float EndFade = 0.7f;

    /// <summary>The battle scene has fought a battle to its end.</summary>
    /// <returns>The type of the phase that follows; 0 for none.</returns>
    public int AfterBattle(bool isWin)
    {
        // A script may have had the quest cleared before its last phase.
        if (isWin && DataManager.Instance.QuestResultList.Count > 0) OnFinishStoryEnd();
        else if (isWin || GetCurrentQuestPhaseMst().IgnoreLose != 0) return NextQuestPhase();
        else GiveupQuest(OnFinishGiveupQuest);
        return (int)QuestPhaseType.None;
    }

    public void StoryEnd(Action callback)
    {
        Battles.EvaluateMissions();
        Report(new QuestRequest.StoryEnd(), callback);
    }

    public void GiveupQuest(Action callback) => Report(new QuestRequest.GiveUp(), callback);

    public static void OnFinishStoryEnd()
    {
        // Without an answer there is nothing to show.
        var results = DataManager.Instance.QuestResultList;
        var isHomeNext = results.Count == 0 || IsInitialQuest(results[0].QuestId);
        Leave(isHomeNext ? SceneTypes.Home : QuestClearedScene, null, EndFade);
        End();
    }

    public static void OnFinishGiveupQuest()
    {
        GameSound.SetSceneReverb(ReverbPreset.Off);
        // It covers the screen on its way out, and is found by the stack.
        var scene = Current;
        Controller.ClearSceneStack();
        BattleResultScene.GoNextScene(scene, QuestRequest.QuestID, false);
        End();
    }

    /// <summary>For the result scene.</summary>
    public static void GotoAfterResult()
    {
        if (Current is { Exists: true } scene) scene.ScenePushWithPop(AfterResultScene, null, new(EndFade, 0));
        else Controller.PushSceneWithPop(AfterResultScene, null, new(EndFade, 0));
    }

    /// <summary>The party as it is now is kept, to show afterwards what has grown.</summary>
    void Report(BaseRequest request, Action callback)
    {
        IsReported = true;
        DataManager.Instance.BattleSaveInfo = DataManager.Instance.CreateBattleSaveInfo();
        StartRoutine(AfterReport(ServerCall.Send(request, WaitingSign.Sign), callback));
    }

    static IEnumerator AfterReport(ServerCall report, Action? callback)
    {
        while (!report.IsDone && !Controller.IsChanging) yield return null;
        // After some refusals the connection leaves the scene by itself: a second change would undo that one.
        if (Controller.IsChanging) DestroyInstance();
        else callback?.Invoke();
    }

    static void Leave(SceneTypes target, SceneParameters? parameters, float fadeOut)
    {
        GameSound.SetSceneReverb(ReverbPreset.Off);
        if (Current is { Exists: true } scene) scene.ScenePush(target, parameters, new(fadeOut, 0));
        else Controller.PushScene(target, parameters, new(fadeOut, 0));
    }

    static void End()
    {
        Battles.DiscardSave();
        DestroyInstance();
    }
}
