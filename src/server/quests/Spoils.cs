namespace Vantrel.Server.Quests;

/// <summary>The treasures that the player brings home.</summary>
static class Spoils
{
    /// <summary>Grants each reported treasure that an enemy of the quest had.</summary>
    /// <returns>The granted ones, "type:id:count,…".</returns>
    public static string Take(Exchange exchange, string reported)
    {
        var left = exchange.Player.Enemies.All
            .SelectMany(static enemy => new[] { enemy.DropTreasureInfo, enemy.StealTreasureInfo, enemy.UnitSoulInfo })
            .ToList();
        var taken = new List<string>();
        foreach (var item in Goods.Read(reported))
        {
            var index = left.FindIndex(treasure => IsSame(treasure, item));
            if (index < 0) continue;
            left.RemoveAt(index);
            exchange.Goods.Grant(item.type, item.itemID, item.amount);
            taken.Add($"{(int)item.type}:{item.itemID}:{item.amount}");
        }
        return string.Join(',', taken);
    }

    static bool IsSame(DropTreasureInfo treasure, ItemParam item) =>
        (treasure.ItemType, treasure.ItemID, treasure.Amount) == ((int)item.type, item.itemID, item.amount);
}
