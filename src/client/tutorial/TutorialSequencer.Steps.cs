/*
 * Carries out the steps that the chains list. StartState hands Run's enumerator to the state
 * machine, and UpdateLogic moves on to the next step once it has ended. A step that yields is
 * watched by Watch in each frame, which holds touches and counts the wait unless the player is the
 * one to act. Steps get their values through Param, which reads the chain's current step, so they
 * work only while a chain runs.
 */
namespace Tessary.Tutorial;

/// <summary>What each kind of step does.</summary>
sealed partial class TutorialSequencer
{
    /// <summary>The button is lifted.</summary>
    bool isUpToPlayer;
    /// <summary>
    /// A screen may set this before the Focus step begins, and the last call wins. FocusClose and
    /// GiveUp clear it.
    /// </summary>
    SceneObject? registerFocusTargetInstance;

    static TutorialManager Manager => TutorialManager.Instance;

    public void RegisterFocusTarget(SceneObject? go) => registerFocusTargetInstance = go;

    /// <summary>
    /// The action and its parameter must match: a wrong type fails at the cast, a missing one only
    /// where it is used.
    /// </summary>
    T Param<T>() where T : StateParam => (T)Chain.GetCurStateData().param!;

    IEnumerator Run(ActionType action)
    {
        switch (action)
        {
            case ActionType.Tips:
                // They would cover the news of a feature.
                yield return Flows.Until(static () => !Common.NotificationMessage!.IsBusy);
                yield return Flows.Await(closed => Manager.ShowTutorialDialog(Param<TipsParam>().tipsID, 0,
                    _ => closed(), false, false));
                Manager.DestroyTutorialDialog();
                break;
            case ActionType.Focus:
                yield return StateFocus(Param<FocusParam>());
                break;
            case ActionType.FocusClose:
                yield return Flows.Until(static () => IsAtRest);
                // Cleared before the call, so that a target registered in the course of it isn't
                // lost.
                registerFocusTargetInstance = null;
                Manager.FocusCallAndClose();
                break;
            case ActionType.FlgOn:
                ControlFlgOn(Param<FlgParam>().flg);
                break;
            case ActionType.FlgOff:
                ControlFlgOff(Param<FlgParam>().flg);
                break;
            case ActionType.FlgCheck:
                yield return Flows.Until(() => !IsActiveControlFlg(Param<FlgParam>().flg));
                break;
            case ActionType.SceneCheck:
                yield return Flows.Until(() => Controller.CurrentSceneType == Param<SceneParam>().sceneType);
                break;
            case ActionType.WaitFrame:
                yield return null;
                break;
            case ActionType.Lock:
                // Kept in a field because Watch sets the touches anew in each frame of a wait;
                // without it, the next step that waits for the player would let go.
                isLocked = !Param<InputParam>().inputEnable;
                HoldTouches(isLocked);
                break;
            case ActionType.LockInputAdapter:
                // Neither Watch nor the normal end of a chain lifts this block, so a chain that
                // sets it must also release it. GiveUp does so itself.
                Common.InputAdapter.SetBlockingUI(!Param<InputParam>().inputEnable, InputBlockingFlags.Tutorial);
                break;
            case ActionType.WaitSceneIdle:
                yield return Flows.Until(static () =>
                    Controller.GetEntityScene(Controller.CurrentSceneType) is { Exists: true } scene && scene.IsIdle());
                break;
            case ActionType.FunctionReleaseCutin:
                yield return Flows.Await(ended =>
                    FunctionManager.RegisterReleaseCutin(Param<FunctionParam>().functionType, ended));
                break;
            case ActionType.PageEvent:
                TellPage(Param<PageEventParam>().tutorialEvent);
                break;
            case ActionType.TutorialEndKpi:
                StateTutorialEndKpi();
                break;
            case ActionType.DeckChange:
                StateTutorialDeckChange();
                break;
            case ActionType.WaitPageTransition:
                // No page counts as not busy, so the wait ends at once.
                yield return Flows.Until(static () =>
                    UIPageManager.Instance.GetPage(0)?.IsTransitionBusy() != true);
                break;
        }
    }

    IEnumerator StateFocus(FocusParam target)
    {
        var pressed = new Answer<bool>();
        // Counts only an unbroken search on a screen at rest. If a window comes up after 4
        // seconds, the count falls back to 0, and the button gets the full 5 seconds again.
        for (var searched = 0f; ; searched += Time.Delta)
        {
            if (!IsAtRest || IsButtonAway) searched = 0;
            else if (TryFocus(target, () => pressed.Give(true))) break;
            else if (searched > SearchPatience) GiveUp($"there is no {target}.");
            // After GiveUp the chain is null, so nothing before this yield may read it.
            yield return null;
        }
        // Set only once the button is found: from here Watch stops counting and, unless locked,
        // lets touches through. StartState resets it for the next step.
        isUpToPlayer = true;
        yield return pressed;
    }

    /// <summary>
    /// False means not yet, and StateFocus tries again in the next frame; a registered target may
    /// thus arrive late.
    /// </summary>
    bool TryFocus(FocusParam target, Action pressed)
    {
        var button = new ButtonFocusGuide.ButtonParam { btnPath = target.buttonPath, callback = pressed };
        var focus = new ButtonFocusGuide.FocusParam { imagePath = target.imagePath, maskEnable = target.maskEnable };
        var arrow = target.arrowEnable ? new ButtonFocusGuide.ArrowParam { offset = target.arrowOffset } : null;
        return target.targetType == FocusTargetType.Find
            ? Manager.FocusButton(target.targetName!, button, focus, arrow)
            : registerFocusTargetInstance != null
                && Manager.FocusButton(registerFocusTargetInstance, button, focus, arrow);
    }

    static void StateTutorialEndKpi()
    {
        var analytics = AppManager.Instance.Analytics;
        analytics.AnalyticsTrak(AdSdk.TrackList.FirstTutorialFinish, null);
        analytics.AnalyticsUserProfile(AdSdk.UserProfileList.ExpFlagTutorialFinish, 1);
        analytics.AttributionEvent(AdSdk.AttributionEventList.TurorialFinish);
    }

    /// <summary>Only here; the next batch of requests takes it along. Without the unit the lesson goes on.</summary>
    void StateTutorialDeckChange()
    {
        var unitId = DrawnUnitId();
        var (deckNo, deckIndex) = Param<DeckChangeParam>();
        var decks = Store.UserUnit.DeckInfoList;
        // Gives -1 when there is no such quest deck, which the next line turns into an early
        // return.
        var index = decks.FindIndex(deck => deck.DeckType == (int)UIDeckData.DeckType.Quest && deck.DeckNo == deckNo);
        if (index < 0 || !Store.UserUnit.PublicInfo.UnitInfoList.ContainsKey(unitId)) return;
        var old = decks[index];
        var (units, arks) = UIDeckData.CreateTutorialFinishDeckData(old.UnitInfo, old.ArkInfo, deckIndex, unitId, 0);
        // Replaces the entry in place, so the order of the decks and the deck's name and beast
        // stay as they were.
        decks[index] = new(old.DeckType, old.DeckNo, old.Name, units, arks, old.BeastID);
    }

    /// <summary>
    /// Without an open page the event is dropped, not kept for later.
    /// </summary>
    static void TellPage(TutorialEvent told) => UIPageManager.Instance.GetPage(0)?.OnTutorialEvent(told);
}
