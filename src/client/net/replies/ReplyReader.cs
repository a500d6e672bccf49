namespace Tessary.Connect;

/// <summary>
/// Takes a reply apart and into the player data store. A reply is read to its end before anything is stored, so a
/// broken one changes nothing.
/// </summary>
public static class ReplyReader
{
    /// <summary>True when the reply was taken over, false when the server sent a message in its place.</summary>
    /// <exception cref="WireFormatException">The reply can't be read.</exception>
    public static bool UnPack(ReadOnlyMemory<byte> reply)
    {
        var envelope = EnvelopeCodec.DecodeEnvelope(reply);
        var serverTime = UnpackHeader(envelope.T_HEADER);
        if (envelope.T_MESSAGE is { } message)
        {
            UnpackMessage(message);
            ConnectHost.Current.AdjustServerTime(serverTime);
            return false;
        }
        var tables = UnpackBody(envelope.T_BODY?.P_KEY);
        ConnectHost.Current.AdjustServerTime(serverTime);
        foreach (var response in tables) response.Receive();
        DataManager.Instance.OnEdited();
        DataHolders.Follow();
        return true;
    }

    static long UnpackHeader(byte[]? header)
    {
        var resHeader = new ResponseHeader();
        resHeader.parse(EnvelopeCodec.DecodeTables(header));
        return long.TryParse(resHeader.serverTime, CultureInfo.InvariantCulture, out var seconds)
            ? seconds
            : throw new WireFormatException("no server time");
    }

    static void UnpackMessage(byte[] message)
    {
        foreach (var table in EnvelopeCodec.DecodeTables(message))
            ResponseMessage.Instance.ParseResponse(table);
    }

    /// <summary>
    /// The responses to the tables that the client knows, in the order of arrival, with their rows read.
    /// </summary>
    static List<BaseResponse> UnpackBody(byte[]? body)
    {
        var responses = new List<BaseResponse>();
        if (body is null) return responses;
        foreach (var (code, table) in EnvelopeCodec.DecodeBody(body))
        {
            if (!ResponseList.TryCreate(code, out var response)) continue;
            response.ParseResponse(table);
            responses.Add(response);
        }
        return responses;
    }
}
