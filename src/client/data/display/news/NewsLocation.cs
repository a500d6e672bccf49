namespace Tessary.UI.Data;

/// <summary>Where news are shown.</summary>
public enum NewsLocation
{
    TitleDialog = 0,
    HomeNewsPage = 1,
}
