namespace Tessary.UI;

/// <summary>Shows one of a set of sprites and colours.</summary>
public abstract class SpriteChanger<T> : Component where T : Graphic
{
    [Authored("takes each sprite's own size")] public bool isNativeSize = true;
    [Authored] public Sprite?[] sprites = [];
    [Authored(Optional = true)] public Color[] colors = [];
    [Authored("the own object's without one", Optional = true)] public T? image;

    /// <summary>−1 while none of the set shows.</summary>
    public int ImageIndex { get; private set; } = -1;

    public int NumImages => sprites.Length;

    public int NumColors => colors.Length;

    public T? Image => image != null ? image : image = Get<T>();

    /// <summary>Hides the image where there is no sprite.</summary>
    public void SetImageSprite(int index)
    {
        if (Image is not { } target) return;
        var sprite = index >= 0 && index < sprites.Length ? sprites[index] : null;
        target.Enabled = sprite != null;
        ImageIndex = sprite != null ? index : -1;
        if (sprite != null) Show(target, sprite);
    }

    /// <summary>Shows a sprite that needn't be of the set.</summary>
    public void SetImageSprite(Sprite? sprite)
    {
        if (Image is not { } target) return;
        target.Enabled = true;
        ImageIndex = -1;
        Show(target, sprite);
    }

    /// <summary>Leaves the colour where the set has none.</summary>
    public void SetImageColor(int index)
    {
        if (index >= 0 && index < colors.Length) SetImageColor(colors[index]);
    }

    public void SetImageColor(Color color)
    {
        if (Image is { } target) target.Color = color;
    }

    protected abstract void Show(T target, Sprite? sprite);
}
