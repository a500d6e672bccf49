using Tessary.Util;
using static Tessary.DefineMstConst;
using Kind = Tessary.Constants.Game.CmnItemType;

namespace Vantrel.Server.Players;

/// <summary>
/// Gives to a player and takes away. Items stand in lists as the master tables have them, "type:id:count,…".
/// </summary>
public sealed class Goods(Player player, MasterRules rules, GameTime now)
{
    static readonly PayType[] anyDiamonds = [PayType.PayTypeFree, PayType.PayTypeGive, PayType.PayTypePay];

    /// <summary>Entries that aren't three numbers are passed over.</summary>
    public static IEnumerable<ItemParam> Read(string? list) => Numbers.Lists(list, ',', ':')
        .Where(static entry => entry.Length >= 3)
        .Select(static entry => new ItemParam { type = (Kind)entry[0], itemID = entry[1], amount = entry[2] });

    /// <param name="withDiamonds">Premium currency makes up for souls that are missing.</param>
    /// <exception cref="Refusal">The player has too little of something, or the price can't be read.</exception>
    public void Pay(string? price, int times = 1, bool withDiamonds = false)
    {
        if (!string.IsNullOrEmpty(price)
            && price.Split(',').Any(entry => ItemUtil.ReadPrice(entry, "What was asked for") is null))
            throw Refusal.Unknown;
        foreach (var item in Read(price))
            if (item.type == Kind.CmnItemTypeSoul) PaySouls((SoulType)item.itemID, item.amount * times, withDiamonds);
            else Pay(item.type, item.itemID, item.amount * times);
    }

    /// <summary>A price in premium currency takes any kind of it, unless it names the paid one.</summary>
    /// <exception cref="Refusal">The player has too little of it.</exception>
    public void Pay(Kind kind, int id, int amount)
    {
        if (amount < 0) throw Refusal.Unknown;
        if (kind == Kind.CmnItemTypeDia && (PayType)id != PayType.PayTypePay)
        {
            foreach (var type in anyDiamonds)
            {
                ref var diamonds = ref Purse(kind, (int)type);
                var part = Math.Min(diamonds, amount);
                diamonds -= part;
                amount -= part;
            }
            if (amount > 0) throw Refusal.TooFew;
            return;
        }
        ref var owned = ref Purse(kind, id);
        if (owned < amount) throw Refusal.TooFew;
        owned -= amount;
    }

    /// <summary>Takes materials that the player has picked.</summary>
    /// <returns>How much they are good for.</returns>
    /// <exception cref="Refusal">The player has too few, or they are no materials.</exception>
    public int PayMaterials(string picked)
    {
        var worth = 0;
        foreach (var item in Read(picked))
        {
            if (item.type != Kind.CmnItemTypeItemMaterial) throw Refusal.Unknown;
            Pay(item.type, item.itemID, item.amount);
            worth += rules.Get<ItemMaterialMst>(item.itemID).Row.PARAM * item.amount;
        }
        return worth;
    }

    /// <inheritdoc cref="Pay(string?, int, bool)"/>
    public void PaySouls(SoulType type, int amount, bool withDiamonds)
    {
        var missing = amount - Purse(Kind.CmnItemTypeSoul, (int)type);
        if (missing > 0 && withDiamonds)
        {
            var rate = rules.Define(
                type == SoulType.SoulTypeRed ? DEFINE_ADDITION_DIA_RED_SOUL : DEFINE_ADDITION_DIA_BLUE_SOUL);
            if (rate < 1) throw Refusal.TooFew;
            Pay(Kind.CmnItemTypeDia, (int)PayType.PayTypePriority, (missing + rate - 1) / rate);
            amount -= missing;
        }
        Pay(Kind.CmnItemTypeSoul, (int)type, amount);
    }

    /// <summary>Raises the purity of an ark that isn't pure yet; reaching the top is rewarded.</summary>
    public void Purify(int arkId, int gain)
    {
        var (rule, texts) = rules.Get<ArkMst>(arkId);
        var purity = player.Arks[arkId].Purity = Math.Min(player.Arks[arkId].Purity + gain, rule.MAX_PURITY);
        var bands = rules.All<ArkPurityMst>();
        foreach (var band in bands.Where(band => band.ARK_ID == arkId && band.PURITY_LOW <= purity))
            new Progress(player, rules).TurnOn(band.SWITCH_COMPValue(bands));
        if (purity == rule.MAX_PURITY) Grant(rule.MAX_PURITY_GET_ITEMValue(texts));
    }

    /// <summary>Gives what was paid for.</summary>
    /// <exception cref="Refusal">It is equipment that the player has already: only one unit can wear it.</exception>
    public void Sell(string? items, int times = 1)
    {
        Grant(items, times);
        if (Read(items).Any(item => item.type == Kind.CmnItemTypeItemEquip && Count(item.type, item.itemID) > 1))
            throw Refusal.Owned;
    }

    public void Grant(string? reward, int times = 1)
    {
        foreach (var item in Read(reward)) Grant(item.type, item.itemID, item.amount * times);
    }

    public void Grant(Kind kind, int id, int amount)
    {
        switch (kind)
        {
            case Kind.CmnItemTypeUnitDress:
                GrantDress(id);
                return;
            case Kind.CmnItemTypeArk:
                GrantArk(id);
                return;
            case Kind.CmnItemTypeBeast:
                player.Beasts[id].Lv = Math.Max(player.Beasts[id].Lv, 1);
                return;
            case Kind.CmnItemTypeItemEquip:
                player.Equips[id].NewRecord++;
                break;
            case Kind.CmnItemTypeItemImportant:
                player.Importants[id].NewRecord++;
                break;
            case Kind.CmnItemTypeItemMaterial:
                player.Materials[id].NewRecord++;
                player.Materials[id].TotalPossession += amount;
                break;
            case Kind.CmnItemTypeItemUnitSoul:
                player.UnitSouls[id].TotalPossession += amount;
                break;
        }
        Purse(kind, id) += amount;
    }

    public int Count(Kind kind, int id) => Purse(kind, id);

    /// <summary>Where the number is kept.</summary>
    ref int Purse(Kind kind, int id)
    {
        switch (kind)
        {
            case Kind.CmnItemTypeDia when (PayType)id == PayType.PayTypePay: return ref player.PaidDiamonds.Value.Pay;
            case Kind.CmnItemTypeDia when (PayType)id == PayType.PayTypeGive: return ref player.FreeDiamonds.Value.Give;
            case Kind.CmnItemTypeDia: return ref player.FreeDiamonds.Value.Free;
            case Kind.CmnItemTypeZel: return ref player.Team.Value.zel;
            case Kind.CmnItemTypeItemEquip: return ref player.Equips[id].Possession;
            case Kind.CmnItemTypeItemMaterial: return ref player.Materials[id].Possession;
            case Kind.CmnItemTypeItemImportant: return ref player.Importants[id].Possession;
            case Kind.CmnItemTypeItemUnitSoul: return ref player.UnitSouls[id].Possession;
            case Kind.CmnItemTypeSoul when (SoulType)id == SoulType.SoulTypeRed: return ref player.Souls.Value.Red;
            case Kind.CmnItemTypeSoul: return ref player.Souls.Value.Blue;
            case Kind.CmnItemTypeFriendPoint: return ref player.Team.Value.FriendPoint;
            case Kind.CmnItemTypeArenaPoint: return ref player.Arena.Value.arena_point;
            default: throw Refusal.Unknown;
        }
    }

    /// <summary>
    /// A new unit comes with its outfit; an outfit that the player has already turns into something else.
    /// </summary>
    void GrantDress(int dressId)
    {
        var (dress, texts) = rules.Get<UnitDressMst>(dressId);
        if (player.Dresses.Has(dressId))
        {
            Grant(dress.DUPLICATE_GET_ITEMValue(texts));
            return;
        }
        ref var own = ref player.Dresses[dressId];
        own.Lv = own.LimitbreakLv = own.AwakeLv = 1;
        new AbilityBoard(player, rules, dressId).ActivateInitial();
        _ = player.Equipment[dressId];
        if (player.Units.Has(dress.UNIT_ID)) return;
        player.Units[dress.UNIT_ID].UnitDressID = dressId;
        _ = player.LearnedSkills[dress.UNIT_ID];
    }

    /// <summary>An ark that the player has already becomes purer, until it can't any more.</summary>
    void GrantArk(int arkId)
    {
        var (rule, texts) = rules.Get<ArkMst>(arkId);
        if (!player.Arks.Has(arkId))
        {
            player.Arks[arkId].Lv = player.Arks[arkId].NewRecord = 1;
            player.Arks[arkId].CreateDate = now.Seconds;
            return;
        }
        if (player.Arks[arkId].Purity >= rule.MAX_PURITY) Grant(rule.DUPLICATE_GET_ITEMValue(texts));
        else Purify(arkId, rule.DUPLICATE_PURITY_UP);
    }
}
