/*
 * Plays through the area map in a running game: taps, drags and pinches go in, and the map, the
 * camera, the stored data and the words on screen are checked. A test calls Begin first, which
 * signs up a player and may send switches that open more land, and then opens the map or a
 * dungeon. Rest waits out movements and messages; TapThing relies on it, then brings an anchor to
 * the middle of the view before it taps. Send runs the game until a request is done, and Skip
 * moves the clock before it asks the server for news.
 */
using Tessary.AreaMap;
using Tessary.Scene;
using Tessary.UI.AreaMap;
using Vantrel.Skeletal;

namespace Vantrel.Tests;

/// <summary>Journeys over the sample world's map.</summary>
public sealed class AreaMapTests : PlayedGame
{
    const string Delivery = "1001", AllQuests = "1001,1002,1003,1004", HillBoxOpened = "6011", BottleFound = "6015";
    const string RiverAnnounced = "6003", AnswerFound = "8555", TownBoxOpened = "6014";
    const string Diamonds = "2", ManySouls = "30", NoSouls = "31", NoZel = "33";
    const int TownClouds = 2, RiverClouds = 3, FirstQuest = 11, ToldQuest = 12;

    static CloudOperator Clouds => SceneObject.FindComponent<CloudOperator>()!;

    /// <summary>
    /// Counts only active dots, so those that exist but are still hidden give 0.
    /// </summary>
    static int Dots => Map.Owner.FindBelow("dotRoot")!.Transform.Children.Count(dot => dot.Owner.Active);

    static int Blue => SoulTank.Of(SoulType.SoulTypeBlue).Amount;

    [Fact]
    public void NewLandIsShownOnce()
    {
        Begin(Delivery);
        Tap("quest");
        // Stops as soon as the clouds are laid, without waiting for the map to be idle. Any later,
        // the river's 51 clouds might have begun to go.
        Until(() => IsIn(SceneTypes.AreaMap) && Clouds.CountCells(CloudOperator.NoRegion) > 0 && Map.Enabled);
        Assert.False(Map.IsIdle());
        Assert.Equal((51, 0), (Clouds.CountCells(RiverClouds), Dots));

        Until(IsOnMap);
        Assert.Equal((0, 119), (Clouds.CountCells(RiverClouds), Clouds.CountCells(TownClouds)));
        Assert.True(Dots > 3 && play.CanTap("dungeon3"));

        Tap("もどる");
        Until(() => IsIn(SceneTypes.Home));
        Tap("quest");
        Until(() => IsIn(SceneTypes.AreaMap) && Clouds.CountCells(CloudOperator.NoRegion) > 0 && Map.Enabled);
        // Idle at the very point where the first visit wasn't: the unveiling isn't played again.
        Assert.True(Map.IsIdle());
        Assert.Equal(0, Clouds.CountCells(RiverClouds));
        Assert.Empty(Store.UpdateSwitchList);
    }

    [Fact]
    public void TheMapFollowsTheFingerAndTheWheel()
    {
        Begin();
        OpenMap();
        Rest();
        var start = Map.Aim;
        var icon = Camera.WorldToScreen(Anchor("dungeon1").Transform.Position).AsVector2();
        // The drag starts on a dungeon's icon on purpose: it must move the view without opening
        // the place, hence the page count of 0. The view also glides on after the release, so the
        // aim is taken twice.
        play.Drag(icon, icon + new Vector2(120, 0));
        var released = Map.Aim;
        play.Step(30);
        Assert.True(Map.Aim.X < released.X && released.X < start.X - 0.2f);
        Assert.Equal(0, UIPageManager.Instance.GetPageStackCount());

        // A touchpad turns in small steps.
        for (var i = 0; i < 8; i++)
        {
            // One small turn a frame, -0.8 in all. They must add up and not be lost one by one;
            // the 40 frames afterwards let the camera come to rest.
            Input.Wheel(-0.1f);
            play.Step();
        }
        play.Step(40);
        Assert.Equal(8.8833f, Camera.Transform.Position.Y, 0.001f);

        play.Pinch(60, 460);
        Assert.Equal(AreaMapScene.ViewMode.Area, Map.viewMode);
        play.Pinch(460, 60);
        Assert.Equal(AreaMapScene.ViewMode.Mid, Map.viewMode);
        Assert.Equal(0, UIPageManager.Instance.GetPageStackCount());

        // A place without a picture gets the default one.
        var picture = Anchor("dungeon1").Owner.GetBelow<AreaMapIconGroup>(includeInactive: true)!.Owner
            .FindBelow("button/picture")!.Get<Image>()!;
        MapButton.SetMapIcon(picture, IconCollectionType.map, 987);
        Until(() => picture.Enabled);
        Assert.Equal("ot_map_icon_000000", picture.Sprite!.Name);

        // A box opened from afar leaves the camera as it found it.
        TapThing("treasurePoint1");
        Tap("OK");
        Until(() => Store.IsSwitch(HillBoxOpened, false));
        play.Step(40);
        // The height is the 8.8833 from after the wheel, rounded, and a forward Y of -1 looks
        // straight down.
        Assert.Equal((8.88f, -1f),
            (MathF.Round(Camera.Transform.Position.Y, 2), MathF.Round(Camera.Transform.Forward.Y, 3)));
    }

    [Fact]
    public void TheMarkAboveAPlaceLeadsToItsQuests()
    {
        Begin();
        OpenMap();
        Rest();
        var mark = Anchor("dungeon1").Owner.GetBelow<AreaMapIconGroup>()!.Owner.FindBelow("story")!;
        play.Tap(Camera.WorldToScreen(mark.Transform.Position).AsVector2() + new Vector2(0, 30));
        See("はじめての配達");
    }

    [Fact]
    public void ALockedViewTakesNoDragAndReturns()
    {
        Begin();
        OpenMap();
        Rest();
        var scroll = SceneObject.FindComponent<AreaMapScrollRect>()!;
        var start = scroll.GetContentPos();
        var locked = AreaMapScrollRect.LockedPosition;
        scroll.ScrollLock(true, 1);
        play.Step(30);
        // Halfway through the move the view has covered 0.875 of the distance, which is 1 - 0.5³:
        // it starts fast and slows towards the end.
        Assert.Equal(0, Vector2.Distance(Vector2.Lerp(start, locked, 0.875f), scroll.GetContentPos()), 0.01f);
        // With these, 61 frames have passed, one more than the move takes, so the drag meets a
        // view that is already at rest.
        play.Step(31);
        play.Drag(new Vector2(360, 500), new Vector2(560, 500));
        Assert.Equal(locked, scroll.GetContentPos());
        scroll.ScrollLock(false, 0);
        // A duration of 0 takes effect within the call, so no frame is played before the check.
        Assert.Equal(start, scroll.GetContentPos());

        Map.SetViewPitch(45.9f);
        // The height is 1.5 × sin 45°, about 1.061. The sine of the full 45.9° would give about
        // 1.077, far outside the tolerance, so the fraction of a degree must not count.
        Assert.Equal(1.5f * MathF.Sqrt(0.5f), Camera.Transform.Position.Y, 0.001f);
    }

    [Fact]
    public void CloudsGiveWayToTheirCellsAndTheLandIsCulledByABox()
    {
        Begin();
        OpenMap();
        Map.SetViewMode(AreaMapScene.ViewMode.Mid, forced: false);
        Rest();
        var clouds = Clouds;
        var count = clouds.Owner.GetAllBelow<CloudEntity>().Count;
        Assert.NotEqual(0, count);
        clouds.ChangeDisp(CloudOperator.DispTypes.Hex);
        // Shown counts the clouds drawn and the cells whose mesh has 12 indices, the four
        // triangles that fill a hexagon. Hex must swap all of the one for as many of the other.
        Assert.Equal((0, count), Shown());
        clouds.ChangeDisp(CloudOperator.DispTypes.Off);
        Assert.False(clouds.Owner.Active);
        clouds.ChangeDisp(CloudOperator.DispTypes.On);
        Assert.Equal((count, 0), Shown());
        clouds.IsAllCloudDisable = true;
        // Unlike ChangeDisp, whose effect is checked at once, this flag is given frames to be
        // noticed.
        play.Step(2);
        Assert.Equal((0, 0), Shown());

        var land = Scenes.Find("map_vantrel")!.Roots.Single(static root => root.Name == "am");
        var tiles = land.GetAllBelow<MeshRenderer>(includeInactive: true);
        // Right above the first tile, so that the box holds this one and not the last. The culling
        // is then called by hand, without a frame in between that could move the camera.
        Camera.Transform.Position = tiles[0].Bounds.Center + Vector3.UnitY;
        SceneObject.FindComponent<AreaMapBg>()!.UpdateVisibilityAABB();
        Assert.Equal((true, false), (tiles[0].Owner.Active, tiles[^1].Owner.Active));
        Assert.Same(tiles[0].Owner, AreaMapBg.FindChildObject(land, tiles[0].Name, 2));
        Assert.Null(AreaMapBg.FindChildObject(land, tiles[0].Name, 0));

        (int, int) Shown() => (clouds.Owner.GetAllBelow<SpriteRenderer>().Count(static cloud => cloud.Enabled),
            clouds.Owner.GetAllBelow<MeshFilter>().Count(static cell => cell.Mesh!.IndexCount == 12));
    }

    [Fact]
    public void AnIconKnowsAnUntoldStoryAndItsPreviewHasNoDarkCorners()
    {
        Begin();
        var profile = new PostProfile { Effects = [new Vignette()] };
        OpenMap();
        var volume = Map.Owner.Add<PostVolume>();
        volume.Profile = profile;
        var icon = Anchor("dungeon1").Owner.GetBelow<AreaMapIconGroup>(includeInactive: true)!;
        var told = MasterUtil.GetQuestMst(ToldQuest);
        // Both calls must give false, so the second does run. Its list names quest 12 before 11,
        // yet FirstQuest has to be 11: the order of the list doesn't decide.
        Assert.False(icon.SetIsDungeonAllClear(null) || icon.SetIsDungeonAllClear([ToldQuest, FirstQuest]));
        Assert.Equal(FirstQuest, icon.FirstQuest.QUEST_ID);
        Assert.True(icon.SetIsDungeonAllClear([ToldQuest]));
        Assert.Equal([5], icon.AdventureId);
        Send(new UpdateSwitchInfoRequest([told.SWITCH_COMPValue()!]));
        // The same list as three lines above now gives the opposite answer, because the quest's
        // switch has been sent in between.
        Assert.False(icon.SetIsDungeonAllClear([ToldQuest]));

        OpenDungeon(1);
        // The volume must end up with a profile of its own that has no effects. The shared one
        // keeps its vignette, still active, or other views using it would lose theirs too.
        Until(() => volume.Profile!.Effects is []);
        Assert.True(profile.Find<Vignette>()!.IsActive);
    }

    [Fact]
    public void TheListOfSoulSpotsLeadsTheViewToOne()
    {
        Begin();
        OpenMap();
        TapThing("soulSpot1");
        Tap("OK");
        Until(() => Store.FindSoulSpot(1, out _));
        Rest();
        var spot = Anchor("soulSpot1").Transform.Position;
        Map.LookAt(new Vector2(spot.X, spot.Z));
        play.Step(2);
        // Where the spot appears when the view is centred on it, as a measure for the end of the
        // test.
        var middle = Camera.WorldToScreen(spot).AsVector2();
        // Moved aside by 0.3, so that the list has a way to lead the view back; otherwise the
        // check would pass without any move.
        Map.LookAt(new Vector2(spot.X - 0.3f, spot.Z));
        Tap("souls");
        Tap("move");
        play.Step(120);
        Assert.True(Vector2.Distance(middle, Camera.WorldToScreen(spot).AsVector2()) < 1);
    }

    [Fact]
    public void AHarvestThatWouldFillItsTankIsToldOf()
    {
        Begin();
        OpenMap();
        TapThing("soulSpot1");
        Tap("OK");
        Until(() => Store.FindSoulSpot(1, out _));
        Skip(hours: 1);
        Tap("souls");
        See("まとめて回収");
        Store.FindSoulSpot(1, out var spot);
        var list = SceneObject.FindComponent<SoulSpotListPage>()!;
        // An hour's harvest is 120. With 121 free, one place would be left, so nothing is told;
        // one soul more and the harvest fills the tank exactly, which counts as reaching the limit
        // although the tank itself isn't full yet.
        Store.UserItem.SoulInfo.Blue = SoulTank.Of(SoulType.SoulTypeBlue).Capacity - 121;
        Assert.False(list.IsGetToMaxTank());
        Store.UserItem.SoulInfo.Blue++;
        Assert.False(Map.IsMaxTank(SoulType.SoulTypeBlue));
        Assert.True(list.IsGetToMaxTank());
        Tap("いいえ");
        Assert.True(Map.IsGetToMaxTank(SoulType.SoulTypeBlue, spot, MasterUtil.GetSoulSpotLvMst(1, spot.Lv)));
        See("タンクがいっぱい");
    }

    [Fact]
    public void SpotAndMineAreFoundHarvestedAndRaised()
    {
        Begin();
        OpenMap();
        TapThing("soulSpot1");
        Tap("OK");
        Until(() => Store.FindSoulSpot(1, out _));
        TapThing("goldMine1");
        Tap("OK");
        Until(() => Store.FindGoldMine(1, out _));
        // Taken before the harvests, as all later sums build on them: one hour brings 600 gold and
        // 120 souls.
        var zel = Store.TotalZel;
        var blue = Blue;

        Skip(hours: 1);
        Store.AddUpdateSwitch(RiverAnnounced);
        TapThing("goldMine1");
        Until(() => Store.TotalZel > zel);
        play.Step(30);
        Assert.True(play.Sees($"{zel:#,0}"), "The header counts only when the gold has arrived.");
        Until(() => play.Sees($"{zel + 600:#,0}"));
        Tap("watch");
        TapThing("soulSpot1");
        Until(() => Blue == blue + 120);
        Tap("watch");
        Assert.Equal(blue + 120, CommonUIManager.Instance.HeaderRenderer!.GetNowSoulDispValue(1));

        TapThing("soulSpot1");
        Tap("decide");
        Until(() => Store.FindSoulSpot(1, out var spot) && spot.Lv == 2);
        Skip(hours: 9);
        Tap("souls");
        Tap("まとめて回収");
        // Nine hours give 600, where the first level's rate alone would make 9 × 120 = 1,080: a
        // spot stops filling at some point.
        Until(() => Blue == blue + 120 + 600);
        Tap("expand");
        Tap("強化");
        Tap("decide");
        Until(() => SoulTank.Of(SoulType.SoulTypeBlue).Capacity == 4000);
        // The 600 of the one harvest less the 400 and 1,000 paid for the two raises. The mine
        // wasn't tapped again, so its gold from the nine hours isn't in the sum.
        Assert.Equal(zel + 600 - 400 - 1000, Store.TotalZel);
    }

    [Fact]
    public void RefusedFindsShowNothingFalse()
    {
        Begin();
        OpenMap();
        TapThing("treasurePoint2");
        See("shut");
        Tap("OK");

        // The server knows better than the map: the bottle is taken already.
        Send(new UpdateSwitchInfoRequest([BottleFound]));
        // Kept from before the refusal, to tell the old object from the one the reloaded map
        // brings.
        var bottle = TapThing("objectPoint1").GetBelow<AreaObjectEntity>()!;
        Until(() => play.CanTap("OK"));
        Assert.False(play.Sees("びんの手紙"));
        Assert.True(bottle.Interactable);
        Tap("OK");
        // Nothing assigns to bottle again, so it equals null only once the engine has destroyed
        // its object, which proves the reload.
        Until(() => bottle == null && IsOnMap());

        // A refusal has the map loaded anew, with what is true.
        Assert.False(Anchor("objectPoint1").Owner.GetBelow<AreaObjectEntity>(includeInactive: true)!.Interactable);
        // A find that succeeds shows that the refusal hasn't left the map stuck.
        TapThing("soulSpot1");
        Tap("OK");
        Until(() => Store.FindSoulSpot(1, out _));
    }

    [Fact]
    public void ADoubleTapChangesTheViewAndGoesBackOnce()
    {
        Begin();
        OpenMap();
        TapTwice(new Vector2(490, 420));
        Assert.Equal(AreaMapScene.ViewMode.Mid, Map.viewMode);
        TapTwice(new Vector2(490, 420));

        OpenDungeon(1);
        play.Step(60);
        // Both taps hit the back button. If both counted, the second would go on from the map to
        // the home scene.
        TapTwice(Aim.At(Aim.Find("もどる")));
        play.Step(60);
        Assert.True(IsOnMap());

        static void TapTwice(Vector2 place)
        {
            play.Tap(place);
            play.Step(5);
            play.Tap(place);
            play.Step(60);
        }
    }

    [Fact]
    public void TheWholeCountryHoldsItsSecrets()
    {
        Begin(AllQuests);
        OpenMap();
        Assert.Equal(0, Clouds.CountCells(RiverClouds) + Clouds.CountCells(TownClouds));
        TapThing("treasurePoint2");
        See("ねじ巻きの宝箱");
        Tap("OK");
        TapThing("treasurePoint3");
        See("流れついた小包");
        // The icon's image arrives later than the window, so it is waited for before the window is
        // closed.
        Until(static () => Aim.Find("window/icon").Get<UIItemIcon>()!.GetIconImage(out _, out _));
        Tap("OK");
        TapThing("treasurePoint4");
        See("先週の火曜日の箱");
        Tap("OK");
        Until(() => Store.IsSwitch(TownBoxOpened, false));
        TapThing("objectPoint1");
        See("びんの手紙");
        Tap("OK");
        Assert.True(Store.IsSwitch(BottleFound, false));

        OpenDungeon(4);
        See("「道のおわりのポスト」を見つけた！");
        // The first visit ends with the news that the place is found; it takes a second one to get
        // to its quests.
        OpenDungeon(4);
        See("宛先のない手紙");
        Until(() => Scenes.Find("stage_roadend") is not null);
        Tap("もどる");
        // The stage shown behind the quests has to be unloaded again, or it would stay beneath the
        // map.
        Until(() => Scenes.Find("stage_roadend") is null && IsOnMap());

        // The first bottle has a second one behind it, which is found by its story.
        TapBack();
        Until(() => IsIn(SceneTypes.Home));
        OpenMap();
        TapThing("objectPoint2");
        Until(() => Story != null);
        Skip(IsOnMap);
        Assert.True(Store.IsSwitch(AnswerFound, false));
    }

    [Fact]
    public void ModelsAreFoundForGoodAndTheSunFadesByTheRiver()
    {
        Begin(AllQuests);
        OpenMap();
        TapThing("objectPoint3");
        See("落としものの小包");
        Tap("OK");
        TapThing("objectPoint4");
        See("丘のかざぐるま");
        Tap("OK");
        // Checked without leaving the map, and again below after it was opened anew: a found thing
        // must vanish at once and not return with the next loading.
        Assert.Equal((false, false), Models());

        Rest();
        var light = Map.Owner.FindBelow("mapCamera/flare/beams")!.Get<MeshRenderer>()!.Material;
        // One place on either side of the fade. The alphas are compared exactly, so both must lie
        // where it has fully ended, and 70 frames let it get there.
        foreach (var (x, alpha) in (ReadOnlySpan<(float, float)>)[(-4, 1), (-0.75f, 0)])
        {
            Map.LookAt(new(x, 1));
            play.Step(70);
            Assert.Equal(alpha, light.Color.A);
        }

        Tap("もどる");
        Until(() => IsIn(SceneTypes.Home));
        OpenMap();
        Assert.Equal((false, false), Models());

        // The parcel is hidden by its renderer, the pinwheel by its whole object. Inactive ones
        // must be included in the search, or a hidden model would not be found at all.
        static (bool Parcel, bool Pinwheel) Models() => (
            Scenes.Find("map_vantrel")!.Roots.Single(static root => root.Name == "things")
                .GetBelow<MeshRenderer>(includeInactive: true)!.Enabled,
            Anchor("objectPoint4").Owner.GetBelow<SkeletonRenderer>(includeInactive: true)!.Owner.Active);
    }

    [Fact]
    public void TheMerchantSellsEachThingOnceAndNothingOnCredit()
    {
        Begin();
        var zel = Store.TotalZel;
        OpenDungeon(1);
        Tap("tabs/shop");
        Tap("旅のクッキー");
        Tap("はい");
        Until(() => Store.TotalZel == zel - 200 && play.Sees("売り切れ"));
        Tap("旅のクッキー");
        // Something that must not appear needs time in which it could.
        play.Step(30);
        Assert.False(play.Sees("はい"));

        Ask(new DebugToolRequest(NoZel));
        Tap("500");
        Tap("はい");
        See("ゼル不足");
    }

    [Fact]
    public void DiamondsMakeUpForSoulsAndAFullTankTakesNoHarvest()
    {
        Begin(AllQuests);
        // Souls are emptied and diamonds given, so that the raise below can't be paid in souls and
        // has to offer the other way.
        Ask(new DebugToolRequest(NoSouls));
        Ask(new DebugToolRequest(Diamonds));
        OpenMap();
        TapThing("soulSpot2");
        Tap("OK");
        Until(() => Store.FindSoulSpot(2, out _));
        var diamonds = Store.TotalDia;
        TapThing("soulSpot2");
        Tap("decide");
        See("ソウル不足");
        Tap("はい");
        Until(() => Store.FindSoulSpot(2, out var spot) && spot.Lv == 2);
        Assert.True(Store.TotalDia < diamonds);

        // Not waited for, unlike Send, since the notice that follows is to be answered first.
        ServerCall.SendAlone(new DebugToolRequest(ManySouls));
        See("所持上限");
        Tap("OK");
        Skip(hours: 1);
        TapThing("soulSpot2");
        See("タンクがいっぱい");
        // Declining leaves the harvest in the spot, so the next tap meets the same full tank and
        // can take the other answer.
        Tap("いいえ");
        TapThing("soulSpot2");
        Tap("はい");
        See("赤のソウルタンク");
    }

    static Camera Camera => Map.Owner.FindBelow("mapCamera")!.Get<Camera>()!;

    /// <summary>
    /// Finds inactive anchors too, as a place not yet open has one. An unknown name gives null, and
    /// the caller fails on it.
    /// </summary>
    static AreaMapObjBase Anchor(string name) =>
        Map.Owner.GetAllBelow<AreaMapObjBase>(includeInactive: true).Find(anchor => anchor.Name == name)!;

    void Begin(string? switches = null)
    {
        SignUp();
        CloseLoginBonus();
        // Several switches go as one string with commas between them. Without any, the player
        // keeps what a new account has.
        if (switches is not null) Send(new UpdateSwitchInfoRequest([switches]));
    }

    static void Send(BaseRequest request)
    {
        // Waits only for the end of the call, not for its success; a test that needs the effect
        // has to check it itself.
        var call = ServerCall.Send(request);
        Until(() => call.IsDone);
    }

    void Skip(int hours)
    {
        // The clock goes first: the server reckons by it, so the update then answers for the later
        // hour.
        Machine.Clock.Now += TimeSpan.FromHours(hours);
        Send(new CycleAreaUpdate());
    }

    /// <summary>Until the map takes touches again, and long enough not to tap twice.</summary>
    void Rest()
    {
        // Counts 40 frames, after each of which the map is ready again. A message that asks for a
        // tap is tapped away, as the map would otherwise never become idle.
        for (var calm = 0; calm < 40; calm++)
        {
            Step();
            Until(() =>
            {
                if (play.Sees("画面をタップ")) play.Tap(360, 640);
                return Map.IsIdle() && play.CanTap("watch") && !ConnectManager.IsAtWork;
            });
        }
    }

    SceneObject TapThing(string name)
    {
        Rest();
        var place = Anchor(name).Transform.Position;
        Map.LookAt(new Vector2(place.X, place.Z));
        // The camera needs frames to follow before the place is projected; a point taken at once
        // would belong to the old view.
        play.Step(2);
        play.Tap(Camera.WorldToScreen(place).AsVector2());
        return Anchor(name).Owner;
    }
}
