using System.Globalization;
using Tessary.Constants;

namespace Vantrel.Server.Shops;

/// <summary>Where a player's records tell what they have bought in one kind of shop.</summary>
sealed record Ledger(Func<Player, IEnumerable<int>> Products, Func<Player, int, Purchase> Of)
{
    public static Ledger In<TTable>(Func<Player, Records<TTable, UserShopInfo>> table)
        where TTable : RecordTable<TTable, UserShopInfo>, new() =>
        new(player => table(player).Select(static record => record.ShopId), (player, id) =>
        {
            ref var record = ref table(player)[id];
            return new Purchase(ref record.ShopScheduleId, ref record.BuyCnt, ref record.LastAccessYmd);
        });

    public static Ledger In<TTable>(Func<Player, Records<TTable, UserCampaignShopInfo>> table)
        where TTable : RecordTable<TTable, UserCampaignShopInfo>, new() =>
        new(player => table(player).Select(static record => record.CampaignShopId), (player, id) =>
        {
            ref var record = ref table(player)[id];
            return new Purchase(ref record.CampaignShopScheduleId, ref record.BuyCnt, ref record.LastAccessYmd);
        });
}

/// <summary>What the player's records say of one product.</summary>
readonly ref struct Purchase(ref int scheduleId, ref int count, ref string day)
{
    public readonly ref int ScheduleId = ref scheduleId;
    public readonly ref int Count = ref count;

    /// <summary>When the present stock was first bought from.</summary>
    public readonly ref string Day = ref day;

    /// <summary>The stock was bought from, and its days have passed.</summary>
    public bool IsOver(ShopProduct product, GameTime time) =>
        Count > 0 && product.ResetDays > 0 && Read($"{time.Day}") >= Read(Day).AddDays(product.ResetDays);

    /// <summary>The stock was bought from before that day.</summary>
    public bool IsOlderThan(int day) => Count > 0 && Read(Day) < Read($"{day}");

    static DateTime Read(string day) => DateTime.TryParseExact(
        day, UtilityConst.DateTimeFormatYMD, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            ? date
            : default;
}
