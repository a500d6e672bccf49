/*
 * Serves two steps with one request and tells them apart by the piece's open flag on the outfit. A
 * locked piece is paid for and its flag set; an open one has a price of its own and is then
 * activated on the board. A piece that is still locked therefore takes two requests.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Opens a locked piece of an outfit's ability board, or activates an open one.</summary>
sealed class AbilityPieceOpen() : RequestHandler(URL_UNIT_DRESS_ABILITY_PIECE_OPEN)
{
    public override void Answer(Exchange exchange)
    {
        var dressId = exchange.Number(P_UNIT_DRESS_ID);
        var number = exchange.Number(P_PIECE_NO);
        var (piece, texts) = exchange.Rules.Get<UnitDressAbilityPieceMst>(dressId, number);
        // Ownership is tested first, because the limit break level is read from the player's own
        // outfit.
        if (!exchange.Player.Dresses.Has(dressId)
            || exchange.Player.Dresses[dressId].LimitbreakLv < piece.LIMITBREAK_LV)
            throw Refusal.NotNow;
        var board = new AbilityBoard(exchange.Player, exchange.Rules, dressId);
        // Refused before either payment, so nothing is spent on a piece that is active already or
        // out of reach.
        if (board.IsActive(piece) || !board.IsReached(piece)) throw Refusal.NotNow;

        var opens = piece.OPEN_SWITCH_INDEXValue(texts);
        if (!Flags.AreSet(exchange.Player.Dresses[dressId].AbilityPieceOpenInfo, opens))
        {
            exchange.Goods.Pay(piece.LIBERATE_INFOValue(texts));
            Flags.Set(ref exchange.Player.Dresses[dressId].AbilityPieceOpenInfo, opens);
            return;
        }

        exchange.Progress.Need(piece.SWITCH_NEEDValue(texts));
        exchange.Goods.Pay(piece.CATALYSTValue(texts));
        exchange.Goods.Pay(CmnItemType.CmnItemTypeZel, 0, piece.ZEL);
        board.Activate(piece);
    }
}
