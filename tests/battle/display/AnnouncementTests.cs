/*
 * Drives the parts of the display that tell the player something: the clock, the mission banner,
 * the passive lines, the fader and the terrain announcement. Each test brings up the quiet fight
 * of Stand, calls the part directly and reads its fields after a number of frames, without going
 * through the battle's own events.
 */
using Ovrane.Localization;
using Tessary.Battle.UI;

namespace Vantrel.Tests;

public sealed class AnnouncementTests : DisplayTest
{
    [Fact]
    public void TheClockRoundsUpAndChangesItsColour()
    {
        Stand();
        // Digits are minutes, seconds and hundredths: 30.25 gives 00 30 25, and 0.001 rounds up to
        // one hundredth. The limits belong to the more urgent colour, so exactly 30 warns and
        // exactly 10 alerts. 6061 is 101 minutes and 1 second, for which the minutes are expected
        // to read 91.
        var clock = Display.timerUI!;
        (float Left, string Digits, Color Color)[] cases =
        [
            (300, "050000", clock.NormalColor), (30.25f, "003025", clock.NormalColor),
            (30, "003000", clock.WarningColor),
            (10.25f, "001025", clock.WarningColor), (10, "001000", clock.AlertColor),
            (0.001f, "000001", clock.AlertColor),
            (6061, "910100", clock.NormalColor),
        ];
        foreach (var (left, digits, color) in cases)
        {
            clock.Setup(left, left, true);
            Assert.Equal((digits, color), (string.Concat(clock.figures.Select(static figure => figure.ImageIndex)),
                clock.figures[0].Image!.Color));
        }
    }

    [Fact]
    public void MissionsAreToldOneAfterTheOther()
    {
        Stand();
        var banner = Display.commonGroup!.missionBanner;
        var told = new List<string>();
        // Samples the text in each frame. Distinct keeps the order of first appearance, so a
        // message that was skipped or came out of turn shows in the list.
        Rig.AfterFrame = () => told.Add(banner.text.Text);
        // Shown without a step between them, so the later ones have to wait for the earlier.
        foreach (var text in (string[])["one", "two", "three"]) banner.Show(text);
        Rig.Until(() => !banner.Owner.Active, seconds: 10);
        Assert.Equal(["one", "two", "three"], told.Distinct());
    }

    [Fact]
    public void AFourthPassiveLinePushesTheOldestOut()
    {
        Stand();
        for (var i = 0; i < 4; i++) Display.ShowPassiveLine("line");
        Rig.Step(Second / 2);
        // Four lines went in and three remain, 32 apart.
        Assert.Equal([64f, 32, 0], Display.passiveMng.Lines.Select(static line => line.Owner.Rect.AnchoredPosition.Y));
        Rig.Until(() => Display.passiveMng.Lines.Count == 0, seconds: 3);
    }

    [Fact]
    public void AFadeGoesOnInAPause()
    {
        Stand();
        Display.Pause();
        Display.FadeOut(0.5f);
        // A quarter of a second is half of the fade, hence an alpha of 0.5.
        Rig.Step(Second / 4);
        Assert.Equal(0.5f, Display.fader.Alpha, 2);
        // A fade of no length must be over at once, without another step.
        Display.FadeIn(0);
        Assert.False(Display.IsFaderBusy() || Display.fader.Owner.Active);
    }

    /// <param name="tapEvery">In frames; 0 for never.</param>
    [Theory]
    [InlineData(false, false, 0, 0)]
    [InlineData(true, false, 0, 0)]
    [InlineData(true, false, 0, 7)]
    [InlineData(false, true, 0, 0)]
    [InlineData(false, true, 2, 0)]
    [InlineData(false, true, 2, 1)]
    [InlineData(false, false, 2, 25)]
    public void ATerrainIsAnnouncedToItsEndWithAllTheTimeThatItemsGive(bool isInvalid, bool isReduced, int extras,
        int tapEvery)
    {
        const int Limit = 100, Extra = 15;
        Stand();
        SceneObject? template = null;
        LanguageManager.Instance.LoadTemplate("TerrainFx_Water", loaded => template = loaded);
        Rig.Until(() => template != null);
        var terrain = (UITerrainFx)Display.CreateTerrainEffect(template)!;
        var item = new UIItemData { category = ItemCategory.Material, id = 101 };
        var mark = Display.battleLocal!.GetSceneObject("terrainGuard");
        // The invalid case has neither extras nor a running timer, so its clock has to stay at the
        // limit and end hidden.
        if (isInvalid) terrain.Setup(item, mark);
        else terrain.Setup(isReduced ? item : null, [.. Enumerable.Repeat(item, extras)], [Extra, Extra], mark);
        Rig.Until(terrain.IsLoaded);
        var clock = (TimerUI)terrain.Timer!;
        terrain.UseTimer(!isInvalid);
        clock.Setup(Limit, Limit, true);

        terrain.ShowEffect();
        Rig.AfterFrame = () =>
        {
            // Taps may hurry the show but must not swallow time: with two extras the clock ends at
            // 100 + 2 * 15 = 130, whether tapped or not.
            if (tapEvery > 0 && Time.Frame % tapEvery == 0) terrain.Skip();
        };
        Rig.Until(terrain.IsFinished, seconds: 12);
        Assert.Equal(Limit + extras * Extra, clock.elapsed);
        Assert.Equal(!isInvalid, clock.Owner.ActiveInHierarchy);
    }
}
