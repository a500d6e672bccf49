namespace Tessary.Battle.Log;

/// <summary>
/// An arena battle as its file holds it. The names of the public fields are the keys, here and below.
/// </summary>
public sealed class BtlLogData
{
    public enum Result
    {
        None = 0,
        Ok = 1,
        DataError = 2,
        DataVersionError = 3,
        CodeVersionError = 4,
    }

    public enum IntIdx
    {
        PlayMode,
        NumWaves,
        /// <summary>In seconds.</summary>
        LimitTime,
        /// <summary>In milliseconds.</summary>
        PlayTime,
    }

    public enum PlayMode
    {
        Arena = 1,
    }

    public static readonly SaveVersion CurrentDataVersion = new() { Minor = 1 },
        CurrentCodeVersion = new() { Minor = 1 };

    public int[] ints = [];
    /// <summary>Pairs of a skill's id in the records and its unit and slot.</summary>
    public int[] ruids = [];
    public SaveVersion dataVer, codeVer;
    public BtlLogScore score;
    public BtlLogPartySave[] parties = [];
    public List<BtlLogWaveData> waves = [];
    /// <summary>The last ids given out, above which a replay makes its own.</summary>
    public int lastPUID, lastTLRUID;
    public BtlLogTimelineRUIDSave[] tlRUIDs = [];
    public int lastBUID;

    public int GetInts(IntIdx idx, int otherwise) => ints.At((int)idx, otherwise);

    public void SetInts(int limitSec, int playTimeMsec) => ints = [(int)PlayMode.Arena, 1, limitSec, playTimeMsec];

    public bool HasLog(int waveIdx) => waves.ElementAtOrDefault(waveIdx).HasLog();
}

/// <summary>What both sides achieved.</summary>
public struct BtlLogScore
{
    public int[]? totalHits, totalDmgs, maxDmgs, kills;

    public static BtlLogScore Save(BattleDataInfo info) => new()
    {
        totalHits = [.. info.TotalHits],
        totalDmgs = [.. info.TotalDamages],
        maxDmgs = [.. info.MaxDamages],
        kills = [.. info.NumKills],
    };

    public readonly void Load(BattleDataInfo info)
    {
        for (var side = 0; side < info.NumKills.Length; side++)
        {
            info.TotalHits[side] = totalHits.At(side);
            info.TotalDamages[side] = totalDmgs.At(side);
            info.MaxDamages[side] = maxDmgs.At(side);
            info.NumKills[side] = kills.At(side);
        }
    }
}

public struct BtlLogWaveData
{
    public BtlLogSave[]? log;
    public int elapsed;

    public readonly bool HasLog() => log is { Length: > 0 };
}

/// <summary>A record of the log, without its delay.</summary>
public struct BtlLogSave
{
    public int f;
    public short t;
    public ushort u, ru;
    public int fg;
    public string? s;
    public int[]? i, p;

    public static BtlLogSave FromLog(BattleLog log) => new()
    {
        f = log.Frame, t = (short)log.Type, u = log._TargUnit, ru = log._RelatedUnit, fg = (int)log.flag, s = log.str,
        i = log.intv, p = log.effs,
    };

    public readonly BattleLog ToLog() => new()
    {
        Frame = f, Type = (BtlLogType)t, _TargUnit = u, _RelatedUnit = ru, flag = (LogFlag)fg, str = s, intv = i,
        effs = p,
    };
}

public struct BtlLogTimelineRUIDSave
{
    public int lid, typ, ruid;
}
