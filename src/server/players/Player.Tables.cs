using System.Globalization;
using System.Reflection;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Players;

public sealed partial class Player
{
    static readonly FieldInfo[] fields = [.. typeof(Player).GetFields()
        .Where(static field => field.FieldType.IsAssignableTo(typeof(PlayerTable)))];

    /// <summary>The long tables, and the names under which only their changed rows are told.</summary>
    static readonly Dictionary<string, string> updates = new()
    {
        [ConnectkeyConst.T_USER_ARK_INFO] = ConnectkeyConst.T_USER_ARK_INFO_UPDATE,
        [ConnectkeyConst.T_USER_ITEM_EQUIP_INFO] = ConnectkeyConst.T_USER_ITEM_EQUIP_INFO_UPDATE,
        [ConnectkeyConst.T_USER_ITEM_MATERIAL_INFO] = ConnectkeyConst.T_USER_ITEM_MATERIAL_INFO_UPDATE,
        [ConnectkeyConst.T_USER_ITEM_IMPORTANT_INFO] = ConnectkeyConst.T_USER_ITEM_IMPORTANT_INFO_UPDATE,
    };

    readonly PlayerTable[] tables;

    /// <summary>As they were saved last; empty before.</summary>
    OrderedDictionary<string, JsonKeyValue> kept = [];

    /// <param name="file">The bytes of the player's file; empty for a new player.</param>
    /// <exception cref="WireFormatException">The file is damaged.</exception>
    public Player(ReadOnlyMemory<byte> file)
    {
        tables = Array.ConvertAll(fields, field => (PlayerTable)field.GetValue(this)!);
        if (file.IsEmpty) return;
        var content = EnvelopeCodec.DecodeBody(file);
        foreach (var table in tables)
            if (content.TryGetValue(table.Code, out var rows)) table.Read(rows);
        kept = Write();
    }

    public bool IsSaved => kept.Count > 0;

    public int Id => int.Parse(Account.Value.UserID, CultureInfo.InvariantCulture);

    public int FriendId => int.Parse(Account.Value.FriendID, CultureInfo.InvariantCulture);

    /// <summary>Everything that the game may know.</summary>
    public IEnumerable<(string Code, JsonKeyValue Content)> Told =>
        tables.Where(static table => !table.IsSecret).Select(table => (table.Code, Write(table)));

    /// <summary>What has changed since the player was saved last.</summary>
    public PlayerChanges FindChanges()
    {
        var now = Write();
        var told = new List<(string, JsonKeyValue)>();
        var isChanged = false;
        foreach (var table in tables)
        {
            var content = now[table.Code];
            if (kept.TryGetValue(table.Code, out var before) && IsSame(before, content)) continue;
            isChanged = true;
            if (table.IsSecret) continue;
            var isLonger = before?.P_VALUES.Length <= content.P_VALUES.Length;
            told.Add(isLonger && updates.TryGetValue(table.Code, out var update)
                ? (update, ChangedRows(before!, content))
                : (table.Code, content));
        }
        return new(now, isChanged ? EnvelopeCodec.EncodeBody(now) : null, told);
    }

    /// <summary>They are saved.</summary>
    public void Keep(PlayerChanges changes) => kept = changes.Tables;

    /// <summary>Drops everything that wasn't saved.</summary>
    public void GoBack()
    {
        foreach (var table in tables) table.Read(kept[table.Code]);
    }

    /// <summary>Another device doesn't know what the player has looked at.</summary>
    public void ClearMarks() => Rewrite(static (column, cell) => column == P_NEW_RECORD ? "0" : cell);

    /// <summary>Goes through all cells of all tables.</summary>
    /// <param name="write">Gets a column's code and a cell, and gives what the cell shall be.</param>
    public void Rewrite(Func<string, string, string> write)
    {
        foreach (var table in tables)
        {
            var content = table.Write();
            foreach (var row in content.P_VALUES)
                for (var i = 0; i < row.Length; i++) row[i] = write(content.P_KEYS[i], row[i] ?? "");
            table.Read(content);
        }
    }

    OrderedDictionary<string, JsonKeyValue> Write() =>
        new(tables.Select(table => KeyValuePair.Create(table.Code, Write(table))));

    /// <summary>Rows say whose they are.</summary>
    JsonKeyValue Write(PlayerTable table)
    {
        var content = table.Write();
        var owner = Array.IndexOf(content.P_KEYS, P_USER_ID);
        if (owner >= 0)
            foreach (var row in content.P_VALUES) row[owner] = Account.Value.UserID;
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

/// <param name="Tables">All that the player has now.</param>
/// <param name="File">The new content of the player's file; null when it stays the same.</param>
/// <param name="Told">The changed tables that the game may know.</param>
public sealed record PlayerChanges(
    OrderedDictionary<string, JsonKeyValue> Tables, byte[]? File, List<(string Code, JsonKeyValue Content)> Told);
