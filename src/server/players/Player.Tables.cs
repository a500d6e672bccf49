using System.Globalization;
using System.Reflection;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Players;

public sealed partial class Player
{
    static readonly FieldInfo[] fields = [.. typeof(Player).GetFields()
        .Where(static field => field.FieldType.IsAssignableTo(typeof(PlayerTable)))];

    /// <summary>
    /// The tables whose rows can be new, and the names under which their changes are told. The game clears a mark
    /// without telling, so each is told once, and rows that haven't changed aren't told again.
    /// </summary>
    static readonly Dictionary<string, string> marked = new()
    {
        [ConnectkeyConst.T_USER_ARK_INFO] = ConnectkeyConst.T_USER_ARK_INFO_UPDATE,
        [ConnectkeyConst.T_USER_ITEM_EQUIP_INFO] = ConnectkeyConst.T_USER_ITEM_EQUIP_INFO_UPDATE,
        [ConnectkeyConst.T_USER_ITEM_MATERIAL_INFO] = ConnectkeyConst.T_USER_ITEM_MATERIAL_INFO_UPDATE,
        [ConnectkeyConst.T_USER_ITEM_IMPORTANT_INFO] = ConnectkeyConst.T_USER_ITEM_IMPORTANT_INFO_UPDATE,
    };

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
            var isSame = kept.TryGetValue(table.Code, out var before) && IsSame(before, content);
            isChanged |= !isSame;
            if (!isSame && marked.TryGetValue(table.Code, out var update))
            {
                told.Add(before is null || before.P_VALUES.Length > content.P_VALUES.Length
                    ? (table.Code, content)
                    : (update, ChangedRows(before, content)));
                content = ClearMarks(table);
            }
            else if (!isSame && !table.IsSecret) told.Add((table.Code, content));
            now.Add(table.Code, content);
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

    JsonKeyValue ClearMarks(PlayerTable table)
    {
        var content = Write(table);
        var mark = Array.IndexOf(content.P_KEYS, P_NEW_RECORD);
        foreach (var row in content.P_VALUES) row[mark] = "0";
        table.Read(content);
        return content;
    }

    static JsonKeyValue ChangedRows(JsonKeyValue before, JsonKeyValue now) => new()
    {
        P_KEYS = now.P_KEYS,
        P_VALUES =
            [.. now.P_VALUES.Where((row, i) => i >= before.P_VALUES.Length || !row.SequenceEqual(before.P_VALUES[i]))],
    };

    static bool IsSame(JsonKeyValue a, JsonKeyValue b)
    {
        if (a.P_VALUES.Length != b.P_VALUES.Length || !a.P_KEYS.AsSpan().SequenceEqual(b.P_KEYS)) return false;
        for (var i = 0; i < a.P_VALUES.Length; i++)
            if (!a.P_VALUES[i].AsSpan().SequenceEqual(b.P_VALUES[i])) return false;
        return true;
    }
}
