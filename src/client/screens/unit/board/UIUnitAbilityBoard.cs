/*
 * Opens an outfit's ability board as a modal page, lets its pieces be clicked, and reports on
 * closing whether anything changed. EnterModal stores the request, starts the value calculation
 * and covers the screen; SetupBoard then loads the backdrop scene, places the canvas, builds the
 * pieces and uncovers. OnUpdate drives the board once setup is over, and polls the calculation
 * until its values reach the status pane. ExitModal covers the screen again and lets Leave take
 * everything down. The flags isFading, IsSetupBusy and reqCalculate hold off input and closing
 * between these steps.
 */
using Tessary.Tutorial;
using Tessary.UI.Calc;

namespace Tessary.UI.Unit;

/// <summary>
/// An outfit's pieces in rings, over a scene of their own. Board and scene have a camera each, and come and go behind
/// the screen's cover.
/// </summary>
public sealed partial class UIUnitAbilityBoard : UISingletonPageBase<UIUnitAbilityBoard>
{
    public delegate void EndCallback(UIUnitAbilityBoard board, bool updated);

    const string BgSceneName = "ot_abilityboard_001", BgArchive = "bg_other", RootObjectName = "abilityboard_001";
    const float OpeningZoomTime = 1;

    [Authored] Camera BgCamera, BoardCamera;
    [Authored("stands in the world, with both cameras")] Canvas BoardCanvas;
    [Authored] SceneObject TouchShield;
    [Authored] SceneObject AbilityActivationTemplate, AbilityUnlockTemplate;
    [Authored] UIUnitAbilityStatusPane StatusPane;
    [Authored] UIUnitDressStatusCalculator StatusCalculator;

    UIUnitData myUnitData;
    int curDressId, curLimitbreakLv;
    EndCallback? endCallback;
    /// <summary>
    /// UpdateView hears that the board may be touched only while both touch flags are true, so
    /// ending a tutorial's lock can't undo the board's own.
    /// </summary>
    bool isUpdated, isFading, boardTouchable, boardTouchableByTutorial;
    AbilityPieceDialog? pieceDialog;
    Transform? BgRootObject;
    /// <summary>The home's, which rests while the board fills the screen.</summary>
    Camera? coveredCamera;

    /// <summary>Null while they are being worked out.</summary>
    UIUnitDressEnhanceParameter? totalStatusParameter, abilityStatusParameter;
    /// <summary>
    /// True from a request until its values have been handed to the pane; clicks on pieces are
    /// ignored meanwhile.
    /// </summary>
    bool reqCalculate;

    public bool IsSetupBusy { get; private set; }

    UnitDressInfo Dress => myUnitData.GetDressInfo(curDressId);

    /// <param name="endCallback">Called while the screen is covered.</param>
    /// <param name="isForceUpdate">Makes the pieces anew also for the outfit that was shown last.</param>
    public void EnterModal(UIUnitData unitData, int unitDressId, EndCallback? endCallback, bool isForceUpdate)
    {
        Init();
        // Must come before curDressId is overwritten, because the comparison needs the outfit
        // shown last.
        if (isForceUpdate || unitDressId != curDressId) ClearNodes();
        myUnitData = unitData;
        curDressId = unitDressId;
        this.endCallback = endCallback;
        isUpdated = false;
        IsDemonstration = false;
        IsSetupBusy = true;
        boardTouchableByTutorial = true;
        // Dress reads myUnitData and curDressId, so both have to be assigned by now.
        curLimitbreakLv = Dress.LimitbreakLv;
        unreadExpandLimitbreakLVs = CheckNotYetWatchBoardOpenAnimeList(curLimitbreakLv);
        StatusPane.Setup(this, unitDressId);
        UIPageManager.Instance.AddPage(this, UnitLooks.FullScreen);
        Show(true);
        SetBoardSelectable(false);
        RequestStatusParameterCalculate();
        Cover(() => StartRoutine(SetupBoard()));
    }

    public void ExitModal()
    {
        // While a fade runs its callback is still to come; a second request here would end in
        // Leave running twice.
        if (isFading) return;
        SetBoardSelectable(false);
        StatusPane.FadeOut();
        Cover(() =>
        {
            Leave();
            Uncover(null);
        });
    }

    public override bool IsTransitionBusy() => isFading || (IsSetupBusy && Owner.Active);

    /// <summary>It closes by itself, behind the cover.</summary>
    public override bool CanHideByBackButton(PageContext context)
    {
        // Clearing the whole stack is let through whatever the board is doing. Any other back
        // press is refused, and starts ExitModal only when neither setup nor a demonstration is
        // running.
        if (context.IsStackClear) return true;
        if (!IsSetupBusy && !IsDemonstration) ExitModal();
        return false;
    }

    public override void HideByBackButton(PageContext context) => Leave();

    public override void OnTutorialEvent(TutorialEvent evt)
    {
        if (evt is TutorialEvent.InputLock or TutorialEvent.InputUnlock)
            SetBoardSelectableByTutorial(evt == TutorialEvent.InputUnlock);
    }

    public void SetBoardSelectableByTutorial(bool enable) => boardTouchableByTutorial = enable;

    public void SetBoardSelectable(bool enable)
    {
        boardTouchable = enable;
        TouchShield.Active = !enable;
    }

    /// <summary>Another page may lie over it for a while, on the way to a quest.</summary>
    public override void Show(bool show)
    {
        base.Show(show);
        // When EnterModal calls this the backdrop isn't loaded yet, so the stage stays off;
        // SetupBoard turns it on itself once the canvas is in place.
        ShowStage(show && BgRootObject != null);
    }

    protected override void OnInit() => this.BindTexts();

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!IsSetupBusy) UpdateView(boardTouchable && boardTouchableByTutorial);
        if (reqCalculate) UpdateStatusParameterCalculate();
    }

    protected override void OnDestroyed()
    {
        // These lie outside the page while it is open.
        if (StatusPane != null) Destroy(StatusPane.Owner);
        if (BoardCanvas != null) Destroy(BoardCanvas.Owner);
        if (pieceDialog != null) Destroy(pieceDialog.Owner);
        // Without this the home's camera would stay disabled if the page were destroyed while the
        // stage is up.
        coveredCamera.IfExists?.Enabled = true;
        base.OnDestroyed();
    }

    IEnumerator SetupBoard()
    {
        yield return LoadBg();
        var coordInitialized = false;
        // The loop below waits for the callback, so camera, position and scale are set only after
        // the canvas has reported that it is in place.
        ShowScrollCanvas(BoardCanvas, Transform, true, 1, true, () => coordInitialized = true);
        while (!coordInitialized) yield return null;
        BoardCanvas.Camera = BoardCamera;
        BoardCanvas.Transform.Position = Vector3.Zero;
        BoardCanvas.Transform.LocalScale = Vector3.One;
        ShowStage(true);
        InitCoord();
        // All pieces have to exist first, because an icon looks up the pieces it depends on by
        // their numbers.
        yield return MakeNodes();
        yield return ApplyNodesDependency();

        // With unread levels the backdrop starts one below the first of them. Unread levels 3 and
        // 4 give 2 here and 3 for the centre effect; with none unread and the outfit at 4, both
        // get 4.
        InitBgBoardOpen(unreadExpandLimitbreakLVs is [var next, ..] ? next - 1 : curLimitbreakLv);
        SetBoardCenterEffect(unreadExpandLimitbreakLVs.FirstOrDefault(curLimitbreakLv), true);
        IsSetupBusy = false;
        Uncover(() =>
        {
            if (unreadExpandLimitbreakLVs.Count > 0) StartExpandBoardSequence();
            else
            {
                // Touch is given back as the zoom starts, not when it ends. With levels still to
                // be shown, the expansion sequence runs instead and touch stays off here.
                RequestMoveCamera(Vector2.Zero, scaleMax, OpeningZoomTime, null, Easing.OutQuad);
                SetBoardSelectable(true);
            }
        });
    }

    /// <summary>Without its scene the board shows its pieces alone.</summary>
    IEnumerator LoadBg()
    {
        // Leave pops the scene by this same name, so push and pop must stay paired.
        var load = AppManager.Instance.SceneController.PushSceneByOverlap(BgSceneName, BgArchive, SceneTypes.Home, null,
            null);
        while (!load.IsDone) yield return null;
        var root = Scenes.Find(BgSceneName)?.Roots.FirstOrDefault(static root => root.Name == RootObjectName);
        BgRootObject = root != null ? root.Transform : null;
        bgWorks = GetBgRootNode("works");
    }

    void ShowStage(bool show)
    {
        // The camera is kept once found, so that hiding the stage enables the very one that
        // showing it disabled.
        if (show && coveredCamera == null) coveredCamera = Camera.Main;
        coveredCamera.IfExists?.Enabled = !show;
        BoardCanvas.Owner.Active = show;
        MoveStatusPane(show);
    }

    /// <summary>
    /// While shown, the pane hangs in the common upper layer instead of under the page; hidden, it
    /// returns to the page. The piece dialog is given a callback that puts it away through here.
    /// </summary>
    void MoveStatusPane(bool isEnter)
    {
        StatusPane.Owner.Active = isEnter;
        StatusPane.Transform.SetParent(isEnter ? CommonUIManager.Instance.GetLayer(LayerTypes.Upper) : Transform);
    }

    void Cover(Action covered)
    {
        isFading = true;
        CommonUIManager.Instance.FadeIn(DefaultTransitionTimespan, () => OnFaded(covered), null, true);
    }

    void Uncover(Action? uncovered)
    {
        isFading = true;
        CommonUIManager.Instance.FadeOut(DefaultTransitionTimespan, () => OnFaded(uncovered));
    }

    void OnFaded(Action? next)
    {
        // Cleared before the next step runs, since that step may start another fade: ExitModal's
        // calls Uncover, which sets the flag again. The page may also have been destroyed during
        // the fade, and then the step is dropped.
        isFading = false;
        if (this != null) next?.Invoke();
    }

    void Leave()
    {
        // Comes first so that a SetupBoard still under way can't go on building what is being
        // taken down.
        StopRoutines();
        DestroyEffects();
        Show(false);
        ShowScrollCanvas(BoardCanvas, Transform, false, 1, true, null);
        AppManager.Instance.SceneController.PopSceneByOverlap(BgSceneName);
        BgRootObject = null;
        endCallback?.Invoke(this, isUpdated);
        UIPageManager.Instance.RemovePage(this);
    }

    /// <summary>Not before the unit's values are there: the dialogs need them.</summary>
    public void OnClickAbilityPiece(UIUnitAbilityIcon icon)
    {
        if (icon.IsActivated || pieceDialog != null || hasPinched) return;
        if (reqCalculate || totalStatusParameter is not { } values) return;
        // Pieces that raise a value are previewed on top of the values with passives, the same
        // ones the status pane shows. The other kinds keep the plain total.
        if (icon.GetShapeType() is UIUnitAbilityIcon.ShapeType.Status or UIUnitAbilityIcon.ShapeType.Resistance)
            values = FinalStatus();

        beforeUserTeamInfo = DataManager.Instance.UserTeamInfo;
        SetBoardSelectable(false);
        pieceDialog = (icon.IsLocked ? AbilityUnlockTemplate : AbilityActivationTemplate).Copy()
            .Get<AbilityPieceDialog>()!;
        pieceDialog.EnterModal(LayerTypes.High, updated =>
        {
            // One change is enough to report an update, even if later dialogs are cancelled.
            // IsLocked is read again here, so it must still hold the state from before the change,
            // or an unlock would play as an activation.
            isUpdated |= updated;
            if (!updated) SetBoardSelectable(true);
            else if (icon.IsLocked) StartPieceUnlockSequence(icon);
            else StartPieceActivateSequence(icon);
        }, () => MoveStatusPane(false));
        pieceDialog.Setup(myUnitData, curDressId, icon, values);
    }

    /// <summary>The unit has changed.</summary>
    void ApplyData()
    {
        RequestStatusParameterCalculate();
    }

    void RequestStatusParameterCalculate()
    {
        // Old values are dropped at once, so that nothing can use them while the new ones are
        // worked out. The first calculation takes in all four shares, the second only that of the
        // ability pieces.
        reqCalculate = true;
        totalStatusParameter = null;
        abilityStatusParameter = null;
        StatusCalculator.RequestCalculate(myUnitData, curDressId, new(true, true, true, true),
            total => totalStatusParameter = total);
        StatusCalculator.RequestCalculate(myUnitData, curDressId, new() { ContainAbilityPiece = true },
            share => abilityStatusParameter = share);
        UIUnitDetail.SetupPassiveUnit(UIUnitDetail.UpdateDataType.Init, myUnitData, Dress);
    }

    void UpdateStatusParameterCalculate()
    {
        // The passive calculation stands on the left so that it's called every frame, even while
        // StatusCalculator is busy. Both must be finished before the pane is filled.
        if (!UIUnitDetail.UpdateLogicPassiveUnitCalculate(myUnitData) || StatusCalculator.IsBusy) return;
        reqCalculate = false;
        StatusPane.SetParameters(FinalStatus().Status, (abilityStatusParameter ?? new()).Status);
    }

    /// <summary>With passives, as a battle begins.</summary>
    UIUnitDressEnhanceParameter FinalStatus() => UIUnitDetail.GetPassiveUnit(myUnitData.unitUid) is { } unit
        ? UIUnitDressEnhanceParameter.From(unit.GetFinalStatus())
        : totalStatusParameter ?? new();
}
