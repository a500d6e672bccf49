/*
 * Decodes processes, buffs and the conditions that trigger them. A process or buff is filled from
 * its row first, then its Setup fetches the condition through GetProcessCondMst and copies the
 * trigger. The getters of MstManager store the results. The helpers at the end bring parameter
 * lists into the form that readers expect, with null for a list that says nothing.
 */
namespace Tessary.Battle.Data;

public sealed partial class MstManager
{
    static ProcessCondMst ParseProcessCondMst(int id)
    {
        var row = MasterUtil.GetProcessCondMst(id);
        var function = row.LUA_FUNC_NAMEValue();
        // An empty function name becomes null because both Setup methods test for null: an empty
        // string would switch AllValues on.
        return new ProcessCondMst
        {
            CondId = row.PROCESS_COND_ID,
            Trigger = row.HAPPEN_COND,
            LuaFuncName = string.IsNullOrEmpty(function) ? null : function,
        };
    }

    static ProcessMst ParseProcessMst(int id)
    {
        var row = MasterUtil.GetProcessMst(id);
        var process = new ProcessMst
        {
            ProcessId = row.PROCESS_ID,
            Operation = row.OPE_INFO,
            Condition = row.PROCESS_COND,
            CondParam = CondParam(row.PROCESS_COND_PARAMValue()),
            Categories = Categories(new PackedText(row.PROCESS_CATEGORYValue()).Numbers()),
            ParamBehaviour = WithoutLastZeros(new PackedText(row.PARAM_BEHAVIORValue()).Numbers()),
            Method = row.OPE_WAY,
            SourceType = row.SOURCE,
            DestType = row.TARGET,
            UnitCond = row.UNIT_COND,
            Script = row.USE_SCRIPT != 0,
            TimelineID = row.OPE_EFFECT,
            Priority = row.PRIORITY,
        };
        // Must follow the initializer, as it reads Condition, Script and Categories.
        process.Setup();
        return process;
    }

    static BuffMst ParseBuffMst(int id)
    {
        var row = MasterUtil.GetBuffMst(id);
        var buff = new BuffMst
        {
            BuffId = row.BUFF_ID,
            Condition = row.PROCESS_COND,
            CondParam = CondParam(row.PROCESS_COND_PARAMValue()),
            Method = row.OPE_WAY,
            Operation = row.PROCESS_OPE_TYPE,
            SourceType = row.SOURCE,
            DestType = row.TARGET,
            UseScript = row.USE_SCRIPT,
            BuffCategory = row.BUFF_CATEGORY,
            BuffGroup = row.BUFF_GROUP,
            IsDebuff = row.BUFF_TYPE,
            UnitCond = row.UNIT_COND,
            BuffIconID = row.BUFF_ICON_ID,
            AssetBundleID = row.ICON_AB_ID,
            TimelineID = row.OPE_EFFECT,
            Priority = row.PRIORITY,
        };
        buff.Setup();
        return buff;
    }

    /// <summary>A condition always has a first parameter.</summary>
    static int[] CondParam(string? text) => new PackedText(text).Numbers() is [_, ..] numbers ? numbers : [0];

    /// <summary>
    /// Order carries no gaps here: 0, 3, 3, 5 becomes 3, 5, and a list of zeros becomes null.
    /// </summary>
    static int[]? Categories(int[] numbers) =>
        numbers.Where(category => category != 0).Distinct().ToArray() is [_, ..] categories ? categories : null;

    /// <summary>
    /// Zeros between other numbers stay, since a number is known by its place: 4, 0, 7, 0, 0
    /// becomes 4, 0, 7. With zeros alone, or no numbers, the index is -1 and the result null.
    /// </summary>
    static int[]? WithoutLastZeros(int[] numbers)
    {
        var last = Array.FindLastIndex(numbers, number => number != 0);
        return last >= 0 ? numbers[..(last + 1)] : null;
    }
}
