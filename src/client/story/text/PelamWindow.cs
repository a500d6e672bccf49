using System.Text;
using System.Text.RegularExpressions;

namespace Ovrane.Pelam;

/// <summary>
/// Shows a message a character or a line at a time. Beside colours and sizes a message may hold &lt;speed=FRAMES&gt; …
/// &lt;/speed&gt; and &lt;wait=SECONDS&gt;. One that is too long for its place is shown smaller.
/// </summary>
public partial class PelamWindow : Component
{
    public const float DefaultFeedCount = PelamConstants.HalfFPS;

    /// <summary>Texts are this much larger than scenarios say.</summary>
    protected const float SizeFactor = 1.3f;

    const float ShrinkStep = 0.92f, SmallestScale = 0.1f;

    /// <summary>Splits a text so that every other piece stood in brackets. A bracket alone is text.</summary>
    [GeneratedRegex("<([^<>]*)>")]
    private static partial Regex Tags { get; }

    [GeneratedRegex(@"\d+\.?\d*")]
    private static partial Regex Number { get; }

    [Authored("of a fixed size")] protected Label messageText;

    /// <summary>Seconds a step: now, and as the command has set it.</summary>
    protected float feedCount = DefaultFeedCount, initFeedCount = DefaultFeedCount;

    /// <summary>In which each character fades in.</summary>
    protected float fadeTime;

    /// <summary>By the number of characters before the tag.</summary>
    readonly Dictionary<int, float> speedTagDataMap = [], waitTagDataMap = [];

    PelamScenarioProgress scenarioProgress = new();
    string dispMessage = "";
    float frameCount, waitSec;
    int displayCount;

    /// <summary>The whole message is shown.</summary>
    public bool IsFeedText { get; private set; } = true;

    public int DispMessageLength => dispMessage.Length;

    public virtual void Initialize(PelamScenarioProgress progress) => scenarioProgress = progress;

    /// <summary>For use without a story.</summary>
    public void InitSimple() => Initialize(new());

    /// <param name="count">Frames a character.</param>
    public void SetFeedCount(int count) => feedCount = PelamUtility.FrameCountToSec(count, 0);

    public virtual void SetMessage(string? message)
    {
        ClearFadeParam();
        messageText.Text = ReadTags(message ?? "");
        messageText.VisibleLimit = displayCount = 0;
        FitText();
        IsFeedText = dispMessage == "";
        waitSec = 0;
        SpeedTagProcess();
        frameCount = feedCount;
    }

    /// <summary>A frame of feeding by characters.</summary>
    public virtual void OnEntry()
    {
        if (IsStepDue()) Reveal(displayCount + 1);
    }

    /// <summary>A frame of feeding by lines.</summary>
    public virtual void OnEntryLine()
    {
        if (IsStepDue())
            Reveal(dispMessage.IndexOf('\n', displayCount) is >= 0 and var end ? end + 1 : dispMessage.Length);
    }

    public virtual void AllOnEntry()
    {
        messageText.VisibleLimit = displayCount = dispMessage.Length;
        IsFeedText = true;
        ClearFadeParam();
        messageText.MarkVertices();
    }

    public void MessageClear()
    {
        messageText.Text = "";
        feedCount = DefaultFeedCount;
        initFeedCount = DefaultFeedCount;
        IsFeedText = true;
    }

    bool IsStepDue()
    {
        if (scenarioProgress.Forward) AllOnEntry();
        if (IsFeedText || waitSec > 0 && (waitSec -= Time.Delta) > 0) return false;
        if ((frameCount += Time.Delta) < feedCount) return false;
        frameCount = 0;
        return true;
    }

    void Reveal(int count)
    {
        var first = displayCount;
        displayCount = count;
        SpeedTagProcess();
        messageText.VisibleLimit = count;
        SetFadeParam(fadeTime, first, count, show: true);
        IsFeedText = count >= dispMessage.Length;
    }

    void SpeedTagProcess()
    {
        if (waitTagDataMap.TryGetValue(displayCount, out var wait)) waitSec = wait;
        if (speedTagDataMap.TryGetValue(displayCount, out var speed)) feedCount = speed;
    }

    /// <returns>What is left for the label.</returns>
    string ReadTags(string message)
    {
        speedTagDataMap.Clear();
        waitTagDataMap.Clear();
        var allMsg = new StringBuilder();
        var plain = new StringBuilder();
        foreach (var (index, piece) in Tags.Split(message).Index())
        {
            var isTag = index % 2 == 1;
            if (isTag && ReadTag(piece, plain.Length, allMsg)) continue;
            allMsg.Append(piece);
            plain.Append(piece);
        }
        dispMessage = plain.ToString();
        return allMsg.ToString();
    }

    /// <summary>A tag is known by how it begins; others are text.</summary>
    bool ReadTag(string tag, int place, StringBuilder label)
    {
        if (Begins("size=") && int.TryParse(tag.AsSpan("size=".Length), NumberStyles.None, null, out var points))
            label.Append(CultureInfo.InvariantCulture, $"<size={points * SizeFactor:0.#}>");
        else if (Begins("color=") || Begins("/color") || Begins("size=") || Begins("/size"))
            label.Append('<').Append(tag).Append('>');
        else if (Begins("speed="))
        {
            if (FirstNumber() is { } count) speedTagDataMap[place] = PelamUtility.FrameCountToSec((int)count, 0);
        }
        else if (Begins("/speed")) speedTagDataMap[place] = initFeedCount;
        else if (Begins("wait="))
            waitTagDataMap[place] = waitTagDataMap.GetValueOrDefault(place) + (FirstNumber() ?? 0);
        else return false;
        return true;

        bool Begins(string name) => tag.StartsWith(name, StringComparison.Ordinal);

        float? FirstNumber() => Number.Match(tag) is { Success: true, Value: var digits }
            ? float.Parse(digits, CultureInfo.InvariantCulture)
            : null;
    }

    /// <summary>The label grows by as much as it is scaled down, so that it fills the same place.</summary>
    void FitText()
    {
        var messageRect = messageText.Owner.Rect;
        var room = messageRect.SizeDelta * messageRect.LocalScale.X;
        for (var scale = 1f; scale > SmallestScale; scale *= ShrinkStep)
        {
            messageRect.SizeDelta = room / scale;
            messageRect.LocalScale = new Vector3(scale);
            if (messageText.PreferredHeight <= messageRect.Height) return;
        }
    }
}
