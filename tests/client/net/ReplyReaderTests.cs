/*
 * Hands reply bytes straight to ReplyReader.UnPack and looks at what reaches the store and the
 * host. UnPack returns true for data and false for a message, and throws a WireFormatException for
 * a reply that it can't read. A reply is applied as a whole or not at all, which is why most of
 * the broken ones start with a good table.
 */
using Codes = Tessary.ConnectkeyConst;

namespace Vantrel.Tests;

public class ReplyReaderTests : NetTest
{
    /// <summary>
    /// The usual probe: if the store has this key, the reply's tables were applied.
    /// </summary>
    static readonly (string, JsonKeyValue) signalKey = (Codes.T_SIGNAL_KEY, new([Codes.P_KEY], ["new"]));
    static readonly (string, JsonKeyValue) bootResult = (Codes.T_BOOT_RESULT, new([Codes.P_IS_TUTORIAL], ["1"]));

    [Fact]
    public void KnownTablesReachTheStoreAndUnknownOnesArePassedOver()
    {
        var version = Store.Version;
        Assert.True(ReplyReader.UnPack(Reply(signalKey, ("whatever", new(["?"], ["?"])), bootResult)));

        Assert.Equal("new", Store.SignalKey);
        Assert.Equal(1, Store.BootResult.IsTutorial);
        Assert.Equal(1700000000, Host.ServerTime);
        // The version rises by one for the whole reply, although two tables were stored.
        Assert.Equal(version + 1, Store.Version);
    }

    [Fact]
    public void AMessageComesInPlaceOfData()
    {
        // Two message rows and a body in one reply. The first row counts; its kind "9" isn't known
        // and gives CMD_TITLE. The body is passed over, so the key stays null, but the header's
        // time is still taken.
        var envelope = new JsonRequestData
        {
            T_MESSAGE = EnvelopeCodec.EncodeTables(
                [new([Codes.P_REDIRECT_URL, Codes.P_MESSAGE, Codes.P_MSG_KBN], [null, "down", "9"],
                    ["", "second", "1"])]),
            T_BODY = new() { P_KEY = EnvelopeCodec.EncodeBody(new() { [signalKey.Item1] = signalKey.Item2 }) },
        };

        Assert.False(ReplyReader.UnPack(Envelope(envelope)));

        Assert.Null(Store.SignalKey);
        Assert.Equal("down", ResponseMessage.Instance.Message);
        Assert.Equal(ResponseMessage.MSG_CMD.CMD_TITLE, ResponseMessage.Instance.MessageCmd);
        Assert.Equal(1700000000, Host.ServerTime);
    }

    /// <summary>
    /// The first five fail in the envelope or its header. The other four have a sound signal key
    /// ahead of a faulty boot table: letters for a number, null in a cell, one cell for two
    /// columns, and no row at all.
    /// </summary>
    public static TheoryData<string, byte[]> BrokenReplies => new()
    {
        { "empty", [] },
        { "garbage", "<html>"u8.ToArray() },
        { "half", Reply(signalKey, bootResult)[..^10] },
        { "no header", EnvelopeCodec.EncodeEnvelope(new()) },
        { "no time", Envelope(new(), "soon") },
        { "letters in a number", Reply(signalKey, (Codes.T_BOOT_RESULT, new([Codes.P_IS_TUTORIAL], ["x"]))) },
        { "nothing in a cell", Reply(signalKey, (Codes.T_BOOT_RESULT, new([Codes.P_IS_TUTORIAL], [(string?)null]))) },
        { "a short row", Reply(signalKey, (Codes.T_BOOT_RESULT, new([Codes.P_IS_TUTORIAL, "?"], ["1"]))) },
        { "a row missing", Reply(signalKey, (Codes.T_BOOT_RESULT, new([Codes.P_IS_TUTORIAL]))) },
    };

    [Theory, MemberData(nameof(BrokenReplies), DisableDiscoveryEnumeration = true)]
    public void ABrokenReplyChangesNothing(string fault, byte[] reply)
    {
        Assert.ThrowsAny<WireFormatException>(() => ReplyReader.UnPack(reply));

        // Had the reader stored tables while reading, the signal key would be set by the time the
        // second table fails.
        Assert.True(Store.SignalKey is null && Host.Calls.Count == 0, fault);
    }

    [Fact]
    public void ArchivesOfEqualContentAreAllKept()
    {
        static ABVersionDataMst Archive(string name, int size) =>
            new() { Name = name, Size = size, Hash = "same", CipherSalt = "", CipherIV = "" };
        ReplyReader.UnPack(
            Reply((Codes.T_AB_VER_DATA_MST,
                T_AB_VER_DATA_MST.Write([Archive("a", 1), Archive("b", 1), Archive("a", 2)]))));

        // Archives are told apart by name, not by hash. The second "a" replaces the first in its
        // place, so sizes 1, 1, 2 become a with 2 and b with 1.
        Assert.Equal([("a", 2), ("b", 1)], Store.ABVersionDataMst!.Select(a => (a.Name, a.Size)));
    }

    [Fact]
    public void AUserTableLeavesTheRestOfTheRecordAlone()
    {
        Store.UserInfo.ContactID = "contact";
        // The table has no column for the contact, so that value stays. The null under P_GPU is
        // accepted here, unlike the null in the boot table's number.
        ReplyReader.UnPack(
            Reply((Codes.T_USER_INFO, new([Codes.P_USER_ID, Codes.P_LOGIN_STATUS, Codes.P_GPU], ["12", "2", null]))));

        Assert.Equal((12, "contact", UserInfo.LoginStatusTypes.LoginOK),
            (Store.UserInfo.UserIDInt, Store.UserInfo.ContactID, Store.UserInfo.LoginStatus));
    }
}
