/*
 * Lists the dungeons of a limited event that a player can enter now. Each call reads the master
 * rows afresh, turns them into records with parsed dates, and then keeps those inside their time
 * that have a visible quest.
 */
using Tessary.Master;

namespace Tessary.UI.Data;

public static class LimitedEventDataHolder
{
    /// <summary>The event's dungeons that are open now and have something to show.</summary>
    public static List<UILimitedEventData> GetOpenDungeons(int eventId) =>
        MasterUtil.GetLimitedEventDungeonMstList(eventId).ConvertAll(Read).FindAll(
            static dungeon => UIConst.IsInsideTime(dungeon.startDate, dungeon.endDate)
                && HasVisibleQuest(dungeon.dungeonId));

    static UILimitedEventData Read(LimitedEventDungeonMst row)
    {
        // The dates are parsed before filtering, since the time check compares the record's values
        // and not the row's texts.
        UIConst.ConvertDateTime(row.STARTDATEValue(), out var start);
        UIConst.ConvertDateTime(row.ENDDATEValue(), out var end);
        return new()
        {
            id = row.DUNGEON_ID, eventId = row.EVENT_ID, dungeonId = row.DUNGEON_ID, startDate = start, endDate = end,
            bannerPath = row.ICON_PATHValue(),
        };
    }

    /// <summary>
    /// Goes through the quest rows up to the first match, so it runs only for dungeons that passed
    /// the time check.
    /// </summary>
    static bool HasVisibleQuest(int dungeonId)
    {
        var quests = MasterUtil.GetQuestMstAccessor();
        for (var i = 0; i < quests.NumOfRows; i++)
        {
            quests.GetRow(i, out var quest);
            // The condition's text is read through the accessor that supplied the row.
            if (quest.DUNGEON_ID == dungeonId && DataManager.Instance.IsSwitch(quest.SWITCH_NEEDValue(quests), true))
                return true;
        }
        return false;
    }
}
