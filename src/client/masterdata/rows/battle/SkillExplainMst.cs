namespace Tessary.Master;

[Table]
public partial struct SkillExplainMst
{
    public ulong COMPOSITE_KEY;
    public int SKILL_ID;
    public int LV;
    public uint EXPLAIN_SHORT;
    public uint EXPLAIN_LONG;
    public uint crc32;
}
