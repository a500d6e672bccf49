using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_EXPLAIN_OPEN() : WireTable<T_OPE_EXPLAIN_OPEN>(
    ConnectkeyConst.T_OPE_EXPLAIN_OPEN, P_UNIT_DRESS_ID, P_ARK_ID, P_MONSTER_DICT_ID, P_DISPORDER)
{
    public static JsonKeyValue GetJson() => new(Columns(), new string?[Columns().Length]);

    public static JsonKeyValue GetUnitDressEpisodeJson(int unitDressId, int episodeId) =>
        Row([P_UNIT_DRESS_ID, P_DISPORDER], unitDressId, episodeId);

    public static JsonKeyValue GetArkEpisodeJson(int arkId, int episodeId) =>
        Row([P_ARK_ID, P_DISPORDER], arkId, episodeId);
}
