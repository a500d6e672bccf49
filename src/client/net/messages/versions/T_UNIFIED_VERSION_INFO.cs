/*
 * Maps the unified version table to its record and copies a received one over DataManager's.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("gjfRM0Ik")]
public sealed class T_UNIFIED_VERSION_INFO()
    : RecordTable<T_UNIFIED_VERSION_INFO, UnifiedVersionInfo>(
    Column(P_MNG_ID, (ref r) => ref r.MngId),
    Column(P_CDN_TYPE, (ref r) => ref r.CDNType),
    Column(P_CDN_URL, (ref r) => ref r.CDNUrl),
    Column(P_TOKEN, (ref r) => ref r.Token),
    Column(P_UNIFIED_VERSION_ID, (ref r) => ref r.UnifiedVersionID),
    Column(P_MST_VERSION, (ref r) => ref r.MstVersion),
    Column(P_RSC_VERSION, (ref r) => ref r.RscVersion));

public sealed class UnifiedVersionInfoRespponse : RecordResponse<T_UNIFIED_VERSION_INFO, UnifiedVersionInfo>
{
    /// <summary>
    /// The ref lets CopyTo write to the stored record itself, so UnifiedVersionInfo can't become an
    /// ordinary property.
    /// </summary>
    public override void Receive() => CopyTo(ref DataManager.Instance.UnifiedVersionInfo);
}
