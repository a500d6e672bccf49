namespace Tessary.UI.Data;

/// <summary>A conquer quest, on which a unit goes alone for some time.</summary>
public class UIConquerQuestData : UIData
{
    public int ConquerQuestId;
    /// <summary>Its place in lists.</summary>
    public int Index;
    public string? Name;
    public string? Description;
    public int DungeonId;
    public ReleaseCostInfo ReleaseCostInfo;
    /// <summary>The player has opened it.</summary>
    public bool IsRelease;
    /// <summary>The outfit that is on it; 0 for none.</summary>
    public int UnitDressId;
    public int ConquerTimeId;
    /// <summary>When the unit comes back, in Japan.</summary>
    public DateTime ConquerCleartime;
    public UIUnitData? UnitData;

    public int NowDressId => UnitData?.nowDressID ?? 0;
    public bool IsOut => UnitDressId > 0 && ConquerTimeId > 0;
    /// <summary>Its reward waits.</summary>
    public bool IsOver => IsOut && ConquerCleartime <= ConnectHost.Current.GetNowJST();
    public ItemUtil.ItemInfo Reward => RewardOf(UnitDressId, ConquerTimeId);

    public static ItemUtil.ItemInfo RewardOf(int unitDressId, int conquerTimeId)
    {
        var item = new PackedText(MasterUtil.GetUnitDressMst(unitDressId)
            .CONQUER_QUEST_REWARD_INFOValue());
        return new((CmnItemType)item.Number(0), item.Number(1),
            MasterUtil.GetConquerTimeMst(conquerTimeId).REWARD_UNIT_SOUL_NUM);
    }
}
