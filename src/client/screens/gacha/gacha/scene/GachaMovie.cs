/*
 * Plays one of two films over a backdrop when the sequence reaches its wait. Setup chooses the
 * film and starts to load it, and IsReady tells when loading is over. UpdateLogic notices the
 * film's own end and Skip cuts it short; both go through PlayComplete.
 */
using Ovrane.Playables;

namespace Tessary.Scene;

/// <summary>Plays the film of a rare draw while the presentation pauses.</summary>
public sealed class GachaMovie : Component
{
    const string groupName = "gacha_movie";
    const float BackFadeTime = 0.1f;

    /// <summary>Seconds in which a tap doesn't end it yet.</summary>
    const float skipInterval = 0.75f;

    static readonly string[] movieNames = ["ot_gacya_premium_01", "ot_gacya_premium_02"];

    [Authored] WaitTimeline waitTimeline;
    [Authored("tells the sequence that the film was skipped")] WaitTimeline skipTimeline;
    [Authored] UIMovieTexture movie;
    [Authored("behind the film")] Image bg;

    float playTime;

    public bool IsPlaying { get; private set; }

    public bool IsReady => !Controller.IsLoading;

    MovieController Controller => movie.Controller!;

    public void Initialize() => movie.InitializePreset();

    /// <param name="movieId">Negative for none.</param>
    public void Setup(int movieId)
    {
        bg.Owner.Active = false;
        // Without a film the trigger is set beforehand, as a tap would set it, so the sequence has
        // nothing to wait for here.
        waitTimeline.trigger = movieId < 0;
        waitTimeline.TriggerCallback = Play;
        if (movieId >= 0) Controller.PrepareLoadFromAssetBundle(groupName, movieNames[movieId]);
    }

    public void UpdateLogic()
    {
        if (!IsPlaying) return;
        playTime += Time.Delta;
        if (!Controller.IsPlaying) PlayComplete(skip: false);
    }

    public void Skip()
    {
        // A tap after 0.5 seconds is ignored, one after 0.75 ends the film.
        if (IsPlaying && playTime >= skipInterval) PlayComplete(skip: true);
    }

    public void Stop()
    {
        // The backdrop stays for another 0.1 seconds after the film has stopped.
        Tweens.After(BackFadeTime, () => bg.Owner.Active = false).OwnedBy(this);
        Controller.Stop();
        IsPlaying = false;
    }

    void Play()
    {
        bg.Owner.Active = true;
        bg.Color = bg.Color.WithAlpha(0);
        bg.FadeTo(1, BackFadeTime);
        GameSound.PlaySceneSe(GachaCutin.cutinSeId, allowLoop: true);
        Controller.Play();
        IsPlaying = true;
        playTime = 0;
    }

    void PlayComplete(bool skip)
    {
        Stop();
        // Has to be set before AfterCallback, so that the sequence finds the answer when it goes
        // on.
        skipTimeline.trigger = skip;
        waitTimeline.AfterCallback?.Invoke();
    }
}
