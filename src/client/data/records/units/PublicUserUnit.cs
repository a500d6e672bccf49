namespace Tessary.Data;

/// <summary>The units that a user shows to others or takes into a battle.</summary>
public class PublicUserUnit
{
    public Dictionary<int, UnitInfo> UnitInfoList = [];
    public Dictionary<int, UnitDressInfo> UnitDressInfoList = [];
    public Dictionary<int, UnitDressEquipInfo> UnitDressEquipInfoList = [];

    public void CopyUnitInfoList(Dictionary<int, UnitInfo> src) => UnitInfoList = new(src);

    /// <summary>
    /// Takes all outfits, or those that the own units wear; non-player characters bring theirs along.
    /// </summary>
    public void CopyUnitDressInfo(Dictionary<int, UnitDressInfo> src, bool copyAll) =>
        Copy(src, UnitDressInfoList, copyAll, withNpcs: false);

    /// <summary>Takes the equipment of all outfits, or of those that the own units wear.</summary>
    public void CopyUnitEquipInfo(Dictionary<int, UnitDressEquipInfo> src, bool copyAll) =>
        Copy(src, UnitDressEquipInfoList, copyAll, withNpcs: true);

    void Copy<T>(Dictionary<int, T> src, Dictionary<int, T> target, bool copyAll, bool withNpcs)
    {
        target.Clear();
        if (copyAll)
        {
            foreach (var (id, info) in src)
                target.Add(id, info);
            return;
        }
        foreach (var unit in UnitInfoList.Values)
        {
            if ((withNpcs || !unit.IsNpc) && src.TryGetValue(unit.UnitDressID, out var info))
                target[unit.UnitDressID] = info;
        }
    }
}
