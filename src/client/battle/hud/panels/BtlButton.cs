namespace Tessary.Battle.UI;

/// <summary>
/// A button that shrinks under the finger at once, without waiting for a clip, and sounds with its click.
/// </summary>
public class BtlPressButton : Button
{
    const float PressedScale = 0.92f;

    [Authored("shrinks; the place that takes touches lies outside it", Optional = true)] Transform? face;
    [Authored("none where the battle sounds by itself")] SeId se = SeId.Choice;

    public override void OnPointerClick(PointerEvent e)
    {
        if (e.Finger <= 0 && IsInteractable && se != SeId.None) UISound.Play(se);
        base.OnPointerClick(e);
    }

    protected override void OnStateChanged(ControlState state)
    {
        base.OnStateChanged(state);
        if (face != null) face.LocalScale = new Vector3(state == ControlState.Pressed ? PressedScale : 1);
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

    public void SetSelectable(bool value) => (button.Interactable, grayedOut) = (value, !value);
}
