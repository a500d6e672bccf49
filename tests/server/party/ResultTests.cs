/*
 * Plays the first quest to open the way to the second, which is fought with a chosen helper, then
 * walks through the second quest's result. The three waits after it fix the order: growth, the new
 * unit's page, the friend request.
 */
using Tessary;
using Tessary.Connect;
using Tessary.UI.Common;

namespace Vantrel.Tests;

public sealed class ResultTests : PlayedGame
{
    [Fact]
    public void TheResultTellsGrowthThenTheNewcomerThenAsksForFriendship()
    {
        SignUp();
        CloseLoginBonus();
        Depart("はじめての配達");
        DecideWave(isWin: true);
        DecideWave(isWin: true);
        LeaveResult();
        Depart("雨傘たちの行列", "ミナト　ランク12");
        DecideWave(isWin: true);
        DecideWave(isWin: true);
        Skip(() => play.Sees("クエストクリア！"));
        // CanTap is asked right before each tap, because a tap runs frames and may change what the
        // next button finds.
        Until(() =>
        {
            foreach (var button in (string[])["OK", "つぎへ", "screenBtn"])
                if (play.CanTap(button)) play.Tap(button);
            return UIFirstGetPage.Instance != null;
        });
        Until(() =>
        {
            if (play.CanTap("FirstGetPage(Clone)")) play.Tap("FirstGetPage(Clone)");
            return play.Sees("ステータス");
        });
        Until(() =>
        {
            if (play.CanTap("もどる")) play.Tap("もどる");
            return play.Sees("フレンド申請");
        });
        Tap("はい");
        Until(IsOnMap);
        Assert.Contains(QuestRequest.RainforceFriendID,
            Store.FriendLeadUnitInfoReqList.Keys.Concat(Store.FriendLeadUnitInfoList.Keys));
    }
}
