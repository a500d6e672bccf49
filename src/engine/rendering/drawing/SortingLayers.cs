namespace Vantrel.Rendering;

/// <summary>Named steps of the drawing order, coarser than the integer order. Id 0 is "Default".</summary>
public static class SortingLayers
{
    static readonly List<string> names = ["Default"];
    static int[] ranks = [0];

    /// <summary>From the first drawn to the last. Names left out keep their ids and draw first.</summary>
    public static void Define(params ReadOnlySpan<string> backToFront)
    {
        var ids = new int[backToFront.Length];
        for (var i = 0; i < ids.Length; i++) ids[i] = IdOf(backToFront[i]);
        Array.Clear(ranks);
        for (var i = 0; i < ids.Length; i++) ranks[ids[i]] = i + 1;
    }

    /// <summary>Unknown names get a new id, drawn with the default layer until they are defined.</summary>
    public static int IdOf(string name)
    {
        var id = names.IndexOf(name);
        if (id >= 0) return id;
        names.Add(name);
        ranks = [.. ranks, ranks[0]];
        return names.Count - 1;
    }

    public static string NameOf(int id) => names[id];

    public static int RankOf(int id) => (uint)id < (uint)ranks.Length ? ranks[id] : 0;
}
