/*
 * Asks to liberate one outfit; its id is the whole body.
 */
namespace Tessary.Connect;

[ServerAction("UNIT_DRESS_LIBERATION", "sL4vn9qV", "djgHQVu9BfWlaWZh", "fqrgVqAtYiFJW5qb", Error = "0208")]
public sealed class UnitDressLiberationRequest(int unitDressID)
    : UserRequest(T_OPE_UNIT.GetJsonUnitDressLiberation(unitDressID));
