/*
 * Unit level bonuses by id; TEAM_EXP is marked unused.
 */
namespace Tessary.Master;

[Table]
public partial struct UnitLvBonusMst
{
    [Key] public int UNIT_LV_BONUS_ID;
    [Unused] public uint TEAM_EXP;
    public uint crc32;
}
