/*
 * Feeds hand-made tables to the client through Receive and checks what then stands in Store and
 * what the host noted in Reports and Calls. The tests cover rules that belong to one table or a
 * few: when analytics are told, which of two rows with one key wins, how texts and dates are read.
 * Where a rule depends on master data, the test loads MasterTables first, since the client looks
 * the rows up while it receives. Two tests leave this path: one builds a purchase request, the
 * other parses a response by hand.
 */
using Codes = Tessary.ConnectkeyConst;

namespace Vantrel.Tests;

/// <summary>Rules of single tables beyond taking what comes.</summary>
public class PlayerMessageTests : NetTest
{
    /// <summary>
    /// Sends the same amounts twice and expects each report once. The level of the ark does change
    /// in the second round, but the number of arks stays 1, so nothing more is told.
    /// </summary>
    [Fact]
    public void TheAnalyticsHearOfChangedAmountsAlone()
    {
        for (var i = 0; i < 2; i++)
        {
            Receive(Codes.T_USER_SOUL_INFO, T_USER_SOUL_INFO.Write([new() { Red = 5 }]));
            Receive(Codes.T_USER_TEAM_INFO, T_USER_TEAM_INFO.Write([new() { Lv = 3, zel = 90 }]));
            // The two rows are added up: 60 and 40 give 100 paid crystals. The 7 free ones that
            // follow raise UserCrystalNum to 107, while UserCrystalPaidNum is not told again.
            Receive(Codes.T_USER_DIAMOND_PAY_INFO, new([Codes.P_PAY], ["60"], ["40"]));
            Receive(Codes.T_USER_DIAMOND_FREE_INFO, T_USER_DIAMOND_FREE_INFO.Write([new() { Give = 7 }]));
            Receive(Codes.T_USER_ARK_INFO_UPDATE, T_USER_ARK_INFO.Write([new() { ArkID = 1, Lv = i }]));
            Receive(Codes.T_USER_DECK_INFO, T_USER_DECK_INFO.Write([new(1, 0, "", "0:101-1:102", "", 0)]));
            // Set only after the first round, so the deck table reports no home unit then and
            // reports 101 in the second round.
            Host.HomeUnitId = 101;
        }

        Assert.Equal(
            [
                "UserRedOrb = 5", "UsetRank = 3", "UsetZellNum = 90", "UserCrystalPaidNum = 100",
                "UserCrystalNum = 100", "UserCrystalNum = 107", "UserArkNum = 1", "UserHomeCharaName = 101",
            ], Host.Reports);
    }

    /// <summary>
    /// Without master rows the sort of a piece is unknown and nothing is reported. With them, four
    /// pieces give two counts of one: the three sorts fall into armour, accessory and neither, and
    /// piece 4 has no master row.
    /// </summary>
    [Fact]
    public void EquipmentCountsByItsSort()
    {
        Receive(Codes.T_USER_ITEM_EQUIP_INFO, new([Codes.P_ITEM_EQUIP_ID], ["1"]));
        Assert.Empty(Host.Reports);

        new MasterTables()
            .Add(
                _ => new ItemEquipMst { ITEM_EQUIP_ID = 1, EQUIP_TYPE = 17 },
                _ => new ItemEquipMst { ITEM_EQUIP_ID = 2, EQUIP_TYPE = 20 },
                _ => new ItemEquipMst { ITEM_EQUIP_ID = 3, EQUIP_TYPE = 30 })
            .Load();
        Receive(Codes.T_USER_ITEM_EQUIP_INFO_UPDATE, new([Codes.P_ITEM_EQUIP_ID], ["1"], ["2"], ["3"], ["4"]));

        Assert.Equal(["ItemArmorNum = 1", "ItemAccessoryNum = 1"], Host.Reports);
    }

    /// <summary>
    /// Received rows also become the state that later changes are measured against; otherwise the
    /// client would take the server's own data for edits by the player. DeckNoTeamDef is not
    /// overwritten by the row: it keeps the 4 set here while DeckNo becomes 2.
    /// </summary>
    [Fact]
    public void WhatWasJustReceivedIsNoChangeOfThePlayer()
    {
        Store.UserActualInfo.DeckNoTeamDef = 4;
        Receive(Codes.T_USER_ACTUAL_INFO, T_USER_ACTUAL_INFO.Write([new() { DeckNo = 2 }]));
        Receive(Codes.T_USER_DECK_INFO, T_USER_DECK_INFO.Write([new(1, 0, "a", "", "", 0), new(1, 1, "b", "", "", 0)]));
        Receive(Codes.T_USER_UNIT_DRESS_EQUIP_INFO, new([Codes.P_EQUIP_INFO, Codes.P_MAGIC_INFO], ["2:3", "4"]));

        Assert.False(Store.CheckDeckChanged());
        Assert.Empty(Store.Equipment.Changes);
        Assert.Empty(Store.Skills.Changes);
        Assert.Equal((2, 4), (Store.UserActualInfo.DeckNo, Store.UserActualInfo.DeckNoTeamDef));
    }

    /// <summary>
    /// The list holds the two calls in order, so exchanging them fails the test.
    /// </summary>
    [Fact]
    public void SwitchesAreKeptBeforeAndToldOfAfterTheyChange()
    {
        Receive(Codes.T_USER_SWITCH_TYPE_INFO_UPDATE, new([Codes.P_SWITCH_TYPE, Codes.P_SWITCH_INFO], ["800", "8"]));

        Assert.Equal(["old switches", "new switches"], Host.Calls);
        Assert.True(Store.IsSwitch(800, 0));
    }

    /// <summary>
    /// Each table gets two rows with the key 5 and the values 1 and 2. The friend keeps 1, the
    /// gacha and the shield end with 2, and Single proves that no second entry was added.
    /// </summary>
    [Fact]
    public void OfTwoRowsAboutOneThingTheLastCountsButForPlayersTheFirst()
    {
        Receive(Codes.T_FRIEND_LEAD_UNIT_INFO, new([Codes.P_FRIEND_ID, Codes.P_TEAM_LV], ["5", "1"], ["5", "2"]));
        Receive(Codes.T_USER_GACHA_INFO, new([Codes.P_GACHA_DETAIL_ID, Codes.P_BUY_CNT], ["5", "1"], ["5", "2"]));
        Receive(
            Codes.T_USER_ARENA_SHIELD_INFO,
            new([Codes.P_ARENA_SHIELD_SHOP_ID, Codes.P_LAST_BUY_DATE], ["5", "1"], ["5", "2"]));

        Assert.Equal(
            (1, 2, "2"),
            (Store.FriendLeadUnitInfoList.Values.Single().TeamLv, Store.UserGachaInfoList.Single().BuyCnt,
                Store.UserArenaShieldInfoList.Single().LastBuyDate));
    }

    /// <summary>
    /// Master row 1 holds "{1} x {0}", and the title is cut at the colon into its arguments, so
    /// "sword:2" becomes "2 x sword". The title stays as it came when it has too few arguments for
    /// the pattern, or when the id, here 0 or 9, has no master row.
    /// </summary>
    [Theory]
    [InlineData("1", "sword:2", "2 x sword")]
    [InlineData("1", "sword", "sword")] // Too few arguments.
    [InlineData("0", "a:b", "a:b")]
    [InlineData("9", "a:b", "a:b")]
    public void MailMayTakeItsWordsFromTheMaster(string messageId, string title, string shown)
    {
        new MasterTables()
            .Add(sheet => new MailMessageMst { MAIL_MESSAGE_ID = 1, TITLE = sheet.Text("{1} x {0}") })
            .Load();

        Receive(Codes.T_USER_MAIL_INFO, new([Codes.P_MAIL_MESSAGE_ID, Codes.P_TITLE], [messageId, title]));

        Assert.Equal(shown, Store.UserMailInfoList.Single().Title);
    }

    /// <summary>
    /// The first four characters are the year and the next two the month. A part that is absent or
    /// no number becomes 0 instead of breaking the reply: "20" gives year 20 and month 0, "2001xx"
    /// keeps its year.
    /// </summary>
    [Theory]
    [InlineData("200104", 2001, 4)]
    [InlineData("", 0, 0)]
    [InlineData("20", 20, 0)]
    [InlineData("2001xx", 2001, 0)]
    public void AMonthOfBirthIsSixDigits(string cell, int year, int month)
    {
        Receive(Codes.T_USER_PURCHASE_SETTING_INFO, new([Codes.P_BIRTH_YM_SETTING], [cell]));

        var setting = Store.UserPurchaseSettingInfoList.Single();
        Assert.Equal((year, month), (setting.BirthSettingYear, setting.BirthSettingMonth));
    }

    /// <summary>
    /// The arguments 12, 3 and 2 land in the fifth, sixth and last cells, and the others stay
    /// empty. Moving a value to another column would therefore name another shop.
    /// </summary>
    [Fact]
    public void AShopIsToldByTheColumnsOfThePurchase()
    {
        var request = new RedCrystalShopBuy(12, 3, 2);

        Assert.Equal(
            ["", "", "", "", "12", "3", "", "", "", "", "", "", "", "", "2"], Sent(request, Codes.T_OPE_SHOP_BUY));
        request.OnKpiEvent();
        Assert.Equal(["ShopRedCrystal 12", "ExpFlagBuyChangeItem = 1"], Host.Reports);
    }

    [Fact]
    public void AScenesHoursAreNumbersApartByCommas()
    {
        // Parses and receives by hand, because this response is not among those that the client
        // takes from replies.
        static void Take(string hours)
        {
            var response = new DownloadSceneSettingMstResponse();
            response.ParseResponse(new([Codes.P_HOUR_ZONE_INFO], [hours]));
            response.Receive();
        }
        Take("5");
        Take("8,21");
        // A part that is no number throws, and the hours taken before stay in the store. That
        // Single finds only 8 and 21 also shows that the second table replaced the first.
        Assert.Throws<WireFormatException>(static () => Take("8,x"));

        Assert.Equal([8, 21], Store.DownloadSceneSettingMst.Single().HourZoneInfo);
    }
}
