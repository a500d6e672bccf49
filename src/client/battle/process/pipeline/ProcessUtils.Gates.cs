/*
 * Decides whether a process may act and with which numbers. The condition checks ask a Lua
 * function named in the condition's row: a row without one passes, and a missing Lua executer
 * fails. CheckProbability and CheckProcessParameter then let the buffs of subject and target
 * change the chance and the parameters held by the work. Parameter changes go through the one
 * shared ProcParamModifier, whose fields are scratch space for a single Apply, so a call must
 * finish before the next begins.
 */
using Tessary.Battle.Bullet;
using Tessary.Battle.Process;

namespace Tessary.Battle.Common;

// What a process passes before it acts: its condition, its chance, and the buffs that change its parameters.
public static partial class ProcessUtils
{
    const int NumCondParams = 5;

    /// <summary>
    /// Passes at most five parameters on; a longer array is cut to its first five, and null counts
    /// as empty.
    /// </summary>
    public static bool CheckCondition(int condID, int targID, ILuaUnit? owner, int[]? condParams)
    {
        if (MstManager.Instance.GetProcessCondMst(condID).LuaFuncName is not { } function) return true;
        var lua = ConditionLua();
        if (lua == null) return false;
        Span<int> values = stackalloc int[NumCondParams];
        condParams.AsSpan(0, Math.Min(condParams?.Length ?? 0, NumCondParams)).CopyTo(values);
        return lua.ExecuteCondition(owner, function, targID, values, out _);
    }

    /// <param name="intRet">The number that the condition answered with, if any: a unit to go on with.</param>
    public static bool CheckTimelineCondition(
        BattleManager manager, int condID, int targID, BattleUnit? subj, BattleUnit? targ, BulletController? bullet,
        int[]? condParams, out int intRet)
    {
        // Stays 0 when the row names no function or no executer is there, so a true answer doesn't
        // promise a unit.
        intRet = 0;
        if (MstManager.Instance.GetProcessCondMst(condID).LuaFuncName is not { } function) return true;
        var lua = ConditionLua();
        if (lua == null) return false;

        using var work = ProcessWork.Begin(manager, null, ProcPassiveSituation.Bullet);
        work.bullet = bullet;
        work.procTrigger = ProcTrigger.TimelineCond;
        var targWork = work.SetTargUnit(targ);
        // A unit that is both subject and target gets one shared unit work, so the condition sees
        // the same state on both sides.
        work.subjWork = subj != targ ? work.SetSubjUnit(subj) : targWork;
        work.selfUnitId = work.subjUnitId;
        return lua.ExecuteCondition(subj, function, targID, condParams, out intRet);
    }

    /// <param name="probability">1 is certain.</param>
    public static void CheckProbability(ProcessWork work, ProcUnitWork? targWork, ref float probability)
    {
        // Counts in whole units of Pct100, because the buffs' values are integers in that unit.
        var chance = (int)MathF.Round(probability * ProcessWork.Pct100);
        // The subject's buffs go first and the target's work on that result, so the order matters
        // as soon as one side multiplies.
        chance = Changed(Changed(chance, work.subjWork), targWork);
        probability = chance / (float)ProcessWork.Pct100;

        int Changed(int value, ProcUnitWork? by)
        {
            if (by?.unit is not BattleUnit unit) return value;
            var edit = unit.GetBuff().CombineAddMulFlagsWithFilter(
                BuffFlag.ProcProbability, UnitBuffBase.FindFilter.ProcOpeFilter, work.procOpeUID);
            // A value of 5000 with add 1000, a mul worth +50 % and postAdd 200 gives 1.5 * 6000 +
            // 200 = 9200. The result isn't clamped here.
            return (int)MathF.Round((1 + edit.mul * ProcessWork.IntToPercent) * (value + edit.add) + edit.postAdd);
        }
    }

    public static void CheckProcessParameter(
        ProcessWork work, ProcUnitWork? subjWork, ProcUnitWork? targWork, int processID)
    {
        // Behaviours overridden in the work win over those of the current process; the row is
        // looked up by processID only if the work has no current process.
        var behaviours = work.overridedProcBehaviours
            ?? (work.currentProcess ?? MstManager.Instance.GetProcessMst(processID)).ParamBehaviour;
        if (behaviours is not [_, ..]) return;
        var subj = subjWork?.BattleUnit;
        var targ = targWork?.BattleUnit;
        // A unit that acts on itself is passed once, or its edits would be added twice.
        ProcParamModifier.Shared.Apply(work, behaviours, subj, targ != subj ? targ : null);
    }

    static ConditionLuaExecuter? ConditionLua() =>
        LuaGlobal.Instance != null ? LuaGlobal.Instance.GetConditionLuaExecuter() : null;
}

/// <summary>
/// Changes a process's parameters by the buffs that it has woken. The process says what each parameter means (its
/// behaviour); a buff's first value says which meaning it changes.
/// </summary>
sealed class ProcParamModifier
{
    public static readonly ProcParamModifier Shared = new();

    /// <summary>
    /// One slot per parameter; null means that no buff touches it, which differs from a replacement
    /// by 0.
    /// </summary>
    readonly int?[] replaces = new int?[ProcessWork.MAX_PARAMS];
    readonly BuffAddMul?[] edits = new BuffAddMul?[ProcessWork.MAX_PARAMS];
    /// <summary>
    /// Built once and kept, so that Combine needn't create a delegate for every parameter.
    /// </summary>
    readonly UnitBuffBase.FlexCallback edit, replace;
    int[] behaviours = [];
    /// <summary>
    /// The meaning that Combine is asking about. Edit and Replace read it, since their signature
    /// has no room for it.
    /// </summary>
    int behaviour;

    ProcParamModifier()
    {
        edit = Edit;
        replace = Replace;
    }

    int numBehaviours => Math.Min(behaviours.Length, ProcessWork.MAX_PARAMS);

    /// <summary>Edits add up; a replacement wins over them, and the target's over the subject's.</summary>
    public void Apply(ProcessWork work, int[] behaviours, params ReadOnlySpan<BattleUnit?> units)
    {
        // Everything left from the previous process is reset first, as the instance is shared.
        this.behaviours = behaviours;
        Array.Clear(replaces);
        Array.Clear(edits);
        foreach (var unit in units)
        {
            if (unit == null) continue;
            var buffs = unit.GetBuff();
            // Each search leaves its hits in UnitBuffBase and returns only their number, so they
            // must be combined before the next search replaces them. Units come subject first, so
            // the target's replacement overwrites the subject's.
            ParamEdit(buffs, Find(buffs, BuffFlag.ProcEditParam, work));
            ParamReplace(buffs, Find(buffs, BuffFlag.ProcReplaceParam, work));
        }
        for (var k = 0; k < numBehaviours; k++)
        {
            ref var value = ref work.parameters[k];
            // With replacements of 30 by the subject and 50 by the target the parameter becomes
            // 50, whatever the edits say.
            if (replaces[k] is { } replacement) value = replacement;
            else if (edits[k] is { } by) value = by.Calc(value);
        }
    }

    static int Find(UnitBuffBase buffs, BuffFlag flag, ProcessWork work) => buffs.FindAllFlagsWithFilter(
        flag, UnitBuffBase.FindFilter.ProcOpeFilter, work.procOpeUID).count;

    void ParamEdit(UnitBuffBase buffs, int numInds)
    {
        for (var k = 0; k < numBehaviours; k++)
        {
            if (Combine(buffs, numInds, k, edit) is > 0 and var count)
                edits[k] = edits[k].GetValueOrDefault() + UnitBuffBase.CombineAddMulsSimple(count);
        }
    }

    /// <summary>
    /// Replacements can't be summed, so only the last combined slot of the unit is taken.
    /// </summary>
    void ParamReplace(UnitBuffBase buffs, int numInds)
    {
        for (var k = 0; k < numBehaviours; k++)
            if (Combine(buffs, numInds, k, replace) is > 0 and var count)
                replaces[k] = UnitBuffBase.BuffOptions[count - 1].Int;
    }

    /// <summary>
    /// A behaviour of 0 or below marks a parameter that buffs can't change. Setting the field must
    /// come before CombineBuffsFlex, which calls back into Edit or Replace.
    /// </summary>
    int Combine(UnitBuffBase buffs, int numInds, int parameter, UnitBuffBase.FlexCallback callback)
    {
        behaviour = behaviours[parameter];
        return numInds > 0 && behaviour > 0 ? buffs.CombineBuffsFlex(numInds, 0, callback) : 0;
    }

    /// <summary>
    /// Called first to ask whether a buff fits, then for its values. The check demands four values,
    /// which is why the indexing below can rely on them: [3, 10, 20, 5] fits behaviour 3 and gives
    /// BuffAddMul(10, 20, 5).
    /// </summary>
    BuffOption Edit(UnitBuffBase.FlexCmd cmd, Buff buff, int baseValue, int opeIdx)
    {
        var values = buff.GetValues(opeIdx);
        if (cmd == UnitBuffBase.FlexCmd.CheckBuff) return values is [var key, _, _, _, ..] && key == behaviour;
        return new BuffAddMul(values![1], values[2], values[3]);
    }

    /// <summary>
    /// Works like Edit but needs two values: [3, 40] sets each parameter of behaviour 3 to 40.
    /// </summary>
    BuffOption Replace(UnitBuffBase.FlexCmd cmd, Buff buff, int baseValue, int opeIdx)
    {
        var values = buff.GetValues(opeIdx);
        if (cmd == UnitBuffBase.FlexCmd.CheckBuff) return values is [var key, _, ..] && key == behaviour;
        return values![1];
    }
}
