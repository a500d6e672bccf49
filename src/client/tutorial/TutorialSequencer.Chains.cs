/*
 * Lays out the lessons as data: CreateChains maps a TutorialType to a chain of sequences, and the
 * helpers below it build their steps. Nothing runs here; SetupChainSequenceData picks a chain, and
 * Run carries out its steps in the order in which they stand. A flag must be set before the step
 * that waits for it, and a Lock needs a later Unlock. Sequences with row 0 don't decide whether a
 * chain is still owed, so AbilityBoard hangs on row 1081 alone.
 */
using static Tessary.Tutorial.ControlFlg;

namespace Tessary.Tutorial;

/// <summary>All lessons, step by step. Numbers are rows of the lessons' table, texts the names of objects.</summary>
sealed partial class TutorialSequencer
{
    /// <summary>Stands for the name of the lead unit's icon.</summary>
    const string LeadUnit = "lead unit";

    /// <summary>
    /// FocusFooter puts these into a button's name behind a fixed 0 (5 gives footer_bt_05_off), so
    /// a place must have one digit.
    /// </summary>
    const int HomeFooter = 1, DeckFooter = 2, UnitFooter = 3, GachaFooter = 5;

    /// <summary>
    /// Chains can share these steps because a step holds no progress; that is in SequenceData's
    /// curDataIndex. Lock passes inputEnable false, which Run turns into isLocked = true. Locks
    /// aren't counted: one Unlock ends them all.
    /// </summary>
    static readonly StateData
        FocusClose = new(ActionType.FocusClose),
        Lock = new(ActionType.Lock, new InputParam(false)),
        Unlock = new(ActionType.Lock, new InputParam(true)),
        LockDrags = new(ActionType.LockInputAdapter, new InputParam(false)),
        UnlockDrags = new(ActionType.LockInputAdapter, new InputParam(true)),
        WaitSceneIdle = new(ActionType.WaitSceneIdle),
        WaitPageTransition = new(ActionType.WaitPageTransition),
        WaitHome = new(ActionType.SceneCheck, new SceneParam(SceneTypes.Home)),
        WaitFrame = new(ActionType.WaitFrame);

    /// <summary>The rows of the lessons' table that some chain shows or marks as done.</summary>
    public static IEnumerable<int> Rows => CreateChains().Values.SelectMany(static chain => chain.Rows);

    /// <summary>
    /// Builds new chains at each call, since a chain holds its own position: Rows can walk through
    /// its set without moving the one that the sequencer runs.
    /// </summary>
    static Dictionary<TutorialType, ChainSequenceData> CreateChains() => new()
    {
        [TutorialType.First] = First(),
        [TutorialType.AbilityBoard] = AbilityBoard(),
        [TutorialType.Equip] = Single(1100, Release(FuncitonList.FunctionEquip, 1100)),
        [TutorialType.Mission] = Single(1040, Tips(1040)),
        [TutorialType.Shop] = Single(1050, Tips(1050)),
        [TutorialType.SoulSpot] = Single(1060, Tips(1060)),
        [TutorialType.Skill] = Single(1070, Tips(1070), Tips(1071)),
        [TutorialType.ArkGradeUp] = Single(1120, Tips(1120)),
        [TutorialType.LimitBreak] = Single(1160, Tips(1160)),
        [TutorialType.Awaken] = Single(1200, Tips(1200)),
        [TutorialType.EventQuest] = Single(1170, Tips(1170)),
        [TutorialType.Summon] = Single(1210, Release(FuncitonList.FunctionSummon, 1210)),
        [TutorialType.ConquerQuest] = Single(1220, Tips(1220)),
        [TutorialType.Arena] = Single(1180, Tips(1180)),
        [TutorialType.Dress] = Single(1300,
            Tips(1300), PageEvent(TutorialEvent.Register), FocusRegistered("Scale"), FocusClose,
            Lock, WaitPageTransition, Unlock, Tips(1310)),
    };

    /// <summary>A first draw brings a unit and an ark; both go into the party.</summary>
    static ChainSequenceData First() => new(
        new(1030, CheckStatusType.None, Tips(1030)),
        new(1031, CheckStatusType.ParamSwitch,
            Lock, WaitSceneIdle, Unlock,
            FocusFooter(GachaFooter), FlgOn(TutorialGachaSetup), LockDrags, FocusClose, FlgCheck(TutorialGachaSetup),
            Tips(1031),
            FlgOn(TutorialGachaExecute), Focus("GachaDecideButtonL(Clone)", "bt_gacha", "bt_gacha/Scale", new(0, 126)),
            UnlockDrags, FocusClose, FlgCheck(TutorialGachaExecute),
            FlgOn(TutorialGachaResult), FlgCheck(TutorialGachaResult),
            Focus("okBtnRoot", "btn", "btn/Scale", null), FocusClose),
        new(1032, CheckStatusType.ArkInDeck,
            Lock, new(ActionType.DeckChange, new DeckChangeParam(deckNo: 0, deckIndex: 2)),
            WaitHome, WaitSceneIdle, Unlock,
            Tips(1032), FocusFooter(DeckFooter), FocusClose,
            Tips(1033), Focus("DeckUnitGroup_0", "frame/base_frame/ark/bt_ark_icon", "frame/base_frame", new(0, -318)),
            FlgOn(ArkListSetup), FocusClose, FlgCheck(ArkListSetup),
            Lock, WaitPageTransition, WaitFrame, Unlock, FocusRegistered("Scale/icon"), FocusClose,
            Tips(1034), FocusFooter(HomeFooter), FocusClose),
        new(1035, CheckStatusType.None, Tips(1035), new(ActionType.TutorialEndKpi)));

    /// <summary>From the map, or from home, to the lead unit's board.</summary>
    static ChainSequenceData AbilityBoard() => new(
        new(0, CheckStatusType.None, Release(FuncitonList.FunctionAbilityBoard, 1080)),
        new(0, CheckStatusType.HomeScene, Focus("BackButton(Clone)", "", "Scale", new(70, 116)), FocusClose, WaitHome),
        new(1081, CheckStatusType.None,
            Lock, WaitSceneIdle, Unlock,
            FocusFooter(UnitFooter), FlgOn(UnitListSetup), FocusClose, FlgCheck(UnitListSetup),
            Lock, WaitPageTransition, Unlock, Focus(LeadUnit, "", "Scale", new(0, 70)), FocusClose,
            Lock, WaitPageTransition, Unlock, Focus("bt_ability", "", "Scale", new(0, 80)), FocusClose,
            Lock, PageEvent(TutorialEvent.InputLock), WaitPageTransition, Unlock,
            Tips(1081), Tips(1082), PageEvent(TutorialEvent.InputUnlock)));

    /// <summary>
    /// The row is reported only after the last step, so Skill, if given up between tips 1070 and
    /// 1071, starts again at 1070.
    /// </summary>
    static ChainSequenceData Single(int tutorialID, params StateData[] steps) =>
        new(new SequenceData(tutorialID, CheckStatusType.None, steps));

    /// <summary>
    /// IsMoreComing stops at the cut-in, so no veil is kept while the scene settles. During
    /// WaitFrame it finds the tip ahead, and the veil can bridge the gap.
    /// </summary>
    static StateData[] Release(FuncitonList feature, int tipsID) =>
    [
        Lock, WaitSceneIdle, new(ActionType.FunctionReleaseCutin, new FunctionParam(feature)), WaitFrame, Unlock,
        Tips(tipsID),
    ];

    /// <summary>
    /// The tip needn't be the sequence's own row: sequence 1032 shows 1032, 1033 and 1034, but only
    /// 1032 is tested and reported.
    /// </summary>
    static StateData Tips(int tipsID) => new(ActionType.Tips, new TipsParam(tipsID));

    /// <param name="arrow">Without one nothing is dimmed, either.</param>
    static StateData Focus(string name, string buttonPath, string imagePath, Vector2? arrow) => new(ActionType.Focus,
        new FocusParam(FocusTargetType.Find, name, buttonPath, imagePath, arrow.HasValue, arrow.HasValue,
            arrow ?? default));

    static StateData FocusFooter(int place) => Focus($"footer_bt_0{place}_off", "", "Scale/bg_offline", new(0, 70));

    /// <summary>
    /// With no name to look up, the target is what a screen gave to RegisterFocusTarget. FocusClose
    /// clears it, so a later use needs a new registration.
    /// </summary>
    static StateData FocusRegistered(string imagePath) =>
        new(ActionType.Focus, new FocusParam(FocusTargetType.Registered, null, "", imagePath, true, true, new(0, 104)));

    static StateData FlgOn(ControlFlg flg) => new(ActionType.FlgOn, new FlgParam(flg));

    /// <summary>
    /// Only waits for the bit to go, and clears nothing. Watch gives up after 30 held seconds, but
    /// TutorialGachaResult counts as waiting for the player and, while unlocked, has no such limit.
    /// </summary>
    static StateData FlgCheck(ControlFlg flg) => new(ActionType.FlgCheck, new FlgParam(flg));

    static StateData PageEvent(TutorialEvent told) => new(ActionType.PageEvent, new PageEventParam(told));

    /// <summary>
    /// When the table defines no unit this is 0, and the deck step changes nothing unless the
    /// player holds a unit with that id.
    /// </summary>
    static int DrawnUnitId() => MasterUtil.GetDefineNumber(DefineMstConst.DEFINE_TUTORIAL_UNIT_ID) ?? 0;

    /// <summary>A unit's icon bears its name.</summary>
    static string LeadUnitName() =>
        MasterUtil.GetUnitMst(MasterUtil.GetCreateUserMst().LEAD_UNIT_ID)
            .NAMEValue() ?? "";
}
