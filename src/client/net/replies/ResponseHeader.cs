/*
 * Picks the header's fields out of the first decoded table by column code; ReplyReader then turns
 * serverTime into a number.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>The header of a reply.</summary>
public sealed class ResponseHeader
{
    public string actionType = "";
    public string actionReqId = "";
    public string iv = "";
    public string state = "";
    /// <summary>The server's clock in seconds since 1970.</summary>
    public string serverTime = "";

    public void parse(JsonKeyValue[] tables)
    {
        // Past this check row 0 exists, which the loop relies on.
        if (tables is not [var table, ..] || table.GetDataCount() == 0) throw new WireFormatException("no header");
        for (var i = 0; i < table.P_KEYS.Length; i++)
        {
            // Unknown columns are passed over. A missing serverTime stays empty and fails only in
            // ReplyReader, which can't parse it.
            var cell = table.GetCell(0, i) ?? "";
            switch (table.P_KEYS[i])
            {
                case P_ACTION_TYPE: actionType = cell; break;
                case P_ACTION_REQ_ID: actionReqId = cell; break;
                case P_IV: iv = cell; break;
                case P_STATE: state = cell; break;
                case P_SERVER_TIME: serverTime = cell; break;
            }
        }
    }
}
