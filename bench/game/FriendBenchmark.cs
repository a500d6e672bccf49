/*
 * Measures the frames of the friend list while it scrolls, after filling it with made-up friends.
 */
using Tessary.UI.Friend;
using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>A long list of friends, scrolling.</summary>
public static class FriendBenchmark
{
    const int Friends = 200;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var game = new RealGame();
        game.Play.WaitForTitle();
        game.SignUp();
        UIPageManager.Instance.ShowFriend();
        game.Until(() => game.Play.CanTap("extend"));

        var store = DataManager.Instance;
        var people = store.FriendLeadUnitInfoResList.Values.ToArray();
        // The friends are copies of the leaders that the server sent, taken in turn under their
        // own ids; at least one must be there, or the remainder divides by zero.
        for (var id = 1; id <= Friends; id++)
            store.FriendLeadUnitInfoList[id] =
                people[id % people.Length] with { FriendID = id, HandleName = $"No. {id}" };
        var list = SceneObject.FindComponent<UIFriendList>()!;
        list.Setup(FriendCategory.List, true, 0, false);
        game.Play.Step(60);
        // Goes from top to bottom in 1000 frames and starts over: frames 250 and 1250 both stand
        // at 0.75.
        yield return game.Frame("frame-friends", frame => list.ScrollRect.VerticalPosition = 1 - frame % 1000 / 1000f);
    }
}
