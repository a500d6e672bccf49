using System.Numerics;
using Tessary.UI;
using Tessary.UI.Base;
using Vantrel.UI;

namespace Vantrel.Tests;

public class FlipButtonTests : ScreenTest
{
    /// <summary>Plays everything at once.</summary>
    sealed class Animations : UISelectableAnimation
    {
        static readonly string[] names = ["Normal", "Click", "Highlight", "Selected", "Disabled"];

        public readonly List<string> Played = [];

        public override bool IsPlaying => false;

        public override bool StartAnime(uint id, Action? endCallback)
        {
            if (Array.Find(names, name => GetID(name) == id) is not { } name) return false;
            Played.Add(name);
            endCallback?.Invoke();
            return true;
        }

        public override void StopAnime(uint id) { }

        public override void update(float deltaTime) { }
    }

    readonly FlipButton button;
    readonly Animations shown;
    int clicks;

    public FlipButtonTests()
    {
        var place = Put<Image>("button", Canvas.Owner).Owner;
        shown = place.Add<Animations>();
        button = place.Add<FlipButton>();
        UIButtonBase.AddButtonCallback(button, () => clicks++);
        Play.Step();
        shown.Played.Clear();
    }

    [Fact]
    public void AClickCountsOnceInAMoment()
    {
        Time.Scale = 0;
        Play.Tap(button.Owner);
        Play.Tap(button.Owner);
        Assert.Equal((1, "Highlight, Normal, Click, Normal"), (clicks, string.Join(", ", shown.Played)));
        Play.Step(12);
        Play.Tap(button.Owner);
        Assert.Equal(2, clicks);
        Play.Tap(Middle, finger: 1);
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void ASwitchKeepsItsLook()
    {
        AuthoredMembers.Find(typeof(FlipButton), "toggle")!.Set(button, true);
        Play.Tap(button.Owner);
        Assert.Equal((true, "Selected"), (button.isOn, shown.Played[^1]));
        button.selectable = false;
        Assert.Equal("Disabled", shown.Played[^1]);
        Play.Step(12);
        Play.Tap(button.Owner);
        Assert.Equal((true, 1), (button.isOn, clicks));
    }

    [Fact]
    public void DragsGoToAnotherScrollView()
    {
        var list = Put<ScrollView>("list", Canvas.Owner, 300);
        list.Content = Put<CanvasGroup>("content", list.Owner, 0, 0, 100, 300).Owner.Rect;
        var relay = Put<Image>("handle", Canvas.Owner, -200).Owner.Add<UIDragEventDelegator>();
        AuthoredMembers.Find(typeof(UIDragEventDelegator), "target")!.Set(relay, list);
        Play.Step();
        var at = Middle - new Vector2(200, 0);
        Play.Drag(at, at + new Vector2(0, 40), 10);
        Assert.NotEqual(Vector2.Zero, list.Content.AnchoredPosition);
    }
}
