/*
 * Captioned explanations of a unit dress, with the columns that govern their opening and reward.
 */
namespace Tessary.Master;

/// <summary>
/// Accessor takes the struct's size as the row size and copies rows straight from the bytes. Pack =
/// 4 keeps it at 8 + 9 * 4 = 44 bytes; the default packing would pad it to 48.
/// </summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct UnitDressExplainMst
{
    public ulong COMPOSITE_KEY;
    public int UNIT_DRESS_ID;
    public int DISPORDER;
    public uint CAPTION;
    public uint EXPLAIN;
    public int EXPLAIN_OPEN_TYPE;
    public int EXPLAIN_OPEN_PARAM;
    public uint EXPLAIN_OPEN_REWARD; // item
    public int SWITCH_ID;
    public uint crc32;

    /// <summary>
    /// The cell is only an offset, so the helper must belong to the sheet the row came from.
    /// </summary>
    public readonly string? CAPTIONValue(IAccessHelper helper) => helper.GetString(CAPTION);
    public readonly string? EXPLAINValue(IAccessHelper helper) => helper.GetString(EXPLAIN);
    public readonly string? EXPLAIN_OPEN_REWARDValue(IAccessHelper helper) => helper.GetString(EXPLAIN_OPEN_REWARD);
}
