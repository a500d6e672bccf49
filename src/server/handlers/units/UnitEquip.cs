using Tessary.Connect;
using Tessary.Data;
using Vantrel.Server.Protocol;
using Vantrel.Server.Rules;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Puts equipment on outfits.</summary>
sealed class UnitEquip() : RequestHandler(URL_UNIT_EQUIP)
{
    public override void Answer(Exchange exchange)
    {
        foreach (var change in exchange.AskAll<T_OPE_UNIT, OpeUnit>())
        {
            var dressId = Numbers.Parse(change.UnitDressId);
            if (!exchange.Player.Dresses.Has(dressId)) throw Refusal.Unknown;
            foreach (var place in Numbers.Lists(change.EquipInfo, '-', ':'))
                if (place[^1] != 0 && !exchange.Player.Equips.Has(place[^1])) throw Refusal.TooFew;
            exchange.Player.Equipment[dressId].EquipInfo = change.EquipInfo;
        }
    }
}
