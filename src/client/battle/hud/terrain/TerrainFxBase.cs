/*
 * Runs one terrain announcement from Show to Finish. Show clears the flags left by the last run,
 * starts the clip and parks the timer hidden under this object. ShowMisc then brings the timer
 * out, and OnHideStart moves it to the panel that stays. Finish raises IsFinished, which
 * UITerrainFx polls to end its own sequence. Derived kinds override these steps to add their
 * figures, and the timer is reached through Timer, which is null when there is no time limit.
 */
using Tessary.Battle.UI;

namespace Tessary.Battle;

/// <summary>
/// Draws the announcement of a terrain. The clip on its object calls what is to show, and then <see cref="Finish"/>. By
/// itself it shows only the timer.
/// </summary>
public class TerrainFxBase : Component
{
    /// <summary>Of the title, the background and the markers.</summary>
    public const string Anim1Name = "anim1", Anim2Name = "anim2", Anim3Name = "anim3";

    const int TimerPositionY = 30;

    [Authored(Optional = true)] protected ClipPlayer? animation;
    [Authored("the first plays at the start", Optional = true)] public int[] seIds = [];
    [Authored(Optional = true)] public TimerUI? TimerUI;

    /// <summary>The party carries something against the terrain: no markers, no timer.</summary>
    public bool hasInvalid;

    public bool UseTimer;
    public Action? hideCallback;

    /// <summary>
    /// True once the timer step has been reached, with or without a timer. SkipToFinish and
    /// OnHideStart do nothing to the timer before that.
    /// </summary>
    protected bool showMisc;

    bool showTimer, fadeSkeletal;
    float fadeElapsed, fadeDuration;

    public bool IsFinished { get; set; }

    /// <summary>None without a time limit.</summary>
    TimerUI? Timer => UseTimer && TimerUI != null ? TimerUI : null;

    public virtual void Setup() { }

    /// <summary>Something stays on the screen after the announcement.</summary>
    public virtual bool ShouldBeKeepShow() => UseTimer;

    public virtual void Show()
    {
        showMisc = showTimer = fadeSkeletal = IsFinished = false;
        Owner.Active = true;
        // An earlier FadeSkeletal leaves the figures at alpha 0, so they must be made opaque
        // again.
        ApplySkeletalAlpha(1);
        AutoStop();
        if (animation != null)
        {
            animation.Stop();
            // A pause works by setting the clip's speed to 0, which would otherwise carry over
            // into this run.
            SetClipSpeed(1);
            animation.Play();
        }
        // Only the first sound is played here; an empty list plays none.
        if (seIds is [var sound, ..]) BattleUtils.PlaySe(sound, false, 1, 1);
        if (Timer is not { Exists: true } timer) return;
        timer.SetParent(Transform);
        timer.SetPosition(0, TimerPositionY);
        timer.Hide();
    }

    public virtual void Reset()
    {
        // Goes to the field and not to Timer, so the clock is hidden even when UseTimer is off.
        TimerUI.IfExists?.Hide();
        showTimer = false;
    }

    public virtual void Pause(bool pause)
    {
        PauseMain(pause);
        if (!hasInvalid && Timer is { Exists: true } timer) timer.PauseShowAnim(pause);
    }

    public virtual void ChangeOperationUnit(BattleUnit unit) { }

    public virtual void PauseMain(bool pause) => SetClipSpeed(pause ? 0 : 1);

    public virtual void ShowMisc()
    {
        if (!hasInvalid) ShowTimer();
    }

    public virtual void SkipToFinish()
    {
        if (showMisc && Timer is { Exists: true } timer) timer.StopShow();
    }

    public virtual void Finish()
    {
        IsFinished = true;
        Owner.Active = false;
    }

    public virtual void AutoStop() { }

    public virtual void ApplySkeletalAlpha(float alpha) { }

    /// <param name="value">Seconds that an item adds to the time limit.</param>
    /// <returns>What the item's popup says.</returns>
    public virtual string? SetEffectParam(int value)
    {
        // The timer has to be on the screen before it can be extended, so an item that comes
        // before ShowMisc brings it out. StopShow then ends its showing before ExtendTime adds the
        // seconds.
        if (!showTimer) ShowTimer();
        showMisc = true;
        if (Timer is not { Exists: true } timer) return null;
        timer.StopShow();
        timer.ExtendTime(value);
        return null;
    }

    /// <summary>What stays moves into the group.</summary>
    public virtual void OnHideStart(Transform panelGroup)
    {
        if (!showMisc || hasInvalid || Timer is not { Exists: true } timer) return;
        timer.SetParent(panelGroup);
        timer.Move();
    }

    /// <summary>As it stands after the announcement.</summary>
    public virtual void ShowFinally(Transform panelGroup)
    {
        if (hasInvalid || Timer is not { Exists: true } timer) return;
        showTimer = true;
        timer.SetParent(panelGroup);
        timer.ShowFinally();
    }

    public void FadeSkeletal(float duration)
    {
        fadeSkeletal = true;
        fadeElapsed = 0;
        fadeDuration = duration;
    }

    public void EventStartHide() => hideCallback?.Invoke();

    protected override void OnUpdate()
    {
        if (!fadeSkeletal) return;
        // With a duration of 0.67, an elapsed 0.335 gives alpha 0.5. Once the duration is reached
        // the flag drops and alpha is set to exactly 0, so a duration of 0 is never divided by.
        fadeSkeletal = (fadeElapsed += Time.Delta) < fadeDuration;
        ApplySkeletalAlpha(fadeSkeletal ? 1 - fadeElapsed / fadeDuration : 0);
    }

    protected void StopAnim()
    {
        // Keeps Finish from running twice for one announcement.
        if (IsFinished) return;
        animation.IfExists?.Stop();
        Finish();
    }

    protected static void ShowSkeletal(SkeletalAnimationController figure, string animName, bool startAtLoop = false)
    {
        figure.Owner.Active = true;
        figure.StartAtLoopStart = startAtLoop;
        figure.Play(animName, false);
        figure.Resume();
    }

    protected static void HideSkeletal(SkeletalAnimationController figure)
    {
        figure.ForceStop(0);
        figure.Owner.Active = false;
    }

    void ShowTimer()
    {
        // Set before the timer is looked up, so a terrain without a time limit also counts as
        // having reached this step.
        showMisc = true;
        if (Timer is not { Exists: true } timer) return;
        showTimer = true;
        timer.Show();
    }

    void SetClipSpeed(float speed)
    {
        if (animation != null && animation.DefaultClip != null) animation[animation.DefaultClip.Name].Speed = speed;
    }
}
