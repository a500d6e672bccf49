/*
 * Writes the mission seeds gathered in a battle as rows of id and value, for a request's body.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("bKl2O3Se")]
public sealed class T_MISSION_SEED() : RecordTable<T_MISSION_SEED, MissionSeedInfo>(
    Column(P_MISSION_SEED_ID, (ref r) => ref r.id),
    Column(P_MISSION_SEED_VALUE, (ref r) => ref r.value))
{
    public static JsonKeyValue GetJson(List<MissionSeedInfo> seeds) => Write(seeds);
}
