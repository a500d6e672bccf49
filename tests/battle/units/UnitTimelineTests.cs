/*
 * Applies timeline clips and related effects to units and checks where the units end up, how they
 * are tinted and which events are reported. Most tests build a clip by hand, with Line and Ramp
 * supplying its curves, hand it to the unit, and step the rig past the clip's length. The later
 * tests load sub units through the party, which takes a fixed order: load, wait for the creation
 * to finish, complete it, then fetch and show the unit.
 */
using Ovrane.Timeline;
using Tessary.Battle.Effect;
using Tessary.Battle.Log;
using static Ovrane.Timeline.TLMoveClip;
using static Tessary.Battle.Constants.BattleConstants;
using static Tessary.Battle.Unit.BattleUnit;

namespace Vantrel.Tests;

/// <summary>What the clips of a timeline do to a unit.</summary>
public sealed class UnitTimelineTests : UnitTest
{
    const int KettleCharacter = 903;

    static TLKeyFrame[] Line(float from, float to, int frames)
    {
        // Change per second at 60 frames a second. From 0 to 1 in 10 frames the slope is 6 and the
        // second key lies at 1/6 second; the same slope at both keys makes the curve a straight
        // line.
        var slope = (to - from) * 60 / frames;
        return [TLKeyFrame.FromParam(0, from, 0, slope, slope),
            TLKeyFrame.FromParam(frames / 60f, to, 0, slope, slope)];
    }

    static TLVectorCurve Ramp(float from, float to, int frames)
    {
        // The y curve is left out, so users of the ramp see values for x and z only.
        var curve = new TLVectorCurve { kx = Line(from, to, frames), kz = Line(from, to, frames) };
        curve.Init();
        return curve;
    }

    /// <summary>
    /// An offset of 1 equals 1000 in position units. Simple starts from the unit's own 3000 and
    /// ends at 4000. The other modes refer to the foe at -3000: -2000 is 1000 short of it on the
    /// hero's side, -4000 is 1000 beyond.
    /// </summary>
    [Theory]
    [InlineData(Mode.Simple, MFlags.SideClose, 4000)]
    [InlineData(Mode.Close, MFlags.ValidX | MFlags.IgnoreScale, -2000)]
    [InlineData(Mode.Adjusted, MFlags.SideClose | MFlags.IgnoreScale, -2000)]
    [InlineData(Mode.Adjusted, MFlags.SideDistant | MFlags.IgnoreScale, -4000)]
    [InlineData(Mode.Init, MFlags.RefGroundPos, -4000)]
    public void AMoveClipEndsWhereItsModeSays(Mode mode, MFlags flags, int x)
    {
        Hero.ChangeDirection(DirectionType.Left, true);
        Foe.ChangeDirection(DirectionType.Right, true);
        var clip = new TLMoveClip { mode = mode, mflags = flags, len = 10, pos = Ramp(0, 1, 10), ofs = new(1, 20, 0) };
        Hero.SetMoveEvent(clip, null, Foe, BulletMuzzleAim.None, 0);
        // Five steps more than the clip's length, so the move is over.
        Rig.Step(15);
        Assert.Equal(x, Hero.GetPosition().x);
    }

    [Fact]
    public void AChaseFollowsItsTargetAndReportsItsArrivalOnce()
    {
        // Both keys hold 12, which makes the speed constant.
        var speed = new TLFloatCurve { keys = Line(12, 12, 1) };
        speed.Init();
        var clip = new TLMoveClip
        {
            mode = Mode.Adjusted, mflags = MFlags.AdjustModeSpeed | MFlags.IgnoreScale, len = 90, pos = Ramp(0, 1, 90),
            fcv1 = speed, ofs = new(2, 0, 0),
        };
        List<TLUnitEvent> events = [];
        // No target is passed, so the chase goes after the unit that Hero is aiming at.
        Hero.SetMoveEvent(clip, (_, _, what) => events.Add(what), null, BulletMuzzleAim.None, 0);
        Rig.Step(10);
        Place(Foe, -5000, 2000);
        Rig.Step(90);
        // The foe moved during the chase. The offset of 2 leaves the hero 2000 short of its new x
        // of -5000, and on its new z.
        Assert.Equal(new IntVector(-3000, 0, 2000), Hero.GetPosition());
        Assert.Single(events, what => what == TLUnitEvent.Arrived);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    public void ASimpleMoveReportsItsEndWithItsOwnId(int skipped)
    {
        List<(int Id, TLUnitEvent What)> events = [];
        // The second move replaces the first before a step is taken, so id 7 must never report an
        // end.
        foreach (var (id, mode) in new[] { (7, Mode.Close), (8, Mode.Simple) })
            Hero.SetMoveEvent(new TLMoveClip { id = id, mode = mode, len = 10, pos = Ramp(0, 1, 10) },
                (_, told, what) => events.Add((told, what)), null, BulletMuzzleAim.None, skipped);
        Rig.Step(15);
        Assert.Equal([(8, TLUnitEvent.End)], events);
    }

    [Fact]
    public void AWalkGetsGoingAsItsCurveSays()
    {
        // Nobody has built the curve beforehand.
        Hero.Movement.SetMoveCurve(new TLFloatCurve { keys = Line(0, 1, 60) });
        Hero.Movement.ScriptMove(Hero.GetPosition().x + 9000, Hero.GetPosition().z, -1);
        var start = Hero.GetPosition().x;
        Rig.Step(10);
        var early = Hero.GetPosition().x - start;
        Rig.Step(30);
        // 40 steps against 10: a constant pace would cover 4 times the distance, a speed rising
        // evenly from zero about 16 times. The lower bound of 6 therefore rules out a walk that
        // ignores its curve.
        Assert.InRange(Hero.GetPosition().x - start, 6 * early, 60 * early);
    }

    [Fact]
    public void FadesMultiplyAndLeaveItWhite()
    {
        Foe.SkillTint.Add(Ramp(0.5f, 0.5f, 5), 5, puid: 2);
        Foe.SkillTint.Add(Ramp(0.5f, 0.5f, 99), 99, puid: 4);
        Rig.Step(3);
        // 0.5 times 0.5 gives 0.25 in red and blue; green stays 1 because the ramp has no y curve.
        Assert.Equal(new Color(0.25f, 1, 0.25f), Foe.Rindle.Rindle.Color);
        // The two fades end differently: this one is stopped by its id, the short one runs out
        // after its 5 frames.
        Foe.OnStopTimeline(4);
        Rig.Step(8);
        Assert.Equal(Color.White, Foe.Rindle.Rindle.Color);
    }

    [Fact]
    public void APullCarriesItToTheAttackerAndLetsGoWithTheClip()
    {
        var pull = new TLGeneralClip
        {
            len = 30, muzzle = (int)BulletMuzzle.OwnerBottom, aim = (int)BulletAim.TaretBottom,
            muzzleOfs = new(-1, 0, 0),
        };
        Hero.ChangeDirection(DirectionType.Left, true);
        Foe.Holds.ProcLogAttract(2, Hero, pull, null, default);
        Rig.Step(10);
        // A blow in the middle of the pull must not make the unit reel, so Course sees no Damage.
        Foe.Blows.ProcLogDamage(Blow(1), Hero, false);
        Assert.Equal([UnitState.Constraint, UnitState.Idle], Course(Foe));
        // The muzzle offset of -1 puts the goal about 1000 from the hero's 3000, towards the foe.
        Assert.InRange(Foe.GetPosition().x, 1700, 2100);
    }

    [Fact]
    public void ASubUnitWithAScriptOfItsOwnActsWhileItsMainUnitRests()
    {
        const int KettlesScript = 7004;
        var party = Foe.Party;
        // The list is split at colons, one entry per slot: a lone id fills slot 1, while "0:" in
        // front leaves that slot empty and makes it sub unit 2.
        party.LoadSubUnits(Foe, $"{KettleCharacter}",
            new() { unitScale = 50, independentAI = true, independentState = true, aiResourceID = KettlesScript });
        Rig.Until(party.IsCompCreateUnit);
        party.CompletedCreateUnit(false, false);
        var sub = Foe.GetSubUnit(1)!;
        sub.Visibility.Show(true, forGood: true);
        sub.SetPosition(Foe.GetPosition());
        sub.ReserveNextState(UnitState.Idle);
        sub.OnActionStart(true, null, TerrainEffectType.None);
        Rig.Until(() => sub.Performance.NumSkillUsed > 0, 30);
        // The main unit must not have been drawn into the sub unit's action: it is idle where the
        // setup put it.
        Assert.Equal((UnitState.Idle, -3000), (Foe.nowState, Foe.GetPosition().x));
    }

    [Fact]
    public void AnAuraShinesUntilItsUnitFalls()
    {
        BaseBattleParty.SetAuraParam(Foe, "0:2", false, ignoreSwitch: true);
        Foe.Aura.Start();
        Rig.Until(() => Shown(UnitAuraEffectID) == 1 && Shown(UnitAuraParticleEffectID) > 1, 2);
        Kill(Foe, Hero);
        // Counts cannot be negative, so a sum of 0 means that both effects are gone.
        Rig.Until(() => Shown(UnitAuraEffectID) + Shown(UnitAuraParticleEffectID) == 0, 5);

        static int Shown(int id) => Battle.Owner.GetAllBelow<SparkController>()
            .Count(effect => effect.EffectID == id && effect.IsPlayOrWillPlay());
    }

    [Fact]
    public void ASubUnitHangsOnItsMainUnitAndLeavesWithIt()
    {
        var main = Foe;
        var party = main.Party;
        // Fetched now because OtherFoe reads the list by index, and the removal below moves this
        // unit up to index 0.
        var other = OtherFoe;
        party.LoadSubUnits(main, $"0:{KettleCharacter}", new() { unitScale = 50 });
        Rig.Until(party.IsCompCreateUnit);
        party.CompletedCreateUnit(false, false);
        var sub = main.GetSubUnit(2)!;
        Assert.Equal(main.Rindle.OwnTint, sub.Rindle.OwnTint);
        sub.Visibility.Show(true, forGood: true);
        Battle.TimeLineMng.GetPlayer(0, 0).Setup(new() { owner = main, target = Hero }, WrittenTimeline.Segment(
            $"0 layer id=2|  0 attach len=1 muzzle={(int)BulletMuzzle.OwnerTop} aim={(int)BulletAim.TaretBottom}"), 0,
            null);
        Rig.Step(5);

        main.Movement.ScriptMove(-6000, 0, -1);
        Course(main);
        // The attach clip lasts a single frame, yet the sub unit's bottom must still sit on the
        // main unit's top after a walk.
        var gap = sub.GetMuzzlePosition(BulletMuzzleAim.OwnerBottom) - main.GetMuzzlePosition(BulletMuzzleAim.OwnerTop);
        Assert.InRange(gap.Length(), 0, 0.05f);
        Assert.Equal(main.Direction, sub.Direction);

        party.RemoveUnit(main);
        Rig.Step(2);
        // The variable still refers to an object, so this comparison is true through the equality
        // that the unit type defines for removed units.
        Assert.Equal((true, 0, 0), (sub == null, party.SubUnitList.Count, other.GetIndex()));
    }
}
