namespace Tessary;

/// <summary>
/// What tables and columns are called on the wire. Client and server share these codes: once released, a code never
/// changes and never gets a second name.
/// </summary>
public static partial class ConnectkeyConst
{
    public const string T_HEADER = "T_HEADER";
    public const string T_MESSAGE = "T_MESSAGE";
    public const string T_BODY = "T_BODY";
    public const string P_KEY = "P_KEY";
    public const string P_KEYS = "P_KEYS";
    public const string P_VALUES = "P_VALUES";

    public const string P_ACTION_TYPE = "rHdpg9z4";
    public const string P_ACTION_REQ_ID = "sW4A8nTd";
    public const string P_IV = "Kip19Ydk";
    public const string P_STATE = "Tkyc6e3i";
    public const string P_SERVER_TIME = "PMo6N5x8";

    public const string F_VERSION_ANDROID = "F_VERSION_ANDROID";
}
