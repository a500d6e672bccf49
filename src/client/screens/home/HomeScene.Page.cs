/*
 * Makes the home scene a page for the page manager, hiding the top and the lead unit together and
 * refreshing them on return.
 */
using Tessary.Tutorial;

namespace Tessary.Scene;

/// <summary>The page below all others.</summary>
public sealed partial class HomeScene
{
    public void Show(bool show)
    {
        top.Show(show);
        unit.Show(show);
    }

    /// <summary>
    /// Nothing lies beneath the home; with no pages stacked, OnBackKey offers to quit instead.
    /// </summary>
    public bool CanHideByBackButton(PageContext context) => false;

    public void HideByBackButton(PageContext context) { }

    public void ResumeByBackButton(PageContext context)
    {
        Show(true);
        // The party may have changed on the way.
        unit.Create();
        events.Refresh();
    }

    public void Collapse(PageContext context) => Show(false);

    public bool IsTransitionBusy() => top.IsBusy;

    public void OnTutorialEvent(TutorialEvent evt) { }

    public void OnPageEvent(IUIPageEvent evt) { }
}
