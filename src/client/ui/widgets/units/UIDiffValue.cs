/*
 * Writes the size of a change without its sign, which the colour and the arrow tell instead. Setup
 * first decides whether anything shows, then fills text, colour and arrow, and centres last,
 * because Center goes by the text just written.
 */
namespace Tessary.UI.Unit;

/// <summary>By how much a value goes up or down: the amount behind an arrow.</summary>
public class UIDiffValue : Component
{
    const float CharacterWidth = 13.6f;

    [Authored("up and down", Optional = true)] ChangeSpriteImage? arrow;
    [Authored] Label value;
    [Authored("keeps arrow and amount in the middle")] bool alignCenter;
    [Authored] bool hideIfZero;

    public void Show(bool show) => Owner.Active = show;

    public void Setup(int value)
    {
        Show(value != 0 || !hideIfZero);
        if (value == 0 && hideIfZero) return;
        // As a long, since Math.Abs throws for the lowest int.
        this.value.Text = Math.Abs((long)value).ToString(CultureInfo.InvariantCulture);
        // The sign picks colour 0 for a fall, 1 for no change and 2 for a rise.
        this.value.Color = UIConst.ValueColors[Math.Sign(value) + 1];
        if (arrow != null)
        {
            arrow.Owner.Active = value != 0;
            if (value != 0) arrow.SetImageSprite(value < 0 ? 1 : 0);
        }
        if (alignCenter) Center(hasArrow: value != 0);
    }

    void Center(bool hasArrow)
    {
        var width = value.Owner.Rect.Width;
        var textWidth = Math.Min(value.Text.Length * CharacterWidth, width);
        var arrowWidth = hasArrow && arrow != null ? arrow.Owner.Rect.Width : 0;
        if (arrowWidth > 0) MoveTo(arrow!.Transform, -textWidth / 2);
        // In a label 100 wide, two characters take 27.2; with an arrow of 20 the arrow goes to
        // −13.6 and the label to 20 + 52.8 / 2 = 46.4.
        MoveTo(value.Transform, arrowWidth + (width - (textWidth + arrowWidth)) / 2);
    }

    static void MoveTo(Transform target, float x) => target.LocalPosition = target.LocalPosition with { X = x };
}
