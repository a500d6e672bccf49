namespace Tessary.Battle;

/// <summary>Switches in one number, the first in the lowest bit, as logs and saves hold them.</summary>
readonly struct Bits(int packed)
{
    public bool this[int place] => (packed >> place & 1) != 0;

    public static int Pack(params ReadOnlySpan<bool> switches)
    {
        var packed = 0;
        for (var i = 0; i < switches.Length; i++)
            if (switches[i]) packed |= 1 << i;
        return packed;
    }
}
