using Tessary.UI.Data;
using Vantrel.Server.Handlers;
using Vantrel.Server.Quests;

namespace Vantrel.Server.Arena;

/// <summary>
/// Once a day a rival tries the player's defence, unless it is shielded. That costs nothing and isn't recorded: it only
/// leaves a line in the log.
/// </summary>
static class Visits
{
    /// <summary>Levels by which the attackers must lead in all, for each star.</summary>
    const int LevelsPerStar = 10;

    public static void Receive(Exchange exchange)
    {
        var player = exchange.Player;
        var time = exchange.Time;
        var arena = player.Arena.Value;
        if (arena.arena_league_id == 0 || player.ArenaVisit.Value.Day == time.Day) return;
        if (GameTime.Read(arena.shield_time) > time.Instant) return;
        if (Rivals.Pick(exchange) is not var (rival, stake)) return;

        var attackers = Rivals.Defenders(exchange.Rules, rival.FriendID).ToList();
        var lead = attackers.Sum(static unit => Numbers.Parse(unit.UnitDressLv))
            - Party.Members(player, UIDeckData.DeckType.ArenaDefence, 0)
                .Sum(member => player.Dresses[player.Units[member.UnitId].UnitDressID].Lv);
        player.ArenaVisit.Value = new ArenaVisit
        {
            Day = time.Day, IsUnread = true, HasPartyOfQuests = player.ArenaVisit.Value.HasPartyOfQuests,
        };
        ArenaBattleEnd.Keep(exchange, new ArenaBattleLogList
        {
            BattleLogId = BattleLogs.MakeId(),
            ArenaLeagueId = Leagues.Of(exchange.Rules, stake.TROPHY).ARENA_LEAGUE_ID,
            BattleMode = ArenaBattleLogBattleMode.Defense,
            AfterTrophy = arena.trophy,
            UnitInfo = "",
            OpponentUserId = rival.FriendID,
            OpponentUnitInfo = Rivals.Describe(attackers),
            OpponentUserName = rival.HandleName,
            BattleLogStatus = ArenaBattleLogStatus.Expired,
            BattleLogUrl = "",
            WinPoint = Math.Clamp(lead / LevelsPerStar, 0, Rivals.MostStars),
            BattleTime = time.Japan,
        });
    }
}
