/*
 * Numbers the goals that ChallengeDetailMst and EventMissionMst name in MISSION_TYPE, where the
 * number also settles how the row's PARAM is read. Table rows store these values, so renumbering a
 * member would turn existing rows into other goals.
 */
namespace Tessary.Constants.Game;

/// <summary>What missions ask for, as their tables number it.</summary>
public enum Mission
{
    MArchive = 1,
    MArenaArchive = 2,
    MSwitch = 3,
    MQuest = 4,
    MItemImportant = 5,
    MItemMaterial = 6,
    MItemUnitSoul = 7,
    MItemEquip = 8,
    MBeast = 9,
    MPlayerRank = 10,
    MArkSkill = 11,
    MBlueSpotEnhance = 12,
    MRedSpotEnhance = 13,
    MGoldMineEnhance = 14,
    MHardmodeQuest = 15,
    MArkEtherionMax = 16,
    MGacha = 17,
    MShop = 18,
    MArenaBattleCnt = 19,
    MArenaDailyBonus = 20,
    MUnitLimitbreak = 21,
    MUnitAwakening = 22,
    MUnitLvUp = 23,
}
