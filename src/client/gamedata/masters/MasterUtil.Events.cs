using Tessary.Master;
using static Tessary.Master.MasterConst;

namespace Tessary.Util;

public static partial class MasterUtil
{
    public static Accessor<ArenaSettingMst> GetArenaSettingMstAccessor() =>
        Table<ArenaSettingMst>(ArenaSettingMstCrc32);
    public static ArenaSettingMst GetArenaSettingMst(int leagueId) => RowOf(GetArenaSettingMstAccessor(), leagueId);

    public static Accessor<ArenaLeagueMst> GetArenaLeagueMstAccessor() => Table<ArenaLeagueMst>(ArenaLeagueMstCrc32);
    public static ArenaLeagueMst GetArenaLeagueMst(int leagueId) => RowOf(GetArenaLeagueMstAccessor(), leagueId);

    /// <summary>Empty for a league that does not exist.</summary>
    public static string GetArenaLeagueName(int leagueId)
    {
        var league = GetArenaLeagueMst(leagueId);
        return league.ARENA_LEAGUE_ID == leagueId ? league.NAMEValue(GetArenaLeagueMstAccessor()) ?? "" : "";
    }

    public static Accessor<ArenaDailyBonusMst> GetArenaDailyBonusMstAccessor() =>
        Table<ArenaDailyBonusMst>(ArenaDailyBonusMstCrc32);
    public static ArenaDailyBonusMst GetArenaDailyBonusMst(int dailyBonusId) =>
        RowOf(GetArenaDailyBonusMstAccessor(), dailyBonusId);
    public static List<ArenaDailyBonusMst> GetArenaDailyBonusMstList(int id) =>
        ListOf(GetArenaDailyBonusMstAccessor(), id, row => row.ARENA_LEAGUE_ID);

    public static Accessor<LimitedEventMst> GetLimitedEventMstAccessor() =>
        Table<LimitedEventMst>(LimitedEventMstCrc32);
    public static LimitedEventMst GetLimitedEventMst(int id) => RowOf(GetLimitedEventMstAccessor(), id);

    public static Accessor<LimitedEventDungeonMst> GetLimitedEventDungeonMstAccessor() =>
        Table<LimitedEventDungeonMst>(LimitedEventDungeonMstCrc32);
    public static List<LimitedEventDungeonMst> GetLimitedEventDungeonMstList(int eventId) =>
        ListOf(GetLimitedEventDungeonMstAccessor(), eventId, row => row.EVENT_ID);

    public static Accessor<LimitedEventQuestMst> GetLimitedEventQuestMstAccessor() =>
        Table<LimitedEventQuestMst>(LimitedEventQuestMstCrc32);

    /// <summary>A quest may belong to several events: the first of them.</summary>
    public static LimitedEventQuestMst GetLimitedEventQuestMst(int questId)
    {
        var accessor = GetLimitedEventQuestMstAccessor();
        for (var i = 0; i < accessor.NumOfRows; i++)
        {
            accessor.GetRow(i, out var row);
            if (row.QUEST_ID == questId) return row;
        }
        return accessor.Zero;
    }

    public static List<LimitedEventQuestMst> GetLimitedEventQuestMstList(int eventId) =>
        ListOf(GetLimitedEventQuestMstAccessor(), eventId, row => row.EVENT_ID);

    public static Accessor<LimitedEventCumurativeRewardMst> GetLimitedEventCumurativeRewardMstAccessor() =>
        Table<LimitedEventCumurativeRewardMst>(LimitedEventCumurativeRewardMstCrc32);
    public static LimitedEventCumurativeRewardMst GetLimitedEventCumurativeRewardMst(int eventRewardId) =>
        RowOf(GetLimitedEventCumurativeRewardMstAccessor(), eventRewardId);
    public static List<LimitedEventCumurativeRewardMst> GetLimitedEventCumurativeRewardMstList() =>
        ListOf(GetLimitedEventCumurativeRewardMstAccessor());
    public static List<LimitedEventCumurativeRewardMst> GetLimitedEventCumurativeRewardMstList(int eventId) =>
        ListOf(GetLimitedEventCumurativeRewardMstAccessor(), eventId, row => row.EVENT_ID);

    public static Accessor<LimitedEventBoostMst> GetLimitedEventBoostMstAccessor() =>
        Table<LimitedEventBoostMst>(LimitedEventBoostMstCrc32);
    public static List<LimitedEventBoostMst> GetLimitedEventBoostMstList() => ListOf(GetLimitedEventBoostMstAccessor());

    /// <summary>The row of an event that boosts one item.</summary>
    /// <exception cref="FormatException">The event has a row that does not tell what it boosts.</exception>
    public static bool GetLimitedEventBoostMst(int eventId, CmnItemType type, int id, out LimitedEventBoostMst mst)
    {
        var accessor = GetLimitedEventBoostMstAccessor();
        foreach (var row in ListOf(accessor, eventId, row => row.EVENT_ID))
        {
            if (row.BOOST_INFOValue(accessor)?.Split(UtilityConst.Colon) is not [var kind, var item, ..])
                throw new FormatException($"Boost {row.EVENT_BOOST_ID} of event {eventId} names no item.");
            if (int.Parse(kind) != (int)type || int.Parse(item) != id) continue;
            mst = row;
            return true;
        }
        mst = accessor.Zero;
        return false;
    }

    public static Accessor<MissionMst> GetMissionMstAccessor() => Table<MissionMst>(MissionMstCrc32);
    public static List<MissionMst> GetMissionMstList() => ListOf(GetMissionMstAccessor());

    public static Accessor<EventMissionMst> GetEventMissionMstsAccessor() =>
        Table<EventMissionMst>(EventMissionMstCrc32);
    public static List<EventMissionMst> GetEventMissionMstList() => ListOf(GetEventMissionMstsAccessor());

    public static Accessor<EventMissionGroupMst> GetEventMissionGrouopMstsAccessor() =>
        Table<EventMissionGroupMst>(EventMissionGroupMstCrc32);
    public static List<EventMissionGroupMst> GetEventMissionGroupMstList() =>
        ListOf(GetEventMissionGrouopMstsAccessor());

    public static Accessor<ChallengeMst> GetChallengeMstsAccessor() => Table<ChallengeMst>(ChallengeMstCrc32);
    public static List<ChallengeMst> GetChallengeMstsList() => ListOf(GetChallengeMstsAccessor());

    public static Accessor<ChallengeDetailMst> GetChallengeDetailMstsAccessor() =>
        Table<ChallengeDetailMst>(ChallengeDetailMstCrc32);
    public static List<ChallengeDetailMst> GetChallengeDetailMstList() => ListOf(GetChallengeDetailMstsAccessor());

    public static Accessor<LoginBonusMst> GetLoginBonusMstAccessor() => Table<LoginBonusMst>(LoginBonusMstCrc32);
    public static bool TryGetLoginBonusMst(out LoginBonusMst outData, int id) =>
        GetMst(GetLoginBonusMstAccessor(), id, out outData);

    public static Accessor<LoginBonusDetailMst> GetLoginBonusDetailMstAccessor() =>
        Table<LoginBonusDetailMst>(LoginBonusDetailMstCrc32);
    public static List<LoginBonusDetailMst> GetLoginBonusDetailMstList() => ListOf(GetLoginBonusDetailMstAccessor());

    public static Accessor<MailMessageMst> GetMailMessageMstAccessor() => Table<MailMessageMst>(MailMessageMstCrc32);
    public static MailMessageMst GetMailMessageMst(int id) => RowOf(GetMailMessageMstAccessor(), id);
    public static bool TryGetMailMessageMst(out MailMessageMst mst, int id) =>
        GetMst(GetMailMessageMstAccessor(), id, out mst);

    public static Accessor<BannerMst> GetBannerMstAccessor() => Table<BannerMst>(BannerMstCrc32);
    public static BannerMst GetBannerMst(int bannerId) => RowOf(GetBannerMstAccessor(), bannerId);
    public static List<BannerMst> GetBannerMstList() => ListOf(GetBannerMstAccessor());

    public static Accessor<OrbMst> GetOrbMstAccessor() => Table<OrbMst>(OrbMstCrc32);
    public static OrbMst GetOrbMst(int orbID) => RowOf(GetOrbMstAccessor(), orbID);

    /// <summary>The first orb of the type; the last of all orbs when none is.</summary>
    public static OrbMst GetOrbMst(OrbManager.OrbType type)
    {
        var accessor = GetOrbMstAccessor();
        var row = accessor.Zero;
        for (var i = 0; i < accessor.NumOfRows; i++)
        {
            accessor.GetRow(i, out row);
            if (row.ORB_TYPE == (int)type) break;
        }
        return row;
    }
}
