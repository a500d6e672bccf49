/*
 * Works out, for one outfit, whether a limit break or an awakening can follow, what it costs and
 * whether the player can pay. Each step object reads its master row once, in the constructor, from
 * the level the outfit has then, so a new one is needed after the level changes. The affordability
 * properties instead look up what is owned at each access, through GrowthCosts.
 */
namespace Tessary.UI.Unit;

public static class GrowthCosts
{
    /// <summary>Of a material or a unit's souls.</summary>
    public static int Owned(CmnItemType type, int id) => type == CmnItemType.CmnItemTypeItemUnitSoul
        ? DataManager.Instance.UserItem.ItemUnitSoulInfoList.GetValueOrDefault(id).Possession
        : DataManager.Instance.UserItem.ItemMaterialInfoList.GetValueOrDefault(id).Possession;

    /// <summary>
    /// An empty price counts as owned, so a step without materials depends on its other conditions
    /// alone.
    /// </summary>
    public static bool AreOwned(List<ItemUtil.ItemInfo> price) =>
        price.TrueForAll(static item => Owned(item.ItemType, item.ItemId) >= item.Quantity);
}

/// <summary>An outfit's next limit break: what it brings and takes.</summary>
public sealed class LimitbreakStep
{
    public LimitbreakStep(UnitDressInfo dress)
    {
        var row = MasterUtil.GetUnitDressLimitbreakMst(dress.UnitDressID, dress.LimitbreakLv);
        NextLv = row.NEXT_LV;
        Highest = UnitUtil.GetMaxLimitbreakLv(dress.UnitDressID);
        // From level 3 with next level 4, the step is possible if the highest is 4 or more. After
        // the last step the next level is below 1 and fails the first test.
        IsPossible = dress.LimitbreakLv < NextLv && NextLv <= Highest;
        // Both start equal, so a step that is not possible shows no rise in the maximum level.
        CurrentMaxLv = NextMaxLv = row.MAX_LV;
        // Leaves the price at zero and the materials empty, and avoids looking up a row for a next
        // level that may not exist.
        if (!IsPossible) return;
        NextMaxLv = MasterUtil.GetUnitDressLimitbreakMst(dress.UnitDressID, NextLv).MAX_LV;
        Zel = row.ZEL;
        Materials = ItemUtil.ExctactItemInfoList(row.CATALYSTValue()) ?? [];
    }

    /// <summary>Below 1 after the last.</summary>
    public int NextLv { get; }

    /// <summary>The last step that the story has opened.</summary>
    public int Highest { get; }

    public bool IsPossible { get; }
    public int CurrentMaxLv { get; }
    public int NextMaxLv { get; }
    public int Zel { get; }
    public List<ItemUtil.ItemInfo> Materials { get; } = [];

    public bool IsAffordable => IsPossible && DataManager.Instance.TotalZel >= Zel
        && GrowthCosts.AreOwned(Materials);
}

/// <summary>An outfit's next awakening: what it brings and takes.</summary>
public sealed class AwakenStep
{
    public AwakenStep(UnitDressInfo dress)
    {
        var row = MasterUtil.GetUnitDressAwakeMst(dress.UnitDressID, dress.AwakeLv);
        // The soul's id and the number needed are packed in one text, read below at positions 1
        // and 2.
        var cost = new PackedText(row.CATALYSTValue());
        NextLv = row.NEXT_LV;
        SoulId = cost.Number(1);
        IsPossible = dress.AwakeLv < NextLv && NextLv <= UnitUtil.GetMaxAwakeLv(dress.UnitDressID);
        // The id is kept even when no step is possible, so the owned souls can still be shown
        // against a need of zero.
        Souls = IsPossible ? cost.Number(2) : 0;
    }

    public int NextLv { get; }
    public bool IsPossible { get; }
    public int SoulId { get; }
    public int Souls { get; }
    public int OwnedSouls => GrowthCosts.Owned(CmnItemType.CmnItemTypeItemUnitSoul, SoulId);
    public bool IsAffordable => IsPossible && OwnedSouls >= Souls;
}
