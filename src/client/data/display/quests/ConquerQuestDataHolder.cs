using Tessary.Master;

namespace Tessary.UI.Data;

public class ConquerQuestDataHolder : DataHolder<UIConquerQuestData>
{
    /// <summary>Reads all of them anew.</summary>
    public static void InitAllData()
    {
        var accessor = MasterUtil.GetConquestMstAccessor();
        foreach (var row in accessor)
            datas[row.CONQUER_QUEST_ID] = ConvertToUiData(row, accessor);
    }

    public static UIConquerQuestData ConvertToUiData(ConquerQuestMst mst, Accessor<ConquerQuestMst> mstAcc)
    {
        var quest = new UIConquerQuestData
        {
            ConquerQuestId = mst.CONQUER_QUEST_ID,
            Index = mst.SORT_INDEX,
            Name = mst.NAMEValue(mstAcc),
            Description = mst.DESCRIPTIONValue(mstAcc),
            DungeonId = mst.DUNGEON_ID,
            ReleaseCostInfo = new(mst.COST_INFOValue(mstAcc)),
            ConquerCleartime = ConnectHost.Current.GetNowJST(),
        };
        if (!DataManager.Instance.UserConquerQuestInfoList.TryGetValue(mst.CONQUER_QUEST_ID, out var info))
            return quest;
        (quest.IsRelease, quest.UnitDressId, quest.ConquerTimeId) = (true, info.UnitDressId, info.ConquerTimeId);
        if (DateTime.TryParse(info.ConquerCleartime, CultureInfo.InvariantCulture, out var cleared))
            quest.ConquerCleartime = cleared;
        if (info.UnitDressId != 0
            && !UnitDataHolder.TryGetUnitDataByDressID(out quest.UnitData, info.UnitDressId, false))
        {
            UnitDataHolder.InitAllUnits();
            UnitDataHolder.TryGetUnitDataByDressID(out quest.UnitData, info.UnitDressId, false);
        }
        return quest;
    }

    /// <summary>In the order of the list.</summary>
    public static UIConquerQuestData[] GetDataList() => [.. datas.Values.OrderBy(static quest => quest.Index)];

    public static UIConquerQuestData? GetData(int conquerQuestId) => datas.GetValueOrDefault(conquerQuestId);
}
