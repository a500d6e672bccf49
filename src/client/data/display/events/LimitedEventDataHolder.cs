using Tessary.Master;

namespace Tessary.UI.Data;

/// <summary>The dungeons of limited events that the player can enter now.</summary>
public class LimitedEventDataHolder : DataHolder<UILimitedEventData>
{
    /// <param name="param">For the records that are made.</param>
    public record struct InitData(int eventId, IDisposable? param);

    public static void InitAllData(InitData data)
    {
        foreach (var row in MasterUtil.GetLimitedEventDungeonMstList(data.eventId))
            GetData(row, data.param);
    }

    /// <summary>A dungeon that is closed or has nothing to show is a new record each time.</summary>
    public static UILimitedEventData GetData(LimitedEventDungeonMst row, IDisposable? param = null)
    {
        if (!datas.TryGetValue(row.DUNGEON_ID, out var dungeon))
            dungeon = new() { id = row.DUNGEON_ID, limitedDungeonMst = row, param = param };
        if (dungeon.modified) UpdateData(dungeon);
        if (dungeon.isOpen && dungeon.isDispQuest) datas[row.DUNGEON_ID] = dungeon;
        else datas.Remove(row.DUNGEON_ID);
        return dungeon;
    }

    static void UpdateData(UILimitedEventData data)
    {
        var row = data.limitedDungeonMst;
        var texts = MasterUtil.GetLimitedEventDungeonMstAccessor();
        data.modified = false;
        (data.eventId, data.dungeonId) = (row.EVENT_ID, row.DUNGEON_ID);
        UIConst.ConvertDateTime(row.STARTDATEValue(texts), out data.startDate);
        UIConst.ConvertDateTime(row.ENDDATEValue(texts), out data.endDate);
        data.isOpen = UIConst.IsInsideTime(data.startDate, data.endDate);
        data.bannerPath = row.ICON_PATHValue(texts);
        data.isDispQuest = HasVisibleQuest(row.DUNGEON_ID);
    }

    static bool HasVisibleQuest(int dungeonId)
    {
        var quests = MasterUtil.GetQuestMstAccessor();
        for (var i = 0; i < quests.NumOfRows; i++)
        {
            quests.GetRow(i, out var quest);
            if (quest.DUNGEON_ID == dungeonId && DataManager.Instance.IsSwitch(quest.SWITCH_NEEDValue(quests), true))
                return true;
        }
        return false;
    }
}
