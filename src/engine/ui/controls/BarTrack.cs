namespace Vantrel.UI;

/// <summary>Places parts along a bar, in shares of the rectangle they lie in.</summary>
static class BarTrack
{
    /// <summary>Anchors the part from one share to another; across the bar it stays as designed.</summary>
    public static void Place(UIRect? part, BarDirection direction, float from, float to)
    {
        if (part == null) return;
        var low = IsReversed(direction) ? 1 - to : from;
        var high = IsReversed(direction) ? 1 - from : to;
        var min = part.AnchorMin;
        var max = part.AnchorMax;
        part.AnchorMin = IsUpright(direction) ? min with { Y = low } : min with { X = low };
        part.AnchorMax = IsUpright(direction) ? max with { Y = high } : max with { X = high };
    }

    /// <summary>How far along the bar a screen point lies; the ends are 0 and 1, points beyond them count on.</summary>
    public static bool TryFind(UIRect? track, BarDirection direction, Vector2 screen, out float share)
    {
        share = 0;
        if (track == null || !ScreenPoint.TryToLocal(track, screen, out var point)) return false;
        var rect = track.Rect;
        var (way, length) = IsUpright(direction)
            ? (point.Y - rect.YMin, rect.Height)
            : (point.X - rect.XMin, rect.Width);
        if (length <= 0) return false;
        share = way / length;
        if (IsReversed(direction)) share = 1 - share;
        return true;
    }

    static bool IsUpright(BarDirection direction) => direction is BarDirection.BottomToTop or BarDirection.TopToBottom;

    /// <summary>It grows against the coordinates.</summary>
    static bool IsReversed(BarDirection direction) => direction is BarDirection.RightToLeft or BarDirection.TopToBottom;
}
