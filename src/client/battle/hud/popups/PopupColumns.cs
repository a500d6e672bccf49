using System.Runtime.InteropServices;

namespace Tessary.Battle.UI;

/// <summary>
/// Keeps apart what pops up over the units. Whoever comes later stands above whom it would cover, so that the hits on
/// one target rise in a column; where that has no room, beside it or below. All sizes are in pixels.
/// </summary>
public sealed class PopupColumns
{
    /// <summary>A way down counts as so many ways up, and one to the side as well.</summary>
    const float Downwards = 3, Sideways = 1.5f;

    const float Rounding = 0.5f;

    /// <summary>The oldest first, with those that wait for their delay.</summary>
    readonly List<PopupBaseUI> popups = [];

    /// <summary>A new number doesn't rise farther than this to keep off the faces of others.</summary>
    const float HighestLift = 70;

    readonly List<Rect> areas = [];

    /// <summary>Of all but the newest one's target.</summary>
    public List<Rect> Faces { get; } = [];

    public void Add(PopupBaseUI popup)
    {
        popups.Remove(popup);
        popups.Add(popup);
    }

    /// <summary>Once a frame: the camera moves them against each other.</summary>
    /// <param name="newest">It keeps off the faces of others; later it stays where it is.</param>
    public void Arrange(Camera camera, Rect field, PopupBaseUI? newest)
    {
        popups.RemoveAll(static popup => !popup.IsEnabled);
        areas.Clear();
        foreach (var popup in popups)
        {
            var own = popup.AreaIn(camera);
            var area = popup.OverTarget(own, camera);
            if (popup == newest) area = AboveFaces(area);
            // Who is hit beside the picture is hit unseen.
            var isSeen = area.Center.X >= field.XMin && area.Center.X <= field.XMax;
            var place = isSeen ? FindRoom(Within(field, area), field)
                : area with { Min = new(field.XMax + field.Width, area.YMin) };
            if (place != own) popup.MoveTo(place.Center, camera);
            popup.PointToTarget(place, camera, isSeen);
            areas.Add(place);
        }
    }

    Rect AboveFaces(Rect area)
    {
        var place = area;
        for (var i = 0; i < Faces.Count; i++)
        {
            if (place.Intersect(Faces[i]) is not { Width: > Rounding, Height: > Rounding }) continue;
            place = place with { Min = new(place.XMin, Faces[i].YMax) };
            i = -1;
        }
        return place.YMin - area.YMin > HighestLift ? area : place;
    }

    Rect FindRoom(Rect wanted, Rect field)
    {
        if (IsFree(wanted)) return wanted;
        var (best, least) = (wanted, float.MaxValue);
        foreach (var other in CollectionsMarshal.AsSpan(areas))
        {
            Try(new(other.Center.X - wanted.Width / 2, other.YMax));
            Try(new(wanted.XMin, other.YMax));
            Try(new(other.XMin - wanted.Width, wanted.YMin));
            Try(new(other.XMax, wanted.YMin));
            Try(new(wanted.XMin, other.YMin - wanted.Height));
        }
        return best;

        void Try(Vector2 corner)
        {
            var place = Within(field, wanted with { Min = corner });
            var way = place.Min - wanted.Min;
            var cost = Math.Abs(way.X) * Sideways + Math.Max(way.Y, -way.Y * Downwards);
            if (cost < least && IsFree(place)) (best, least) = (place, cost);
        }
    }

    bool IsFree(Rect place)
    {
        foreach (var other in CollectionsMarshal.AsSpan(areas))
            if (place.Intersect(other) is { Width: > Rounding, Height: > Rounding }) return false;
        return true;
    }

    static Rect Within(Rect field, Rect area) =>
        area with { Min = Vector2.Max(field.Min, Vector2.Min(area.Min, field.Max - area.Size)) };
}
