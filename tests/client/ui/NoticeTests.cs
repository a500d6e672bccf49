namespace Vantrel.Tests;

public class NoticeTests : SharedUITest
{
    readonly List<string> log = [];
    float now;

    UINotificationMessage Notices => UI.NotificationMessage!;

    void Register(string text, string more = "") => Notices.RegisiterMessage(text, more,
        _ => log.Add($"{text} {now:0.0}"), _ => log.Add($"{text} gone"), UINotificationMessage.Point.Center, null);

    void Run(float seconds)
    {
        for (var i = 0; i < seconds * 60; i++, now += 1 / 60f) Play.Step();
    }

    [Fact]
    public void MessagesFollowEachOther()
    {
        Register("a", "second line");
        Register("b");
        Run(1);
        Assert.True(Play.Sees("second line"));
        Notices.Pause();
        Run(1.5f);
        Notices.Resume();
        Run(1);
        // The interval stood still, too.
        Assert.Equal(["a 0.0", "a gone", "b 3.4"], log);
        Assert.False(Play.Sees("second line"));
    }

    [Fact]
    public void StoppedMessagesAreNeverHeardOfAgain()
    {
        Register("a");
        Register("b");
        Run(0.5f);
        Notices.Stop(true);
        Run(4);
        Assert.Equal(["a 0.0"], log);
        // All places are free again.
        for (var i = 0; i < 4; i++) Register($"{i}");
        Run(8);
        Assert.Equal(9, log.Count);
    }
}
