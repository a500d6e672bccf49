/*
 * Draws a text or a whole number with the pictures of a UIBitmapNumberData. SetText and SetNumber
 * store the value and call ValidateText, which fits the rectangle if asked and marks the vertices;
 * BuildMesh then measures the signs again, places them and has the data add the quads. While
 * number is set it hides text, and SetText clears it.
 */
namespace Tessary.UI;

/// <summary>
/// A number made of pictures, for those that change all the time. It lies inside its rectangle as aligned.
/// </summary>
public class UIBitmapNumber : Graphic
{
    public enum Align
    {
        Center = 0,
        Left = 1,
        Right = 2,
        /// <summary>Where it was.</summary>
        None = 3,
    }

    public enum VAlign
    {
        Middle = 0,
        Top = 1,
        Bottom = 2,
        /// <summary>Where it was.</summary>
        None = 3,
    }

    /// <summary>Of the longest whole number.</summary>
    const int MaxSigns = 11;

    [Authored] public Align align;
    [Authored] public VAlign valign;
    [Authored("makes the rectangle as large as the text")] public bool autoResize;
    [Authored("counts the text as large as its scale makes it")] public bool considerScale;
    [Authored("the shared digits without any", Optional = true)] UIBitmapNumberData? numberData;
    [Authored] public UIBitmapNumberData.Type type;
    [Authored(Optional = true)] string text = "";
    [Authored] public float letterSpacing = -2;
    [Authored("how far the upper edges lean to the right")] public float tilt;

    /// <summary>
    /// Kept between builds, since Align.None and VAlign.None leave their part as it was.
    /// </summary>
    Vector2 offset;

    /// <summary>Shown in place of the text.</summary>
    int? number;

    UIBitmapNumberData? Data => numberData != null ? numberData : UIBitmapNumberData.GetInstance();

    /// <summary>
    /// A material of its own goes first, then that of the letters.
    /// </summary>
    public override Material MaterialForDrawing =>
        Material == null && Data is { LetterMaterial: { } letters } ? letters : base.MaterialForDrawing;

    public override Texture? MainTexture => Data is { Exists: true } data ? data.GetTexture(type) : null;

    public void SetText(string newText)
    {
        // The same text still counts as new while a number hides it.
        if (number is null && text == newText) return;
        text = newText;
        number = null;
        ValidateText();
    }

    /// <summary>Without garbage.</summary>
    public void SetNumber(int value)
    {
        if (number == value) return;
        number = value;
        ValidateText();
    }

    /// <summary>
    /// The caller lends the room, as the result may point into it; int.MinValue, -2147483648, fills
    /// all 11 signs.
    /// </summary>
    ReadOnlySpan<char> Spell(Span<char> room) =>
        number is { } value && value.TryFormat(room, out var length, provider: CultureInfo.InvariantCulture)
            ? room[..length]
            : text;

    public void SetNumberData(UIBitmapNumberData data)
    {
        numberData = data;
        MarkMaterial();
        ValidateText();
    }

    /// <summary>After a change of the public members.</summary>
    public void ValidateText()
    {
        if (Data is not { Exists: true } data) return;
        if (autoResize)
        {
            var size = data.GetExtent(type, Spell(stackalloc char[MaxSigns]), letterSpacing, tilt);
            // A text 100 wide at scale 0.5 gets a rectangle of 50.
            if (considerScale) size *= Transform.LocalScale.AsVector2();
            if (Owner.Rect.Size != size) SetSize(size);
        }
        MarkVertices();
    }

    protected override void BuildMesh(Mesh mesh)
    {
        if (Data is not { Exists: true } data) return;
        var signs = Spell(stackalloc char[MaxSigns]);
        Place(data.GetExtent(type, signs, letterSpacing, tilt));
        data.SetText(mesh, type, signs, Color, letterSpacing, tilt, offset);
    }

    /// <summary>Finds where the text begins, in the middle of its line.</summary>
    void Place(Vector2 size)
    {
        var rect = Owner.Rect.Rect;
        // From -50 to 50, a text 30 wide starts at -15, -50 or 20.
        offset.X = align switch
        {
            Align.Center => rect.Center.X - size.X / 2,
            Align.Left => rect.XMin,
            Align.Right => rect.XMax - size.X,
            _ => offset.X,
        };
        // The line runs through the middle of the signs: with the top edge at 20 and a height of
        // 10 it lies at 15.
        offset.Y = valign switch
        {
            VAlign.Middle => rect.Center.Y,
            VAlign.Top => rect.YMax - size.Y / 2,
            VAlign.Bottom => rect.YMin + size.Y / 2,
            _ => offset.Y,
        };
    }

    /// <summary>
    /// An authored text doesn't come through SetText, so it is fitted here.
    /// </summary>
    protected override void OnStart() => ValidateText();
}
