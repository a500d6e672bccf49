/*
 * Describes an opponent's deck and equipment; apart from UserID, every field is text, levels and
 * ids included, so parse before calculating.
 */
namespace Tessary.Connect;

public struct ArenaEnemyInfo
{
    public int UserID;
    public string DeckNo;
    public string UnitDressId;
    public string UnitDressLv;
    public string LimitbreakLv;
    public string AwakeLv;
    public string AbilityPieceInfo;
    public string EquipInfo;
    public string PassiveSkillInfo;
    public string MagicInfo;
    public string ArkId;
    public string ArkLv;
}
