/*
 * Drives an animation player by hand and checks positions, callbacks and the number of running
 * presets. Make builds a player whose presets all push the one shared target along x, so its
 * position adds up over a test. Time passes for the player when a test calls update, which makes
 * the expected numbers exact.
 */
using static Tessary.UI.UISelectableAnimation;

namespace Vantrel.Tests;

public class SelectableAnimationTests : ScreenTest
{
    readonly SceneObject target;

    public SelectableAnimationTests() => target = Put<CanvasGroup>("target", Canvas.Owner).Owner;

    /// <summary>Presets move along x, as far as their number says.</summary>
    UISelectableAnimation Make(params (string Name, ActionType Type, float Time, float X)[] presets)
    {
        // The presets are filled into a template that isn't live, and the player returned is its
        // copy on the canvas.
        var template = new SceneObject("animation", live: false, rect: true);
        template.Add<UISelectableAnimation>().Fill(("presets", Array.ConvertAll(presets, preset => new Anime
        {
            name = preset.Name, actType = preset.Type, time = preset.Time,
            targets = [new()
            {
                target = target, animTrans = new() { enable = true, trans = new(preset.X, 0, 0), relative = true },
            }],
        })));
        return template.Copy(Canvas.Transform).Get<UISelectableAnimation>()!;
    }

    [Fact]
    public void PresetsRunOnceOrRepeat()
    {
        var ended = new List<string>();
        var player = Make(
            ("once", ActionType.OneShot, 1, 10), ("again", ActionType.Repeat, 1, 4), ("off", ActionType.Disable, 1, 1));
        // Neither a disabled preset nor an unknown name starts.
        Assert.False(player.StartAnime("off", null) || player.StartAnime("none", null));
        player.StartAnime("once", () => ended.Add("first"));
        player.update(0.5f);
        Assert.Equal(5, target.Transform.LocalPosition.X);
        // From where the object is, and the old callback is forgotten.
        player.StartAnime("once", () => ended.Add("second"));
        player.update(1);
        Assert.Equal((15, false), (target.Transform.LocalPosition.X, player.IsPlaying));
        Assert.Equal(["second"], ended);

        player.StartAnime("again", () => ended.Add("stopped"));
        player.update(2.25f);
        // Each round starts from the same place, 15, and doesn't add to the last: after 2.25
        // rounds x is 15 + 0.25 * 4 = 16.
        Assert.Equal((16, 1), (target.Transform.LocalPosition.X, player.BusyCount));
        player.StopAll();
        // StopAll takes effect in the next update, which still moves the target to 15 + 0.5 * 4 =
        // 17 before the callback comes.
        player.update(0.25f);
        Assert.Equal((17, "stopped", 0), (target.Transform.LocalPosition.X, ended[^1], player.BusyCount));
    }

    [Fact]
    public void EightRunAtOnceAndFollowEachOther()
    {
        // Nine presets for eight places, with time 0 so that one update ends them all.
        var player = Make([.. Enumerable.Range(0, 9).Select(i => ($"{i}", ActionType.OneShot, 0f, 1f))]);
        for (var i = 0; i < 7; i++) Assert.True(player.StartAnime($"{i}", null));
        Assert.True(player.StartAnime("7", () => player.StartAnime("0", null)));
        Assert.False(player.StartAnime("8", null));
        player.update(0);
        // The callback of "7" starts "0" during the update. That one is still running afterwards,
        // so one place is taken and "8" now fits.
        Assert.Equal(1, player.BusyCount);
        Assert.True(player.StartAnime("8", null));
    }
}
