/*
 * Shows full-screen effects and colour flashes for a story. Effects go through RegisterEffect,
 * AssetLoad and, once the resources are there, AssetSetup; from then on every change of what is
 * seen passes through Show, until Destroy empties the tables. Flashes are independent of that:
 * SetUpFlash sets the values, StartFlash turns the panel on, and OnFlash must run each frame to
 * move the flash along.
 */
namespace Ovrane.Pelam;

/// <summary>One effect over the whole picture at a time: a profile that colours it, or weather before it.</summary>
public sealed class PelamScreenEffectController : Component
{
    [Authored] PelamHeadquarters headquarters;
    [Authored] PostVolume volume;
    [Authored("holds the weather")] Transform effectRoot;

    /// <summary>
    /// Keyed by id, so an effect registered twice is loaded and set up once.
    /// </summary>
    readonly Dictionary<int, PelamMasterScreenEffect> registerEffects = [];
    readonly Dictionary<int, PostProfile> postEffects = [];
    readonly Dictionary<int, SceneObject> envEffects = [];
    /// <summary>
    /// The effect asked for, remembered even while resting or when nothing was loaded for it.
    /// </summary>
    int? current;

    /// <summary>The effect rests.</summary>
    bool reserved;

    PelamResourceManager Resources => headquarters.ResourceManager;

    /// <summary>An id that the settings don't know shows nothing.</summary>
    public void RegisterEffect(int id)
    {
        if (headquarters.Settings.GetScreenEffectMasterById(id) is { } effect) registerEffects[id] = effect;
    }

    public void AssetLoad()
    {
        foreach (var effect in registerEffects.Values)
        {
            // Profiles and weather come from different archives, which AssetSetup must name in the
            // same way; an Invalid type asks for nothing.
            if (effect.type == PelamScreenEffectType.PostEffect)
                Resources.Register(PelamConstants.Archive, effect.path, typeof(PostProfile));
            if (effect.type == PelamScreenEffectType.EnvEffect)
                Resources.Register(PelamConstants.EffectArchive, effect.path, typeof(SceneObject));
        }
    }

    /// <summary>
    /// Call it once per round of registering, as each call copies the weather anew. An effect
    /// chosen earlier appears only at the next Show.
    /// </summary>
    public void AssetSetup()
    {
        foreach (var (id, effect) in registerEffects)
        {
            // The type isn't looked at here: whichever resource comes back decides the table.
            if (Resources.GetResource<PostProfile>(PelamConstants.Archive, effect.path) is { Exists: true } profile)
                postEffects[id] = profile;
            var template = Resources.GetResource<SceneObject>(PelamConstants.EffectArchive, effect.path);
            if (template == null) continue;
            var weather = envEffects[id] = template.Copy(effectRoot);
            weather.SetLayer(PelamConstants.EnvEffectLayer, recursive: true);
            // Hidden until Show picks it.
            weather.Active = false;
        }
    }

    /// <summary>
    /// While the effect rests this only changes the choice, which RestoreEffect then shows.
    /// </summary>
    public void SetScreenEffect(int id) => Show(id, reserved);
    public void ResetScreenEffect() => Show(null, reserved);
    /// <summary>
    /// Ends the effect only if it is still the current one: after 3 and then 7 were set, resetting
    /// 3 leaves 7 on.
    /// </summary>
    public void ResetScreenEffect(int id) => Show(current == id ? null : current, reserved);
    public void StoreEffect() => Show(current, rests: true);
    public void RestoreEffect() => Show(current, rests: false);

    public void Destroy()
    {
        // Comes first, so the volume lets go of its profile before the tables are emptied.
        ResetScreenEffect();
        foreach (var weather in envEffects.Values) Destroy(weather);
        envEffects.Clear();
        postEffects.Clear();
        registerEffects.Clear();
    }

    void Show(int? id, bool rests)
    {
        current = id;
        reserved = rests;
        var shown = rests ? null : id;
        // Weather has no entry in postEffects, so choosing it also takes off the last profile.
        volume.Profile = shown is { } key ? postEffects.GetValueOrDefault(key) : null;
        // With nothing to show, the comparison with null is false for each id, and all weather
        // goes off.
        foreach (var (other, weather) in envEffects) weather.Active = other == shown;
    }
}

/// <summary>Flashes a colour over the screen, once or several times.</summary>
public sealed class PelamDisplayGraphicsController : Component
{
    [Authored] Image flashPanelImage;

    /// <summary>Seconds: of each rise and each fall, between two flashes, and since this one began.</summary>
    float endTime, baseDuration, t;
    /// <summary>
    /// Flashes still to finish, with the present one included.
    /// </summary>
    int flashTimes;
    PelamEase flashEasing;

    /// <summary>A flash under way takes on the new values.</summary>
    public void SetUpFlash(int times, Color color, float flashEndTime, float duration, PelamEase easing)
    {
        // The panel being active is the sign of a running flash, so SetUpFlash has to come before
        // StartFlash for the clock to begin at 0.
        if (IsFlashDone()) t = 0;
        flashTimes = Math.Max(times, 1);
        endTime = flashEndTime;
        baseDuration = duration;
        flashEasing = easing;
        flashPanelImage.Color = color.WithAlpha(0);
    }

    public void StartFlash() => flashPanelImage.Owner.Active = true;
    public void StopFlash() => flashPanelImage.Owner.Active = false;
    public bool IsFlashDone() => !flashPanelImage.Owner.Active;

    public void OnFlash()
    {
        if (IsFlashDone()) return;
        t += Time.Delta;
        // With an endTime of 0.5 a flash lasts 1 second. Starting again at -baseDuration makes the
        // pause, as a negative t gives an alpha of 0.
        if (t >= 2 * endTime)
        {
            t = -baseDuration;
            if (--flashTimes <= 0) StopFlash();
        }
        // Rises and falls in a straight line: with an endTime of 0.5, t = 0.25 gives 0.5, t = 0.5
        // gives 1 and t = 0.75 gives 0.5. The test avoids dividing by zero.
        var x = endTime > 0 ? Math.Max(1 - Math.Abs(t / endTime - 1), 0) : 0;
        // EaseOut is steeper here than in CalcEase: an x of 0.5 gives about 0.97, not 0.75.
        var alpha = flashEasing == PelamEase.EaseOut ? MathF.Pow(x - 1, 5) + 1 : PelamUtility.CalcEase(x, flashEasing);
        flashPanelImage.Color = flashPanelImage.Color.WithAlpha(alpha);
    }
}
