/*
 * Item reward of a facility for collecting COLLECT_CNT treasures.
 */
namespace Tessary.Master;

[Table]
public partial struct TreasureHouseRewardMst
{
    [Key] public int TREASURE_HOUSE_REWARD_ID;
    [Text] public uint NAME;
    [Row<AreaFacilityMst>] public int AREA_FACILITY_ID;
    [Number] public int DISPORDER;
    /// <summary>
    /// At least 1, so no reward is due while nothing has been collected.
    /// </summary>
    [Number(1)] public int COLLECT_CNT;
    [Item] public uint REWARD;
    [Switches] public uint SWITCH_NEED;
    [Switches] public uint SWITCH_COMP;
    public uint crc32;
}
