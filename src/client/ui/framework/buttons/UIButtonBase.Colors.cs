/*
 * Tints a button's graphics by its state. BuildColorChangeInfos records each graphic's kind and
 * designed colour, ApplyShape picks a tint for the state, and ApplyColorChange computes the shown
 * colours afresh from the designed ones, so tints don't pile up. UpdateGlow also calls
 * ApplyColorChange when animColor changes, and the latest call is what shows.
 */
namespace Tessary.UI.Base;

public partial class UIButtonBase
{
    public struct ColorChangeInfo
    {
        public enum Type { Image = 0, MonoImage = 1, TMText = 2, Text = 3, Other = 4 }

        public Graphic item;
        public Type type;

        /// <summary>As designed; the states change it.</summary>
        public Color defaultColor;
    }

    /// <summary>Over the designed colours, where half a channel leaves it as it is.</summary>
    protected static readonly Color HalfNormalColor = new Color32(128, 128, 128);
    /// <summary>
    /// 160/255 is about 0.627, so red and green move about a quarter of the way to full: 0.4
    /// becomes about 0.55. Blue stays almost as it was.
    /// </summary>
    protected static readonly Color HalfHilitedColor = new Color32(160, 160, 128);
    /// <summary>
    /// 64/255 is about 0.25, which halves a channel: 0.8 becomes about 0.4.
    /// </summary>
    protected static readonly Color HalfGrayColor = new Color32(64, 64, 64);

    [Authored("coloured by the state", Optional = true)] Graphic[] colorChangeGraphics = [];

    /// <summary>Clips may colour the widget through it.</summary>
    public Color animColor = new(0.5f, 0.5f, 0.5f);

    protected Color cachedColor = HalfNormalColor;
    protected List<ColorChangeInfo>? colorChangeInfos;

    protected bool hasColorChangeItems => colorChangeInfos is { Count: > 0 };

    public void ColorChange(Color color)
    {
        BuildColorChangeInfos(force: false);
        ApplyColorChange(color);
    }

    public void ApplyColorChange(Color color)
    {
        if (colorChangeInfos is null) return;
        foreach (var info in colorChangeInfos)
            info.item.Color = ModifyColor(info.defaultColor, color, info.type == ColorChangeInfo.Type.MonoImage);
    }

    /// <summary>The colour that counts as designed from now on; it shows with the next change of the state.</summary>
    public void SetItemColor(Graphic item, Color color)
    {
        if (colorChangeInfos is null) return;
        for (var i = 0; i < colorChangeInfos.Count; i++)
            if (colorChangeInfos[i].item == item)
                colorChangeInfos[i] = colorChangeInfos[i] with { defaultColor = color };
    }

    protected void BuildColorChangeInfos(bool force)
    {
        // A forced build reads the colours that the graphics show now, tint included, and takes
        // them as designed.
        if (colorChangeGraphics.Length == 0 || (colorChangeInfos is not null && !force)) return;
        colorChangeInfos = [];
        foreach (var graphic in colorChangeGraphics)
            if (graphic != null)
                colorChangeInfos.Add(new ColorChangeInfo
                {
                    item = graphic, type = TypeOf(graphic), defaultColor = graphic.Color,
                });
        // By force, because the state may be unchanged while the new list hasn't been tinted for
        // it.
        ApplyState(true);
    }

    /// <summary>
    /// The sprite's name is read only when the list is built, so a sprite swapped later keeps the
    /// kind of the earlier one.
    /// </summary>
    static ColorChangeInfo.Type TypeOf(Graphic graphic) => graphic switch
    {
        Label => ColorChangeInfo.Type.TMText,
        PlainText => ColorChangeInfo.Type.Text,
        Image image when image.Sprite != null && image.Sprite.Name.Contains("mono") => ColorChangeInfo.Type.MonoImage,
        Image => ColorChangeInfo.Type.Image,
        _ => ColorChangeInfo.Type.Other,
    };

    protected override void ApplySelectable(bool isSelectable) => ApplyState(false);

    protected override void ApplyShape(State state) => ApplyColorChange(state switch
    {
        State.Hilited or State.OnPressed or State.Pressed => HalfHilitedColor,
        State.GrayedOut => HalfGrayColor,
        _ => HalfNormalColor,
    });

    /// <summary>Half leaves the channel, 0 makes it black, 1 full.</summary>
    public static float CalcColor(float cr, float mr) => mr <= 0.5f ? 2 * mr * cr : cr + (1 - cr) * (2 * mr - 1);

    /// <param name="gradientColor">For pictures whose red channel is a shade to be kept.</param>
    public static Color ModifyColor(Color baseColor, Color modulateColor, bool gradientColor)
    {
        var alpha = baseColor.A * modulateColor.A;
        if (!gradientColor)
            return new Color(CalcColor(baseColor.R, modulateColor.R), CalcColor(baseColor.G, modulateColor.G),
                CalcColor(baseColor.B, modulateColor.B), alpha);
        // The weights add up to 1, so an even tint of 0.25 gives a light of 0.25. Green and blue
        // both take this light in place of their designed values; only red carries over.
        var light = 0.3f * modulateColor.R + 0.6f * modulateColor.G + 0.1f * modulateColor.B;
        return new Color(baseColor.R, light, light, alpha);
    }
}
