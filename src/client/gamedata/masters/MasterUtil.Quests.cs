using Tessary.Master;
using static Tessary.Master.MasterConst;
using QuestPhaseMst = Tessary.Master.QuestPhaseMst;

namespace Tessary.Util;

public static partial class MasterUtil
{
    public static Accessor<QuestMst> GetQuestMstAccessor() => Table<QuestMst>(QuestMstCrc32);
    public static QuestMst GetQuestMst(int questID) => RowOf(GetQuestMstAccessor(), questID);
    public static List<QuestMst> GetQuestMstList() => ListOf(GetQuestMstAccessor());

    public static Accessor<QuestExplainMst> GetQuestExplainMstAccessor() =>
        Table<QuestExplainMst>(QuestExplainMstCrc32);
    public static QuestExplainMst GetQuestExplainMst(int questID) => RowOf(GetQuestExplainMstAccessor(), questID);

    public static Accessor<QuestMissionMst> GetQuestMissionMstAccessor() =>
        Table<QuestMissionMst>(QuestMissionMstCrc32);
    public static List<QuestMissionMst> GetQuestMissionMstList(int questID) => GetSomeoneMstList(
        questID, QuestMissionMstCrc32, GetQuestMissionMstAccessor,
        GetQuestMissionMstPrimaryID, GetQuestMissionMstSecondaryID);
    public static int GetQuestMissionMstPrimaryID(QuestMissionMst row) => row.QUEST_ID;
    public static int GetQuestMissionMstSecondaryID(QuestMissionMst row) => row.MISSION_NO;

    public static Accessor<QuestPhaseMst> GetQuestPhaseMstAccessor() => Table<QuestPhaseMst>(QuestPhaseMstCrc32);
    public static QuestPhaseMst GetQuestPhaseMst(int phaseGroup, int phaseNo) =>
        RowOf(GetQuestPhaseMstAccessor(), phaseGroup, phaseNo);
    public static List<QuestPhaseMst> GetQuestPhaseMstList(int questID) => GetSomeoneMstList(
        GetQuestMst(questID).QUEST_PHASE_GROUP_ID, QuestPhaseMstCrc32, GetQuestPhaseMstAccessor,
        GetQuestPhaseMstPrimaryID, GetQuestPhaseMstSecondaryID);
    public static int GetQuestPhaseMstPrimaryID(QuestPhaseMst row) => row.QUEST_PHASE_GROUP_ID;
    public static int GetQuestPhaseMstSecondaryID(QuestPhaseMst row) => row.PHASE_NO;

    public static Accessor<AdventureMst> GetAdventureMstAccessor() => Table<AdventureMst>(AdventureMstCrc32);
    public static AdventureMst GetAdventureMst(int adventureID) => RowOf(GetAdventureMstAccessor(), adventureID);

    public static Accessor<WorldMst> GetWorldMstAccessor() => Table<WorldMst>(WorldMstCrc32);
    public static WorldMst GetWorldMst(int worldId) => RowOf(GetWorldMstAccessor(), worldId);

    public static Accessor<LandMst> GetLandMstAccessor() => Table<LandMst>(LandMstCrc32);

    public static Accessor<AreaMst> GetAreaMapAccessor() => Table<AreaMst>(AreaMstCrc32);
    public static AreaMst GetAreaMapMst(int areaId) => RowOf(GetAreaMapAccessor(), areaId);

    public static Accessor<AreaObjectMst> GetAreaObjectMstAccessor() => Table<AreaObjectMst>(AreaObjectMstCrc32);

    public static Accessor<AreaTreasureMst> GetAreaTreasureMstAccessor() =>
        Table<AreaTreasureMst>(AreaTreasureMstCrc32);
    public static List<AreaTreasureMst> GetAreaTreasureMstList() => ListOf(GetAreaTreasureMstAccessor());

    public static Accessor<AreaFacilityMst> GetAreaFacilityMstAccessor() =>
        Table<AreaFacilityMst>(AreaFacilityMstCrc32);
    public static AreaFacilityMst GetAreaFacilityMst(int id) => RowOf(GetAreaFacilityMstAccessor(), id);

    public static Accessor<AreaFacilityExplainMst> GetAreaFacilityExplainMstAccessor() =>
        Table<AreaFacilityExplainMst>(AreaFacilityExplainMstCrc32);
    public static AreaFacilityExplainMst GetAreaFacilitytExplainMst(int id) =>
        RowOf(GetAreaFacilityExplainMstAccessor(), id);

    public static Accessor<DungeonMst> GetDungeonMstAccessor() => Table<DungeonMst>(DungeonMstCrc32);
    public static DungeonMst GetDungeonMst(int dungeonID) => RowOf(GetDungeonMstAccessor(), dungeonID);

    public static Accessor<SoulSpotMst> GetSoulSpotMstAccessor() => Table<SoulSpotMst>(SoulSpotMstCrc32);
    public static SoulSpotMst GetSoulSpotMst(int id) => RowOf(GetSoulSpotMstAccessor(), id);

    public static Accessor<SoulSpotLvMst> GetSoulSpotLvMstAccessor() => Table<SoulSpotLvMst>(SoulSpotLvMstCrc32);
    public static SoulSpotLvMst GetSoulSpotLvMst(int soulSpotID, int level) =>
        RowOf(GetSoulSpotLvMstAccessor(), soulSpotID, level);

    public static Accessor<GoldMineMst> GetGoldMineMstAccessor() => Table<GoldMineMst>(GoldMineMstCrc32);
    public static GoldMineMst GetGoldMineMst(int id) => RowOf(GetGoldMineMstAccessor(), id);

    public static Accessor<GoldMineLvMst> GetGoldMineLvMstAccessor() => Table<GoldMineLvMst>(GoldMineLvMstCrc32);
    public static GoldMineLvMst GetGoldMineLvMst(int goldMineId, int level) =>
        RowOf(GetGoldMineLvMstAccessor(), goldMineId, level);

    public static Accessor<ConquerQuestMst> GetConquestMstAccessor() => Table<ConquerQuestMst>(ConquerQuestMstCrc32);
    public static ConquerQuestMst GetConquestMst(int conquestId) => RowOf(GetConquestMstAccessor(), conquestId);
    public static List<ConquerQuestMst> GetConquestMstList() => ListOf(GetConquestMstAccessor());

    public static Accessor<ConquerTimeMst> GetConquerTimeMstAccessor() => Table<ConquerTimeMst>(ConquerTimeMstCrc32);
    public static ConquerTimeMst GetConquerTimeMst(int conquerTimeId) =>
        RowOf(GetConquerTimeMstAccessor(), conquerTimeId);
    public static List<ConquerTimeMst> GetConquerTimeMstList() => ListOf(GetConquerTimeMstAccessor());
}
