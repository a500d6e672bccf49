namespace Tessary.Battle;

/// <summary>What a unit has to do with a blow. Who trades blows counts as struck.</summary>
public enum BlowPart
{
    None = 0,
    Striker = 1,
    Struck = 2,
}
