/*
 * Closes a running arena battle. Answer turns the game's report into stars, lets Settle move
 * trophies, souls and points and log the fight, then tells the values from before and after.
 * ArenaMatching also calls Settle, with no stars, for a battle given up. Settle reads the opponent
 * and its units, so both must still be there when it runs.
 */
using Tessary.UI.Data;
using Vantrel.Server.Arena;
using Vantrel.Server.Quests;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Settles the battle: trophies, souls and points change hands.</summary>
sealed class ArenaBattleEnd() : RequestHandler(URL_ARENA_BATTLE_END)
{
    const int Won = 2, KeptBattles = 20;

    public override void Answer(Exchange exchange)
    {
        var player = exchange.Player;
        var report = exchange.Ask<T_ARENA_BATTLE_RESULT, ArenaBattleResult>();
        ref var arena = ref player.Arena.Value;
        if (arena.arena_battle_state != ArenaBattleStart.Fighting) throw Refusal.NotNow;
        // Runs before the old values are copied, so that nothing it changes is told as a result of
        // the battle.
        ArenaDay.Begin(exchange);
        // A win is worth one less than the number of beaten units, but at least 1 and at most
        // MostStars. With 5 units and 2 left that is 5 - 2 - 1 = 2 before the cap.
        var stars = report.BattleStatus == Won
            ? Math.Clamp(player.OpponentUnits.All.Count - report.RemainingEnemy - 1, 1, Rivals.MostStars)
            : 0;
        // Copied now, because arena refers to the very record that Settle changes.
        var before = (League: arena.arena_league_id, Points: arena.arena_point, Wins: Wins(player));
        var logId = Settle(exchange, stars);
        exchange.Tell<T_ARENA_BATTLE_END_RESULT, ArenaBattleEndResult>(new ArenaBattleEndResult
        {
            LeagueUp = arena.arena_league_id > before.League ? 1 : 0,
            LeagueDown = arena.arena_league_id < before.League ? 1 : 0,
            AfterArenaLeagueId = arena.arena_league_id,
            BeforeWinPoint = before.Wins,
            AfterWinPoint = Wins(player),
            BeforeArenaPoint = before.Points,
            AfterArenaPoint = arena.arena_point,
            ArenaDailybonusInfo = "",
        });
        exchange.Tell<T_OPE_ARENA_BATTLE_LOG_UPLOAD, OpeArenaBattleLogUpload>(new OpeArenaBattleLogUpload
        {
            BattleLogId = logId,
            OpponentUserId = player.OpponentUnits.All[0].UserID,
            BattleLogBin = "",
        });
        // Cleared last, as the log and the upload order read these units. ArenaBattleStart refuses
        // an empty list, so the next battle needs a new match.
        player.OpponentUnits.All.Clear();
    }

    /// <param name="stars">0 for a defeat.</param>
    /// <returns>The id under which the game may upload the battle.</returns>
    public static string Settle(Exchange exchange, int stars)
    {
        ref var arena = ref exchange.Player.Arena.Value;
        var opponent = exchange.Player.Opponent.Value;
        // The win list has one number per star: "10:20:30" with 2 stars gives 20. A defeat takes
        // the first number of the other list, negated.
        var trophies = stars > 0
            ? Numbers.List(opponent.WinTrophyInfo, ':')[stars - 1]
            : -Numbers.List(opponent.LoseTrophyInfo, ':')[0];
        // Trophies stop at 0: with 5 of them, losing 8 leaves 0, though the log still notes -8.
        arena.trophy = Math.Max(arena.trophy + trophies, 0);
        arena.arena_battle_state = 0;
        if (stars > 0)
        {
            GrantSouls(exchange, opponent, stars);
            arena.arena_point += ArenaDay.CountWin(exchange, stars);
        }
        // Looked up after the trophies change, so the league can fall as well as rise.
        arena.arena_league_id = Leagues.Of(exchange.Rules, arena.trophy).ARENA_LEAGUE_ID;
        return Record(exchange, trophies, stars);
    }

    /// <summary>
    /// Reads the first bonus row; without rows the count is 0.
    /// </summary>
    static int Wins(Player player) => player.ArenaBonuses.Select(static day => day.ArenaDailyWinPoint).FirstOrDefault();

    static void GrantSouls(Exchange exchange, ArenaMatchingUserInfo opponent, int stars)
    {
        // Needs exactly two numbers, blue before red; a list of another length grants nothing.
        if (Numbers.List(opponent.WinRewardSoulInfo, ':') is [var blue, var red]) Grant(blue, red);
        // Stolen souls depend on the stars: "1:2:3@4:5:6" with 2 stars grants 2 blue and 5 red.
        if (Numbers.Lists(opponent.StealSoulInfo, '@', ':').ToArray() is [var blues, var reds])
            Grant(blues[stars - 1], reds[stars - 1]);

        void Grant(int blue, int red)
        {
            exchange.Goods.Grant(CmnItemType.CmnItemTypeSoul, (int)SoulType.SoulTypeBlue, blue);
            exchange.Goods.Grant(CmnItemType.CmnItemTypeSoul, (int)SoulType.SoulTypeRed, red);
        }
    }

    /// <summary>
    /// Called once the trophies are changed, so AfterTrophy is the new total. The status Empty is
    /// what lets ArenaLogUpload accept a recording under this id.
    /// </summary>
    static string Record(Exchange exchange, int trophies, int stars)
    {
        var player = exchange.Player;
        var id = BattleLogs.MakeId();
        Keep(exchange, new ArenaBattleLogList
        {
            BattleLogId = id,
            ArenaLeagueId = Numbers.Parse(player.Opponent.Value.ArenaLeagueId),
            BattleMode = ArenaBattleLogBattleMode.Attack,
            AfterTrophy = player.Arena.Value.trophy,
            AddTrophy = trophies,
            UnitInfo = string.Join('-', Party.Members(player, UIDeckData.DeckType.ArenaAttack, 0)
                .Select(member => $"{member.Slot}:{player.Units[member.UnitId].UnitDressID}")),
            OpponentUserId = player.OpponentUnits.All[0].UserID,
            OpponentUnitInfo = Rivals.Describe(player.OpponentUnits.All),
            OpponentUserName = player.Opponent.Value.HandleName,
            BattleLogStatus = ArenaBattleLogStatus.Empty,
            BattleLogUrl = "",
            WinPoint = stars,
            BattleTime = exchange.Time.Japan,
        });
        return id;
    }

    /// <summary>Puts a battle at the top of the log, whose oldest ones go.</summary>
    public static void Keep(Exchange exchange, ArenaBattleLogList battle)
    {
        var battles = exchange.Player.ArenaLogs.All;
        battles.Insert(0, battle);
        // Forgets the battles past the twentieth while their ids can still be read; the rows go
        // next.
        foreach (var old in battles.Skip(KeptBattles)) exchange.ForgetBattle(old.BattleLogId);
        if (battles.Count > KeptBattles) battles.RemoveRange(KeptBattles, battles.Count - KeptBattles);
    }
}
