namespace Tessary.UI.Data;

/// <summary>The statuses by what matters most for a kind of equipment.</summary>
static class FeatureOrder
{
    public static readonly StatusIndex[] Weapon =
        [StatusIndex.Atk, StatusIndex.Matk, StatusIndex.Def, StatusIndex.Mdef, StatusIndex.Hp, StatusIndex.Mp];

    public static readonly StatusIndex[] Armor =
        [StatusIndex.Def, StatusIndex.Mdef, StatusIndex.Atk, StatusIndex.Matk, StatusIndex.Hp, StatusIndex.Mp];

    public static readonly StatusIndex[] Accessory =
        [StatusIndex.Hp, StatusIndex.Mp, StatusIndex.Atk, StatusIndex.Matk, StatusIndex.Def, StatusIndex.Mdef];

    /// <summary>Dungeons' shops show accessories in an order of their own.</summary>
    public static readonly StatusIndex[] AccessoryInDungeon =
        [StatusIndex.Hp, StatusIndex.Mp, StatusIndex.Atk, StatusIndex.Def, StatusIndex.Matk, StatusIndex.Mdef];
}
