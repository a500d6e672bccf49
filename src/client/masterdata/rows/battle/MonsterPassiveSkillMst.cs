namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct MonsterPassiveSkillMst
{
    public int MONSTER_PASSIVE_SKILL_ID;
    public uint NAME;
    public uint PROCESS_INFO; // process list
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? PROCESS_INFOValue(IAccessHelper helper) => helper.GetString(PROCESS_INFO);
}
