using System.Text;
using static LuaNative.DLL;

namespace LuaNative;

// Plain values and globals. Index 0 is the first argument or result, −1 the top. Tables are read and written raw, so
// that no metamethod of a script runs outside its limits.
public sealed unsafe partial class LuaScript
{
    public enum LUATYPE { NIL, BOOLEAN, LIGHTUSERDATA, NUMBER, STRING, TABLE, FUNCTION, USERDATA, THREAD }

    const int ShortText = 128, LongestName = 32;
    /// <summary>In bytes. The game takes no more of a text.</summary>
    const int LongestText = 1 << 13;
    /// <summary>What one step of reading or writing a table or a global needs at most.</summary>
    const int WorkingSlots = 8;

    static readonly string?[] names = new string?[256];

    public int GetStackCount() => lua_gettop(L);

    public LUATYPE GetType(int index) => Holds(index) ? (LUATYPE)lua_type(L, Slot(index)) : LUATYPE.NIL;

    public bool GetBool(int index) => Holds(index) && lua_toboolean(L, Slot(index)) != 0;

    /// <summary>A fraction is cut off.</summary>
    public int GetInt(int index) => (int)GetNumber(index);

    public float GetFloat(int index) => (float)GetNumber(index);

    public double GetNumber(int index) => Holds(index) ? lua_tonumberx(L, Slot(index), null) : 0;

    public nint GetLightUserData(int index) => Holds(index) ? lua_touserdata(L, Slot(index)) : 0;

    /// <summary>Also of a number; null for anything else.</summary>
    public string? GetString(int index)
    {
        if (GetType(index) is not (LUATYPE.STRING or LUATYPE.NUMBER)) return null;
        // Of a copy: Lua turns a number into text where it lies.
        Reserve();
        lua_pushvalue(L, Slot(index));
        nuint length;
        var bytes = lua_tolstring(L, -1, &length);
        var text = Read(new(bytes, (int)Math.Min(length, LongestText)));
        PopStack(1);
        return text;
    }

    public void PushNil() => lua_pushnil(L);

    public void PushBool(bool value) => lua_pushboolean(L, value ? 1 : 0);

    public void PushInt(int value) => lua_pushinteger(L, value);

    public void PushFloat(float value) => lua_pushnumber(L, value);

    public void PushString(string? text)
    {
        if (text == null)
        {
            PushNil();
            return;
        }
        var most = Encoding.UTF8.GetMaxByteCount(text.Length);
        Span<byte> bytes = most <= ShortText ? stackalloc byte[most] : new byte[most];
        var length = Encoding.UTF8.GetBytes(text, bytes);
        fixed (byte* start = bytes) lua_pushlstring(L, start, (nuint)length);
    }

    public void PushObject(object? value)
    {
        Reserve();
        switch (value)
        {
            case bool flag: PushBool(flag); break;
            case int number: PushInt(number); break;
            case float number: PushFloat(number); break;
            case int[] numbers: PushArray(numbers); break;
            case Table table: PushTable(table); break;
            default: PushString(value as string); break;
        }
    }

    public void PopStack(int count) => lua_settop(L, -count - 1);

    /// <summary>Pushes the global.</summary>
    public LUATYPE GetGlobal(string name, bool clearStack = false)
    {
        if (clearStack) lua_settop(L, 0);
        PushGlobals();
        var type = GetField(name, -1);
        lua_rotate(L, -2, 1);
        PopStack(1);
        return type;
    }

    /// <summary>Pops the top into the global.</summary>
    public void SetGlobal(string name)
    {
        PushGlobals();
        lua_rotate(L, -2, 1);
        SetField(name, -2);
        PopStack(1);
    }

    /// <summary>Pushes a field of the table at the index.</summary>
    public LUATYPE GetField(string name, int index)
    {
        var table = lua_absindex(L, Slot(index));
        PushString(name);
        return (LUATYPE)lua_rawget(L, table);
    }

    /// <summary>Pops the top into a field of the table at the index.</summary>
    public void SetField(string name, int index)
    {
        var table = lua_absindex(L, Slot(index));
        PushString(name);
        lua_rotate(L, -2, 1);
        lua_rawset(L, table);
    }

    public bool GetGlobalBool(string name) => GetGlobalValue(name) is { Type: not DataType.Table, Boolean: true };

    public int GetGlobalInt(string name) =>
        IsCreated ? Popped(GetGlobal(name) == LUATYPE.NIL ? 0 : GetInt(-1)) : 0;

    public float GetGlobalFloat(string name) => GetGlobalValue(name).Number;

    public string? GetGlobalString(string name) => GetGlobalValue(name).String;

    public Table? GetGlobalTable(string name) => GetGlobalValue(name).Table;

    public DynValue GetTableValue(string tableName, string valueName) =>
        GetGlobalTable(tableName)?[valueName] is { Type: not DataType.Table } value ? value : DynValue.Nil;

    public void SetTableValue(string tableName, string valueName, DynValue value)
    {
        if (GetGlobal(tableName) == LUATYPE.TABLE)
        {
            PushValue(value);
            SetField(valueName, -2);
        }
        PopStack(1);
    }

    /// <summary>Scripts say the same few names again and again: those needn't be made anew.</summary>
    static string Read(ReadOnlySpan<byte> bytes)
    {
        if (bytes.Length is 0 or > LongestName) return Encoding.UTF8.GetString(bytes);
        ref var known = ref names[(bytes.Length + 7 * bytes[0] + 31 * bytes[^1]) % names.Length];
        return known is not null && Ascii.Equals(bytes, known) ? known : known = Encoding.UTF8.GetString(bytes);
    }

    static int Slot(int index) => index < 0 ? index : index + 1;

    bool Holds(int index) => (index < 0 ? ~index : index) < lua_gettop(L);

    DynValue GetGlobalValue(string name)
    {
        if (!IsCreated) return DynValue.Nil;
        GetGlobal(name);
        return Popped(StackToDynValue(-1) ?? DynValue.Nil);
    }

    T Popped<T>(T value)
    {
        PopStack(1);
        return value;
    }

    void PushGlobals()
    {
        Reserve();
        _ = lua_rawgeti(L, Registry, GlobalsKey);
    }

    /// <summary>Lua grants a call only 20 slots unasked, and doesn't check.</summary>
    void Reserve()
    {
        if (lua_checkstack(L, WorkingSlots) == 0) throw new InsufficientExecutionStackException();
    }
}
