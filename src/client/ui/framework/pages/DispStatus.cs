namespace Tessary.UI;

/// <summary>How the common interface looked at some moment.</summary>
public struct DispStatus
{
    public bool showTitle, showBackButton, showHeader, showFooter, showHideGroup, showTapEffect;
    public string? title;
    /// <summary>Where a picture took the place of the title.</summary>
    public UIRect? titleImg;
}
