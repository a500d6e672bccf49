namespace Tessary.UI;

/// <summary>Digits as pictures, in three looks. The shared interface holds those that everything uses.</summary>
public class UIBitmapNumberData : Component
{
    public enum Type
    {
        MiddleWhite = 0,
        SmallYellow = 1,
        SmallGold = 2,
    }

    /// <summary>Lengths in pixels.</summary>
    [AuthoredRecord]
    public struct LetterInfo
    {
        public char letter;
        public Sprite? sprite;
        /// <summary>Drawn so far to the right of its place.</summary>
        public int leftOfs;
        /// <summary>More room to the next one.</summary>
        public int rightGap;
        /// <summary>Its middle lies so far below the line.</summary>
        public int upperOfs;
    }

    [Authored("null for the default one", Optional = true)] public Material? LetterMaterial;
    [Authored] public LetterInfo[] MiddleWhiteLetters = [], SmallYellowLetters = [], SmallGoldLetters = [];

    public static UIBitmapNumberData? Instance { get; set; }

    /// <summary>The first one in the scenes; the shared interface's may be switched off.</summary>
    public static UIBitmapNumberData? GetInstance()
    {
        if (Instance == null) Instance = SceneObject.FindComponent<UIBitmapNumberData>();
        if (Instance == null && CommonUIManager.IsInstance())
            Instance = CommonUIManager.Instance.Owner.GetBelow<UIBitmapNumberData>(includeInactive: true);
        return Instance;
    }

    /// <summary>Adds the text to the mesh. Letters without a picture leave no gap.</summary>
    /// <param name="tilt">How far the upper edges lean to the right.</param>
    /// <param name="ofs">Where it begins, in the middle of the line.</param>
    public void SetText(Mesh mesh, Type type, ReadOnlySpan<char> text, Color color, float letterSpacing, float tilt,
        Vector2 ofs)
    {
        var letters = LettersOf(type);
        var pen = ofs.X;
        foreach (var character in text)
        {
            if (Find(letters, character) is not { sprite: { } sprite } letter) continue;
            var size = sprite.Size;
            mesh.AddQuad(new Rect(new Vector2(pen + letter.leftOfs, ofs.Y - letter.upperOfs - size.Y / 2), size),
                sprite.Uv, color);
            var corners = mesh.Vertices[^4..];
            corners[1].Position.X += tilt;
            corners[2].Position.X += tilt;
            pen += size.X + letter.rightGap + letterSpacing;
        }
    }

    public Vector2 GetExtent(Type type, ReadOnlySpan<char> text, float letterSpacing, float tilt)
    {
        var letters = LettersOf(type);
        var width = 0f;
        var bottom = 0f;
        var top = 0f;
        var count = 0;
        foreach (var character in text)
        {
            if (Find(letters, character) is not { sprite: { } sprite } letter) continue;
            if (count++ > 0) width += letterSpacing;
            width += sprite.Size.X + letter.rightGap;
            bottom = MathF.Min(bottom, -letter.upperOfs - sprite.Size.Y / 2);
            top = MathF.Max(top, -letter.upperOfs + sprite.Size.Y / 2);
        }
        return count > 0 ? new Vector2(width + tilt, top - bottom) : Vector2.Zero;
    }

    internal Texture? GetTexture(Type type)
    {
        foreach (ref readonly var letter in LettersOf(type))
            if (letter.sprite != null) return letter.sprite.Texture;
        return null;
    }

    ReadOnlySpan<LetterInfo> LettersOf(Type type) => type switch
    {
        Type.MiddleWhite => MiddleWhiteLetters,
        Type.SmallYellow => SmallYellowLetters,
        Type.SmallGold => SmallGoldLetters,
        _ => [],
    };

    static LetterInfo? Find(ReadOnlySpan<LetterInfo> letters, char character)
    {
        foreach (ref readonly var letter in letters)
            if (letter.letter == character && letter.sprite != null) return letter;
        return null;
    }
}
