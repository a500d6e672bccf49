/*
 * Adds one request with DataManager's equipment change list to a batch when the check made at its
 * start finds a change.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UnitEquipmentEditRequestJob : RequestJob
{
    public static void CreateInstance() => Register<UnitEquipmentEditRequestJob>("UnitEquipEdit");

    public override bool Query() => DataManager.Instance.CheckUnitDressEquipmentChanged();

    public override BaseRequest GetRequest() =>
        new UnitEquipRequest(DataManager.Instance.GetUnitDressEquipmentChangeList());
}
