/*
 * Lets callers set the texts, colours and sprites of an amount display one by one, in any order.
 * The labels and images are optional: a setter whose part is missing changes nothing, so callers
 * needn't ask first.
 */
namespace Tessary.UI;

/// <summary>An amount of something, with its name and sign.</summary>
public class UISimpleResourceIndicator : Component
{
    [Authored(Optional = true)] Label? titleText;
    [Authored(Optional = true)] Label? valueText;
    [Authored(Optional = true)] Image? iconImage;
    [Authored(Optional = true)] Image? bgImage;
    [Authored] Sprite[] iconSprites = [];
    [Authored(Optional = true)] Sprite[] bgSprites = [];

    public void SetIconSprite(int index)
    {
        // As uint, −1 becomes a huge number, so one comparison rejects negative indices and those
        // past the end; the old sprite then stays.
        if (iconImage == null || (uint)index >= (uint)iconSprites.Length) return;
        iconImage.Sprite = iconSprites[index];
        // The icon takes the size of its sprite; the background keeps its own.
        iconImage.SetNativeSize();
    }

    public void SetBgSprite(int index)
    {
        if (bgImage != null && (uint)index < (uint)bgSprites.Length) bgImage.Sprite = bgSprites[index];
    }

    public void SetIconScale(float x, float y) => iconImage.IfExists?.Transform.LocalScale = new Vector3(x, y, 1);

    public void SetTitleText(string text) => Write(titleText, text);

    public void SetTitleTextColor(Color color) => Paint(titleText, color);

    public void SetValueText(string text) => Write(valueText, text);

    /// <summary>
    /// The number fills {0}: "x{0}" with 5 shows "x5".
    /// </summary>
    public void SetValueTextFormat(int number, string format) => Write(valueText, string.Format(format, number));

    public void SetValueTextColor(Color color) => Paint(valueText, color);

    static void Write(Label? label, string text) => label.IfExists?.Text = text;

    static void Paint(Label? label, Color color) => label.IfExists?.Color = color;
}
