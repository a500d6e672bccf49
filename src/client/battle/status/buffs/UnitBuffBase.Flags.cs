namespace Tessary.Battle.Unit;

/// <summary>
/// What all buffs with one flag come to: the entries are found, the strongest of each group is put into a slot, and
/// the slots are summed. All units share the tables, which hold until the next question.
/// </summary>
public partial class UnitBuffBase
{
    public enum FindFilter
    {
        /// <summary>The first value is the given one, or 0 for all.</summary>
        TypeFilter = 0,
        CompareVal0 = 1,
        /// <summary>Takes all, and sums their first two values.</summary>
        AddMul = 2,
        /// <summary>Takes all, and tells the first two values of the last.</summary>
        GetVal = 3,
        ProcOpeFilter = 4,
    }

    public enum CombineFilter
    {
        /// <summary>The fourth value is the given one plus 1, or 0 for all.</summary>
        MagicFilter = 0,
        CompareVal0 = 1,
        /// <summary>The first value is the given one, or 0 for all.</summary>
        CompareVal0B = 2,
    }

    public enum FlexCmd
    {
        CheckBuff = 0,
        NewEntry = 1,
    }

    /// <param name="flag">The two parameters carry values.</param>
    public record struct FindResult(int count, int par1, int par2, bool flag);

    public delegate bool CombineCallback(Buff buff, int opeIdx);

    /// <summary>Says whether an entry counts, and then with which value.</summary>
    public delegate BuffOption FlexCallback(FlexCmd cmd, Buff buff, int baseValue, int opeIdx);

    public const int MaxIndices = 40;

    /// <summary>The percent of resistance to a bad status that one point of a buff gives.</summary>
    const int BadStatusResistStep = 50;

    public static readonly BuffOpeIndex[] Indices = new BuffOpeIndex[MaxIndices];
    public static readonly BuffValue[] BuffGroups = new BuffValue[MaxIndices];
    public static readonly BuffOption[] BuffOptions = new BuffOption[MaxIndices];
    /// <summary>The passives that took part, up to <see cref="PassiveIdIndex"/>.</summary>
    public static readonly BuffIdPair[] BuffPassiveIDs = new BuffIdPair[MaxIndices];
    public static int PassiveIdIndex;

    public static void ClearBuffParams(int numIndices)
    {
        PassiveIdIndex = 0;
        for (var i = 0; i < numIndices; i++) ClearBuffParam(i);
    }

    public static void ClearBuffParam(int idx)
    {
        BuffGroups[idx].Clear();
        BuffOptions[idx] = default;
    }

    /// <returns>How many entries stand in <see cref="Indices"/>.</returns>
    public int FindAllFlags(BuffFlag flag, bool debuffs = true) =>
        Find(flag, debuffs, null, null, 0, BattleBank).count;

    public int FindAllFlags(BuffFlag flag, CombineCallback callback, int bank) =>
        Find(flag, true, callback, null, 0, bank).count;

    public FindResult FindAllFlagsWithFilter(
        BuffFlag flag, FindFilter filterType, int filterValue, int bank = BattleBank) =>
        Find(flag, true, null, filterType, filterValue, bank);

    /// <returns>How many slots are filled.</returns>
    public int CombineBuffs(int numIndices, int baseValue, int bank = BattleBank)
    {
        ClearBuffParams(numIndices);
        var filled = 0;
        foreach (var found in Indices.AsSpan(0, numIndices))
            filled = CombineBuffsSub(buffArray[bank][found.buffIdx], found.opeIdx, filled, baseValue);
        return filled;
    }

    public int CombineBuffsWithFilter(int numIndices, int baseValue, CombineFilter filterType, int filterValue)
    {
        ClearBuffParams(numIndices);
        var filled = 0;
        foreach (var found in Indices.AsSpan(0, numIndices))
        {
            var buff = buffArray[BattleBank][found.buffIdx];
            var key = buff.GetValue(found.opeIdx, filterType == CombineFilter.MagicFilter ? 3 : 0);
            var counts = filterType switch
            {
                CombineFilter.MagicFilter => key == 0 || key - 1 == filterValue,
                CombineFilter.CompareVal0 => key == filterValue,
                CombineFilter.CompareVal0B => key == 0 || key == filterValue,
                _ => true,
            };
            if (counts) filled = CombineBuffsSub(buff, found.opeIdx, filled, baseValue);
        }
        return filled;
    }

    /// <summary>The caller makes the values, and of each group the last one stays.</summary>
    public int CombineBuffsFlex(int numIndices, int baseValue, FlexCallback callback)
    {
        ClearBuffParams(numIndices);
        var filled = 0;
        foreach (var found in Indices.AsSpan(0, numIndices))
        {
            var buff = buffArray[BattleBank][found.buffIdx];
            if (!callback(FlexCmd.CheckBuff, buff, baseValue, found.opeIdx).IsTrue) continue;
            var slot = SlotOf(buff.BuffGroup, false, filled);
            if (slot == filled) BuffGroups[filled++] = new() { group = buff.BuffGroup };
            BuffOptions[slot] = callback(FlexCmd.NewEntry, buff, baseValue, found.opeIdx);
        }
        return filled;
    }

    /// <summary>Weighs one entry against its group's slot; without a group it gets a slot of its own.</summary>
    /// <returns>How many slots are filled now.</returns>
    public static int CombineBuffsSub(Buff b, int opeIdx, int numBuffs, int baseValue)
    {
        var group = b.BuffGroup;
        var isDebuff = b.Info.IsDebuff;
        var slot = group == 0 ? numBuffs : SlotOf(group, isDebuff, numBuffs);
        if (!b.CombineOption(ref BuffOptions[slot], baseValue, opeIdx)) return numBuffs;
        BuffGroups[slot] = new() { group = group, isDebuff = isDebuff };
        var passiveID = b.byScript ? 0 : b.Info.PassiveID;
        var ids = slot < numBuffs
            ? new BuffIdPair(passiveID, b.EffTimelineID, ProcessUtils.MainSegment)
            : new BuffIdPair(passiveID, Buff.MakeEffTimelineID(b.EffTimelineID, isDebuff), 0);
        if ((ids.passiveID | ids.timelineID) != 0) BuffPassiveIDs[PassiveIdIndex++] = ids;
        return Math.Max(numBuffs, slot + 1);
    }

    /// <summary>The sum of the slots as they stand.</summary>
    public static int CombineSingleIntSimple(int numInds)
    {
        var sum = 0;
        foreach (ref var slot in BuffOptions.AsSpan(0, numInds)) sum += slot.Int;
        return sum;
    }

    public BuffAddMul CombineAddMuls(int numInds, int baseValue, int bank) =>
        CombineAddMulsSimple(CombineBuffs(numInds, baseValue, bank));

    /// <summary>The sum of the slots as they stand.</summary>
    public static BuffAddMul CombineAddMulsSimple(int numInds)
    {
        var sum = new BuffAddMul();
        foreach (ref var slot in BuffOptions.AsSpan(0, numInds)) sum += slot.AddMul;
        return sum;
    }

    public int CombineSingleIntFlags(BuffFlag flag, int baseValue = 0) =>
        CombineSingleIntSimple(CombineBuffs(FindAllFlags(flag), baseValue));

    /// <summary>Of those whose first value is the given one.</summary>
    public int CombineSingleIntFlagsWithFilter(
        BuffFlag flag, int filterValue, int baseValue = 0, int bank = BattleBank)
    {
        var found = Find(flag, true, null, FindFilter.CompareVal0, filterValue, bank).count;
        return CombineSingleIntSimple(CombineBuffs(found, baseValue, bank));
    }

    public BuffAddMul CombineAddMulFlags(BuffFlag flag, int baseValue, int bank = BattleBank) =>
        CombineAddMuls(Find(flag, true, null, null, 0, bank).count, baseValue, bank);

    public BuffAddMul CombineAddMulFlagsWithFilter(BuffFlag flag, FindFilter filterType, int filterValue) =>
        CombineAddMuls(FindAllFlagsWithFilter(flag, filterType, filterValue).count, 0, BattleBank);

    /// <summary>Rolls for each group, with its chance edited.</summary>
    /// <param name="value">The best of the groups that succeeded, less the worst.</param>
    public bool CheckProbabilityAndValue(BuffFlag flag, int baseValue, out int value, in BuffAddMul edit)
    {
        var high = 0;
        var low = 0;
        var hit = false;
        var filled = CombineBuffs(FindAllFlags(flag, debuffs: false), baseValue);
        foreach (ref var slot in BuffOptions.AsSpan(0, filled))
        {
            var (probability, offered) = slot.Probability;
            if (ProcessUtils.CalcSuccess(edit.Calc(probability) / (float)BuffAddMul.Whole))
            {
                high = Math.Max(high, offered);
                low = Math.Min(low, offered);
                hit = true;
            }
        }
        value = high + low;
        return hit;
    }

    public void CombineElementResists(ref UnitResistElem resistElem, int bank)
    {
        for (var type = ElementType.Fire; type <= ElementType.Darkness; type++)
            resistElem.AddValue(type, CombineSingleIntFlagsWithFilter(
                BuffFlag.ElemResist, (int)type, resistElem.GetValue(type), bank));
    }

    public void CombineBadStatusResists(ref UnitResistStatus status, int bank)
    {
        foreach (var pair in BattleConstants.BadStatusKeys)
        {
            var type = (BadStatusType)pair.key;
            var points = CombineSingleIntFlagsWithFilter(
                BuffFlag.BadStatusResist, pair.key, status.GetValue(type), bank);
            status.AddValue(type, points * BadStatusResistStep);
        }
    }

    /// <summary>Collects what the buffs of a bank do to status values, the strongest of each group.</summary>
    public void EvaluateAddMuls(
        List<LogEditParam> addMuls, List<LogEditParam> debuffAddMuls, in StatusParam baseParam, bool forUnitStatus,
        Predicate<Buff>? filter)
    {
        foreach (var buff in buffArray[forUnitStatus ? UnitBank : BattleBank])
        {
            if (!buff.IsAvailable || filter?.Invoke(buff) == false) continue;
            foreach (ref var entry in buff.Entries)
                if (entry.active && BuffFlagUtil.IsStatusType(entry.BuffFlag))
                    CollectEdit(buff.Info.IsDebuff ? debuffAddMuls : addMuls, buff, entry.ActiveParam, baseParam);
        }
    }

    static void CollectEdit(List<LogEditParam> edits, Buff buff, in LogEditParam edit, in StatusParam baseParam)
    {
        var group = buff.BuffGroup;
        var isDebuff = buff.Info.IsDebuff;
        var baseValue = baseParam.GetValue(edit.StatType);
        foreach (ref var listed in CollectionsMarshal.AsSpan(edits))
        {
            if (group == 0 || listed.BuffGroup != group || listed.StatType != edit.StatType) continue;
            listed.SetValueConditional(baseValue, isDebuff, edit, edit.CalcValue(baseValue));
            return;
        }
        edits.Add(edit with { Info = new() { IsDebuff = isDebuff }, BuffID = 0, BuffCategory = 0, BuffGroup = group });
    }

    static int SlotOf(int group, bool isDebuff, int filled)
    {
        var slot = 0;
        while (slot < filled && !BuffGroups[slot].Equals(group, isDebuff)) slot++;
        return slot;
    }

    FindResult Find(BuffFlag flag, bool debuffs, CombineCallback? callback, FindFilter? filter, int key, int bank)
    {
        var result = new FindResult();
        var buffs = CollectionsMarshal.AsSpan(buffArray[bank]);
        for (var b = 0; b < buffs.Length; b++)
        {
            var buff = buffs[b];
            if (!buff.IsAvailable || !debuffs && buff.Info.IsDebuff) continue;
            for (var o = 0; o < buff.numFlags; o++)
            {
                if (!buff.IsActiveFlag(o, flag) || callback?.Invoke(buff, o) == false) continue;
                if (Passes(buff, o, filter, key, ref result) && result.count < MaxIndices)
                    Indices[result.count++] = new(b, o);
            }
        }
        return result;
    }

    static bool Passes(Buff buff, int opeIdx, FindFilter? filter, int key, ref FindResult result)
    {
        var first = buff.GetValue(opeIdx, 0);
        var second = buff.GetValue(opeIdx, 1);
        if (filter == FindFilter.AddMul) result = new(result.count, result.par1 + first, result.par2 + second, true);
        if (filter == FindFilter.GetVal) result = new(result.count, first, second, true);
        return filter switch
        {
            FindFilter.TypeFilter => first == 0 || first == key,
            FindFilter.CompareVal0 => first == key,
            FindFilter.ProcOpeFilter => buff.ProcOpeUID == key,
            _ => true,
        };
    }
}
