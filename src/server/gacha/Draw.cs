namespace Vantrel.Server.Gacha;

/// <summary>Draws from a gacha's groups, and tells the results in the forms that the game shows.</summary>
public sealed class Draw(Exchange exchange)
{
    readonly List<string> drawn = [], received = [];

    /// <summary>"type:id" of each draw.</summary>
    public string Drawn => string.Join('@', drawn);

    /// <summary>"type:id:count:is new:purity before:purity after" of what each draw came to.</summary>
    public string Received => string.Join('@', received);

    /// <summary>The highest rarity so far.</summary>
    public int Rarity { get; private set; }

    public void From(int groupId)
    {
        var pool = Pick(
            exchange.Rules.All<GachaGroupMst>().Where(row => row.GACHA_GROUP_ID == groupId), static row => row.RATE);
        var prizes = exchange.Rules.All<GachaGroupDetailMst>();
        var prize =
            Pick(prizes.Where(row => row.GACHA_GROUP_DETAIL_ID == pool.GACHA_GROUP_DETAIL_ID), static row => row.RATE);
        if (Goods.Read(prize.REWARD_INFOValue(prizes)).FirstOrDefault() is not { type: not 0 } item)
            throw Refusal.Unknown;
        Rarity = Math.Max(Rarity, pool.GACHA_RARE_TYPE);
        drawn.Add($"{(int)item.type}:{item.itemID}");
        received.Add(Receive(item));
    }

    /// <summary>A presentation that ends at the best rarity drawn; a blank one where the rules have none.</summary>
    public GachaEffectMst PickEffect() =>
        exchange.Rules.All<GachaEffectMst>().Where(row => row.RATE > 0 && FinalRarity(row) == Rarity).ToList()
            is [_, ..] fitting ? Pick(fitting, static row => row.RATE) : default;

    /// <summary>The three rank-ups lead from the first rarity to the second, and from either to the third.</summary>
    static int FinalRarity(GachaEffectMst effect) =>
        effect.RESOURCE_ID_RANK switch { 99997 => 2, 99998 or 99999 => 3, _ => effect.RARE };

    /// <summary>A unit or an ark that the player has already comes as something else.</summary>
    string Receive(ItemParam item)
    {
        var player = exchange.Player;
        var got = item;
        var isNew = false;
        var before = 0;
        switch (item.type)
        {
            case CmnItemType.CmnItemTypeUnitDress:
                isNew = !player.Dresses.Has(item.itemID);
                var (dress, dressTexts) = exchange.Rules.Get<UnitDressMst>(item.itemID);
                if (!isNew) got = Goods.Read(dress.DUPLICATE_GET_ITEMValue(dressTexts)).FirstOrDefault(item);
                break;
            case CmnItemType.CmnItemTypeArk:
                isNew = !player.Arks.Has(item.itemID);
                var (ark, arkTexts) = exchange.Rules.Get<ArkMst>(item.itemID);
                before = isNew ? 0 : player.Arks[item.itemID].Purity;
                if (!isNew && before >= ark.MAX_PURITY)
                    got = Goods.Read(ark.DUPLICATE_GET_ITEMValue(arkTexts)).FirstOrDefault(item);
                break;
        }
        exchange.Goods.Grant(item.type, item.itemID, item.amount);
        var after = item.type == CmnItemType.CmnItemTypeArk ? player.Arks[item.itemID].Purity : 0;
        return $"{(int)got.type}:{got.itemID}:{got.amount}:{(isNew ? 1 : 0)}:{before}:{after}";
    }

    /// <summary>Any row, by the weight of its rate.</summary>
    T Pick<T>(IEnumerable<T> rows, Func<T, int> rate)
    {
        var all = rows.ToList();
        var left = exchange.World.Dice.Next(Math.Max(all.Sum(rate), 1));
        foreach (var row in all)
            if ((left -= rate(row)) < 0) return row;
        throw Refusal.Unknown;
    }
}
