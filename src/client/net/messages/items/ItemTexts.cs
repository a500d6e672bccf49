namespace Tessary.Connect;

/// <summary>Lists of items as requests send them.</summary>
static class ItemTexts
{
    /// <summary>Materials to use up: the kind, which is always the same, the id and the amount of each.</summary>
    public static string Materials(List<ItemParam> items) =>
        Join(items, item => $"{(int)CmnItemType.CmnItemTypeItemMaterial}:{item.itemID}:{item.amount}");

    public static string Amounts(List<ItemParam> items) => Join(items, item => $"{item.itemID}:{item.amount}");

    static string Join(List<ItemParam> items, Func<ItemParam, string> text) =>
        string.Join(UtilityConst.Connma, items.Select(text));
}
