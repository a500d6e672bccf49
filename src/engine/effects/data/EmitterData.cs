using Vantrel.Animation;

namespace Vantrel.Effects;

/// <summary>
/// How one kind of particle comes, flies and goes. Lengths in units, directions in the effect's x-y plane.
/// </summary>
public sealed class EmitterData
{
    public string Name { get; init; } = "";
    public string SpriteName { get; init; } = "";
    public Sprite? Sprite { get; internal set; }

    /// <summary>Adds light instead of covering.</summary>
    public bool Glows { get; init; }

    /// <summary>The trigger it begins with; 0 for the effect's own start.</summary>
    public int On { get; init; }
    /// <summary>Bits of the triggers that stop it; <see cref="EffectTrigger.End"/> stops all but its own.</summary>
    public uint Off { get; init; }

    /// <summary>Seconds after its trigger.</summary>
    public float From { get; init; }
    /// <summary>Seconds after its trigger; infinite for as long as the effect goes on.</summary>
    public float Until { get; init; }

    /// <summary>At once at the beginning.</summary>
    public int Burst { get; init; }
    /// <summary>Per second.</summary>
    public float Rate { get; init; }

    public FloatRange Life { get; init; } = new(1, 1);
    public FloatRange Speed { get; init; }
    /// <summary>Degrees from the x axis, and how far around it they spread.</summary>
    public float Direction { get; init; } = 90;
    public float Spread { get; init; } = 360;
    public float Drag { get; init; }
    public Vector2 Pull { get; init; }

    public Vector2 Offset { get; init; }
    /// <summary>Width and height of where they appear.</summary>
    public Vector2 Area { get; init; }

    /// <summary>Degrees, and degrees per second.</summary>
    public FloatRange Turn { get; init; }
    public FloatRange Spin { get; init; }
    /// <summary>Turned the way they fly.</summary>
    public bool Aligned { get; init; }
    /// <summary>Left behind when the effect moves on.</summary>
    public bool Stays { get; init; }

    /// <summary>Height over the share of the life, in units.</summary>
    public Curve Size { get; init; } = Curve.Constant(1);
    /// <summary>Red, green, blue and alpha over the share of the life.</summary>
    public Curve[] Color { get; init; } = [];
}

/// <summary>Each particle takes a value between the two.</summary>
public readonly record struct FloatRange(float Min, float Max)
{
    public float Pick() => Min == Max ? Min : Rng.Range(Min, Max);
}
