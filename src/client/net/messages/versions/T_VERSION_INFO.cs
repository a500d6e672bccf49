/*
 * Declares the version info table by its column codes alone, with no record to read rows into.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("PMB9RjEg")]
public sealed class T_VERSION_INFO()
    : WireTable<T_VERSION_INFO>(P_APP_VERSION, P_MESSAGE, P_URL);

public sealed class VersionInfoResponse : IgnoredResponse<T_VERSION_INFO>;
