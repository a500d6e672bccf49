/*
 * Stores the recording of a logged battle and marks it as available.
 */
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Keeps a recorded battle for watching.</summary>
sealed class ArenaLogUpload() : RequestHandler(URL_ARENA_BATTLE_LOG_UPLOAD)
{
    public override void Answer(Exchange exchange)
    {
        var upload = exchange.Ask<T_OPE_ARENA_BATTLE_LOG_UPLOAD, OpeArenaBattleLogUpload>();
        var battles = exchange.Player.ArenaLogs.All;
        // Only an entry that is still Empty matches, so an unknown id or a second recording is
        // refused.
        var index = battles.FindIndex(
            battle => battle.BattleLogId == upload.BattleLogId && battle.BattleLogStatus == ArenaBattleLogStatus.Empty);
        if (index < 0) throw Refusal.Unknown;
        // Saved before the mark, so a failed save leaves the entry Empty.
        exchange.Players.Battles.Save(upload.BattleLogId, upload.BattleLogBin);
        battles[index] = battles[index] with { BattleLogStatus = ArenaBattleLogStatus.Available };
    }
}
