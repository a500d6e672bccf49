using System.Globalization;
using System.Reflection;
using Tessary.Connect;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Players;

public sealed partial class Player
{
    static readonly FieldInfo[] fields = [.. typeof(Player).GetFields()
        .Where(static field => field.FieldType.IsAssignableTo(typeof(PlayerTable)))];

    readonly PlayerTable[] tables;

    /// <summary>As they lie in the player's file.</summary>
    OrderedDictionary<string, JsonKeyValue> kept = [];

    /// <param name="file">The bytes of the player's file; empty for a new player.</param>
    /// <exception cref="WireFormatException">The file is damaged.</exception>
    public Player(ReadOnlyMemory<byte> file)
    {
        tables = Array.ConvertAll(fields, field => (PlayerTable)field.GetValue(this)!);
        if (file.IsEmpty) return;
        kept = EnvelopeCodec.DecodeBody(file);
        foreach (var table in tables)
            if (kept.TryGetValue(table.Code, out var content)) table.Read(content);
    }

    public int Id => int.Parse(Account.Value.UserID, CultureInfo.InvariantCulture);

    public int FriendId => int.Parse(Account.Value.FriendID, CultureInfo.InvariantCulture);

    /// <summary>Everything that the game may know.</summary>
    public IEnumerable<(string Code, JsonKeyValue Content)> Told =>
        tables.Where(static table => !table.IsSecret).Select(table => (table.Code, Write(table)));

    /// <summary>Takes stock of what has changed since the last time.</summary>
    /// <returns>The new content of the file, or null when it would stay the same, and the changed tables that the game
    /// may know.</returns>
    public (byte[]? File, List<(string Code, JsonKeyValue Content)> Told) TakeChanges()
    {
        var now = new OrderedDictionary<string, JsonKeyValue>();
        var told = new List<(string, JsonKeyValue)>();
        var isChanged = false;
        foreach (var table in tables)
        {
            var content = Write(table);
            now.Add(table.Code, content);
            if (kept.TryGetValue(table.Code, out var before) && IsSame(before, content)) continue;
            isChanged = true;
            if (!table.IsSecret) told.Add((table.Code, content));
        }
        kept = now;
        return (isChanged ? EnvelopeCodec.EncodeBody(now) : null, told);
    }

    /// <summary>Rows say whose they are.</summary>
    JsonKeyValue Write(PlayerTable table)
    {
        var content = table.Write();
        var owner = Array.IndexOf(content.P_KEYS, P_USER_ID);
        if (owner >= 0)
            foreach (var row in content.P_VALUES) row[owner] = Account.Value.UserID;
        return content;
    }

    static bool IsSame(JsonKeyValue a, JsonKeyValue b)
    {
        if (a.P_VALUES.Length != b.P_VALUES.Length || !a.P_KEYS.AsSpan().SequenceEqual(b.P_KEYS)) return false;
        for (var i = 0; i < a.P_VALUES.Length; i++)
            if (!a.P_VALUES[i].AsSpan().SequenceEqual(b.P_VALUES[i])) return false;
        return true;
    }
}
