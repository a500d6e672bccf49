/*
 * Loads a battle's assets in an order that later steps rely on. BeginPhase starts the stage in the
 * background, and WaitForStage joins it later. LoadUnits goes through timelines, skills, effects,
 * scripts and figures, then completes the units and raises AreUnitsReady. IsBusyWithEffects is a
 * separate flag, since effects and sounds may still be loading after the units are ready.
 */
using Tessary.Battle.Effect;
using Vantrel.Platform;

namespace Tessary.Battle;

/// <summary>
/// Loads what a fight needs: a wave's stage and formations, and the timelines, effects, scripts and figures of its
/// units.
/// </summary>
public sealed class BattleLoading(BattleManager battle)
{
    Routine? background;
    bool hasNewEffects;

    /// <summary>Effects or sounds of units are still to come.</summary>
    public bool IsBusyWithEffects { get; private set; }

    /// <summary>Everybody's figure and script is there.</summary>
    public bool AreUnitsReady { get; private set; }

    static AssetManager Assets => AssetManager.Instance;
    static EffectManager Effects => EffectManager.Instance;

    /// <summary>A new phase: its stage loads beside its units, which are yet to be made.</summary>
    public void BeginPhase(QuestPhaseMst phase)
    {
        EarlyCode.Compile(typeof(BattleLoading).Assembly, "Tessary.Battle", "Ovrane.Timeline");
        // Lowered ahead of the early returns, so the units count as missing even if the stage
        // stays.
        AreUnitsReady = false;
        var stage = battle.BgMng;
        // A background id takes precedence over a stage name. If the stage asked for is already
        // there, or none is named, nothing loads and Changes.Background is left alone.
        if (phase.BattleBgID != 0)
        {
            if (phase.BattleBgID == stage.battleBgID) return;
            background = battle.StartRoutine(stage.LoadBgScene(phase.BattleBgID, SceneTypes.Battle));
        }
        else if (string.IsNullOrEmpty(phase.StageName) || phase.StageName == stage.sceneName) return;
        else background = battle.StartRoutine(stage.LoadBgScene(phase.StageName, SceneTypes.Battle));
        battle.Changes.Background = true;
    }

    /// <summary>
    /// Returns at once if no stage load was ever started or the last one is done.
    /// </summary>
    public IEnumerator WaitForStage()
    {
        while (background is { IsDone: false }) yield return null;
    }

    /// <summary>Those of all waves at once.</summary>
    public IEnumerator LoadFormations(bool isFirst, int phaseNo)
    {
        if (isFirst) Assets.LoadDefaultFormation();
        Assets.NowEnemyFormation = AssetManager.DefaultEnemyFormationName;
        // Every phase is gone through, but just the monsters of phaseNo are added with isNow set.
        // Those without a formation id or a resource file are passed over.
        foreach (var (number, phase) in battle.BattleInfo.PhaseList)
        foreach (var monster in phase.Wave ?? [])
            if (monster.BattleFormationID != 0
                && MasterUtil.GetResourceFile(monster.BattleFormationID, out var asset, out var archive))
                Assets.AddFormation(archive ?? "", asset, FormationType.Enemy, isNow: number == phaseNo);
        if (Assets.LoadStartFormation())
            while (!Assets.IsLoadComplete()) yield return null;
        Assets.LoadFormation();
    }

    /// <summary>For units that a script has added.</summary>
    public void StartUnits()
    {
        AreUnitsReady = false;
        battle.Owner.Active = true;
        battle.StartRoutine(LoadUnits(isFirst: false, waitsForEffects: true));
    }

    /// <param name="waitsForEffects">And for sounds, too.</param>
    public IEnumerator LoadUnits(bool isFirst, bool waitsForEffects)
    {
        yield return LoadTimelines();
        // Parsing the skills can call for more timelines, so loading repeats until none is asked
        // for.
        foreach (var party in battle.PartyList) party.ParseUnitSkills();
        while (Assets.BeShouldLoadTimeline()) yield return LoadTimelines();

        // Raised even if there are no new effects, because WaitForEffects also waits for the
        // sounds before it lowers the flag.
        IsBusyWithEffects = true;
        if (Effects.LoadAssetStart())
        {
            while (!Effects.IsAssetLoaded()) yield return null;
            Effects.StartCreate();
            battle.StartRoutine(Effects.IsSetUp());
            hasNewEffects = true;
        }
        // Without the wait this goes on beside the rest, so AreUnitsReady can turn true while
        // IsBusyWithEffects still is.
        if (waitsForEffects) yield return WaitForEffects();
        else battle.StartRoutine(WaitForEffects());
        var scripts = LuaGlobal.CreateInstance();
        yield return scripts.ScriptMng.CreateScript();

        // Figures are waited for only after their loading is allowed to go on.
        RindleManager.Instance.PauseLoad(false);
        while (!AreFiguresLoaded) yield return null;
        // Scripts are prepared and the kept AI parameters restored just once; units that a script
        // adds later must not repeat it.
        if (isFirst)
        {
            scripts.PrepareScript();
            if (DataManager.Instance.BattleDataInfo.GlobalParam is { } kept) scripts.LoadAIGlobalParam(kept);
        }
        // Has to come before AreUnitsReady, which tells others that the units can be used.
        CompleteUnits(init: isFirst, restart: false);
        AreUnitsReady = true;
    }

    public static IEnumerator LoadTimelines()
    {
        Assets.LoadStart(AssetManager.LoadTimeLineKey);
        while (!Assets.IsLoadComplete()) yield return null;
        Assets.CreateSkillTimeLineAsset();
    }

    /// <summary>
    /// Clears hasNewEffects once creation is over, so a later call waits for the sounds alone
    /// unless LoadUnits has found new effects.
    /// </summary>
    public IEnumerator WaitForEffects()
    {
        while (hasNewEffects && Effects.IsCreateBusy()) yield return null;
        hasNewEffects = false;
        while (!GameSound.IsReady) yield return null;
        IsBusyWithEffects = false;
    }

    public void CompleteUnits(bool init, bool restart)
    {
        foreach (var party in battle.PartyList)
        {
            party.CompletedCreateUnit(init, restart);
            party.shouldBeLoadUnit = false;
        }
    }

    /// <returns>The id of the timeline that the outfit plays when it has won; 0 for none.</returns>
    public static int LoadWinTimeline(int unitDressID)
    {
        // The asset's name is the outfit's id with a 2 after it: 1234 gives Skill_12342.
        var id = MasterUtil.GetResourceMstByAssetName($"Skill_{unitDressID}2").RESOURCE_ID;
        if (id != 0) Assets.RegisterEffectTimeline(id);
        return id;
    }

    /// <summary>
    /// Both are needed: each party's units created, and no asset load still running.
    /// </summary>
    bool AreFiguresLoaded =>
        battle.PartyList.TrueForAll(static party => party.IsCompCreateUnit()) && Assets.IsLoadComplete();
}
