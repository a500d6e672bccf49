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
    /// <summary>What the player had when the last battle was reported.</summary>
    public ArenaStakes ArenaStakesBefore;
    public List<OpeArenaShieldBuy> OpeArenaShieldBuyList;

    /// <summary>What changes hands in the arena, as the player has it now.</summary>
    public ArenaStakes ArenaStakes => new(UserArenaInfo.trophy, UserItem.SoulInfo.Blue, UserItem.SoulInfo.Red);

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
