namespace Vantrel.Rendering;

/// <summary>Numbers for property names, from 1 up, so that 0 and −1 can mean "not looked up".</summary>
public static class ShaderProperty
{
    static readonly Dictionary<string, int> ids = [];
    static readonly List<string> names = [""];

    public static int Id(string name)
    {
        lock (ids)
        {
            if (ids.TryGetValue(name, out var id)) return id;
            names.Add(name);
            return ids[name] = names.Count - 1;
        }
    }

    public static string NameOf(int id) => names[id];
}
