/*
 * Tells the server the client's versions in two rows, one for the Android app and one, without a
 * name, for the unified version id.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("p1dTZHjB")]
public sealed class T_VERSION() : WireTable<T_VERSION>(P_TARGET_ID, P_NAME, P_VERSION)
{
    public static JsonKeyValue GetJson() => Table(
        Columns(),
        [F_VERSION_ANDROID, "Android", $"{EnvConst.GetAppVersion()}"],
        [P_UNIFIED_VERSION_ID, null, $"{DataManager.Instance.UnifiedVersionInfo.UnifiedVersionID}"]);
}
