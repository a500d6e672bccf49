namespace Tessary.Master;

[Table]
public partial struct PassiveSkillMst
{
    public int PASSIVE_SKILL_ID;
    public uint NAME;
    public uint NAME_ML; // as in SkillMst
    public uint DISP_INFO; // announced when the passive fires; empty: silent
    public int DISP_FLG;
    public int NEED_AP;
    public int COST;
    public int SERIAL_NUM;
    public int ICON_AB_ID;
    public int SWITCH_INDEX;
    public uint PROCESS_INFO; // process list
    public uint PROCESS_EXPLAIN; // message template
    public uint PROCESS_EXPLAIN_QUOTE; // what fills the template
    public uint crc32;
}
