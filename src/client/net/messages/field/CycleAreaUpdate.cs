/*
 * Requests a cycle area update and passes no body of its own.
 */
namespace Tessary.Connect;

[ServerAction("CYCLE_AREA_UPDATE", "3Bfa0C9U", "xl53gR1oJZYha8Cl", "IftR12S2Jy1WgLvo", Error = "0107")]
public sealed class CycleAreaUpdate : UserRequest;
