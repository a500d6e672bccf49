/*
 * Declares the entry points of Lua that the host calls, in two groups that differ in how the
 * runtime enters them. Those marked SuppressGCTransition skip the switch out of managed mode,
 * which makes them cheap but keeps a garbage collection waiting until they return, so they must be
 * short and must not call back into managed code. The others make the full switch, since they may
 * allocate, run a script or reach a callback. A call that is added here has to go into the right
 * group.
 */
namespace LuaNative;

/// <summary>
/// Lua 5.4, in the native library that the KeraLua package brings. It is bound here without that package's classes,
/// which would make garbage of every name. Lua raises errors with a long jump, and that must never cross a managed
/// frame: so only calls that run no script and can't fail are made outside <see cref="lua_resume"/>.
/// </summary>
static unsafe class DLL
{
    /// <summary>
    /// Lua 5.4 places the registry 1000 below its negated stack limit of 1000000; the value is tied
    /// to the library's version.
    /// </summary>
    public const int Registry = -1001000;
    /// <summary>
    /// Upvalue n of the running closure lies at Registry - n, so the first is at -1001001.
    /// </summary>
    public const int FirstUpvalue = Registry - 1;
    public const int GlobalsKey = 2;
    public const int Ok = 0, Yielded = 1;
    public const int CountHook = 1 << 3;

    const string Library = "lua54";

    static readonly nint handle = NativeLibrary.Load(Library, typeof(DLL).Assembly, null);

    /// <summary>
    /// Throws when the library has no such name, rather than giving zero.
    /// </summary>
    public static nint Export(string name) => NativeLibrary.GetExport(handle, name);

    /// <summary>The word before a thread is the host's; a new thread inherits it.</summary>
    public static ref nint OwnerData(nint L) => ref ((nint*)L)[-1];

    // These only move values: they never allocate and never call back.
    [DllImport(Library), SuppressGCTransition]
    public static extern int lua_gettop(nint L);

    /// <summary>
    /// Keeps an index valid across pushes: with three values on the stack, -1 becomes 3 and still
    /// means the same value after a push.
    /// </summary>
    [DllImport(Library), SuppressGCTransition]
    public static extern int lua_absindex(nint L, int index);

    [DllImport(Library), SuppressGCTransition]
    public static extern int lua_type(nint L, int index);

    [DllImport(Library), SuppressGCTransition]
    public static extern int lua_toboolean(nint L, int index);

    [DllImport(Library), SuppressGCTransition]
    public static extern double lua_tonumberx(nint L, int index, int* isNumber);

    [DllImport(Library), SuppressGCTransition]
    public static extern nint lua_touserdata(nint L, int index);

    [DllImport(Library), SuppressGCTransition]
    public static extern void lua_pushnil(nint L);

    [DllImport(Library), SuppressGCTransition]
    public static extern void lua_pushboolean(nint L, int value);

    [DllImport(Library), SuppressGCTransition]
    public static extern void lua_pushinteger(nint L, long value);

    [DllImport(Library), SuppressGCTransition]
    public static extern void lua_pushnumber(nint L, double value);

    [DllImport(Library), SuppressGCTransition]
    public static extern void lua_pushvalue(nint L, int index);

    [DllImport(Library), SuppressGCTransition]
    public static extern void lua_settop(nint L, int index);

    /// <summary>
    /// A positive count turns towards the top: a, b, c with count 1 become c, a, b.
    /// </summary>
    [DllImport(Library), SuppressGCTransition]
    public static extern void lua_rotate(nint L, int index, int count);

    [DllImport(Library), SuppressGCTransition]
    public static extern void lua_xmove(nint from, nint to, int count);

    [DllImport(Library), SuppressGCTransition]
    public static extern int lua_rawget(nint L, int index);

    [DllImport(Library), SuppressGCTransition]
    public static extern int lua_rawgeti(nint L, int index, long key);

    /// <summary>
    /// Pops a key and pushes the next one with its value. At the end it returns 0 and pushes
    /// nothing, so there is no pair to pop.
    /// </summary>
    [DllImport(Library), SuppressGCTransition]
    public static extern int lua_next(nint L, int index);

    [DllImport(Library), SuppressGCTransition]
    public static extern int lua_isyieldable(nint L);

    [DllImport(Library), SuppressGCTransition]
    public static extern void lua_sethook(nint L, nint hook, int mask, int count);

    // These may allocate.
    [DllImport(Library)]
    public static extern nint lua_newstate(delegate* unmanaged<nint, void*, nuint, nuint, void*> allocate, nint owner);

    [DllImport(Library)]
    public static extern nint luaL_newstate();

    [DllImport(Library)]
    public static extern void lua_close(nint L);

    [DllImport(Library)]
    public static extern nint lua_newthread(nint L);

    /// <summary>
    /// Pushes don't look for room themselves, so ask here before pushing many values; 0 means that
    /// the stack can't grow.
    /// </summary>
    [DllImport(Library)]
    public static extern int lua_checkstack(nint L, int count);

    /// <summary>
    /// A number is turned into a text in place, which would confuse lua_next if it were its key.
    /// The pointer holds only while Lua still keeps the text.
    /// </summary>
    [DllImport(Library)]
    public static extern byte* lua_tolstring(nint L, int index, nuint* length);

    [DllImport(Library)]
    public static extern void lua_pushlstring(nint L, byte* text, nuint length);

    [DllImport(Library)]
    public static extern void lua_pushcclosure(nint L, delegate* unmanaged<nint, int> function, int numUpvalues);

    [DllImport(Library)]
    public static extern void lua_createtable(nint L, int numItems, int numFields);

    [DllImport(Library)]
    public static extern void lua_rawset(nint L, int index);

    [DllImport(Library)]
    public static extern void lua_rawseti(nint L, int index, long key);

    [DllImport(Library)]
    public static extern void luaL_requiref(nint L, byte* name, nint open, int isGlobal);

    [DllImport(Library)]
    public static extern int luaL_loadbufferx(nint L, byte* text, nuint length, byte* name, byte* mode);

    [DllImport(Library)]
    public static extern int lua_resume(nint L, nint from, int numArgs, int* numResults);

    /// <summary>
    /// From a count hook it returns normally and the thread yields once the hook ends, which
    /// requires no results and a zero continuation. From a function it leaves by a long jump.
    /// </summary>
    [DllImport(Library)]
    public static extern int lua_yieldk(nint L, int numResults, nint context, nint continuation);
}
