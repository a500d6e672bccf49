namespace Tessary.Util;

public static partial class UnitUtil
{
    const int LastBadStatus = 20;

    /// <summary>From this on a bad status counts as resisted.</summary>
    const int NotableStatusResist = 50;

    /// <param name="text">One number for each element, in their order.</param>
    public static void DecodeResistElemString(ref UnitResistElem elem, string? text)
    {
        elem.Clear();
        var values = new PackedText(text);
        for (var i = 0; i < values.Count; i++)
            elem.SetValue((ElementType)(i + 1), values.Number(i));
    }

    /// <param name="text">One number for each bad status, in their order; places without one don't count.</param>
    public static void DecodeResistStatusString(ref UnitResistStatus stat, string? text)
    {
        stat.Clear();
        var values = new PackedText(text);
        for (var i = 0; i < values.Count; i++)
            stat.SetValue((BadStatusType)(i + 1), values.Number(i));
    }

    /// <summary>An outfit's own resistances by <see cref="ElementType"/>; null for none.</summary>
    public static int[]? GetUnitBasicResistElements(int unitDressId) => ByType(
        MasterUtil.GetUnitDressMst(unitDressId).RESIST_ELEM_INFOValue(),
        (int)ElementType.Darkness);

    /// <summary>An outfit's own resistances by <see cref="BadStatusType"/>; null for none.</summary>
    public static int[]? GetUnitBasicResistBadstatus(int unitDressId) => ByType(
        MasterUtil.GetUnitDressMst(unitDressId).RESIST_STATUS_INFOValue(),
        LastBadStatus);

    public static bool HasElementResist(UIUnitData unit, ElementType type) =>
        unit.GetNowDressInfo().Param.ResistElem.GetValue(type) > 0;

    public static bool HasStatusResist(UIUnitData unit, BadStatusType type) =>
        unit.GetNowDressInfo().Param.ResistStat.GetValue(type) >= NotableStatusResist;

    static int[]? ByType(string? text, int last)
    {
        if (CommonUtil.SplitParamString(text, UtilityConst.Colon) is not { } numbers) return null;
        var resists = new int[last + 1];
        numbers.AsSpan(0, Math.Min(numbers.Length, last)).CopyTo(resists.AsSpan(1));
        return resists;
    }
}
