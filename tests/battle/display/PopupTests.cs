/*
 * Checks the signs that rise over a battle: numbers, misses, weaknesses, unit rings and the sum of
 * a break. Calls on Display draw a popup directly, while calls on a unit's Hud also know the
 * struck unit and the striker, which decides merging, faces and placement. The tests then step
 * frames and search the world canvas with Shown, or measure a popup's screen area through the main
 * camera. Popups come from pools, so several tests depend on earlier ones having run out.
 */
using Tessary.Battle.UI;
using Vantrel.Skeletal;

namespace Vantrel.Tests;

public sealed class PopupTests : DisplayTest
{
    static readonly Vector3 here = new(1, 2, 3);

    /// <summary>
    /// Popups that have gone back to their pool are not found, so an empty list means that all have
    /// returned.
    /// </summary>
    static List<T> Shown<T>() where T : class => Display.worldCanvas.Owner.GetAllBelow<T>();

    /// <summary>
    /// Makes six popups: three numbers, one for each animation from 0 to 2, a recovery, a miss and
    /// a cancellation.
    /// </summary>
    static void DrawOneOfEach()
    {
        for (var animation = 0; animation < 3; animation++)
            Display.DrawDamage(1234, 0, here, 1, 2, animation, 0, false);
        Display.DrawRecovery(56, 2, here, 0);
        Display.DrawMiss(here);
        Display.DrawCancelled(here);
    }

    [Fact]
    public void EveryPopupReturnsToItsPool()
    {
        Stand();
        DrawOneOfEach();
        Display.DrawCritical(here);
        Display.DrawGuarded(here);
        for (var type = 0; type < 3; type++) Display.DrawWeak(here, type);
        Rig.Step(3);
        // Six from DrawOneOfEach, then a critical, a guard and three weaknesses: 6 + 1 + 1 + 3 =
        // 11.
        Assert.Equal(11, Shown<PopupBaseUI>().Count);
        Rig.Step(2 * Second);
        Assert.Empty(Shown<PopupBaseUI>());
    }

    [Fact]
    public void ManyHitsOnOneTargetCanAllBeRead()
    {
        Stand();
        var at = Battle.OperationUnit!.GetMuzzlePosition(BulletMuzzleAim.OwnerCenter);
        Display.DrawCritical(at);
        // The second argument is a delay in steps: hits 1 to 3 come at once, hit 4 after one step,
        // hit 15 after three. Ten steps therefore bring them all out.
        for (var hit = 1; hit <= 15; hit++) Display.DrawDamage(12 * hit, hit / 4, at, 1, hit, 0, 0, false);
        Rig.Step(10);
        var areas = Shown<PopupBaseUI>().Select(static popup => popup.AreaIn(Camera.Main!)).ToArray();
        Assert.Equal(16, areas.Length);
        // Each area is compared with those before it, which covers every pair once. An overlap
        // counts only if it is more than one pixel both wide and high, so touching edges pass.
        Assert.DoesNotContain(areas.Index(), one => areas.Take(one.Index)
            .Any(other => one.Item.Intersect(other) is { Width: > 1, Height: > 1 }));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ANumberStandsOverAFriendsHeadAndAtAFoesFeet(bool isFriend)
    {
        Stand();
        // Over no other face.
        Allies[1].SetPosition(5, 0, 3);
        var camera = Camera.Main!;
        var unit = isFriend ? Battle.OperationUnit! : Enemies.First();
        // The later a hit of a combo, the farther its number is flung.
        unit.Hud.DrawDamage(88, 0, unit.GetMuzzlePosition(BulletMuzzleAim.OwnerCenter), 1, 12, 0, 0, false, null);
        Rig.Step(2);
        var number = Assert.Single(Shown<DamageUI>()).AreaIn(camera);
        // Both places start from the unit's feet; for a friend its height is added along the
        // camera's up direction, for a foe nothing is.
        var place = unit.GetTransPosition() + (isFriend ? unit.Collision.Height : 0) * camera.Transform.Up;
        Assert.True(number.Contains(camera.WorldToScreen(place).AsVector2()));
    }

    [Fact]
    public void AStrikersHitsOnOneTargetMakeOneNumber()
    {
        Stand();
        var unit = Enemies.First();
        var other = Enemies.Last();
        Hit(unit, 20);
        Hit(unit, 22);
        Hit(other, 5);
        unit.Hud.DrawMpDamage(7, 0, here, 0, 5);
        foreach (var harm in (int[])[100, 11]) Hit(unit, harm, Allies[1]);
        // Hits add up per striker and target: 20 + 22 = 42 and 100 + 11 = 111. The 5 belongs to
        // another target, and the 7, being MP damage, stays apart from the 42 although the unit is
        // the same.
        Assert.Equal([5, 7, 42, 111], Numbers());
        Rig.Step(54);
        Hit(other, 30);
        Hit(unit, 1);
        // By now the 42 takes no more hits: the 1 has to stand alone instead of making it 43.
        Assert.Contains(1, Numbers());

        static int[] Numbers() => [.. Shown<DamageUI>().Select(static number => number.Total).Order()];
    }

    [Fact]
    public void AMissIsToldBesideTheNumberOfSomebodyElse()
    {
        Stand();
        var foe = Enemies.First();
        Hit(foe, 20, Allies[1]);
        foe.Hud.DrawMiss(here);
        Rig.Step(2);
        var place = Assert.Single(Shown<MissUI>()).AreaIn(Camera.Main!).Center;
        // The miss is drawn while an ally's number occupies the same foe, and has to find room
        // without leaving the screen sideways.
        Assert.InRange(place.X, 0, Screen.Width);
    }

    [Fact]
    public void WhoeverStandsBeforeTheLedUnitFadesAlsoInABlow()
    {
        Stand();
        var led = Battle.OperationUnit!;
        var friend = Allies[1];
        // A lower Z is nearer to the camera, so the friend now stands in front of the led unit.
        friend.SetPosition(led.GetPosition() + new IntVector(0, 0, -2000));
        Hit(Enemies.First(), 20, friend);
        Rig.Step(5);
        // Striking brings a unit to the front, yet here that must not make the friend opaque
        // again.
        Assert.InRange(friend.Rindle.Rindle.Opacity, 0, 0.5f);
    }

    [Fact]
    public void ANumberShowsTheFaceOfWhoeverStruck()
    {
        Stand();
        var own = Allies[1];
        var foe = Enemies.First();
        Hit(foe, 20, own);
        Hit(own, 20, foe);
        // The first numbers run out here, so the next ones may reuse objects that already carried
        // a face. The third has no striker and must show none, not one left from before.
        Rig.Step(Second);
        Hit(foe, 20, own);
        Hit(own, 20, foe);
        Hit(foe, 20);
        var faces = Shown<DamageUI>().Select(static number => number.Face).ToArray();
        Assert.Null(faces[2]);
        // Null counts as a value too: the ally's face, the foe's face and no face make three.
        Assert.Equal(3, faces.Distinct().Count());
    }

    [Fact]
    public void WhoeverStrikesOrIsStruckStandsBeforeAllOthers()
    {
        Stand();
        var striker = Battle.OperationUnit!;
        var struck = Enemies.First();
        var other = Enemies.Last();
        Hit(struck, 20, striker);
        Rig.Step(1);
        // Both fighters are lifted above the bystander's layer, and between them the striker has
        // the lower order.
        Assert.True(other.Layer < Math.Min(striker.Layer, struck.Layer));
        Assert.True(OrderOf(striker) < OrderOf(struck));
        Rig.Step(Second);
        // The lift is temporary: after a second the struck unit shares layer and order with the
        // bystander again.
        Assert.Equal((other.Layer, OrderOf(other)), (struck.Layer, OrderOf(struck)));

        static int OrderOf(BattleUnit unit) => unit.Rindle.Rindle.Controller!.orderInLayer;
    }

    [Fact]
    public void ANumberKeepsOffTheFaceOfWhoeverStandsBehind()
    {
        Stand();
        var camera = Camera.Main!;
        var unit = Enemies.First();
        var other = Enemies.Last();
        // The other foe is put straight behind the one about to be struck, where a number would
        // easily cover its head.
        other.SetPosition(unit.GetPosition() + new IntVector(0, 0, 1500));
        Rig.Step(2);
        Hit(unit, 88);
        Rig.Step(2);
        // The face is taken to lie 0.4 below the muzzle point at the top of the unit.
        var face = camera.WorldToScreen(other.GetMuzzlePosition(BulletMuzzleAim.OwnerTop) - 0.4f * Vector3.UnitY);
        Assert.False(Assert.Single(Shown<DamageUI>()).AreaIn(camera).Contains(face.AsVector2()));
    }

    [Fact]
    public void HitsOnAWeaknessTellOfItOnce()
    {
        Stand();
        var unit = Enemies.First();
        var other = Enemies.Last();
        foreach (var (kind, target) in (ReadOnlySpan<(int, BattleUnit)>)[(0, unit), (0, unit), (1, unit), (0, other)])
            Display.DrawWeak(here, kind, target);
        // Only the second (0, unit) is a repeat. Another kind on the same unit, or the same kind
        // on another unit, gets a sign of its own, which leaves three of four.
        Assert.Equal(3, Shown<WeakUI>().Count);
    }

    [Fact]
    public void ANumberPointsAtNobodyWhoIsGone()
    {
        Stand();
        var unit = Enemies.First();
        Hit(unit, 88);
        Rig.Step(2);
        Assert.NotEqual(0, TailLength());
        unit.Presence.IsAway = true;
        Rig.Step(2);
        Assert.Equal(0, TailLength());

        // Needs exactly one number on display; a height of zero means that its tail points at
        // nobody.
        static float TailLength() =>
            Assert.Single(Shown<DamageUI>()).Transform.Find("tail")!.Owner.Rect.Height;
    }

    [Fact]
    public void AHeavierBlowHasALargerNumber()
    {
        Stand();
        Display.DrawDamage(164, 0, here, 1, 1, 0, 0, false);
        Display.DrawDamage(26, 0, here, 1.4f, 1, 0, 0, false);
        // Ordered by total, 26 comes before 164. The sizes must then not decrease, even though the
        // 26 was drawn with the factor 1.4 and the 164 with 1.
        var sizes = Shown<DamageUI>().OrderBy(static number => number.Total).Select(static number => number.fixedScale);
        Assert.Equal(sizes.Order(), sizes);
    }

    [Fact]
    public void AnEmptyPoolAnswersWithThePlaceThatWasAskedFor()
    {
        Stand();
        // The returned place is where the number went, and with a free popup it differs from the
        // one asked for. The pool holds 100, so the next call draws nothing and gives the place
        // back unchanged.
        for (var i = 0; i < 100; i++) Assert.NotEqual(here, Display.DrawDamage(i, 0, here, 1, 1, 0, 0, false));
        Assert.Equal(here, Display.DrawDamage(1, 0, here, 1, 1, 0, 0, false));
        Assert.Equal(100, Shown<DamageUI>().Count);
    }

    [Fact]
    public void ADelayCountsStepsAndStandsStillInAPause()
    {
        Stand();
        // A delay of three steps. The ten frames spent in the pause must not count; the updates
        // called by hand afterwards do, and the number appears with the third.
        Display.DrawDamage(1, 3, here, 1, 1, 0, 0, true);
        Display.Pause();
        Rig.Step(10);
        Display.Resume();
        Display.UpdateMe();
        Display.UpdateMe();
        Assert.Empty(Shown<DamageUI>());
        Display.UpdateMe();
        Assert.Equal(here, Assert.Single(Shown<DamageUI>()).Transform.Position);
    }

    [Fact]
    public void PopupsMakeNoGarbage()
    {
        Stand();
        long Measure()
        {
            // Only the drawing lies between the two readings. The frames stepped afterwards may
            // allocate, but they return the popups so that the next run finds the pool filled.
            var before = GC.GetAllocatedBytesForCurrentThread();
            DrawOneOfEach();
            var made = GC.GetAllocatedBytesForCurrentThread() - before;
            Rig.Step(2 * Second);
            return made;
        }
        // The first run is thrown away, because first use of code and pools may allocate.
        Measure();
        Assert.Equal(0, Measure());
    }

    [Fact]
    public void AMarkOnAUnitThatCannotBeAimedAtStaysHidden()
    {
        Stand();
        // Takes a foe without a marker, so that the ring found below is the one made by this call.
        var unit = Enemies.First(enemy => !Display.Markers.Any(marker => marker.IsOwner(enemy)));
        Display.ShowUnitMarker(unit, true, showEnable: false);
        var ring = Display.Markers.Single(marker => marker.IsOwner(unit));
        Rig.Step(10);
        Assert.False(ring.upper.Enabled);
        Display.ShowUnitMarker(unit, true, showEnable: true);
        Rig.Step(2);
        Assert.True(ring.upper.Enabled);
    }

    [Fact]
    public void TheRingOfOneWhoIsTakenAwayGoes()
    {
        Stand();
        var unit = Enemies.First(enemy => Display.Markers.Any(marker => marker.IsOwner(enemy)));
        var ring = Display.Markers.Single(marker => marker.IsOwner(unit));
        // Nobody else can be marked in its place.
        Battle.ForceWin(questClear: false);
        Battle.EnemyParty.RemoveUnit(unit);
        Rig.Until(() => !ring.Owner.Active, seconds: 1);
    }

    [Fact]
    public void TheLedUnitsRingLeavesTheLastBlowsPictureWithItAndComesBackWithIt()
    {
        Stand(Drop, Kettle);
        var led = Battle.OperationUnit!;
        var striker = Allies.First(unit => unit != led);
        Assert.True(HasRing());
        // The striker is not the led unit. While another foe stands, this death changes nothing
        // for the led unit's ring; the second death is the last blow, whose picture leaves out the
        // led unit.
        Enemies[0].Blows.ProcLogDead(striker, 0, 0);
        Rig.Step(30);
        Assert.True(HasRing());
        Enemies[1].Blows.ProcLogDead(striker, 0, 0);
        Rig.Until(() => led.Rindle.Rindle.Color.A == 0, seconds: 0.1f);
        Assert.False(HasRing());

        // Putting a new enemy in the fallen one's place lets the battle go on, which brings the
        // led unit and its ring back.
        Battle.Roster.ReplaceEnemyUnit(Enemies[1].GetUniqueID(), Enemies[0].DeckIndex, keepCurrentParam: false);
        Rig.Until(() => led.Rindle.Rindle.Color.A == 1, seconds: 3);
        Assert.True(HasRing());

        // A ring has no link to the led unit that is used here; it is recognised by being active,
        // having the second of its colours and lying within 0.1 of the unit's position.
        bool HasRing() => Display.Markers.Any(marker => marker.Owner.Active && marker.upper.Color == marker.colors[1]
            && Vector3.Distance(marker.Transform.Position, led.GetTransPosition()) < 0.1f);
    }

    [Fact]
    public void TheSumOfABreakKeepsSevenDigitsAndLetsTheBattleGoOn()
    {
        Stand();
        Display.ShowBreakDamage(1_234_567);
        var signs = Display.commonGroup!.breakDamageUI.Owner.GetAllBelow<BoneFollower>()
            .Select(static sign => sign.Get<SkeletonGraphic>()!).OrderBy(static sign => sign.Figure.Skeleton!.Offset.X);
        // Each digit is a figure whose skin is named after it. Sorting by horizontal offset reads
        // them from left to right, whatever order the objects have.
        Assert.Equal("1234567", string.Concat(signs.Select(static sign => sign.Skin)));
        Assert.False(Display.IsFinishedShowBreakDamage());
        Rig.Until(Display.IsFinishedShowBreakDamage, seconds: 1.6f);
    }

    /// <summary>
    /// Goes through the struck unit's Hud, so hits by the same striker on the same unit can merge.
    /// Without a striker they share one number too, and that number shows no face.
    /// </summary>
    static void Hit(BattleUnit struck, int harm, BattleUnit? striker = null) =>
        struck.Hud.DrawDamage(harm, 0, here, 1, 1, 0, 0, false, striker);
}
