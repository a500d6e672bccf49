/*
 * Groups the plain records exchanged around arena battles: the opponent on offer, the enemy deck,
 * the outcome, and the daily bonus and shield requests. They hold data only.
 */
namespace Tessary.Connect;

/// <summary>
/// The league is given only as it stands afterwards, with LeagueUp and LeagueDown telling the move.
/// </summary>
public struct ArenaBattleEndResult
{
    public int LeagueUp;
    public int LeagueDown;
    public int AfterArenaLeagueId;
    public int BeforeWinPoint;
    public int AfterWinPoint;
    public int BeforeArenaPoint;
    public int AfterArenaPoint;
    public string ArenaDailybonusInfo;
    /// <summary>The server has answered.</summary>
    public bool Available;
}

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

/// <summary>
/// Rewards and trophy changes for a win and a loss are separate text fields.
/// </summary>
public struct ArenaMatchingUserInfo
{
    public string FriendId;
    public string HandleName;
    public string ArenaLeagueId;
    public string BattleState;
    public string Trophy;
    public string WinRewardSoulInfo;
    public string StealSoulInfo;
    public string StealSoulSpotInfo;
    public string WinTrophyInfo;
    public string LoseTrophyInfo;
}

public struct OpeArenaDailyBonusReceive
{
    public int ArenaDailyBonusId;
}

public struct OpeArenaShieldBuy
{
    public int ArenaShieldShopId;
}

/// <summary>
/// The three amounts are all ints, so swapped arguments still compile; keep the order. Two stakes
/// with equal amounts compare equal.
/// </summary>
public readonly record struct ArenaStakes(int Trophies, int BlueSouls, int RedSouls);
