namespace Tessary.Battle.UI;

/// <summary>
/// A button that acts as a finger lands on it, with a sound, and shrinks at once. By the time the finger lifts, the
/// battle may have covered it; and it may be any finger, for the first one often holds the stick.
/// </summary>
public class BtlPressButton : Button
{
    const float PressedScale = 0.92f;

    [Authored("shrinks; the place that takes touches lies outside it", Optional = true)] Transform? face;
    [Authored("none where the battle sounds by itself")] SeId se = SeId.Choice;

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (!IsInteractable) return;
        if (se != SeId.None) UISound.Play(se);
        Clicked.Invoke();
    }

    public override void OnPointerClick(PointerEvent e) { }

    protected override void OnStateChanged(ControlState state)
    {
        base.OnStateChanged(state);
        face.IfExists?.LocalScale = new Vector3(state == ControlState.Pressed ? PressedScale : 1);
    }
}

/// <summary>A button that turns grey while it can't be pressed.</summary>
public class BtlButton : UIButtonBase
{
    [Authored] public Button button;

    /// <summary>Looks pressed for a moment, for what a swipe has done in its place.</summary>
    public void Flash()
    {
        if (Get<Animator>() is { } animator) animator.Play("PressAndRelease");
    }

    public void SetSelectable(bool value)
    {
        button.Interactable = value;
        grayedOut = !value;
    }
}
