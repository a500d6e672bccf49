/*
 * Follows changes that the player makes in the store, such as outfits, equipment, switches and
 * decks, until the server has confirmed or refused them. The constructor fills the store through
 * replies, and a fake carrier decodes each request into `bodies` and answers it. SendChanges
 * returns null when nothing is pending, so the tests also use it to ask what is left to send.
 */
using Vantrel.Platform;
using static Tessary.Data.ResponseMessage;
using Codes = Tessary.ConnectkeyConst;

namespace Vantrel.Tests;

public class PendingChangesTests : NetTest
{
    /// <summary>
    /// The first number is the ID of the one unit, the others are outfits; Plain is the one the
    /// server reports at the start.
    /// </summary>
    const int Unit = 1, Plain = 2, Blue = 3, Red = 4;

    readonly List<OrderedDictionary<string, JsonKeyValue>> bodies = [];

    public PendingChangesTests()
    {
        Answer(() => Reply());
        ConnectManager.Create();
        // Comes in as replies, so it counts as what the server already knows. Nothing is pending
        // until a test departs from it.
        Receive(Codes.T_USER_UNIT_INFO, Units(Plain));
        Receive(Codes.T_USER_UNIT_DRESS_EQUIP_INFO,
            T_USER_UNIT_DRESS_EQUIP_INFO.Write([new() { UnitDressID = Plain, EquipInfo = "1:0" }]));
        Receive(Codes.T_USER_DECK_INFO, T_USER_DECK_INFO.Write([.. Enumerable.Range(0, 5).Select(Deck)]));
    }

    static int Worn => Store.UserUnit.PublicInfo.UnitInfoList[Unit].UnitDressID;

    public override void Dispose()
    {
        ConnectManager.Destroy();
        base.Dispose();
    }

    [Fact]
    public void WithoutChangesNothingIsSent()
    {
        Assert.Null(ServerCall.SendChanges());
        Step(5);
        Assert.Empty(bodies);
    }

    [Fact]
    public void AllKindsOfChangesGoAheadOfAScreensOwnRequest()
    {
        Store.ChangeUnitDress(Unit, Blue);
        var worn = Store.UserUnit.PublicInfo.UnitDressEquipInfoList;
        // Puts a changed copy in place of the outfit's entry. Its equipment and its skills both
        // differ now, and they are sent in separate requests.
        worn[Plain] = worn[Plain] with
        {
            EquipInfo = "1:9", MagicInfo = "8", MagicString = "101", PassiveSkillString = "",
        };
        Store.AddUpdateSwitch("55");
        Store.UserUnit.DeckInfoList[1] = Deck(1) with { UnitInfo = "0:2" };
        Store.UserUnit.DeckInfoList[4] = Deck(4) with { UnitInfo = "0:2" };

        var call = ServerCall.Send(new BootRequest());
        StepUntil(() => call.IsDone);

        // The second table of each body tells the kinds apart. Outfit, skills, equipment, switch
        // and decks go out in this order, and the screen's boot request comes last.
        Assert.Equal([Codes.T_OPE_UNIT, Codes.T_OPE_UNIT, Codes.T_OPE_UNIT, Codes.T_OPE_UPDATE_SWITCH,
            Codes.T_USER_ACTUAL_INFO, Codes.T_VERSION], bodies.Select(static body => body.GetAt(1).Key));
        Assert.Equal([$"{Unit}", $"{Blue}"], bodies[0][Codes.T_OPE_UNIT].P_VALUES[0]);
        Assert.Equal([$"{Plain}", "", "101"], bodies[1][Codes.T_OPE_UNIT].P_VALUES[0]);
        Assert.Equal([$"{Plain}", "1:9"], bodies[2][Codes.T_OPE_UNIT].P_VALUES[0]);
        // Of the five decks just the two changed ones travel, together in one request.
        Assert.Equal(["deck 1", "deck 4"], T_OPE_DECK.Read(bodies[4][Codes.T_OPE_DECK]).Select(deck => deck.Name));
        Assert.Null(ServerCall.SendChanges());
        Assert.Equal(Blue, Worn);
    }

    /// <summary>
    /// The player puts on the blue outfit and, while that is on its way, perhaps another one. The server answers with
    /// what its player wears.
    /// </summary>
    [Theory]
    [InlineData(Blue, Blue, Blue, 0)]
    [InlineData(Red, Blue, Red, Red)]
    [InlineData(Plain, Blue, Plain, Plain)]
    [InlineData(Blue, null, Plain, 0)]
    [InlineData(Red, null, Red, Red)]
    public void OnlyWhatWasSentIsSettled(int meanwhile, int? answer, int worn, int sentNext)
    {
        // With an answer, the server reports that outfit as worn; null stands for a refusal by
        // message.
        Answer(() => answer is { } there
            ? Reply((Codes.T_USER_UNIT_INFO, Units(there)))
            : Message(MSG_TYPE.TYPE_NORM, MSG_CMD.CMD_RETURN));
        Store.ChangeUnitDress(Unit, Blue);
        var call = ServerCall.SendChanges()!;
        // In the case (Red, Blue, Red, Red) Blue is on its way when Red is put on. The server
        // confirms Blue, yet Red stays on and is sent next. With (Blue, null, Plain, 0) the
        // refused Blue is the latest choice, so the unit goes back to Plain and nothing is left to
        // send.
        Store.ChangeUnitDress(Unit, meanwhile);
        // A refused call ends only after the player has pressed the box's button.
        if (answer is null)
        {
            StepUntil(() => Host.Pressed is not null);
            Host.Pressed!();
        }
        StepUntil(() => call.IsDone);

        Assert.Equal((answer is not null, worn), (call.Succeeded, Worn));
        bodies.Clear();
        // Going back to Plain while Blue is under way is a change too, because the server has Blue
        // by then.
        Assert.Equal(sentNext != 0, ServerCall.SendChanges() is not null);
        Step(3);
        if (sentNext != 0) Assert.Equal([$"{Unit}", $"{sentNext}"], bodies[0][Codes.T_OPE_UNIT].P_VALUES[0]);
    }

    [Fact]
    public void AChangeOutlastsTheReplyToSomethingElseAndACallThatFailsBeforeIt()
    {
        Answer(() => Reply((Codes.T_USER_UNIT_INFO, Units(Plain))));
        // Sent before the outfit changes, so its reply still reports Plain. That reply has nothing
        // to do with the change and must not undo it.
        var poll = ServerCall.SendAlone(new CycleHomeUpdate(), WaitingSign.None);
        Store.ChangeUnitDress(Unit, Blue);
        StepUntil(() => poll.IsDone);
        Assert.Equal(Blue, Worn);

        Answer(() => Message(MSG_TYPE.TYPE_NORM, MSG_CMD.CMD_RETURN));
        // This call is refused and takes the change queued behind it down too. The change itself
        // never reached the server, so it stays on and can be sent again.
        ServerCall.SendAlone(new BootRequest());
        var change = ServerCall.SendChanges()!;
        StepUntil(() => Host.Pressed is not null);
        Host.Pressed!();
        StepUntil(() => change.IsDone);

        Assert.Equal((false, Blue), (change.Succeeded, Worn));
        Assert.NotNull(ServerCall.SendChanges());
    }

    /// <summary>
    /// Can be called again in mid-test to change the answer. The reply is built anew for each
    /// request, after the request's body has been noted.
    /// </summary>
    void Answer(Func<byte[]> reply) => Machine.Http.Answer = request =>
    {
        bodies.Add(EnvelopeCodec.DecodeBody(EnvelopeCodec.DecodeEnvelope(request.Body).T_BODY!.P_KEY));
        return FakeHttp.Reply(reply());
    };

    static JsonKeyValue Units(int dress) => T_USER_UNIT_INFO.Write([new() { UnitID = Unit, UnitDressID = dress }]);

    static DeckInfo Deck(int number) => new(1, number, $"deck {number}", "0:1", "", 0);
}
