/*
 * Follows the clock of the time limit through two disturbances: a change of terrain while it hangs
 * in the target selection group, and taps during the terrain's announcement. The tests set a
 * battle up with Stand, drive it by taps and stepped frames, and then read Display.timerUI afresh,
 * since the object they held before may be gone.
 */
using Tessary.Battle.UI;

namespace Vantrel.Tests;

/// <summary>The clock of a time limit, wherever it is carried.</summary>
public sealed class LentClockTests : DisplayTest
{
    const int Steam = 1, Snow = 3;

    [Theory, InlineData(Steam), InlineData(Snow)]
    public void AClockThatIsLentGoesWithItsTerrainAndTheNextOneShowsWhatIsLeft(int next)
    {
        Stand();
        Rig.Step(20 * Second);
        // The parent is held because it is what moves under the target group when the button is
        // tapped.
        var clock = Display.timerUI!.GetParent();
        Play.Tap(Panel.targetSelectBtn.Owner);
        Rig.Step(Second);
        Assert.NotNull(clock.Owner.GetAbove<BattleUiTargetGroup>());

        Battle.Terrain.ChangeTo(next);
        Rig.Step(Second);
        // The local still refers to an object, so only the type's own equality can report it as
        // null, once it is destroyed.
        Assert.True(clock == null);
        Assert.True(Display.timerUI!.Owner.ActiveInHierarchy);
        // Despite its name, elapsed holds the time that is left, so it must match the wave's
        // remaining time.
        Assert.Equal(Battle.GetWaveRemainTime(), Display.timerUI.elapsed, 0.1);
        Display.SelectCurrent();
        Rig.Until(() => Battle.IsNowState(BattleManager.StateType.Main), seconds: 3);
        Rig.Step(Second);
        Play.Tap(Panel.targetSelectBtn.Owner);
        Rig.Step(Second);
        Assert.False(Battle.IsNowState(BattleManager.StateType.Main));
    }

    /// <param name="from">The frames of the announcement before the tapping begins.</param>
    [Theory, InlineData(0), InlineData(25), InlineData(50)]
    public void TapsDuringItsAnnouncementLeaveItInItsPlace(int from)
    {
        Stand();
        var place = Display.timerUI!.GetParent().Position;

        Rig.Load(new() { Party = [new(Ren)], Waves = [[Scarecrow]], Auto = false });
        Rig.Until(() => Battle.Owner.GetBelow<UITerrainFx>() is { Exists: true } told && !told.IsFinished());
        var announcement = Battle.Owner.GetBelow<UITerrainFx>()!;
        Rig.Step(from);
        Assert.False(announcement.IsFinished());
        for (var taps = 0; taps < 300 && !announcement.IsFinished(); taps++) Play.Tap(360, 640);
        Rig.Until(() => Battle.IsNowState(BattleManager.StateType.Main));
        Rig.Step(2 * Second);
        var clock = Display.timerUI!;
        Assert.True(clock.Owner.ActiveInHierarchy);
        Assert.Equal(place, clock.GetParent().Position);
        // The clock counts down: with a duration of 100, two seconds of battle must leave it
        // between 97 and 99.
        Assert.InRange(clock.elapsed, clock.duration - 3, clock.duration - 1);
    }
}
