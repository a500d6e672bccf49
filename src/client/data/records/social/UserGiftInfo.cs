namespace Tessary.Data;

public struct UserGiftInfo
{
    public long GiftSendID;
    public int SendYMD;
    public int UserIDFrom;
    public int FriendIDFrom;
    public int UnitDressIDFrom;
    public string HandleNameFrom;
    public int TeamLvFrom;
    public int UnitDressLvFrom;
    public int UserIDTo;
    public int FriendIDTo;
    public int GiftID;
    public int ReceiveState;
}
