/*
 * Swaps the button's sprite while it is pressed and darkens its graphics while it is greyed out.
 * OnStart records the designed colours once, and ApplyState computes both looks from those
 * records, so repeated changes of state don't add up. The press and release callbacks switch the
 * sprite first and then run the matching action.
 */
namespace Tessary.UI;

/// <summary>
/// Gives the engine's plain button a pressed look and a greyed one. Its calls are tied to the button by content.
/// </summary>
public class UIScaleButton : Component
{
    public enum State
    {
        Normal = 0,
        GrayedOut = 1,
    }

    public struct ColorChangeInfo
    {
        public enum Type { Image = 0, TMText = 1, Text = 2, Other = 3 }

        public Graphic item;
        public Type type;
        /// <summary>As designed.</summary>
        public Color defaultColor;
    }

    [Authored] public Button button;
    [Authored("shows its second sprite while pressed", Optional = true)] public ChangeSpriteImage? changeSpriteImage;
    [Authored("darkened by the greyed look", Optional = true)] public Graphic[] colorChangeGraphics = [];

    public Action? pressedAction, releaseAction;

    readonly List<ColorChangeInfo> colorChangeInfos = [];
    State _state;

    public State state
    {
        get => _state;
        set
        {
            // A repeated value repaints nothing, so a colour set from elsewhere stays until the
            // state really changes.
            if (_state == value) return;
            _state = value;
            ApplyState();
        }
    }

    public void PressStartCallback()
    {
        SetImageSprite(1);
        pressedAction?.Invoke();
    }

    public void ReleaseStartCallback()
    {
        SetImageSprite(0);
        releaseAction?.Invoke();
    }

    public void SetImageSprite(int index) => changeSpriteImage.IfExists?.SetImageSprite(index);

    protected override void OnStart()
    {
        foreach (var graphic in colorChangeGraphics)
        {
            var type = TypeOf(graphic);
            // A null entry also ends up as Other, so its Color isn't read here, and ApplyState
            // passes over it later.
            var isOther = type == ColorChangeInfo.Type.Other;
            colorChangeInfos.Add(new()
            {
                item = graphic, type = type, defaultColor = isOther ? Color.White : graphic.Color,
            });
        }
        // It may have been greyed before it was seen.
        if (state != State.Normal) ApplyState();
    }

    static ColorChangeInfo.Type TypeOf(Graphic? graphic) => graphic switch
    {
        Label => ColorChangeInfo.Type.TMText,
        PlainText => ColorChangeInfo.Type.Text,
        Image => ColorChangeInfo.Type.Image,
        _ => ColorChangeInfo.Type.Other,
    };

    /// <summary>
    /// Before OnStart the list is empty and this does nothing, though the state is kept. Greying
    /// turns opaque white (1, 1, 1, 1) into (0.5, 0.5, 0.5, 1), and an alpha of 0.5 into 0.75.
    /// </summary>
    void ApplyState()
    {
        foreach (var info in colorChangeInfos)
            if (info.type != ColorChangeInfo.Type.Other)
                info.item.Color = state == State.Normal ? info.defaultColor : Halfway(info.defaultColor);
    }

    /// <summary>To opaque black.</summary>
    static Color Halfway(Color color) => new(color.R / 2, color.G / 2, color.B / 2, (color.A + 1) / 2);
}
