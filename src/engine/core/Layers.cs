namespace Vantrel;

/// <summary>Names of the 32 layers. Cameras see the layers in their mask.</summary>
public static class Layers
{
    static readonly string[] names = Enumerable.Repeat("", 32).ToArray();

    static Layers() => names[0] = "Default";

    public static void Define(int layer, string name) => names[layer] = name;

    public static string NameOf(int layer) => names[layer];

    /// <summary>−1 for an unknown name.</summary>
    public static int Find(string name) => name.Length == 0 ? -1 : Array.IndexOf(names, name);

    public static int Mask(params ReadOnlySpan<string> layers)
    {
        var mask = 0;
        foreach (var name in layers)
            if (Find(name) is >= 0 and var layer) mask |= 1 << layer;
        return mask;
    }
}
