/*
 * Lists the message table's codes and turns a message's type, command and texts into cells.
 */
using Tessary.Connect;
using static Tessary.ConnectkeyConst;

namespace Tessary.Data;

public sealed class T_MESSAGE() : WireTable<T_MESSAGE>(
    ConnectkeyConst.T_MESSAGE, P_MSG_TYPE, P_MSG_KBN, P_MESSAGE, P_REDIRECT_URL, P_ACTION_TYPE)
{
    /// <summary>
    /// The enums are cast to int because Cell converts from numbers but not from enums.
    /// </summary>
    public static JsonKeyValue GetJson(
        ResponseMessage.MSG_TYPE type, ResponseMessage.MSG_CMD command, string message, string redirectUrl = "",
        string errorCode = "") =>
        Row((int)type, (int)command, message, redirectUrl, errorCode);
}
