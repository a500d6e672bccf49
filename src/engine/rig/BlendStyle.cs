namespace Vantrel.Rig;

/// <summary>How a blend spreads over its time. The numbers stand in content.</summary>
public enum BlendStyle
{
    Cut = 0,
    EaseInOut = 1,
    /// <summary>Leaves fast, arrives slowly.</summary>
    EaseIn = 2,
    /// <summary>Leaves slowly, arrives fast.</summary>
    EaseOut = 3,
    HardIn = 4,
    HardOut = 5,
    Linear = 6,
}

static class BlendStyles
{
    public static float Bend(this BlendStyle style, float share) => style switch
    {
        BlendStyle.Cut => 1,
        BlendStyle.EaseInOut => share * share * (3 - 2 * share),
        BlendStyle.EaseIn => 1 - (1 - share) * (1 - share),
        BlendStyle.EaseOut => share * share,
        BlendStyle.HardIn => share * share * share,
        BlendStyle.HardOut => 1 - (1 - share) * (1 - share) * (1 - share),
        _ => share,
    };
}
