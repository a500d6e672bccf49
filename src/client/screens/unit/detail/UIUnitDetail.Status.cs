/*
 * Works out a unit's values over several frames and says when they can be read.
 * RequestStatusCalculate raises two busy bits and starts the status calculator and the passive
 * unit; UpdateCalculation, called on each update of the page, advances the work and lowers each
 * bit when its part is done. TryGetStatusParameter gives results only after both have fallen. The
 * passive manager is static, so its units are found by unitUid from outside the page too.
 */
using System.Diagnostics.CodeAnalysis;
using Tessary.UI.Calc;

namespace Tessary.UI.Unit;

/// <summary>The values come some frames after the unit: passives and abilities are worked out meanwhile.</summary>
public sealed partial class UIUnitDetail
{
    /// <summary>
    /// Unknown and SkillCostUpgrade keep a passive unit that already exists; the others have it set
    /// up again.
    /// </summary>
    public enum UpdateDataType { Unknown = 0, Init = 1, SetEquipment = 2, SetSkill = 3, SkillCostUpgrade = 4 }

    /// <summary>Shared with the pages that this one opens.</summary>
    static UIPassiveManager? passiveManager;

    [Authored] UIUnitDressStatusCalculator StatusCalculator;

    /// <summary>
    /// Holds the previous result until the calculator delivers a new one.
    /// </summary>
    UIUnitDressEnhanceParameter abilityStatusParameter = new();

    UIPassiveUnit? PassiveUnit => GetPassiveUnit(MyUnitData.unitUid);

    /// <summary>
    /// Creates the manager on first use, while GetPassiveUnit never does and returns null without
    /// one.
    /// </summary>
    public static UIPassiveManager GetPassiveManager() => passiveManager ??= UIPassiveManager.Create();
    public static UIPassiveUnit? GetPassiveUnit(int unitUid) => passiveManager?.GetUnitByID(unitUid);

    public static void DisposePassiveManager()
    {
        passiveManager?.Dispose();
        passiveManager = null;
    }

    public static void SetupPassiveUnit(UpdateDataType type, UIUnitData unitData, UnitDressInfo dressInfo)
    {
        var unit = GetPassiveUnit(unitData.unitUid);
        // Must be decided before the next line, after which unit is no longer null and a new one
        // couldn't be told from an old one.
        var isStale = unit is null || type is not (UpdateDataType.Unknown or UpdateDataType.SkillCostUpgrade);
        unit ??= GetPassiveManager().AddUnitSingle(dressInfo);
        // Later lookups go by this number, so it is written back to the unit's data.
        unitData.unitUid = unit.UniqueID;
        // A non-player character comes with its values.
        if (unitData.isNpc) unit.Setup(dressInfo, false);
        else if (isStale) unit.SetupWhole(dressInfo);
    }

    /// <summary>A step; true once the unit is ready.</summary>
    public static bool UpdateLogicPassiveUnitCalculate(UIUnitData unitData)
    {
        // Without a manager there is nothing to wait for, and a false would keep the caller
        // waiting. A unit that the manager doesn't know does count as not ready.
        if (passiveManager is null) return true;
        passiveManager.UpdateMe();
        return GetPassiveUnit(unitData.unitUid) is { IsReady: true };
    }

    /// <summary>False while they are being worked out.</summary>
    /// <param name="equip">With what passives make of the equipment.</param>
    public bool TryGetStatusParameter(out UIUnitDressEnhanceParameter ability, out UIUnitDressEnhanceParameter equip,
        [NotNullWhen(true)] out UIPassiveUnit? passiveUnit)
    {
        // Set even when the answer is false, and may then still belong to an earlier calculation.
        ability = abilityStatusParameter;
        equip = default;
        passiveUnit = IsBusy(Calculating) ? null : PassiveUnit;
        if (passiveUnit is null) return false;
        UIUnitDressStatusCalculator.GetUnitDressEquipmentParameter(curDressInfo, out equip, passiveUnit);
        return true;
    }

    void RequestStatusCalculate(UpdateDataType type)
    {
        // Both bits go up before either part starts, so no reader takes the old values for the new
        // ones.
        busyPattern |= Calculating;
        StatusCalculator.RequestCalculate(MyUnitData, CurrentDressID, new() { ContainAbilityPiece = true },
            share => abilityStatusParameter = share);
        SetupPassiveUnit(type, MyUnitData, curDressInfo);
    }

    void UpdateCalculation()
    {
        // The passive unit is advanced only while its bit is up. The two parts may end in either
        // order.
        if (IsBusy(BUSY_CALC_PASSIVE) && UpdateLogicPassiveUnitCalculate(MyUnitData)) busyPattern &= ~BUSY_CALC_PASSIVE;
        if (!StatusCalculator.IsBusy) busyPattern &= ~BUSY_CALC_STATUS;
    }
}
