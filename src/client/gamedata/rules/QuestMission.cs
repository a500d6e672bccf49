using static Tessary.Constants.Game.MissionSeed;
using static Tessary.Constants.Game.MissionType;

namespace Tessary.Rules;

/// <summary>What a quest's battles have come to so far.</summary>
public interface IQuestTally
{
    /// <summary>Rounded up.</summary>
    int BattleSeconds { get; }

    int Continues { get; }

    int Count(MissionSeed seed);

    /// <summary>How often skills or magics with an id, or a level, from one to the other were used.</summary>
    int Uses(MissionSeed seed, int from, int to);
}

/// <summary>The extra goals of a quest. Those about the party are the server's alone.</summary>
public static class QuestMission
{
    const int HigherMagic = 2;

    /// <summary>When a mission is decided.</summary>
    public enum Moment
    {
        /// <summary>As soon as it is met.</summary>
        Deed,
        /// <summary>It is met from the beginning, until something breaks it.</summary>
        Slip,
        /// <summary>By the last blow.</summary>
        End,
        /// <summary>With the quest's result.</summary>
        Result,
    }

    /// <param name="first">What the mission asks for, as <paramref name="second"/>.</param>
    public static bool IsMet(MissionType type, int first, int second, IQuestTally tally) => type switch
    {
        MtNoDead => tally.Count(MsUnitDead) == 0,
        MtNoContinue => tally.Continues == 0,
        MtChangeOpeCnt => tally.Count(MsChangeOpeCnt) == 0,
        MtBattleTime => tally.BattleSeconds <= first,
        MtSkillUse => tally.Uses(MsSkillKindCnt, first, first) >= second,
        MtWeakCnt => tally.Count(MsWeakCnt) > first,
        MtHits => tally.Count(MsMaxHits) >= first,
        MtMaxDamage => tally.Count(MsMaxDamage) >= first,
        MtTecSkillTypeCnt => tally.Count(MsTecSkillTypeCnt) >= first,
        MtBreakClear => tally.Count(MsBreakClear) > 0,
        MtChainCnt => tally.Count(MsChainCnt) >= first,
        MtGuardCnt => tally.Count(MsGuardCnt) > 0,
        MtMagicCnt => tally.Count(MsMagicCnt) > 0,
        MtTargetMagic => tally.Uses(MsMagicKindCnt, first, first) > 0,
        MtMagicClassCnt => tally.Uses(MsMagicClassCnt, HigherMagic, int.MaxValue) > 0,
        MtUnitSpSkillCnt => tally.Count(MsSpSkillCnt) > 0,
        MtSpSkillFinalatk => tally.Count(MsSpSkillFinalatk) > 0,
        _ => false,
    };

    public static Moment DecidedBy(MissionType type) => type switch
    {
        MtNoDead or MtNoContinue or MtChangeOpeCnt or MtBattleTime => Moment.Slip,
        MtBreakClear or MtSpSkillFinalatk => Moment.End,
        >= MtPartyManOnly and <= MtPartyTargetUnitDressId => Moment.Result,
        _ => Moment.Deed,
    };
}
