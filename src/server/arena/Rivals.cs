/*
 * Chooses an opponent near the player's trophies and prepares what the fight is about. Match takes
 * a rival from Pick, writes the stakes into player.Opponent and the party from Defenders into
 * player.OpponentUnits. Pick reads player.Opponent to leave out the last rival, so it has to run
 * before Match overwrites it. Visits uses Pick, Defenders and Describe without Match.
 */
namespace Vantrel.Server.Arena;

/// <summary>People of the world who have a defence party in the arena's tables.</summary>
static class Rivals
{
    public const int MostStars = 3;

    const int LootPercentPerStar = 5;

    /// <summary>One of those whose trophies are closest to the player's own, but not the last opponent.</summary>
    public static (FreindLeadUnitInfo Face, ArenaDummyUserMst Stake)? Pick(Exchange exchange)
    {
        var rules = exchange.Rules;
        var player = exchange.Player;
        // Each DUMMY_USER_ID may occur only once, since ToDictionary throws on a duplicate.
        var stakes = rules.All<ArenaDummyUserMst>().ToDictionary(static rival => rival.DUMMY_USER_ID);
        // Only those with both a face and a stake count. At least one is taken even if the rule
        // says 0, so the result is null only when nobody else is left.
        var close = exchange.World.Rows<T_FRIEND_LEAD_UNIT_INFO, FreindLeadUnitInfo>()
            .Where(face => stakes.ContainsKey(face.FriendID)
                && face.FriendID != Numbers.Parse(player.Opponent.Value.FriendId))
            .OrderBy(face => Math.Abs(stakes[face.FriendID].TROPHY - player.Arena.Value.trophy))
            .Take(Math.Max(rules.Define(Tessary.DefineMstConst.DEFINE_ARENA_MATCHING_EXTRACT_CNT), 1)).ToList();
        if (close.Count == 0) return null;
        var rival = close[exchange.World.Dice.Next(close.Count)];
        return (rival, stakes[rival.FriendID]);
    }

    public static void Match(Exchange exchange, ArenaLeagueMst league)
    {
        var rules = exchange.Rules;
        var player = exchange.Player;
        var (rival, stake) = Pick(exchange) ?? throw Refusal.NotNow;
        var leagues = rules.All<ArenaLeagueMst>();
        // What a win or a loss changes comes from the league passed in, while ArenaLeagueId
        // follows the rival's own trophies. The loss is first capped at what the player has.
        player.Opponent.Value = new ArenaMatchingUserInfo
        {
            FriendId = $"{rival.FriendID}",
            HandleName = rival.HandleName,
            ArenaLeagueId = $"{Leagues.Of(rules, stake.TROPHY).ARENA_LEAGUE_ID}",
            BattleState = "0",
            Trophy = $"{stake.TROPHY}",
            WinRewardSoulInfo = league.WIN_SOULValue(leagues) ?? "",
            StealSoulInfo = $"{Loot(stake.BLUE)}@{Loot(stake.RED)}",
            StealSoulSpotInfo = "",
            WinTrophyInfo = Trophies(league.WIN_TROPHY, league.WIN_TROPHY_STAR_COEValue(leagues)),
            LoseTrophyInfo = Trophies(Math.Min(league.LOSE_TROPHY, player.Arena.Value.trophy),
                league.LOSE_TROPHY_STAR_COEValue(leagues)),
        };
        // The old party has to go first, or its units would stand among the new rival's.
        player.OpponentUnits.All.Clear();
        player.OpponentUnits.All.AddRange(Defenders(rules, rival.FriendID));
    }

    /// <summary>As the log names a party.</summary>
    public static string Describe(IEnumerable<ArenaEnemyInfo> units) =>
        string.Join('-', units.Select(static unit => $"{unit.DeckNo}:{unit.UnitDressId}"));

    public static IEnumerable<ArenaEnemyInfo> Defenders(MasterRules rules, int rival)
    {
        var decks = rules.All<ArenaDummyDeckMst>();
        return decks.Where(unit => unit.DUMMY_USER_ID == rival).Select(unit => new ArenaEnemyInfo
        {
            UserID = rival,
            DeckNo = $"{unit.DECK_NO}",
            UnitDressId = $"{unit.UNIT_DRESS_ID}",
            UnitDressLv = $"{unit.UNIT_DRESS_LV}",
            LimitbreakLv = $"{unit.LIMITBREAK_LV}",
            AwakeLv = $"{unit.AWAKE_LV}",
            AbilityPieceInfo = unit.ABILITY_PIECE_INFOValue(decks) ?? "",
            EquipInfo = unit.EQUIP_INFOValue(decks) ?? "",
            PassiveSkillInfo = unit.PASSIVE_SKILL_INFOValue(decks) ?? "",
            MagicInfo = unit.MAGIC_INFOValue(decks) ?? "",
            ArkId = $"{unit.ARK_ID}",
            ArkLv = $"{unit.ARK_LV}",
        });
    }

    /// <summary>
    /// One amount for each number of stars from 1, rounded down: 1000 souls give "50:100:150".
    /// </summary>
    static string Loot(int souls) =>
        string.Join(':', Enumerable.Range(1, MostStars).Select(stars => souls * stars * LootPercentPerStar / 100));

    /// <param name="percents">By the number of stars, joined by ":".</param>
    static string Trophies(int trophies, string? percents)
    {
        // Places missing from the list count as 100 percent: 30 trophies with "50:80" give
        // "15:24:30".
        var factors = Numbers.List(percents, ':');
        return string.Join(':', Enumerable.Range(0, MostStars)
            .Select(star => trophies * (star < factors.Length ? factors[star] : 100) / 100));
    }
}
