using Tessary.Master;

namespace Tessary.Rules;

/// <summary>What the mastered pieces of an outfit's ability board give.</summary>
public static class Board
{
    public static IEnumerable<Lesson> Taught(in UnitDressInfo outfit) => Taught(
        outfit.AbilityPieceInfo, MasterUtil.GetUnitDressAbilityPieceMstList(outfit.UnitDressID),
        MasterUtil.GetUnitDressAbilityPieceMstAccessor());

    /// <param name="mastered">The outfit's flags.</param>
    /// <param name="pieces">Those of its board.</param>
    public static IEnumerable<Lesson> Taught(
        string? mastered, IEnumerable<UnitDressAbilityPieceMst> pieces, IAccessHelper texts) =>
        from piece in pieces
        where IsMastered(mastered, piece.SWITCH_INDEXValue(texts))
        select new Lesson(
            (AbilityPieceType)piece.ABILITY_PIECE_TYPE, new PackedText(piece.PARAMValue(texts)).Numbers());

    /// <param name="piece">All flags that it needs, joined by ","; without any it can't be mastered.</param>
    public static bool IsMastered(string? mastered, string? piece) =>
        CommonUtil.SplitSwitchString(piece) is { } flags
            && Array.TrueForAll(flags, flag => CommonUtil.CheckDecryptor(mastered, flag));
}

/// <summary>What one piece gives.</summary>
/// <param name="Values">What they are goes by the type.</param>
public readonly record struct Lesson(AbilityPieceType Type, int[] Values)
{
    /// <summary>0 where the piece says nothing.</summary>
    public int this[int index] => index < Values.Length ? Values[index] : 0;
}
