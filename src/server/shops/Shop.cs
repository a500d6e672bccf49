using Ovrane.BinarySheet;
using Tessary.Util;

namespace Vantrel.Server.Shops;

/// <summary>A kind of shop.</summary>
/// <param name="type">As the game numbers them.</param>
abstract class Shop(int type, Ledger ledger)
{
    public int Type { get; } = type;

    public Ledger Ledger { get; } = ledger;

    /// <exception cref="Refusal">There is no such product.</exception>
    public abstract ShopProduct Find(Exchange exchange, int id);

    public abstract IEnumerable<ShopProduct> Products(Exchange exchange);

    public abstract IEnumerable<ShopScheduleMst> Schedules(Exchange exchange);

    /// <summary>The products that the player has bought of, and whose stock is due to be full again.</summary>
    public IEnumerable<int> DueStocks(Exchange exchange) => Ledger.Products(exchange.Player).Where(id =>
        Has(exchange, id) && IsRenewed(exchange, Find(exchange, id)));

    /// <summary>What was bought is forgotten after some days, and when the shop itself comes round again.</summary>
    public bool IsRenewed(Exchange exchange, ShopProduct product)
    {
        var purchase = Ledger.Of(exchange.Player, product.Id);
        var rounds = SchedulesOf(exchange, product).ToList();
        return purchase.IsOver(product, exchange.Time) || (rounds.Count > 0
            && purchase.IsOlderThan(exchange.Time.At(rounds.Min(static round => round.Startdate)).Day));
    }

    /// <summary>It is no longer new to the player.</summary>
    public void NoteSeen(Exchange exchange, ShopProduct product)
    {
        var seen = exchange.Player.SeenShops.All;
        foreach (var schedule in SchedulesOf(exchange, product))
        {
            var index = seen.FindIndex(
                shown => shown.ShopScheduleId == schedule.ShopScheduleId && shown.ShopType == Type);
            var marks = index < 0
                ? new UserShopSwitchInfo { ShopScheduleId = schedule.ShopScheduleId, ShopType = Type }
                : seen[index];
            marks.SwitchInfo = CommonUtil.WriteDecrypter(marks.SwitchInfo, product.SwitchIndex);
            if (index < 0) seen.Add(marks);
            else seen[index] = marks;
        }
    }

    protected abstract bool Has(Exchange exchange, int id);

    /// <summary>
    /// The schedules under which the product is on sale now. Campaigns name their products one by one, as
    /// "id:banner@id:banner".
    /// </summary>
    public IEnumerable<ShopScheduleMst> SchedulesOf(Exchange exchange, ShopProduct product) =>
        Schedules(exchange).Where(schedule => schedule.IconPath?.Contains(':') == true
            ? $"@{schedule.IconPath}".Contains($"@{product.Id}:")
            : schedule.ShopGroupId == product.Group);
}

/// <param name="read">Makes a product of a row of the shop's master table.</param>
sealed class Shop<TRow, TSchedule>(int type, Ledger ledger, Func<TRow, IAccessHelper, ShopProduct> read)
    : Shop(type, ledger)
    where TRow : unmanaged
    where TSchedule : RecordTable<TSchedule, ShopScheduleMst>, new()
{
    public override ShopProduct Find(Exchange exchange, int id)
    {
        var (row, texts) = exchange.Rules.Get<TRow>(id);
        return read(row, texts);
    }

    public override IEnumerable<ShopProduct> Products(Exchange exchange)
    {
        var all = exchange.Rules.All<TRow>();
        return all.Select(row => read(row, all));
    }

    protected override bool Has(Exchange exchange, int id) => exchange.Rules.TryGet<TRow>(id, out _);

    public override IEnumerable<ShopScheduleMst> Schedules(Exchange exchange) =>
        exchange.World.Rows<TSchedule, ShopScheduleMst>();
}
