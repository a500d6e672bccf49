namespace Tessary.Data;

public sealed partial class DataManager
{
    /// <summary>Another outfit for a unit, not yet sent.</summary>
    public record struct ChangeUnitInfo(int unitId, int prevDressId, int newDressId);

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
    public readonly List<ChangeUnitInfo> changeUnitInfo = [];
    public readonly Dictionary<int, ChangeUnitDressCharacterInfo> changeUnitDressCharacterInfoDict = [];

    public bool IsActualInfoChanged;
    /// <summary>One bit for each changed deck.</summary>
    public int DeckEditFlags;

    public bool IsChangeDress => changeUnitInfo.Count > 0;

    public bool IsChangeDressCharacter => changeUnitDressCharacterInfoDict.Count > 0;

    /// <summary>The unit changes, and the server is to be told; going back to the first outfit undoes it.</summary>
    public void ChangeUnitDress(int unitId, int newDressId, int prevDressId)
    {
        var units = UserUnit.PublicInfo.UnitInfoList;
        if (units.TryGetValue(unitId, out var unit)) units[unitId] = unit with { UnitDressID = newDressId };
        OnEdited();
        var index = changeUnitInfo.FindIndex(change => change.unitId == unitId);
        if (index < 0) changeUnitInfo.Add(new(unitId, prevDressId, newDressId));
        else if (newDressId == changeUnitInfo[index].prevDressId) changeUnitInfo.RemoveAt(index);
        else changeUnitInfo[index] = changeUnitInfo[index] with { newDressId = newDressId };
    }

    /// <summary>The server hasn't taken them: each unit wears again what it wears there.</summary>
    public void UndoUnitDressChanges()
    {
        var units = UserUnit.PublicInfo.UnitInfoList;
        foreach (var (unitId, prevDressId, _) in changeUnitInfo)
            if (units.TryGetValue(unitId, out var unit)) units[unitId] = unit with { UnitDressID = prevDressId };
        OnEdited();
    }

    public void ChangeUnitDressCharacter(int unitDressID, int newCharacterIDX, int prevCharacterIDX)
    {
        if (!changeUnitDressCharacterInfoDict.TryGetValue(unitDressID, out var change))
            changeUnitDressCharacterInfoDict.Add(unitDressID, new(unitDressID, prevCharacterIDX, newCharacterIDX));
        else if (newCharacterIDX == change.prevCharacterIDX) changeUnitDressCharacterInfoDict.Remove(unitDressID);
    }

    public bool CheckUnitDressSkillChanged()
    {
        foreach (var info in UserUnit.PublicInfo.UnitDressEquipInfoList.Values)
        {
            if (info.IsChangedSkill) return true;
        }
        return false;
    }

    public List<SkillEditParam> GetUnitDressSkillChangeList()
    {
        var changes = new List<SkillEditParam>();
        foreach (var info in UserUnit.PublicInfo.UnitDressEquipInfoList.Values)
        {
            if (info.IsChangedSkill)
                changes.Add(new()
                {
                    unitDressID = info.UnitDressID, passiveSkillInfo = info.PassiveSkillString,
                    magicInfo = info.MagicString,
                });
        }
        return changes;
    }

    public bool CheckUnitDressEquipmentChanged()
    {
        foreach (var info in UserUnit.PublicInfo.UnitDressEquipInfoList.Values)
        {
            if (info.IsChangedEquipment) return true;
        }
        return false;
    }

    public List<EquipEditParam> GetUnitDressEquipmentChangeList()
    {
        var changes = new List<EquipEditParam>();
        foreach (var info in UserUnit.PublicInfo.UnitDressEquipInfoList.Values)
        {
            if (info.IsChangedEquipment)
                changes.Add(new() { unitDressId = info.UnitDressID, equipInfo = info.EquipInfo });
        }
        return changes;
    }

    public void SaveDressInfo(UnitDressInfo dressInfo)
    {
        UserUnit.PublicInfo.UnitDressEquipInfoList[dressInfo.UnitDressID] = dressInfo.equipInfo;
        OnEdited();
    }

    /// <summary>Compares decks and deck choice with what the server knows, and notes what differs.</summary>
    public bool CheckDeckChanged()
    {
        IsActualInfoChanged = UserActualInfo != SavedUserActualInfo;
        DeckEditFlags = 0;
        var saved = CollectionsMarshal.AsSpan(UserUnit.SavedDeckInfoList);
        var edited = CollectionsMarshal.AsSpan(UserUnit.DeckInfoList);
        for (var i = 0; i < Math.Min(saved.Length, edited.Length); i++)
        {
            if (saved[i] != edited[i]) DeckEditFlags |= 1 << i;
        }
        return DeckEditFlags != 0 || IsActualInfoChanged;
    }

    /// <summary>Throws away what the player changed on the decks.</summary>
    public void ResetDeck()
    {
        UserActualInfo = SavedUserActualInfo;
        IsActualInfoChanged = false;
        DeckEditFlags = 0;
        UserUnit.DeckInfoList.Clear();
        UserUnit.DeckInfoList.AddRange(UserUnit.SavedDeckInfoList);
        OnEdited();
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
        changeUnitInfo.Clear();
        changeUnitDressCharacterInfoDict.Clear();
        (IsActualInfoChanged, DeckEditFlags) = (false, 0);
    }
}
