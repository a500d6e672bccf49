/*
 * Lists an outfit's awakenings, limit breaks and voices through an index by outfit id, so the
 * table isn't scanned on each call. A list getter asks IndexOf for the cached index, which runs
 * the matching Prepare method when there is none, and RowsAt then reads the rows. A Prepare method
 * called directly scans the table again and replaces the cached index.
 */
using Tessary.Master;
using static Tessary.Master.MasterConst;
using KeyIndex = System.Collections.Generic.Dictionary<
    int, System.Collections.Generic.List<Tessary.Util.SecondaryKeyEntry>>;

namespace Tessary.Util;

public static partial class MasterUtil
{
    public static List<UnitDressAwakeMst> GetUnitDressAwakeMstList(int unitDressId) => RowsAt(
        IndexOf(UnitDressAwakeMstCrc32, PrepareUnitDressAwakeMstEntry), unitDressId, GetUnitDressAwakeMstAccessor());
    public static KeyIndex PrepareUnitDressAwakeMstEntry() => BuildIndex(
        UnitDressAwakeMstCrc32, GetUnitDressAwakeMstAccessor(), row => row.UNIT_DRESS_ID, row => row.AWAKE_LV);

    public static List<UnitDressLimitbreakMst> GetUnitDressLimitbreakMstList(int unitDressId) => RowsAt(
        IndexOf(UnitDressLimitbreakMstCrc32, PrepareUnitDressLimitbreakMstEntry), unitDressId,
        GetUnitDressLimitbreakMstAccessor());
    public static KeyIndex PrepareUnitDressLimitbreakMstEntry() => BuildIndex(
        UnitDressLimitbreakMstCrc32, GetUnitDressLimitbreakMstAccessor(),
        row => row.UNIT_DRESS_ID, row => row.LIMITBREAK_LV);

    /// <summary>The highest limit break of an outfit; 0 when it has none.</summary>
    public static int GetUnitDressMaskLimitbreakLv(int unitDressID)
    {
        // Compares all rows because they come in table order: levels 1, 3, 2 give 3.
        var highest = 0;
        foreach (var row in GetUnitDressLimitbreakMstList(unitDressID))
            highest = Math.Max(highest, row.LIMITBREAK_LV);
        return highest;
    }

    public static List<UnitDressVoiceMst> GetUnitDressVoiceMstList(int unitDressId) => RowsAt(
        IndexOf(UnitDressVoiceMstCrc32, PrepareUnitDressVoiceMstEntry), unitDressId, GetUnitDressVoiceMstAccessor());
    /// <summary>
    /// With no secondary column given, an outfit's voices are numbered 0, 1, 2 in table order.
    /// </summary>
    public static KeyIndex PrepareUnitDressVoiceMstEntry() =>
        BuildIndex(UnitDressVoiceMstCrc32, GetUnitDressVoiceMstAccessor(), row => row.UNIT_DRESS_ID);

    /// <summary>The outfits that have voices.</summary>
    public static List<int> GetUnitDressVoiceMstUnitDressIds() =>
        [.. IndexOf(UnitDressVoiceMstCrc32, PrepareUnitDressVoiceMstEntry).Keys];

    /// <summary>
    /// An unknown crc answers with an empty index, not null, so the count decides whether to build
    /// one.
    /// </summary>
    static KeyIndex IndexOf(uint crc, Func<KeyIndex> prepare) =>
        GetSecondaryKeyEntryDict(crc) is { Count: > 0 } index ? index : prepare();
}
