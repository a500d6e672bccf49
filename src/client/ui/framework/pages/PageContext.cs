namespace Tessary.UI;

/// <summary>How the common interface looks while a page is on top. The default leaves it as it was.</summary>
public struct PageContext
{
    /// <summary>
    /// The delayed modes wait until the page applies its context anew; only title and back button know them.
    /// </summary>
    public enum ShowMode
    {
        /// <summary>As it was when the page was added.</summary>
        Ignore = 0,
        Show = 1,
        Hide = 2,
        ShowDelayed = 3,
        HideDelayed = 4,
    }

    public ShowMode showTitle;
    public string? title;
    /// <summary>Takes the place of the text.</summary>
    public UIRect? titleImg;
    /// <summary>The sub texts are carried for the pages' own use.</summary>
    public ShowMode showSubText;
    public string? subTextLeft;
    public string? subTextRight;
    /// <summary>Set for pages that close because the whole stack does.</summary>
    public bool IsStackClear;
    /// <summary>The page below stays as it is.</summary>
    public bool keepPreviousPage;
    public ShowMode showBackButton;
    public ShowMode showHeader;
    public ShowMode showFooter;
    /// <summary>Header and footer change without sliding.</summary>
    public bool showCommonImmediate;
    public ShowMode showHideGroup;
    public ShowMode showTapEffect;
    /// <summary>Free for the page.</summary>
    public int userInt;
}
