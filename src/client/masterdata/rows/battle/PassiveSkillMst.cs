/*
 * Describes a passive skill: its names and icon, what it costs, and the processes that do its
 * work.
 */
namespace Tessary.Master;

[Table]
public partial struct PassiveSkillMst
{
    [Key] public int PASSIVE_SKILL_ID;
    [Text] public uint NAME;
    [Text] public uint NAME_ML; // as in SkillMst
    [Text] public uint DISP_INFO; // announced when the passive fires; empty: silent
    [YesNo] public int DISP_FLG;
    [Number] public int NEED_AP;
    [Number] public int COST;
    [Number] public int SERIAL_NUM;
    [Row<AssetbundleMst>, OrNone] public int ICON_AB_ID;
    [Flag, OrNone] public int SWITCH_INDEX;
    [Processes] public uint PROCESS_INFO;
    [Text] public uint PROCESS_EXPLAIN;
    /// <summary>
    /// Goes with PROCESS_EXPLAIN: a placeholder added there needs its value here, in the same
    /// order.
    /// </summary>
    [Code] public uint PROCESS_EXPLAIN_QUOTE; // fills {0}, {1} …
    public uint crc32;
}
