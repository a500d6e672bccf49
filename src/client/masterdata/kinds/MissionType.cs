/*
 * Numbers the goals of quests on a scale apart from Mission: 1 is MtNoDead here but MArchive
 * there. A bare number therefore says nothing until it is known which enum its column follows.
 */
namespace Tessary.Constants.Game;

/// <summary>The goals of quest missions, as their table numbers them.</summary>
public enum MissionType
{
    MtNoDead = 1,
    MtSkillUse = 2,
    MtNoContinue = 3,
    MtBattleTime = 4,
    MtWeakCnt = 5,
    MtPartyManOnly = 6,
    MtPartyWomanOnly = 7,
    MtPartyOtherOnly = 8,
    MtPartyTargetUnitDressId = 9,
    MtChangeOpeCnt = 10,
    MtHits = 11,
    MtMaxDamage = 12,
    MtTecSkillTypeCnt = 13,
    MtBreakClear = 14,
    MtChainCnt = 15,
    MtGuardCnt = 16,
    MtMagicCnt = 17,
    MtTargetMagic = 18,
    MtMagicClassCnt = 19,
    MtUnitSpSkillCnt = 20,
    MtSpSkillFinalatk = 21,
}
