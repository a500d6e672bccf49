/*
 * Looks up what the server has rolled for a monster in the current phase and books it in the
 * wave's records. CheckDropItem serves a fallen monster and CheckStealItem a theft; both find
 * their entry by phase, index and id, and return what is to be shown.
 */
namespace Tessary.Battle;

/// <summary>What a fallen monster leaves.</summary>
public record struct MonsterDropInfo(DropItemRarity itemRarity, int zel, bool unitSoul, int blueSoul, int redSoul);

/// <summary>Drops and steals. The server has rolled them with the quest; here they are looked up and booked.</summary>
public static class Booty
{
    static BattleDataInfo Progress => DataManager.Instance.BattleDataInfo;

    /// <summary>
    /// Call it once for each fallen monster, as every call books the treasure and the soul again.
    /// </summary>
    public static MonsterDropInfo CheckDropItem(int monsterIndex, int monsterID)
    {
        var entry = FindMonster(monsterIndex, monsterID);
        var monster = Progress.MonsterMstContainer.GetValueOrDefault(monsterID);
        var drop = new MonsterDropInfo(DropItemRarity.None, monster.RewardZel, false, monster.RewardBlueSoul,
            monster.RewardRedSoul);
        if (entry.DropTreasureInfo is { ItemID: > 0 } item)
        {
            Progress.WaveBattleInfo.AddDropTreasureInfo(item);
            // A beast item shows as Summon whatever its own rarity; for others the rarity number
            // is cast as it is.
            drop.itemRarity = item.ItemType == (int)CmnItemType.CmnItemTypeBeast
                ? DropItemRarity.Summon
                : (DropItemRarity)item.Rarity;
        }
        if (entry.UnitSoulInfo.ItemID > 0)
        {
            Progress.WaveBattleInfo.AddUnitSoulInfo(entry.UnitSoulInfo);
            drop.unitSoul = true;
        }
        return drop;
    }

    /// <summary>A monster can be tried once a phase.</summary>
    public static bool CheckStealItem(int monsterIndex, int monsterID, out DropItemRarity dropItemRarity)
    {
        dropItemRarity = DropItemRarity.None;
        var wave = Progress.WaveBattleInfo;
        var phase = BattleManager.PhaseNo;
        if (wave.IsStoleFromMonster(phase, monsterIndex)) return false;
        // Marked before the lookup, so a try that finds nothing also uses up the monster's one
        // chance.
        wave.SetStoleFromMonster(phase, monsterIndex);
        if (FindMonster(monsterIndex, monsterID).StealTreasureInfo is not { ItemID: > 0 } item) return false;
        dropItemRarity = (DropItemRarity)item.Rarity;
        // A theft is counted by rarity here as well as booked as treasure; CheckDropItem does only
        // the latter.
        Progress.AddDropItem(dropItemRarity, 1);
        wave.AddDropTreasureInfo(item);
        return true;
    }

    /// <summary>A blank entry for one that the server hasn't sent.</summary>
    static WaveBattleInfo FindMonster(int monsterIndex, int monsterID) => Progress.WaveBattleInfoList.Find(entry =>
        entry.PhaseNo == BattleManager.PhaseNo && entry.MonsterIndex == monsterIndex && entry.MonsterID == monsterID);
}
