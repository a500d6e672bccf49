/*
 * Runs timelines written as short text and checks in which step their effects reach the host. In
 * the text, "|" parts the lines, a leading number is the start frame and indentation puts a clip
 * inside the one above. TimelineRun starts and steps the processor and records calls by name,
 * which StepsOf and Arguments read back. Steps count from 1, so a clip at frame 4 begins in step
 * 5. The later tests stop or start runs from inside callbacks and step a whole pool of players.
 */
using Ovrane.Timeline;
using Tessary.Battle.Bullet;
using Tessary.Battle.Skill;

namespace Vantrel.Tests;

public class TimelineProcessorTests
{
    readonly TimelineRun run = new();

    [Theory]
    [InlineData(0.25f)]
    [InlineData(0.75f)]
    [InlineData(1f)]
    [InlineData(2.5f)]
    public void RunsAsManyFramesAsItsSpeedSays(float speed)
    {
        run.Start("", length: 500, param: new() { speed = speed });
        while (run.Steps < 100)
        {
            run.Step();
            // The frame is the whole part of steps times speed, so at 0.75 three steps reach frame
            // 2.
            Assert.Equal((int)(run.Steps * speed), run.Processor.frame);
        }
    }

    /// <summary>
    /// An empty run of length 30 finishes in step 31, while a motion can hold the end back to step
    /// 50. A sound at 4 of length 3 covers frames 4 to 6 and stops in step 7, or with the run if it
    /// is longer. Nested starts add up: 12 + 3 + 2 is frame 17, reached in step 18.
    /// </summary>
    [Theory]
    [InlineData("", 30, "Finish", 31)]
    [InlineData("0 motion atk sendCallback", 30, "MotionEnd", 50)]
    [InlineData("0 motion atk sendCallback", 30, "Finish", 50)]
    [InlineData("0 motion atk|10 stop stopAction=StopTimeline", 99, "Finish", 11)]
    [InlineData("0 motion atk|10 stop stopAction=StopTimeline WaitForMotion", 99, "Finish", 50)]
    [InlineData("0 pause 10", 5, "Finish", 15)]
    [InlineData("4 sound 1 length=3", 30, "StopSe", 7)]
    [InlineData("4 sound 1 length=99", 30, "StopSe", 31)]
    [InlineData("4 move Simple pos=1 len=6 StopAtEndTimeline", 30, "StopMoveEvent", 10)]
    [InlineData("4 timeStop len=6", 30, "StartTimeStop", 5)]
    [InlineData("12 layer id=1|  3 cue 9", 30, "CameraInt", 16)]
    [InlineData("12 layer id=1|  3 layer id=1|    2 cue 9", 30, "CameraInt", 18)]
    public void HappensOnceInItsStep(string lines, int length, string what, int step) =>
        Assert.Equal([step], run.Start(lines, length).Finish().StepsOf(what));

    /// <summary>
    /// The first call hides the background and the second restores it, in the last step the clip
    /// covers or at the end of the run. For a clip of one frame both fall into step 1.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 2)]
    [InlineData(99, 11)]
    public void TheBackgroundComesBack(int clipLength, int step) =>
        Assert.Equal([1, step], run.Start($"0 hideBg len={clipLength}", 10).Finish().StepsOf("ShowBg"));

    /// <summary>
    /// At -5000 the whole cast halves from 100 steps to 50; halving the pause alone would leave 60.
    /// At -10000 the pause is gone and the plain length of 20 ends in step 21.
    /// </summary>
    [Theory]
    [InlineData(0, 100)]
    [InlineData(-5000, 50)]
    [InlineData(-10000, 21)]
    public void HasteShortensTheWholeCast(int pauseMul, int steps) =>
        Assert.Equal(steps, run.Start("2 pause 80", 20, param: new() { pauseMul = pauseMul }).Finish().Steps);

    [Fact]
    public void EnteredInTheMiddleItCatchesUpWithWhatStillLasts()
    {
        const string Lines = "0 bullet hasEffect|20 motion atk|30 move Simple pos=1 len=20 StopAtEndTimeline";
        // Entering at 40, the motion is already 20 frames in and the move 10, so the move has 10
        // left. The bullet's moment has passed. The shake at 60 keeps 40 from lying behind all the
        // clips, the case tried below.
        run.Start($"{Lines}|60 shake", 99, skip: 40).Finish();
        Assert.Equal([20], run.Arguments<int>("ChangeMotion", 2));
        Assert.Equal([10], run.Arguments<int>("SetMoveEvent", 4));
        Assert.Equal([10], run.StepsOf("StopMoveEvent"));
        Assert.Empty(run.StepsOf("OnEventBullet"));
        // What comes after all its clips begins them all.
        run.Start(Lines, 99, skip: 60).Finish();
        Assert.Equal([1], run.StepsOf("OnEventBullet"));
    }

    [Fact]
    public void OnlyOtherFamiliesBlockIt()
    {
        run.Start("", 10);
        // A run's own id does not block it. Blocks are held per id, so lifting 4 leaves that of 6
        // in force and the frame stays at 1.
        run.Processor.SetBlock(run.Processor.puid);
        run.Step();
        run.Processor.SetBlock(4);
        run.Processor.SetBlock(6);
        run.Processor.ResetBlock(4);
        Assert.False(run.Step(99));
        Assert.Equal(1, run.Processor.frame);
        run.Processor.ResetBlock(6);
        run.Finish();
    }

    [Fact]
    public void StoppedItLetsTimeGoOnAndTellsOneEnd()
    {
        run.Start("0 timeStop len=20").Step(5);
        // Stopping inside the time stop has to end it, or time would stay frozen. The Kill and
        // second Stop find nothing left to end, and a stopped run does not also report Finish.
        run.Processor.Stop(false);
        run.Processor.Kill();
        run.Processor.Stop(true);
        Assert.Equal((1, 1, 0), (Count("EndTimeStop"), Count("Stop"), Count("Finish")));

        int Count(string name) => run.StepsOf(name).Length;
    }

    [Fact]
    public void ACallbackMayBeginTheNextRunInTheMiddleOfAStep()
    {
        // The cue ends the run that is being stepped and begins another on the same processor. The
        // old run's sound 4 must then not play, and the new run takes its full 3 + 1 steps, none
        // of them from the step it began in.
        run.Told = ev =>
        {
            if (ev != TimelineEvent.CameraInt) return;
            run.Processor.Stop(true);
            run.Start("0 sound 5", 3);
        };
        run.Start("0 cue 1|0 sound 4", 30);
        Assert.False(run.Step());
        Assert.Equal([5], run.Finish().Arguments<int>("PlaySeWithPosition", 0));
        Assert.Equal(4, run.Steps);
    }

    [Fact]
    public void AHangLastsForItsBulletAndNotIntoTheNextRun()
    {
        const string bullets = "9,10 bullet hasEffect id=5|11 bullet hasEffect id=6";
        // The hang covers frames 0 to 9, so of the two bullets with id 5 the one at 9 gets the
        // flag and the one at 10 does not.
        Assert.Equal([true, false, false], AntiKB($"0 hang Bullet targBulletID=5 len=10|{bullets}"));
        // Without a target bullet the hang holds for the whole run, despite its length of 1. The
        // next line shows that it does not carry over.
        Assert.Equal([true, true, true], AntiKB($"0 hang len=1|{bullets}"));
        Assert.Equal([false, false, false], AntiKB(bullets));

        bool[] AntiKB(string lines)
        {
            run.Processor.Stop(true);
            return [.. run.Start(lines).Finish().Arguments<BulletCreateParam>("OnEventBullet", 3)
                .Select(p => p.antiKB)];
        }
    }

    [Theory]
    [InlineData("moveCond=OnArrived", TLUnitEvent.Arrived, 6)]
    [InlineData("moveCond=OnArrived", TLUnitEvent.End, 6)]
    [InlineData("moveCond=OnArrived", TLUnitEvent.EndNotArrived, 0)]
    [InlineData("moveCond=OnArrived TrueIfCondFail", TLUnitEvent.EndNotArrived, 6)]
    [InlineData("moveCond=OnMiss", TLUnitEvent.EndNotArrived, 6)]
    [InlineData("moveCond=OnGround", TLUnitEvent.Arrived, 0)]
    [InlineData("moveCond=OnGround", TLUnitEvent.Ground, 6)]
    [InlineData("moveCond=OnGround len=3", TLUnitEvent.Ground, 0)]
    public void ATriggerWatchesAnyMoveOfTheRun(string words, TLUnitEvent happens, int branchStep)
    {
        // The trigger watches move 2, so the second recorded callback is the one to call. The
        // branch restarts its frames, which puts its cue into step 6, right after the five steps
        // taken; 0 stands for no cue. With len=3 the trigger is over before the event comes.
        run.Start("0 move Simple pos=1 id=1|1 move Simple pos=1 id=2|0 branch then|  0 cue 1|"
            + $"1 trigger Move targMoveID=2 len=20 layerName=then ResetFrame {words}", 30).Step(5);
        run.Arguments<TLUnitCallback>("SetMoveEvent", 1)[1](run.Unit, 2, happens);
        Assert.Equal(branchStep, run.Finish().StepsOf("CameraInt").SingleOrDefault());
    }

    [Theory]
    [InlineData(TLUnitEvent.Arrived, 1)]
    [InlineData(TLUnitEvent.EndNotArrived, 2)]
    public void DependentTriggersGoEitherWay(TLUnitEvent happens, int cue)
    {
        // Both dependent triggers watch trigger 7: one fires if it succeeds and the other, through
        // TrueIfDependFail, if it fails. A single cue proves that they exclude each other.
        run.Start("0 move Simple pos=1 id=1|0 trigger id=7 Move targMoveID=1 len=20|"
            + "0 trigger Dependent dependentTrigID=7 len=20 layerName=yes ResetFrame|"
            + "0 trigger Dependent TrueIfDependFail dependentTrigID=7 len=20 layerName=no ResetFrame|"
            + "0 branch yes|  0 cue 1|0 branch no|  0 cue 2", 30).Step(5);
        run.Arguments<TLUnitCallback>("SetMoveEvent", 1)[0](run.Unit, 1, happens);
        Assert.Equal([cue], run.Finish().Arguments<int>("CameraInt", 0));
    }

    /// <summary>
    /// The run's own length is 5, but the branch has a cue at frame 40, so the run lasts until step
    /// 41.
    /// </summary>
    [Fact]
    public void ABranchKeepsTheRunGoing() =>
        Assert.Equal(41,
            run.Start("0 trigger len=1 layerName=long ResetFrame|0 branch long|  40 cue 1", 5).Finish().Steps);

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void InAReplayItDecidesNothingAndFiresOnlyWhatTheLogLacks(bool direct, int bullets)
    {
        run.IsPlayback = true;
        // In playback neither the trigger nor the stop clip may end the run, so it takes its full
        // 9 + 1 steps. The bullet is fired only when direct is set.
        run.Start("0 bullet hasEffect|0 trigger len=1 action=StopTimeline|1 stop stopAction=StopTimeline", 9,
            param: new() { direct = direct }).Finish();
        Assert.Equal((10, bullets), (run.Steps, run.StepsOf("OnEventBullet").Length));
    }

    [Fact]
    public void SkippingPlaysTheLastCameraOnce()
    {
        run.Start("0 camera Owner len=20|20 camera Center len=20").Step(5);
        // The camera at 20 is shown early, in step 5. It must then not be shown again when the run
        // reaches its frame.
        Assert.True(run.Processor.PlayFinalCamera());
        Assert.False(run.Processor.PlayFinalCamera());
        Assert.Equal([0, 20], run.Finish().Arguments<TLCameraClip>("SetTimelineCamera", 1).Select(clip => clip.start));
    }

    [Fact]
    public void ThePoolNeverHandsOutARunTwice()
    {
        var pool = new SkillTimeLinePlayerManager(run.Host);
        // The fixed seed makes the same runs end one another each time, so a failure can be
        // repeated.
        var random = new Random(1);
        // The entry at 9 keeps a run active after its cue at 3, so that there are others to pick
        // from.
        var segment = WrittenTimeline.Segment("3 cue 1|9 entry");
        var ends = new List<int>();
        for (var step = 0; step < 100; step++)
        {
            for (var i = 0; i < 5; i++)
                pool.GetPlayer(0, 0).Setup(new() { owner = run.Unit }, segment, 0, (player, ev, _) =>
                {
                    // Each run ends another one, or itself, while the pool is being stepped.
                    if (ev != TimelineEvent.CameraInt) ends.Add(player.puid);
                    else if (random.Next(3) == 0)
                        pool.ReturnPlayer(pool.ActiveList[random.Next(pool.ActiveList.Count)]);
                });
            pool.UpdateMe();
            Assert.Distinct(pool.ActiveList);
        }
        pool.Stop();
        // The 100 steps start 500 runs with the even ids from 2 to 1000. Each id appears once, so
        // no run ended twice or was lost, even when returned from inside a callback.
        Assert.Equal(Enumerable.Range(1, 500).Select(n => 2 * n), ends.Order());
    }

    /// <summary>
    /// Ids grow by 2. From 0x7FFFFFFD that still gives the largest int; one higher it would
    /// overflow, and counting starts again at 2.
    /// </summary>
    [Theory]
    [InlineData(0x7FFFFFFE, 2)]
    [InlineData(0x7FFFFFFD, 0x7FFFFFFF)]
    public void PlayIdsWrap(int last, int next)
    {
        var pool = new SkillTimeLinePlayerManager(run.Host);
        pool.SetPlayback(last);
        Assert.Equal(next, pool.GetNewPUID());
    }
}
