/*
 * Sends outfit changes as pairs of unit and outfit id, one row each.
 */
namespace Tessary.Connect;

[ServerAction("UNIT_DRESS_CHANGE", "D2p1a93G", "4ZqHJJaP8bRfvKbI", "SgE2khNAupjJDtHS", Error = "0202")]
public sealed class UnitDressChangeRequest(IEnumerable<(int UnitId, int DressId)> list)
    : UserRequest(T_OPE_UNIT.GetJsonUnitDressChange(list));
