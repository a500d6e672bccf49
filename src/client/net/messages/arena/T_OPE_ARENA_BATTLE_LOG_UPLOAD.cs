/*
 * Maps an uploaded battle log and serves both ways: the request writes a record with it, and the
 * response ties the answered rows to a list in DataManager.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("k9y8NblE")]
public sealed class T_OPE_ARENA_BATTLE_LOG_UPLOAD()
    : RecordTable<T_OPE_ARENA_BATTLE_LOG_UPLOAD, OpeArenaBattleLogUpload>(
    Column(P_BATTLE_LOG_ID, (ref r) => ref r.BattleLogId),
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_OPPONENT_USER_ID, (ref r) => ref r.OpponentUserId),
    Column(P_BATTLE_LOG_BIN, (ref r) => ref r.BattleLogBin));

public sealed class OpeArenaBattleLogUploadResponse
    : ListResponse<T_OPE_ARENA_BATTLE_LOG_UPLOAD, OpeArenaBattleLogUpload>
{
    protected override List<OpeArenaBattleLogUpload> Target => DataManager.Instance.OpeArenaBattleLogUploadList;
}

/// <summary>
/// The table writes lists of records, so the single log is wrapped in a list of one.
/// </summary>
[ServerAction("ARENA_BATTLE_LOG_UPLOAD", "56N1zFR9", "acpxE8w66M7WFHtk", "Zr3vyNjGBUiNrVDJ", Error = "0608")]
public sealed class ArenaBattleLogUpload(OpeArenaBattleLogUpload param)
    : UserRequest(T_OPE_ARENA_BATTLE_LOG_UPLOAD.Write([param]));
