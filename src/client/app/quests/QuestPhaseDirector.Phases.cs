using Tessary.Battle.Log;
using Tessary.Scene;

namespace Tessary;

/// <summary>From phase to phase.</summary>
public sealed partial class QuestPhaseDirector
{
    /// <summary>The tutorial's earlier phases do with a part of the resources.</summary>
    const int FirstFullPhase = 15;

    /// <summary>A blank record outside of quests.</summary>
    public static QuestPhaseMst GetCurrentQuestPhaseMst() =>
        FindPhase(Progress.PhaseNo) is { } phase ? phase : default;

    /// <summary>A <see cref="QuestPhaseType"/>.</summary>
    public static int GetCurrentPhaseType() => GetCurrentQuestPhaseMst().PhaseType;

    /// <summary>Begins the next phase, or ends the quest after the last one.</summary>
    /// <returns>The phase's type; 0 when the quest is over.</returns>
    public int NextQuestPhase()
    {
        if (isOnTheWay) return GetCurrentPhaseType();
        isOnTheWay = true;
        if (startForResume)
        {
            startForResume = false;
            Progress.PhaseNo = Math.Max(Progress.PhaseNo, 1);
        }
        else
        {
            var previous = Progress.PhaseNo;
            Progress.PhaseNo = GetNextPhaseNo(previous + 1);
            if (!IsArena && FindPhase(previous) is not { PhaseType: (int)QuestPhaseType.Battle })
                Battles.Save(BattleSave.Status.QuestNext, false);
        }
        if (FindPhase(IsArena ? 1 : Progress.PhaseNo) is not { } phase)
        {
            if (DataManager.Instance.QuestResultList.Count > 0) OnFinishStoryEnd();
            else StoryEnd(OnFinishStoryEnd);
            return (int)QuestPhaseType.None;
        }
        Lead(RunPhase(phase));
        Battles.TellScript(phase.PhaseNo, phase.PhaseType);
        return IsArena ? phase.PhaseType : GetCurrentPhaseType();
    }

    /// <summary>Passes over the stories that the player has seen and wants skipped.</summary>
    public static int GetNextPhaseNo(int phaseNo)
    {
        var skips = DataManager.Instance.ScenarioSetting.GetBoolValue(ConfigScenarioType.StorySkip);
        while (skips && FindPhase(phaseNo) is { PhaseType: (int)QuestPhaseType.Adventure } story
            && CommonUtil.IsShowAdv(story.AdventureID)) phaseNo++;
        return phaseNo;
    }

    /// <summary>Jumps to another phase, for a quest's script.</summary>
    public void GotoQuestPhase(int phaseNo)
    {
        if (IsReported || phaseNo == Progress.PhaseNo || FindPhase(phaseNo) is not { } phase) return;
        Progress.PhaseNo = phaseNo;
        isOnTheWay = true;
        Lead(Jump(phase));
    }

    IEnumerator Jump(QuestPhaseMst phase)
    {
        yield return null;
        Enter(phase, forceRestart: true);
    }

    IEnumerator RunPhase(QuestPhaseMst phase)
    {
        yield return null;
        if (Battles.IsScriptRunning)
        {
            while (Battles.IsScriptRunning) yield return null;
            yield return null;
        }
        if (AppManager.Instance.IsTutorial && phase.PhaseNo >= FirstFullPhase) yield return LeaveTutorial();
        Enter(phase, forceRestart: false);
    }

    void Enter(QuestPhaseMst phase, bool forceRestart)
    {
        isOnTheWay = false;
        if (phase.PhaseType == (int)QuestPhaseType.Battle) GotoBattle(forceRestart);
        else if (phase.PhaseType == (int)QuestPhaseType.Adventure
            && MasterUtil.GetAdventureMst(phase.AdventureID).ADVENTURE_ID != 0)
            GotoAdventure(phase.AdventureID, null);
        else NextQuestPhase();
    }

    /// <summary>In the running battle scene, or else in a new one.</summary>
    public void GotoBattle(bool forceRestart)
    {
        if (Controller.GetScene<BattleScene>() is { } battle)
        {
            battle.StartBattle(forceRestart);
            return;
        }
        var target = new BattleSceneParameters { NextScene = SceneTypes.QuestPhaseDirector };
        if (Current is { Exists: true } scene) scene.ScenePushWithPop(SceneTypes.Battle, target);
        else Controller.PushSceneWithPop(SceneTypes.Battle, target, null);
    }

    /// <param name="callback">Called at the story's end in place of the next phase.</param>
    public void GotoAdventure(int adventureID, Action? callback)
    {
        if (MasterUtil.GetAdventureMst(adventureID).ADVENTURE_ID == 0) return;
        if (Controller.GetScene<IStoryScene>() is not null) StartRoutine(RestartStory(adventureID, callback));
        else OpenStory(new([adventureID], SceneTypes.QuestPhaseDirector, null) { FinishCallback = callback });
    }

    static IEnumerator RestartStory(int adventureID, Action? callback)
    {
        Controller.PopSceneByOverlap(nameof(SceneTypes.Adv));
        while (Controller.IsLoading()) yield return null;
        Battles.HideEncounter();
        OpenStory(new([adventureID], SceneTypes.QuestPhaseDirector, null) { FinishCallback = callback });
    }

    /// <summary>Over the battle, when there is one.</summary>
    static void OpenStory(AdvSceneParameters story)
    {
        if (Controller.GetScene<BattleScene>() != null)
            Controller.PushSceneByOverlap(SceneTypes.Adv, SceneTypes.Battle, story, null);
        else if (Current is { Exists: true } scene) scene.ScenePush(SceneTypes.Adv, story);
        else Controller.PushScene(SceneTypes.Adv, story, null);
    }

    /// <summary>Leads from the running story into a battle; false without a story.</summary>
    public static bool EncountEffect()
    {
        if (Controller.GetScene<IStoryScene>() is not { } story) return false;
        Battles.PlayEncounter(story.GetCameras(), UI.CommonUIManager.Instance.FaderCanvas, static () =>
        {
            if (Controller.GetScene<IStoryScene>() is { } shown) shown.ShowBg(false);
        });
        Sound.GameSound.FadeOutBgm(EndFade);
        return true;
    }

    static BaseScene? Current => Controller.GetCurrentScene() is { } scene && scene != null ? scene : null;

    static QuestPhaseMst? FindPhase(int phaseNo) =>
        Progress.FindPhaseMst(phaseNo) is >= 0 and var index ? Progress.QuestPhaseMstList[index] : null;
}

/// <summary>The scene that tells a story, by itself or over a battle.</summary>
public interface IStoryScene
{
    /// <summary>Those of its background.</summary>
    IReadOnlyList<Camera> GetCameras();

    void ShowBg(bool show);
}
