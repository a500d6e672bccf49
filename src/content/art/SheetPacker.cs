using SkiaSharp;

namespace Vantrel.Content.Art;

/// <summary>Puts pictures onto sheets in rows, the tall ones first.</summary>
public sealed class SheetPacker(int width, int height, int gap)
{
    /// <summary>Keeps neighbours apart in the smaller copies, too.</summary>
    const int SheetGap = 8;

    int x, y, rowHeight;

    /// <summary>
    /// Drawings of one set lie on one sheet where they fit, since a figure takes all its parts from one. Sets share a
    /// sheet only while it stays small, so that a screen doesn't hold the pictures of all others. The smallest come
    /// first: icons and frames, of which every screen has some, lie together.
    /// </summary>
    public static IEnumerable<List<PlacedPicture>> Pack(IEnumerable<IEnumerable<(Drawing, SKBitmap)>> sets,
        int sheetSize)
    {
        List<(Drawing, SKBitmap)> open = [];
        foreach (var set in sets.OrderBy(static set => set.Sum(static pair => (long)pair.Item2.ByteCount)))
        {
            if (open.Count > 0 && !IsSmall([.. open, .. set]))
            {
                foreach (var sheet in Sheets()) yield return sheet;
                open.Clear();
            }
            open.AddRange(set);
        }
        foreach (var sheet in Sheets()) yield return sheet;

        bool IsSmall(List<(Drawing, SKBitmap)> pictures) => PackAll(pictures, sheetSize / 2).Count <= 1;

        List<List<PlacedPicture>> Sheets() => PackAll(open, IsSmall(open) ? sheetSize / 2 : sheetSize);
    }

    static List<List<PlacedPicture>> PackAll(List<(Drawing Drawing, SKBitmap Picture)> pictures, int sheetSize)
    {
        var packer = new SheetPacker(sheetSize, sheetSize, SheetGap);
        List<List<PlacedPicture>> sheets = [];
        foreach (var (drawing, picture) in pictures.OrderByDescending(static pair => pair.Picture.Height)
            .ThenBy(static pair => pair.Drawing.Name, StringComparer.Ordinal))
        {
            var (isNew, left, top) = packer.Place(picture.Width, picture.Height);
            if (isNew) sheets.Add([]);
            sheets[^1].Add(new PlacedPicture(drawing, picture, left, top));
        }
        return sheets;
    }

    /// <summary>Begins a new sheet where this one is full.</summary>
    public (bool IsNewSheet, int X, int Y) Place(int pictureWidth, int pictureHeight)
    {
        var isNew = x == 0 && y == 0;
        if (x + pictureWidth > width)
        {
            x = 0;
            y += rowHeight + gap;
            rowHeight = 0;
        }
        if (y + pictureHeight > height)
        {
            isNew = true;
            x = y = rowHeight = 0;
        }
        var place = (isNew, x, y);
        x += pictureWidth + gap;
        rowHeight = Math.Max(rowHeight, pictureHeight);
        return place;
    }
}

/// <summary>A picture and where it lies on its sheet, from the top left.</summary>
public sealed record PlacedPicture(Drawing Drawing, SKBitmap Picture, int X, int Y);
