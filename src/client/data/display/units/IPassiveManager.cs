namespace Tessary.UI.Data;

/// <summary>Works out what passive skills make of units' statuses, a step at a time.</summary>
public interface IPassiveManager
{
    /// <summary>What a unit takes once the scripts are loaded.</summary>
    const int Steps = 3;

    IPassiveUnit AddUnitSingle(UnitDressInfo dressInfo);

    IPassiveUnit? GetUnitByID(int uid);

    /// <summary>True when all units are ready.</summary>
    bool UpdateMe();
}

public interface IPassiveUnit
{
    bool IsReady { get; }

    int GetUniqueID();

    void SetEquipments(EquipId equipped);

    void SetPassives(List<ProcessParam> passives);

    /// <param name="arkID">0 for none.</param>
    void SetArk(int arkID, int arkLv);

    StatusParam GetFinalStatus();
}
