namespace Tessary.Tutorial;

/// <summary>What each kind of step does. It is called every frame until it stops its machine.</summary>
sealed partial class TutorialSequencer
{
    /// <summary>What the step waits for has happened.</summary>
    bool isReceivedCallback;
    SceneObject? registerFocusTargetInstance;

    static TutorialManager Manager => TutorialManager.Instance;

    public void RegisterFocusTarget(SceneObject? go) => registerFocusTargetInstance = go;

    MiniStateMachine.UpdateFunc HandlerOf(ActionType action) => action switch
    {
        ActionType.Tips => StateTips,
        ActionType.Focus => StateFocus,
        ActionType.FocusClose => StateFocusClose,
        ActionType.FlgOn => StateFlgOn,
        ActionType.FlgOff => StateFlgOff,
        ActionType.FlgCheck => StateFlgCheck,
        ActionType.SceneCheck => StateSceneCheck,
        ActionType.Delay => StateDelay,
        ActionType.Lock => StateLock,
        ActionType.LockInputAdapter => StateLockInputAdapter,
        ActionType.WaitSceneIdle => StateWaitSceneIdle,
        ActionType.FunctionReleaseCutin => StateFunctionReleaseCutin,
        ActionType.PageEvent => StatePageEvent,
        ActionType.TutorialEndKpi => StateTutorialEndKpi,
        ActionType.DeckChange => StateTutorialDeckChange,
        ActionType.WaitPageTransition => StateWaitPageTransition,
        _ => throw new ArgumentOutOfRangeException(nameof(action)),
    };

    T Param<T>() where T : StateParam => (T)Chain.GetCurStateData().param!;

    void StateTips(MiniStateMachine sm)
    {
        if (sm.phase == 0)
        {
            // They would cover the news of a feature.
            if (Common.NotificationMessage!.IsBusy) return;
            Manager.ShowTutorialDialog(Param<TipsParam>().tipsID, 0, TipsCloseCallback, false, false);
            sm.phase++;
        }
        else if (isReceivedCallback)
        {
            Manager.DestroyTutorialDialog();
            sm.Stop();
        }
    }

    void StateFocus(MiniStateMachine sm)
    {
        if (sm.phase > 0)
        {
            if (isReceivedCallback) sm.Stop();
        }
        else if (!IsAtRest || IsButtonAway) searched = 0;
        else if (TryFocus(Param<FocusParam>())) sm.phase++;
        else if ((searched += Time.Delta) > SearchPatience) GiveUp($"there is no {Param<FocusParam>()}.");
    }

    bool TryFocus(FocusParam target)
    {
        var button = new ButtonFocusGuide.ButtonParam { btnPath = target.buttonPath, callback = FocusCallback };
        var focus = new ButtonFocusGuide.FocusParam { imagePath = target.imagePath, maskEnable = target.maskEnable };
        var arrow = target.arrowEnable ? new ButtonFocusGuide.ArrowParam { offset = target.arrowOffset } : null;
        return target.targetType == FocusTargetType.Find
            ? Manager.FocusButton(target.targetName!, button, focus, arrow)
            : registerFocusTargetInstance != null
                && Manager.FocusButton(registerFocusTargetInstance, button, focus, arrow);
    }

    void StateFocusClose(MiniStateMachine sm)
    {
        if (!IsAtRest) return;
        registerFocusTargetInstance = null;
        Manager.FocusCallAndClose();
        sm.Stop();
    }

    void StateFlgOn(MiniStateMachine sm)
    {
        ControlFlgOn(Param<FlgParam>().flg);
        sm.Stop();
    }

    void StateFlgOff(MiniStateMachine sm)
    {
        ControlFlgOff(Param<FlgParam>().flg);
        sm.Stop();
    }

    void StateFlgCheck(MiniStateMachine sm)
    {
        if (!IsActiveControlFlg(Param<FlgParam>().flg)) sm.Stop();
    }

    void StateSceneCheck(MiniStateMachine sm)
    {
        if (Controller.CurrentSceneType == Param<SceneParam>().sceneType) sm.Stop();
    }

    void StateDelay(MiniStateMachine sm)
    {
        var delay = Param<DelayParam>();
        if (sm.phase == 0) (delay.remainTime, sm.phase) = (delay.delayTime, 1);
        else if ((delay.remainTime -= delay.type == DelayType.Frame ? 1 : Time.Delta) <= 0) sm.Stop();
    }

    void StateLock(MiniStateMachine sm)
    {
        HoldTouches(isLocked = !Param<InputParam>().inputEnable);
        sm.Stop();
    }

    void StateLockInputAdapter(MiniStateMachine sm)
    {
        Common.InputAdapter.SetBlockingUI(!Param<InputParam>().inputEnable, InputBlockingFlags.Tutorial);
        sm.Stop();
    }

    static void StateWaitSceneIdle(MiniStateMachine sm)
    {
        var scene = Controller.GetEntityScene(Controller.CurrentSceneType);
        if (scene != null && scene.IsIdle()) sm.Stop();
    }

    void StateFunctionReleaseCutin(MiniStateMachine sm)
    {
        if (sm.phase == 0)
        {
            FunctionManager.RegisterReleaseCutin(Param<FunctionParam>().functionType, FunctionReleaseCutinCallback);
            sm.phase++;
        }
        else if (isReceivedCallback) sm.Stop();
    }

    void StatePageEvent(MiniStateMachine sm)
    {
        TellPage(Param<PageEventParam>().tutorialEvent);
        sm.Stop();
    }

    static void StateTutorialEndKpi(MiniStateMachine sm)
    {
        var analytics = AppManager.Instance.Analytics;
        analytics.AnalyticsTrak(AdSdk.TrackList.FirstTutorialFinish, null);
        analytics.AnalyticsUserProfile(AdSdk.UserProfileList.ExpFlagTutorialFinish, 1);
        analytics.AttributionEvent(AdSdk.AttributionEventList.TurorialFinish);
        sm.Stop();
    }

    /// <summary>Only here; the next batch of requests takes it along. Without the unit the lesson goes on.</summary>
    void StateTutorialDeckChange(MiniStateMachine sm)
    {
        sm.Stop();
        var (unitId, deckNo, deckIndex) = Param<DeckChangeParam>();
        var decks = Store.UserUnit.DeckInfoList;
        var index = decks.FindIndex(deck => deck.DeckType == (int)UIDeckData.DeckType.Quest && deck.DeckNo == deckNo);
        if (index < 0 || !Store.UserUnit.PublicInfo.UnitInfoList.ContainsKey(unitId)) return;
        var old = decks[index];
        var (units, arks) = UIDeckData.CreateTutorialFinishDeckData(old.UnitInfo, old.ArkInfo, deckIndex, unitId, 0);
        decks[index] = new(old.DeckType, old.DeckNo, old.Name, units, arks, old.BeastID);
    }

    static void StateWaitPageTransition(MiniStateMachine sm)
    {
        if (UIPageManager.Instance.GetPage(0)?.IsTransitionBusy() != true) sm.Stop();
    }

    static void TellPage(TutorialEvent told) => UIPageManager.Instance.GetPage(0)?.OnTutorialEvent(told);

    void TipsCloseCallback(int tutorialID) => isReceivedCallback = true;

    void FocusCallback() => isReceivedCallback = true;

    void FunctionReleaseCutinCallback() => isReceivedCallback = true;
}
