/*
 * Describes a possible opponent and the stakes; every field is text, so convert trophies and
 * league ids before comparing them.
 */
namespace Tessary.Connect;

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
