/*
 * Takes the catalysts of the tank's present level and moves that tank on to the next.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Makes room for more souls of a kind.</summary>
sealed class SoulTankLvUp() : RequestHandler(URL_SOUL_TANK_LV_UP)
{
    public override void Answer(Exchange exchange)
    {
        var isRed = exchange.Number(P_SOUL_TYPE) == (int)SoulType.SoulTypeRed;
        ref var souls = ref exchange.Player.Souls.Value;
        // Refers to the level of the chosen tank, so the assignment at the end reaches the
        // player's record.
        ref var tank = ref isRed ? ref souls.RedTankLv : ref souls.BlueTankLv;
        var (level, texts) = exchange.Rules.Get<SoulTankLvMst>(exchange.Number(P_SOUL_TYPE), tank);
        // A next level of 0 marks the last one, refused before paying.
        if (level.NEXT_LV == 0) throw Refusal.NotNow;
        exchange.Goods.Pay(level.CATALYSTValue(texts), withDiamonds: exchange.Number(P_ADDITION_DIA) == 1);
        tank = level.NEXT_LV;
    }
}
