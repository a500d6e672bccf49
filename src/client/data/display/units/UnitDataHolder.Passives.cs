namespace Tessary.UI.Data;

public partial class UnitDataHolder
{
    /// <summary>Passive skills that count for every unit.</summary>
    static readonly int[] commonAutoSkills = [130, 230, 3800, 4510, 12100];

    readonly record struct PassiveCalcCallbackEntry(UIUnitData data, Action<UIUnitData> callback);

    static readonly List<PassiveCalcCallbackEntry> passiveCalcCallbacks = [];
    static IPassiveManager? passiveManager;

    static UnitDataHolder()
    {
        KeepUpToDate(UpdateData);
        DataHolders.Cleared += static () =>
        {
            passiveManager = null;
            passiveCalcCallbacks.Clear();
        };
    }

    /// <summary>Makes what works the statuses out. Null as long as no screen shows them.</summary>
    public static Func<IPassiveManager>? PassiveManagerFactory { get; set; }

    /// <summary>Lets the unit's status be worked out with its passive skills, from the next step on.</summary>
    public static void CreatePassiveUnit(UIUnitData data)
    {
        if (passiveManager is null) return;
        var dress = data.GetNowDressInfo();
        var passives = new List<ProcessParam>();
        UnitUtil.CalcUnitStatus(ref dress, dress.UnitDressID, dress.Lv, new()
        {
            unitOnly = true,
            getAbilitySkill = true,
            passives = passives,
        });
        var unit = passiveManager.AddUnitSingle(dress);
        data.unitUid = unit.GetUniqueID();
        unit.SetEquipments(dress.equipInfo.EquippedId);
        UnitUtil.GetUnitEquippedAutoSkillsPassives(passives, commonAutoSkills, dress.UnitDressID);
        unit.SetPassives(passives);
    }

    /// <summary>Goes a step on, and tells those who wait for units that became ready.</summary>
    public static void UpdatePassiveManager()
    {
        if (passiveManager is null) return;
        passiveManager.UpdateMe();
        for (var i = 0; i < passiveCalcCallbacks.Count;)
        {
            var (data, callback) = passiveCalcCallbacks[i];
            if (GetPassiveUnit(data.unitUid) is { IsReady: true })
            {
                passiveCalcCallbacks.RemoveAt(i);
                callback(data);
            }
            else
            {
                i++;
            }
        }
    }

    public static IPassiveUnit? GetPassiveUnit(int unitUid) => passiveManager?.GetUnitByID(unitUid);

    /// <summary>Calls back once the unit's status is worked out.</summary>
    public static void RegisterPassiveCalcCallback(UIUnitData unitData, Action<UIUnitData> callback) =>
        passiveCalcCallbacks.Add(new(unitData, callback));

    static void PreparePassiveManager() => passiveManager ??= PassiveManagerFactory?.Invoke();
}
