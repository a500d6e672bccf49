using Tessary.Battle.Bullet;
using Vantrel.Platform;
using static Tessary.Battle.Log.BtlLogData;

namespace Tessary.Battle.Log;

/// <summary>Keeps all records of an arena battle, and plays them back, each in its step.</summary>
public sealed class BattleLogRecorder
{
    public const string LogSaveFileName = "btlLog.bin";

    public List<BattleLog> logs = [];
    public List<BtlLogParty> parties = [];
    public int[] ruids = [];
    public BtlLogData loadedData = new();

    int logIndex;

    static string FilePath => Path.Combine(Folders.Persistent, LogSaveFileName);

    /// <summary>The last battle that was recorded here, still packed; null for none.</summary>
    public static byte[]? LoadFromFile(out uint crc) => BattleLogUtil.ReadRecord(FilePath, out crc);

    public void CreateForRecord()
    {
        logs = [];
        parties = [];
    }

    /// <summary>Edits and flags aren't kept: a replay is told the status values that came of them.</summary>
    public void AddLog(in BattleLog log)
    {
        if (log.Type is not (BtlLogType.EditParam or BtlLogType.AddFlag)) logs.Add(log);
    }

    public void AddParty(BtlLogParty party) => parties.Add(party);

    /// <summary>Packs the recording.</summary>
    /// <returns>The image's checksum.</returns>
    public uint SaveInMemory(int limitSec, int playTimeMsec, out byte[] image)
    {
        var data = new BtlLogData
        {
            dataVer = CurrentDataVersion,
            codeVer = CurrentCodeVersion,
            waves = [new() { log = [.. logs.Select(BtlLogSave.FromLog)], elapsed = playTimeMsec }],
            ruids = ruids,
            score = BtlLogScore.Save(DataManager.Instance.BattleDataInfo),
            parties = [.. parties.Select(BtlLogPartySave.FromLogParty)],
            lastTLRUID = AssetManager.Instance.RetrieveBattleLog(out var timelines),
            tlRUIDs = Array.ConvertAll(timelines, id => new BtlLogTimelineRUIDSave
            {
                lid = id.LocalID, typ = id.Type, ruid = id.RUID,
            }),
            lastPUID = BattleManager.Instance.TimeLineMng.RetrieveBattleLog(),
            lastBUID = BulletManager.Instance.RetrieveBattleLog(),
        };
        data.SetInts(limitSec, playTimeMsec);
        image = BattleLogUtil.CompressText(Json.Write(data));
        return CRC32.Compute(image);
    }

    /// <summary>Keeps a recording until it is uploaded.</summary>
    public static void SaveToFile(byte[] image, uint crc) =>
        BattleLogUtil.WriteFile(FilePath, BattleLogUtil.ConvertToFile(image, crc));

    /// <summary>There is no battle yet; it will call <see cref="SetupForPlayback"/> itself.</summary>
    /// <param name="crc">0 for no check.</param>
    public Result LoadInMemory(byte[] image, uint crc)
    {
        logIndex = 0;
        if (crc != 0 && CRC32.Compute(image) != crc) return Result.DataError;
        try
        {
            loadedData = Json.Read<BtlLogData>(BattleLogUtil.DecompressText(image));
        }
        catch (Exception fault) when (BattleLogUtil.IsFileFault(fault))
        {
            return Result.DataError;
        }
        return ParseSaveData();
    }

    Result ParseSaveData()
    {
        if (!loadedData.HasLog(0)) return Result.DataError;
        if (!loadedData.dataVer.IsCompatible(CurrentDataVersion)) return Result.DataVersionError;
        if (!loadedData.codeVer.IsCompatible(CurrentCodeVersion)) return Result.CodeVersionError;
        parties = [.. loadedData.parties.Select(party => party.ToLogParty())];
        ruids = loadedData.ruids;
        loadedData.score.Load(DataManager.Instance.BattleDataInfo);
        return Result.Ok;
    }

    public void SetupForPlayback()
    {
        var data = loadedData;
        logs = [.. data.waves[0].log!.Select(record => record.ToLog())];
        logIndex = 0;
        AssetManager.Instance.SetPlayback(
            data.lastTLRUID, data.tlRUIDs.Select(id => new AssetManager.TimelineRUIDInfo(id.lid, id.typ, id.ruid)));
        BattleManager.Instance.TimeLineMng.SetPlayback(data.lastPUID);
        BulletManager.Instance.SetPlayback(data.lastBUID);
    }

    public void RewindPlayback() => logIndex = 0;

    /// <summary>Nothing is left to play back.</summary>
    public bool IsPlayed => logIndex >= logs.Count;

    /// <summary>Hands over the records that are due, in the order in which they ran.</summary>
    public void ProcLog(ILuaUnitManager manager, int elapsedFrame)
    {
        while (logIndex < logs.Count && logs[logIndex].Frame <= elapsedFrame) manager.ProcBattleLog(logs[logIndex++]);
    }

    public void Dispose() => CreateForRecord();
}
