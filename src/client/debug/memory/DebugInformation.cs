/*
 * Draws two kinds of debug box over the screen: one for the frame rate and the managed heap, the
 * other for the frame rate and MemoryChecker's figures. TakeTap switches a box on and off. Each
 * update runs the subclass's OnDrawGUI, which gathers figures, sets the column texts and calls
 * Arrange; the base class then copies fpsText to the head and shows the columns only while
 * showMemory is set. Texts are rebuilt at intervals or from running sums, so a subclass keeps its
 * state between frames.
 */
using static Tessary.Common.Debugging.MemoryChecker;

namespace Tessary.Common.Debugging;

/// <summary>A box of figures at the top of the screen. A tap on its unseen strip there brings and takes it.</summary>
public abstract class DebugOverlay : Component
{
    [Authored("the frame rate")] protected Label head;
    [Authored("the two columns below it")] protected Label left, right;

    protected string fpsText = "";
    bool show;

    public abstract bool showMemory { get; set; }

    /// <summary>Its width and height, as shares of the screen's.</summary>
    protected abstract Vector2 Strip { get; }

    /// <summary>Of the whole screen, in the canvas's units.</summary>
    protected Vector2 ScreenSize => Owner.Parent!.Rect.Rect.Size;

    /// <param name="place">From the top left corner, in shares of the screen.</param>
    /// <returns>The tap was on its strip.</returns>
    public bool TakeTap(Vector2 place)
    {
        // The edges count as inside. With a strip of 0.125 by 0.018, a tap at (0.1, 0.01) toggles
        // the box, and one at (0.2, 0.01) returns false and changes nothing.
        if (place.X > Strip.X || place.Y > Strip.Y) return false;
        Owner.Active = show = !show;
        return true;
    }

    /// <summary>
    /// Clears show along with the activity, so the next tap on the strip opens the box rather than
    /// closing it.
    /// </summary>
    public void Hide() => Owner.Active = show = false;

    /// <summary>Once a frame while it is shown.</summary>
    public abstract void OnDrawGUI();

    protected override void OnUpdate()
    {
        OnDrawGUI();
        head.Text = fpsText;
        left.Owner.Active = right.Owner.Active = showMemory;
    }

    /// <summary>The columns begin below the head, and the box ends with them.</summary>
    protected void Arrange(float width, float headSize, float textSize, float rightX)
    {
        // Font sizes come first because the preferred heights depend on them. Only the left
        // column's height goes into the box, so the right one should have no more lines than the
        // left.
        head.FontSize = headSize;
        left.FontSize = textSize;
        right.FontSize = textSize;
        var top = head.PreferredHeight;
        left.Owner.Rect.AnchoredPosition = head.Owner.Rect.AnchoredPosition with { Y = -top };
        right.Owner.Rect.AnchoredPosition = new Vector2(rightX, -top);
        Owner.Rect.SizeDelta = new Vector2(width, top + (showMemory ? left.PreferredHeight : 0));
    }
}

/// <summary>The frame rate, and how the managed heap fills and empties.</summary>
public sealed class DebugInformation : DebugOverlay
{
    const float updateInterval = 0.5f, AllocInterval = 0.3f, Million = 1e6f, LineShare = 0.03f, WidthShare = 0.6f;

    /// <summary>
    /// Each caption stands beside a line of the right-hand text in WatchHeap; the empty third one
    /// pairs with the last collect figure. Add or move lines in both together.
    /// </summary>
    const string Captions = """
        Currently allocated
        Peak allocated

        Allocation rate
        Collection frequency
        Last collect delta
        """;

    int fpsFrame, lastCollectNum;
    /// <summary>
    /// The far-off start of lastAllocSet makes the first allocation reading due at once.
    /// </summary>
    float fpsAccume, updateTimeLeft, lastCollect, delta, lastDeltaTime, lastAllocSet = -9999;
    long allocRate, lastAllocMemory, allocMem, collectAlloc, peakAlloc;

    public override bool showMemory { get; set; }

    protected override Vector2 Strip => new(1, LineShare);

    public override void OnDrawGUI()
    {
        // The floor keeps a frame of length zero from causing a division by zero.
        var seconds = Math.Max(Time.UnscaledDelta, 1e-6f);
        fpsAccume += 1 / seconds;
        fpsFrame++;
        if ((updateTimeLeft -= seconds) < 0)
        {
            // This is the mean of the frames' own rates: frames of 0.01 s and 0.04 s give (100 +
            // 25) / 2 = 62.5 fps. updateTimeLeft starts at 0, so the first frame already fills the
            // text.
            fpsText = string.Create(CultureInfo.InvariantCulture, $"{fpsAccume / fpsFrame:0.0} fps");
            fpsAccume = 0;
            fpsFrame = 0;
            updateTimeLeft = updateInterval;
        }
        if (showMemory) WatchHeap(seconds, (float)Time.Real);
        var width = ScreenSize.X * WidthShare;
        // A screen 1080 high gives (int)32.4 = 32 for the head and 32 / 2 = 16 for the columns.
        var line = (int)(ScreenSize.Y * LineShare);
        Arrange(width, line, line / 2, width / 2);
    }

    void WatchHeap(float seconds, float now)
    {
        // A collection is noticed by the count having moved since the last look, so several within
        // one frame pass as one. allocMem still holds the previous reading here, the heap as it
        // was before the collection; reading it anew first would lose that figure.
        if (GC.CollectionCount(0) != lastCollectNum)
        {
            lastCollectNum = GC.CollectionCount(0);
            delta = now - lastCollect;
            lastCollect = now;
            lastDeltaTime = seconds;
            collectAlloc = allocMem;
        }
        allocMem = GC.GetTotalMemory(false);
        peakAlloc = Math.Max(peakAlloc, allocMem);
        if (now - lastAllocSet > AllocInterval)
        {
            // The rate is the growth between two readings, not divided by time: 50 MB and then 53
            // MB show 3.0mb. When the heap has shrunk, the former rate stays.
            if (allocMem >= lastAllocMemory) allocRate = allocMem - lastAllocMemory;
            lastAllocMemory = allocMem;
            lastAllocSet = now;
        }
        left.Text = Captions;
        right.Text = string.Create(CultureInfo.InvariantCulture, $"""
            {allocMem / Million:0}mb
            {peakAlloc / Million:0}mb
            (last collect {collectAlloc / Million:0} mb)
            {allocRate / Million:0.0}mb
            {delta:0.00}s
            {lastDeltaTime:0.000}s ({(lastDeltaTime > 0 ? 1 / lastDeltaTime : 0):0.0} fps)
            """);
    }
}

/// <summary>The frame rate and the memory checker's figures.</summary>
public sealed class DebugInformationEx : DebugOverlay
{
    const float updateInterval = 1, updateMemoryInterval = 0.5f, LineShare = 0.018f, RightShare = 0.46f;
    const float Margins = 16, Leading = 3;

    int frameCount;
    /// <summary>
    /// With memoryElapsed starting at the full interval, the first frame that takes any time
    /// samples memory, so the columns don't stay empty for half a second.
    /// </summary>
    float elapsed, memoryElapsed = updateMemoryInterval;
    string memoryTextLeft = "", memoryTextRight = "";

    public override bool showMemory { get; set; } = true;

    protected override Vector2 Strip => new(0.125f, LineShare);

    public override void OnDrawGUI()
    {
        frameCount++;
        if ((elapsed += Time.UnscaledDelta) > updateInterval) UpdateInfo();
        if (showMemory && (memoryElapsed += Time.UnscaledDelta) > updateMemoryInterval) UpdateMemoryInfo();
        left.Text = memoryTextLeft;
        right.Text = memoryTextRight;
        // A screen 1080 high gives (int)19.44 - 3 = 16.
        var size = (int)(ScreenSize.Y * LineShare) - Leading;
        Arrange(ScreenSize.X - Margins, size, size, ScreenSize.X * RightShare);
    }

    public void UpdateInfo()
    {
        // Frames over the time they took: 60 frames in 1.2 s give 50.0. elapsed must be above
        // zero, which the check in OnDrawGUI ensures, and both are reset together so that they
        // cover the same frames.
        fpsText = string.Create(CultureInfo.InvariantCulture, $"fps {frameCount / elapsed:0.0}");
        frameCount = 0;
        elapsed = 0;
    }

    public void UpdateMemoryInfo()
    {
        var memory = Instance;
        // Only the heap figures are taken anew here. The counters show what the checker's other
        // sampling methods last left in them, and zeros before that.
        memory.SampleDisparsedAll();
        memoryElapsed = 0;
        memoryTextLeft = $"""
            Native {GetPairString(memory.GetNativeMemorySize(), memory.GetPeakNativeMemorySize(), " / ")}
            Texture {Sizes(memory.textureCounter)}
            AudioClip {Counted(memory.audioClipCounter)}
            AssetBundle {Counted(memory.assetBundleCounter)}
            """;
        memoryTextRight = $"""
            Managed {GetPairString(memory.GetManagedMemorySize(), memory.GetPeakManagedMemorySize(), " / ")}
            RenderTexture {Sizes(memory.renderTextureCounter)}
            Movie {Sizes(memory.videoClipCounter)}
            Effect {Sizes(memory.effectInfo)} :Tex {memory.effectInfo.GetTextureSizeString()}
            """;
    }

    static string Sizes(ResourceCounterBase counter) =>
        $"{counter.GetTotalSizeString()} / {counter.GetPeakSizeString()}";

    static string Counted(ResourceCounterBase counter) => $"{counter.count} / {counter.GetTotalSizeString()}";
}
