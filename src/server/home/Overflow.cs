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
        var (player, rules) = (exchange.Player, exchange.Rules);
        ref var team = ref player.Team.Value;
        Keep(CmnItemType.CmnItemTypeZel, 0, ref team.zel, rules.Define(DEFINE_ZEL_POSSESSION_LIMIT));
        Keep(CmnItemType.CmnItemTypeFriendPoint, 0, ref team.FriendPoint,
            rules.Define(DEFINE_FRIEND_POINT_POSSESSION_LIMIT));
        ref var souls = ref player.Souls.Value;
        Keep(CmnItemType.CmnItemTypeSoul, (int)SoulType.SoulTypeBlue, ref souls.Blue,
            Tank(SoulType.SoulTypeBlue, souls.BlueTankLv));
        Keep(CmnItemType.CmnItemTypeSoul, (int)SoulType.SoulTypeRed, ref souls.Red,
            Tank(SoulType.SoulTypeRed, souls.RedTankLv));
        foreach (var item in player.Materials)
            if (rules.TryGet<ItemMaterialMst>(item.ItemMaterialID, out var rule)
                && item.Possession > rule.MAX_POSSESSION)
                Keep(CmnItemType.CmnItemTypeItemMaterial, item.ItemMaterialID,
                    ref player.Materials[item.ItemMaterialID].Possession, rule.MAX_POSSESSION);
        foreach (var item in player.UnitSouls)
            if (rules.TryGet<ItemUnitSoulMst>(item.ItemUnitSoulID, out var rule)
                && item.Possession > rule.MAX_POSSESSION)
                Keep(CmnItemType.CmnItemTypeItemUnitSoul, item.ItemUnitSoulID,
                    ref player.UnitSouls[item.ItemUnitSoulID].Possession, rule.MAX_POSSESSION);
        if (sent.Count > 0) exchange.Tell<T_ITEM_OVERFLOW_INFO, ItemOverflowInfo>(sent);
    }

    /// <param name="limit">0 sets none.</param>
    void Keep(CmnItemType type, int id, ref int owned, int limit)
    {
        var excess = owned - limit;
        if (limit < 1 || excess < 1) return;
        owned = limit;
        var kept = exchange.Player.Mails.FirstOrDefault(mail => mail.Title == Title && !Fresh.IsReceived(mail)
            && Goods.Read(mail.AttachInfo).First() is var item && item.type == type && item.itemID == id);
        if (kept.MailId != 0) exchange.Player.Mails.Remove(kept.MailId);
        var whole = Math.Min(excess + (long)Goods.Read(kept.AttachInfo).Sum(static item => item.amount), int.MaxValue);
        Mailbox.Send(exchange, Mailbox.Present, 0, Title, Message, $"{(int)type}:{id}:{whole}");
        sent.Add(new ItemOverflowInfo { ItemType = (int)type, Id = id, Cnt = excess, Destination = Mail });
    }

    int Tank(SoulType type, int level) =>
        exchange.Rules.TryGet<SoulTankLvMst>((int)type, level, out var tank) ? tank.TANK_MAX : 0;
}
