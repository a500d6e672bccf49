/*
 * Anchors a page between simulated margins and slides a header and a footer in or out with a
 * toggle. OnStart does all the measuring once, so a later change of the screen's size isn't
 * followed.
 */
namespace Tessary;

/// <summary>Shows a page between made-up margins, with bars that slide out beyond them.</summary>
public sealed class SafeAreaTest : Component
{
    const float SlideTime = 0.5f;

    [Authored] UIRect Page, Header, Footer;
    [Authored] Camera sceneCamera;
    [Authored("shows the bars")] Toggle SweepHeaderFooter;
    [Authored("in canvas units")] int SimulateSafeAreaTopMargin = 48, SimulateSafeAreaBottomMargin = 32;

    readonly SlideAnimation headerAnim = new(), footerAnim = new();

    protected override void OnStart()
    {
        SweepHeaderFooter.ValueChanged.Add(OnChangeSweep);
        sceneCamera.Viewport = new Rect(0, 0.25f, 1, 0.5f);
        // Canvas units per screen pixel: a reference width of 1080 on 2160 pixels gives 0.5, so
        // the top margin of 48 becomes 96 pixels.
        var scale = Page.Owner.GetAbove<Canvas>()!.ReferenceResolution.X / Screen.Width;
        var low = SimulateSafeAreaBottomMargin / scale;
        var height = Screen.SafeArea.Height - (SimulateSafeAreaTopMargin + SimulateSafeAreaBottomMargin) / scale;
        var high = low + height;
        Page.AnchorMin = new Vector2(0, low / Screen.Height);
        Page.AnchorMax = new Vector2(1, high / Screen.Height);
        // The bar's own height plus the gap above the page, in canvas units; the footer goes the
        // same way downwards.
        headerAnim.Initialize(Header.Owner, new Vector2(0, Header.Height - scale * (high - Screen.Height)), SlideTime,
            false);
        footerAnim.Initialize(Footer.Owner, new Vector2(0, -(scale * low + Footer.Height)), SlideTime, false);
    }

    public void OnChangeSweep(bool isOn)
    {
        headerAnim.Show(isOn, false);
        footerAnim.Show(isOn, false);
    }
}
