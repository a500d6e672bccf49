using LuaNative;
using Tessary.Battle;
using Tessary.Scene;

namespace Tessary.Lua;

// How a quest's script steers the quest and its battles. After what takes a while, the script yields to wait for it.
public sealed partial class QuestLuaExecuter
{
    const float FramesPerSecond = 60, MostStoryless = 1;

    bool shouldBeResumeBattle;

    /// <summary>For how long the story that the script waits for has been nowhere.</summary>
    float storyless;

    /// <summary>Behind its fade. Until it is done, the quest goes nowhere else.</summary>
    Routine? leap;

    /// <summary>From the call on: the fight mustn't be decided while the story loads.</summary>
    public bool IsTellingOverBattle => waitAdv && shouldBeResumeBattle;

    static CommonUIManager Common => CommonUIManager.Instance;

    [Published] static int GetQuestID() => QuestRequest.QuestID;
    [Published("GetPhase")] static int GetCurrentPhase() => DataManager.Instance.BattleDataInfo.PhaseNo;

    [Published]
    static int GetPhaseType(int phaseNo) =>
        DataManager.Instance.BattleDataInfo.QuestPhaseMstList.Find(row => row.PhaseNo == phaseNo).PhaseType;

    /// <summary>Gets the next battle ready behind a story.</summary>
    [Published]
    void PreloadBattle()
    {
        if (!Phases.Keys.Any(static phaseNo => phaseNo >= GetCurrentPhase() && IsBattlePhase(phaseNo))) return;
        preloadBattle = true;
        if (Scenes.GetScene<BattleScene>() != null) return;
        var parameters = new BattleSceneParameters { NextScene = SceneTypes.QuestPhaseDirector, Preload = true };
        Scenes.PushScene(SceneTypes.Battle, parameters, null);
    }

    [Published("EncountEffect")] void PlayEncounter() => waitCapture = QuestPhaseDirector.EncountEffect();

    [Published]
    void PauseBattle(BattleManager battle, bool pause = true, int level = 1)
    {
        battle.Pause.PauseBattle(pause, level);
        waitBattlePhase |= pause;
    }

    /// <param name="flags">1 stops the units, 2 the display; 0 lets all go on.</param>
    [Published] static void StopBattle(BattleManager battle, int flags) => battle.Pause.WaitBattle(flags);

    [Published]
    static void TimeStop(BattleManager battle, bool stop)
    {
        if (stop) battle.TimeStops.Begin(TimeStopCause.QuestLua);
        else battle.TimeStops.End(TimeStopCause.QuestLua);
    }

    [Published] static void BattleNoWinPose(BattleManager battle, bool flag) => battle.Exit.HasPose = !flag;
    [Published] static void ForceWin(BattleManager battle, bool questClear) => battle.ForceWin(questClear);
    [Published] static void ForceLose(BattleManager battle, bool canContinue) => battle.ForceLose(canContinue);

    /// <param name="type">From 1 on, behind a fade.</param>
    [Published]
    void ChangePhase(int phaseNo, int type, int frames)
    {
        if (!Phases.ContainsKey(phaseNo) || phaseNo == GetCurrentPhase()) return;
        StopRoutine(leap);
        leap = null;
        if (type < 1) GoTo(phaseNo);
        else leap = StartRoutine(TransitionPhase(phaseNo, frames / FramesPerSecond));
    }

    /// <summary>Whether the fade between waves covers the display, too. Scripts can't call it.</summary>
    public static void BattleFadeOutFull(bool full) => Battle.IfExists?.Exit.CoversAll = full;

    /// <summary>Uncovers the screen.</summary>
    [Published] static void FadeIn(float time) => Common.FadeOut(time, null);

    [Published]
    static void FadeOut(float time, bool keepLoading = false)
    {
        Common.FadeInBattle(time, null, null);
        if (!keepLoading) Common.HideLoading();
    }

    [Published]
    void PlayAdv(BattleManager? battle, int adventureID, bool hideBg)
    {
        // A story that isn't there would never end.
        if (MasterUtil.GetAdventureMst(adventureID).ADVENTURE_ID == 0) return;
        waitAdv = true;
        shouldBeResumeBattle = battle != null;
        if (battle != null && hideBg) battle.BgMng.HideBg();
        QuestPhaseDirector.Instance.GotoAdventure(adventureID, OnFinishAdv);
    }

    void OnFinishAdv()
    {
        waitAdv = false;
        if (!shouldBeResumeBattle || Battle == null) return;
        if (Scenes.GetScene<IStoryScene>() != null) Scenes.PopSceneByOverlap(nameof(SceneTypes.Adv));
        Battle.SetSceneVisible(true);
        Battle.BgMng.ShowBg();
    }

    /// <summary>A leap may have taken the story's stage away.</summary>
    void WatchStory()
    {
        var isTold = !waitAdv || Scenes.IsLoading() || Scenes.IsChanging || Scenes.GetScene<IStoryScene>() is not null;
        storyless = isTold ? 0 : storyless + Time.Delta;
        if (storyless > MostStoryless) OnFinishAdv();
    }

    static IEnumerator TransitionPhase(int phaseNo, float duration)
    {
        Common.FadeIn(duration, null, null, showLoading: true);
        while (Common.IsFadeActive()) yield return null;
        GoTo(phaseNo);
    }

    static void GoTo(int phaseNo)
    {
        if (QuestPhaseDirector.Instance.IsReported) return;
        FinishBattle(phaseNo);
        QuestPhaseDirector.Instance.GotoQuestPhase(phaseNo);
    }

    static void FinishBattle(int nextPhase)
    {
        if (IsBattlePhase(GetCurrentPhase()) && Battle != null) Battle.Waves.End(IsBattlePhase(nextPhase));
    }
}
