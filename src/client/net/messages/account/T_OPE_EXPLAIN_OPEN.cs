/*
 * Defines the body for opening an episode and the request that carries it. An outfit and an ark go
 * into different id columns, while the episode id goes into P_DISPORDER for both.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("f8a3tCHz")]
public sealed class T_OPE_EXPLAIN_OPEN()
    : WireTable<T_OPE_EXPLAIN_OPEN>(P_UNIT_DRESS_ID, P_ARK_ID, P_MONSTER_DICT_ID, P_DISPORDER)
{
    /// <summary>
    /// Makes one null cell for each column, so the cell count follows the column list when that
    /// changes.
    /// </summary>
    public static JsonKeyValue GetJson() => Table(Columns(), new string?[Columns().Length]);

    /// <summary>
    /// The values must stand in the order of the named columns: outfit 12 with episode 3 gives
    /// P_UNIT_DRESS_ID 12 and P_DISPORDER 3.
    /// </summary>
    public static JsonKeyValue GetUnitDressEpisodeJson(int unitDressId, int episodeId) =>
        Row([P_UNIT_DRESS_ID, P_DISPORDER], unitDressId, episodeId);

    public static JsonKeyValue GetArkEpisodeJson(int arkId, int episodeId) =>
        Row([P_ARK_ID, P_DISPORDER], arkId, episodeId);
}

/// <summary>Opens an episode about an outfit or an ark.</summary>
[ServerAction("EXPLAIN_OPEN", "TuACN81k", "WO8uShBLwZVtNbZb", "WZ4qN73HnpnFVe2o", Error = "0915")]
public sealed class ExplainOpenRequest(ExplainOpenRequest.RequestType requestType, int primaryKey, int secondaryKey)
    : UserRequest(requestType switch
        {
            RequestType.UnitDressEpisode => T_OPE_EXPLAIN_OPEN.GetUnitDressEpisodeJson(primaryKey, secondaryKey),
            RequestType.ArkEpisode => T_OPE_EXPLAIN_OPEN.GetArkEpisodeJson(primaryKey, secondaryKey),
            _ => T_OPE_EXPLAIN_OPEN.GetJson(),
        })
{
    public enum RequestType
    {
        /// <summary>
        /// Has no arm of its own in the switch above, so it sends the row of nulls and drops both
        /// keys.
        /// </summary>
        None = 0,
        UnitDressEpisode = 1,
        ArkEpisode = 2,
    }
}
