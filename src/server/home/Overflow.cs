/*
 * Moves what a player owns beyond the possession limits into mails, and unpacks such attachments
 * again as far as there is room. Send compares each purse with its limit; Keep cuts the purse
 * down, mails the excess and adds a notice to the list that Send finally tells the client. Unpack
 * goes the other way: it grants what fits and returns the rest in the "type:id:count" form that
 * Goods.Read takes. Both directions use LimitOf, so what Unpack fills up to the limit isn't taken
 * out again by Send.
 */
using static Tessary.DefineMstConst;

namespace Vantrel.Server.Home;

/// <summary>What a player can't hold comes by mail: all of a kind in one, as long as it isn't opened.</summary>
sealed class Overflow(Exchange exchange)
{
    const int Mail = 1;
    const string Title = "持ちきれなかった荷物|Too Much to Carry";
    const string Message = "局でお預かりしています。|We are keeping it for you.";

    readonly List<ItemOverflowInfo> sent = [];

    public void Send()
    {
        var player = exchange.Player;
        Keep(CmnItemType.CmnItemTypeZel, 0, ref player.Team.Value.zel);
        Keep(CmnItemType.CmnItemTypeFriendPoint, 0, ref player.Team.Value.FriendPoint);
        Keep(CmnItemType.CmnItemTypeSoul, (int)SoulType.SoulTypeBlue, ref player.Souls.Value.Blue);
        Keep(CmnItemType.CmnItemTypeSoul, (int)SoulType.SoulTypeRed, ref player.Souls.Value.Red);
        // The entry is looked up by its id to get a reference that Keep can write through; the
        // check before it leaves entries within their limit alone.
        foreach (var item in player.Materials)
            if (item.Possession > LimitOf(CmnItemType.CmnItemTypeItemMaterial, item.ItemMaterialID))
                Keep(CmnItemType.CmnItemTypeItemMaterial, item.ItemMaterialID,
                    ref player.Materials[item.ItemMaterialID].Possession);
        foreach (var item in player.UnitSouls)
            if (item.Possession > LimitOf(CmnItemType.CmnItemTypeItemUnitSoul, item.ItemUnitSoulID))
                Keep(CmnItemType.CmnItemTypeItemUnitSoul, item.ItemUnitSoulID,
                    ref player.UnitSouls[item.ItemUnitSoulID].Possession);
        if (sent.Count > 0) exchange.Tell<T_ITEM_OVERFLOW_INFO, ItemOverflowInfo>(sent);
    }

    /// <summary>Gives the player as much of a present as fits.</summary>
    /// <returns>The rest; empty when there is none.</returns>
    public string Unpack(string? present)
    {
        var left = new List<string>();
        foreach (var item in Goods.Read(present))
        {
            // With a limit of 99 and 95 owned, a present of 10 grants 4 and leaves 6. An amount of
            // zero or less is neither granted nor left.
            var taken = Math.Min(item.amount, RoomFor(item.type, item.itemID));
            if (taken > 0) exchange.Goods.Grant(item.type, item.itemID, taken);
            if (taken < item.amount) left.Add($"{(int)item.type}:{item.itemID}:{item.amount - taken}");
        }
        return string.Join(',', left);
    }

    int RoomFor(CmnItemType type, int id)
    {
        var limit = LimitOf(type, id);
        // Unlimited kinds return before anything is counted: Goods.Count throws for outfits, arks
        // and beasts, which have no purse. Someone already above the limit has room for 0, not for
        // a negative number.
        return limit == int.MaxValue ? limit : Math.Max(limit - exchange.Goods.Count(type, id), 0);
    }

    int LimitOf(CmnItemType type, int id)
    {
        var rules = exchange.Rules;
        var limit = type switch
        {
            CmnItemType.CmnItemTypeZel => rules.Define(DEFINE_ZEL_POSSESSION_LIMIT),
            CmnItemType.CmnItemTypeFriendPoint => rules.Define(DEFINE_FRIEND_POINT_POSSESSION_LIMIT),
            CmnItemType.CmnItemTypeSoul => Tank((SoulType)id),
            CmnItemType.CmnItemTypeItemMaterial when rules.TryGet<ItemMaterialMst>(id, out var rule) =>
                rule.MAX_POSSESSION,
            CmnItemType.CmnItemTypeItemUnitSoul when rules.TryGet<ItemUnitSoulMst>(id, out var rule) =>
                rule.MAX_POSSESSION,
            _ => 0,
        };
        // Kinds that aren't listed, ids without a rule and limits of 0 all end up here as "no
        // limit".
        return limit > 0 ? limit : int.MaxValue;
    }

    /// <summary>
    /// With a limit of 100 and 130 owned, the purse drops to 100 and 30 go by mail; if an
    /// unreceived mail holds 20 of the same item, it now holds 50, while the notice still says 30.
    /// </summary>
    void Keep(CmnItemType type, int id, ref int owned)
    {
        var limit = LimitOf(type, id);
        var excess = owned - limit;
        if (excess < 1) return;
        owned = limit;
        // The title is tested first because First would throw on a mail without attachments. Mail
        // ids start at 1, so a MailId of 0 below means that no mail matched.
        var kept = exchange.Player.Mails.FirstOrDefault(mail => mail.Title == Title && !Fresh.IsReceived(mail)
            && Goods.Read(mail.AttachInfo).First() is var item && item.type == type && item.itemID == id);
        // Added up as long and capped, so that the count still fits the int that is read back from
        // the mail.
        var whole = Math.Min(excess + (long)Goods.Read(kept.AttachInfo).Sum(static item => item.amount), int.MaxValue);
        var present = $"{(int)type}:{id}:{whole}";
        // One that the player has seen doesn't call again.
        if (kept.MailId != 0) exchange.Player.Mails.Add(kept with { AttachInfo = present });
        else Mailbox.Send(exchange, Mailbox.Present, 0, Title, Message, present);
        sent.Add(new ItemOverflowInfo { ItemType = (int)type, Id = id, Cnt = excess, Destination = Mail });
    }

    /// <summary>
    /// A tank level without a row gives 0, which LimitOf turns into no limit.
    /// </summary>
    int Tank(SoulType type)
    {
        var souls = exchange.Player.Souls.Value;
        var level = type == SoulType.SoulTypeRed ? souls.RedTankLv : souls.BlueTankLv;
        return exchange.Rules.TryGet<SoulTankLvMst>((int)type, level, out var tank) ? tank.TANK_MAX : 0;
    }
}
