/*
 * Turns the bytes of a request into the bytes of a reply, one request at a time. Answer first
 * looks for a stored reply to the same bytes; otherwise it decodes them, finds the session, lets
 * the path's handler work on an Exchange, and sends the result with a fresh key. The session list
 * and the handlers live as long as this object, and the list is touched only under the gate. A
 * fault inside the try undoes the exchange and becomes a message for the player.
 */
using System.Security.Cryptography;
using static Tessary.Data.ResponseMessage;
using Codes = Tessary.ConnectkeyConst;

namespace Vantrel.Server.Protocol;

/// <summary>Answers the game's requests one after another, so that handlers need no locks.</summary>
public sealed class GameApi(ServedWorld world, PlayerStore players)
{
    readonly Dictionary<string, RequestHandler> handlers = RequestHandler.FindAll();
    readonly List<Session> sessions = [];
    readonly Lock gate = new();

    /// <summary>
    /// Answer looks the handler up without asking, so a path that is unknown here would end there
    /// as a server error.
    /// </summary>
    public bool Knows(string path) => handlers.ContainsKey(path);

    public byte[] Answer(string path, byte[] request)
    {
        // Held until the reply is remembered: a repeat that arrives while the first is still being
        // worked on waits, then finds the finished reply.
        lock (gate)
        {
            var hash = SHA256.HashData(request);
            // This must come before the session is looked up by key, because a repeat carries the
            // old key, which the first run has already replaced.
            foreach (var session in sessions)
                if (session.FindReply(hash) is { } known) return known;
            // Stays null when reading or signing on fails, and then there is nothing to undo.
            Exchange? exchange = null;
            try
            {
                var tables = Read(request);
                exchange = new Exchange(world, players, FindSession(path, tables), tables);
                handlers[path].Answer(exchange);
                var reply = exchange.Finish();
                // The key changes only after the handler and Finish have succeeded, so a refused
                // request leaves the old key in force.
                reply[Codes.T_SIGNAL_KEY] = T_SIGNAL_KEY.Write([new() { Key = exchange.Session.MakeKey() }]);
                var bytes = Write(new() { T_BODY = new() { P_KEY = EnvelopeCodec.EncodeBody(reply) } });
                // Only a success is remembered. A request that failed is carried out anew when it
                // comes again.
                exchange.Session.Remember(hash, bytes, world.Now.Instant);
                return bytes;
            }
            catch (Exception fault)
            {
                exchange?.Undo();
                return Write(new() { T_MESSAGE = EnvelopeCodec.EncodeTables([Tell(path, fault)]) });
            }
        }
    }

    Session FindSession(string path, OrderedDictionary<string, JsonKeyValue> request)
    {
        if (path == Tessary.ActionkeyConst.URL_BOOT)
        {
            var device = request.GetValueOrDefault(Codes.T_USER_INFO)?.GetValue(0, Codes.P_DEVICE_ID)
                ?? throw new WireFormatException("nobody asks");
            var now = world.Now.Instant;
            // A device that boots again replaces its own session. Silent sessions are dropped here
            // too, and nowhere else.
            sessions.RemoveAll(session => session.DeviceId == device || session.IsGone(now));
            sessions.Add(new Session(device, now));
            return sessions[^1];
        }
        var key = request.GetValueOrDefault(Codes.T_SIGNAL_KEY)?.GetValue(0, Codes.P_KEY);
        // A session has no key before its first reply, so a request without one is turned away
        // before keys are compared.
        if (string.IsNullOrEmpty(key)) throw Refusal.SignOn;
        return sessions.Find(session => session.Key == key) ?? throw Refusal.SignOn;
    }

    static OrderedDictionary<string, JsonKeyValue> Read(byte[] request)
    {
        var tables = EnvelopeCodec.DecodeBody(EnvelopeCodec.DecodeEnvelope(request).T_BODY?.P_KEY);
        // The game leaves cells out that replies may not.
        foreach (var table in tables.Values)
            foreach (var row in table.P_VALUES)
                for (var i = 0; i < row.Length; i++) row[i] ??= "";
        return tables;
    }

    static JsonKeyValue Tell(string path, Exception fault)
    {
        // A refusal is part of the game and isn't logged; the other cases are. The texts hold
        // Japanese before the "|" and English after it.
        switch (fault)
        {
            case Refusal refusal:
                return T_MESSAGE.GetJson(MSG_TYPE.TYPE_NORM, refusal.Command, refusal.Message);
            case WireFormatException or OverflowException:
                Log.Warn($"A request to {path} can't be read: {fault.Message}");
                return T_MESSAGE.GetJson(
                    MSG_TYPE.TYPE_ASSUME_ERR, MSG_CMD.CMD_TITLE,
                    "送信内容を読み取れません。|The request can't be read.");
            case IOException or UnauthorizedAccessException:
                Log.Error($"A player can't be saved: {fault.Message}");
                return T_MESSAGE.GetJson(
                    MSG_TYPE.TYPE_NORM, MSG_CMD.CMD_TITLE,
                    "保存できません。ディスクがいっぱいか、書き込めません。|Nothing can be saved: the disk is full or read-only.");
            default:
                Log.Error($"A request to {path} failed", fault);
                return T_MESSAGE.GetJson(
                    MSG_TYPE.TYPE_EXCEPTON_ERR, MSG_CMD.CMD_TITLE,
                    "サーバーでエラーが発生しました。|The server has made a mistake.");
        }
    }

    byte[] Write(JsonRequestData envelope)
    {
        // Successes and failures both pass through here, so a failure also has state 0 and differs
        // by its T_MESSAGE.
        envelope.T_HEADER =
            EnvelopeCodec.EncodeTables([new([Codes.P_STATE, Codes.P_SERVER_TIME], ["0", $"{world.Now.Seconds}"])]);
        return EnvelopeCodec.EncodeEnvelope(envelope);
    }
}
