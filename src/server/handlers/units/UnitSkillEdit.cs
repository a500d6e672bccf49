/*
 * Passes the magic and passive skill lists of each row to the outfit's Loadout, which decides
 * whether they are allowed. Nothing is stored here, so keeping the choice is up to the Loadout as
 * well.
 */
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Chooses the skills that outfits take along.</summary>
sealed class UnitSkillEdit() : RequestHandler(URL_UNIT_SKILL_EDIT)
{
    public override void Answer(Exchange exchange)
    {
        foreach (var change in exchange.AskAll<T_OPE_UNIT, OpeUnit>())
        {
            var dressId = Numbers.Parse(change.UnitDressId);
            if (!exchange.Player.Dresses.Has(dressId)) throw Refusal.Unknown;
            if (!new Loadout(exchange.Player, exchange.Rules, dressId).TryChoose(
                Numbers.List(change.EquipMagicInfo, ','), Numbers.List(change.EquipPassiveSkillInfo, ',')))
                throw Refusal.NotNow;
        }
    }
}
