using Tessary.Master;

namespace Tessary.Util;

public static partial class MasterUtil
{
    /// <summary>Empty for a league that does not exist.</summary>
    public static string GetArenaLeagueName(int leagueId)
    {
        var league = GetArenaLeagueMst(leagueId);
        return league.ARENA_LEAGUE_ID == leagueId ? league.NAMEValue(GetArenaLeagueMstAccessor()) ?? "" : "";
    }

    public static List<ArenaDailyBonusMst> GetArenaDailyBonusMstList(int id) =>
        ListOf(GetArenaDailyBonusMstAccessor(), id, row => row.ARENA_LEAGUE_ID);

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

    public static List<LimitedEventCumurativeRewardMst> GetLimitedEventCumurativeRewardMstList(int eventId) =>
        ListOf(GetLimitedEventCumurativeRewardMstAccessor(), eventId, row => row.EVENT_ID);

    /// <summary>The row of an event that boosts one item; one that names no item is passed over.</summary>
    public static bool GetLimitedEventBoostMst(int eventId, CmnItemType type, int id, out LimitedEventBoostMst mst)
    {
        var accessor = GetLimitedEventBoostMstAccessor();
        foreach (var row in ListOf(accessor, eventId, row => row.EVENT_ID))
        {
            var boosted = new PackedText(row.BOOST_INFOValue(accessor));
            if (!boosted.TryNumber(0, out var kind) || !boosted.TryNumber(1, out var item))
                Log.Once($"Boost {row.EVENT_BOOST_ID} of event {eventId} is left out: it names no item.");
            else if (kind == (int)type && item == id)
            {
                mst = row;
                return true;
            }
        }
        mst = accessor.Zero;
        return false;
    }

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
