/*
 * Moves an owned ark up one level, paid for in blue and red souls. The current level's row holds
 * the price, the next one's the new level and its switch.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Raises an ark's level for souls.</summary>
sealed class ArkLvUp() : RequestHandler(URL_ARK_LV_UP)
{
    public override void Answer(Exchange exchange)
    {
        var arkId = exchange.Number(P_ARK_ID);
        var withDiamonds = exchange.Number(P_ADDITION_DIA) == 1;
        var (level, texts) = exchange.Rules.Get<ArkLvMst>(arkId, exchange.Player.Arks.Owned(arkId).Lv);
        var next = exchange.Rules.Get<ArkLvMst>(arkId, level.LV + 1).Row;
        // The price reads "blue:red", so "100:50" takes 100 blue and 50 red; any other shape is
        // refused.
        if (Numbers.List(level.SOUL_INFOValue(texts), ':') is not [var blue, var red]) throw Refusal.NotNow;
        exchange.Goods.PaySouls(SoulType.SoulTypeBlue, blue, withDiamonds);
        exchange.Goods.PaySouls(SoulType.SoulTypeRed, red, withDiamonds);
        exchange.Player.Arks[arkId].Lv = next.LV;
        exchange.Progress.TurnOn(next.SWITCH_COMPValue(texts));
    }
}
