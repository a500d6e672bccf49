namespace Vantrel.Server.Quests;

/// <summary>Judges a quest's extra goals by what the game reports of the battle.</summary>
/// <param name="battleTime">In milliseconds.</param>
sealed class QuestMissions(Exchange exchange, int battleTime)
{
    const int HighestNumber = 3, HighMagicLevel = 2;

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
            if (!exchange.Rules.TryGet<QuestMissionMst>(questId, number, out var mission)) continue;
            var switches = mission.SWITCH_COMPValue(missions);
            if (exchange.Progress.IsOn(switches)
                || !IsAchieved(mission, Numbers.List(mission.PARAMValue(missions), ':')))
                continue;
            exchange.Progress.TurnOn(switches);
            exchange.Goods.Grant(mission.REWARDValue(missions));
            cleared.Add(number);
        }
        return string.Join(',', cleared);
    }

    bool IsAchieved(QuestMissionMst mission, int[] parameters)
    {
        var first = parameters.ElementAtOrDefault(0);
        return (MissionType)mission.MISSION_TYPE switch
        {
            MissionType.MtNoDead => Count(MissionSeed.MsUnitDead) == 0,
            MissionType.MtSkillUse =>
                Uses(MissionSeed.MsSkillKindCnt, id => id == first) >= parameters.ElementAtOrDefault(1),
            MissionType.MtNoContinue => exchange.Player.QuestRun.Value.ContinueCnt == 0,
            MissionType.MtBattleTime => battleTime <= first * 1000,
            MissionType.MtWeakCnt => Count(MissionSeed.MsWeakCnt) > first,
            MissionType.MtPartyManOnly => PartyIs(static unit => unit.SEX == 1),
            MissionType.MtPartyWomanOnly => PartyIs(static unit => unit.SEX == 2),
            MissionType.MtPartyOtherOnly => PartyIs(static unit => unit.SEX is not (1 or 2)),
            MissionType.MtPartyTargetUnitDressId => Party.OnQuest(exchange)
                .Exists(member => exchange.Player.Units[member.UnitId].UnitDressID == first),
            MissionType.MtChangeOpeCnt => Count(MissionSeed.MsChangeOpeCnt) == 0,
            MissionType.MtHits => Count(MissionSeed.MsMaxHits) >= first,
            MissionType.MtMaxDamage => Count(MissionSeed.MsMaxDamage) >= first,
            MissionType.MtTecSkillTypeCnt => Count(MissionSeed.MsTecSkillTypeCnt) >= first,
            MissionType.MtBreakClear => Count(MissionSeed.MsBreakClear) > 0,
            MissionType.MtChainCnt => Count(MissionSeed.MsChainCnt) >= first,
            MissionType.MtMagicCnt => Count(MissionSeed.MsMagicCnt) > 0,
            MissionType.MtTargetMagic => Uses(MissionSeed.MsMagicKindCnt, id => id == first) > 0,
            MissionType.MtMagicClassCnt =>
                Uses(MissionSeed.MsMagicClassCnt, static level => level >= HighMagicLevel) > 0,
            MissionType.MtUnitSpSkillCnt => Count(MissionSeed.MsSpSkillCnt) > 0,
            MissionType.MtSpSkillFinalatk => Count(MissionSeed.MsSpSkillFinalatk) > 0,
            // The game doesn't report guards.
            _ => false,
        };
    }

    int Count(MissionSeed seed) => Numbers.Parse(seeds.GetValueOrDefault((int)seed));

    /// <summary>Sums up a list of "id:count".</summary>
    int Uses(MissionSeed seed, Func<int, bool> isMeant) =>
        Numbers.Lists(seeds.GetValueOrDefault((int)seed), ',', ':').Where(use => use.Length == 2 && isMeant(use[0]))
            .Sum(static use => use[1]);

    bool PartyIs(Func<UnitMst, bool> isMeant) =>
        Party.OnQuest(exchange).TrueForAll(
            member => exchange.Rules.TryGet<UnitMst>(member.UnitId, out var rule) && isMeant(rule));
}
