using Vantrel.Animation;

namespace Vantrel.Skeletal;

enum TimelineKind { Rotate, Move, Scale, Color }

/// <summary>How one property of a bone or slot changes. Bones change from how they rest, slots absolutely.</summary>
sealed record Timeline(TimelineKind Kind, int Target, Curve[] Parts);

/// <summary>Which picture a slot shows when; null for none.</summary>
sealed record PictureTimeline(int Slot, (float Time, string? Picture)[] Keys)
{
    public string? Evaluate(float time)
    {
        var shown = Keys[0].Picture;
        foreach (var key in Keys)
            if (key.Time <= time) shown = key.Picture;
        return shown;
    }
}
