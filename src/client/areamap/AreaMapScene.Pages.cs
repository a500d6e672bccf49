/*
 * Lets the map take part in the page stack: Collapse runs when a page covers it,
 * ResumeByBackButton when it is uncovered. In between, UpdateCapture takes a picture of the map,
 * switches the map off, blurs the picture step by step and then freezes it. Whether bgUI is active
 * is the one mark of being covered, and both methods do nothing if the map is already in the state
 * they lead to.
 */
using Tessary.Tutorial;

namespace Tessary.Scene;

/// <summary>The map is the page below all others. Behind them stands its blurred picture, which costs little.</summary>
public sealed partial class AreaMapScene
{
    const int CaptureHeight = 320;
    const float BlurTime = 0.4f, BlurredScale = 1.3f;
    static readonly int blurLevel = ShaderProperty.Id("_BlurLevel"), blurScale = ShaderProperty.Id("_BlurScale");

    [Authored] Canvas pageCanvas;
    [Authored("where pages are made")] UIRect pageLayer;
    [Authored("what lies behind pages")] SceneObject bgUI;
    [Authored] RawImage CaptureImage;
    [Authored("the map as it is, and blurred")] UIDynamicRenderTexture renderTex, blurredTex;
    [Authored] Material blur;

    /// <summary>
    /// Kept so that a return to the map can stop the capture halfway.
    /// </summary>
    Routine? capture;

    bool IsCovered => bgUI.Active;

    /// <summary>The map's picture behind a page.</summary>
    RenderTexture Capture => renderTex.Create("AMCapture", CaptureHeight, 0, pot: false, low: true, mips: true);

    public void Show(bool show) { }

    /// <summary>
    /// Refused while taps are off or the scroll view is held, as HoldTouches does while the view is
    /// being moved.
    /// </summary>
    public bool CanHideByBackButton(PageContext context) => enableBackKey && isEnableTap && scrollRect.Enabled;

    public void HideByBackButton(PageContext context)
    {
        // Locked before the fade, so that a second press can't start another one.
        enableBackKey = false;
        Common.FadeIn(GameConst.SceneFadeTime, () => Transition(StateReturn), null, true);
    }

    public void Collapse(PageContext context)
    {
        // A further page on top of the first finds the picture already there.
        if (IsCovered) return;
        EnableTap(false);
        areaMapPage.Owner.Active = false;
        bgUI.Active = true;
        capture = StartRoutine(UpdateCapture());
    }

    public void ResumeByBackButton(PageContext context)
    {
        if (!IsCovered) return;
        // Has to come first: a capture left running would switch the map off again after it had
        // been shown.
        StopRoutine(capture);
        OrderPreviewMapUnload();
        questSelectPage.Disable();
        // The capture may have been stopped before its own detach, so the camera is freed here as
        // well.
        renderTex.DetachRenderTex();
        bgUI.Active = false;
        areaMapPage.Owner.Active = true;
        if (!areaMapPage.IsVisible) areaMapPage.Show(true);
        ShowMap(true);
        Transition(StateMainLoop);
    }

    public bool IsTransitionBusy() => false;

    public void OnTutorialEvent(TutorialEvent evt) { }

    public void OnPageEvent(IUIPageEvent evt) { }

    void ShowMap(bool show)
    {
        mapView.Enabled = showMap = show;
        bg.ShowBg(show);
    }

    IEnumerator UpdateCapture()
    {
        CaptureImage.Texture = Capture;
        CaptureImage.Material = blur;
        renderTex.AttachRenderTex(mapView);
        Blur(0);
        // Behind the cover not every frame is drawn.
        while (Screen.IsCovered) yield return null;
        // The camera needs a fully drawn frame to fill the texture. Detaching it or hiding the map
        // sooner could leave the picture empty.
        yield return null;
        yield return Wait.EndOfFrame;
        yield return null;
        renderTex.DetachRenderTex();
        ShowMap(false);
        for (var elapsed = 0f; elapsed < BlurTime; elapsed += Time.Delta)
        {
            Blur(elapsed / BlurTime);
            yield return null;
        }
        // The loop ends before progress reaches 1, so the final state is set by hand.
        Blur(1);
        // From now on it stands still, and is worked out no more.
        var picture = blurredTex.Create("AMBlurred", CaptureHeight, 0, pot: false, low: true);
        Graphics.Copy(Capture, picture, blur);
        CaptureImage.Texture = picture;
        // The blur is now part of the copied picture; with the material left on, it would be
        // applied a second time.
        CaptureImage.Material = null;
    }

    /// <summary>The picture grows only at the very end.</summary>
    void Blur(float progress)
    {
        // At progress 0.5 the level is 0.6 and the scale still 1. At 0.9 the level has been held
        // at 1, and the scale is halfway, at 1.15.
        blur.Set(blurLevel, Math.Min(progress * 1.2f, 1));
        blur.Set(blurScale, float.Lerp(1, BlurredScale, Math.Clamp((progress - 0.8f) * 5, 0, 1)));
    }
}
