/*
 * Uploads one battle log, wrapped in a list of one because the table writes lists of records.
 */
using Tessary.Data;
using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class ArenaBattleLogUpload(OpeArenaBattleLogUpload param)
    : UserRequest(AT_ARENA_BATTLE_LOG_UPLOAD, ATK_ARENA_BATTLE_LOG_UPLOAD, URL_ARENA_BATTLE_LOG_UPLOAD)
{
    protected override void CreateOperation() =>
        AddBody(T_OPE_ARENA_BATTLE_LOG_UPLOAD.ClassName(), T_OPE_ARENA_BATTLE_LOG_UPLOAD.Write([param]));
}
