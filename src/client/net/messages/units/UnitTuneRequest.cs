using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Feeds materials to an outfit.</summary>
public sealed class UnitTuneRequest(int unitDressID, List<ItemParam> items)
    : UserRequest(AT_UNIT_TUNE, ATK_UNIT_TUNE, URL_UNIT_TUNE)
{
    readonly string item = ItemTexts.Materials(items);

    protected override void CreateOperation() =>
        AddBody(T_OPE_UNIT.ClassName(), T_OPE_UNIT.GetJsonUnitTune(unitDressID, item));
}
