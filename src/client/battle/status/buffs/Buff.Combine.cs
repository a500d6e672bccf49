/*
 * Lets one entry of a buff compete for a BuffOption slot. CombineOption picks the rule by the
 * entry's combine type; an empty slot takes the value, a filled one only if the rule lets it win,
 * and a return of false leaves the slot as it was.
 */
namespace Tessary.Battle.Unit;

/// <summary>Of the buffs of one group only the strongest counts. Each weighs itself against the best so far.</summary>
public sealed partial class Buff
{
    const int AddMulValues = 3;

    /// <returns>The entry's value stands in the slot now.</returns>
    public bool CombineOption(ref BuffOption buffer, int baseValue, int opeIdx)
    {
        var how = Entries[opeIdx].combineInfo;
        return how.type switch
        {
            BuffCombineType.SingleInt => CombineOptionSingleInt(ref buffer, GetValue(opeIdx, how.paramIndex), how),
            BuffCombineType.AddMul => CombineOptionAddMul(
                ref buffer, baseValue, GetValues(opeIdx), how.paramIndex, how.numParams, Info.IsDebuff),
            BuffCombineType.Probability => CombineOptionProbabilityAndValues(
                ref buffer, new(GetValue(opeIdx, 0), GetValue(opeIdx, 1))),
            _ => false,
        };
    }

    /// <param name="len">How many of add, mul and postAdd the values hold; 0 for all.</param>
    public static bool CombineOptionAddMul(
        ref BuffOption buffer, int baseValue, int[] values, int ofs, int len, bool isDebuff)
    {
        // Missing values count as 0: five values with ofs 3 and len 0 give a count of 2, so add
        // and mul are read and postAdd is 0.
        var count = Math.Min(values.Length - ofs, len == 0 ? AddMulValues : len);
        var edit = new BuffAddMul(
            count > 0 ? values[ofs] : 0, count > 1 ? values[ofs + 1] : 0, count > 2 ? values[ofs + 2] : 0);
        if (buffer.IsFilled && !buffer.AddMul.Compare(isDebuff, baseValue, edit)) return false;
        edit.lastValue = edit.Calc(baseValue);
        buffer = edit;
        return true;
    }

    bool CombineOptionSingleInt(ref BuffOption buffer, int value, BuffCombineInfo how)
    {
        // > binds tighter than ^. A slot of 10 holds against 5 for a buff, but for a debuff the 5
        // replaces it; negative flips that again.
        if (buffer.IsFilled && (buffer.Int > value ^ how.negative ^ Info.IsDebuff)) return false;
        buffer = value;
        return true;
    }

    bool CombineOptionProbabilityAndValues(ref BuffOption buffer, BuffProbabilityAndValue own)
    {
        var best = buffer.Probability;
        // The value decides before the probability: for a buff 20 at 30 beats 10 at 90, for a
        // debuff it loses.
        var isStronger = own.value == best.value
            ? own.probability > best.probability
            : own.value < best.value == Info.IsDebuff;
        if (buffer.IsFilled && !isStronger) return false;
        buffer = own;
        return true;
    }
}
