namespace Tessary.Data;

/// <summary>What the player owns besides units, each kind by its ids.</summary>
public class UserItem
{
    public Dictionary<int, ArkInfo> ArkInfoList = [];
    public Dictionary<int, BeastInfo> BeastInfoList = [];
    public Dictionary<int, ItemEquipInfo> ItemEquipInfoList = [];
    public Dictionary<int, ItemFollowInfo> ItemFollowInfoList = [];
    public Dictionary<int, ItemImportantInfo> ItemImportantInfoList = [];
    public Dictionary<int, ItemMaterialInfo> ItemMaterialInfoList = [];
    public Dictionary<int, ItemUnitSoulInfo> ItemUnitSoulInfoList = [];
    public SoulInfo SoulInfo;
    public Dictionary<int, SoulSpotInfo> SoulSpotInfoList = [];
    public Dictionary<int, GoldMineInfo> GoldMineInfoList = [];
}
