namespace Tessary.Connect;

/// <summary>Raises the skill costs that an outfit can carry.</summary>
[ServerAction("UNIT_COST_TUNE", "yV3hj9WA", "YoIoVxBmCSqABCG8", "smk0Dfde1QA8iIjK", Error = "0207")]
public sealed class UnitCostTuneRequest(int unitDressID, int type, int cnt)
    : UserRequest(T_OPE_UNIT.GetJsonCostTune(unitDressID, type, cnt));
