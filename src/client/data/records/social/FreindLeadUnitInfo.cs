namespace Tessary.Data;

/// <summary>What another player shows of themselves, with their lead unit.</summary>
public struct FreindLeadUnitInfo
{
    public string HandleName;
    public int FriendID;
    public int TeamLv;
    public string LastAccessDate;
    public string IntroMsg;
    public int UnitDressID;
    public int UnitDressLV;
    public int LimitbreakLV;
    public int AwakeLV;
    public string AbilityPieceOpenInfo;
    public string AbilityPieceInfo;
    public int ArkID;
    public int ArkLV;
    public string EquipInfo;
    public string SkillInfo;
    public string PassiveInfo;
    public int ArenaLeagueID;
    public int Trohpy;
    public int ArenaRanking;
    public string GiftInfo;
    public int FriendCnt;
    public int FriendCntAdd;
    public bool IsFavorite;
    public string ArchiveInfo;
}
