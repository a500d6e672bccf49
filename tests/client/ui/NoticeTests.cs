/*
 * Checks the queue of messages that UINotificationMessage shows one after another, with pausing,
 * stopping and the touch lock of announcements. Register logs the second at which a message starts
 * and the moment it is gone, and Run steps the frames and keeps the clock in now. The tests then
 * compare the whole log, so a message heard of too early, too late or twice is noticed.
 */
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
        // The clock moves on after the step, so what happens in the very first frame is logged as
        // 0.0.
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

    /// <summary>While the first one shows, and while the second one does.</summary>
    [Theory, InlineData(0.5f), InlineData(2.5f)]
    public void AnAnnouncementThatIsDroppedGivesTheTouchesBack(float seconds)
    {
        new MasterTables()
            .Add(sheet => new FunctionMst { FUNCTION_ID = 1, SWITCH_NEED = sheet.Text("1") })
            .Add(_ => new SwitchMst { SWITCH_ID = 1, SWITCH_TYPE = 1 }).Load();
        FunctionManager.Setup();
        Store.UserSwitchTypeInfoList[1] = new() { SwitchInfo = "8" };
        FunctionManager.CheckAchieved();
        UI.StartGetExpEffect(0, 5, 0, true, 0);
        Run(seconds);
        Assert.False(UI.IsEnableTouch());
        // Stopped before the messages have run out, the touch lock has to be given back at once,
        // without another frame.
        Notices.Stop();
        Assert.True(UI.IsEnableTouch());
    }

    [Fact]
    public void StoppedMessagesAreNeverHeardOfAgain()
    {
        Register("a");
        Register("b");
        Run(0.5f);
        Notices.Stop();
        Run(4);
        // Neither the end of a nor the start of b may be reported after the stop.
        Assert.Equal(["a 0.0"], log);
        // All places are free again.
        for (var i = 0; i < 4; i++) Register($"{i}");
        Run(8);
        // The one entry from before, and a start and an end for each of the four new messages.
        Assert.Equal(9, log.Count);
    }
}
