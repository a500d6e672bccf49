/*
 * Puts names to the numbers used for arena leagues, event rewards, battle reports, quests and
 * spirits. The enums stand apart from each other, so a number must be read by the enum it belongs
 * to.
 */
namespace Tessary.Constants.Game;

/// <summary>
/// The hundreds part the metals, and within a metal the number climbs as the step falls: 100 is
/// Bronze3, 102 is Bronze1, 200 is Silver3.
/// </summary>
public enum ArenaLeagueID
{
    Blank = 0,
    Bronze3 = 100,
    Bronze2 = 101,
    Bronze1 = 102,
    Silver3 = 200,
    Silver2 = 201,
    Silver1 = 202,
}

public enum EventRewardType
{
    EventRewardTypeCumulative = 1,
}

/// <summary>What the server is told of a battle to find the missions that were met.</summary>
public enum MissionSeed
{
    /// <summary>
    /// Numbered apart from MissionType, so a cast between them picks the wrong goal: the weak count
    /// is 3 here and 5 there.
    /// </summary>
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

public enum QuestCategory
{
    QuestCategoryStory = 1,
    QuestCategorySub = 2,
    QuestCategoryFree = 3,
    QuestCategoryUnit = 4,
}

public enum QuestType
{
    QuestTypeAdv = 1,
    QuestTypeBattle = 2,
}

/// <summary>
/// Not interchangeable with ElementType: ice is 5 here and 2 there.
/// </summary>
public enum SpiritType
{
    SpiritTypeFire = 1,
    SpiritTypeWater = 2,
    SpiritTypeForest = 3,
    SpiritTypeWind = 4,
    SpiritTypeIce = 5,
    SpiritTypeSoil = 6,
    SpiritTypeLight = 7,
    SpiritTypeDark = 8,
}
