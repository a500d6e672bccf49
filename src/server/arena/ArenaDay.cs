using Vantrel.Server.Home;

namespace Vantrel.Server.Arena;

/// <summary>What the player has won today.</summary>
static class ArenaDay
{
    const int MostWins = 5;
    const string PointsPerStar = "ATK_ARENA_POINT", PointLimit = "DAILY_ATK_ARENA_POINT_LIMIT";

    /// <summary>Begins the day anew when the player has attacked nobody on it.</summary>
    public static void Begin(Exchange exchange)
    {
        var player = exchange.Player;
        var bonuses = exchange.Rules.All<ArenaDailyBonusMst>();
        var league = player.Arena.Value.arena_league_id;
        var bonus = bonuses.FirstOrDefault(bonus => bonus.ARENA_LEAGUE_ID == league);
        var isToday = player.ArenaLogs.All.Exists(battle =>
            battle.BattleMode == ArenaBattleLogBattleMode.Attack && exchange.Time.IsToday(battle.BattleTime));
        if (bonus.ARENA_DAILY_BONUS_ID == 0 || (isToday && player.ArenaBonuses.Count > 0)) return;
        Mailbox.SendUnfetched(exchange,
            from day in player.ArenaBonuses
            where IsDue(day)
            join former in bonuses on day.ArenaDailyBonusId equals former.ARENA_DAILY_BONUS_ID
            select former.ARENA_DAILY_BONUS_REWARDValue(bonuses));
        player.ArenaBonuses.Clear();
        player.ArenaBonuses.Add(new UserArenaDailyBonusInfo { ArenaDailyBonusId = bonus.ARENA_DAILY_BONUS_ID });
    }

    /// <summary>Enough was won, and the bonus for it not fetched yet.</summary>
    public static bool IsDue(UserArenaDailyBonusInfo day) =>
        day.ArenaDailyWinPoint >= MostWins && day.ArenaDailyBonusAchieved != 1;

    /// <returns>The arena points that a win with so many stars brings.</returns>
    public static int CountWin(Exchange exchange, int stars)
    {
        var bonuses = exchange.Player.ArenaBonuses;
        if (bonuses.Count == 0) return 0;
        ref var today = ref bonuses[bonuses.First().ArenaDailyBonusId];
        var points = Math.Clamp(exchange.Rules.DefineArena(PointLimit) - today.ArenaDailyAtkPoint, 0,
            stars * exchange.Rules.DefineArena(PointsPerStar));
        today.ArenaDailyAtkPoint += points;
        today.ArenaDailyWinPoint = Math.Min(today.ArenaDailyWinPoint + 1, MostWins);
        return points;
    }
}
