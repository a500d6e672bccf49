/*
 * Records the state of the common interface in a DispStatus and later combines it with a page's
 * context to set title, header, footer, back button and effects. Apply sends each part through
 * Decide, where Ignore falls back on the recorded state and the other modes override it. The
 * record must therefore be taken before the new page's context is applied, or Ignore would bring
 * back the page's own look.
 */
using static Tessary.UI.PageContext;

namespace Tessary.UI;

/// <summary>Makes the common interface look as pages want it.</summary>
sealed class PageDisplay
{
    static CommonUIManager Common => CommonUIManager.Instance;

    public DispStatus GetStatus() => new()
    {
        showTitle = Common.TitleBar != null && Common.TitleBar.isShown,
        title = Common.TitleBar != null ? Common.TitleBar.text : "",
        titleImg = Common.TitleBar != null ? Common.TitleBar.textImg : null,
        showBackButton = Common.GetBackButtonActive(),
        showHeader = Common.DisplayMode.HasFlag(CommonUIManager.ShowMode.HeaderOnly),
        showFooter = Common.DisplayMode.HasFlag(CommonUIManager.ShowMode.FooterOnly),
        showHideGroup = Common.IsShowHideGroup(),
        showTapEffect = Common.IsShowTapEffect(),
    };

    /// <param name="isLate">The page's opening is over: the delayed modes take effect.</param>
    public void Apply(in PageEntry entry, bool isLate)
    {
        var context = entry.context;
        var before = entry.dispStat;
        if (Decide(context.showTitle, before.showTitle, isLate) is { } showTitle)
        {
            // An ignored title also gets its recorded text or picture back, since a page above may
            // have replaced them.
            if (context.showTitle == ShowMode.Ignore) ShowTitle(showTitle, before.title, before.titleImg);
            else ShowTitle(showTitle, context.title, context.titleImg);
        }
        Common.ShowHideGroup(Decide(context.showHideGroup, before.showHideGroup));
        Common.ApplyCommonUI(Decide(context.showHeader, before.showHeader),
            Decide(context.showFooter, before.showFooter),
            context.showCommonImmediate);
        Common.FollowRank();
        Common.ShowTapEffect(Decide(context.showTapEffect, before.showTapEffect));
        // The second argument can be true only when the button is being hidden.
        if (Decide(context.showBackButton, before.showBackButton, isLate) is { } showBack)
            Common.ShowBackButton(showBack, !showBack && (context.showCommonImmediate || Common.IsAnimateFooter()));
    }

    /// <summary>Nothing happens while the title bar isn't loaded.</summary>
    public void ShowTitle(bool show, string? text, UIRect? image)
    {
        var bar = Common.TitleBar;
        if (bar == null) return;
        // A picture wins over a text, and hiding changes neither, so the bar keeps its content
        // while it goes.
        if (show && image != null) bar.textImg = image;
        else if (show && text is not null) bar.text = text;
        bar.Show(show);
    }

    /// <summary>
    /// Without isLate nothing waits: ShowDelayed counts as Show, and HideDelayed as Hide.
    /// </summary>
    static bool Decide(ShowMode mode, bool before) =>
        mode == ShowMode.Ignore ? before : mode is ShowMode.Show or ShowMode.ShowDelayed;

    /// <summary>Null leaves it as it is.</summary>
    static bool? Decide(ShowMode mode, bool before, bool isLate) =>
        !isLate && mode is ShowMode.ShowDelayed or ShowMode.HideDelayed ? null : Decide(mode, before);
}
