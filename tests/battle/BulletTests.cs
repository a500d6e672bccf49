/*
 * Fires bullets from clips written as text and checks when they hit, where they fly and what they
 * set off. The constructor places Ren and two enemies at fixed spots, on which the offsets in the
 * clips rely. From there a test goes one of two ways: Fire hands a single clip to the bullet
 * manager and the test steps the bullet itself, while Run plays a whole segment through the
 * timeline manager and returns the cues it gave. Hits are read from the bullet's own count or from
 * the damage records of whoever was struck.
 */
using Ovrane.Timeline;
using Tessary.Battle.Bullet;
using Tessary.Battle.Data;

namespace Vantrel.Tests;

/// <summary>Bullets of clips written here, which hit as Ren's plain attack does.</summary>
public sealed class BulletTests : BattleTest
{
    const int Strike = 10100;

    readonly BattleUnit ren, foe;

    public BulletTests()
    {
        Spar([new(Ren)], GreatClock, Drop);
        ren = Allies[0];
        foe = Enemies[0];
        // Units are placed only once all enemies are idle. Ren then stands 6 from the foe along x,
        // and the second enemy 3 behind the foe along z.
        Rig.Until(() => Enemies.TrueForAll(unit => unit.nowState == BattleUnit.UnitState.Idle));
        ren.SetPosition(3f, 0, 0);
        foe.SetPosition(-3f, 0, 0);
        Enemies[1].SetPosition(-3f, 0, 3);
        ren.ChangeDirectionToTarget(foe);
    }

    static BulletManager Bullets => BulletManager.Instance;

    [Theory]
    [InlineData("len=25", new[] { 1 })]
    [InlineData("len=25 hitInterval=10", new[] { 1, 11, 21 })]
    [InlineData("len=25 hitInterval=10 deleteOnHit", new[] { 1 })]
    [InlineData("len=25 hitInterval=10 delayFrame=5", new[] { 6, 16 })]
    [InlineData("len=3 delayFrame=3", new int[0])]
    [InlineData("len=9 muzzle=OwnerCenter", new int[0])]
    [InlineData("len=9 muzzle=OwnerCenter suddenHit", new[] { 1 })]
    [InlineData("len=9 suddenHit hitCheckMode=TargetAll", new[] { 1, 1 })]
    [InlineData("len=9 suddenHit hitCheckMode=NeverHit", new int[0])]
    public void HitsInTheseSteps(string words, int[] steps)
    {
        // Later words override earlier ones, so a case may name another muzzle. The length
        // includes the delay: with 25 steps, an interval of 10 and a delay of 5, hits come at 6
        // and 16, and 26 is too late; a delay of 3 in a length of 3 leaves no step to hit in.
        var bullet = Fire($"muzzle=TargetCenter {words}");
        var hits = new List<int>();
        for (var step = 1; bullet.bulletState != BulletController.BulletState.Disable; step++)
        {
            // The step is noted once for each hit, so a blow that strikes both enemies at once
            // gives 1 twice.
            bullet.UpdateMe();
            while (hits.Count < bullet.HitCount) hits.Add(step);
        }
        Assert.Equal(steps, hits);
        Assert.True(ren.Bullets.Find(bullet.buid) == null);
    }

    [Theory]
    [InlineData("actionType=FixedDir aim.ofs=-3,0,4 speed=2", -3, 0, 4)]
    [InlineData("actionType=Aim aim=Between aim.ofs=-4,0,0 speed=1", -2.5f, 0, 0)]
    [InlineData("actionType=Aim aim=TargetTop aim.validDir=1 speed=1 muzzle.ofs=1,2,0", -1.5f, 2, 0)]
    [InlineData("actionType=Aim aim=TargetTop", 0, 0, 0)]
    [InlineData("move=\"0:0 60:-2,4,0\"", -1, 2, 0)]
    [InlineData("actionType=Rotation speed=2.5 fcv1=2", 2, 0, 0)]
    [InlineData("actionType=Rotation speed=2.5 fcv1=2 roundRevClockWise", -2, 0, 0)]
    public void FliesThereInHalfASecondMirroredWithItsOwner(string words, float x, float y, float z)
    {
        foreach (var side in (int[])[1, -1])
        {
            ren.SetPosition(3f * side, 0, 0);
            foe.SetPosition(-3f * side, 0, 0);
            ren.ChangeDirectionToTarget(foe);
            // Length 99 and NeverHit keep the bullet in flight for all 30 steps. Speed 1 covers
            // 2.5 in that time, so speed 2 goes 5 along (-3, 0, 4), and a start at x 1 ends at
            // -1.5. A curve that reaches (-2, 4, 0) at 60 is half way. On the other side only x
            // changes its sign.
            var bullet = Fire($"len=99 muzzle=WorldCenter suddenHit hitCheckMode=NeverHit {words}");
            for (var step = 0; step < 30; step++) bullet.UpdateMe();
            Assert.Equal(new IntVector(x * side, y, z), bullet.Position);
        }
    }

    [Theory]
    [InlineData("10,1,170", 1)]
    [InlineData("10,1,45", 0)]
    [InlineData("1,1,170", 0)]
    [InlineData("10,1,170 homingLimitFrame=3", 0)]
    public void HomingFindsItsTargetWithinItsLimits(string homing, int hits)
    {
        // The bullet sets out along negative z and not towards the foe, so it hits only if it can
        // turn far enough. Each failing case changes one thing in the first: the third number from
        // 170 to 45, the first from 10 to 1, or a limit of 3 homing frames.
        var bullet = Fire("len=70 muzzle=OwnerCenter aim=TargetCenter actionType=Homing speed=2 deleteOnHit "
            + $"homingDir homingDirection=0,0,-1 homingParam={homing}");
        for (var step = 0; step < 70; step++) Bullets.UpdateMe();
        Assert.Equal(hits, bullet.HitCount);
    }

    [Fact]
    public void BlockedItWaitsForAllWhoBlockIt()
    {
        var bullet = Fire("len=5 muzzle=TargetCenter");
        Bullets.SetBlock(40, false);
        Bullets.SetBlock(42, false);
        Bullets.ResetBlock(40);
        // Blocker 42 is still there after 40 has gone. Nine steps are more than the bullet's
        // length of 5, so the later hit also shows that its life stands still while it is blocked.
        for (var step = 0; step < 9; step++) Bullets.UpdateMe();
        Assert.Equal(0, bullet.HitCount);
        Bullets.ResetBlock(42);
        Bullets.UpdateMe();
        Assert.Equal(1, bullet.HitCount);
    }

    [Fact]
    public void ABlowLandsWithoutItsEffect()
    {
        var bullet = Fire("len=5 muzzle=TargetCenter hasEffect effId=9");
        Bullets.UpdateMe();
        Assert.Equal(1, bullet.HitCount);
    }

    [Fact]
    public void ThePoolGrowsAndTakesEachBulletBackOnce()
    {
        // Lengths run from 1 to 9, so after 4 steps some bullets have ended by themselves. Stop
        // ends the others, and Disable then reaches all of them once more; a bullet taken back
        // twice would push the free count above 100.
        var fired = Enumerable.Range(0, 100).Select(i => Fire($"len={1 + i % 9} muzzle=OwnerTop")).ToList();
        Assert.Distinct(fired);
        Assert.Distinct(fired.Select(bullet => bullet.buid));
        for (var step = 0; step < 4; step++) Bullets.UpdateMe();
        Bullets.Stop();
        fired.ForEach(bullet => bullet.Disable());
        Assert.Equal((0, 100), (Bullets.GetCount(out var free), free));
    }

    [Theory]
    [InlineData("TargetCenter", "OnHit", true)]
    [InlineData("TargetCenter", "OnMiss", false)]
    [InlineData("OwnerTop", "OnHit", false)]
    [InlineData("OwnerTop", "OnMiss", true)]
    [InlineData("OwnerTop", "OnKill", true)]
    [InlineData("TargetCenter hasEffect effId=100020 deleteOnHit", "OnKill", true)]
    public void ATriggerStartsItsBranchByWhatABulletDid(string muzzle, string condition, bool starts) =>
        Assert.Equal(starts ? [1] : [], Run($"0 bullet hasCollision id=1 len=9 delayFrame=4 muzzle={muzzle}|"
            + $"0 trigger Bullet targBulletID=1 bulletCond={condition} len=20 layerName=then ResetFrame|"
            + "0 branch then Independent|  30 cue 1|20 entry"));

    [Fact]
    public void ALaterBulletStartsWhereAnEarlierOneEnded()
    {
        // The first bullet ends 9 above the foe and misses. The second starts at 10, when the
        // first is over, and goes 9 down from that last place, so the one damage record proves
        // that the place was kept.
        Run("0 bullet hasCollision id=1 len=4 muzzle=TargetCenter muzzle.ofs=0,9,0|"
            + "10 bullet hasCollision len=4 muzzle=Bullet muzzleBulletId=1 muzzle.ofs=0,-9,0");
        Assert.Single(foe.Status.Memory.Damages);
    }

    [Fact]
    public void RandomPicksTakeEveryOpponentOnce()
    {
        // Three triggers pick among two enemies. Exactly one hit on each means that no pick
        // repeats and the third finds nobody left.
        Run("0,1,2 trigger len=1 preCondType=Opponents CondToTarg ResetFrame layerName=each|0 branch each|"
            + "  0 bullet hasCollision suddenHit len=2");
        Assert.All(Enemies, enemy => Assert.Equal(1, enemy.Status.Memory.Damages.Values.Sum(record => record.count)));
    }

    [Theory]
    [InlineData("pickupOrder=ScreenLeft condIndex=1", 1)]
    [InlineData("pickupOrder=ScreenRight condIndex=2", 0)]
    [InlineData("pickupOrder=ScreenLeft OwnerToFirst condIndex=3", 0)]
    [InlineData("condIndex=4", -1)]
    public void APickCountsBothPartiesInItsOrder(string words, int enemy)
    {
        Enemies[1].SetPosition(-4f, 0, 3);
        // The index counts from 1. From the left stand the second enemy at -4, the foe at -3 and
        // Ren at 3; OwnerToFirst moves Ren to the front, which makes the foe third. There is no
        // fourth unit, so nobody is hit and FindIndex gives -1.
        Run($"0 trigger len=1 preCondType=Both {words} CondToTarg ResetFrame layerName=one|0 branch one|"
            + "  0 bullet hasCollision suddenHit len=2");
        Assert.Equal(enemy, Enemies.FindIndex(unit => unit.Status.Memory.Damages.Count > 0));
    }

    [Fact]
    public void ALayerTakesAUnitOutAndAnotherBringsItBack()
    {
        Run("0 layer layerType=Disappear appearTarget=1|  5 hide");
        // The exile must outlast the run that caused it; the layer of the second run is what ends
        // it.
        Assert.Equal((true, false), (foe.Presence.IsExiled, foe.Owner.Active));
        Run("0 layer layerType=Appear appearTarget=4 appearRange=SomeOnesDone|  0 show|  5 cue 1");
        Assert.Equal((false, true), (foe.Presence.IsExiled, foe.Owner.Active));
    }

    [Fact]
    public void WhoIsHitIsPulledIn()
    {
        // The offset of 3 along z puts the bullet on the second enemy, not on the target. The pull
        // must therefore go by whom bullet 1 hit.
        Run("0 bullet hasCollision id=1 len=4 muzzle=TargetBottom muzzle.ofs=0,0,3|"
            + $"0 attract targBulletID=1 len=20 move=\"0:0 20:1\" muzzle={(int)BulletMuzzleAim.WorldCenter}");
        Assert.InRange(Enemies[1].GetGroundPosition().magnitude, 0, 1000);
    }

    [Theory]
    [InlineData(10000, "", true)]
    [InlineData(5000, "", false)]
    [InlineData(5000, "TrueIfCondFail", true)]
    public void ATriggerAsksItsConditionsFunction(int share, string words, bool starts)
    {
        const int OwnHpBelow = 123;
        var segment = WrittenTimeline.Segment(
            $"0 trigger len=1 conditionID={OwnHpBelow} CondParam {words} ResetFrame layerName=then|"
            + "0 branch then|  1 cue 1");
        // The parameter is set on the parsed clip. Within walks the tree, each parent before its
        // children, and Single throws unless exactly one clip has a condition.
        Within(segment).OfType<TLGeneralClip>().Single(clip => clip.conditionID != 0).SetCondParam(0, share);
        Assert.Equal(starts ? [1] : [], Run(segment));

        static IEnumerable<TLBaseClip> Within(TLBaseClip clip) => clip.childs.SelectMany(Within).Prepend(clip);
    }

    [Theory]
    [InlineData("Center", 1)]
    [InlineData("Left", 0)]
    [InlineData("Right", 1)]
    public void AShapeGrowsAwayFromItsAnchor(string anchor, int hits)
    {
        // It lies before the foe, out of reach until it is ten times as large.
        const string Blow = "0 bullet hasCollision len=4 muzzle=TargetCenter muzzle.ofs=5,0,0";
        Run(Blow);
        Assert.Empty(foe.Status.Memory.Damages);
        new Duel(Rig).Buff(ren, ProcOpeType.ScaleCollision, 9 * ProcessWork.Pct100);
        // The foe lies on the left of the shape. Held at its left edge, the shape grows only to
        // the right and misses; held at the right edge or the centre, it reaches him.
        Run($"{Blow} inheritCollisionScale collisionScaleAnchor={anchor}");
        Assert.Equal(hits, foe.Status.Memory.Damages.Count);
    }

    [Fact]
    public void AnHeirTakesTheEffectOverAndHitsWithIt()
    {
        var seen = new HashSet<BulletController>();
        // Collects the controllers found under either id in each frame. A single one at the end
        // means that the heir got none of its own, and since the first bullet flies at OwnerTop,
        // the damage must come from the heir.
        Rig.AfterFrame = () => seen.UnionWith(Battle.TimeLineMng.ActiveList
            .SelectMany(run => (BulletController?[])[run.GetBullet(1), run.GetBullet(2)]).OfType<BulletController>());
        Run($"0 bullet hasCollision hasEffect effId=0 id=1 len=30 muzzle=OwnerTop motionLoop|"
            + "10 bullet hasCollision hasEffect effId=0 id=2 len=10 muzzle=TargetCenter inheritOtherEffect "
            + "inheritBulletId=1 suddenHit");
        Assert.Single(seen);
        Assert.Single(foe.Status.Memory.Damages);
    }

    [Fact]
    public void ALayerBringsInACloneThatFightsByItself()
    {
        var drop = Enemies[1];
        // A clone has a script only where its model has one.
        drop.Mind.CreateScript();
        // Here the foe owns the run instead of Ren. The clone is expected last in the enemy list,
        // as the third, with the drop's name but its own id.
        Run(WrittenTimeline.Segment(
            $"0 layer layerType=Appear appearTarget={(int)AppearTarget.Enemy} layerMonsterID={drop.DeckIndex} makeClone|"
            + "  0 show|  0 move Init len=5 pos=\"0:0 5:1\""), foe);
        var clone = Enemies[^1];
        Assert.Equal((3, drop.UnitName, true), (Enemies.Count, clone.UnitName, clone.Owner.Active));
        Assert.NotEqual(drop.GetUniqueID(), clone.GetUniqueID());
        Rig.Until(() => ren.Status.Memory.Damages.Count > 0, 30);
    }

    [Fact]
    public void AVoiceEventSpeaksTheOutfitsLine()
    {
        Run("0 voice dict|1 voice nothing");
        Assert.Empty(Rig.Warnings);
        // The lack of warnings alone would not show that anything was spoken, so the line is also
        // played directly and must give an id other than 0.
        Assert.NotEqual(0u, Battle.Sounds.PlayVoiceWithPosition(ren, "dict", ren.GetPosition(), 1));
    }

    [Fact]
    public void AUnitForgetsABulletThatIsOutOfUse()
    {
        var bullet = Fire("len=9");
        bullet.isUse = false;
        // Runs 1199 updates, after which the unit still knows the bullet; the 1200th makes it
        // forget.
        for (var step = 1; step < 1200; step++) ren.UpdateState();
        Assert.Same(bullet, ren.Bullets.Find(bullet.buid));
        ren.UpdateState();
        Assert.Null(ren.Bullets.Find(bullet.buid));
    }

    [Fact]
    public void ARunFindsABulletThatItsUnitHasLetGoOf()
    {
        var run = Battle.TimeLineMng.GetPlayer(0, 0);
        run.Setup(new() { owner = ren, target = foe, skillId = Strike, skillLv = 1 },
            WrittenTimeline.Segment("0 bullet hasCollision id=3 len=60|20 entry"), 0, null);
        Rig.Until(() => run.GetBullet(3) != null, 1);
        var bullet = run.GetBullet(3);
        ren.Bullets.LetGo();
        // Once the unit has let go, GetBullet gives null while FindBullet still returns the
        // bullet. Id 4 was never fired and gives null.
        Assert.Equal((bullet, null, null), (run.FindBullet(3), run.FindBullet(4), run.GetBullet(3)));
    }

    /// <summary>
    /// Parses one line and passes its first clip straight to the bullet manager. No timeline runs,
    /// so a bullet moves only when the test or the rig steps it.
    /// </summary>
    BulletController Fire(string words) => Bullets.PlayBulletEvent(
        (TLBulletClip)WrittenTimeline.Segment($"0 bullet hasCollision {words}").childs[0], ren,
        new() { skillLv = 1, subUnit = ren, target = foe, skillMst = MstManager.Instance.GetSkillMst(Strike) })!;

    List<int> Run(string lines) => Run(WrittenTimeline.Segment(lines));

    /// <returns>The cues that it has given.</returns>
    List<int> Run(TLBaseClip segment, BattleUnit? owner = null)
    {
        var cues = new List<int>();
        var run = Battle.TimeLineMng.GetPlayer(0, 0);
        // A fixed seed makes random picks the same in each run.
        run.RandSeed = 1;
        run.Setup(new() { owner = owner ?? ren, target = foe, skillId = Strike, skillLv = 1 }, segment, 0,
            (_, ev, cue) =>
        {
            if (ev == TimelineEvent.CameraInt) cues.Add(cue);
        });
        // Waits until no timeline is active, then gives bullets and branches 40 more frames to
        // finish, so that callers can read damage and cues at once.
        Rig.Until(() => Battle.TimeLineMng.ActiveList.Count == 0, 5);
        Rig.Step(40);
        return cues;
    }
}
