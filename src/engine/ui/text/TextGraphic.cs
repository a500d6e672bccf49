/*
 * Keeps a text's settings and measures it through one TextLayout. Setters other than that of
 * VisibleLimit go through Change, which marks the text as old; the next measurement then reads it
 * again before breaking it into lines. The measuring properties share the layout, so each one
 * breaks it for its own width before it asks for a size.
 */
namespace Vantrel.UI;

/// <summary>What rich labels and plain texts have in common.</summary>
public abstract partial class TextGraphic : Graphic, IPreferredSize
{
    readonly TextLayout layout = new();
    string text = "";
    FontAsset? font;
    float fontSize = 24, lineSpacing = 1;
    TextAlignment alignment;
    bool wrap = true, narrows, textIsOld = true;
    int visibleLimit = int.MaxValue;

    [Authored]
    public string Text { get => text; set => Change(ref text, value ?? ""); }

    [Authored("null for the default one", Optional = true)]
    public FontAsset? Font { get => font; set => Change(ref font, value); }

    [Authored("in canvas units")]
    public float FontSize { get => fontSize; set => Change(ref fontSize, value); }

    [Authored]
    public TextAlignment Alignment { get => alignment; set => Change(ref alignment, value); }

    [Authored("breaks lines at the rectangle's width")]
    public bool Wrap { get => wrap; set => Change(ref wrap, value); }

    [Authored("draws lines that are wider than the rectangle as narrow as that")]
    public bool Narrows { get => narrows; set => Change(ref narrows, value); }

    [Authored("multiplies the font's own line height")]
    public float LineSpacing { get => lineSpacing; set => Change(ref lineSpacing, value); }

    /// <summary>Characters from this index on are hidden; nothing else changes for them.</summary>
    public int VisibleLimit
    {
        get => visibleLimit;
        set
        {
            if (visibleLimit == value) return;
            visibleLimit = value;
            // An old text isn't in the layout yet, so there are no matching characters to push.
            if (!textIsOld) PushVertices();
        }
    }

    /// <summary>Without line breaks but its own.</summary>
    public float PreferredWidth
    {
        get
        {
            ReadText();
            // Ignores Wrap and leaves the layout broken at infinity. Whoever needs the rectangle's
            // lines afterwards has to call Break again.
            layout.Break(float.PositiveInfinity, LineSpacing);
            return layout.Width;
        }
    }

    public float PreferredHeight
    {
        get
        {
            Break();
            return layout.Height;
        }
    }

    /// <summary>Of the widest line, as the rectangle breaks them.</summary>
    public float MeasuredWidth
    {
        get
        {
            Break();
            return layout.Width;
        }
    }

    protected abstract bool IsRich { get; }

    void ReadText()
    {
        if (!textIsOld) return;
        textIsOld = false;
        layout.Read(Text, Font != null ? Font : FontAsset.Default, FontSize, IsRich);
    }

    void Break()
    {
        ReadText();
        var width = Owner.Rect.Width;
        // A width of zero or less counts as no limit; as a real one it would put nearly each
        // character on a line of its own.
        layout.Break(Wrap && width > 0 ? width : float.PositiveInfinity, LineSpacing);
    }

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        // Alignment too makes the text be read anew, while setting an equal value costs nothing.
        textIsOld = true;
        MarkLayout();
        MarkVertices();
    }
}
