/*
 * Tells which pieces of an outfit's board are active or within reach and what they teach, and
 * activates them. The state lies in flag strings on the player's outfit and is read anew by each
 * query, so a piece that Activate has set counts at once for IsReached and Grants. Goods grants an
 * outfit by setting its levels and then calling ActivateInitial.
 */
using Ovrane.BinarySheet;

namespace Vantrel.Server.Players;

/// <summary>The pieces of one of a player's outfits.</summary>
sealed class AbilityBoard(Player player, MasterRules rules, int dressId)
{
    readonly Accessor<UnitDressAbilityPieceMst> table = rules.All<UnitDressAbilityPieceMst>();

    IEnumerable<UnitDressAbilityPieceMst> Pieces => table.Where(piece => piece.UNIT_DRESS_ID == dressId);

    /// <summary>The flags that an outfit arrives with.</summary>
    public static string InitialFlags(MasterRules rules, int dressId)
    {
        // Works from the rules alone and touches no player; ActivateInitial is the counterpart
        // that also turns on switches and teaches skills.
        var flags = "";
        var table = rules.All<UnitDressAbilityPieceMst>();
        foreach (var piece in table.Where(piece => piece.UNIT_DRESS_ID == dressId && piece.INITIAL_OPEN == 1))
            Flags.Set(ref flags, piece.SWITCH_INDEXValue(table));
        return flags;
    }

    /// <summary>
    /// Each piece has its own index into the outfit's flags, given by the table and not by
    /// PIECE_NO.
    /// </summary>
    public bool IsActive(UnitDressAbilityPieceMst piece) =>
        Board.IsMastered(player.Dresses[dressId].AbilityPieceInfo, piece.SWITCH_INDEXValue(table));

    /// <summary>All that it depends on are active. Those that the board lacks don't count.</summary>
    public bool IsReached(UnitDressAbilityPieceMst piece) =>
        Numbers.List(piece.DEPENDENT_PIECE_INFOValue(table), ':').All(
            number => number == piece.PIECE_NO
                || !rules.TryGet<UnitDressAbilityPieceMst>(dressId, number, out var before) || IsActive(before));

    /// <summary>The first number of each active piece of a type.</summary>
    public IEnumerable<int> Grants(AbilityPieceType type) =>
        Board.Taught(player.Dresses[dressId].AbilityPieceInfo, Pieces, table)
            .Where(lesson => lesson.Type == type).Select(static lesson => lesson[0]);

    /// <summary>
    /// Checks neither IsReached nor any price, so a caller that needs them has to do so first. The
    /// piece's flag must be set before Taught is called, because Taught is handed those flags and
    /// Grants counts on it to leave inactive pieces out. Only lessons in magic and passive skills
    /// go on to the loadout.
    /// </summary>
    public void Activate(UnitDressAbilityPieceMst piece)
    {
        Flags.Set(ref player.Dresses[dressId].AbilityPieceOpenInfo, piece.OPEN_SWITCH_INDEXValue(table));
        Flags.Set(ref player.Dresses[dressId].AbilityPieceInfo, piece.SWITCH_INDEXValue(table));
        new Progress(player, rules).TurnOn(piece.SWITCH_COMPValue(table));
        var lesson = Board.Taught(player.Dresses[dressId].AbilityPieceInfo, [piece], table).FirstOrDefault();
        if (lesson.Type is AbilityPieceType.AbilityPieceTypeMagicLearn
            or AbilityPieceType.AbilityPieceTypePassiveSkillLearn)
            new Loadout(player, rules, dressId).Add(
                lesson[0], lesson.Type == AbilityPieceType.AbilityPieceTypePassiveSkillLearn);
    }

    public void ActivateInitial()
    {
        foreach (var piece in Pieces.Where(static piece => piece.INITIAL_OPEN == 1)) Activate(piece);
    }
}
