/*
 * Explains a skill level by level, so SKILL_ID and LV together pick the row.
 */
namespace Tessary.Master;

[Table]
public partial struct SkillExplainMst
{
    public ulong COMPOSITE_KEY;
    [Row<SkillMst>] public int SKILL_ID;
    [Key] public int LV;
    [Text] public uint EXPLAIN_SHORT;
    [Text] public uint EXPLAIN_LONG;
    public uint crc32;
}
