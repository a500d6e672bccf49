/*
 * Plays a signed-up player against a running server and checks what the rules about belongings
 * allow: tuning, selling, buying, mail and one-time rewards. The constructor runs before each
 * test, so each begins with a restarted server that takes debug commands and a player changed by
 * command 22. A test sends requests that must succeed with Send, and asks with TrySend where
 * refusal is the expected answer. Results are read from Store, often after another SignOn, so that
 * the values compared are those found on signing on again.
 */
using System.Text.RegularExpressions;
using Vantrel.Server.Rules;

namespace Vantrel.Tests;

public class BelongingsRuleTests : ServerTest
{
    const int Breeze = 1, Shower = 2, Hat = 3221;
    const int Stamp = 101, Pie = 400020, Twine = 301, Etherion = 401;

    public BelongingsRuleTests()
    {
        RestartServer(debugCommands: true);
        SignUp();
        Send(new DebugToolRequest("22"));
    }

    static int Hats => Store.UserItem.ItemEquipInfoList.GetValueOrDefault(Hat).Possession;

    /// <summary>
    /// Assert.Single returns the one match and fails on none or several, so each use also checks
    /// that exactly one mail is still unreceived.
    /// </summary>
    static UserMailInfo Waiting => Assert.Single(Store.UserMailInfoList, static mail => !Fresh.IsReceived(mail));

    [Fact]
    public void WhatIsNotEarnedIsRefused()
    {
        // Both amounts are taken before the requests, as the final comparison needs the state from
        // before the refusals.
        var zel = Store.UserTeamInfo.zel;
        var pies = Store.UserItem.ItemMaterialInfoList[Pie].Possession;
        // The amounts try the edges: zero Etherion, and one pie more than is held. With 5 pies the
        // sale asks for 6.
        BaseRequest[] requests =
        [
            new ArkTuneRequest(Breeze, 10, Some(Pie, 1)), new ArkTuneRequest(Breeze, 10, Some(Etherion, 0)),
            new ItemSellRequest(false, Some(Twine, 1)), new ItemSellRequest(false, Some(Pie, pies + 1)),
            new ExplainOpenRequest(ExplainOpenRequest.RequestType.ArkEpisode, Breeze, 2),
            new ArkFragmentFindRequest(Shower, 1),
        ];
        foreach (var request in requests) Assert.False(TrySend(request), request.GetType().Name);
        // Signing on again comes before the comparison, so a refused request that had still
        // changed the player would show here.
        SignOn();
        Assert.Equal((zel, pies, 0),
            (Store.UserTeamInfo.zel, Store.UserItem.ItemMaterialInfoList[Pie].Possession,
                Store.UserItem.ArkInfoList[Breeze].Purity));
    }

    [Fact]
    public void NobodyPaysForEquipmentTwice()
    {
        const int Coat = 2;
        foreach (var command in (string[])["21", "32"]) Send(new DebugToolRequest(command));
        // Read after both commands, since they may change the balance; the refused purchase must
        // leave this total as it is.
        var zel = Store.TotalZel;
        Assert.False(TrySend(new DungeonShopBuyRequest(Coat)));
        SignOn();
        Assert.Equal(zel, Store.TotalZel);

        var master = Path.Combine(SampleWorld.FindSources(), "master");
        // Gathers the middle part of each piece such as 40:12:1, here 12, from the tsv files in
        // all folders below master. Assert.Distinct fails as soon as the same id turns up twice,
        // be it in one file or in two.
        Assert.Distinct(Directory.GetFiles(master, "*.tsv", SearchOption.AllDirectories).SelectMany(static file =>
            Regex.Matches(File.ReadAllText(file), @"\b40:(@?[\w.]+):1").Select(static piece => piece.Groups[1].Value)));
    }

    [Fact]
    public void APresentIsTakenAsFarAsItFits()
    {
        const string AllZel = "36", NoZel = "33", SomeZel = "32";
        Send(new DebugToolRequest(AllZel));
        Receive(MailReceiveRequest.UserMailOpeWayReceiveMulti);
        Receive(MailReceiveRequest.UserMailOpeWayDeleteMulti);
        // The mail outlasts both the bulk receipt and the bulk deletion: with the purse at AllZel
        // its content didn't fit, and what is unreceived isn't deleted in bulk. The last part of
        // the text is the amount, 500.
        Assert.Equal("31:0:500", Waiting.AttachInfo);
        Send(new DebugToolRequest(NoZel));
        Receive(MailReceiveRequest.UserMailOpeWayReceiveSingle, Waiting.MailId);
        // NoZel has emptied the purse, so the balance is exactly the 500 from the mail.
        Assert.Equal(500, Store.UserTeamInfo.zel);

        // What can't be had can be thrown away, and comes only once while it waits.
        Send(new DebugToolRequest(AllZel));
        Send(new DebugToolRequest(SomeZel));
        Receive(MailReceiveRequest.UserMailOpeWayReceiveMulti);
        Send(new DebugToolRequest(SomeZel));
        // SomeZel was sent twice, yet Waiting accepts a single unreceived mail, so the second one
        // must not have added another. Deleting by id removes it although it was never received.
        Receive(MailReceiveRequest.UserMailOpeWayDeleteSingle, Waiting.MailId);
        Assert.DoesNotContain(Store.UserMailInfoList, static mail => !Fresh.IsReceived(mail));

        // Asks for the mail list after each action, because Waiting reads the list in Store. The
        // bulk ways pass no id, which goes out as null.
        void Receive(string way, int? id = null)
        {
            Send(new MailReceiveRequest(way, id?.ToString()));
            Send(new MailListRequest());
        }
    }

    [Fact]
    public void FullPurityIsRewardedOnce()
    {
        // Purity starts at 0 and reaches 1000 with the fifth tuning. Four must not yet give the
        // hat, the fifth gives one, and a sixth is refused and adds none.
        for (var i = 0; i < 4; i++) Send(new ArkTuneRequest(Breeze, 10, Some(Etherion, 1)));
        Assert.Equal(0, Hats);
        Send(new ArkTuneRequest(Breeze, 10, Some(Etherion, 1)));
        Assert.Equal((1000, 1), (Store.UserItem.ArkInfoList[Breeze].Purity, Hats));
        Assert.False(TrySend(new ArkTuneRequest(Breeze, 10, Some(Etherion, 1))));
        Assert.Equal(1, Hats);
    }

    [Fact]
    public void FindsAndQuizzesPayOnceAlsoAfterARestart()
    {
        Send(new ArkFragmentFindRequest(Breeze, 1));
        Send(new QuizClearRequest(1));
        // The restart lies between claim and repetition, so the refusals must rest on what was
        // kept of the player and not on the old server's memory.
        RestartServer();
        SignOn();
        Assert.False(TrySend(new ArkFragmentFindRequest(Breeze, 1)));
        Assert.False(TrySend(new QuizClearRequest(1)));
    }

    [Fact]
    public void EveryEpisodeAndFragmentPaysOnce()
    {
        foreach (var command in (string[])["20", "27", "40", "55", "57"]) Send(new DebugToolRequest(command));
        var rules = new ServedWorld(TestWorld.Folder, Machine.Clock).Rules;
        // Holds functions instead of requests, because each claim is sent twice, before and after
        // the restart, and each call builds a new request. Rows whose open type is 0 are left out.
        List<Func<BaseRequest>> claims =
        [
            .. rules.All<ArkExplainMst>().Where(static row => row.EXPLAIN_OPEN_TYPE != 0).Select(static row =>
                Episode(ExplainOpenRequest.RequestType.ArkEpisode, row.ARK_ID, row.DISPORDER)),
            .. rules.All<UnitDressExplainMst>().Where(static row => row.EXPLAIN_OPEN_TYPE != 0).Select(
                static row =>
                    Episode(ExplainOpenRequest.RequestType.UnitDressEpisode, row.UNIT_DRESS_ID, row.DISPORDER)),
            .. rules.All<ArkFragmentMst>().Select(static row =>
                (Func<BaseRequest>)(() => new ArkFragmentFindRequest(row.ARK_ID, row.FRAGMENT_NO))),
        ];
        // Without this an empty list would pass, as Assert.All has nothing to fail on.
        Assert.NotEmpty(claims);
        foreach (var claim in claims) Send(claim());
        RestartServer();
        SignOn();
        Assert.All(claims, claim => Assert.False(TrySend(claim())));

        static Func<BaseRequest> Episode(ExplainOpenRequest.RequestType type, int id, int episode) =>
            () => new ExplainOpenRequest(type, id, episode);
    }

    [Fact]
    public void WhatWasWonIsNewUntilThePlayerLooksAtIt()
    {
        RestartServer();
        SignOn();
        Assert.True(IsNew(Stamp) && IsNew(Pie));
        foreach (var id in (int[])[Stamp, Pie])
            SeenBelongings.See(CmnItemType.CmnItemTypeItemMaterial, id,
                Store.UserItem.ItemMaterialInfoList[id].NewRecord);
        // Selling one pie changes its stock after it was looked at. That must not make it new
        // again, while Twine, which was never looked at, stays new.
        Send(new ItemSellRequest(false, Some(Pie, 1)));
        SignOn();
        Assert.Equal((false, false, true), (IsNew(Stamp), IsNew(Pie), IsNew(Twine)));

        static bool IsNew(int id) => SeenBelongings.IsNew(
            CmnItemType.CmnItemTypeItemMaterial, id, Store.UserItem.ItemMaterialInfoList[id].NewRecord);
    }

    /// <summary>
    /// Builds a list of one material and checks nothing, so tests can also ask for zero or for more
    /// than is held.
    /// </summary>
    static List<ItemParam> Some(int material, int amount) =>
        [new() { type = CmnItemType.CmnItemTypeItemMaterial, itemID = material, amount = amount }];
}
