/*
 * Checks that the stage, its light and its cameras come back after something has changed them. The
 * tests start a battle, call the background manager or trigger a break, and read the result from
 * the objects of the loaded scene through Part and Dimness. Changes are often seen only after a
 * step, so the rig moves on between a call and its check.
 */
using State = Tessary.Battle.BattleManager.StateType;

namespace Vantrel.Tests;

public sealed class StageTests : BattleTest
{
    const int Tower = 2;

    static BackGroundManager Stage => Battle.BgMng;

    /// <summary>
    /// Looked up at each use, because the scene changes with the stage and a kept object would
    /// belong to the old one.
    /// </summary>
    static SceneObject Part(string path) => Scenes.Find(Stage.sceneName!)!.Roots.First().FindBelow(path)!;

    static float Dimness => Part("ground/floor").Get<Renderer>()!.SharedMaterial!.GetFloat(BgUtils.keyAmbientRatio);

    [Fact]
    public void TheSkyStaysHiddenUntilTheLastCallerLetsGo()
    {
        Spar([new(Ren)], Drop);
        // Two callers hide the sky; the flags only choose the groups, so the ground is left alone.
        foreach (var caller in (int[])[2, 4])
            Stage.ShowBgByGroup(caller, false, ground: false, sky: true, effect: false);
        Stage.ResetBg(2);
        Assert.Equal((false, true), (Part("sky/back").Active, Part("ground/floor").Active));
        Stage.ResetBg(4);
        Assert.True(Part("sky/back").Active);
    }

    [Fact]
    public void TheStrongestFaderDimsTheStageAndTheNextBattleBeginsBright()
    {
        Spar([new(Ren)], Drop);
        var weak = Stage.RegisterBgStack();
        var strong = Stage.RegisterBgStack();
        Stage.SetDissolve(weak, 0.3f);
        Stage.SetDissolve(strong, 0.8f);
        Rig.Step();
        // The stronger value counts, not the sum of 1.1. At 0.8 the weather is hidden as well,
        // while at 0.3 it is shown.
        Assert.Equal((0.8f, false), (MathF.Round(Dimness, 2), Part("weather").Active));
        Stage.UnregisterBgStack(strong);
        Rig.Step();
        Assert.Equal((0.3f, true), (MathF.Round(Dimness, 2), Part("weather").Active));
        // The weak fader is still registered here, so the new battle has to drop what the old one
        // left.
        Spar([new(Ren)], Drop);
        Assert.Equal(0, Dimness);
    }

    [Fact]
    public void AScriptChangesTheStageThroughAColour()
    {
        Spar([new(Ren)], Drop);
        Stage.ChangeBg(Tower, Color.White, 0.5f, 1);
        Rig.Step(20);
        // After 20 steps the chosen colour covers the stage; the light turns black again once the
        // new stage is there.
        Assert.Equal(Color.White, Graphics.AmbientLight);
        Rig.Until(() => Graphics.AmbientLight == Color.Black, 600);
        Rig.Step();
        Assert.Null(Scenes.Find("stage_hills"));
        Assert.Equal((Tower, 0), (Stage.battleBgID, Dimness));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ABreakGivesBattleAndCameraBackAlsoWhenItsClipIsCutShort(bool playsThrough)
    {
        Spar([new(Ren)], GreatClock);
        var camera = Battle.CameraMng.GetBgCamera();
        var show = Battle.BreakController;
        var viewport = camera.Viewport;
        Battle.Breaks.OnEmptyVit(Enemies[0], 0);
        // The show has taken the picture over when the camera is off, so stopping the clip before
        // this would cut nothing short.
        Rig.Until(() => !camera.Enabled);
        Assert.True(camera.Target != null && Battle.IsNowState(State.Break));
        if (!playsThrough) show.Get<ClipPlayer>()!.Stop();
        Rig.Until(() => !show.IsPlaying(), 3);
        Rig.Step(2);
        Assert.True(Battle.Breaks.IsInBreak && Battle.IsNowState(State.Main));
        // The viewport is compared with the one read before the break, as the show draws the
        // camera into a target of its own.
        Assert.Equal((true, true, viewport), (camera.Enabled, camera.Target == null, camera.Viewport));
        Assert.NotEqual(BattleLayers.Ground, Enemies[0].Owner.Layer);
    }

    [Fact]
    public void ASpiritKeepsToItsLaneAndIsCaughtOnlyByATapOnIt()
    {
        Rig.Begin(new() { Party = [new(Ren, 50)], Waves = [[Drop]], Auto = false });
        foreach (var unit in Battle.AllUnits) unit.Mind.Script = null;
        BattleConstants.CanCaptureSpirit = 1;
        var spirit = Battle.Hud.spiritPanel!;
        spirit.Setup(SpiritType.SpiritTypeFire, -4, 4, 4);
        // Calls the panel directly, so the spirit moves 20000 times while the battle stands still.
        for (var i = 0; i < 20000; i++)
        {
            spirit.UpdateMe();
            Assert.InRange(spirit.Position.X, -12, 7);
            Assert.InRange(spirit.Position.Y, 1.39f, 2.21f);
        }
        // A tap 20 units beside the spirit misses and one 12 beside it catches, so the edge lies
        // between them.
        Tap(20);
        Rig.Step(90);
        Assert.True(spirit.Owner.Active);
        Tap(12);
        Rig.Step(90);
        Assert.False(spirit.Owner.Active);

        void Tap(float beside)
        {
            // The spirit moves, so its place on the screen is worked out at the moment of the tap.
            var shown = Battle.CameraMng.GetMainCamera().WorldToScreen(spirit.Position);
            new Player(() => Rig.Step()).Tap(shown.X + beside, shown.Y);
        }
    }
}
