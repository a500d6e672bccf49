namespace Tessary.Connect;

/// <summary>Feeds materials to an outfit.</summary>
[ServerAction("UNIT_TUNE", "t49uqArT", "FcghYlQukfa7uphh", "OeYODk9n3vDZ0wPY", Error = "0203")]
public sealed class UnitTuneRequest(int unitDressID, List<ItemParam> items)
    : UserRequest(T_OPE_UNIT.GetJsonUnitTune(unitDressID, ItemTexts.Materials(items)));
