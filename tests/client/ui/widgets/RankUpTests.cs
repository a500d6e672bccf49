/*
 * Plays the rank-up show to its end and checks the digits, the friend limit and the closing
 * callback. An early press of the back key must not end it.
 */
namespace Vantrel.Tests;

public class RankUpTests : SharedUITest
{
    [Theory]
    [InlineData(7, 1, 10, 10, null, "7")]
    [InlineData(20, 2, 10, 12, "17", "0", "2")]
    public void ANewRankIsCelebrated(int level, int risen, int before, int now, string? room, params string[] digits)
    {
        new MasterTables().Add(_ => new TeamLvMst { LV = level - risen, FRIEND_CNT = before },
            _ => new TeamLvMst { LV = level, FRIEND_CNT = now }).Load();
        DataManager.Instance.UserTeamInfo = new() { Lv = level, FriendCntAdd = 5 };
        var isOver = false;
        UI.StartRankUpEffect(risen, () => isOver = true);
        Play.Step(45);
        // The back key is a tap, and taps have to wait.
        Play.Press(Key.Escape);
        Play.Until(() => Play.Sees("touchScreen"), "the end of the show");
        // Ones come before tens, so level 20 is expected as "0", "2".
        var shown = new[] { "ones", "tens" }.Select(SceneObject.Find)
            .Where(static digit => digit is { ActiveInHierarchy: true });
        Assert.Equal(digits, shown.Select(static digit => digit!.Get<Skeletal.SkeletonGraphic>()!.Skin));
        // The limit shown is the table's count plus FriendCntAdd, 12 + 5 = 17. When the count
        // doesn't rise, 10 + 5 = 15 must not appear.
        Assert.Equal(room is not null, Play.Sees(room ?? "15"));
        Assert.False(isOver);
        Play.Press(Key.Escape);
        Play.Step(30);
        Assert.True(isOver);
        Assert.False(UI.WindowManager.IsRegistered());
    }
}
