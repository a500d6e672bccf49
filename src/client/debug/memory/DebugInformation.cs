using System.Globalization;
using Vantrel;
using static Tessary.Common.Debugging.MemoryChecker;

namespace Tessary.Common.Debugging;

/// <summary>The frame rate and how the managed heap fills and empties, as a text for an overlay.</summary>
public sealed class DebugInformation
{
    const float updateInterval = 0.5f, AllocInterval = 0.3f, Million = 1e6f;

    int fpsFrame, lastCollectNum;
    float fpsAccume, updateTimeLeft, lastCollect, delta, lastDeltaTime, lastAllocSet = -9999;
    long allocRate, lastAllocMemory, allocMem, collectAlloc, peakAlloc;
    string fpsText = "";

    /// <summary>Once a frame while it is shown.</summary>
    public string OnDrawGUI()
    {
        var (seconds, now) = (Math.Max(Time.UnscaledDelta, 1e-6f), (float)Time.Real);
        (fpsAccume, fpsFrame) = (fpsAccume + 1 / seconds, fpsFrame + 1);
        if ((updateTimeLeft -= seconds) < 0)
        {
            fpsText = string.Create(CultureInfo.InvariantCulture, $"{fpsAccume / fpsFrame:0.0} fps");
            (fpsAccume, fpsFrame, updateTimeLeft) = (0, 0, updateInterval);
        }
        if (GC.CollectionCount(0) != lastCollectNum)
            (lastCollectNum, delta, lastCollect, lastDeltaTime, collectAlloc) =
                (GC.CollectionCount(0), now - lastCollect, now, seconds, allocMem);
        allocMem = GC.GetTotalMemory(false);
        peakAlloc = Math.Max(peakAlloc, allocMem);
        if (now - lastAllocSet > AllocInterval)
        {
            if (allocMem >= lastAllocMemory) allocRate = allocMem - lastAllocMemory;
            (lastAllocMemory, lastAllocSet) = (allocMem, now);
        }
        return string.Create(CultureInfo.InvariantCulture, $"""
            {fpsText}
            Currently allocated  {allocMem / Million:0}mb
            Peak allocated  {peakAlloc / Million:0}mb
              (last collect {collectAlloc / Million:0} mb)
            Allocation rate  {allocRate / Million:0.0}mb
            Collection frequency  {delta:0.00}s
            Last collect delta  {lastDeltaTime:0.000}s ({(lastDeltaTime > 0 ? 1 / lastDeltaTime : 0):0.0} fps)
            """);
    }
}

/// <summary>The frame rate and the memory checker's figures, as a text for an overlay.</summary>
public sealed class DebugInformationEx
{
    const float updateInterval = 1, updateMemoryInterval = 0.5f;

    int frameCount;
    float elapsed, memoryElapsed = updateMemoryInterval;
    string fpsText = "", memoryText = "";

    /// <summary>Once a frame while it is shown.</summary>
    public string OnDrawGUI()
    {
        frameCount++;
        if ((elapsed += Time.UnscaledDelta) > updateInterval) UpdateInfo();
        if ((memoryElapsed += Time.UnscaledDelta) > updateMemoryInterval) UpdateMemoryInfo();
        return $"{fpsText}\n{memoryText}";
    }

    public void UpdateInfo()
    {
        fpsText = string.Create(CultureInfo.InvariantCulture, $"fps {frameCount / elapsed:0.0}");
        (frameCount, elapsed) = (0, 0);
    }

    public void UpdateMemoryInfo()
    {
        var memory = Instance;
        memory.SampleDisparsedAll();
        memoryElapsed = 0;
        memoryText = $"""
            Native {GetPairString(memory.GetNativeMemorySize(), memory.GetPeakNativeMemorySize(), " / ")}
            Managed {GetPairString(memory.GetManagedMemorySize(), memory.GetPeakManagedMemorySize(), " / ")}
            Texture {Sizes(memory.textureCounter)}   RenderTexture {Sizes(memory.renderTextureCounter)}
            AudioClip {Counted(memory.audioClipCounter)}   Movie {Sizes(memory.videoClipCounter)}
            AssetBundle {Counted(memory.assetBundleCounter)}
            Effect {Sizes(memory.effectInfo)} :Tex {memory.effectInfo.GetTextureSizeString()}
            """;
    }

    static string Sizes(ResourceCounterBase counter) =>
        $"{counter.GetTotalSizeString()} / {counter.GetPeakSizeString()}";

    static string Counted(ResourceCounterBase counter) => $"{counter.count} / {counter.GetTotalSizeString()}";
}
