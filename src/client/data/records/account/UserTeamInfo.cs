/*
 * Gathers the player's level, stamina and message, along with zel and friend points, which
 * UserItem does not hold.
 */
namespace Tessary.Data;

public struct UserTeamInfo
{
    public int Lv;
    public int Exp;
    public int Stamina;
    public int StaminaTimer;
    public string IntroMsg;
    public int zel;
    public int FriendPoint;
    /// <summary>Friend slots bought.</summary>
    public int FriendCntAdd;
    public int GiftID;
}
