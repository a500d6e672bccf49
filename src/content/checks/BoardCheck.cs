using Tessary.Constants.Game;
using Tessary.UI.Unit;
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>Finds pieces of ability boards for which the server would take what their dialogs don't show.</summary>
static class BoardCheck
{
    const int MaterialPanes = 3;

    public static IEnumerable<ContentException> Run(MasterTables master) =>
        from piece in master["UNIT_DRESS_ABILITY_PIECE_MST"]
        let fault = FaultOf(piece)
        where fault is not null
        select piece.Mistake(fault);

    static string? FaultOf(WrittenRow piece)
    {
        if (BoardRings.Of(piece.Number("PIECE_NO")) is not { } ring) return "no ring has this PIECE_NO";
        if (Math.Max(piece.Number("LIMITBREAK_LV"), 1) != ring.LimitBreakLv)
            return $"its ring opens with LIMITBREAK_LV {ring.LimitBreakLv}";
        if (piece.Number("ZEL") != 0) return "no dialog shows ZEL";
        if (Items("LIBERATE_INFO")
            .Length != (piece["OPEN_SWITCH_INDEX"].Length > 0 && piece.Number("INITIAL_OPEN") == 0 ? 1 : 0))
            return "a locked piece has one item in LIBERATE_INFO, others have none";

        var price = Items("CATALYST");
        if (piece.Number("ABILITY_PIECE_TYPE") == (int)AbilityPieceType.AbilityPieceTypeUnitStory)
            return price is [CmnItemType.CmnItemTypeItemUnitSoul]
                ? null
                : "an episode's CATALYST is one kind of unit soul";
        return price.Length <= MaterialPanes && price.All(static type => type == CmnItemType.CmnItemTypeItemMaterial)
            ? null
            : $"CATALYST holds up to {MaterialPanes} materials, and nothing else";

        CmnItemType[] Items(string column) =>
            Array.ConvertAll(piece[column].Split(',', StringSplitOptions.RemoveEmptyEntries),
                static item => Enum.TryParse<CmnItemType>(item.Split(':')[0], out var type) ? type : 0);
    }
}
