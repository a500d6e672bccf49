using System.Runtime.InteropServices;
using Vantrel.Platform;

namespace Vantrel.Assets;

/// <summary>The open archives, and the loads that the frame brings to an end.</summary>
public static class Archives
{
    static readonly List<Archive> open = [];
    static readonly List<ArchiveOpening> openings = [];
    static readonly List<AssetLoad> loads = [];

    /// <summary>All that was made from archives, also from those that are closed by now.</summary>
    static readonly HashSet<WeakReference<EngineObject?>> made = [];

    public static IReadOnlyList<Archive> Open => open;

    /// <summary>
    /// The file of an archive that was wanted is gone or damaged: what it held will be missing. Told within the frame.
    /// </summary>
    public static event Action? Failed;

    public static ArchiveOpening OpenAsync(string path) =>
        Start(new ArchiveOpening(Path.GetFileName(path), () => ArchiveReader.Open(path)));

    /// <summary>From a seekable stream. It is opened beside the frame, and closed with the archive.</summary>
    public static ArchiveOpening OpenAsync(string name, Func<Stream> open) =>
        Start(new ArchiveOpening(name, () => ArchiveReader.Open(open())));

    /// <summary>
    /// Within the call. None when the file is missing, damaged or no archive, without a word in the log.
    /// </summary>
    public static Archive? TryOpen(string path)
    {
        try
        {
            return Add(new Archive(Path.GetFileName(path), ArchiveReader.Open(path)));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            return null;
        }
    }

    /// <summary>From any open archive, the newest first, then from the built-in resources. The frame waits.</summary>
    public static EngineObject? Get(string name, Type type)
    {
        for (var i = open.Count - 1; i >= 0; i--)
            if (open[i].Get(name, type) is { } asset) return asset;
        return BuiltIn.Source?.Get(name, type);
    }

    /// <summary>The assets of that type that are in memory now, for a look at what uses it.</summary>
    public static IEnumerable<T> GetLoaded<T>() where T : EngineObject =>
        made.Select(static place => place.TryGetTarget(out var asset) && asset != null ? asset : null).OfType<T>();

    /// <summary>
    /// What nothing uses any more leaves the memory. Long enough to be felt: for moments when nothing moves.
    /// </summary>
    /// <param name="thoroughly">Also hands the room back to the system, which takes longer still.</param>
    public static Operation FreeUnused(bool thoroughly = false)
    {
        made.RemoveWhere(static place => !place.TryGetTarget(out _));
        if (thoroughly) SharedTextures.PackUndrawn();
        return new UnusedRelease(thoroughly);
    }

    internal static Archive Add(Archive archive)
    {
        open.Add(archive);
        return archive;
    }

    internal static void Add(AssetLoad load) => loads.Add(load);

    internal static void Add(WeakReference<EngineObject?> asset) => made.Add(asset);

    internal static void TellFailure() => Failed?.Invoke();

    internal static void Remove(Archive archive) => open.Remove(archive);

    /// <summary>Starts all that an asset refers to, directly or not, and lists it with the asset itself.</summary>
    internal static void CollectParts(AssetSlot whole, List<AssetJob> parts)
    {
        var seen = new HashSet<AssetSlot>();
        var left = new Stack<AssetSlot>([whole]);
        while (left.TryPop(out var slot))
        {
            if (!seen.Add(slot)) continue;
            var job = slot.Start();
            parts.Add(job);
            if (job.IsDone) continue;
            foreach (var need in slot.Entry.Needs.Reverse())
                if (Find(need, slot.Archive) is { } part) left.Push(part);
        }
    }

    static AssetSlot? Find(ArchiveNeed need, Archive first)
    {
        if (first.Find(need) is { } own) return own;
        for (var i = open.Count - 1; i >= 0; i--)
            if (open[i].Find(need) is { } other) return other;
        return BuiltIn.Source?.Find(need);
    }

    internal static void Step()
    {
        openings.RemoveAll(static opening => opening.Step());
        // Building one asset may start more loads: those come in the next frame.
        var count = loads.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
            if (!loads[i].Step()) loads[kept++] = loads[i];
        loads.RemoveRange(kept, count - kept);
    }

    static AssetLoad? PrepareScene(string name)
    {
        for (var i = open.Count - 1; i >= 0; i--)
            if (open[i].Find(name, typeof(SceneTemplate)) is not null) return open[i].Load<SceneTemplate>(name);
        return BuiltIn.Source?.Load<SceneTemplate>(name);
    }

    static ArchiveOpening Start(ArchiveOpening opening)
    {
        openings.Add(opening);
        return opening;
    }

    internal static void Reset()
    {
        foreach (var opening in openings) opening.Close(withAssets: false);
        openings.RemoveAll(static opening => opening.Step());
        while (open.Count > 0) open[^1].Unload(withAssets: false);
        loads.Clear();
        made.Clear();
        Failed = null;
        SharedTextures.Reset();
        BuiltIn.Reset();
        ArchiveReader.CloseShared();
        Scenes.Sources.Add(static name => Get(name, typeof(SceneTemplate)) as SceneTemplate);
        Scenes.Prepare = PrepareScene;
    }
}

/// <summary>
/// Assets are held weakly, so a collection frees them; their finalizers hand back what the devices hold.
/// </summary>
sealed class UnusedRelease(bool thoroughly) : Operation
{
    readonly Task<bool> work = Background.Run(() =>
    {
        // Without a graphics card, as in tests, there is little to hand back.
        var givesBack = thoroughly && Rendering.Graphics.Device is not null;
        if (givesBack) GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        else GC.Collect();
        GC.WaitForPendingFinalizers();
        if (givesBack) NativeHeap.Trim();
        return true;
    });

    public override bool IsDone => work.IsCompleted;
}

/// <summary>The C library of Linux keeps what drivers and decoders have freed, until it is asked.</summary>
static unsafe class NativeHeap
{
    /// <summary>From now on, blocks as large as pictures go back to the system as soon as they are freed.</summary>
    public static void KeepPicturesApart()
    {
        const int TrimThreshold = -1, MapThreshold = -3, MostArenas = -8, Megabyte = 1 << 20;
        if (!NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out var address)) return;
        var set = (delegate* unmanaged<int, int, int>)address;
        set(MapThreshold, Megabyte);
        // Not one for each thread, each with its own leftovers.
        set(MostArenas, 2);
        // Else the heap shrinks and grows again in each frame of a software renderer.
        set(TrimThreshold, 16 * Megabyte);
    }

    public static void Trim()
    {
        if (NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out var trim))
            ((delegate* unmanaged<nuint, int>)trim)(0);
    }
}
