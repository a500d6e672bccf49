using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_ARENA_BATTLE_LOG_UPLOAD()
    : RecordTable<T_OPE_ARENA_BATTLE_LOG_UPLOAD, OpeArenaBattleLogUpload>(ConnectkeyConst.T_OPE_ARENA_BATTLE_LOG_UPLOAD,
    Column(P_BATTLE_LOG_ID, (ref r) => ref r.BattleLogId),
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_OPPONENT_USER_ID, (ref r) => ref r.OpponentUserId),
    Column(P_BATTLE_LOG_BIN, (ref r) => ref r.BattleLogBin));

public sealed class OpeArenaBattleLogUploadResponse
    : ListResponse<T_OPE_ARENA_BATTLE_LOG_UPLOAD, OpeArenaBattleLogUpload>
{
    protected override List<OpeArenaBattleLogUpload> Target => DataManager.Instance.OpeArenaBattleLogUploadList;
}

public sealed class ArenaBattleLogUpload(OpeArenaBattleLogUpload param)
    : UserRequest(AT_ARENA_BATTLE_LOG_UPLOAD, ATK_ARENA_BATTLE_LOG_UPLOAD, URL_ARENA_BATTLE_LOG_UPLOAD,
        T_OPE_ARENA_BATTLE_LOG_UPLOAD.Write([param]));
