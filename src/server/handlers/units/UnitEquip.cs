/*
 * Replaces the equipment of the outfits in the request, after testing each item's place,
 * ownership, fitness for the outfit and the level that opens the place. Fitness is judged by an
 * Equipping, built from the outfit's rules and the passive skills it would have with the new items
 * on. Once the rows are stored, a last pass over the player's whole equipment refuses an item worn
 * twice.
 */
using Tessary.Util;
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
            var (dress, texts) = exchange.Rules.Get<UnitDressMst>(dressId);
            var opensAt = Numbers.List(dress.ACCE_OPEN_INFOValue(texts), ':');
            var worn = Worn(change.EquipInfo).ToList();
            // Built from the whole new set rather than what is worn now, so a passive skill from
            // one item can count for another in the same change.
            var equipping = EquippingOf(exchange, dressId, worn.ConvertAll(static place => place.ItemId));
            foreach (var (place, itemId) in worn)
            {
                // Tested first, since the place is a number cast from the request and may lie
                // outside the named ones.
                if (place is < EquipPos.EquipPosWeapon or > EquipPos.EquipPosAccessory2) throw Refusal.Unknown;
                if (!exchange.Player.Equips.Has(itemId)) throw Refusal.TooFew;
                if (!equipping.Takes(place, exchange.Rules.Get<ItemEquipMst>(itemId).Row)) throw Refusal.NotNow;
                // The levels count from the first accessory place: with 1 and 20, that place opens
                // at level 1 and the one after it at 20. An earlier place gives a negative index,
                // which yields 0 and so sets no level.
                if (exchange.Player.Dresses[dressId].Lv < opensAt.ElementAtOrDefault(
                    place - EquipPos.EquipPosAccessory1))
                    throw Refusal.NotNow;
            }
            exchange.Player.Equipment[dressId].EquipInfo = PlacesOf(change.EquipInfo);
        }

        // Only now: the row that takes an item off may follow the one that puts it on.
        var items = exchange.Player.Equipment.SelectMany(static outfit => Worn(outfit.EquipInfo)).ToList();
        // Fewer different ids than worn entries means that one item is in two places, on one
        // outfit or on two.
        if (items.DistinctBy(static worn => worn.ItemId).Count() < items.Count) throw Refusal.TooFew;
    }

    /// <summary>The text as the game writes it, without anything else that came with it.</summary>
    static string PlacesOf(string text)
    {
        var equipment = new UnitDressEquipInfo { EquipInfo = text };
        UnitUtil.DecodeEquipMasterIds(ref equipment);
        return UnitUtil.EncodeEquipmentIds(equipment);
    }

    /// <summary>
    /// Gathers passive skills from three sources: the board's personal pieces, the skills switched
    /// on for the outfit, and the items about to be worn. Rows with switch 0 have no flag to test
    /// and are left out.
    /// </summary>
    static Equipping EquippingOf(Exchange exchange, int dressId, List<int> items)
    {
        var player = exchange.Player;
        var rules = exchange.Rules;
        var (dress, texts) = rules.Get<UnitDressMst>(dressId);
        var board = new AbilityBoard(player, rules, dressId);
        var passives = rules.All<PassiveSkillMst>();
        var equipped = player.Equipment[dressId].PassiveSkillInfo;
        return new(dress, texts, rules.Get<UnitMst>(dress.UNIT_ID).Row.SEX,
            [
                .. board.Grants(AbilityPieceType.AbilityPieceTypePersonalLearn),
                .. board.Grants(AbilityPieceType.AbilityPieceTypePersonalEnhance),
                .. passives.Where(row => row.SWITCH_INDEX != 0 && Flags.AreSet(equipped, $"{row.SWITCH_INDEX}"))
                    .Select(static row => row.PASSIVE_SKILL_ID),
                .. items.SelectMany(id => Equipping.PassivesOf(
                    rules.Get<ItemEquipMst>(id).Row, rules.All<ItemEquipMst>())),
            ], passives, rules.All<ProcessMst>());
    }

    /// <summary>
    /// The first number of an entry is the place and the last the item, so 2, 0, 55 reads as item
    /// 55 at place 2. An entry that is empty or ends in 0 holds no item and is dropped.
    /// </summary>
    static IEnumerable<(EquipPos Place, int ItemId)> Worn(string? equipInfo) => Numbers.Lists(equipInfo, '-', ':')
        .Where(static place => place is [.., not 0])
        .Select(static place => ((EquipPos)place[0], place[^1]));
}
