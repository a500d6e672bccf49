namespace Tessary.UI;

/// <summary>Who may touch when, and who gets the back key.</summary>
public sealed partial class CommonUIManager
{
    EventSystem eventSystem;
    TouchFlags touchFlags;
    UICommonWindow? question;
    bool isBackEnabled = true;

    /// <summary>Catches every touch on the screen while it is on.</summary>
    UITouchArea? Blocker;

    /// <summary>Who has set which flags; none stands for the blocker.</summary>
    readonly List<(Component Owner, TouchFlags? Flags)> blocks = [];

    /// <summary>Touches count while no flag is set.</summary>
    /// <param name="owner">The flags are lifted when it is destroyed, whatever it was waiting for.</param>
    public void SetTouchEnable(bool enable, TouchFlags flags, Component? owner = null)
    {
        if (enable) touchFlags &= ~flags;
        else touchFlags |= flags;
        ApplyTouchFlags();
        NoteBlock(flags, enable ? null : owner);
    }

    /// <summary>
    /// Lets a window be answered whoever holds the touches: they may be waiting for the very request that it is about.
    /// </summary>
    public void LetAnswer(UICommonWindow window)
    {
        question = window;
        ApplyTouchFlags();
    }

    /// <summary>Why touches don't count now.</summary>
    public TouchFlags TouchBlocks => touchFlags;

    public bool IsEnableTouch() => touchFlags == 0;

    /// <param name="owner">The blocker is lifted when it is destroyed.</param>
    public void EnableBlocker(bool enabled, Component? owner = null)
    {
        if (Blocker != null) Blocker.Owner.Active = Blocker.RaycastTarget = enabled;
        NoteBlock(null, enabled ? owner : null);
    }

    public bool IsEnableBlocker() => Blocker != null && Blocker.Owner.Active;

    void ApplyTouchFlags()
    {
        InputAdapter.EnableTouch = IsEnableTouch();
        eventSystem.Enabled = question != null ? !touchFlags.HasFlag(TouchFlags.Dialog) : IsEnableTouch();
    }

    void NoteBlock(TouchFlags? flags, Component? owner)
    {
        for (var i = blocks.Count - 1; i >= 0; i--)
            if (blocks[i].Flags == flags) blocks.RemoveAt(i);
        if (owner != null) blocks.Add((owner, flags));
    }

    void LiftOrphanedBlocks()
    {
        if (!ReferenceEquals(question, null) && (question == null || !question.Owner.Active))
        {
            question = null;
            ApplyTouchFlags();
        }
        for (var i = blocks.Count - 1; i >= 0; i--)
        {
            if (blocks[i].Owner != null) continue;
            if (blocks[i].Flags is { } flags) SetTouchEnable(true, flags);
            else EnableBlocker(false);
        }
    }

    /// <summary>The window opened last gets it, or else the scene; nobody while the game is busy.</summary>
    void CheckBackKey()
    {
        if (!Input.WasPressed(Key.Escape)) return;
        if (question != null && eventSystem.Enabled)
        {
            question.OnBackKey();
            return;
        }
        if (!IsEnableTouch() || IsEnableBlocker()) return;
        // A story that is halted in the middle of a fade keeps it until it goes on.
        if (IsFadeActive() && UIHost.Current.CurrentSceneType != SceneTypes.Adv) return;
        if (ConnectManager.IsAwaited) return;
        if (UIHost.Current.IsRunningTutorial) return;
        if (WindowManager.IsRegistered()) WindowManager.OnBackKey();
        else if (isBackEnabled) UIHost.Current.OnBackKey();
    }
}
