/*
 * Tests how battle log records pack their numbers, when the queue runs them and how a recorder
 * replays them. The class is itself the unit manager that receives the records: ProcBattleLog
 * notes each value in ran, so a test reads the order of execution from that list. The queue is
 * built on this same object, which lets a record enqueue another while the queue is running.
 */
using Tessary.Battle.Log;

namespace Vantrel.Tests;

public sealed class BattleLogTests : ILuaUnitManager
{
    readonly List<int> ran = [];
    readonly BattleLogManager queue;

    public BattleLogTests() => queue = new(this);

    /// <summary>
    /// 1048575 is 2^20 - 1. Large and negative numbers stand side by side so that a component which
    /// lost its sign or spilled into its neighbour would show.
    /// </summary>
    [Theory]
    [InlineData(-1500, 1048575, -3)]
    [InlineData(1048575, -1025, 0)]
    public void AKnockBackReadsBackAsItWas(int x, int y, int z)
    {
        var log = new BattleLog();
        log.InitForDamage(0, 0);
        log.KnockBack = new(x, y, z);
        log.Position = new(z, x, y);
        Assert.Equal((new IntVector(x, y, z), new IntVector(z, x, y)), (log.KnockBack, log.Position));
    }

    /// <summary>
    /// The place takes two numbers, the way two more and the value one. An option needs the value's
    /// slot before it, even for a value of 0, hence 2 + 2 + 1 + 1 = 6 in the last case.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 0, 2)]
    [InlineData(true, 0, 0, 4)]
    [InlineData(false, 5, 0, 3)]
    [InlineData(true, 0, 7, 6)]
    public void AMoveTakesOnlyTheNumbersThatItNeeds(bool hasWay, int value, int option, int length)
    {
        var place = new PositionDir(new(-4321, 15, 25), DirectionType.Right);
        var log = new BattleLog();
        log.InitForPosition(place, hasWay ? new PositionDir(new(0, 0, -900)) : null, value, option);
        Assert.Equal((value, option, length),
            (log.GetPosition(out var read, out var readOption), readOption, log.intv!.Length));
        // Coordinates are kept in tens and halves go to the even side: -4321 becomes -4320, while
        // 15 and 25 both become 20.
        Assert.Equal((new IntVector(-4320, 20, 20), DirectionType.Right), (read.ToIntVector(), read.dir));
        Assert.Equal(hasWay ? -900 : null, log.GetMoveVec()?.ToIntVector().z);

        place.SetVector(new Vector3(-400, 400, 0));
        // 400 is 400000 thousandths, so both components stop at the limit, which is the same on
        // either side of zero.
        Assert.Equal((-32767, 32767), (place.x, place.y));
    }

    [Fact]
    public void AFlagKeepsItsEditAndAllThatFollows()
    {
        // Neighbouring fields differ so that a swap would show, and Life and Add are negative to
        // see that signs survive.
        var edit = new LogEditParam
        {
            Info = new()
            {
                Affiliation = 9, LocalID = 1, PassiveID = 2, LifeType = LifeType.Status, Life = -1, IsDebuff = true,
                BuffUID = 3,
            },
            BuffID = 4, BuffCategory = 5, BuffGroup = 6, StatType = StatusType.Def, Add = -7, Mul = 8, PostAdd = 9,
            LastValue = 10,
        };
        var log = new BattleLog();
        log.InitForBuffFlag(
            new() { Edit = edit, BuffFlag = BuffFlag.Counter, TimelineID = 11, TimelineSeg = 2, ProcessID = 12 },
            ProcTrigger.WaveStart);
        log.GetBuffFlagParam(out var read, out var param);
        Assert.Equal(edit, read);
        Assert.Equal(new(BuffFlag.Counter, 11, 2, (int)ProcTrigger.WaveStart, 12), param);
    }

    [Fact]
    public void RecordsRunWhenTheirDelayIsOverAndWhatTheyCauseRunsWithThem()
    {
        foreach (var (value, delay) in ((int, int)[])[(1, 2), (2, 1), (-3, 0), (4, 2), (5, 0)])
            queue.Enqueue(new() { intv = [value], Delay = delay });
        queue.ProcLog();
        // Delays 0 and 1 are both over in the first call, the zeros going first. The 3 that -3
        // enqueues meanwhile still runs in that call, after 2. Records with delay 2 wait for the
        // next call and keep their order.
        Assert.Equal([-3, 5, 2, 3], ran);
        queue.ProcLog();
        Assert.Equal([1, 4], ran[4..]);
    }

    [Fact]
    public void ASeedOfZeroStillGivesChance()
    {
        queue.InitRandSeed(0);
        Assert.Equal((268476417, 1157628417), (queue.MakeRand(), queue.MakeRand()));
    }

    [Fact]
    public void AReplayKeepsTheRecordedOrder()
    {
        var recorder = new BattleLogRecorder();
        foreach (var frame in (int[])[5, 3, 9]) recorder.AddLog(new() { Frame = frame, intv = [frame] });
        recorder.AddLog(new() { Type = BtlLogType.AddFlag });
        // The record of frame 5 is at the head and holds back that of frame 3, although 3 is
        // already due. At frame 5 both run. The AddFlag record never reaches ProcBattleLog, so ran
        // gets no entry for it.
        recorder.ProcLog(this, 4);
        Assert.Empty(ran);
        recorder.ProcLog(this, 5);
        Assert.Equal([5, 3], ran);
        recorder.ProcLog(this, 99);
        Assert.Equal([5, 3, 9], ran);
    }

    /// <summary>A negative one gives rise to its opposite.</summary>
    void ILuaUnitManager.ProcBattleLog(BattleLog log)
    {
        ran.Add(log.Value);
        // The new value is positive, so the chain ends after one step.
        if (log.Value < 0) queue.Enqueue(new() { intv = [-log.Value] });
    }

    int ILuaUnitManager.NumWaves => 1;
    ILuaUnit? ILuaUnitManager.GetUnitByID(int uniqueId) => null;
    ILuaUnit? ILuaUnitManager.GetLuaOperationUnit() => null;
    int ILuaUnitManager.GetWaveCount() => 1;
    float ILuaUnitManager.GetWaveElapsedTime() => 0;
    float ILuaUnitManager.GetWaveLimitTime() => 0;
    BattleLogManager ILuaUnitManager.GetLogManager() => queue;
    bool ILuaUnitManager.IsForbidResurrect() => false;
    void ILuaUnitManager.CleanupBuff(Buff.CleanLevel level) { }
}
