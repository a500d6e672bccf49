namespace Tessary.Constants.Game;

/// <summary>What the server is told of a battle to find the missions that were met.</summary>
public enum MissionSeed
{
    MsUnitDead = 1,
    MsSkillKindCnt = 2,
    MsWeakCnt = 3,
    MsChangeOpeCnt = 4,
    MsMaxHits = 5,
    MsMaxDamage = 6,
    MsTecSkillTypeCnt = 7,
    MsBreakCnt = 8,
    MsBreakClear = 9,
    MsChainCnt = 10,
    MsGuardCnt = 11,
    MsMagicCnt = 12,
    MsMagicKindCnt = 13,
    MsMagicClassCnt = 14,
    MsSpSkillCnt = 15,
    MsSpSkillFinalatk = 16,
    MsMaxHeal = 17,
    MsCriticalCnt = 18,
    MsUnitSkillCnt = 19,
    MsUnitMagicCnt = 20,
    MsUnitSpSkillCnt = 21,
    MsSummonCnt = 22,
    MsUnitMaxDamage = 23,
    MsUnitMaxHeal = 24,
}
