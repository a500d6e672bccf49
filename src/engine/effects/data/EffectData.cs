namespace Vantrel.Effects;

/// <summary>What all instances of an effect share.</summary>
public sealed class EffectData : EngineObject
{
    readonly EffectTrigger[] triggers;

    internal EffectData(EmitterData[] emitters, EffectTrigger[] triggers, float? length, float? ending, float radius,
        bool loops)
    {
        Emitters = emitters;
        this.triggers = triggers;
        Radius = radius;
        Loops = loops;
        Length = length ?? LongestOf(static emitter => emitter.On == 0);
        var fading = emitters.Where(static emitter => emitter.On != EffectTrigger.End)
            .Select(static emitter => emitter.Life.Max);
        Ending = ending
            ?? Math.Max(LongestOf(static emitter => emitter.On == EffectTrigger.End), fading.DefaultIfEmpty().Max());
        TriggerMask = 1u << EffectTrigger.End - 1;
        foreach (var trigger in triggers) TriggerMask |= 1u << trigger.Number - 1;
        foreach (var emitter in emitters)
            if (emitter.On > 0) TriggerMask |= 1u << emitter.On - 1;
    }

    /// <summary>Stands in for a missing asset: nothing to see, over after a second.</summary>
    public static EffectData Missing { get; } = new([], [], 1, 0, 0, false) { Name = "Missing" };

    public IReadOnlyList<EmitterData> Emitters { get; }

    /// <summary>Seconds until it ends by itself, or begins anew when it loops.</summary>
    public float Length { get; }

    /// <summary>Seconds from <see cref="EffectTrigger.End"/> to the end.</summary>
    public float Ending { get; }

    /// <summary>Of the ball that holds it, in units.</summary>
    public float Radius { get; }

    public bool Loops { get; }

    /// <summary>Told to end, it still plays its pass out.</summary>
    public bool IsWhole { get; init; }

    /// <summary>Bit n − 1 for trigger n.</summary>
    public uint TriggerMask { get; }

    public EffectTrigger? FindTrigger(int number)
    {
        foreach (var trigger in triggers)
            if (trigger.Number == number) return trigger;
        return null;
    }

    public IEnumerable<string> SpriteNames => Emitters.Select(static emitter => emitter.SpriteName).Distinct();

    public EffectData Link(Func<string, Sprite?> findSprite)
    {
        foreach (var emitter in Emitters) emitter.Sprite = findSprite(emitter.SpriteName);
        return this;
    }

    float LongestOf(Func<EmitterData, bool> which)
    {
        var longest = 0f;
        foreach (var emitter in Emitters)
            if (which(emitter))
                longest = Math.Max(longest,
                    (float.IsFinite(emitter.Until) ? emitter.Until : emitter.From) + emitter.Life.Max);
        return longest;
    }
}
