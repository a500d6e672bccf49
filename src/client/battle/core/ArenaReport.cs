using Tessary.Battle.Log;
using Tessary.Connect;
using UnitResult = Tessary.Connect.T_ARENA_BATTLE_UNIT_INFO.UnitInfo;

namespace Tessary.Battle;

/// <summary>
/// An arena battle that is over is reported, and its log uploaded if the server wants it. Only then is what the device
/// keeps of it given up, so that the next login can make up for whatever failed.
/// </summary>
/// <param name="Standing">How many units of each side stand.</param>
sealed record ArenaReport(bool IsWin, List<UnitResult> Units, int[] Standing, int UserId, byte[]? Log, uint LogCrc)
{
    public static bool IsAnswered => DataManager.Instance.ArenaBattleEndResult.Available;

    public IEnumerator Send()
    {
        var isOver = false;
        QuestPhaseDirector.Instance.SendArenaResult(IsWin, Units, Standing, () => isOver = true);
        while (!isOver) yield return null;
        var isDone = IsAnswered;
        if (Log is not null && DataManager.Instance.OpeArenaBattleLogUploadList is [var slot, ..])
        {
            slot.UserId = UserId;
            slot.BattleLogBin = BattleLogUtil.ConvertToUploadData(Log, LogCrc);
            var upload = ServerCall.SendAlone(new ArenaBattleLogUpload(slot));
            yield return upload;
            isDone = upload.Succeeded;
        }
        if (isDone) BattleSave.Instance?.Expire();
    }

    /// <summary>Of the battle that was over, but not reported, when the last run ended; null without one.</summary>
    public static ArenaReport? Kept(byte[]? log, uint logCrc)
    {
        if (BattleSave.Instance is not { apty: [var own, var rival] parties } save) return null;
        List<UnitResult> units =
        [
            .. from party in parties
               from unit in party.unts
               select new UnitResult { userID = party.uid, unitDressID = unit.UnitDressID, numKilled = unit.NumKilled },
        ];
        return new(save.status == BattleSave.Status.ArenaWin, units,
            [own.unts.Count(static unit => unit.IsAlive), rival.unts.Count(static unit => unit.IsAlive)], own.uid, log,
            logCrc);
    }
}
