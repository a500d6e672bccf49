namespace Tessary.Battle;

/// <summary>What a fallen monster leaves.</summary>
public record struct MonsterDropInfo(DropItemRarity itemRarity, int zel, bool unitSoul, int blueSoul, int redSoul);

/// <summary>
/// Drops, steals and spirits. The server has rolled them with the quest; here they are looked up and booked.
/// </summary>
public sealed partial class BattleManager
{
    /// <summary>A spirit comes out between so many steps into its wave.</summary>
    const int EarliestSpirit = 300, LatestSpirit = 600;

    /// <summary>It keeps to this share of the stage's width, so far to the back.</summary>
    const float SpiritWidth = 0.4f, SpiritDepth = 0.95f;

    public MonsterDropInfo CheckDropItem(int monsterIndex, int monsterID)
    {
        var (entry, monster) =
            (FindMonster(monsterIndex, monsterID), Progress.MonsterMstContainer.GetValueOrDefault(monsterID));
        var drop = new MonsterDropInfo(DropItemRarity.None, monster.RewardZel, false, monster.RewardBlueSoul,
            monster.RewardRedSoul);
        if (entry.DropTreasureInfo is { ItemID: > 0 } item)
        {
            Progress.WaveBattleInfo.AddDropTreasureInfo(item);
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
    public bool CheckStealItem(int monsterIndex, int monsterID, out DropItemRarity dropItemRarity)
    {
        dropItemRarity = DropItemRarity.None;
        var wave = Progress.WaveBattleInfo;
        if (wave.IsStoleFromMonster(PhaseNo, monsterIndex)) return false;
        wave.SetStoleFromMonster(PhaseNo, monsterIndex);
        if (FindMonster(monsterIndex, monsterID).StealTreasureInfo is not { ItemID: > 0 } item) return false;
        dropItemRarity = (DropItemRarity)item.Rarity;
        Progress.AddDropItem(dropItemRarity, 1);
        wave.AddDropTreasureInfo(item);
        return true;
    }

    /// <summary>A blank entry for one that the server hasn't sent.</summary>
    static WaveBattleInfo FindMonster(int monsterIndex, int monsterID) => Progress.WaveBattleInfoList.Find(
        entry => entry.PhaseNo == PhaseNo && entry.MonsterIndex == monsterIndex && entry.MonsterID == monsterID);

    /// <returns>It is caught.</returns>
    public bool OnTouchSpirit()
    {
        if (stateType is not (StateType.Main or StateType.Summon or StateType.Break)
            || BattleConstants.CanCaptureSpirit != 1)
            return false;
        Progress.WaveBattleInfo.AddCapturedSpirit(phase!.Spirit);
        return true;
    }

    static void CheckEncountSpirit(QuestPhaseInfo phaseInfo, Phase loaded)
    {
        var type = (SpiritType)(phaseInfo.Wave?.Find(static entry => entry.EncountSpilitType != 0).EncountSpilitType
            ?? 0);
        loaded.Spirit = Progress.TotalBattleInfo.IsCapturedSpirit(type) ? 0 : type;
        loaded.UntilSpirit = BattleRandom.Looks.Range(EarliestSpirit, LatestSpirit);
    }

    void UpdateSpirit()
    {
        if (phase is not { Spirit: not 0 } || !waveStarted) return;
        var spirit = Hud.spiritPanel;
        if (spirit == null) return;
        if (phase.UntilSpirit > 0 && !IsBattleJudged() && --phase.UntilSpirit == 0)
        {
            const float Side = SpiritWidth * IntVector.Int2Float;
            var depth = float.Lerp(BattleConstants.LimitMinZ, BattleConstants.LimitMaxZ,
                SpiritDepth) * IntVector.Int2Float;
            spirit.Setup(phase.Spirit, BattleConstants.LimitMinX * Side, BattleConstants.LimitMaxX * Side, depth);
        }
        if (spirit.Owner.Active) spirit.UpdateMe();
    }

    /// <summary>One that hasn't come out yet still may, after a continue.</summary>
    void DisappearSpirit()
    {
        var spirit = Hud.spiritPanel;
        if (spirit != null && spirit.Owner.Active) spirit.Disappear();
    }

    void HideSpirit()
    {
        if (Hud.spiritPanel is var spirit && spirit != null) spirit.Owner.Active = false;
    }
}
