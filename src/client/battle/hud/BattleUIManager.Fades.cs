/*
 * Fades the battle in and out with three covers: one between waves, one over everything and the
 * wipe. StartFader sets the type and duration and draws the first step; UpdateFade must then be
 * fed the time that passes, in the duration's unit, until the type returns to None. A new fade
 * takes over these shared fields, so the one before it stops where it was. The bars of an entrance
 * are apart from this and run on a clip player.
 */
namespace Tessary.Battle.UI;

// One fade runs at a time. Those named "In" uncover the battle.
public sealed partial class BattleUIManager
{
    /// <summary>
    /// Half stands for waveFade, Full for fader and Wipe for fade.
    /// </summary>
    public enum FaderType
    {
        None = 0,
        HalfFadeIn = 1,
        HalfFadeOut = 2,
        FullFadeIn = 3,
        FullFadeOut = 4,
        WipeIn = 5,
        WipeOut = 6,
    }

    const string CinescoShowAnim = "fader_show_cinesco", ArenaCinescoShowAnim = "fader_show_cinesco_arena";
    const string CinescoFadeAnim = "fader_open_cinesco", ArenaCinescoFadeAnim = "fader_open_cinesco_arena";

    [Authored("the wipe")] FadeImage fade;
    [Authored("covers the field between two waves")] CanvasGroup waveFade;
    [Authored("covers everything; has an image")] public CanvasGroup fader;
    [Authored("the bars above and below an entrance")] CanvasGroup cinesco;
    [Authored("moves those")] ClipPlayer faderAnim;

    FaderType faderType;
    float fadeDuration, fadeElapsed;
    bool showCinesco;

    public bool IsFaderBusy() => faderType != FaderType.None;

    public void FadeIn(float duration) => StartFader(FaderType.FullFadeIn, duration);

    public void FadeOut(float duration) => StartFader(FaderType.FullFadeOut, duration);

    public void WaveChangeFadeIn(float duration) => StartFader(FaderType.HalfFadeIn, duration);

    public void WaveChangeFadeOut(float duration) => StartFader(FaderType.HalfFadeOut, duration);

    public void StartWipeOut(float duration)
    {
        // UpdateFade never activates the wipe's image, so it has to be done here.
        fade.Owner.Active = true;
        fade.Color = Color.Black;
        fade.HorzReverse = true;
        fade.ChangeMaskTexture(0);
        StartFader(FaderType.WipeOut, duration);
    }

    public void StartWipeIn(float duration)
    {
        fade.HorzReverse = false;
        StartFader(FaderType.WipeIn, duration);
    }

    /// <summary>Summons fade through white.</summary>
    public void ShowSummonFader(bool show, float duration)
    {
        // The white outlasts the fade. ResetSummonFader has to put black back, or the next full
        // fade would be white too.
        fader.Get<Image>()!.Color = Color.White;
        StartFader(show ? FaderType.FullFadeOut : FaderType.FullFadeIn, duration);
    }

    public void ResetSummonFader()
    {
        // Only a fade on this cover is broken off; a wipe or a wave's fade may go on.
        if (faderType is FaderType.FullFadeIn or FaderType.FullFadeOut) faderType = FaderType.None;
        fader.Owner.Active = false;
        fader.Get<Image>()!.Color = Color.Black;
    }

    public void HideWaveFade() => waveFade.SetShown(false);

    public void HideFade()
    {
        fade.Owner.Active = false;
        fade.Range = 0;
    }

    /// <param name="duration">0 ends it within this call.</param>
    public void StartFader(FaderType type, float duration)
    {
        faderType = type;
        fadeDuration = duration;
        fadeElapsed = 0;
        // Without this the cover would keep its old state until the next update.
        UpdateFade(0);
    }

    void UpdateFade(float delta)
    {
        fadeElapsed += delta;
        // With a duration of 20 and 5 elapsed, progress is 0.25: the cover is 0.75 when uncovering
        // and 0.25 when covering. A duration of 0 counts as done and avoids the division.
        var progress = fadeDuration > 0 ? Math.Min(fadeElapsed / fadeDuration, 1) : 1;
        var uncovers = faderType is FaderType.HalfFadeIn or FaderType.FullFadeIn or FaderType.WipeIn;
        var cover = uncovers ? 1 - progress : progress;
        // A finished uncovering switches its cover off, while a finished covering stays on to keep
        // the battle hidden.
        var isShown = !uncovers || progress < 1;
        switch (faderType)
        {
            case FaderType.HalfFadeIn or FaderType.HalfFadeOut:
                waveFade.Alpha = cover;
                waveFade.Owner.Active = isShown;
                break;
            case FaderType.FullFadeIn or FaderType.FullFadeOut:
                fader.Alpha = cover;
                fader.Owner.Active = isShown;
                break;
            case FaderType.WipeIn or FaderType.WipeOut:
                fade.Range = cover;
                // An inactive image stays inactive, so a wipe in without a wipe out before it
                // shows nothing.
                fade.Owner.Active = isShown && fade.Owner.Active;
                break;
        }

        // The cover of the scene's change gives way to the battle's own, unless the screen is only being blacked out.
        var common = CommonUIManager.InstanceOrNull;
        if ((fadeDuration > 0 || uncovers) && common != null && common.IsShowFader()) common.FadeOut(0, null);
        if (progress >= 1) faderType = FaderType.None;
    }

    public void ShowCinesco()
    {
        showCinesco = cinesco.Owner.Active = true;
        faderAnim.Replay(manager.IsArena ? ArenaCinescoShowAnim : CinescoShowAnim);
    }

    public void FadeOutCinesco()
    {
        // Bars that aren't up, or are already leaving, don't play their exit again.
        if (showCinesco) faderAnim.Replay(manager.IsArena ? ArenaCinescoFadeAnim : CinescoFadeAnim);
        showCinesco = false;
    }

    public void HideCinesco() => showCinesco = cinesco.Owner.Active = false;
}
