namespace Tessary.Tutorial;

/// <summary>The chains of lessons.</summary>
public enum TutorialType
{
    First, AbilityBoard, Skill, SoulSpot, EventQuest, Summon, ConquerQuest, Equip, Mission, Shop, ArkGradeUp,
    LimitBreak, Awaken, Arena, Dress,
}

/// <summary>A chain sets one before it opens a screen. The screen does its part, and clears it.</summary>
[Flags]
public enum ControlFlg
{
    /// <summary>The list of draws shows the first draw alone.</summary>
    TutorialGachaSetup = 1,
    /// <summary>Its button draws without asking.</summary>
    TutorialGachaExecute = 2,
    /// <summary>The result offers no second draw.</summary>
    TutorialGachaResult = 4,
    /// <summary>The list of arks registers its first one.</summary>
    ArkListSetup = 8,
    /// <summary>The list of units brings the lead unit into sight.</summary>
    UnitListSetup = 16,
}

/// <summary>A chain is a row of sequences, a sequence a row of steps.</summary>
sealed partial class TutorialSequencer
{
    enum ActionType
    {
        Tips, Focus, FocusClose, FlgOn, FlgOff, FlgCheck, SceneCheck, WaitFrame, Lock, LockInputAdapter, WaitSceneIdle,
        FunctionReleaseCutin, PageEvent, TutorialEndKpi, DeckChange, WaitPageTransition,
    }

    /// <summary>How a sequence sees that its goal was reached without it.</summary>
    enum CheckStatusType { None, ParamSwitch, ArkInDeck, HomeScene }

    enum FocusTargetType { Find, Registered }

    sealed class ChainSequenceData(params SequenceData[] datas)
    {
        int curChainIndex;

        public void Start() => curChainIndex = 0;
        public bool ToNext() => ++curChainIndex < datas.Length;
        public SequenceData GetCurSequenceData() => datas[curChainIndex];
        public StateData GetCurStateData() => GetCurSequenceData().GetCurStateData();

        public IEnumerable<int> Rows => datas.SelectMany(static sequence => sequence.Rows);
    }

    /// <param name="tutorialID">Its row in the lessons' table; 0 for none.</param>
    sealed class SequenceData(int tutorialID, CheckStatusType checkStatusType, params StateData[] datas)
    {
        public readonly int tutorialID = tutorialID;
        public readonly CheckStatusType checkStatusType = checkStatusType;
        public string mstSwitchComp = "", mstParam = "";
        int curDataIndex;

        public void Start() => curDataIndex = 0;
        public bool ToNext() => ++curDataIndex < datas.Length;
        public StateData GetCurStateData() => datas[curDataIndex];

        public IEnumerable<int> Rows =>
            datas.Select(static step => step.param).OfType<TipsParam>().Select(static tips => tips.tipsID)
                .Append(tutorialID);

        /// <summary>With the one that runs.</summary>
        public ReadOnlySpan<StateData> StepsLeft => datas.AsSpan(curDataIndex);

        public void SetupMstValue()
        {
            if (tutorialID == 0) return;
            var row = MasterUtil.GetTutorialMst(tutorialID);
            var texts = MasterUtil.GetTutorialMstAccessor();
            mstSwitchComp = row.SWITCH_COMPValue(texts) ?? "";
            mstParam = row.PARAMValue(texts) ?? "";
        }
    }

    sealed record StateData(ActionType action, StateParam? param = null);

    abstract record StateParam;

    sealed record TipsParam(int tipsID) : StateParam;

    /// <param name="buttonPath">From the target to its button; empty for the target itself.</param>
    /// <param name="imagePath">From the target to what glows.</param>
    sealed record FocusParam(FocusTargetType targetType, string? name, string buttonPath, string imagePath,
        bool maskEnable, bool arrowEnable, Vector2 arrowOffset) : StateParam
    {
        public string? targetName => name == LeadUnit ? LeadUnitName() : name;
    }

    sealed record FlgParam(ControlFlg flg) : StateParam;

    sealed record SceneParam(SceneTypes sceneType) : StateParam;

    sealed record InputParam(bool inputEnable) : StateParam;

    sealed record FunctionParam(FuncitonList functionType) : StateParam;

    sealed record PageEventParam(TutorialEvent tutorialEvent) : StateParam;

    /// <summary>Puts the unit of the first draw into a deck.</summary>
    sealed record DeckChangeParam(int deckNo, int deckIndex) : StateParam;
}
