using Tessary.Tutorial;

namespace Tessary.UI;

/// <summary>
/// A screen on the page stack, or the scene below it. The contexts are those that the page was added with.
/// </summary>
public interface IUIPage
{
    void Show(bool show);

    /// <summary>Whether it may be closed now.</summary>
    bool CanHideByBackButton(PageContext context);

    void HideByBackButton(PageContext context);

    /// <summary>It is on top again.</summary>
    void ResumeByBackButton(PageContext context);

    /// <summary>Another page opens above it.</summary>
    void Collapse(PageContext context);

    /// <summary>It is just opening or closing.</summary>
    bool IsTransitionBusy();

    void OnTutorialEvent(TutorialEvent evt);

    void OnPageEvent(IUIPageEvent evt);

    /// <summary>For its author to look at, without the way that leads to it.</summary>
    void ShowAlone() => Show(true);
}

/// <summary>Something that all open pages are told.</summary>
public interface IUIPageEvent
{
    int GetEventID();
}
