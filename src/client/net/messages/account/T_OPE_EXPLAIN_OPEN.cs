using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_EXPLAIN_OPEN() : WireTable<T_OPE_EXPLAIN_OPEN>(
    ConnectkeyConst.T_OPE_EXPLAIN_OPEN, P_UNIT_DRESS_ID, P_ARK_ID, P_MONSTER_DICT_ID, P_DISPORDER)
{
    public static JsonKeyValue GetJson() => Table(Columns(), new string?[Columns().Length]);

    public static JsonKeyValue GetUnitDressEpisodeJson(int unitDressId, int episodeId) =>
        Row([P_UNIT_DRESS_ID, P_DISPORDER], unitDressId, episodeId);

    public static JsonKeyValue GetArkEpisodeJson(int arkId, int episodeId) =>
        Row([P_ARK_ID, P_DISPORDER], arkId, episodeId);
}

/// <summary>Opens an episode about an outfit or an ark.</summary>
public sealed class ExplainOpenRequest(ExplainOpenRequest.RequestType requestType, int primaryKey, int secondaryKey)
    : UserRequest(AT_EXPLAIN_OPEN, ATK_EXPLAIN_OPEN, URL_EXPLAIN_OPEN,
        requestType switch
        {
            RequestType.UnitDressEpisode => T_OPE_EXPLAIN_OPEN.GetUnitDressEpisodeJson(primaryKey, secondaryKey),
            RequestType.ArkEpisode => T_OPE_EXPLAIN_OPEN.GetArkEpisodeJson(primaryKey, secondaryKey),
            _ => T_OPE_EXPLAIN_OPEN.GetJson(),
        })
{
    public enum RequestType
    {
        None = 0,
        UnitDressEpisode = 1,
        ArkEpisode = 2,
    }
}
