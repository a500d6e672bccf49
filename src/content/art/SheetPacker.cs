namespace Vantrel.Content.Art;

/// <summary>Puts pictures into as few sheets as needed, in rows, with a gap so that neighbours don't bleed.</summary>
public sealed class SheetPacker(int sheetSize = 2048, int gap = 2)
{
    int x, y, rowHeight;

    public int Sheets { get; private set; } = 1;

    /// <summary>Tall ones first gives the fullest sheets. Larger pictures than a sheet need one of their own.</summary>
    public (int Sheet, int X, int Y) Place(int width, int height)
    {
        if (x + width > sheetSize)
        {
            x = 0;
            y += rowHeight + gap;
            rowHeight = 0;
        }
        if (y + height > sheetSize)
        {
            Sheets++;
            x = y = rowHeight = 0;
        }
        var place = (Sheets - 1, x, y);
        x += width + gap;
        rowHeight = Math.Max(rowHeight, height);
        return place;
    }
}
