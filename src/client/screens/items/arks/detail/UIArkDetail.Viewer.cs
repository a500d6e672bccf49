/*
 * Handles the closer view of the illustration, the library of episodes and the touching of
 * fragments. Both viewer and library leave the main mode by a wipe out and come back through
 * ReturnToMain. A touch is taken in two steps: OnTouchFragment remembers the fragment and blocks
 * input, and UpdateTouchedFragment, called on each frame, acts once the effect has ended and the
 * page isn't busy. Depending on the mode it then claims the fragment or opens the viewer.
 */
using Vantrel.Effects;

namespace Tessary.UI;

/// <summary>The illustration alone, with the fragments that hide in it; and the ark's episodes.</summary>
public sealed partial class UIArkDetail
{
    const float SSImageViewerDuration = 0.5f;
    const float ViewerMinScale = 0.5f, ViewerMaxScale = 1.5f, ViewerPan = 0.55f, ViewerPinch = 0.0015f;
    const uint touchFragmentSeId = 100980;
    const float TouchEffectScale = 40, EffectDepth = 90;
    const int TouchTrigger = 1;
    /// <summary>
    /// Used with both signs as the limits of the picture, so X runs from -10.7 to 10.7 and Y from
    /// -14.7 to 14.7.
    /// </summary>
    static readonly Vector3 ViewerExtent = new(10.7f, 14.7f, 0);

    [Authored] UISSViewer viewer;

    UICollectionArkDetail? instanceLibrary;
    bool isNeedRefleshLibrary;
    EffectInstance? touchEffect;
    /// <summary>Waits for the end of its touch effect.</summary>
    ArkFragmentData? touchAFData;

    /// <summary>
    /// Asked for on each use, because the illustration is cleared and loaded anew with each visit;
    /// null while there is none.
    /// </summary>
    ArkFragmentManager? Fragments =>
        viewPoint.GetSS() is { Exists: true } illustration
            ? illustration.GetFragmentManager() as ArkFragmentManager
            : null;

    Vector3 ViewerOffset => ArkUtil.GetArkSSOffset(ArkUtil.ArkSSType.Viewer, MyArkData.arkMstId);

    void OnClickViewer()
    {
        // Also reached from a touched fragment, so the page may be anything but idle here.
        if (IsIdle) StartRoutine(StartViewerMode());
    }

    IEnumerator StartViewerMode()
    {
        SetMode(PrimaryMode.Viewer);
        // Touches stay barred through the wipe and return only after view mode is set, or a tap
        // could be treated as one outside the viewer.
        SetAFTouchable(false);
        viewer.MinScale = ViewerMinScale;
        viewer.MaxScale = ViewerMaxScale;
        // These factors are set on the shared input adapter, not on the viewer, so EndViewerMode
        // resets the adapter.
        Common.InputAdapter.PanMoveAdjust = ViewerPan;
        Common.InputAdapter.PinchMoveAdjust = ViewerPinch;
        viewer.Setup(new()
        {
            ssSizeMin = -ViewerExtent, ssSizeMax = ViewerExtent, ssOffset = ViewerOffset, ssScale = 1,
            startViewScale = 1,
        });
        ArkImage.AnimLocation(ViewerOffset, 1, SSImageViewerDuration);
        WipeOut();
        while (isWiping) yield return null;

        // From here on the back button can end the viewer; before, CanHideByBackButton ignores it.
        isInMode = true;
        rtDetailNode.Active = false;
        rtViewerNode.Active = true;
        viewer.Activate();
        if (Fragments is { Exists: true } fragments) fragments.IsViewMode = true;
        SetAFTouchable(true);
    }

    IEnumerator EndViewerMode()
    {
        viewer.Finish();
        rtViewerNode.Active = false;
        ArkImage.AnimLocation(ssDetailBaseOffset, 1, SSImageViewerDuration);
        if (Fragments is { Exists: true } fragments) fragments.IsViewMode = false;
        yield return ReturnToMain();
        Common.InputAdapter.Reset();
    }

    IEnumerator ReturnToMain()
    {
        // Invalid is neither idle nor a mode that can be left, so buttons and the back button do
        // nothing until the wipe is over.
        SetMode(PrimaryMode.Invalid);
        rtDetailNode.Active = true;
        WipeIn();
        while (isWiping) yield return null;
        SetMode(PrimaryMode.Main);
        SetAFTouchable(true);
    }

    void OnClickLibrary()
    {
        if (!IsIdle || UICollectionArkDetail.CreateInstance() is not { } library) return;
        instanceLibrary = library;
        SetMode(PrimaryMode.Library);
        SetAFTouchable(false);
        library.EnterModal(new()
        {
            ArkData = MyArkData, ArkId = MyArkData.arkMstId, viewPoint = viewPoint, ssImage = ArkImage,
            ssBaseOffset = ssDetailBaseOffset, ssBaseScale = 1, NeedReflesh = isNeedRefleshLibrary,
        }, _ => EndLibraryMode(), SetEpisodeRelease);
        // The refresh has been handed over above, so the next opening needs none unless another
        // upgrade follows.
        isNeedRefleshLibrary = false;
        WipeOut(() => isInMode = true);
    }

    void EndLibraryMode()
    {
        // Both the back button and the library's own closing arrive here. A mode other than
        // Library, such as a release under way, is left alone.
        if (primaryMode != PrimaryMode.Library) return;
        StartRoutine(ReturnToMain());
        // Set before ExitModal, so if that calls back into this method, the check above ends the
        // second call.
        primaryMode = PrimaryMode.Invalid;
        instanceLibrary!.ExitModal();
    }

    /// <summary>The library asks before it releases an episode, and tells when it has done.</summary>
    public bool SetEpisodeRelease(bool isEpisodeRelease)
    {
        // True is accepted only in Library and false only in EpisodeRelease, so a release can't
        // start twice or end without a start.
        if (primaryMode != (isEpisodeRelease ? PrimaryMode.Library : PrimaryMode.EpisodeRelease)) return false;
        // Written directly and not through SetMode, which would clear isInMode and keep the back
        // button from leaving the library afterwards.
        primaryMode = isEpisodeRelease ? PrimaryMode.EpisodeRelease : PrimaryMode.Library;
        return true;
    }

    /// <summary>
    /// Called once the illustration has loaded, as there is no fragment manager before that.
    /// </summary>
    void SetupArkFragment()
    {
        if (Fragments is not { Exists: true } fragments) return;
        if (Common.GetCommonEffect(CommonEffectType.Debris) is { Exists: true } debris)
            fragments.SetDebrisEffect(debris);
        if (Common.GetCommonEffect(CommonEffectType.Particle) is { Exists: true } particle)
            touchEffect = CreateEffect(particle, TouchEffectScale);
        fragments.SetTouchCallback(OnTouchFragment);
    }

    void SetAFTouchable(bool touchable)
    {
        // The manager starts out touchable, so in the view modes other than Standard even a call
        // with true is needed to switch it off.
        if (Fragments is { Exists: true } fragments)
            fragments.SetTouchable(touchable && CurrentViewMode == ViewMode.Standard);
    }

    void OnTouchFragment(ArkFragmentData fragment, Vector3 position)
    {
        touchAFData = fragment;
        // UpdateTouchedFragment lifts this again, or ReleaseFragments if the page closes first.
        Common.SetTouchEnable(false, TouchFlags.ArkFragment, this);
        GameSound.PlaySe(touchFragmentSeId);
        // Without an effect or a camera nothing plays, and the touch is handled as soon as the
        // page isn't busy.
        if (touchEffect == null || ArkImage.GetCamera() is not { Exists: true } camera) return;
        touchEffect.Stop();
        // Only X and Y come from the projection; the depth is fixed so the effect lies where the
        // others do.
        Common.SetEffectPosition(touchEffect, camera.WorldToScreen(position) with { Z = EffectDepth });
        touchEffect.Play();
        touchEffect.KickTrigger(TouchTrigger);
    }

    /// <summary>In the viewer a fragment is found; before that, it leads there.</summary>
    void UpdateTouchedFragment()
    {
        if (touchAFData == null || IsAnyBusy || (touchEffect != null && touchEffect.IsPlaying)) return;
        var fragment = touchAFData;
        // Cleared before acting, so the next frame doesn't handle the same touch again.
        touchAFData = null;
        Common.SetTouchEnable(true, TouchFlags.ArkFragment);
        if (primaryMode == PrimaryMode.Viewer)
        {
            // The manager locked itself at the touch in the viewer; this opens it again after the
            // claim, whether it succeeded or was refused.
            fragment.SetRetrieveFragmentCallback(() => SetAFTouchable(true));
            fragment.TouchCallback();
        }
        else OnClickViewer();
    }

    void ReleaseFragments()
    {
        if (touchEffect != null) Destroy(touchEffect.Owner);
        SetAFTouchable(false);
        touchEffect = null;
        touchAFData = null;
        // A touch may still be waiting for its effect, and with touchAFData gone nobody else would
        // lift the block.
        Common.SetTouchEnable(true, TouchFlags.ArkFragment);
    }
}

/// <summary>
/// Shades the viewer from the screen's lower edge up to its band of words, over the window's whole width.
/// </summary>
public sealed class UIArkDetailViewerBottomMask : CustomComponent
{
    [Authored("stands for the whole screen; this lies in it")] UICanvasScalerSimulator simulator;
    [Authored] UIRect infoRect;

    /// <summary>The window may change its shape.</summary>
    protected override void OnUpdate()
    {
        // Brings the simulated screen up to date before its lower edge is read.
        simulator.Calculation();
        // With infoRect at Y -300 and the lower edge at -640, the mask becomes 340 high.
        Owner.Rect.SetSize(1, infoRect.LocalPosition.Y - simulator.Owner.Rect.Rect.YMin);
    }
}
