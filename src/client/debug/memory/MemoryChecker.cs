/*
 * Measures how much memory the process and its loaded assets take, and remembers the highest
 * values sampled. SampleHeap reads the process and managed sizes; SampleAll also goes through
 * textures, sounds, archives, videos and effects. Asset kinds have a ResourceCounter whose DoCount
 * finds the objects, adds up their sizes and raises the peak, while EffectSystem measures the
 * effects as a whole. Readers share Instance and get the last sample, so a figure is only as fresh
 * as its last Sample call, and a peak between two samples goes unseen.
 */
using Vantrel.Assets;
using Vantrel.Audio;
using Vantrel.Effects;
using Vantrel.Platform;
using Vantrel.Video;

namespace Tessary.Common.Debugging;

/// <summary>Takes the figures of memory that the overlays show, and keeps their peaks. Sizes are bytes.</summary>
public sealed class MemoryChecker
{
    public const double KILOBYTE = 1024, MEGABYTE = KILOBYTE * 1024, GIGABYTE = MEGABYTE * 1024;

    /// <summary>
    /// It has no search of its own: SampleEffect writes the sizes, and CheckPeakSize must follow to
    /// bring total and peaks up to date.
    /// </summary>
    public sealed class EffectInfo : ResourceCounterBase
    {
        public int size, vertexBufferSize, indexBufferSize, textureSize;
        public int peakVertexBufferSize, peakIndexBufferSize, peakTextureSize;

        public string GetTextureSizeString() => GetSizeString(textureSize);

        public void CheckPeakSize()
        {
            // The cast comes before the additions, so the sum of three ints can't overflow.
            // textureSize isn't part of this total and has a peak of its own.
            totalSize = (long)size + vertexBufferSize + indexBufferSize;
            peakVertexBufferSize = Math.Max(peakVertexBufferSize, vertexBufferSize);
            peakIndexBufferSize = Math.Max(peakIndexBufferSize, indexBufferSize);
            peakTextureSize = Math.Max(peakTextureSize, textureSize);
            peakSize = Math.Max(peakSize, totalSize);
        }

        public override void ResetPeak()
        {
            // The base sets peakSize to the current total, and CheckPeakSize then raises the
            // zeroed parts to their current sizes, so peaks restart at the present values and not
            // at zero.
            peakVertexBufferSize = peakIndexBufferSize = peakTextureSize = 0;
            base.ResetPeak();
            CheckPeakSize();
        }
    }

    public readonly ResourceCounter<Texture> textureCounter = new(Archives.GetLoaded<Texture>);
    /// <summary>
    /// Render textures are found through the active cameras: OfType drops cameras without such a
    /// target, and Distinct counts a shared one once.
    /// </summary>
    public readonly ResourceCounter<RenderTexture> renderTextureCounter =
        new(static () => Camera.Active.Select(static camera => camera.Target).OfType<RenderTexture>().Distinct());
    public readonly ResourceCounter<AudioClip> audioClipCounter = new(Archives.GetLoaded<AudioClip>);
    public readonly ResourceCounter<Archive> assetBundleCounter = new(static () => Archives.Open);
    public readonly ResourceCounter<VideoClip> videoClipCounter = new(Archives.GetLoaded<VideoClip>);
    public readonly EffectInfo effectInfo = new();

    long systemMemorySize, nativeMemorySize, managedMemorySize, nativePeakMemorySize, managedPeakMemorySize;

    public static MemoryChecker Instance { get; } = new();

    /// <summary>A sampling pass has run.</summary>
    public bool Lapped { get; set; }

    /// <summary>
    /// The working set includes the managed heap, so that is taken off: 300 MB with 40 MB managed
    /// gives 260 MB.
    /// </summary>
    public long GetNativeMemorySize() => nativeMemorySize - managedMemorySize;

    /// <summary>Of the whole process, with its managed part.</summary>
    public long GetPeakNativeMemorySize() => nativePeakMemorySize;

    public long GetManagedMemorySize() => managedMemorySize;
    public long GetPeakManagedMemorySize() => managedPeakMemorySize;
    public long GetSystemMemorySize() => systemMemorySize;

    public static float GetSizeInKB(long size) => (float)(size / KILOBYTE);
    public static float GetSizeInMB(long size) => (float)(size / MEGABYTE);
    public static float GetSizeInGB(long size) => (float)(size / GIGABYTE);

    /// <summary>
    /// A limit itself belongs to the next unit: 1023 gives "1023B" and 1024 gives "1.0KB". Rounding
    /// comes after the unit is chosen, so 1048575 gives "1024.0KB".
    /// </summary>
    public static string GetSizeString(long size) => (double)size switch
    {
        < KILOBYTE => $"{size}B",
        < MEGABYTE => string.Create(CultureInfo.InvariantCulture, $"{GetSizeInKB(size):F1}KB"),
        < GIGABYTE => string.Create(CultureInfo.InvariantCulture, $"{GetSizeInMB(size):F1}MB"),
        _ => string.Create(CultureInfo.InvariantCulture, $"{GetSizeInGB(size):F1}GB"),
    };

    /// <summary>"now/peak" in megabytes.</summary>
    public static string GetPairString(long size, long peak, string between = "/") =>
        string.Create(CultureInfo.InvariantCulture, $"{GetSizeInMB(size):F1}{between}{GetSizeInMB(peak):F1}MB");

    public void SampleHeap()
    {
        // MemorySize is taken as megabytes; the cast makes this a product of whole numbers in
        // long.
        systemMemorySize = SystemFacts.MemorySize * (long)MEGABYTE;
        nativeMemorySize = Environment.WorkingSet;
        // Passing false doesn't wait for a collection, so garbage not yet collected counts too.
        managedMemorySize = GC.GetTotalMemory(false);
        nativePeakMemorySize = Math.Max(nativePeakMemorySize, nativeMemorySize);
        managedPeakMemorySize = Math.Max(managedPeakMemorySize, managedMemorySize);
    }

    /// <summary>
    /// Despite its name it refreshes the heap figures only. It also sets Lapped, which SampleAll
    /// doesn't.
    /// </summary>
    public void SampleDisparsedAll()
    {
        SampleHeap();
        Lapped = true;
    }

    /// <summary>Walks all that is loaded: not for every frame.</summary>
    public void SampleAll()
    {
        SampleHeap();
        SampleTextures();
        SampleAudioClips();
        SampleRenderTextures();
        SampleAssetBundles();
        SampleVideoClips();
        SampleEffect();
    }

    /// <summary>
    /// Render textures are left out because they have a counter of their own and could otherwise
    /// count twice.
    /// </summary>
    public void SampleTextures() => textureCounter.DoCount(static texture => texture is not RenderTexture);
    public void SampleAudioClips() => audioClipCounter.DoCount();
    public void SampleRenderTextures() => renderTextureCounter.DoCount();
    public void SampleAssetBundles() => assetBundleCounter.DoCount();
    public void SampleVideoClips() => videoClipCounter.DoCount();

    public void SampleEffect()
    {
        (effectInfo.count, effectInfo.size, effectInfo.vertexBufferSize, effectInfo.indexBufferSize,
            effectInfo.textureSize) = EffectSystem.MeasureMemory();
        effectInfo.CheckPeakSize();
    }

    /// <summary>The heaps' peaks stay.</summary>
    public void ResetPeak()
    {
        // A counter missing from this array would keep its old peak after a reset.
        ResourceCounterBase[] counters =
            [textureCounter, audioClipCounter, renderTextureCounter, assetBundleCounter, videoClipCounter, effectInfo];
        foreach (var counter in counters) counter.ResetPeak();
    }
}

/// <summary>
/// count and totalSize describe the last sample. peakSize is the highest total since the last
/// ResetPeak, which lowers it to the current total.
/// </summary>
public abstract class ResourceCounterBase
{
    public int count;
    public long totalSize, peakSize;

    public virtual void ResetPeak() => peakSize = totalSize;

    public float GetTotalSizeInKB() => MemoryChecker.GetSizeInKB(totalSize);
    public float GetTotalSizeInMB() => MemoryChecker.GetSizeInMB(totalSize);
    public float GetPeakSizeInKB() => MemoryChecker.GetSizeInKB(peakSize);
    public float GetPeakSizeInMB() => MemoryChecker.GetSizeInMB(peakSize);
    public string GetTotalSizeString() => MemoryChecker.GetSizeString(totalSize);
    public string GetPeakSizeString() => MemoryChecker.GetSizeString(peakSize);
}

/// <param name="findAll">Those that are loaded now.</param>
public sealed class ResourceCounter<T>(Func<IEnumerable<T>> findAll) : ResourceCounterBase where T : class
{
    public delegate bool Validator(T found);

    public void DoCount(Validator? validator = null)
    {
        // Without a validator the call yields null, and null != false keeps the object. ToList
        // runs the search once, so count and size describe the same set.
        var counted = findAll().Where(found => validator?.Invoke(found) != false).ToList();
        count = counted.Count;
        totalSize = counted.Sum(static found => (long)ObjectRefFinder.GetMemorySize(found));
        peakSize = Math.Max(peakSize, totalSize);
    }
}
