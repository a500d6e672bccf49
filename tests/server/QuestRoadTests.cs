/*
 * Plays the way to a quest by hand in the whole game: won, lost, or abandoned before departure.
 * Each test signs up and closes the login bonus first, because that leads to the home screen from
 * which the map opens.
 */
using Tessary;
using Tessary.Data;

namespace Vantrel.Tests;

/// <summary>From home to a quest and back.</summary>
public sealed class QuestRoadTests : PlayedGame
{
    [Fact]
    public void AClearedQuestIsRewardedAndOpensTheNext()
    {
        SignUp();
        CloseLoginBonus();
        Depart("はじめての配達", "ミナト　ランク12");
        Assert.Equal(200000001, Store.RainUserInfo.FriendID);
        // One call for each of the quest's two waves.
        DecideWave(isWin: true);
        DecideWave(isWin: true);
        LeaveResult();
        Assert.Equal(1, Store.UserQuestInfoList[11].ClearCnt);
        OpenDungeon(3);
        See("雨傘たちの行列");
    }

    [Fact]
    public void ALostQuestLeadsBackWithoutReward()
    {
        SignUp();
        CloseLoginBonus();
        Depart("はじめての配達");
        DecideWave(isWin: false);
        Until(IsOnMap);
        Assert.Empty(Store.UserQuestInfoList);
        Assert.Equal(0, Store.QuestResumeInfo.QuestId);
    }

    [Fact]
    public void EachStepOfTheRoadLeadsBack()
    {
        SignUp();
        CloseLoginBonus();
        OpenDungeon(1);
        Tap("はじめての配達");
        Tap("助っ人なしで行く");
        See("出発！");
        // Three steps back for the three pages opened: departure, supporters and quest list.
        for (var page = 0; page < 3; page++) Tap("もどる");
        OpenDungeon(1);
        See("はじめての配達");
    }
}
