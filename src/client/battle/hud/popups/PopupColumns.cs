namespace Tessary.Battle.UI;

/// <summary>
/// Gives each popup a place at the feet of whom it tells of, or over the head, where it covers neither another popup
/// nor the face of anybody else. The heaviest blow chooses first; who finds nothing waits unseen. All sizes are in
/// pixels.
/// </summary>
public sealed class PopupColumns
{
    /// <summary>What a place costs by whom it covers, and over the head; and the most that is paid.</summary>
    const float OverHead = 1, OnFace = 8, OnOwnFace = 3, OnOthers = 4, Most = 4, MostForWords = 1.5f;

    /// <summary>A popup stays where it covers no more than this.</summary>
    const float MostToStay = 0.8f;

    const float Rounding = 0.5f;

    /// <summary>From the feet, in the popup's widths and heights, and what they cost.</summary>
    static readonly (Vector2 Way, float Cost)[] ways =
    [
        (new(0, -0.45f), 0), (new(-0.25f, -0.45f), 0.4f), (new(0.25f, -0.45f), 0.4f), (new(0, 0), 0.3f),
        (new(-0.5f, 0), 0.7f), (new(0.5f, 0), 0.7f), (new(-0.8f, 0), 1.1f), (new(0.8f, 0), 1.1f),
        (new(0, -1.45f), 0.5f), (new(-0.25f, -1.45f), 0.9f), (new(0.25f, -1.45f), 0.9f),
        (new(-0.9f, 1), 1.5f), (new(0.9f, 1), 1.5f), (new(0, -2.45f), 1.4f),
    ];

    readonly List<PopupBaseUI> popups = [];
    readonly List<Rect> areas = [];
    readonly FightersInView fighters = new();

    public void Add(PopupBaseUI popup)
    {
        popups.Remove(popup);
        popups.Add(popup);
    }

    /// <summary>In the blows whose numbers are seen.</summary>
    public BlowPart PartOf(BattleUnit unit)
    {
        var part = BlowPart.None;
        foreach (var popup in popups)
        {
            if (popup is not DamageUI { IsEnabled: true } number || number.Striker == null) continue;
            if (number.Target == unit) return BlowPart.Struck;
            if (number.Striker == unit) part = BlowPart.Striker;
        }
        return part;
    }

    /// <summary>Once a frame: the camera and the fighters move them against each other.</summary>
    public void Arrange(Camera camera, Rect field, UnitWalk units)
    {
        fighters.Look(units, camera);
        popups.RemoveAll(static popup => !popup.IsEnabled);
        if (popups.Count == 0) return;
        SortByWeight();
        areas.Clear();
        foreach (var popup in popups)
        {
            var own = popup.AreaIn(camera);
            var place = popup.Target == null
                ? FindRoom(Within(field, own), field)
                : PlaceAt(popup, own, camera, field);
            // Who is hit beside the picture is hit unseen.
            place ??= own with { Min = new(field.XMax + field.Width, own.YMin) };
            if (place != own) popup.MoveTo(place.Value.Center, camera);
            if (popup.Target != null) popup.PointTo(fighters.FindTrunk(popup.Target, place.Value.Center), camera);
            areas.Add(place.Value);
        }
    }

    /// <summary>By insertion: they nearly are in order, and equals keep theirs.</summary>
    void SortByWeight()
    {
        for (var i = 1; i < popups.Count; i++)
            for (var at = i; at > 0 && popups[at - 1].Weight < popups[at].Weight; at--)
                (popups[at - 1], popups[at]) = (popups[at], popups[at - 1]);
    }

    /// <summary>None beside the picture, and where it would hide somebody's face.</summary>
    Rect? PlaceAt(PopupBaseUI popup, Rect own, Camera camera, Rect field)
    {
        var target = popup.Target!;
        var isOver = popup.IsOnTall || popup.IsOverHead;
        var home = popup.HomeIn(camera);
        if (home.X < field.XMin - own.Width / 2 || home.X > field.XMax + own.Width / 2) return null;
        // The number would be that of somebody else, who has hit.
        var isMiss = popup is MissUI;
        if (popup.Weight == 0 && !isMiss && FindNumberOf(target) is { } number)
            return PlaceAtNumber(popup, own, number, field);
        if (popup.Shift is { } shift)
        {
            var last = PlaceOf(shift);
            if (IsFree(last) && CostOf(last, target) < MostToStay) return last;
        }
        Rect? best = null;
        var least = popup.IsUrgent || isMiss ? float.MaxValue : popup.Weight > 0 ? Most : MostForWords;
        foreach (var (way, cost) in ways) Try((isOver ? -way : way) * own.Size, cost);
        if (!isOver) Try(popup.HeadIn(camera) + new Vector2(0, own.Height / 2) - home, OverHead);
        popup.Shift = best is { } found ? found.Center - home : null;
        return best;

        Rect PlaceOf(Vector2 way) => Within(field, own with { Min = home + way - own.Size / 2 });

        void Try(Vector2 way, float cost)
        {
            if (cost >= least) return;
            var place = PlaceOf(way);
            if (!IsFree(place)) return;
            cost += CostOf(place, target);
            if (cost < least)
            {
                best = place;
                least = cost;
            }
        }
    }

    /// <summary>A word touches the number that it belongs to, or isn't shown.</summary>
    Rect? PlaceAtNumber(PopupBaseUI word, Rect own, Rect number, Rect field)
    {
        Rect? best = null;
        var least = MostForWords;
        Try(new(number.Center.X - own.Width / 2, number.YMin - own.Height), 0);
        Try(new(number.Center.X - own.Width / 2, number.YMax), 0.2f);
        Try(new(number.XMax, number.Center.Y - own.Height / 2), 0.4f);
        Try(new(number.XMin - own.Width, number.Center.Y - own.Height / 2), 0.4f);
        return best;

        void Try(Vector2 corner, float cost)
        {
            var place = own with { Min = corner };
            if (Within(field, place) != place || !IsFree(place)) return;
            cost += CostOf(place, null);
            if (cost < least)
            {
                best = place;
                least = cost;
            }
        }
    }

    /// <summary>The heaviest one, which words stand at.</summary>
    Rect? FindNumberOf(BattleUnit target)
    {
        for (var i = 0; i < areas.Count; i++)
            if (popups[i].Target == target && popups[i].Weight > 0) return areas[i];
        return null;
    }

    /// <summary>The faces that it covers, and the bodies of others; a boss's fills half of the picture.</summary>
    float CostOf(Rect place, BattleUnit? target)
    {
        var cost = 0f;
        foreach (ref readonly var figure in fighters.All)
        {
            cost += (figure.Unit == target ? OnOwnFace : OnFace) * ShareIn(figure.Face);
            if (figure.Unit != target && !figure.Unit.IsBoss()) cost += OnOthers * ShareIn(figure.Body);
        }
        return cost;

        float ShareIn(Rect other)
        {
            var both = place.Intersect(other).Size;
            return both.X * both.Y / (place.Width * place.Height);
        }
    }

    Rect FindRoom(Rect wanted, Rect field)
    {
        if (IsFree(wanted)) return wanted;
        var best = wanted;
        var least = float.MaxValue;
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
            var cost = Vector2.Distance(place.Min, wanted.Min);
            if (cost < least && IsFree(place))
            {
                best = place;
                least = cost;
            }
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
