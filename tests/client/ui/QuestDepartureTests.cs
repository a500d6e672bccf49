/*
 * Tests the way from choosing a support to a quest or its story, with a fake server and host. The
 * constructor loads one quest and the server configuration before it creates ConnectManager, which
 * Dispose destroys before the shared interface goes. Depart plays the player's answers, and the
 * tests then read from App.Calls where the application was sent.
 */
using Vantrel.Platform;
using static Tessary.Data.ResponseMessage;

namespace Vantrel.Tests;

public class QuestDepartureTests : SharedUITest
{
    const int Quest = 501, Friend = 77;

    public QuestDepartureTests()
    {
        new MasterTables()
            .Add(_ => new QuestMst { QUEST_ID = Quest, QUEST_CATEGORY = 2, CLEAR_RETURN_SCENE = 3, DIFFICULTY = 1 })
            .Load();
        Host.ConstConfig =
            new("""{ "Servers": [{ "Name": "Default", "AppURI": "http://game", "WebApiTimeout": 3 }] }""");
        ConnectManager.Create();
    }

    public override void Dispose()
    {
        ConnectManager.Destroy();
        base.Dispose();
    }

    void Depart()
    {
        UIPageManager.Instance.ShowSupport(UIQuestSelectPage.ButtonTypes.List, Quest, null, 2, null);
        App.SupportAnswer!(true, new() { FriendID = Friend });
        // The departure is answered twice: turning back must leave the same question open, so that
        // the second answer can still depart.
        App.DepartureAnswer!(Departure.TurnsBack);
        App.DepartureAnswer(Departure.Departs);
        Play.Step(50);
    }

    [Fact]
    public void AQuestStartsWithItsSupport()
    {
        Machine.Http.Answer = _ => FakeHttp.Reply(Reply());
        Depart();
        // The first call is "stay", so the test waits for a second one.
        Play.Until(() => App.Calls.Count > 1, "the quest");
        Assert.Equal(["stay", $"quest {Quest}"], App.Calls);
        Assert.Equal((Friend, 0), (QuestRequest.RainforceFriendID, QuestRequest.RainforceNpcID));
        Assert.Equal((Quest, true), (Store.LastQuestPlayParam.QuestId, Store.LastQuestPlayParam.FromHome));
    }

    [Fact]
    public void ARefusedQuestLeavesThePlayerWhereTheyAre()
    {
        Machine.Http.Answer = _ => FakeHttp.Reply(Message(MSG_TYPE.TYPE_NORM, MSG_CMD.CMD_NONE));
        Depart();
        Play.Until(() => Host.Pressed is not null, "the message");
        // The message must be pressed away before the fader can lift, and no quest may have been
        // added to the calls by then.
        Host.Pressed!();
        Play.Until(() => !UI.IsShowFader(), "the way back");
        Assert.Equal(["stay"], App.Calls);
    }

    [Fact]
    public void AStoryLeadsBackToItsQuestOnTheMap()
    {
        UIPageManager.Instance.ShowSupport(UIQuestSelectPage.ButtonTypes.Adv, Quest, [9], 2, null);
        Play.Until(() => App.Calls.Count > 0, "the story");
        Assert.Equal(["push Adv"], App.Calls);
        var story = Assert.IsType<Tessary.AdvSceneParameters>(App.Pushed);
        Assert.Equal((Quest, 2), (story.QuestId, story.QuestCategory));
        // The map travels inside the story's parameters as the scene to follow, and it must still
        // know the quest.
        var place = Assert.IsType<Tessary.AreaMapSceneParameters>(story.NextParameters);
        Assert.Equal((Tessary.SceneTypes.AreaMap, Quest, true), (story.NextScene, place.DispId, place.IsHardPlay));
    }
}
