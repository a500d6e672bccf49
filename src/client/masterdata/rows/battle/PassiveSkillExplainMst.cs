namespace Tessary.Master;

[Table]
public partial struct PassiveSkillExplainMst
{
    public int PASSIVE_SKILL_ID;
    public uint EXPLAIN_LONG;
    public uint crc32;
}
