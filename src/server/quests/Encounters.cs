/*
 * Draws a quest's enemies and their treasures, and sends them to the game. Roll takes one random
 * group for each battle phase and yields an entry per enemy, with drop, steal and soul already
 * settled by Make and Pick. Tell throws no dice: it reads the enemies stored with the player, so
 * it can be repeated with the same outcome. Roll is lazy, so its dice are thrown while the caller
 * enumerates, and a second pass would give other enemies.
 */
using Rows = Tessary.Master;

namespace Vantrel.Server.Quests;

/// <summary>
/// Who awaits the player in a quest's battles, and what they leave behind: all of it is decided at the start.
/// </summary>
static class Encounters
{
    /// <summary>
    /// A throw gives 0 to 9999 and hits below the rate: 2500 is one in four, 0 never hits and 10000
    /// always does.
    /// </summary>
    const int RateUnit = 10000;
    /// <summary>As the game counts them.</summary>
    const int RareDrop = 0, NormalDrop = 1;

    public static IEnumerable<Rows.QuestPhaseMst> PhasesOf(Rows.QuestMst quest, MasterRules rules) =>
        rules.All<Rows.QuestPhaseMst>().Where(phase => phase.QUEST_PHASE_GROUP_ID == quest.QUEST_PHASE_GROUP_ID);

    /// <summary>A battle's groups are ids joined by ","; one of them turns up.</summary>
    public static IEnumerable<WaveBattleInfo> Roll(Rows.QuestMst quest, MasterRules rules, Random dice)
    {
        var phases = rules.All<Rows.QuestPhaseMst>();
        foreach (var phase in PhasesOf(quest, rules))
        {
            if (phase.PHASE_TYPE != (int)QuestPhaseType.Battle) continue;
            var groups = Numbers.List(phase.BATTLE_GROUP_INFOValue(phases), ',');
            // An empty list has nothing to index, so group 0 stands in and finds only rows with
            // that id. An id listed twice is twice as likely: of "5,5,7", group 5 comes up two
            // times in three.
            var group = groups.Length == 0 ? 0 : groups[dice.Next(groups.Length)];
            foreach (var enemy in rules.All<Rows.BattleGroupMst>().Where(enemy => enemy.BATTLE_GROUP_ID == group))
                yield return Make(phase, enemy, rules, dice);
        }
    }

    /// <summary>Tells the game everything that a quest's phases need.</summary>
    public static void Tell(Exchange exchange, Rows.QuestMst quest)
    {
        var rules = exchange.Rules;
        var enemies = exchange.Player.Enemies.All;
        // A monster that appears in several waves is sent once.
        var monsters = enemies.Select(static enemy => enemy.MonsterID).Distinct()
            .Select(id => rules.Get<Rows.MonsterMst>(id).Row);
        exchange.Tell(T_QUEST_PHASE_MST.ClassName(),
            rules.ToTable<T_QUEST_PHASE_MST, Rows.QuestPhaseMst>(PhasesOf(quest, rules)));
        exchange.Tell<T_WAVE_BATTLE_INFO, WaveBattleInfo>(enemies);
        exchange.Tell(T_MONSTER_MST.ClassName(), rules.ToTable<T_MONSTER_MST, Rows.MonsterMst>(monsters));
    }

    static WaveBattleInfo Make(Rows.QuestPhaseMst phase, Rows.BattleGroupMst enemy, MasterRules rules, Random dice)
    {
        var groups = rules.All<Rows.BattleGroupMst>();
        var normal = enemy.NORMAL_ITEM_DROP_INFOValue(groups);
        var rare = enemy.RARE_ITEM_DROP_INFOValue(groups);
        // The order of these throws matters for seeded dice: another order gives other treasures.
        // Stealing has no rate, so whatever the normal list offers can be stolen.
        return WaveBattleInfo.Of(enemy, phase.PHASE_NO, rules.Get<Rows.MonsterMst>(enemy.MONSTER_ID).Row) with
        {
            DropTreasureInfo = dice.Next(RateUnit) < enemy.ITEM_DROP_RATE ? Pick(normal, rare, dice) : default,
            StealTreasureInfo = Pick(normal, null, dice),
            UnitSoulInfo = dice.Next(RateUnit) < enemy.UNIT_SOUL_DROP_RATE
                ? Pick(enemy.UNIT_SOUL_DROP_INFOValue(groups), null, dice)
                : default,
        };
    }

    /// <summary>Any item of the two lists, all alike.</summary>
    static DropTreasureInfo Pick(string? normal, string? rare, Random dice)
    {
        // Each entry has the same chance, whatever its amount or list: with three normal items and
        // one rare, the rare one comes up one time in four.
        var items = Goods.Read(normal).Select(static item => (Item: item, Rarity: NormalDrop))
            .Concat(Goods.Read(rare).Select(static item => (Item: item, Rarity: RareDrop))).ToList();
        // Without items there is no index to draw, so the treasure stays blank even though the
        // rate was hit.
        if (items.Count == 0) return default;
        var (item, rarity) = items[dice.Next(items.Count)];
        return new DropTreasureInfo
        {
            ItemType = (int)item.type,
            ItemID = item.itemID,
            Amount = item.amount,
            Rarity = rarity,
        };
    }
}
