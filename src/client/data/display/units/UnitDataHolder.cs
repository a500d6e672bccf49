namespace Tessary.UI.Data;

/// <summary>
/// The display records of units. The cache holds the player's own; non-player characters and supports have theirs.
/// </summary>
public partial class UnitDataHolder : DataHolder<UIUnitData>
{
    static UserUnit Units => DataManager.Instance.UserUnit;

    /// <summary>All units of the player.</summary>
    public static UIUnitData[] All
    {
        get
        {
            foreach (var unitId in Units.PublicInfo.UnitInfoList.Keys) GetUnit(unitId);
            return [.. datas.Values.Where(static unit => unit.nowDressID != 0)];
        }
    }

    /// <summary>Those that haven't left.</summary>
    public static UIUnitData[] Present => Array.FindAll(All,
        static unit => unit.dressInfo.Count > 0 && unit.GetNowDressInfo().LeaveType == 0);

    /// <summary>Never null: a unit that isn't the player's gives a blank record, 0 the empty one.</summary>
    public static UIUnitData GetUnit(int unitId)
    {
        if (unitId == 0) return Empty;
        PreparePassiveManager();
        DataHolders.Follow();
        if (datas.TryGetValue(unitId, out var unit)) return unit;
        datas[unitId] = unit = new UIUnitData { id = unitId };
        UpdateData(unit);
        return unit;
    }

    static void UpdateData(UIUnitData unit)
    {
        if (!Units.PublicInfo.UnitInfoList.TryGetValue(unit.id, out var info)) return;
        unit.nowDressID = info.UnitDressID;
        if (!Units.PublicInfo.UnitDressInfoList.TryGetValue(unit.nowDressID, out var worn)) return;

        var dress = MasterUtil.GetUnitDressMst(unit.nowDressID);
        unit.unitMst = MasterUtil.GetUnitMst(unit.id);
        unit.unitDressMst = dress;
        unit.order = unit.unitMst.DISPORDER;
        unit.name = dress.NAME_FULLValue()!;
        unit.nameShort = dress.NAME_SHORTValue()!;
        unit.skillCostInfo = new SkillCostInfo(dress.COST_UP_INFOValue());
        unit.skillCost = dress.SKILL_COST + worn.CostGrowthSkill;
        unit.magicCost = dress.MAGIC_COST + worn.CostGrowthMagic;
        ReadOutfits(unit);
        GetLearningSkillInfo(unit);
        GetEquippedMagics(unit);
        GetEquippedAutoSkills(unit);
    }

    public static void SelectUnit(UIUnitData? unit) => Select(unit);

    public static void ClearAllUnitPartyFlag()
    {
        foreach (var unit in datas.Values)
            unit.inPartyFlag = 0;
    }

    /// <summary>Prepares the counts that units are sorted by.</summary>
    public static void CalcForSort()
    {
        foreach (var unit in datas.Values)
        {
            unit.CalcReinforcedAbilities();
            unit.CalcLearnedSkills();
        }
    }

    /// <summary>Finds the unit that has an outfit.</summary>
    /// <param name="isChangeDress">Puts the outfit on, to be told to the server.</param>
    public static bool TryGetUnitDataByDressID(out UIUnitData? unitData, int unitDressID, bool isChangeDress)
    {
        unitData = All.FirstOrDefault(unit => unit.dressInfo.Exists(dress => dress.UnitDressID == unitDressID));
        if (unitData is null) return false;
        if (isChangeDress && unitData.nowDressID != unitDressID) ChangeDress(unitData, unitDressID);
        return true;
    }

    /// <summary>Puts the outfit on, to be told to the server.</summary>
    public static void ChangeDress(UIUnitData unit, int unitDressID)
    {
        DataManager.Instance.ChangeUnitDress(unit.id, unitDressID);
        DataHolders.Follow();
    }

    /// <param name="unitDressId">Negative for the outfit that the unit wears.</param>
    public static bool TryGetUnitDressInfo(out UnitDressInfo dressInfo, int unitId, int unitDressId)
    {
        var unit = GetUnit(unitId);
        var wanted = unitDressId < 0 ? unit.nowDressID : unitDressId;
        var index = unit.dressInfo.FindIndex(dress => dress.UnitDressID == wanted);
        dressInfo = index < 0 ? default : unit.dressInfo[index];
        return index >= 0;
    }

    /// <summary>Collects the player's outfits of the unit, with their statuses.</summary>
    static void ReadOutfits(UIUnitData unit)
    {
        unit.dressInfo.Clear();
        var outfits = MasterUtil.GetSomeoneMstList(
            unit.id, Master.MasterConst.UnitDressMstCrc32, MasterUtil.GetUnitDressMstAccessor,
            static row => row.UNIT_ID, static row => row.UNIT_DRESS_ID);
        var ids = outfits.ConvertAll(static row => row.UNIT_DRESS_ID);
        var owned = Units.PublicInfo.UnitDressInfoList;
        foreach (var dressId in owned.Keys)
        {
            var index = ids.IndexOf(dressId);
            if (index < 0) continue;
            var dress = owned[dressId];
            UnitUtil.CalcUnitStatus(ref dress, dressId, dress.Lv,
                new() { getAbilitySkill = true, isForceMasterSkill = true });
            dress.Name = outfits[index].DRESS_NAMEValue()!;
            dress.MaxLv = UnitUtil.GetUnitDressMaxLevel(dress);
            var accessoryLevels = new PackedText(outfits[index].ACCE_OPEN_INFOValue());
            dress.AccOpenLv1 = accessoryLevels.Number(0);
            dress.AccOpenLv2 = accessoryLevels.Number(1);
            unit.dressInfo.Add(dress);
        }
    }
}
