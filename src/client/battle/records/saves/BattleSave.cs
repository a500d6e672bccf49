using Vantrel.Platform;

namespace Tessary.Battle.Log;

/// <summary>
/// The resume file: a quest or an arena battle as it stood at its last turning point. The names of the public fields
/// are the file's keys, here and in all records below.
/// </summary>
public sealed class BattleSave
{
    /// <summary>How far the saved battle had come. Quests are below 200, the arena above.</summary>
    public enum Status
    {
        None = 0,
        Expired = 1,
        QuestStart = 100,
        QuestNext = 101,
        QuestWin = 110,
        QuestLose = 111,
        ArenaStart = 200,
        ArenaWin = 201,
        ArenaLose = 202,
    }

    /// <summary>What is to be done about the battle that the last run left unfinished.</summary>
    public enum Result
    {
        None = 0,
        Ok = 1,
        DataError = 2,
        VersionError = 3,
        /// <summary>It belongs to another run of the quest.</summary>
        MagicError = 4,
        /// <summary>Won in the arena, but reported too late.</summary>
        ArenaTimeout = 10,
        ArenaTaskKilled = 11,
        ArenaRequireLose = 12,
        ArenaRequireWin = 13,
    }

    public enum IntIdx
    {
        Situation,
        WaveCount,
        OperationUnit,
        /// <summary>In milliseconds, like the next two.</summary>
        WaveElapsed,
        WaveLimit,
        PlayTime,
    }

    public const string BattleSaveFileName = "quest.bin";

    public static readonly SaveVersion CurrentVersion = new() { Minor = 1 };

    static readonly DateTime BaseDateTime = new(2000, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>The player's party, and in the middle of a wave the enemies.</summary>
    public List<BattlePartySave> pty = [];
    public List<ArenaPartySave> apty = [];
    public BattleDataSave dat = new();
    /// <summary>By <see cref="IntIdx"/>.</summary>
    public int[] ints = [];
    /// <summary>The manager's counters.</summary>
    public int[] vars = [];
    public int q, p, v, s, mn, st;
    /// <summary>The continues paid for so far; negative in files that don't tell.</summary>
    public int cn = -1;

    public static BattleSave? Instance { get; private set; }

    public Status status { get => (Status)s; set => s = (int)value; }

    public int QuestID => q;

    public int QuestPhase => p;

    public SaveVersion DataVersion => new() { v = v };

    /// <summary>When the server started the quest or arena battle, which ties the file to this one.</summary>
    public int MagicNumber => mn;

    static string FilePath => Path.Combine(Folders.Persistent, BattleSaveFileName);

    public static BattleSave CreateInstance() => Instance ??= new();

    public static void DestroyInstance() => Instance = null;

    /// <summary>What it reads becomes the instance, even if it can't be used.</summary>
    public static Result LoadFromFile()
    {
        if (!File.Exists(FilePath)) return Result.None;
        try
        {
            var file = File.ReadAllBytes(FilePath);
            if (file.Length < sizeof(uint)) return Result.DataError;
            var packed = file[..^sizeof(uint)];
            var crc = BattleLogUtil.ReadUint(file, packed.Length);
            BattleLogUtil.CryptBytes(packed, crc);
            if (CRC32.Compute(packed) != crc) return Result.DataError;
            Instance = Json.Read<BattleSave>(BattleLogUtil.DecompressText(packed));
        }
        catch (Exception fault) when (BattleLogUtil.IsFileFault(fault))
        {
            return Result.DataError;
        }
        if (!Instance.DataVersion.IsCompatible(CurrentVersion)) return Result.VersionError;
        return Instance.LoadCheck() ? Result.Ok : Result.DataError;
    }

    public int GetInts(IntIdx idx, int otherwise) => (int)idx < ints.Length ? ints[(int)idx] : otherwise;

    public int WaveCount() => GetInts(IntIdx.WaveCount, 1);

    public int GetSituation() => GetInts(IntIdx.Situation, 0);

    /// <summary>The server has booked a continue whose answer never arrived.</summary>
    public bool IsContinuePaid => cn >= 0 && DataManager.Instance.UserQuestStartInfo.ContinueCnt > cn;

    public DateTime GetStartTime() => st == 0 ? DateTime.MinValue : BaseDateTime.AddSeconds(st);

    public bool LoadCheck() => dat.LoadCheck() && pty.TrueForAll(party => party?.LoadCheck() == true);

    /// <summary>Tells the set-up which non-player characters had joined.</summary>
    public void CheckForQuest() => pty.FirstOrDefault()?.CheckForQuest();

    /// <summary>Notes which phase the quest has reached; the rest stays as the last battle saved it.</summary>
    public void SaveQuest(Status status, bool saveStartTime)
    {
        SetQuestInfo();
        if (saveStartTime) SetStartTime();
        this.status = status;
        SaveToFile();
    }

    /// <param name="isFull">With the enemies.</param>
    public void SaveBattle(BattleManager manager, Status status, ResumeType situation, bool isFull)
    {
        ints =
        [
            (int)situation, manager.WaveCount, manager.OperationUnit == null ? 0 : manager.OperationUnit.GetUniqueID(),
            Milliseconds(manager.GetWaveElapsedTime()), Milliseconds(manager.GetWaveLimitTime()),
            Milliseconds(manager.GetPlayTime()),
        ];
        pty = [.. manager.PartyList.Take(isFull ? 2 : 1).Select(BattlePartySave.Save)];
        if (manager.IsArena)
            apty = [.. manager.PartyList.Zip(manager.BattleInfo.UserInfo,
                (party, user) => ArenaPartySave.Save(party, user.UserID))];
        vars = manager.saveParam.Save();
        dat.Save();
        SaveQuest(status, false);
    }

    /// <summary>There is nothing to resume any more.</summary>
    public void Expire()
    {
        status = Status.Expired;
        SaveToFile();
        DestroyInstance();
    }

    /// <summary>If this fails, the file before stays.</summary>
    public void SaveToFile()
    {
        var packed = BattleLogUtil.CompressText(Json.Write(this));
        var crc = CRC32.Compute(packed);
        BattleLogUtil.CryptBytes(packed, crc);
        var file = new byte[packed.Length + sizeof(uint)];
        packed.CopyTo(file, 0);
        BattleLogUtil.WriteUint(file, packed.Length, crc);
        BattleLogUtil.WriteFile(FilePath, file);
    }

    void SetQuestInfo()
    {
        var store = DataManager.Instance;
        v = CurrentVersion.v;
        mn = store.UserQuestStartInfo.QuestStartTime;
        cn = store.UserQuestStartInfo.ContinueCnt;
        q = QuestRequest.QuestID;
        p = store.BattleDataInfo.PhaseNo;
    }

    void SetStartTime() => st = (int)(Clock.UtcNow - BaseDateTime).TotalSeconds;

    internal static int Milliseconds(float seconds) => (int)(seconds * 1000);
}
