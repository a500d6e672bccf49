/*
 * Feeds tagged messages to a PelamWindow and checks the text its label shows, the frames that
 * takes and how a long message is scaled. The constructor gives the window its label, its size and
 * a feed count before a message is set; the tests then drive it by hand.
 */
using Ovrane.Pelam;

namespace Vantrel.Tests;

public sealed class StoryWindowTests : EngineTest
{
    sealed class Window : PelamWindow
    {
        public Label Label { get => messageText; set => messageText = value; }
    }

    readonly Window window;

    public StoryWindowTests()
    {
        SampleWorld.Open();
        var canvas = new SceneObject("canvas", rect: true).Add<Canvas>();
        window = new SceneObject("text", canvas.Owner, rect: true).Add<Window>();
        window.Label = window.Owner.Add<Label>();
        window.Owner.Rect.SizeDelta = new Vector2(624, 176);
        window.SetFeedCount(0);
    }

    /// <summary>
    /// A shown character takes one frame, and waits are cut to whole frames at 60 a second: 0.49 s
    /// is 29.4 frames, so 29 and two characters make 31.
    /// </summary>
    [Theory]
    [InlineData("abc", "abc", 3)]
    [InlineData("a<wait=0.49>b", "ab", 31)]
    [InlineData("a<wait=0.2><wait=0.29>b<speed=>", "ab", 31)]
    [InlineData("<color=#ff0000>a</color><size=20>b</size>", "<color=#ff0000>a</color><size=26>b</size>", 2)]
    [InlineData("<b>x", "bx", 2)]
    [InlineData("1 < 2<wait=0.1s>!", "1 < 2!", 12)]
    [InlineData("<speed=3>", "", 0)]
    public void TagsStyleAndPaceAMessage(string message, string shown, int frames)
    {
        window.SetMessage(message);
        var taken = 0;
        // IsFeedText is true once the message is out. The cap lets a message that never ends fail
        // instead of hanging.
        for (; !window.IsFeedText && taken < 100; taken++)
        {
            Step();
            window.OnEntry();
        }
        Assert.Equal((shown, frames), (window.Label.Text, taken));
    }

    [Fact]
    public void ALongMessageShrinksIntoItsPlaceAndTheNextOneIsLargeAgain()
    {
        var rect = window.Owner.Rect;
        window.SetMessage(new string('あ', 400));
        // PreferredHeight is measured before scaling, so it must be multiplied by the scale to
        // compare with the 176 of the place.
        Assert.InRange(window.Label.PreferredHeight * rect.LocalScale.Y, 100, 176.1f);
        Assert.Equal(624, rect.Width * rect.LocalScale.X, 0.1f);
        window.SetMessage("あ");
        Assert.Equal(1, rect.LocalScale.X);
    }
}
