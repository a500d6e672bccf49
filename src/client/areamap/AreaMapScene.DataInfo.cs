/*
 * Gathers the master rows of one world, or of all worlds, into a DataInfo for the scene to build
 * from. PrepareData works downwards: lands choose the areas, areas the dungeons, and dungeons the
 * quests. The area and quest lists are chosen by place alone, while the "validity" lists also ask
 * the switches through IsOn. The result is a snapshot: switches that change later don't alter its
 * lists.
 */
using Tessary.Master;
using Tessary.UI.EventDungeon;

namespace Tessary.Scene;

public sealed partial class AreaMapScene
{
    /// <summary>The master rows of a world. The "validity" lists hold what the player has unlocked.</summary>
    public sealed class DataInfo
    {
        public List<AreaMst> areaMstArray = [];
        /// <summary>
        /// Holds quests whatever their switches say, so readers have to ask these themselves, as
        /// HasStoryLeft does.
        /// </summary>
        public List<QuestMst> questMstArray = [];
        /// <summary>
        /// Dungeons of the event area are left out, even when they are unlocked.
        /// </summary>
        public List<DungeonMst> validityDungeonMst = [];
        public List<SoulSpotMst> validitySoulSpotMst = [];
        /// <summary>
        /// Chosen by switches alone, with no look at the world.
        /// </summary>
        public List<AreaTreasureMst> validityTreasureMst = [];
        public List<AreaObjectMst> validityObjectMst = [];
        public List<AreaFacilityMst> validityFacilityMst = [];
        public List<GoldMineMst> validityGoldMineMst = [];

        /// <summary>
        /// True while some story quest is unlocked and not yet completed. A quest with no
        /// completion switches counts as completed, since an empty list is on, and so never keeps
        /// this true.
        /// </summary>
        public bool HasStoryLeft => questMstArray.Exists(static quest =>
            quest.QUEST_CATEGORY == (int)QuestCategory.QuestCategoryStory
            && IsOn(quest.SWITCH_NEEDValue())
            && !IsOn(quest.SWITCH_COMPValue()));
    }

    /// <param name="worldID">0 for all worlds.</param>
    public static DataInfo PrepareData(int worldID)
    {
        // For world 0 this list plays no part, as the tests below pass before they look at it.
        var lands = MasterUtil.GetLandMstAccessor().Where(land => land.WORLD_ID == worldID).ToList();
        var areas = MasterUtil.GetAreaMapAccessor()
            .Where(area => worldID == 0 || lands.Exists(land => land.LAND_ID == area.LAND_ID)).ToList();
        // Serves only to choose the quests. Neither switches nor the event area are tested, so
        // quests of locked dungeons get into the list too.
        var dungeons = MasterUtil.GetDungeonMstAccessor().Where(dungeon => IsHere(dungeon.AREA_ID)).ToList();
        return new DataInfo
        {
            areaMstArray = areas,
            questMstArray = MasterUtil.GetQuestMstList().FindAll(
                quest => worldID == 0 || dungeons.Exists(dungeon => dungeon.DUNGEON_ID == quest.DUNGEON_ID)),
            validityDungeonMst = Rows(MasterUtil.GetDungeonMstAccessor(), (row, texts) =>
                row.AREA_ID != UIEventDungeonConst.EventAreaId && IsOpen(row.AREA_ID, row.SWITCH_NEEDValue(texts))),
            validitySoulSpotMst = Rows(MasterUtil.GetSoulSpotMstAccessor(),
                (row, texts) => IsOpen(row.AREA_ID, row.SWITCH_NEEDValue(texts))),
            validityObjectMst = Rows(MasterUtil.GetAreaObjectMstAccessor(),
                (row, texts) => IsOpen(row.AREA_ID, row.SWITCH_NEEDValue(texts))),
            validityFacilityMst = Rows(MasterUtil.GetAreaFacilityMstAccessor(),
                (row, texts) => IsOpen(row.AREA_ID, row.SWITCH_NEEDValue(texts))),
            validityGoldMineMst = Rows(MasterUtil.GetGoldMineMstAccessor(),
                (row, texts) => IsOpen(row.AREA_ID, row.SWITCH_NEEDValue(texts))),
            validityTreasureMst = Rows(MasterUtil.GetAreaTreasureMstAccessor(),
                static (row, texts) => IsOn(row.SWITCH_NEEDValue(texts))),
        };

        bool IsHere(int areaId) => worldID == 0 || areas.Exists(area => area.AREA_ID == areaId);

        bool IsOpen(int areaId, string? need) => IsHere(areaId) && IsOn(need);

        // The rows are unmanaged and can't hold strings themselves, so the table goes along for
        // the test to read a row's switches from.
        static List<T> Rows<T>(Accessor<T> table, Func<T, Accessor<T>, bool> counts) where T : unmanaged =>
            [.. table.Where(row => counts(row, table))];
    }

    /// <summary>All of the switches; none at all count as on.</summary>
    static bool IsOn(string? switches) => Store.IsSwitch(switches, true);
}
