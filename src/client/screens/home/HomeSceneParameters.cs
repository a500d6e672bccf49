namespace Tessary;

/// <summary>What the home scene opens with.</summary>
public class HomeSceneParameters(FooterButton pageType, UIPageManager.Page page, int pageLevel = 0) : SceneParameters
{
    /// <summary>The footer button that counts as pressed.</summary>
    public FooterButton PageType { get; } = pageType;

    /// <summary>For pages without a footer button.</summary>
    public UIPageManager.Page Page { get; } = page;

    /// <summary>What the page shows first, such as a draw.</summary>
    public int PageLevel { get; } = pageLevel;
}
