/*
 * Names the list in DataManager that the rows answering a log upload belong to.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class OpeArenaBattleLogUploadResponse
    : ListResponse<T_OPE_ARENA_BATTLE_LOG_UPLOAD, OpeArenaBattleLogUpload>
{
    protected override List<OpeArenaBattleLogUpload> Target => DataManager.Instance.OpeArenaBattleLogUploadList;
}
