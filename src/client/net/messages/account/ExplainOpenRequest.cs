/*
 * Builds the request that opens an episode. The request type picks which T_OPE_EXPLAIN_OPEN row
 * becomes the body, and the two keys are passed through in the same order.
 */
using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Opens an episode about an outfit or an ark.</summary>
public sealed class ExplainOpenRequest(ExplainOpenRequest.RequestType requestType, int primaryKey, int secondaryKey)
    : UserRequest(AT_EXPLAIN_OPEN, ATK_EXPLAIN_OPEN, URL_EXPLAIN_OPEN)
{
    public enum RequestType
    {
        None = 0,
        UnitDressEpisode = 1,
        ArkEpisode = 2,
    }

    /// <summary>
    /// None, or a number outside the enum, falls to the last arm, which ignores both keys.
    /// </summary>
    protected override void CreateOperation() => AddBody(T_OPE_EXPLAIN_OPEN.ClassName(), requestType switch
    {
        RequestType.UnitDressEpisode => T_OPE_EXPLAIN_OPEN.GetUnitDressEpisodeJson(primaryKey, secondaryKey),
        RequestType.ArkEpisode => T_OPE_EXPLAIN_OPEN.GetArkEpisodeJson(primaryKey, secondaryKey),
        _ => T_OPE_EXPLAIN_OPEN.GetJson(),
    });
}
