namespace Vantrel.Rendering;

/// <summary>Numbers for property names, from 1 up, so that 0 and −1 can mean "not looked up".</summary>
public static class ShaderProperty
{
    static readonly Dictionary<string, int> ids = [];

    public static int Id(string name)
    {
        lock (ids)
        {
            if (!ids.TryGetValue(name, out var id)) ids[name] = id = ids.Count + 1;
            return id;
        }
    }
}
