using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_MISSION_SEED() : RecordTable<T_MISSION_SEED, MissionSeedInfo>(ConnectkeyConst.T_MISSION_SEED,
    Column(P_MISSION_SEED_ID, (ref r) => ref r.id),
    Column(P_MISSION_SEED_VALUE, (ref r) => ref r.value))
{
    public static JsonKeyValue GetJson(List<MissionSeedInfo> seeds) => Write(seeds);
}
