/*
 * Decides which of a quest's numbered missions a battle has fulfilled, and rewards those not yet
 * marked as done. Clear puts each mission to IsAchieved, which judges the party's make-up itself
 * and leaves other types to QuestMission.IsMet. That call gets this object as its tally, which
 * answers from the reported seeds, the battle time and the player's quest run.
 */
namespace Vantrel.Server.Quests;

/// <summary>Judges a quest's extra goals by what the game reports of the battle.</summary>
/// <param name="battleTime">In milliseconds.</param>
sealed class QuestMissions(Exchange exchange, int battleTime) : IQuestTally
{
    const int HighestNumber = 3;

    /// <summary>
    /// Read once at construction; two seeds with the same id would throw here.
    /// </summary>
    readonly Dictionary<int, string> seeds = exchange.AskAll<T_MISSION_SEED, MissionSeedInfo>().ToDictionary(
        static seed => seed.id, static seed => seed.value);

    /// <summary>Grants what was achieved for the first time.</summary>
    /// <returns>The numbers of those missions, joined by ",".</returns>
    public string Clear(int questId)
    {
        var missions = exchange.Rules.All<QuestMissionMst>();
        var cleared = new List<int>();
        for (var number = 1; number <= HighestNumber; number++)
        {
            // A number without a row is skipped, and the later ones are still tried.
            if (!exchange.Rules.TryGet<QuestMissionMst>(questId, number, out var mission)) continue;
            var switches = mission.SWITCH_COMPValue(missions);
            if (exchange.Progress.IsOn(switches)
                || !IsAchieved(mission, Numbers.List(mission.PARAMValue(missions), ':')))
                continue;
            // Marked along with the grant, so that the check above passes over this mission next
            // time.
            exchange.Progress.TurnOn(switches);
            exchange.Goods.Grant(mission.REWARDValue(missions));
            cleared.Add(number);
        }
        return string.Join(',', cleared);
    }

    /// <summary>
    /// A begun second counts in full: 61001 ms give 62.
    /// </summary>
    public int BattleSeconds => (int)Math.Ceiling(battleTime / 1000d);

    public int Continues => exchange.Player.QuestRun.Value.ContinueCnt;

    /// <summary>
    /// A seed that wasn't reported counts as 0, as does a text that is no number.
    /// </summary>
    public int Count(MissionSeed seed) => Numbers.Parse(seeds.GetValueOrDefault((int)seed));

    /// <summary>They are told as "id:count".</summary>
    public int Uses(MissionSeed seed, int from, int to) =>
        Numbers.Lists(seeds.GetValueOrDefault((int)seed), ',', ':')
            .Where(use => use.Length == 2 && use[0] >= from && use[0] <= to).Sum(static use => use[1]);

    bool IsAchieved(QuestMissionMst mission, int[] parameters)
    {
        var type = (MissionType)mission.MISSION_TYPE;
        var first = parameters.ElementAtOrDefault(0);
        return type switch
        {
            MissionType.MtPartyManOnly => PartyIs(static unit => unit.SEX == 1),
            MissionType.MtPartyWomanOnly => PartyIs(static unit => unit.SEX == 2),
            MissionType.MtPartyOtherOnly => PartyIs(static unit => unit.SEX is not (1 or 2)),
            MissionType.MtPartyTargetUnitDressId => Party.OnQuest(exchange)
                .Exists(member => exchange.Player.Units[member.UnitId].UnitDressID == first),
            _ => QuestMission.IsMet(type, first, parameters.ElementAtOrDefault(1), this),
        };
    }

    /// <summary>
    /// A member without a unit row fails the test; an empty party passes it.
    /// </summary>
    bool PartyIs(Func<UnitMst, bool> isMeant) =>
        Party.OnQuest(exchange).TrueForAll(
            member => exchange.Rules.TryGet<UnitMst>(member.UnitId, out var rule) && isMeant(rule));
}
