using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Feeds materials to an outfit.</summary>
public sealed class UnitTuneRequest(int unitDressID, List<ItemParam> items)
    : UserRequest(AT_UNIT_TUNE, ATK_UNIT_TUNE, URL_UNIT_TUNE,
        T_OPE_UNIT.GetJsonUnitTune(unitDressID, ItemTexts.Materials(items)));
