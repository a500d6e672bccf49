/*
 * Checks how shops, campaigns and gachas are put together from master tables, schedules and the
 * player's own records. A test adds rows to Tables, calls Load where it uses them, fills the Store
 * lists and then asks the static data holders for the result. Host.ServerTime is the clock that
 * decides what runs, and the dates sit right on or next to it to pin down the limits.
 */
namespace Vantrel.Tests;

public class ShopDataTests : RulesTest
{
    const long Now = 1_000_000;

    /// <summary>
    /// xUnit creates the class anew for each test, so each one starts at this time even if another
    /// has moved the clock.
    /// </summary>
    public ShopDataTests() => Host.ServerTime = Now;

    [Fact]
    public void ExchangeShopsOfferWhatRunsAndCanBeSold()
    {
        // The six parameters are distinct so that their order can be followed: the shop shows them
        // as 4, 6, 3, 5, 1, 2.
        Tables.Add(sheet => new ItemEquipMst
        {
            ITEM_EQUIP_ID = 3, EQUIP_TYPE = 20, PARAMETER_INFO = sheet.Text("1:2:3:4:5:6"),
        });
        // All four products are in group 4, but two must vanish: product 3 for its ITEM_INFO, and
        // product 4 because its CATALYST has two parts and so no price.
        Tables.Add(
            sheet => new RedCrystalShopMst
            {
                RED_CRYSTAL_SHOP_ID = 1, RED_CRYSTAL_SHOP_GROUP_ID = 4, ITEM_INFO = sheet.Text("40:3:1"),
                CATALYST = sheet.Text("41:7:25"), STOCK_CNT = 5, DISPORDER = 1,
            },
            sheet => new RedCrystalShopMst
            {
                RED_CRYSTAL_SHOP_ID = 2, RED_CRYSTAL_SHOP_GROUP_ID = 4, ITEM_INFO = sheet.Text("41:8:10"),
                CATALYST = sheet.Text("30:0:1"), SWITCH_INDEX = 1, DISPORDER = 2,
            },
            sheet => new RedCrystalShopMst
            {
                RED_CRYSTAL_SHOP_ID = 3, RED_CRYSTAL_SHOP_GROUP_ID = 4, ITEM_INFO = sheet.Text("20:8:1"),
                CATALYST = sheet.Text("30:0:1"),
            },
            sheet => new RedCrystalShopMst
            {
                RED_CRYSTAL_SHOP_ID = 4, RED_CRYSTAL_SHOP_GROUP_ID = 4, ITEM_INFO = sheet.Text("41:8:10"),
                CATALYST = sheet.Text("30:9"),
            });
        Tables.Load();
        // The same group runs under four schedules. An end equal to Now still counts as running,
        // an end of Now - 1 does not, and a start of Now + 1 is too early, so schedules 10 and 11
        // remain.
        Store.RedCrystalShopScheduleMstList.AddRange(
            [new() { ShopScheduleId = 10, ShopGroupId = 4, Disporder = 1 },
                new() { ShopScheduleId = 11, ShopGroupId = 4, Disporder = 2, Enddate = Now, CloseDate = Now },
                new() { ShopScheduleId = 12, ShopGroupId = 4, Disporder = 3, Enddate = Now - 1 },
                new() { ShopScheduleId = 13, ShopGroupId = 4, Disporder = 4, Startdate = Now + 1 }]);
        // The purchase names schedule 99, yet it lowers the stock under schedule 10: purchases are
        // matched by shop id.
        Store.UserRedCrystalShopInfoList.Add(new() { ShopId = 1, ShopScheduleId = 99, BuyCnt = 2 });
        // SwitchInfo is a hex digit whose highest bit is flag 0, so 8 (binary 1000) marks product
        // 1, with the default SWITCH_INDEX 0, as seen. This holds for schedule 10 only; under 11
        // the product is still new.
        Store.UserShopSwitchInfoList.Add(
            new() { ShopScheduleId = 10, ShopType = (int)ShopType.ShopTypeRedCrystal, SwitchInfo = "8" });

        var products = ShopExchangeDataHolder.GetDataArrayByCategory(ExchangeShopCategory.RedCrystal)!;
        // The higher Disporder comes first, for schedules and then for the products within each.
        Assert.Equal([(11, 2, true), (11, 1, true), (10, 2, true), (10, 1, false)],
            products.Select(product => (product.sheduleID, product.id, product.isNew)));
        var armor = products[3];
        // The price is the third part of CATALYST, and the stock is 5 less the 2 bought. Schedule
        // 10 has no Enddate, hence no date limit.
        Assert.Equal((25, 3, true, false), (armor.price, armor.curStock, armor.isNoLimitDate, armor.isEventLimit));
        Assert.Equal([4, 6, 3, 5, 1, 2], armor.featureStatuses!.Select(status => status.value));
        Assert.False(products[0].isEventLimit);
        // Counts the three entries marked new above, so a product offered under two schedules can
        // count twice.
        Assert.Equal(3, ShopExchangeDataHolder.GetNewCountAllCategory());
    }

    [Fact]
    public void EventsKeepTheirShopWithoutProducts()
    {
        Tables.Load();
        // A closed event stays in the list, marked as ended, and a CloseDate equal to Now is not
        // yet closed. The third has not started and is left out.
        Store.EventShopScheduleMstList.AddRange(
            [new() { ShopScheduleId = 1, CloseDate = Now - 1 },
                new() { ShopScheduleId = 2, Disporder = 5, CloseDate = Now },
                new() { ShopScheduleId = 3, Startdate = Now + 1, CloseDate = Now + 2 }]);
        Assert.Equal([(2, false), (1, true)],
            ShopExchangeDataHolder.GetScheduleDataByEvent()!.Select(
                schedule => (schedule.sheduleID, schedule.isEndEvent)));
        Assert.False(ShopExchangeDataHolder.FindScheduleDataByEvent(3, out _));
    }

    [Fact]
    public void CampaignsGoWhenTheyEnd()
    {
        // Sets the hour at which a day begins for the shops; the stock reset below falls on 5:00
        // because of it.
        Tables.Add(sheet => new DefineMst
        {
            DEFINE_KEY = sheet.Text(DefineMstConst.DEFINE_SWITCHING_TIME_OF_THE_DAY), DEFINE_VALUE = sheet.Text("5"),
        });
        Tables.Add(
            sheet => new CampaignShopMst
            {
                CAMPAIGN_SHOP_ID = 1, STOCK_CNT = 3, STOCK_RESET_DAYS = 7, ITEM_INFO = sheet.Text("41:7:1,42:8:2"),
                CATALYST = sheet.Text("31:0:5"),
            },
            sheet => new CampaignShopMst { CAMPAIGN_SHOP_ID = 2, DISPORDER = 9, CATALYST = sheet.Text("31:0:5") });
        // The special offer carries no price itself. It is found through PRODUCT_ID in the diamond
        // table.
        Tables.Add(sheet => new CampaignSpShopMst { CAMPAIGN_SP_SHOP_ID = 1, PRODUCT_ID = sheet.Text("pack") });
        // Both rows share the product id, so the price 980 shows that the platform is compared
        // too; the first row would give 1.
        Tables.Add(
            sheet => new DiamondMst { DIAMOND_ID = 1, PLATFORM = 1, PRODUCT_ID = sheet.Text("pack"), AMOUNT = 1 },
            sheet => new DiamondMst { DIAMOND_ID = 2, PLATFORM = 2, PRODUCT_ID = sheet.Text("pack"), AMOUNT = 980 });
        Tables.Load();
        // IconPath decides which products a schedule offers: pairs of product id and picture,
        // separated by @. The second schedule ended just before Now, which leaves a single slot.
        Store.CampaignShopScheduleMstList.AddRange(
            [new() { ShopScheduleId = 1, IconPath = "1:a.png@2:b.png", Enddate = Now },
                new() { ShopScheduleId = 2, IconPath = "1:a.png", Enddate = Now - 1 }]);
        // Both schedules run and offer the same product 1. The flag of CampaignSpNewCount decides
        // whether this makes 1 or 2.
        Store.CampaignSpShopScheduleMstList.AddRange(
            [new() { ShopScheduleId = 3, IconPath = "1:c.png", Enddate = Now },
                new() { ShopScheduleId = 4, IconPath = "1:c.png", Enddate = Now }]);
        Store.UserCampaignShopInfoList.Add(new() { CampaignShopId = 1, BuyCnt = 1, LastAccessYmd = "20250401" });

        var slot = Assert.Single(ShopExchangeDataHolder.GetCampignDataArray()!);
        Assert.Equal([(2, "/notice/b.png"), (1, "/notice/a.png")],
            slot.datas!.Select(data => (data.id, data.bannerPath)));
        // Of 3 in stock 1 is bought, which leaves 2. The reset comes STOCK_RESET_DAYS, here 7,
        // after the day of last access.
        Assert.Equal((2, new DateTime(2025, 4, 8, 5, 0, 0)), (slot.datas![1].curStock, slot.datas[1].stockResetDate));
        Assert.Equal([1, 2], slot.datas[1].rewardItemData.Select(item => item.quantity));
        Assert.Equal(980, ShopExchangeDataHolder.GetCampignSpDataArray()![0].spDatas![0].price);
        Assert.Equal((2, 1, 2),
            (ShopExchangeDataHolder.CampaignNewCount(), ShopExchangeDataHolder.CampaignSpNewCount(true),
                ShopExchangeDataHolder.CampaignSpNewCount(false)));
        // A day that cannot be read gives the default date instead of an exception.
        Assert.Equal(default, ShopExchangeDataHolder.GetStockResetDate("soon", 7));
    }

    [Fact]
    public void GachasRunInTheirTime()
    {
        Store.GachaMstList.AddRange([new() { GachaId = 1, GachaType = 1 }, new() { GachaId = 2, GachaType = 2 }]);
        // The lower Disporder comes first here, the reverse of the shops. Detail 11 has no cost
        // text and costs 0, while "5,17" counts as two cycles.
        Store.GachaDetailMstList.AddRange(
            [new() { GachaDetailID = 10, GachaID = 1, Disporder = 2, CostBaseInfo = "30:0:250", CycleInfo = "5,17" },
                new() { GachaDetailID = 11, GachaID = 1, Disporder = 1 }]);
        // Gacha 3 has a schedule but no master row, so asking for it gives null. Without PathFull
        // the address gets the notice path in front.
        Store.GachaScheduleMstList.AddRange(
            [new() { GachaId = 1, Url = "a", Startdate = 100, Enddate = 200 }, new() { GachaId = 3 },
                new() { GachaId = 2, Url = "https://b", PathFull = true, Startdate = 100 }]);
        // The four draws count although they were made under schedule 99, as the detail id is what
        // is matched.
        Store.UserGachaInfoList.Add(new() { GachaDetailId = 10, GachaScheduleId = 99, BuyCnt = 4 });

        var gacha = GachaDataHolder.GetData(1)!;
        Assert.Equal([(11, 0, 0, 0), (10, 250, 2, 4)], gacha.detailList!.Select(detail =>
            (detail.DetailId, detail.BaseCostQuantity, detail.CycleCount, detail.BuyCount)));
        Assert.Equal(("/notice/a", 1, -1),
            (gacha.DetailURL, gacha.FindDetailInfoIndex(10), gacha.FindDetailInfoIndex(12)));
        var friends = GachaDataHolder.GetFriendGachaData()!;
        // A gacha without details must answer -1 here, not fail on a missing list.
        Assert.Equal((2, "https://b", -1), (friends.id, friends.DetailURL, friends.FindDetailInfoIndex(10)));
        Assert.Null(GachaDataHolder.GetData(3));

        // Start and end both belong to the running time, and a schedule without an Enddate stays
        // open. The gachas were built before the clock moves, so CheckOnSchedule has to read the
        // time at each call.
        foreach (var (time, runs) in new[] { (99, false), (100, true), (200, true), (201, false) })
        {
            Host.ServerTime = time;
            Assert.Equal((runs, time >= 100), (gacha.CheckOnSchedule(), friends.CheckOnSchedule()));
        }
    }

    [Fact]
    public void APriceThatCannotBeReadCostsThatDrawAlone()
    {
        Store.GachaMstList.Add(new() { GachaId = 1 });
        // A cost text with two parts removes its own detail and leaves the rest of the gacha
        // usable. This differs from an empty text, which means a cost of 0.
        Store.GachaDetailMstList.AddRange(
            [new() { GachaDetailID = 1, GachaID = 1, CostBaseInfo = "70:0" },
                new() { GachaDetailID = 2, GachaID = 1, CostBaseInfo = "70:0:200" }]);
        Assert.Equal(2, Assert.Single(GachaDataHolder.GetData(1)!.detailList!).DetailId);
    }
}
