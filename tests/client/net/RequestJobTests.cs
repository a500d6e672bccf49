/*
 * Checks how RequestManager and its jobs gather pending changes into a batch and send it.
 * BatchRequest returns whether there was anything to send; with true as its first argument the
 * batch goes out without a further call, while with false the test adds a request and calls
 * ConnectStart itself. A fake carrier notes each decoded body and answers with an empty reply.
 */
using Codes = Tessary.ConnectkeyConst;

namespace Vantrel.Tests;

public class RequestJobTests : NetTest
{
    readonly List<OrderedDictionary<string, JsonKeyValue>> bodies = [];

    public RequestJobTests()
    {
        Machine.Http.Answer = request =>
        {
            bodies.Add(EnvelopeCodec.DecodeBody(EnvelopeCodec.DecodeEnvelope(request.Body).T_BODY!.P_KEY));
            return FakeHttp.Reply(Reply());
        };
        ConnectManager.Create();
        RequestJobs.CreateInstances();
        // Called twice on purpose: the second call must not add a second set of jobs, or the exact
        // lists of bodies below would hold each change twice.
        RequestJobs.CreateInstances();
    }

    public override void Dispose()
    {
        RequestManager.DestroyInstance();
        ConnectManager.Destroy();
        base.Dispose();
    }

    [Fact]
    public void Without_changes_nothing_is_sent()
    {
        // The callback fails the test if it is called, since an empty batch has no end to report.
        Assert.False(RequestManager.Instance.BatchRequest(true, () => Assert.Fail("No batch ran.")));
        Step(5);

        Assert.Empty(bodies);
        Assert.False(RequestManager.Instance.IsBusy);
    }

    /// <summary>
    /// The batch can be started through either manager. Through RequestManager the callback runs
    /// once at the end; started by ConnectManager directly, the same four requests go out and
    /// `finished` stays 0.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Pending_changes_go_ahead_of_the_screens_own_request(bool byManager)
    {
        // MagicInfo differs from SavedMagicInfo, and this difference makes the entry a pending
        // change.
        Store.UserUnit.PublicInfo.UnitDressEquipInfoList[7] = new()
        {
            UnitDressID = 7, MagicInfo = "8", SavedMagicInfo = "", MagicString = "101", PassiveSkillString = "",
        };
        Store.ChangeUnitDress(1, 3, 2);
        Store.AddUpdateSwitch("55");
        var finished = 0;

        Assert.True(RequestManager.Instance.BatchRequest(false, null));
        ConnectManager.Instance.AddRequest(new BootRequest());
        if (byManager) RequestManager.Instance.ConnectStart(() => finished++);
        else ConnectManager.Instance.ConnectStart(true, false);
        Step(20);

        // The outfit goes first, then the skills and the switch. The boot request is last,
        // although it was added before anything was sent.
        Assert.Equal(
            [Codes.T_OPE_UNIT, Codes.T_OPE_UNIT, Codes.T_OPE_UPDATE_SWITCH, Codes.T_VERSION],
            bodies.Select(body => body.GetAt(1).Key));
        Assert.Equal(["1", "3"], bodies[0][Codes.T_OPE_UNIT].P_VALUES[0]);
        Assert.Equal(["7", "", "101"], bodies[1][Codes.T_OPE_UNIT].P_VALUES[0]);
        Assert.False(Store.IsChangeDress);
        Assert.Equal(byManager ? 1 : 0, finished);
    }

    [Fact]
    public void A_refused_outfit_is_taken_off_again()
    {
        var units = Store.UserUnit.PublicInfo.UnitInfoList;
        // The unit wears outfit 3 already; the next call records the change together with outfit
        // 2, to which a refusal must return.
        units[1] = new() { UnitID = 1, UnitDressID = 3 };
        Store.ChangeUnitDress(1, newDressId: 3, prevDressId: 2);
        Machine.Http.Answer = _ =>
            FakeHttp.Reply(Message(ResponseMessage.MSG_TYPE.TYPE_NORM, ResponseMessage.MSG_CMD.CMD_RETURN));

        RequestManager.Instance.BatchRequest(true, null);
        StepUntil(() => Host.Pressed is not null);
        Host.Pressed!();
        Step(5);

        Assert.Equal(2, units[1].UnitDressID);
        // The refused change is dropped along with the outfit, so it isn't sent again.
        Assert.False(Store.IsChangeDress);
    }

    [Fact]
    public void Only_changed_decks_are_sent()
    {
        for (var i = 0; i < 5; i++)
        {
            var deck = new DeckInfo(1, i, $"deck {i}", "0:1", "", 0);
            Store.UserUnit.SavedDeckInfoList.Add(deck);
            // Each deck is compared with its saved twin. Numbers 1 and 4 get other units and so
            // differ; the other three are equal and must stay out of the request.
            Store.UserUnit.DeckInfoList.Add(i is 1 or 4 ? deck with { UnitInfo = "0:2" } : deck);
        }
        DeckEditRequestJob.CreateInstance();

        RequestManager.Instance.BatchRequest(true, null);
        Step(5);

        // Both decks share one request. Only its first three tables are checked by name, so others
        // may follow them.
        var body = Assert.Single(bodies);
        Assert.Equal([Codes.T_USER_INFO, Codes.T_USER_ACTUAL_INFO, Codes.T_OPE_DECK], body.Keys.Take(3));
        Assert.Equal(["deck 1", "deck 4"], T_OPE_DECK.Read(body[Codes.T_OPE_DECK]).Select(deck => deck.Name));
    }
}
