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
        Tap("勝った");
        Tap("勝った");
        See("クエストクリア！");
        Tap("つぎへ");
        Until(() => IsIn(SceneTypes.Home) && play.CanTap("quest"));
        Assert.Equal(1, Store.UserQuestInfoList[11].ClearCnt);
        Tap("quest");
        See("雨傘たちの行列");
    }

    [Fact]
    public void ALostQuestLeadsHomeWithoutReward()
    {
        SignUp();
        CloseLoginBonus();
        Depart("はじめての配達", "助っ人なしで行く");
        Tap("負けた");
        Until(() => IsIn(SceneTypes.Home) && play.CanTap("quest"));
        Assert.Empty(Store.UserQuestInfoList);
        Assert.Equal(0, Store.QuestResumeInfo.QuestId);
    }

    [Fact]
    public void EachStepOfTheRoadLeadsBack()
    {
        SignUp();
        CloseLoginBonus();
        Tap("quest");
        Tap("はじめての配達");
        Tap("助っ人なしで行く");
        See("出発！");
        for (var page = 0; page < 3; page++) Tap("もどる");
        Tap("quest");
        See("はじめての配達");
    }

    void Depart(string quest, string support)
    {
        Tap("quest");
        Tap(quest);
        Tap(support);
        Tap("出発！");
        Until(() => IsIn(SceneTypes.Adv));
        Tap("goOn");
        Until(() => IsIn(SceneTypes.Battle));
    }

    static bool IsIn(SceneTypes scene) => Scenes.Active.Name == scene.ToString();
}
