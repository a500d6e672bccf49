namespace Tessary.Battle.UI;

/// <summary>The clock of a time limit: minutes, seconds and hundredths. It turns yellow, then blinks red.</summary>
public class TimerUI : Component, ITimerDisplay
{
    const string TimerShowAnimName = "TerrainFx_Timer_Show", TimerMoveAnimName = "TerrainFx_Timer_Move";
    const float WarningTime = 30, AlertTime = 10, BlinkPeriod = 0.5f;

    /// <summary>Seconds of its move that play when it is to be in its place at once.</summary>
    const float LastOfMove = 0.1f;

    [Authored] UIRect root;
    [Authored("beside the digits")] Label label;
    [Authored("two each for minutes, seconds and hundredths")] public ChangeSpriteImage[] figures = [];
    [Authored] ClipPlayer anim;
    [Authored] public Color NormalColor = new Color32(93, 222, 237);
    [Authored] public Color WarningColor = new Color32(253, 250, 0), AlertColor = new Color32(247, 0, 0);

    bool isDown = true;
    float blinkTime;

    public float duration { get; private set; } = 300;

    /// <summary>The seconds that it shows.</summary>
    public double elapsed { get; private set; }

    public void Setup(float startTime, float duration, bool isDown)
    {
        elapsed = Math.Max(startTime, 0);
        this.duration = duration;
        this.isDown = isDown;
        ApplyTime();
    }

    public void SetTime(float seconds)
    {
        if (seconds <= AlertTime) blinkTime += Math.Max((float)elapsed - seconds, 0);
        elapsed = seconds;
        ApplyTime();
    }

    public void ExtendTime(float seconds)
    {
        duration += seconds;
        if (isDown) elapsed += seconds;
        ApplyTime();
    }

    void ApplyTime()
    {
        var (minutes, rest) = Math.DivRem((int)MathF.Ceiling((float)elapsed * 100), 6000);
        ReadOnlySpan<int> digits = [Math.Min(minutes / 10, 9), minutes % 10, rest / 1000, rest / 100 % 10,
            rest / 10 % 10, rest % 10];
        for (var i = 0; i < digits.Length; i++) figures[i].SetImageSprite(digits[i]);
        if (!isDown) return;

        var isRed = elapsed <= AlertTime && (elapsed == 0 || blinkTime % BlinkPeriod < BlinkPeriod / 2);
        label.Color = isRed ? AlertColor : elapsed <= WarningTime ? WarningColor : NormalColor;
        foreach (var figure in figures) figure.SetImageColor(label.Color);
    }

    public void Show()
    {
        root.SetShown(true);
        anim.Replay(TimerShowAnimName);
    }

    public void PauseShowAnim(bool pause) => anim[TimerShowAnimName].Speed = pause ? 0 : 1;

    /// <summary>A move that has begun goes on, or the clock would stay in the middle of the fight.</summary>
    public void StopShow()
    {
        anim.Stop(TimerShowAnimName);
        var group = root.Owner.Get<CanvasGroup>();
        group.IfExists?.Alpha = 1;
    }

    /// <summary>From the middle of the screen to its place.</summary>
    public void Move() => anim.Replay(TimerMoveAnimName);

    public void ShowFinally()
    {
        root.SetShown(true);
        Move();
        anim[TimerMoveAnimName].Time = anim[TimerMoveAnimName].Length - LastOfMove;
    }

    public void Hide() => root.SetShown(false);

    public bool IsShowing() => anim.IsPlaying;

    public void SetParent(Transform parent) => root.SetParent(parent);

    public void SetPosition(float x, float y) => root.AnchoredPosition = new Vector2(x, y);

    /// <summary>What is moved when the clock is lent to another panel.</summary>
    public UIRect GetParent() => root;
}
