using Tessary.Connect;
using Vantrel;
using Vantrel.UI;

namespace Tessary.UI;

/// <summary>Who may touch when, and who gets the back key.</summary>
public sealed partial class CommonUIManager
{
    EventSystem eventSystem;
    TouchFlags touchFlags;

    /// <summary>Catches every touch on the screen while it is on.</summary>
    UITouchArea? Blocker;

    /// <summary>Touches count while no owner's flag is set.</summary>
    public void SetTouchEnable(bool enable, TouchFlags flags)
    {
        if (enable) touchFlags &= ~flags;
        else touchFlags |= flags;
        eventSystem.Enabled = InputAdapter.EnableTouch = IsEnableTouch();
    }

    public bool IsEnableTouch() => touchFlags == 0;

    public void EnableBlocker(bool enabled)
    {
        if (Blocker == null) return;
        Blocker.Owner.Active = Blocker.RaycastTarget = enabled;
    }

    public bool IsEnableBlocker() => Blocker != null && Blocker.Owner.Active;

    /// <summary>The window opened last gets it, or else the scene; nobody while the game is busy.</summary>
    void CheckBackKey()
    {
        if (!Input.WasPressed(Key.Escape) || !IsEnableTouch() || IsEnableBlocker() || IsFadeActive()) return;
        if (ConnectManager.Instance != null && ConnectManager.Instance.IsBusy) return;
        if (UIHost.Current.IsRunningTutorial) return;
        if (WindowManager.IsRegistered()) WindowManager.OnBackKey();
        else UIHost.Current.OnBackKey();
    }
}
