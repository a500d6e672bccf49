/*
 * Checks how timeline clips and curves are stored in compact form and read back. Values sit in
 * shared arrays whose missing slots read as defaults, curve keys keep times as whole frames, and
 * children are ranges into one list per kind. The tests build such data by hand, convert it and
 * compare both the raw storage and the values read from it.
 */
using Ovrane.Timeline;

namespace Vantrel.Tests;

public class TimelineDataTests
{
    /// <summary>
    /// Time is stored at 600 per second, so 0.5 becomes 300. Two zero tangents are left out, equal
    /// ones are stored once, and different ones as in and out. Reading the key back must restore
    /// both tangents in all three cases.
    /// </summary>
    [Theory]
    [InlineData(0, 0, new float[] { 300, 2, 103 })]
    [InlineData(1, 1, new float[] { 300, 2, 103, 1 })]
    [InlineData(0, 1, new float[] { 300, 2, 103, 0, 1 })]
    public void AKeyStoresOnlyTheTangentsItNeeds(float into, float outOf, float[] stored)
    {
        var key = TLKeyFrame.FromParam(0.5f, 2, 103, into, outOf);
        Assert.Equal(stored, key.v);
        Assert.Equal(new CurveKey(0.5f, 2, into, outOf), TLFloatCurve.ToCurve([key])!.Keys[0]);
    }

    [Fact]
    public void ANewClipHasEmptySlotsForAllItsValues()
    {
        var clip = new TLGeneralClip();
        // The slots give the array lengths in the order ivals, svals, vecs, cvs, fcvs.
        var motion = new TLMotionClip { endFrame = 9 };
        (Action Init, string Slots)[] kinds =
        [
            (clip.InitForLayer, "5 0 0 0 0"), (clip.InitForTriggerEvent, "15 1 0 0 0"),
            (clip.InitForStopEvent, "2 1 0 0 0"), (clip.InitForAttract, "6 0 3 1 0"), (clip.InitForHang, "3 0 0 0 0"),
            (clip.InitForUnitScale, "0 0 0 1 0"), (clip.InitForAttach, "5 0 2 0 0"), (clip.InitForPause, "1 0 0 0 0"),
            (clip.InitForShake, "0 0 0 1 1"),
        ];
        foreach (var (init, slots) in kinds)
        {
            // One clip goes through all the kinds, so each init has to replace what the last one
            // left, including this 7. For kinds without integer slots, reading slot 0 must still
            // give 0.
            clip.SetIntValue(0, 7);
            init();
            clip.Initialize();
            Array[] arrays = [clip.ivals!, clip.svals!, clip.vecs!, clip.cvs!, clip.fcvs!];
            Assert.Equal((slots, 0), (string.Join(' ', arrays.Select(array => array.Length)), clip.GetIntValue(0)));
        }
        motion.InitMotionClip();
        Assert.Equal(0, motion.endFrame);
    }

    [Fact]
    public void MissingChannelsReadTheirDefault()
    {
        var curve = TLVectorCurveHelper.CreateFromCurve(null, Curve.Parse("0:0 1:4 2:0 3:9"), null, 1)!;
        // X and Z have no curve and return the default's 7 and 9. Y is halfway between 0 and 4, so
        // its default of 8 is not used.
        Assert.Equal(new Vector3(7, 2, 9), curve.Evaluate(0.5f, new Vector3(7, 8, 9)));
        Assert.Equal(120, curve.CalcMaxFrame());
    }

    /// <summary>
    /// Any value but zero counts as true, so the keys at 1 and 3 change nothing and are dropped.
    /// Those at 0, 2 and 4 remain, at 600 frames per second.
    /// </summary>
    [Fact]
    public void ABoolCurveKeepsItsChanges() =>
        Assert.Equal([0, 1200, 2400],
            TLBoolCurveHelper.CreateFromCurve(Curve.Parse("0:0 1:0 2:3 3:1 4:0"), 9)!.keys!.Select(key => key.frame));

    [Fact]
    public void PackedValuesLeaveTheirNeighbours()
    {
        // Writing a zero creates no array, and kbScale reads 1 while its slot is missing.
        var bullet = new TLBulletClip { homingDelay = 0, fvals = [0.5f] };
        Assert.Equal((null, 1), (bullet.ivals, bullet.kbScale));
        bullet.kbScale = 2;
        bullet.setScaleFlg(true, TLBulletClip.ScaleFlg.inheritMoveScale | TLBulletClip.ScaleFlg.inheritCollisionScale);
        bullet.collisionScaleAnchor = ScaleAnchorType.Right | ScaleAnchorType.Top;
        Assert.Equal([0.5f, 2], bullet.fvals);
        // The scale flags and the anchor share slot 7, so writing the anchor must keep the flags.
        Assert.Equal([0, 0, 0, 0, 0, 0, 0, 1541, 0], bullet.ivals!);

        var camera = new TLCameraClip { vvals = [new(5, 6, 7)], maxDistance = 40 };
        Assert.Equal((5, 10, 40, 3), (camera.minSample, camera.minDistance, camera.maxDistance, camera.adjBTminDist));
        // The initializer sets mflags first, and validDir then rewrites its part of it: 5138 loses
        // 1024 and the other bits stay.
        Assert.Equal(4114, (int)new TLMoveClip { mflags = (TLMoveClip.MFlags)5138, validDir = 4 }.mflags);
    }

    [Fact]
    public void ChildrenOfAllKindsComeByStartAndOrder()
    {
        // A range is a first index and a count. One without a count, or with a count of zero,
        // gives no children, even if its index lies outside the list.
        var saved = new TLSaveData { childs = { generics = [0, 3], bullets = [0, 1], moves = [5], cameras = [5, 0] } };
        saved.clips.generics = [new() { start = 10, order = 2, id = 3 }, new() { start = 10, order = 2, id = 4 },
            new() { start = 9, order = 5, id = 1 }];
        saved.clips.bullets = [new() { start = 10, order = 1, id = 2 }];
        // Clips of different kinds are sorted together by start and then order; 3 and 4 tie on
        // both and keep their list order.
        Assert.Equal([1, 2, 3, 4], saved.ToClip().childs.Select(clip => clip.id));
    }

    /// <summary>
    /// The list holds one clip, so the range (0, 1) makes it its own child and (1, 1) lies past the
    /// end. In the last case, first plus count overflows an int, which must not let the range pass.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 1)]
    [InlineData(-1, 1)]
    [InlineData(1, int.MaxValue)]
    public void ARangeThatHoldsItsClipOrLeavesItsListIsBroken(int first, int count)
    {
        var saved = new TLSaveData { childs = { generics = [0, 1] } };
        saved.clips.generics = [new() { childs = { generics = [first, count] } }];
        Assert.Throws<InvalidDataException>(saved.ToClip);
    }
}
