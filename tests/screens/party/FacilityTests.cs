/*
 * Plays one quest and then collects what it and some debug requests brought in four facilities on
 * the area map. Visit frames each stay: it enters a house, runs the given action inside, leaves,
 * and enters again to see that the story isn't repeated. TapHouse brings a house into view from
 * home or from the map, and Receive takes a reward and checks that it can't be taken twice.
 */
using Tessary.AreaMap;

namespace Vantrel.Tests;

public sealed class FacilityTests : PlayedGame
{
    const int Collector = 1, Band = 2, Treasures = 3, Cages = 4, Breeze = 8501;
    const string UmbrellasCleared = "1002", AllMaterials = "22";

    [Fact]
    public void WhatAQuestBringsIsRewardedOnceInItsFacility()
    {
        SignUp();
        CloseLoginBonus();
        OpenDungeon(1);
        Tap("ショップ");
        Tap("お天気あみ");
        Tap("はい");
        See("売り切れ");
        TapBack();
        Depart("はじめての配達");
        var battle = AwaitFight();
        Until(() => battle.Hud.spiritPanel!.Owner.Active);
        // The spirit can be touched only while its panel is up, hence the wait before.
        Assert.True(battle.OnTouchSpirit());
        // In earnest, for collector and band: both waves have three puddles at the least.
        BeatWave(battle);
        BeatWave(AwaitFight());
        LeaveResult();
        Assert.Contains(Breeze, Store.UserItem.ItemImportantInfoList.Keys);

        Ask(new UpdateSwitchInfoRequest([UmbrellasCleared]));
        TapBack();
        Until(() => IsIn(SceneTypes.Home));
        Visit(Cages, () => Receive("そよ風の子", "×3"));
        Ask(new DebugToolRequest(AllMaterials));
        Visit(Collector, () => Receive("ついてくる水たまり", "×3"));
        Visit(Band, () =>
        {
            See("雨だれ木琴のポツン");
            Tap("演奏する");
        });
        // Sent before the visit, so that the treasure house has a find to reward.
        Ask(new TreasureFindRequest(1));
        Visit(Treasures, () => Receive("はじめのひと箱", "×500"));
    }

    void BeatWave(BattleManager battle)
    {
        // Leaves each foe at 1 HP: one with 40 loses 39. The last blow must still come from the
        // fight itself, and the wait ends when the battle leaves its main state.
        foreach (var foe in battle.EnemyParty.UnitList) foe.Status.DecHp(foe.Status.GetHp() - 1, false);
        Until(() => !battle.IsNowState(BattleManager.StateType.Main));
    }

    /// <summary>The first tap finds it, the second tells its story and enters; later ones only enter.</summary>
    void Visit(int id, Action stay)
    {
        TapHouse(id);
        TapHouse(id);
        Until(() => Story != null);
        Skip(() => IsIn(SceneTypes.Facility));
        stay();
        // The plus button beside the diamonds is hidden inside a facility and must be back on the
        // map.
        Assert.False(play.Sees("diamonds/plus"));
        TapBack();
        TapHouse(id);
        // Accepting a story here as well makes a repeated one fail at the assertion instead of
        // running out the wait.
        Until(() => IsIn(SceneTypes.Facility) || IsIn(SceneTypes.Adv));
        Assert.True(IsIn(SceneTypes.Facility));
        TapBack();
        Until(IsOnMap);
        Assert.True(play.Sees("diamonds/plus"));
    }

    void TapHouse(int id)
    {
        if (IsIn(SceneTypes.Home)) Tap("quest");
        Until(() =>
        {
            if (play.Sees("画面をタップ")) play.Tap(360, 640);
            return IsOnMap();
        });
        // Inactive houses are searched too, so a missing id is the only way to get null.
        var house = Map.Owner.GetAllBelow<FacilityEntity>(includeInactive: true).Find(house => house.FacilityId == id)!;
        Map.LookAt(new(house.Transform.Position.X, house.Transform.Position.Z));
        // The map needs time to come to rest; a screen position worked out earlier would miss the
        // house.
        play.Step(40);
        var camera = Map.Owner.FindBelow("mapCamera")!.Get<Camera>()!;
        play.Tap(camera.WorldToScreen(house.Transform.Position).AsVector2());
    }

    void Receive(string entry, string given)
    {
        See(entry);
        Tap("受け取る");
        See("お礼をもらいました");
        var window = SceneObject.FindComponent<UICmnGet>()!.Owner;
        Until(() => window.GetAllBelow<Label>().Exists(text => text.Text == given));
        Tap("OK");
        // With the button gone, the same reward can't be claimed again.
        Assert.False(play.Sees("受け取る"));
    }
}
