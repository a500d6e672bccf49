/*
 * Requests the opening of the soul spot with the given id.
 */
namespace Tessary.Connect;

[ServerAction("SOUL_SPOT_OPEN", "bp8LP5uW", "5d8nd8fdxECQSzRu", "76LKQ3MbWKokxaLG", Error = "0401")]
public sealed class SoulSpotOpen(int soulSpotId) : UserRequest(T_OPE_SOUL_SPOT.GetJson(soulSpotId));
