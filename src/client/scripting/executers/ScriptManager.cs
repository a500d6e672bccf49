using LuaNative;
using Vantrel.Assets;

namespace Tessary.Battle.Common;

/// <summary>The texts of the scripts: asked for by name, then loaded together.</summary>
public sealed class ScriptManager
{
    public const string LuaBundle = "lua";
    public const string LuaScriptKey = "LuaScriptKey";
    public const string PROCESS_LUA = "process.lua";
    public const string CONDITION_LUA = "condition.lua";

    static readonly string[] libs = ["aiCommon.lua", "luaCommon.lua", "procCondCommon.lua"];

    /// <summary>Null while it waits to be loaded.</summary>
    readonly Dictionary<string, string?> scriptList = [];

    public void Init()
    {
        foreach (var name in libs) LoadScript(name);
        LoadScript(PROCESS_LUA);
        LoadScript(CONDITION_LUA);
    }

    public void LoadScript(string name) => scriptList.TryAdd(name, null);

    /// <summary>Loads what has been asked for. A script that the archive lacks is empty.</summary>
    public IEnumerator CreateScript()
    {
        string[] names =
            [.. scriptList.Where(static script => script.Value == null).Select(static script => script.Key)];
        if (names.Length == 0) yield break;

        var assets = AssetManager.Instance;
        foreach (var name in names) assets.LoadAssetEntry<TextAsset>(LuaScriptKey, LuaBundle, name);
        assets.LoadStart(LuaScriptKey);
        while (!assets.IsLoadComplete()) yield return null;
        foreach (var name in names)
        {
            var asset = assets.Operation?.GetAsset<TextAsset>(LuaBundle, name);
            if (asset == null) Vantrel.Log.Warn($"There is no script {name}.");
            scriptList[name] = asset != null ? asset.Text : "";
        }
        assets.Unload(LuaScriptKey);
    }

    public string GetScript(string name) => scriptList.GetValueOrDefault(name) ?? "";

    public void AddLibraries(LuaExecuter executer)
    {
        foreach (var name in libs) executer.AddLibrary(name, GetScript(name));
    }

    /// <summary>Gives the executer the libraries and runs the script in it.</summary>
    public void Run(LuaExecuter executer, string name)
    {
        AddLibraries(executer);
        executer.RunScript(GetScript(name), name);
    }

    public void Dispose() => scriptList.Clear();
}
