/*
 * Holds the player's units and items, and tracks which outfits were given another character.
 * ChangeUnitDressCharacter notes or withdraws such a change, and IsChangeDressCharacter tells
 * whether one is left. The soul spot and gold mine lookups read UserItem, which InitializeUnits
 * creates.
 */
namespace Tessary.Data;

public sealed partial class DataManager
{
    /// <summary>Another character for an outfit, not yet sent.</summary>
    public record struct ChangeUnitDressCharacterInfo(int unitDressID, int prevCharacterIDX, int newCharacterIDX);

    public UserUnit UserUnit;
    public UserItem UserItem;
    public List<OpeArk> OpeArkList;
    public List<OpeUnit> OpeUnitList;
    public List<OpeItemSell> OpeItemSellList;
    public List<OpeQuiz> OpeQuizList;
    /// <summary>Items over the possession limit of which the player has not been told.</summary>
    public List<ItemOverflowInfo> ItemOverflowInfoList;
    public readonly Dictionary<int, ChangeUnitDressCharacterInfo> changeUnitDressCharacterInfoDict = [];

    public bool IsChangeDressCharacter => changeUnitDressCharacterInfoDict.Count > 0;

    /// <summary>
    /// An outfit's first change is kept with the character it had before, and going back to that
    /// one withdraws it: 2 to 5 adds an entry, 5 to 2 removes it. Mind the order: newCharacterIDX
    /// comes before prevCharacterIDX here, but after it in the record.
    /// </summary>
    public void ChangeUnitDressCharacter(int unitDressID, int newCharacterIDX, int prevCharacterIDX)
    {
        if (!changeUnitDressCharacterInfoDict.TryGetValue(unitDressID, out var change))
            changeUnitDressCharacterInfoDict.Add(unitDressID, new(unitDressID, prevCharacterIDX, newCharacterIDX));
        else if (newCharacterIDX == change.prevCharacterIDX) changeUnitDressCharacterInfoDict.Remove(unitDressID);
    }

    /// <summary>The player's soul spot; false and a blank record when it isn't open.</summary>
    public bool FindSoulSpot(int soulSpotId, out SoulSpotInfo soulSpot) =>
        UserItem.SoulSpotInfoList.TryGetValue(soulSpotId, out soulSpot);

    public bool FindGoldMine(int goldMineId, out GoldMineInfo goldMine) =>
        UserItem.GoldMineInfoList.TryGetValue(goldMineId, out goldMine);

    void InitializeUnits()
    {
        UserUnit = new();
        UserItem = new();
        OpeArkList = [];
        OpeUnitList = [];
        OpeItemSellList = [];
        OpeQuizList = [];
        ItemOverflowInfoList = [];
        // The field is readonly, so the same dictionary is emptied, and whoever holds it sees
        // that.
        changeUnitDressCharacterInfoDict.Clear();
    }
}
