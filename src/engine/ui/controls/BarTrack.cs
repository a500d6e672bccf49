namespace Vantrel.UI;

/// <summary>Places parts along a bar, in shares of the rectangle they lie in.</summary>
static class BarTrack
{
    /// <summary>Anchors the part from one share to another; across the bar it stays as designed.</summary>
    public static void Place(UIRect? part, BarDirection direction, float from, float to)
    {
        if (part == null) return;
        if (direction is BarDirection.RightToLeft or BarDirection.TopToBottom)
        {
            (from, to) = (to, from);
            from = 1 - from;
            to = 1 - to;
        }
        var min = part.AnchorMin;
        var max = part.AnchorMax;
        if (IsUpright(direction))
        {
            min.Y = from;
            max.Y = to;
        }
        else
        {
            min.X = from;
            max.X = to;
        }
        part.AnchorMin = min;
        part.AnchorMax = max;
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
        if (direction is BarDirection.RightToLeft or BarDirection.TopToBottom) share = 1 - share;
        return true;
    }

    static bool IsUpright(BarDirection direction) => direction is BarDirection.BottomToTop or BarDirection.TopToBottom;
}
