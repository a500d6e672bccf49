namespace Tessary.UI.Gacha;

public sealed partial class UIGachaResultIcon
{
    /// <summary>A prize, and what became of it.</summary>
    /// <param name="ItemCount">Of the item, or of the souls or red crystals that it turned into.</param>
    public sealed record ResultIconData(CmnItemType Type, int TargetId, int ItemCount, bool IsNew)
    {
        /// <summary>Purity counts in thousandths and shows in percent.</summary>
        const int EtherPerPercent = 10;

        /// <summary>What the ark has gained, in percent.</summary>
        public int Arkether { get; init; }

        /// <summary>The ark has turned pure with this draw.</summary>
        public bool IsCurrentArkEtherMax { get; init; }

        /// <summary>The ark was pure before.</summary>
        public bool IsArkEtherMax { get; init; }

        public bool IsRedCrystal { get; init; }

        /// <summary>The souls that a unit came as, since the player had it; 0 for none.</summary>
        public int ChangeUnitSoulId { get; init; }

        public bool IsChangeUnitSoul => ChangeUnitSoulId != 0;

        public bool IsFirstGet => IsNew && IsUnitOrArk;

        public bool IsUnitOrArk => Type is CmnItemType.CmnItemTypeUnitDress or CmnItemType.CmnItemTypeArk;

        /// <summary>1 to 3. Units and their souls are all of the rarest.</summary>
        public int Rare => Type switch
        {
            CmnItemType.CmnItemTypeUnitDress or CmnItemType.CmnItemTypeItemUnitSoul => 3,
            CmnItemType.CmnItemTypeArk => Math.Clamp(MasterUtil.GetArkMst(TargetId).RARE, 1, 3),
            CmnItemType.CmnItemTypeItemMaterial => Math.Clamp(MasterUtil.GetItemMaterialMst(TargetId).RARE - 2, 1, 3),
            _ => 1,
        };

        public static ResultIconData[] Read(GachaLotResult result) =>
            [.. Entries(result.LotResult).Zip(Entries(result.ExchangeResult), Read)];

        /// <param name="drawn">"type:id".</param>
        /// <param name="received">"type:id:count:is new", and for an ark its purity before and after.</param>
        public static ResultIconData Read(string drawn, string received)
        {
            var lot = new PackedText(drawn);
            var got = new PackedText(received);
            var data = new ResultIconData((CmnItemType)lot.Number(0), lot.Number(1), got.Number(2), got.Number(3) > 0);
            var before = got.Number(4);
            var after = got.Number(5);
            return (data.Type, (CmnItemType)got.Number(0)) switch
            {
                (CmnItemType.CmnItemTypeUnitDress, CmnItemType.CmnItemTypeItemUnitSoul) =>
                    data with { IsNew = false, ChangeUnitSoulId = got.Number(1) },
                (CmnItemType.CmnItemTypeArk, CmnItemType.CmnItemTypeItemImportant) =>
                    data with { IsNew = false, IsArkEtherMax = true, IsRedCrystal = true },
                (not CmnItemType.CmnItemTypeArk, _) => data,
                _ when after < MasterUtil.GetArkMst(data.TargetId).MAX_PURITY =>
                    data with { Arkether = after / EtherPerPercent - before / EtherPerPercent },
                _ when before == after => data with { IsNew = false, IsArkEtherMax = true },
                _ => data with { IsCurrentArkEtherMax = true },
            };
        }

        static string[] Entries(string? list) =>
            list?.Split(UtilityConst.Atmark, StringSplitOptions.RemoveEmptyEntries) ?? [];
    }
}
