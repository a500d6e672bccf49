namespace Tessary.Master;

[Table]
public partial struct MonsterPassiveSkillMst
{
    public int MONSTER_PASSIVE_SKILL_ID;
    public uint NAME;
    public uint PROCESS_INFO; // process list
    public uint crc32;
}
