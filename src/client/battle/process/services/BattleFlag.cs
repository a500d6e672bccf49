/*
 * Keeps the flags in one uint; a copy of the struct changes on its own.
 */
namespace Tessary.Battle.Common;

/// <summary>A set of 32 flags.</summary>
public struct BattleFlag
{
    uint data;

    /// <summary>
    /// True as soon as any one of the given bits is set, not only when all are.
    /// </summary>
    public readonly bool IsSet(uint bits) => (data & bits) != 0;

    public readonly uint GetData() => data;

    public uint Set(uint bits) => data |= bits;

    public uint Reset(uint bits) => data &= ~bits;

    public void Clear() => data = 0;
}
