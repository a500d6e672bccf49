namespace Tessary;

/// <summary>Shows a choice; a tap is to open the <see cref="UIPulldown"/>.</summary>
public sealed class UICombo : Component
{
    [Authored] public Button Frame;
    [Authored("the current choice")] public Label Text;

    public void AddCallback(Action callback) => Frame.Clicked.Add(callback);
}
