using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_TREASURE() : RecordTable<T_OPE_TREASURE, int>(ConnectkeyConst.T_OPE_TREASURE,
    Column(P_AREA_TREASURE_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJson(int treasureId) => Row(treasureId);
}
