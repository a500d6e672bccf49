namespace Tessary.Battle.UI;

/// <summary>Pops up what an item adds to the time limit.</summary>
public class PopupTime : Component
{
    [Authored("calls OnFinishAnim")] ClipPlayer anim;
    [Authored] public Label text;

    public void Setup(string? message) => text.Text = message ?? "";

    public void Show()
    {
        Owner.Active = true;
        anim.Replay();
    }

    public void OnFinishAnim() => Owner.Active = false;
}
