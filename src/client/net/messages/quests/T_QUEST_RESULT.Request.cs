/*
 * Builds the battle report for a finished quest from the totals gathered in BattleDataInfo, which
 * it reads without changing. GetJson collects column names and texts in an ordered map, so that a
 * column can be left out while the two arrays given to Table still match. Monsters and treasures
 * are sorted first, which makes the texts independent of the order in which the battle produced
 * monster ids.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed partial class T_QUEST_RESULT
{
    /// <summary>What came of the battle. Columns without anything to tell are left out.</summary>
    public static JsonKeyValue GetJson(int questID, bool isCleared)
    {
        var battle = DataManager.Instance.BattleDataInfo;
        var total = battle.TotalBattleInfo;
        var monsters = battle.MonsterMstContainer;
        // Monsters without master data must go here, because the sums below index monsters
        // directly and would throw on a missing key. ToList lets the later uses share one result.
        var beaten = total.KnockDownMonsterIds
            .Where(m => monsters.ContainsKey(m.MonsterId)).OrderBy(m => m.MonsterId).ToList();
        var met = total.EncountMonsterIds.Where(monsters.ContainsKey).Order();

        var row = new OrderedDictionary<string, string>
        {
            [P_QUEST_ID] = $"{questID}",
            [P_QUEST_STATE] = isCleared ? "1" : "2",
        };
        // Three of monster 101 and one of 205 give the entries 101:3 and 205:1.
        AddList(P_MONSTER_ID_KNOCKDOWN, beaten.Select(m => $"{m.MonsterId}:{m.Count}"));
        AddList(P_MONSTER_ID_ENCOUNT, met.Select(id => $"{id}"));
        AddList(
            P_DROP_ITEM,
            Sorted(total.DropTreasureInfos).Select(t => $"{t.ItemType}:{t.ItemID}:{t.Amount}:{t.Rarity}"));
        AddList(P_DROP_UNIT_SOUL, Sorted(total.UnitSoulInfos).Select(t => $"{t.ItemType}:{t.ItemID}:{t.Amount}"));
        row.Add(P_EXP_MONSTER, $"{beaten.Sum(m => m.Count * monsters[m.MonsterId].UnitExp)}");
        row.Add(P_AP_MONSTER, $"{beaten.Sum(m => m.Count * monsters[m.MonsterId].RewardAp)}");
        row.Add(P_ZEL_MONSTER, $"{battle.TotalGotZel}");
        row.Add(P_SOUL_BLUE_MONSTER, $"{battle.TotalBlueSoul}");
        row.Add(P_SOUL_RED_MONSTER, $"{battle.TotalRedSoul}");
        // Tells whether spirits were captured, not how many.
        if (total.CapturedSpirits.Count > 0) row.Add(P_CAPTURE_SPIRIT, "1");
        // Scaled by 1000 and rounded down: 12.3456 goes out as 12345.
        row.Add(P_BATTLE_TIME, $"{(int)Math.Floor(battle.BattleTime * 1000.0)}");
        return Table([.. row.Keys], [.. row.Values]);

        void AddList(string column, IEnumerable<string> entries)
        {
            var text = string.Join(UtilityConst.Connma, entries);
            if (text.Length > 0) row.Add(column, text);
        }
    }

    /// <summary>
    /// Entries with the same type and id are not merged; the sort is stable, so they keep their
    /// order.
    /// </summary>
    static IEnumerable<DropTreasureInfo> Sorted(IEnumerable<DropTreasureInfo> treasures) =>
        treasures.OrderBy(t => t.ItemType).ThenBy(t => t.ItemID);
}
