/*
 * Holds the passive skills that MonsterMst names, with the processes they run.
 */
namespace Tessary.Master;

[Table]
public partial struct MonsterPassiveSkillMst
{
    [Key] public int MONSTER_PASSIVE_SKILL_ID;
    [Note] public uint NAME;
    [Processes] public uint PROCESS_INFO;
    public uint crc32;
}
