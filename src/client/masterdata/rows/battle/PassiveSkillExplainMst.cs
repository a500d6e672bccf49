/*
 * Hangs a long explanation, marked Unused, on a passive skill.
 */
namespace Tessary.Master;

[Table]
public partial struct PassiveSkillExplainMst
{
    [Row<PassiveSkillMst>] public int PASSIVE_SKILL_ID;
    [Unused] public uint EXPLAIN_LONG;
    public uint crc32;
}
