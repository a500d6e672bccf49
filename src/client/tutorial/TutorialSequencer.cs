namespace Tessary.Tutorial;

/// <summary>
/// Runs one chain at a time. It passes over the sequences that the player has had or doesn't need, and tells the
/// server of each that ends, so that a chain goes on at its next start where it was left.
/// </summary>
sealed partial class TutorialSequencer
{
    const string mainSMName = "main";

    readonly MiniStateMachines miniStateMachines = new();

    /// <summary>Made with the first lesson, since it names units of the master tables.</summary>
    Dictionary<TutorialType, ChainSequenceData>? chainSequenceDict;
    ChainSequenceData? curChainSequenceData;
    ControlFlg controlFlg;

    public bool IsRunning => curChainSequenceData is not null;

    static DataManager Store => DataManager.Instance;

    static SceneController Controller => AppManager.Instance.SceneController;

    ChainSequenceData Chain => curChainSequenceData!;

    public void ControlFlgOn(ControlFlg flg) => controlFlg |= flg;

    public void ControlFlgOff(ControlFlg flg) => controlFlg &= ~flg;

    public bool IsActiveControlFlg(ControlFlg flg) => (controlFlg & flg) != 0;

    /// <summary>Empty while no chain runs.</summary>
    public string GetCurTutorialParamValue() => curChainSequenceData?.GetCurSequenceData().mstParam ?? "";

    /// <summary>Nothing runs afterwards when the player has had the whole chain.</summary>
    public void SetupChainSequenceData(TutorialType type)
    {
        var chain = (chainSequenceDict ??= CreateChains())[type];
        curChainSequenceData = IsEnded(chain) ? null : chain;
        if (IsRunning && NextSequence()) StartSequence();
    }

    /// <summary>Steps that end at once all run in one frame.</summary>
    public void UpdateLogic()
    {
        while (IsRunning)
        {
            miniStateMachines.Update();
            if (!IsRunning) return;
            if (miniStateMachines.IsActiveSM(mainSMName))
            {
                Watch();
                return;
            }
            var sequence = Chain.GetCurSequenceData();
            if (sequence.ToNext()) StartState();
            else FinishSequence(sequence);
        }
    }

    public static void UpdateSwitchRequest(List<string>? switchIDList)
    {
        if (switchIDList is null or []) return;
        ServerCall.SendAlone(new UpdateSwitchInfoRequest(switchIDList));
    }

    /// <summary>Sequences without a row don't count. The chain stands at its beginning afterwards.</summary>
    static bool IsEnded(ChainSequenceData chain)
    {
        chain.Start();
        var isEnded = !SeekOpenSequence(chain, withoutRow: false);
        chain.Start();
        return isEnded;
    }

    bool NextSequence() => SeekOpenSequence(Chain, withoutRow: true);

    /// <summary>Stops at the first sequence that is still to be had, and reports goals reached on the way.</summary>
    static bool SeekOpenSequence(ChainSequenceData chain, bool withoutRow)
    {
        List<string> reached = [];
        bool isOpen;
        do
        {
            var data = chain.GetCurSequenceData();
            data.SetupMstValue();
            isOpen = (withoutRow || data.tutorialID != 0) && !CheckFinishSequence(data, reached);
        }
        while (!isOpen && chain.ToNext());
        UpdateSwitchRequest(reached);
        return isOpen;
    }

    /// <param name="activateSwitchList">Gets the switch of a sequence whose goal was reached without it.</param>
    static bool CheckFinishSequence(SequenceData data, List<string> activateSwitchList)
    {
        if (Store.IsSwitch(data.mstSwitchComp, false)) return true;
        var isReached = data.checkStatusType switch
        {
            CheckStatusType.ParamSwitch => CheckParamSwitch(data),
            CheckStatusType.ArkInDeck => CheckStatusArkInDeck(),
            CheckStatusType.HomeScene => CheckStatusHomeScene(),
            _ => false,
        };
        if (isReached && data.mstSwitchComp != "") activateSwitchList.Add(data.mstSwitchComp);
        return isReached;
    }

    static bool CheckParamSwitch(SequenceData data) => Store.IsSwitch(data.mstParam, true);

    static bool CheckStatusArkInDeck() =>
        Store.UserUnit.DeckInfoList.Exists(static deck => DeckSlots.Read(deck.ArkInfo).Count > 0);

    static bool CheckStatusHomeScene() => Controller.CurrentSceneType == SceneTypes.Home;

    void StartSequence()
    {
        Chain.GetCurSequenceData().Start();
        StartState();
    }

    void StartState()
    {
        isUpToPlayer = false;
        waited = 0;
        miniStateMachines.Run(mainSMName, Run(Chain.GetCurStateData().action));
    }

    void FinishSequence(SequenceData sequence)
    {
        if (sequence.mstSwitchComp != "") UpdateSwitchRequest([sequence.mstSwitchComp]);
        if (Chain.ToNext() && NextSequence()) StartSequence();
        else OnFinishChainSequence();
    }

    void OnFinishChainSequence()
    {
        curChainSequenceData = null;
        isLocked = false;
        HoldTouches(false);
        var scene = Controller.GetCurrentScene();
        scene.IfExists?.OnFinishTutorial();
    }
}
