namespace Vantrel.UI;

/// <summary>Hands out places in a rectangle, row by row, each row for boxes of about one height.</summary>
sealed class ShelfPacker(int width, int height)
{
    // Heights are rounded up to this, so that few kinds of rows serve all boxes.
    const int Step = 8;

    readonly List<(int Y, int Height, int Used)> shelves = [];

    /// <summary>Where the last row ends.</summary>
    public int Top { get; private set; }

    public bool Take(int boxWidth, int boxHeight, out int x, out int y)
    {
        var room = (boxHeight + Step - 1) / Step * Step;
        x = 0;
        y = 0;
        var at = shelves.FindIndex(shelf => shelf.Height == room && shelf.Used + boxWidth <= width);
        if (at < 0)
        {
            if (Top + room > height || boxWidth > width) return false;
            at = shelves.Count;
            shelves.Add((Top, room, 0));
            Top += room;
        }
        var shelf = shelves[at];
        x = shelf.Used;
        y = shelf.Y;
        shelves[at] = shelf with { Used = shelf.Used + boxWidth };
        return true;
    }

    public void Clear()
    {
        shelves.Clear();
        Top = 0;
    }
}
