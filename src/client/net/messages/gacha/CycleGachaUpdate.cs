/*
 * Asks for the gacha cycle update and adds no values of its own.
 */
namespace Tessary.Connect;

[ServerAction("CYCLE_GACHA_UPDATE", "yf6aiN1D", "jqNODnppj97UVAQc", "s2Xp5ytC08ZZgw0b", Error = "0106")]
public sealed class CycleGachaUpdate : UserRequest;
