/*
 * Slides the header and footer in and out, each together with a companion: the title bar or the
 * back layer. Setup hands the scene objects to four animations and must come before Show, which
 * does nothing until then. Show compares the wanted mode with DisplayMode and moves just the pairs
 * whose flag differs.
 */
namespace Tessary.UI;

/// <summary>
/// The header with the title bar above a screen, the footer with the back layer below it, and how they slide out of
/// sight. Without the loaded interface there is nothing to show.
/// </summary>
sealed class CommonBars
{
    const float HideOffsetY = 240, HideTitleBarOffsetY = 90, HideBackLayerOffsetY = -125, Seconds = 0.25f;

    readonly SlideAnimation headerAnim = new(), titleBarAnim = new(), footerAnim = new(), backLayerAnim = new();
    SceneObject? headerLayer, footerLayer;

    public CommonUIManager.ShowMode DisplayMode { get; private set; } = CommonUIManager.ShowMode.All;

    public bool IsFooterShown => footerLayer is { Active: true } && footerAnim.IsShow();

    public bool IsFooterMoving => footerAnim.IsBusy;

    /// <summary>Takes them where they stand, as shown.</summary>
    public void Setup(SceneObject headerLayer, SceneObject titleBar, SceneObject footerLayer, SceneObject backLayer)
    {
        this.headerLayer = headerLayer;
        this.footerLayer = footerLayer;
        headerAnim.Initialize(headerLayer, new Vector2(0, HideOffsetY), Seconds, false);
        titleBarAnim.Initialize(titleBar, new Vector2(0, HideTitleBarOffsetY), Seconds, false);
        footerAnim.Initialize(footerLayer, new Vector2(0, -HideOffsetY), Seconds, false);
        backLayerAnim.Initialize(backLayer, new Vector2(0, HideBackLayerOffsetY), Seconds, false);
        // Must agree with the bars standing in view, because Show works out from this value what
        // has to move.
        DisplayMode = CommonUIManager.ShowMode.All;
    }

    public void Show(CommonUIManager.ShowMode showMode, bool immediate)
    {
        if (headerLayer == null || footerLayer == null) return;
        // The exclusive or leaves the flags that differ: from All (3) to HeaderOnly (1) gives 2,
        // so the footer slides and the header stays. The same mode again gives 0 and moves
        // nothing, even with immediate set.
        var changed = DisplayMode ^ showMode;
        DisplayMode = showMode;
        if (changed.HasFlag(CommonUIManager.ShowMode.HeaderOnly))
            Slide(headerLayer, headerAnim, titleBarAnim, showMode.HasFlag(CommonUIManager.ShowMode.HeaderOnly),
                immediate);
        if (changed.HasFlag(CommonUIManager.ShowMode.FooterOnly))
            Slide(footerLayer, footerAnim, backLayerAnim, showMode.HasFlag(CommonUIManager.ShowMode.FooterOnly),
                immediate);
    }

    static void Slide(SceneObject layer, SlideAnimation bar, SlideAnimation companion, bool show, bool immediate)
    {
        // The layer is switched on before its slide so that the movement can be seen; hiding
        // leaves Active to the animation.
        if (show) layer.Active = true;
        bar.Show(show, immediate);
        companion.Show(show, immediate);
    }
}
