/*
 * Collects the player's belongings in dictionaries keyed by id, with soul amounts in one plain
 * field. The dictionaries start empty, so they can be filled at once. Their values are structs:
 * reading one gives a copy, and a change lasts only once the copy is stored back under its id.
 */
namespace Tessary.Data;

/// <summary>What the player owns besides units, each kind by its ids.</summary>
public class UserItem
{
    /// <summary>
    /// Indexing with an id that is not there throws; TryGetValue returns false and a blank record
    /// instead.
    /// </summary>
    public Dictionary<int, ArkInfo> ArkInfoList = [];
    public Dictionary<int, BeastInfo> BeastInfoList = [];
    public Dictionary<int, ItemEquipInfo> ItemEquipInfoList = [];
    public Dictionary<int, ItemFollowInfo> ItemFollowInfoList = [];
    public Dictionary<int, ItemImportantInfo> ItemImportantInfoList = [];
    public Dictionary<int, ItemMaterialInfo> ItemMaterialInfoList = [];
    public Dictionary<int, ItemUnitSoulInfo> ItemUnitSoulInfoList = [];
    /// <summary>
    /// Not a dictionary, since there is one record for both colours; its amounts start at 0.
    /// </summary>
    public SoulInfo SoulInfo;
    public Dictionary<int, SoulSpotInfo> SoulSpotInfoList = [];
    public Dictionary<int, GoldMineInfo> GoldMineInfoList = [];
}

public struct ItemImportantInfo
{
    public int ItemImportantID;
    public int Possession;
    /// <summary>1 until the player has seen it.</summary>
    public int NewRecord;
}

/// <summary>
/// Possession and TotalPossession are separate counts, so update both when souls arrive.
/// </summary>
public struct ItemUnitSoulInfo
{
    public int ItemUnitSoulID;
    public int Possession;
    /// <summary>All ever received.</summary>
    public int TotalPossession;
}

public struct ItemFollowInfo
{
    public int ItemFollowID;
    public int Possession;
}

public struct ItemEquipInfo
{
    public int ItemEquipID;
    public int Possession;
    /// <summary>1 until the player has seen it.</summary>
    public int NewRecord;
}

public struct GoldMineInfo
{
    public int GoldMineID;
    public int Lv;
    /// <summary>UTC.</summary>
    public DateTime LastRetrieveTime;
}

public struct SoulSpotInfo
{
    public int SoulSpotID;
    public int Lv;
    /// <summary>UTC.</summary>
    public DateTime LastRetrieveTime;
    public int StealSoul;
}

public struct BeastInfo
{
    public int BeastID;
    public int Lv;
}

public struct SoulInfo
{
    public int Blue;
    public int BlueTankLv;
    public int Red;
    public int RedTankLv;
}

public struct ArkInfo
{
    public int ArkID;
    public int Lv;
    public int Purity;
    public long CreateDate;
    public string? skillLvInfo;
    public int NewRecord;
}
