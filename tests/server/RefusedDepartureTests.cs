/*
 * Checks that a refused deck edit holds back the quest start that would follow it, and that the
 * player can still depart afterwards. The tests differ in the command that the refusal carries.
 */
using Vantrel.Platform;
using static Tessary.ActionkeyConst;
using static Tessary.Data.ResponseMessage;

namespace Vantrel.Tests;

public sealed class RefusedDepartureTests : PlayedGame
{
    [Theory, InlineData(MSG_CMD.CMD_RETURN), InlineData(MSG_CMD.CMD_MESSAGE)]
    public void AQuestDoesNotBeginBehindARefusedRequest(MSG_CMD command)
    {
        SignUp();
        CloseLoginBonus();
        OpenDungeon(1);
        Tap("はじめての配達");
        Tap("助っ人なしで行く");
        Until(() => play.CanTap("出発！"));
        play.Step(40);
        // Two units change places, so that the deck goes ahead of the start.
        play.Drag(Aim.Find("DeckUnitGroup_0"), Aim.Find("DeckUnitGroup_1"));
        play.Step(10);
        // Without a changed deck no edit would be sent, and nothing would be refused.
        Assert.True(Store.CheckDeckChanged());
        var line = new RefusingLine(Machine, URL_DECK_EDIT, command);
        HttpRequest.Carrier = line;
        Tap("出発！");
        Tap(command == MSG_CMD.CMD_RETURN ? "戻る" : "OK");
        // Leaves time for a wrongly sent start to show up.
        play.Step(300);
        Assert.DoesNotContain(URL_S_QUEST_START, line.Later);
        Assert.True(IsIn(SceneTypes.AreaMap));

        Until(() => !CommonUIManager.Instance.IsShowFader());
        // After CMD_RETURN the departure page is still open; otherwise the way starts again from
        // the map.
        if (command == MSG_CMD.CMD_RETURN) Tap("出発！");
        else Depart("はじめての配達");
        AwaitFight();
    }
}
