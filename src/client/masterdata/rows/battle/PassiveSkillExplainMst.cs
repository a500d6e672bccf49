namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct PassiveSkillExplainMst
{
    public int PASSIVE_SKILL_ID;
    public uint EXPLAIN_LONG;
    public uint crc32;

    public readonly string? EXPLAIN_LONGValue(IAccessHelper helper) => helper.GetString(EXPLAIN_LONG);
}
