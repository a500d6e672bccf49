/*
 * Builds display and stage components one at a time and checks what they show after some frames.
 * Part puts a component on an object of its own in the upper layer, Fill sets its fields by name,
 * and Step lets frames pass. Clips, skeletons and sequences are written inline as text, so their
 * lengths can be compared directly with the steps taken. BattleDebug's flags are static and
 * outlive a test, so tests that use them clear them first.
 */
using Ovrane.Localization;
using Tessary.Battle.UI;
using Tessary.Common;
using Vantrel.Rig;
using Vantrel.Skeletal;
using static Tessary.Battle.BattleDebug;

namespace Vantrel.Tests;

/// <summary>Pieces for a battle's display and stage that the sample world does not place.</summary>
public sealed class LoosePieceTests : SharedUITest
{
    /// <summary>
    /// Sixty steps make a second of clip time. Sprites are made DigitWidth wide, so that one more
    /// digit moves the chain's word by just that much.
    /// </summary>
    const int Second = 60, DigitWidth = 40;

    [Fact]
    public void AChainCountsUpTo99AndGoesWhenItsClipEnds()
    {
        var chain = Part<ChainUI>();
        var word = Part<Image>().Owner.Rect;
        var clips = chain.Owner.Add<ClipPlayer>();
        // The first clip is longer than the test waits, so only the event halfway through the
        // second can switch the chain off.
        clips.Clips = [.. AnimationClipReader.Read(
            "chain_first length=9\n  at.y 0=0\nchain_second length=1\n  call 0.5=EventAnimationEnd", "chain.clip")];
        var number = Part<ComboNumber>().Fill(("image", Changer(10)));
        chain.Fill(("number", number), ("chain", word), ("anim", clips)).Init();

        chain.Draw(2);
        var afterOneDigit = word.AnchoredPosition.X;
        Step(Second);
        Assert.True(chain.Owner.Active);
        chain.Draw(120);
        // 120 is shown as 99: one digit more than 2, hence one width. Three digits would move the
        // word by two.
        Assert.Equal(afterOneDigit + DigitWidth, word.AnchoredPosition.X);
        Step(Second);
        Assert.False(chain.Owner.Active || chain.IsEnabled);
    }

    [Fact]
    public void ASummonGaugeIsLockedWithoutABeast()
    {
        var bar = Changer(2);
        var padlock = Part<Image>().Owner;
        var gauge = Part<BattleUiSummonGauge>()
            .Fill(("gauge", bar.Image), ("button", Part<Button>()), ("barImage", bar), ("mask", padlock));
        gauge.Setup(0);
        // Even a full gauge stays locked after Setup(0), with no picture chosen. After Setup(1), 1
        // of 4 gives 0.25 and the first picture, and only 4 of 4 gives the second.
        gauge.UpdateGauge(4, 4, false);
        Assert.Equal((true, -1), (padlock.Active, bar.ImageIndex));
        gauge.Setup(1);
        gauge.UpdateGauge(1, 4, false);
        Assert.Equal((false, 0, 0.25f), (padlock.Active, bar.ImageIndex, gauge.GetAmount()));
        gauge.UpdateGauge(4, 4, false);
        Assert.Equal(1, bar.ImageIndex);
    }

    [Fact]
    public void ACastButtonShowsTheTimeLeftAndAnswersOnlyWhileAvailable()
    {
        var button = Part<Image>().Owner.Add<UIProxyButton>();
        var time = Part<Image>();
        var presses = 0;
        var cast = button.Owner.Add<BtlCastButton>().Fill(("button", button), ("offImage", Changer(2)),
            ("onGroup", time.Owner.Rect), ("timeGauge", time), ("glow", time), ("nameText", Part<Label>()));
        // The parts made after the button share its layer and would otherwise lie over it and take
        // the tap.
        button.Transform.SetAsLastSibling();
        cast.Init(_ => presses++);
        // Both passes tap the same spot, and only the one with the button available may count.
        foreach (var isAvailable in (bool[])[false, true])
        {
            cast.Setup(null!, 2, isAvailable, isActive: true, 100, 300);
            Step();
            Play.Tap(Aim.CenterOf(button.Owner));
            Step(Second);
        }
        Assert.Equal(1, presses);
        Assert.Equal(49, time.Owner.Rect.Width, 0.01);
    }

    [Fact]
    public void TheDevelopersMenuHidesItselfAndAStoppedBattleHasNoPauseButton()
    {
        var menu = Part<Image>().Owner;
        var opener = Part<UITouchArea>();
        var pause = Part<Image>().Owner;
        var tools = Part<BattleDebug>().Fill(("menuRoot", menu), ("menuBtn", opener), ("pauseButton", pause));
        Step();
        Assert.False(tools.Owner.Active || opener.RaycastTarget);
        tools.CloseMenu();
        Assert.Equal((false, true), (menu.Active, opener.RaycastTarget));
        foreach (var isStopped in (bool[])[true, false])
        {
            // Flags from the pass before must not leak into this one. Hiding the button first
            // means that only the second call can have made it visible.
            BattleDebug.Clear();
            if (isStopped) BattleDebug.Set(DebugFlg.BattleStop);
            tools.ShowPauseButton(false);
            tools.ShowPauseButton(true);
            Assert.Equal(!isStopped, pause.Active);
        }
    }

    [Fact]
    public void AGroupOfSwitchesIsThrownAsOne()
    {
        BattleDebug.Clear();
        BattleDebug.Set(DebugFlg.EnemyCollision | DebugFlg.BattleStop);
        Assert.Equal(DebugFlg.EnemyCollision, BattleDebug.GetFlg(DebugFlg.CollisionMask));
        // A group with just one of its switches on counts as on, so inverting clears the whole
        // group and returns false. BattleStop lies outside the group and stays. From all off,
        // inverting sets every switch of the group and returns true.
        Assert.False(BattleDebug.Invert(DebugFlg.CollisionMask));
        Assert.Equal(DebugFlg.BattleStop, BattleDebug.GetFlg(DebugFlg.CollisionMask | DebugFlg.BattleStop));
        Assert.True(BattleDebug.Invert(DebugFlg.CollisionMask));
        Assert.Equal(DebugFlg.CollisionMask, BattleDebug.GetFlg(DebugFlg.CollisionMask));
        BattleDebug.Clear();
        Assert.False(BattleDebug.IsSet(DebugFlg.CollisionMask | DebugFlg.BattleStop));
    }

    [Fact]
    public void AListBoxTellsWhichLineWasTapped()
    {
        var line = Part<Label>();
        line.Owner.Rect.SizeDelta = new(10, 50);
        // The template is switched off, so the tap can only land on a line made from it.
        line.Owner.Active = false;
        var box = Part<Image>().Owner;
        var group = new SceneObject("lines", box, rect: true).Rect;
        var chosen = -1;
        box.Add<BtlSettingListBox>().Fill(("group", group), ("textTemplate", line))
            .Setup(200, ["a", "b", "c"], index => chosen = index);
        // Three lines of 50 and a margin of 8 give 158, and the width of 200 grows by the same 8.
        // The middle, at 79, falls in the second line, index 1.
        Assert.Equal(new Vector2(208, 158), box.Rect.SizeDelta);
        Step();
        Play.Tap(box);
        Assert.Equal(1, chosen);
    }

    [Fact]
    public void APrecastIconRunsOutWithItsLastThreeSeconds()
    {
        var figure = Part<SkeletonGraphic>();
        figure.Data = SkeletonReader.Read("""
            bones
              root
            slots
              root
            animation anim_senior_mgc_text_loop length=1
            animation anim_senior_mgc_text_end length=3
            """, "precast.skeleton");
        // Makes sure that the inline skeleton really has the closing animation before the icon
        // depends on it.
        Assert.NotNull(TerrainFxWater.GetAnimation(figure, "anim_senior_mgc_text_end"));
        var proxy = Part<ProxySkeletalAnim>();
        proxy.skeletal = figure.Owner.Add<SkeletalAnimationController>();
        var icon = Part<BtlPrecastIcon>().Fill(("proxySkeletal", proxy));
        Step();

        icon.Show(3, 10 * Second);
        Assert.EndsWith("loop", figure.Figure.Tracks![0]!.Animation.Name);
        icon.Show(3, 3 * Second);
        icon.Show(3, Second);
        Assert.EndsWith("end", figure.Figure.Tracks[0]!.Animation.Name);
        // With one second left, the three-second closing animation must stand at 3 - 1 = 2, so
        // that both finish together.
        Assert.Equal(2, proxy.skeletal.GetTime(), 0.01);
    }

    [Fact]
    public void ABreakBannerIsStampedFlaresAndCools()
    {
        var body = Part<Image>().Owner.Add<BreakBannerImage>();
        var glow = Part<Image>().Owner.Add<BreakBannerImage>();
        var banner = Part<BreakBanner>().Fill(("Body", body), ("Glow", glow));
        banner.Show(true);
        Assert.Equal(1.8f, banner.Transform.LocalScale.X, 0.01f);
        // Steps add up: this looks at half a second, when the glow is still lit, and the next
        // check at one and a half, when it is out and the rim is black.
        Step(Second / 2);
        Assert.Equal(0.7f, banner.Transform.LocalScale.X, 0.01f);
        Assert.True(glow.Owner.Active);
        Step(Second);
        Assert.Equal((false, Color.Black), (glow.Owner.Active, body.RimColor));
    }

    [Fact]
    public void ASpriteMeshTakesTheChosenShapeAndItsTint()
    {
        var sprites = Sprites(2);
        var mesh = new SceneObject("mesh").Add<Tessary.Battle.SpriteMesh>();
        // Index 1 is chosen because a mesh that just kept the first sprite would pass with 0.
        mesh.Fill(("sprites", sprites)).SetImageSprite(1);
        mesh.color = Color.Red;
        Assert.Same(sprites[1].Mesh, mesh.Get<MeshFilter>()!.Mesh);
        Assert.Equal(Color.Red, mesh.Get<MeshRenderer>()!.Material.Color);
    }

    [Fact]
    public void ACameraHelperBringsBothStages()
    {
        var camera = new SceneObject("camera").Add<CMHelper>();
        // Only the helper was added; both stages are looked for after a frame has passed.
        Step();
        Assert.Equal(0.2f, camera.Get<AimStage>()!.DeadZoneWidth);
        Assert.Equal(BindingMode.WithTarget, camera.Get<BodyStage>()!.BindingMode);
    }

    [Fact]
    public void ASequenceCoversTheScreenWhereItsFaderClipBegins()
    {
        // Starts from an uncovered screen, as a fader left showing would spoil the first check.
        // The clip runs from 0.5 to 1, and the checks fall at 0.25 and 0.75 seconds.
        UI.FadeOut(0, null);
        var director = new SceneObject("director").Add<Director>();
        director.Sequence = SequenceReader.Read("ForceFader cover\n  0.5-1 fadeColor=#ffffff", "a.sequence");
        director.Play();
        Step(Second / 4);
        Assert.False(UI.IsShowFader());
        Step(Second / 2);
        Assert.True(UI.IsShowFader());
    }

    [Fact]
    public void PassiveLinesSortByTheirUnits()
    {
        List<PassiveLineInfo> lines = [new(101, 1, 0), new(2, 3, 0), new(1, 2, 0)];
        lines.Sort(PassiveLines.Compare);
        // The first argument decides: 1, 2, 101 belong to the ids 2, 3, 1. Sorting by id would
        // give 1, 2, 3.
        Assert.Equal([2, 3, 1], lines.Select(static line => line.id));
    }

    /// <summary>
    /// Each sprite is a separate object even though the pictures are alike, which lets a test tell
    /// them apart by reference.
    /// </summary>
    static Sprite[] Sprites(int count) =>
        [.. Enumerable.Range(0, count).Select(_ => new Sprite(Texture.White, new Rect(0, 0, DigitWidth, 30)))];

    T Part<T>() where T : Component, new() =>
        new SceneObject(typeof(T).Name, UI.GetLayer(LayerTypes.Upper).Owner, rect: true).Add<T>();

    ChangeSpriteImage Changer(int sprites) =>
        Part<Image>().Owner.Add<ChangeSpriteImage>().Fill(("sprites", Sprites(sprites)));
}
