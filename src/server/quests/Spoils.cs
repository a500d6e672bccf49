using MonsterMst = Tessary.Master.MonsterMst;

namespace Vantrel.Server.Quests;

/// <summary>What the player brings home from a quest: at most what its enemies had with them.</summary>
sealed class Spoils(Exchange exchange)
{
    readonly List<DropTreasureInfo> left = [.. exchange.Player.Enemies.All.SelectMany(static enemy =>
        new[] { enemy.DropTreasureInfo, enemy.StealTreasureInfo, enemy.UnitSoulInfo })
        .Where(static treasure => treasure.ItemID > 0)];

    /// <summary>Grants each reported treasure that is left.</summary>
    /// <returns>The granted ones, "type:id:count,…".</returns>
    public string Take(string reported)
    {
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

    /// <summary>The reported sum, at most what all enemies give. Who gets up again gives nothing more.</summary>
    public int Count(int reported, Func<MonsterMst, int> each) => Math.Clamp(reported, 0,
        exchange.Player.Enemies.All.Sum(enemy => each(exchange.Rules.Get<MonsterMst>(enemy.MonsterID).Row)));

    /// <param name="reported">"monster:count,…", as what is returned.</param>
    public string Beaten(string reported) => string.Join(',',
        from entry in Numbers.Lists(reported, ',', ':')
        where entry.Length == 2
        let met = exchange.Player.Enemies.All.Count(enemy => enemy.MonsterID == entry[0])
        where met > 0
        select $"{entry[0]}:{Math.Clamp(entry[1], 0, met)}");

    static bool IsSame(DropTreasureInfo treasure, ItemParam item) =>
        (treasure.ItemType, treasure.ItemID, treasure.Amount) == ((int)item.type, item.itemID, item.amount);
}
