/*
 * Signs up a new player in each test, sends requests to the server and checks what Store holds
 * afterwards. Send carries the moves that should pass, TrySend those whose false result is
 * asserted. The steps within a test build on each other: a refusal is often followed by a check
 * that balances or levels stayed as they were, or by a valid form of the same request. Tests that
 * need another day advance Machine.Clock, and those that use debug commands restart the server
 * with them before signing up.
 */
using System.Text;

namespace Vantrel.Tests;

/// <summary>Rules that the server keeps, whatever the game sends.</summary>
public class GameplayTests : ServerTest
{
    const int Cookie = 400010;

    /// <summary>
    /// A missing entry counts as zero, so the number can be compared before the first cookie
    /// arrives and after the last one is spent.
    /// </summary>
    static int Cookies => Store.UserItem.ItemMaterialInfoList.TryGetValue(Cookie, out var owned) ? owned.Possession : 0;

    [Fact]
    public void AShopSellsWhatIsInStockToThoseWhoCanPay()
    {
        SignUp();
        // One purchase brings 10 cookies, so four bring 40.
        Send(new CampaignShopBuy(1, 1, 4));
        Assert.Equal((40, 30), (Cookies, Store.TotalDia));

        // Each of these orders must fail as a whole: two more, a negative count, a count that
        // overflows an int once it is multiplied by 10 cookies, and 99 in place of the second
        // number.
        Assert.False(TrySend(new CampaignShopBuy(1, 1, 2)));
        Assert.False(TrySend(new CampaignShopBuy(1, 1, -3)));
        Assert.False(TrySend(new CampaignShopBuy(1, 1, int.MaxValue)));
        Assert.False(TrySend(new CampaignShopBuy(1, 99, 1)));
        // The balances are compared only after a new sign-on, so a refused order must not show up
        // there either.
        SignOn();
        Assert.Equal((40, 30), (Cookies, Store.TotalDia));
    }

    [Fact]
    public void SoulsThatDontFitIntoTheTankStayInTheirSpot()
    {
        const int Spot = 1, Tank = 2000, Capacity = 300;
        RestartServer(debugCommands: true);
        SignUp();
        Send(new SoulSpotOpen(Spot));
        // Rounds up to the number of harvests that fill the tank: with 100 souls at the start,
        // (1900 + 299) / 300 gives 7.
        var harvests = (Tank - Store.UserItem.SoulInfo.Blue + Capacity - 1) / Capacity;
        // What the last harvest brings beyond the tank's edge: 100 + 7 * 300 - 2000 leaves 200 in
        // the spot.
        var rest = Store.UserItem.SoulInfo.Blue + harvests * Capacity - Tank;
        for (var i = 0; i < harvests; i++) Harvest(days: 1);
        Assert.Equal(Tank, Store.UserItem.SoulInfo.Blue);
        Send(new DebugToolRequest("31"));
        // No time passes before this harvest, so it can bring only what stayed behind. The tank
        // must be empty by now, or the sum would exceed rest.
        Harvest(days: 0);
        Assert.Equal(rest, Store.UserItem.SoulInfo.Blue);

        void Harvest(int days)
        {
            // The clock counts in seconds, 86400 to a day; zero days leave it where it is.
            Machine.Clock.Advance(days * 86400);
            Send(new SoulSpotHarvestRequest(SoulHarvestType.SoulHarvestTypeMulti));
        }
    }

    [Fact]
    public void ADrawGivesWhatItShows()
    {
        SignUp();
        var arks = Store.UserItem.ArkInfoList.Count;
        Send(new GachaExeRequest(2, 1, ""));

        Assert.Equal(0, Store.TotalDia);
        Assert.Equal(10, Store.GachaLotResult.LotResult.Split('@').Length);
        // Entries are parted by '@' and their fields by ':'. An ark counts as new when its fourth
        // field is "1"; the type is tested first, so that field is only read on ark entries. Arks
        // already owned must not lengthen the list.
        var newArks = Store.GachaLotResult.ExchangeResult.Split('@')
            .Count(static got => got.StartsWith($"{(int)CmnItemType.CmnItemTypeArk}:") && got.Split(':')[3] == "1");
        Assert.Equal(arks + newArks, Store.UserItem.ArkInfoList.Count);
        // The first draw has used up the diamonds, so another one is refused.
        Assert.False(TrySend(new GachaExeRequest(1, 1, "")));
    }

    [Fact]
    public void OnlyMaterialsThatThePlayerOwnsRaiseAnOutfit()
    {
        SignUp();
        Send(new CampaignShopBuy(1, 1, 1));
        var dress = Store.UserUnit.PublicInfo.UnitDressInfoList.Keys.First();
        ItemParam Material(CmnItemType type, int amount) => new() { type = type, itemID = Cookie, amount = amount };

        // One purchase gave 10 cookies. Refused are the cookie's ID under another item type, one
        // cookie more than owned, and a negative amount; the level must still be 1 before the
        // valid request spends exactly the 10.
        Assert.False(TrySend(new UnitTuneRequest(dress, [Material(CmnItemType.CmnItemTypeZel, 1000)])));
        Assert.False(TrySend(new UnitTuneRequest(dress, [Material(CmnItemType.CmnItemTypeItemMaterial, 11)])));
        Assert.False(TrySend(new UnitTuneRequest(dress, [Material(CmnItemType.CmnItemTypeItemMaterial, -5)])));
        Assert.Equal(1, Store.UserUnit.PublicInfo.UnitDressInfoList[dress].Lv);
        Send(new UnitTuneRequest(dress, [Material(CmnItemType.CmnItemTypeItemMaterial, 10)]));
        Assert.True(Store.UserUnit.PublicInfo.UnitDressInfoList[dress].Lv > 1);
        Assert.Equal(0, Cookies);
    }

    [Fact]
    public void APresentIsTakenOutOnce()
    {
        SignUp();
        Send(new UpdateLoginBonus());
        Send(new MailListRequest());
        var present = Store.UserMailInfoList[0];
        var count = Store.UserMailInfoList.Count;
        Assert.NotEmpty(present.AttachInfo);

        Send(new MailReceiveRequest("2", $"{present.MailId}"));
        // Read after the first receipt, so that the second one has to add nothing at all.
        var cookies = Cookies;
        var diamonds = Store.TotalDia;
        var zel = Store.TotalZel;
        Send(new MailReceiveRequest("2", $"{present.MailId}"));
        Assert.Equal((cookies, diamonds, zel), (Cookies, Store.TotalDia, Store.TotalZel));
        Assert.Equal(2, Store.UserMailInfoList.Find(mail => mail.MailId == present.MailId).ReceiveType);

        // The count dates from before the receipt. The list shrinks by one, which matches the
        // single mail that was taken out.
        Send(new MailReceiveRequest("5", null));
        Assert.Equal(count - 1, Store.UserMailInfoList.Count);
    }

    [Fact]
    public void ABattleBringsHomeWhatItsEnemiesHadAndNothingElse()
    {
        SignUp();
        var battle = Store.BattleDataInfo;
        battle.Clear();
        QuestRequest.QuestID = 11;
        Send(new QuestRequest.StoryStart());
        var enemies = battle.WaveBattleInfoList;
        // Three slots for each enemy, whether filled or not; those without an item are dropped
        // before the comparison below.
        var treasures = enemies.SelectMany(static enemy =>
            new[] { enemy.DropTreasureInfo, enemy.StealTreasureInfo, enemy.UnitSoulInfo }).ToList();
        // Claims each treasure twice, as a drop and as a soul, yet the result may list it only
        // once.
        foreach (var treasure in treasures)
        {
            battle.TotalBattleInfo.AddDropTreasureInfo(treasure);
            battle.TotalBattleInfo.AddUnitSoulInfo(treasure);
        }
        // Sums and kills far beyond the quest. The expected rewards are added up from the monster
        // table instead, one for each enemy of the waves, so these claims must leave no trace.
        battle.TotalGotZel = battle.TotalBlueSoul = 900_000_000;
        battle.TotalBattleInfo.AddKnockDownMonsterId(enemies[0].MonsterID, 900_000);
        Send(new QuestRequest.StoryEnd());

        var result = Store.QuestResultList[0];
        Assert.Equal(enemies.Sum(enemy => battle.MonsterMstContainer[enemy.MonsterID].RewardZel), result.ZelMonster);
        Assert.Equal(enemies.Sum(enemy => battle.MonsterMstContainer[enemy.MonsterID].UnitExp), result.ExpMonster);
        var had = treasures.FindAll(static treasure => treasure.ItemID > 0)
            .ConvertAll(static treasure => $"{treasure.ItemType}:{treasure.ItemID}:{treasure.Amount}");
        // Drops and souls come back in two strings, either of which may be empty: "" and "a" join
        // to ",a", and the empty entry is removed. Both sides are sorted because their orders
        // differ.
        Assert.Equal(had.Order(),
            $"{result.DropItemValue},{result.DropUnitSoulValue}".Split(',', StringSplitOptions.RemoveEmptyEntries).Order());
    }

    [Fact]
    public void TwoPlayersBecomeFriendsAndShare()
    {
        SignUp("ヒカリ");
        var first = Store.UserInfo.UserID;
        var firstFriend = int.Parse(Store.UserInfo.FriendID);
        ForgetPlayer("second device");
        SignUp("<b>コダマ");
        var secondFriend = int.Parse(Store.UserInfo.FriendID);
        Send(new FriendSendRequest(firstFriend));
        Assert.Contains(firstFriend, Store.FriendLeadUnitInfoReqList.Keys);
        // The sender can't accept the request in the other player's place; only the first player's
        // agreement below makes them friends.
        Assert.False(TrySend(new FriendAgreeRequest(firstFriend)));

        ForgetPlayer("");
        // With the first player's ID put back, signing on returns to that account instead of
        // making a third one.
        Store.UserInfo.UserID = first;
        SignOn();
        Send(new FriendListRequest(0));
        Assert.Contains(secondFriend, Store.FriendLeadUnitInfoResList.Keys);
        Send(new FriendAgreeRequest(secondFriend));
        // The opening bracket of the name comes back as its full-width form, so the name can't act
        // as markup for others.
        Assert.Equal("＜b>コダマ", Store.FriendLeadUnitInfoList[secondFriend].HandleName);
        // Sent twice on purpose: the points are checked after both, and the friend must find a
        // single gift.
        Send(new FriendGiftSendRequest([secondFriend]));
        Send(new FriendGiftSendRequest([secondFriend]));
        Assert.Equal(20, Store.UserTeamInfo.FriendPoint);

        ForgetPlayer("second device");
        // IDs are given out in sequence, so the second player's is the first one's plus one.
        Store.UserInfo.UserID = $"{int.Parse(first) + 1}";
        SignOn();
        var gift = Assert.Single(Store.UserGiftInfoList);
        Assert.Equal("ヒカリ", gift.HandleNameFrom);
        // Naming one gift twice in the same request still brings one cookie.
        Send(new FriendGiftReceiveRequest([gift.GiftSendID, gift.GiftSendID]));
        Assert.Equal(1, Cookies);
        Assert.Empty(Store.UserGiftInfoList);
    }

    [Fact]
    public void AnArenaBattleIsFoughtForTrophiesAndCanBeWatched()
    {
        SignUp();
        Send(new ArenaInitializeRequest());
        // A battle needs a matching before its start, and a start before its end; each is tried
        // too early here.
        Assert.False(TrySend(new ArenaBattleStartRequest()));
        Send(new ArenaMatchingRequest());
        var opponents = Store.ArenaEnemyInfoList.Count;
        Assert.NotEqual(0, opponents);
        Assert.False(TrySend(new ArenaBattleEndRequest(2, 3, 0, null)));

        // Who looks for another opponent amid a battle has lost it.
        Send(new ArenaBattleStartRequest());
        Send(new ArenaMatchingRequest());
        Assert.Equal(0, Store.UserArenaInfo.arena_battle_state);
        // The second matching has replaced the opponents, and the check of the log below counts on
        // the new number.
        opponents = Store.ArenaEnemyInfoList.Count;

        Send(new ArenaBattleStartRequest());
        Send(new ArenaBattleEndRequest(2, 3, 0, null));
        Assert.True(Store.UserArenaInfo.trophy > 0);
        Assert.Equal((0, 1), (Store.ArenaBattleEndResult.BeforeWinPoint, Store.ArenaBattleEndResult.AfterWinPoint));
        Assert.True(Store.ArenaBattleEndResult.AfterArenaPoint > 0);
        // The end has closed the battle, so its reward can't be fetched again.
        Assert.False(TrySend(new ArenaBattleEndRequest(2, 3, 0, null)));

        var upload = Assert.Single(Store.OpeArenaBattleLogUploadList);
        Send(new ArenaBattleLogUpload(upload with { BattleLogBin = "cmVjb3JkZWQ=" }));
        Send(new ArenaGetBattleLogListRequest());
        // The newest battle comes first: index 0 is the one won, index 1 the one lost by looking
        // for another opponent.
        Assert.Equal((2, 0), (Store.ArenaBattleLogListList.Count, Store.ArenaBattleLogListList[1].WinPoint));
        var battle = Store.ArenaBattleLogListList[0];
        Assert.Equal((ArenaBattleLogStatus.Available, opponents - 1), (battle.BattleLogStatus, battle.WinPoint));
        // The log must be served as the very text that was uploaded.
        Assert.Equal("cmVjb3JkZWQ=", Encoding.ASCII.GetString(Get(battle.BattleLogUrl)));
    }

    /// <summary>
    /// The first quest deck is copied into both arena decks until the player edits one of them.
    /// Once the defence has been set to "0:101", a change of the quest deck to "0:102" reaches
    /// neither: attack keeps "0:103".
    /// </summary>
    [Fact]
    public void WhoeverFirstComesToTheArenaFightsWithTheOwnParty()
    {
        SignUp();
        ChooseForQuests("0:102");
        Send(new ArenaInitializeRequest());
        Assert.Equal(("0:102", "0:102"), Parties());
        // Whoever only had a look comes back with others.
        ChooseForQuests("0:103");
        Send(new ArenaEnterRequest());
        Assert.Equal(("0:103", "0:103"), Parties());

        Choose(Store.UserUnit.DeckInfoList[^1], "0:101");
        ChooseForQuests("0:102");
        Send(new ArenaEnterRequest());
        Assert.Equal(("0:103", "0:101"), Parties());

        void ChooseForQuests(string party) => Choose(Store.UserUnit.DeckInfoList[0], party);

        // Sends a changed copy, so the deck in Store only changes through the server's answer.
        void Choose(DeckInfo deck, string party) =>
            Send(new DeckEditRequest(Store.UserActualInfo, [deck with { UnitInfo = party }]));

        (string Attack, string Defence) Parties() =>
            (Store.UserUnit.DeckInfoList[^2].UnitInfo, Store.UserUnit.DeckInfoList[^1].UnitInfo);
    }

    [Fact]
    public void TheBonusOfADayInTheArenaWaitsInTheMail()
    {
        RestartServer(debugCommands: true);
        SignUp();
        Send(new DebugToolRequest("32"));
        Send(new ArenaInitializeRequest());
        for (var i = 0; i < 5; i++)
        {
            Send(new ArenaMatchingRequest());
            Send(new ArenaBattleStartRequest());
            Send(new ArenaBattleEndRequest(2, 3, 0, null));
        }
        var mails = Store.UserMailInfoList.Count;
        // The next battle is given up on the next day, on a page that was left open.
        Send(new ArenaMatchingRequest());
        Send(new ArenaBattleStartRequest());
        Machine.Clock.Advance(86400);
        // The first matching meets the battle left over from yesterday, the second an ordinary new
        // day. Exactly one mail more shows that the bonus is neither lost nor paid twice.
        for (var i = 0; i < 2; i++) Send(new ArenaMatchingRequest());
        Send(new MailListRequest());
        Assert.Equal(mails + 1, Store.UserMailInfoList.Count);
        Assert.Equal(0, Store.UserArenaDailyBonusInfoList[0].ArenaDailyWinPoint);
    }
}
