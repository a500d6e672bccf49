/*
 * Plays a new account through the first quest, then collects in the facilities what the quest has
 * brought. The steps build on one another: the shop purchase comes before the quest, the spirit is
 * touched during the fight, and the facilities are visited once the result is left.
 */
using Tessary;
using Tessary.Connect;

namespace Vantrel.Tests;

public sealed class FacilityTests : PlayedGame
{
    /// <summary>
    /// The first four are facility ids, which Visit also casts to FacilityType; Breeze is a key
    /// among the important items.
    /// </summary>
    const int Collector = 1, Band = 2, Treasures = 3, Cages = 4, Breeze = 8501;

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
        Tap("もどる");
        Depart("はじめての配達");
        var battle = AwaitFight();
        Until(() => battle.Hud.spiritPanel!.Owner.Active);
        Assert.True(battle.OnTouchSpirit());
        // For collector and band, this wave is beaten in earnest.
        Until(() => !battle.IsNowState(Tessary.Battle.BattleManager.StateType.Main));
        DecideWave(isWin: true);
        LeaveResult();
        Assert.Contains(Breeze, Store.UserItem.ItemImportantInfoList.Keys);

        Visit(Cages, () => Receive("そよ風の子"));
        Visit(Collector, () => Receive("ついてくる水たまり"));
        Visit(Band, () =>
        {
            See("雨だれ木琴のポツン");
            Tap("演奏する");
        });
        // Has to come before the visit, which expects this treasure's reward to be waiting.
        Ask(new TreasureFindRequest(1));
        Visit(Treasures, () => Receive("はじめのひと箱"));
    }

    void Visit(int id, Action stay)
    {
        Map.ScenePush(SceneTypes.Facility, new FacilitySceneParameters(id, (FacilityType)id, 0, false));
        Until(() => IsIn(SceneTypes.Facility));
        stay();
        Tap("もどる");
        Until(IsOnMap);
    }

    /// <summary>
    /// The last check looks at the whole screen, so no other reward may be waiting in the same
    /// facility.
    /// </summary>
    void Receive(string entry)
    {
        See(entry);
        Tap("うけとる");
        See("お礼をもらいました");
        Tap("OK");
        Assert.False(play.Sees("うけとる"));
    }
}
