using static Tessary.ConnectkeyConst;

namespace Tessary.Data;

/// <summary>The last message with which the server answered a request in place of data.</summary>
public sealed class ResponseMessage : BaseDataSingleton<ResponseMessage>
{
    public enum MSG_TYPE
    {
        TYPE_NORM = 1,
        /// <summary>An error that the server foresaw.</summary>
        TYPE_ASSUME_ERR = 2,
        TYPE_EXCEPTON_ERR = 3,
        TYPE_MAINTENANCE = 4,
    }

    /// <summary>What the client does once the player has read the message.</summary>
    public enum MSG_CMD
    {
        CMD_NONE = 0,
        /// <summary>Leaves the screen as the request and the scene ask for.</summary>
        CMD_MESSAGE = 1,
        CMD_RETURN = 2,
        CMD_REDIRECT = 3,
        CMD_SHUTDOWN = 4,
        CMD_RETRY = 5,
        CMD_HOME = 6,
        CMD_TITLE = 9,
    }

    public MSG_TYPE MessageType { get; set; }
    public MSG_CMD MessageCmd { get; set; }
    public string Message { get; set; } = "";
    public string RedirectUrl { get; set; } = "";
    /// <summary>The error code to show; empty to show the request's own.</summary>
    public string ActionType { get; set; } = "";

    public void Clear()
    {
        MessageType = 0;
        MessageCmd = MSG_CMD.CMD_NONE;
        Message = RedirectUrl = ActionType = "";
    }

    /// <summary>Takes the columns that the table has from its first row.</summary>
    public override void ParseResponse(JsonKeyValue json)
    {
        if (json.GetDataCount() == 0) return;
        var columns = ParseJsonKey(json.P_KEYS, T_MESSAGE.Columns());
        string? Cell(int i) => columns[i] < 0 ? null : json.GetCell(0, columns[i]) ?? "";
        var type = Cell(0) is { } kind ? (MSG_TYPE)JsonKeyValue.ToInt(kind) : MessageType;
        MessageCmd = Cell(1) is { } command ? (MSG_CMD)JsonKeyValue.ToInt(command) : MessageCmd;
        MessageType = type;
        Message = Cell(2) ?? Message;
        RedirectUrl = Cell(3) ?? RedirectUrl;
        ActionType = Cell(4) ?? ActionType;
    }
}

public sealed class T_MESSAGE() : WireTable<T_MESSAGE>(
    P_MSG_TYPE, P_MSG_KBN, P_MESSAGE, P_REDIRECT_URL, P_ACTION_TYPE)
{
    public static JsonKeyValue GetJson(
        ResponseMessage.MSG_TYPE type, ResponseMessage.MSG_CMD command, string message, string redirectUrl = "",
        string errorCode = "") =>
        Row((int)type, (int)command, message, redirectUrl, errorCode);
}
