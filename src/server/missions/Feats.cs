/*
 * Decides whether a mission's condition holds for a player, and marks it in a string of flags so
 * that it counts once. Reward goes through TryMark, which looks at the flag, asks IsDone and sets
 * the flag; the goods are granted only if that succeeds. IsDone reads up to two numbers from the
 * mission's parameters, whose meaning depends on its type. The string belongs to the caller, who
 * must give each mission that shares it an index of its own.
 */
namespace Vantrel.Server.Missions;

/// <summary>Judges from the player's records whether a mission is done.</summary>
static class Feats
{
    const int Hard = 1;

    /// <summary>Rewards a mission once, and marks it.</summary>
    /// <exception cref="Refusal">It isn't done, or was rewarded before.</exception>
    public static void Reward(
        Exchange exchange, int type, string? parameters, string? reward, ref string rewarded, int index)
    {
        if (!TryMark(exchange, type, parameters, ref rewarded, index)) throw Refusal.NotNow;
        exchange.Goods.Grant(reward);
    }

    /// <summary>False when it isn't done, or was marked before.</summary>
    public static bool TryMark(Exchange exchange, int type, string? parameters, ref string rewarded, int index)
    {
        // The flag is looked at first, so a marked mission isn't judged again and stays marked
        // even if the records would no longer satisfy it.
        if (Flags.AreSet(rewarded, $"{index}") || !IsDone(exchange, (Mission)type, parameters)) return false;
        Flags.Set(ref rewarded, $"{index}");
        return true;
    }

    /// <summary>
    /// For a quest, "12,3" asks for 3 clears of quest 12. For outfit levels, "0,6" is met by two
    /// outfits at levels 3 and 5, since they have gained 2 and 4. A type that isn't listed is never
    /// done.
    /// </summary>
    static bool IsDone(Exchange exchange, Mission type, string? parameters)
    {
        var fields = Numbers.List(parameters, ',');
        var player = exchange.Player;
        // A number that is missing counts as 0, so a quest mission with "12" alone asks only that
        // the player has a record of quest 12.
        var first = fields.ElementAtOrDefault(0);
        var second = fields.ElementAtOrDefault(1);
        // Has comes before the indexer because Goods uses the indexer to create entries that the
        // player lacks, and judging shouldn't add any. Materials and unit souls are measured by
        // TotalPossession, which Goods raises on a grant and doesn't lower on payment, so spending
        // them doesn't undo a mission.
        return type switch
        {
            Mission.MArchive => player.Archive.All
                .Any(entry => entry.ArchiveID == $"{first}" && Numbers.Parse(entry.ArchiveValue) >= second),
            Mission.MSwitch => first != 0 && exchange.Progress.IsOn($"{first}"),
            Mission.MQuest => player.Quests.Has(first) && player.Quests[first].ClearCnt >= second,
            Mission.MItemImportant => player.Importants.Has(first),
            Mission.MItemMaterial => player.Materials.Has(first) && player.Materials[first].TotalPossession >= second,
            Mission.MItemUnitSoul => player.UnitSouls.Has(first) && player.UnitSouls[first].TotalPossession >= second,
            Mission.MItemEquip => player.Equips.Has(first),
            Mission.MBeast => player.Beasts.Has(first),
            Mission.MPlayerRank => player.Team.Value.Lv >= first,
            Mission.MArkSkill => player.LearnedSkills.Any(unit =>
                Flags.AreSet(
                    first == (int)SkillType.SkillTypePassive ? unit.PassiveSkillInfo : unit.SkillInfo, $"{second}")),
            Mission.MBlueSpotEnhance => HasSoulSpot(exchange, SoulType.SoulTypeBlue, first),
            Mission.MRedSpotEnhance => HasSoulSpot(exchange, SoulType.SoulTypeRed, first),
            Mission.MHardmodeQuest => HasClearedHardQuest(exchange),
            Mission.MArkEtherionMax => player.Arks
                .Count(ark => ark.Purity >= exchange.Rules.Get<ArkMst>(ark.ArkID).Row.MAX_PURITY) >= first,
            Mission.MGacha => player.Draws.Has(first) && player.Draws[first].BuyCnt >= second,
            Mission.MShop => HasBoughtInDungeon(exchange, first),
            Mission.MUnitLimitbreak => Sum(exchange, first, static dress => dress.LimitbreakLv) >= second,
            Mission.MUnitAwakening => Sum(exchange, first, static dress => dress.AwakeLv) >= second,
            Mission.MUnitLvUp => Sum(exchange, first, static dress => dress.Lv) >= second,
            _ => false,
        };
    }

    /// <summary>
    /// A single spot of the right colour is enough; levels of several spots aren't added up.
    /// </summary>
    static bool HasSoulSpot(Exchange exchange, SoulType type, int level) => exchange.Player.SoulSpots.Any(spot =>
        spot.Lv >= level && exchange.Rules.Get<SoulSpotMst>(spot.SoulSpotID).Row.SOUL_TYPE == (int)type);

    static bool HasClearedHardQuest(Exchange exchange)
    {
        // Goes by the quest's completion switch, not by ClearCnt as the plain quest mission does.
        var quests = exchange.Rules.All<QuestMst>();
        return quests.Any(quest => quest.DIFFICULTY == Hard && exchange.Progress.IsOn(quest.SWITCH_COMPValue(quests)));
    }

    /// <param name="id">0 for any product.</param>
    static bool HasBoughtInDungeon(Exchange exchange, int id)
    {
        // A product is known to be bought only by its switch, so those without one can't fulfil
        // the mission, not even with id 0.
        var products = exchange.Rules.All<DungeonShopMst>();
        return products.Any(product => (id == 0 || product.DUNGEON_SHOP_ID == id)
            && product.SWITCH_COMPValue(products) is { Length: > 0 } bought && exchange.Progress.IsOn(bought));
    }

    /// <summary>Levels gained since the first one.</summary>
    /// <param name="dressId">0 for all outfits.</param>
    static int Sum(Exchange exchange, int dressId, Func<UnitDressInfo, int> level) =>
        exchange.Player.Dresses.Where(dress => dressId == 0 || dress.UnitDressID == dressId)
            .Sum(dress => level(dress) - 1);
}
