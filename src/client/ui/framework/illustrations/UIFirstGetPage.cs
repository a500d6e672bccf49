/*
 * Runs the page from opening to closing. EnterModal stores the request, registers the page and
 * enters LoadUiWait, which loads the illustration and the front parts and polls them each frame.
 * Once all is there, or time is up, Begin uncovers the screen and starts the show. A touch fades
 * to white, and only under that white is the page taken down and the caller told.
 */
using Vantrel.Skeletal;

namespace Tessary.UI.Common;

/// <summary>
/// Celebrates a unit dress or an ark that the player has got for the first time. A touch closes it; the screen is white
/// then, and the caller uncovers it.
/// </summary>
public partial class UIFirstGetPage : UISingletonPageBase<UIFirstGetPage>
{
    const float WhiteFadeTime = 0.5f;
    const float VoiceFadeTime = 0.35f;

    /// <summary>Seconds after which it begins with what has come.</summary>
    const float LoadLimit = 12;

    [Authored("fills the screen")] UIProxyButton touchButton;
    [Authored] UIIllustImage ssImage;

    LayerViewPoint? viewPoint;
    StateMachineDelegator myState;
    CmnItemType type;
    int targetId;
    /// <summary>All has come that lies in front.</summary>
    bool isSetup;
    float loadTime;
    /// <summary>Only the touch closes the page.</summary>
    bool canHide;
    /// <summary>
    /// 0 means that no voice was started.
    /// </summary>
    uint playVoiceHandle;
    Action? endCallback;
    Camera? uiCamera;
    bool wasCameraOn;

    bool IsUnit => type == CmnItemType.CmnItemTypeUnitDress;

    int CharacterId => UnitUtil.GetCharacterId(targetId, 0);

    /// <param name="type">A unit dress or an ark.</param>
    /// <param name="uiCamera">Draws while the page shows.</param>
    public void EnterModal(CmnItemType type, int targetId, Action? endCallback, Camera? uiCamera)
    {
        this.type = type;
        this.targetId = targetId;
        this.endCallback = endCallback;
        this.uiCamera = uiCamera;
        canHide = false;
        if (uiCamera != null)
        {
            // Remembered so that Show(false) can put the camera back as the caller had it.
            wasCameraOn = uiCamera.Enabled;
            uiCamera.Enabled = true;
        }
        // GetRare reads type and targetId, so both must be stored by now.
        rare = GetRare();
        // Must come before the transition below, because OnInit creates myState.
        Init();
        UIPageManager.Instance.AddPage(this, new()
        {
            showTitle = PageContext.ShowMode.Hide, showSubText = PageContext.ShowMode.Hide,
            showBackButton = PageContext.ShowMode.Hide,
        });
        Show(true);
        touchButton.Enabled = false;
        myState.Transition(LoadUiWait);
    }

    /// <summary>
    /// Refuses the back button until the white fade has ended, so the page can't be left without
    /// endCallback.
    /// </summary>
    public override bool CanHideByBackButton(PageContext context) => canHide;

    public override void Show(bool show)
    {
        // Runs even if the page is already inactive; only the base call is skipped then.
        if (!show) ssImage.Clear();
        if (!show && uiCamera != null) uiCamera.Enabled = wasCameraOn;
        if (Owner.Active != show) base.Show(show);
    }

    protected override void OnInit()
    {
        myState = new StateMachineDelegator();
        viewPoint = ssImage.ProvideLayerViewPoint();
        this.BindTexts();
        touchButton.SetClickCallback(OnTouchCallback);
        raritySkeletalAnimCtrl.EventCallback = OnSkeletalEvent;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Before OnInit there is no state machine to update.
        if (initialized) myState.UpdateMe();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (initialized) myState.Transition(null);
        ssImage.DestroySS();
        endCallback = null;
        uiCamera = null;
    }

    void LoadUiWait(StateMachineDelegator.Signal signal)
    {
        // Entering the state starts the load once; each later Execute checks it. The time is added
        // up only while something is missing, and past LoadLimit the page begins without it.
        if (signal == StateMachineDelegator.Signal.Enter) StartLoading();
        else if (signal == StateMachineDelegator.Signal.Execute
            && (IsLoaded || (loadTime += Time.UnscaledDelta) > LoadLimit))
            Begin();
    }

    /// <summary>Without a view point there is no illustration to wait for.</summary>
    bool IsLoaded => isSetup && (ssImage.GetLayerViewPoint() == null || !ssImage.IsBusy);

    void StartLoading()
    {
        loadTime = 0;
        if (IsUnit)
            ssImage.LoadUnitSS(CharacterId, UnitUtil.GetUnitSSOffset(UnitUtil.CharSSType.Get, CharacterId), 1, 1, 0);
        else if (type == CmnItemType.CmnItemTypeArk) ssImage.LoadArkSS(targetId, Vector3.Zero, 1, 1);
        // Needs rare, which EnterModal has set before the transition.
        SetLightAnimSkeletal();
        SetupFrontUI();
    }

    void Begin()
    {
        var common = CommonUIManager.Instance;
        // The caller may have covered the screen before opening the page; without a fader there is
        // nothing to uncover.
        if (common.IsShowFader()) common.FadeOut(WhiteFadeTime, null);
        FrontShow();
        viewPoint.IfExists?.AppearLocation(0.2f, 0.2f);
        PlaySe();
        // Leaves the waiting state, so that Begin runs once for each opening.
        myState.Transition(null);
    }

    void OnTouchCallback()
    {
        // Keeps a second touch from starting another fade and calling endCallback twice.
        touchButton.Enabled = false;
        CommonUIManager.Instance.FadeInColor(WhiteFadeTime, Color.White, () =>
        {
            // Has to precede Backward, as CanHideByBackButton answers with it.
            canHide = true;
            if (playVoiceHandle != 0) GameSound.MoveVoiceVol(playVoiceHandle, VoiceFadeTime, 0);
            ssImage.Clear();
            UIPageManager.Instance.Backward();
            // Comes last, so the caller takes over when the illustration is cleared and the page
            // has been sent back.
            endCallback?.Invoke();
        });
    }

    void OnSkeletalEvent(TrackEntry entry, SkeletonEvent e)
    {
        // The rarity animation times the shake through its own event, so the illustration moves in
        // step with it.
        if (e.Name == "Shake" && viewPoint != null) viewPoint.ShakeLocation(0.1f, 0.5f);
    }
}
