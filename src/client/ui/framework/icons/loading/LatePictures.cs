using System.Runtime.CompilerServices;

namespace Tessary.UI;

/// <summary>
/// Pictures arrive frames after they were asked for. By then their cell may be gone, or show something else: only the
/// last wish of a cell that still exists counts.
/// </summary>
public static class LatePictures
{
    static readonly ConditionalWeakTable<Component, object> wishes = [];

    /// <summary>The callback to hand to <c>LoadIcon</c> in place of <paramref name="show"/>.</summary>
    public static IconManager.LoadIconCallback Expect(this Component cell, IconManager.LoadIconCallback show)
    {
        var wish = new object();
        wishes.AddOrUpdate(cell, wish);
        return (id, sprite, material, pivot) =>
        {
            if (cell != null && wishes.TryGetValue(cell, out var last) && last == wish)
                show(id, sprite, material, pivot);
        };
    }

    /// <summary>The image stays blank until the picture has come.</summary>
    public static IconManager.LoadIconCallback Expect(this Image image)
    {
        image.Enabled = false;
        return image.Expect((_, sprite, material, _) => image.ShowPicture(sprite, material));
    }

    /// <summary>Blank without a sprite.</summary>
    public static void ShowPicture(this Image image, Sprite? sprite, Material? material)
    {
        image.Sprite = sprite;
        image.Material = material;
        image.Enabled = sprite != null;
    }

    /// <summary>For a cell that now shows something without a picture.</summary>
    public static void ExpectNothing(this Component cell) => wishes.Remove(cell);
}
