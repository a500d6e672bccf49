namespace Vantrel.Rendering;

/// <summary>What the cameras draw, in the order it was enabled.</summary>
public sealed class DrawSources
{
    readonly List<IDrawSource?> sources = [];
    readonly Dictionary<IDrawSource, int> slots = new(ReferenceEqualityComparer.Instance);

    /// <summary>All that isn't part of a sorting group.</summary>
    public static DrawSources World { get; } = new();

    public void Add(IDrawSource source)
    {
        if (sources.Count > 16 && sources.Count > slots.Count * 2) Compact();
        if (slots.TryAdd(source, sources.Count)) sources.Add(source);
    }

    public void Remove(IDrawSource source)
    {
        if (slots.Remove(source, out var slot)) sources[slot] = null;
    }

    public void Collect(Camera camera, DrawList list)
    {
        for (var i = 0; i < sources.Count; i++)
            if (sources[i] is { } source && (source.DrawLayer < 0 || camera.Sees(source.DrawLayer)))
                Collect(source, camera, list);
    }

    /// <summary>One that fails must not take the whole picture with it.</summary>
    static void Collect(IDrawSource source, Camera camera, DrawList list)
    {
        try
        {
            source.Collect(camera, list);
        }
        catch (Exception fault)
        {
            Log.Once($"{source} can't be drawn: {fault}");
        }
    }

    public void Clear()
    {
        sources.Clear();
        slots.Clear();
    }

    void Compact()
    {
        sources.RemoveAll(static source => source is null);
        for (var i = 0; i < sources.Count; i++) slots[sources[i]!] = i;
    }
}

/// <summary>
/// Anything that cameras draw: renderers of the world and canvases. It enters <see cref="DrawSources"/> while enabled.
/// </summary>
public interface IDrawSource
{
    /// <summary>Adds what the camera sees of it; layer masks are checked before.</summary>
    void Collect(Camera camera, DrawList list);

    /// <summary>0 to 31, or −1 for sources that look at the camera's mask themselves.</summary>
    int DrawLayer { get; }
}
