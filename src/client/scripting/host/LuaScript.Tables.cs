using static LuaNative.DLL;

namespace LuaNative;

// Tables, between the stack and the game.
public sealed partial class LuaScript
{
    /// <summary>A table may hold itself: what lies deeper, or comes after so many entries, is left out.</summary>
    const int MaxDepth = 16, MaxEntries = 4096;
    /// <summary>In instructions.</summary>
    const int EntryCost = 50;

    int entriesLeft;

    /// <summary>Null for what the game can't hold: functions, threads and user data.</summary>
    public DynValue? StackToDynValue(int index)
    {
        entriesLeft = MaxEntries;
        var value = GetValueFromStack(index, 0);
        Spend((MaxEntries - entriesLeft) * EntryCost);
        return value;
    }

    /// <summary>All keys become texts, also the places of an array.</summary>
    public Table GetTable(int index) => StackToDynValue(index)?.Table ?? [];

    /// <summary>The numbers among the table's values, as many as fit.</summary>
    public int GetIntArray(int index, Span<int> values)
    {
        var count = 0;
        using var scan = BeginTableScan(index);
        while (count < values.Length && scan.Next())
            if (GetType(-1) == LUATYPE.NUMBER) values[count++] = GetInt(-1);
        return count;
    }

    /// <summary>Of anything but a table the scan finds nothing.</summary>
    public TableScan BeginTableScan(int index)
    {
        Reserve();
        var scan = new TableScan(L, GetType(index) == LUATYPE.TABLE ? lua_absindex(L, Slot(index)) : 0,
            GetStackCount());
        PushNil();
        return scan;
    }

    public void PushValue(DynValue value)
    {
        switch (value.Type)
        {
            case DataType.Boolean: PushBool(value.Boolean); break;
            case DataType.Number: PushFloat(value.Number); break;
            case DataType.Int: PushInt(value.Int); break;
            case DataType.Table: PushTable(value.Table!); break;
            default: PushString(value.String); break;
        }
    }

    /// <summary>A pair without a key gets its place as one.</summary>
    public void PushTable(Table table)
    {
        Reserve();
        lua_createtable(L, 0, 0);
        var place = 0;
        foreach (var pair in table)
        {
            place++;
            if (pair.Key != null) PushString(pair.Key);
            else PushInt(pair.IsNumKey ? pair.numKey : place);
            PushValue(pair.Value);
            lua_rawset(L, -3);
        }
    }

    /// <summary>Pushes an empty table, to be filled with <see cref="SetField"/> and <see cref="SetItem"/>.</summary>
    public void PushNewTable()
    {
        Reserve();
        lua_createtable(L, 0, 0);
    }

    /// <summary>Pops the top into a place, from 1 on, of the table below it.</summary>
    public void SetItem(int place) => lua_rawseti(L, -2, place);

    public void PushArray(ReadOnlySpan<int> values)
    {
        Reserve();
        lua_createtable(L, values.Length, 0);
        for (var i = 0; i < values.Length; i++)
        {
            PushInt(values[i]);
            lua_rawseti(L, -2, i + 1);
        }
    }

    DynValue? GetValueFromStack(int index, int depth) => GetType(index) switch
    {
        LUATYPE.NIL => DynValue.Nil,
        LUATYPE.BOOLEAN => DynValue.NewBoolean(GetBool(index)),
        LUATYPE.LIGHTUSERDATA => DynValue.NewLightUserData(GetLightUserData(index)),
        LUATYPE.NUMBER => DynValue.NewNumber(GetFloat(index)),
        LUATYPE.STRING => DynValue.NewString(GetString(index)!),
        LUATYPE.TABLE when depth < MaxDepth => DynValue.NewTable(ParseTable(index, depth)),
        _ => null,
    };

    Table ParseTable(int index, int depth)
    {
        Table table = [];
        using var scan = BeginTableScan(index);
        while (entriesLeft-- > 0 && scan.Next())
        {
            var key = GetType(-2) == LUATYPE.STRING ? GetString(-2) : GetInt(-2).ToString(CultureInfo.InvariantCulture);
            if (GetValueFromStack(-1, depth + 1) is not { } value) continue;
            // No other entry has that key: to look for one would take its time with a long table.
            table.GetValueList().Add(new(key, value));
            entriesLeft -= ((value.String?.Length ?? 0) + key!.Length) / ShortText;
        }
        return table;
    }

    /// <summary>Walks a table: after each step its key lies at −2 and its value at −1.</summary>
    public readonly struct TableScan(nint L, int table, int mark) : IDisposable
    {
        public bool Next()
        {
            lua_settop(L, mark + 1);
            return table != 0 && lua_next(L, table) != 0;
        }

        public void Dispose() => lua_settop(L, mark);
    }
}
