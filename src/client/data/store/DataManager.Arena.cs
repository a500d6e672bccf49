namespace Tessary.Data;

public sealed partial class DataManager
{
    public UserArenaInfo UserArenaInfo;
    public List<UserArenaShieldInfo> UserArenaShieldInfoList;
    /// <summary>The battle logs that the server asks for.</summary>
    public List<OpeArenaBattleLogUpload> OpeArenaBattleLogUploadList;
    public List<OpeArenaDailyBonusReceive> OpeArenaDailyBonusReceiveList;
    public List<UserArenaDailyBonusInfo> UserArenaDailyBonusInfoList;
    public List<ArenaMatchingUserInfo> ArenaMatchingUserInfoList;
    public List<ArenaEnemyInfo> ArenaEnemyInfoList;
    public List<ArenaBattleLogList> ArenaBattleLogListList;
    public ArenaBattleEndResult ArenaBattleEndResult;
    public List<ArenaBattleResult> ArenaBattleResultList;
    public List<OpeArenaShieldBuy> OpeArenaShieldBuyList;

    void InitializeArena()
    {
        UserArenaInfo = default;
        UserArenaShieldInfoList = [];
        OpeArenaBattleLogUploadList = [];
        OpeArenaDailyBonusReceiveList = [];
        UserArenaDailyBonusInfoList = [];
        ArenaMatchingUserInfoList = [];
        ArenaEnemyInfoList = [];
        ArenaBattleLogListList = [];
        ArenaBattleResultList = [];
        OpeArenaShieldBuyList = [];
    }
}
