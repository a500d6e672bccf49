using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Raises the skill costs that an outfit can carry.</summary>
public sealed class UnitCostTuneRequest(int unitDressID, int type, int cnt)
    : UserRequest(AT_UNIT_COST_TUNE, ATK_UNIT_COST_TUNE, URL_UNIT_COST_TUNE,
        T_OPE_UNIT.GetJsonCostTune(unitDressID, type, cnt));
