/*
 * Stacks short text lines that slide in, are pushed up by newer ones and fade out. The manager
 * takes a line from its pool or copies the template, resets it with Setup, scrolls the others and
 * then shows it. Each line runs its own slide, scroll and fade in OnUpdate, and when the fade ends
 * it hands itself back through ReturnFree. A line stays in activeLines while it fades, so the list
 * can hold more than MaxLines.
 */
namespace Tessary.Battle.UI;

/// <summary>Tells which passive skills of the operated unit took effect, a line each, the newest lowest.</summary>
public class PassiveLineManager : Component
{
    const int MaxLines = 3, NormalOffsetY = -300, WithTimerOffsetY = -350;
    const float ScrollDuration = 0.1f, SlideDuration = 0.16f;

    /// <summary>Seconds in which a line fades that is pushed out, and one whose time is over.</summary>
    const float FadeOutDuration = 0.35f, EvaporateDuration = 1;

    [Authored] PassiveLine template;

    readonly Queue<PassiveLine> pool = [];
    readonly List<PassiveLine> activeLines = [];

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<PassiveLine> Lines => activeLines;

    public void Setup(bool hasTimer) => Owner.Rect.SetY(hasTimer ? WithTimerOffsetY : NormalOffsetY);

    public void CreateLine(string text)
    {
        Owner.Active = true;
        if (!pool.TryDequeue(out var line)) line = SceneObject.Copy(template, Transform);
        // Has to come before Injection: it resets the moves and places that a pooled line still
        // has from its last use.
        line.Setup(this, text);
        Injection(line);
    }

    /// <summary>The older ones make room.</summary>
    void Injection(PassiveLine line)
    {
        foreach (var older in activeLines) older.ScrollUp(ScrollDuration);
        // Runs before the new line is added. With three lines, i starts at 0 and the oldest fades;
        // with five, the three oldest are told to, and those already fading take no notice.
        for (var i = activeLines.Count - MaxLines; i >= 0; i--) activeLines[i].FadeOut(FadeOutDuration);
        line.Show(SlideDuration);
        activeLines.Add(line);
    }

    public void ReturnFree(PassiveLine line)
    {
        pool.Enqueue(line);
        activeLines.Remove(line);
    }

    protected override void OnUpdate()
    {
        // Only starts the fade, and does nothing on later frames while it runs. The line leaves
        // the list in its own update, so the list is not changed during this loop.
        foreach (var line in activeLines)
            if (line.elapsed >= BattleConstants.PassiveLineDuration) line.FadeOut(EvaporateDuration);
    }
}

/// <summary>One line: it slides in from the side, moves up for newer ones, and fades.</summary>
public class PassiveLine : Component
{
    /// <summary>One of its three moves.</summary>
    struct Move(float seconds)
    {
        float passed;

        /// <summary>
        /// A default Move skips this initializer and is therefore at rest, which is how Setup
        /// clears all three.
        /// </summary>
        public bool IsRunning { get; private set; } = true;

        /// <returns>The share that is done.</returns>
        public float Step()
        {
            passed += Time.Delta;
            // A frame that overshoots the end yields exactly 1, so a move ends on its goal.
            IsRunning = passed < seconds;
            return IsRunning ? passed / seconds : 1;
        }

        public void Restart()
        {
            passed = 0;
            IsRunning = true;
        }
    }

    const float LineHeight = 32;

    /// <summary>How far a line steps aside when it has to move up twice in a row.</summary>
    const float HorzIndent = 24;

    [Authored] Label text;
    [Authored] CanvasGroup group;

    PassiveLineManager manager;
    Move show, scroll, fadeOut;
    Vector2 currentPos, startPos, goalPos;
    int scrollCount;

    /// <summary>Seconds since it came.</summary>
    public float elapsed { get; private set; }

    public bool isFade => fadeOut.IsRunning;

    public void Setup(PassiveLineManager owner, string message)
    {
        manager = owner;
        group.Alpha = 1;
        Owner.Active = true;
        text.SetFitted(HudUtil.OneLine(message));
        var width = Owner.Rect.Width;
        startPos = new Vector2(width / 2, 0);
        goalPos = new Vector2(-width / 2, 0);
        show = default;
        scroll = default;
        fadeOut = default;
        scrollCount = 0;
        elapsed = 0;
        Owner.Rect.AnchoredPosition = currentPos = new Vector2(2 * width, 0);
    }

    public void Show(float duration)
    {
        if (!show.IsRunning) show = new Move(duration);
    }

    public void ScrollUp(float duration)
    {
        // A scroll that is under way is not redirected; the request is counted, and UpdateScroll
        // carries it out afterwards.
        if (scroll.IsRunning) scrollCount++;
        else
        {
            scroll = new Move(duration);
            goalPos.Y += LineHeight;
        }
    }

    public void FadeOut(float duration)
    {
        if (!isFade) fadeOut = new Move(duration);
    }

    protected override void OnUpdate()
    {
        elapsed += Time.Delta;
        if (show.IsRunning)
        {
            currentPos.X = Easing.OutQuad(startPos.X, goalPos.X, show.Step());
            // From here on the line rests at its goal, and a later scroll must not start from the
            // side again.
            if (!show.IsRunning) startPos.X = goalPos.X;
        }
        if (scroll.IsRunning) UpdateScroll();
        Owner.Rect.AnchoredPosition = currentPos;

        if (!isFade) return;
        group.Alpha = 1 - fadeOut.Step();
        // Asked again because the step above may have ended the fade; only then is the line
        // switched off and returned, once.
        if (isFade) return;
        Owner.Active = false;
        manager.ReturnFree(this);
    }

    void UpdateScroll()
    {
        var share = scroll.Step();
        currentPos.Y = Easing.OutQuad(startPos.Y, goalPos.Y, share);
        // While the line still slides in, that move alone sets X.
        if (!show.IsRunning) currentPos.X = Easing.OutQuad(startPos.X, goalPos.X, share);
        if (scroll.IsRunning) return;
        // During the slide only Y is taken over, since the slide still needs its own starting X.
        startPos = show.IsRunning ? startPos with { Y = goalPos.Y } : goalPos;
        if (scrollCount == 0) return;
        scrollCount--;
        // A counted scroll also steps aside: from a goal of (-100, 32) the line goes on to (-76,
        // 64).
        goalPos += new Vector2(HorzIndent, LineHeight);
        scroll.Restart();
    }
}
