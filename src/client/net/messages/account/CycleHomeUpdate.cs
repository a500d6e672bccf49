/*
 * Sends no tables of its own, only the user, version and signal key tables.
 */
namespace Tessary.Connect;

[ServerAction("CYCLE_HOME_UPDATE", "N8I9seJp", "b7rk3fnmoSnM7BEe", "AlRKTPruz8aUzjNR", Error = "0104")]
public sealed class CycleHomeUpdate : UserRequest;
