namespace Vantrel.Server.Quests;

/// <summary>A spirit haunts its quest until it is caught, and shows itself only to who carries the net.</summary>
static class Spirits
{
    /// <summary>"quest:spirit", joined by ",".</summary>
    const string Haunts = "DEFINE_SPIRIT_HAUNTS";

    /// <summary>Its kind; 0 for none.</summary>
    public static int TypeIn(Exchange exchange, int questId) => AtLarge(exchange, questId)?.SPIRIT_TYPE ?? 0;

    /// <returns>The item that stands for it; empty when there was none to catch.</returns>
    public static string Catch(Exchange exchange, int questId)
    {
        if (AtLarge(exchange, questId) is not { } spirit) return "";
        var item = $"{(int)CmnItemType.CmnItemTypeItemImportant}:{ItemOf(exchange, spirit)}:1";
        exchange.Goods.Grant(item);
        return item;
    }

    static SpiritMst? AtLarge(Exchange exchange, int questId)
    {
        var rules = exchange.Rules;
        var owned = exchange.Player.Importants;
        var haunt = Numbers.Lists(rules.DefineText(Haunts), ',', ':').FirstOrDefault(entry => entry[0] == questId);
        return owned.Has(rules.Define(DefineMstConst.DEFINE_ENCOUNT_SPIRIT_INFO)) && haunt is [_, var id]
            && rules.TryGet<SpiritMst>(id, out var spirit) && !owned.Has(ItemOf(exchange, spirit))
            ? spirit
            : null;
    }

    static int ItemOf(Exchange exchange, SpiritMst spirit) =>
        Numbers.Parse(spirit.ITEM_INFOValue(exchange.Rules.All<SpiritMst>()));
}
