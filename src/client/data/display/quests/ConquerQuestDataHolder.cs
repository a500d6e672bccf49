/*
 * Keeps one entry per conquer quest, made when it is first asked for. GetData fills the fixed part
 * from the master row once and afterwards returns the same object, while UpdateData sets what
 * depends on the player, for a new entry and as the callback given to KeepUpToDate. GetDataList
 * goes through GetData too, so lists share these objects.
 */
using Tessary.Master;

namespace Tessary.UI.Data;

public class ConquerQuestDataHolder : DataHolder<UIConquerQuestData>
{
    static ConquerQuestDataHolder() => KeepUpToDate(UpdateData);

    /// <summary>In the order of the list.</summary>
    public static UIConquerQuestData[] GetDataList() =>
    [
        .. from row in MasterUtil.GetConquestMstAccessor() orderby row.SORT_INDEX select GetData(row.CONQUER_QUEST_ID),
    ];

    public static UIConquerQuestData GetData(int conquerQuestId)
    {
        DataHolders.Follow();
        if (datas.TryGetValue(conquerQuestId, out var quest)) return quest;
        var row = MasterUtil.GetConquestMst(conquerQuestId);
        quest = datas[conquerQuestId] = new()
        {
            ConquerQuestId = conquerQuestId,
            Index = row.SORT_INDEX,
            Name = row.NAMEValue(),
            Description = row.DESCRIPTIONValue(),
            DungeonId = row.DUNGEON_ID,
            ReleaseCostInfo = new(row.COST_INFOValue()),
        };
        UpdateData(quest);
        return quest;
    }

    static void UpdateData(UIConquerQuestData quest)
    {
        // Without an entry for the player, info is the default, so both ids become 0 and IsOut is
        // false.
        quest.IsRelease =
            DataManager.Instance.UserConquerQuestInfoList.TryGetValue(quest.ConquerQuestId, out var info);
        quest.UnitDressId = info.UnitDressId;
        quest.ConquerTimeId = info.ConquerTimeId;
        quest.UnitData = null;
        // A time that can't be read becomes the present, so a quest with a unit on it counts as
        // over at once.
        quest.ConquerCleartime = DateTime.TryParse(info.ConquerCleartime, CultureInfo.InvariantCulture, out var cleared)
            ? cleared
            : ConnectHost.Current.GetNowJST();
        if (info.UnitDressId != 0) UnitDataHolder.TryGetUnitDataByDressID(out quest.UnitData, info.UnitDressId, false);
    }
}
