/*
 * Fades the page's canvas groups out when another page covers it and in again when the player
 * comes back. Collapse starts the fade-out, and the callback at its end hides the page. The
 * UITransition is made on first use, so after ClearTransition the next one starts without the
 * targets and callback given to SetupTransitionFade.
 */
namespace Tessary.Scene;

/// <summary>The page fades while another one lies above it.</summary>
public sealed partial class ArenaScene
{
    public const float DefaultTransitionTimespan = 0.35f;

    UITransition? transition;

    public UITransition GetTransition() => transition ??= new UITransition();

    public override void ResumeByBackButton(PageContext context)
    {
        // Shown first, because a finished fade-out has hidden the page.
        Show(true);
        StartTransitionFade(false);
    }

    public override void Collapse(PageContext context) => StartTransitionFade(true);

    public override bool IsTransitionBusy() => transition is { IsBusy: true };

    public void SetupTransitionFade(CanvasGroup[] targets, UITransition.EndCallback callback) =>
        GetTransition().SetupFade(targets, callback);

    /// <summary>Does nothing when the page is already there, or on its way.</summary>
    public void StartTransitionFade(bool isWipeOut)
    {
        var fade = GetTransition();
        if (isWipeOut ? !fade.IsInvisible : !fade.IsVisible) fade.StartFade(isWipeOut, DefaultTransitionTimespan, 0);
    }

    public void ClearTransition()
    {
        transition?.Clear();
        transition = null;
    }

    void OnTransitionEndCallback(UITransition.Status status)
    {
        if (status == UITransition.Status.WipeOut) Show(false);
    }
}
