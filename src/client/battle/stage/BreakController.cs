/*
 * Plays the break as a clip that keys public fields, which OnUpdate compares with their cached
 * copies to act once per change. Setup has to come first, with unit, cameras and callback;
 * PlayBreak then starts the clip, and the callback hears of each stage. While Show holds,
 * UpdateShown drives picture, effects, shake and the unit's layer. End closes the run when the
 * clip stops or overruns, and the same update then hides the picture.
 */
using Ovrane.Localization;
using Tessary.Battle;
using Vantrel.Effects;
using Vantrel.Skeletal;

namespace Tessary;

/// <summary>
/// A boss breaks: the picture freezes, cracks and falls to pieces. The clip on this object keys the public values, and
/// each change is turned into what it stands for.
/// </summary>
public sealed partial class BreakController : Component
{
    public const string SkeletalName = "break_start";

    const int CrackSound = 100150, ShatterSound = 100160, EndTrigger = 7;

    /// <summary>Seconds past its length after which a clip counts as over, whatever holds it.</summary>
    const float Overtime = 0.5f;

    public enum BreakEvent
    {
        None = 0,
        Start = 1,
        RenderStop = 2,
        StartFracture = 3,
        StartBreak = 4,
        UnitAwake = 5,
    }

    [Authored("its place is the shake")] Transform CameraShake;
    [Authored(Optional = true)] EffectInstance? CrackEffect;
    [Authored(Optional = true)] EffectInstance? FractureEffect;

    // Keyed by the clip.
    public bool Show, CaptureStart, RenderStop, CrackEffStart, FractureStart, FractureEffStart, StartBanner;
    public bool BreakStart, UnitAwake;
    public float BlurLevel, Dissolve, FractureEffOpacity = 1, MaskAlpha = 0.5f;

    /// <summary>Seconds since the picture broke.</summary>
    public float Elapsed;

    [Authored("counts them by itself")] public bool AutoTimer;
    [Authored] public float Speed = 1;

    // As they were last handled.
    bool CachedShow, CachedCaptureStart, CachedRenderStop, CachedCrackEffStart, CachedFractureStart;
    bool CachedFractureEffStart, CachedStartBanner, CachedBreakStart, CachedUnitAwake;

    BattleUnit? TargetUnit;
    VirtualCamera? TargetVirtualCamera;
    SkeletonGraphic? BreakBanner;
    Action<BreakEvent>? callback;
    ClipPlayer? anim;
    /// <summary>
    /// targetInGroundLayer remembers the last layer asked for, so that UpdateShown can tell whether
    /// the unit still has to be lifted.
    /// </summary>
    bool initialized, playBack, targetInGroundLayer;
    float playBackElapsed, animDuration;

    public bool IsPlaying() => playBack;

    public bool IsReady() => initialized;

    /// <summary>
    /// Has to run before Setup, which moves the banner onto the canvas only if it has been found by
    /// then.
    /// </summary>
    public void OnLoaded(LocalizeResolvers? resolvers)
    {
        if (resolvers == null) return;
        BreakBanner = resolvers.GetGraphicComponent<SkeletonGraphic>(SkeletalName, Transform);
        BreakBanner.IfExists?.Owner.Active = false;
    }

    public void Setup(BattleUnit? targetUnit, Camera? bgCamera, VirtualCamera? targetVirtualCamera, Canvas? uiCanvas,
        Action<BreakEvent> callback)
    {
        Init();
        TargetUnit = targetUnit;
        TargetVirtualCamera = targetVirtualCamera;
        this.callback = callback;
        HangPicture(bgCamera);
        // The parent tells whether the banner still hangs here, so a repeated Setup doesn't move
        // it again. It takes the canvas's layer with all its children, to be drawn along with it.
        if (BreakBanner != null && uiCanvas != null && BreakBanner.Transform.Parent == Transform)
        {
            BreakBanner.Transform.SetParent(uiCanvas.Transform);
            BreakBanner.Owner.SetLayer(uiCanvas.Owner.Layer, recursive: true);
        }
        ResetParam();
        HideEffects();
    }

    public void PlayBreak()
    {
        playBack = true;
        playBackElapsed = 0;
        // Without a clip the length stays 0 and nothing plays, so the next update calls End, and
        // the callback still gets StartBreak.
        animDuration = 0;
        if (anim == null || anim.DefaultClip == null) return;
        animDuration = anim.DefaultClip.Length;
        anim.Enabled = true;
        anim.Rewind();
        anim.Play();
    }

    /// <summary>On the ground's layer the unit is part of the picture; else it lies over it.</summary>
    public void SetTargetLayer(bool toGroundLayer)
    {
        targetInGroundLayer = toGroundLayer;
        TargetUnit.IfExists?.SetLayer(toGroundLayer ? BattleLayers.Ground : BattleLayers.Unit);
    }

    /// <summary>Called by the clip.</summary>
    public void OnStartAnime()
    {
        // Forgets what was handled, so a value the clip already holds at true counts as a change
        // in the next update and is acted on again.
        CachedFractureStart = CachedBreakStart = CachedShow = CachedUnitAwake = CachedStartBanner = false;
        callback?.Invoke(BreakEvent.Start);
    }

    /// <summary>Called by the clip: 0 cracks, 1 shatters.</summary>
    public void OnAnimPlaySe(int type)
    {
        if (type is 0 or 1) BattleUtils.PlaySe(type == 0 ? CrackSound : ShatterSound, false, 1, 1);
    }

    protected override void OnStart() => Init();

    protected override void OnUpdate()
    {
        // Time is added before the test. A clip of 3 seconds ends when it stops playing, or at the
        // latest once 3.5 are exceeded. This comes before the check of Show, so that End's change
        // is handled in the same update.
        if (playBack && ((playBackElapsed += Time.Delta) > animDuration + Overtime || anim == null || !anim.IsPlaying))
            End();
        if (Changed(Show, ref CachedShow))
        {
            ApplyShow(Show);
            // The unit has to be on the ground's layer while the picture is taken, or it would be
            // missing from the pieces.
            if (Show) SetTargetLayer(true);
        }
        if (Changed(UnitAwake, ref CachedUnitAwake) && UnitAwake) callback?.Invoke(BreakEvent.UnitAwake);
        if (Show) UpdateShown();
        // Changed stands first because it also updates the cache, which must stay current even
        // without a banner.
        if (!Changed(StartBanner, ref CachedStartBanner) || BreakBanner == null) return;
        BreakBanner.Owner.Active = StartBanner;
        if (StartBanner) BreakBanner.Figure.Play("anim", false);
    }

    protected override void OnDestroyed() => ReleasePicture();

    /// <summary>
    /// Reports a change once, in either direction: the cache is overwritten with each call. Callers
    /// that care only for the rise test the value as well, after this call.
    /// </summary>
    static bool Changed(bool now, ref bool cached)
    {
        var isChanged = now != cached;
        cached = now;
        return isChanged;
    }

    void Init()
    {
        // Setup may come before OnStart; whichever is first does the work, and the other must not
        // reset values already in use.
        if (initialized) return;
        anim = Get<ClipPlayer>();
        CameraAttachGroup.Owner.Active = false;
        ResetParam();
        initialized = true;
    }

    void ResetParam()
    {
        // Values and caches are cleared together, so that clearing doesn't itself count as a
        // change. Show and its cache are left alone, and a pending hide is still carried out.
        CaptureStart = RenderStop = CrackEffStart = FractureStart = FractureEffStart = StartBanner = false;
        BreakStart = UnitAwake = false;
        CachedCaptureStart = CachedRenderStop = CachedCrackEffStart = CachedFractureStart = false;
        CachedFractureEffStart = CachedStartBanner = CachedBreakStart = CachedUnitAwake = false;
        Elapsed = 0;
    }

    /// <summary>The battle waits for its word, also when the clip hasn't given it.</summary>
    void End()
    {
        playBack = Show = StartBanner = false;
        // CachedBreakStart is still false if the clip ended before it keyed BreakStart; the battle
        // then gets its word here.
        if (!CachedBreakStart) StartBreak();
    }

    void StartBreak()
    {
        // The layer changes before the callback, so a listener finds the unit already lying over
        // the picture.
        SetTargetLayer(false);
        callback?.Invoke(BreakEvent.StartBreak);
    }

    void UpdateShown()
    {
        if (Changed(FractureStart, ref CachedFractureStart))
        {
            ShowFracture(FractureStart);
            // Comes before UpdateEffects, so an effect that starts in this same update is not
            // hidden again.
            HideEffects();
            if (FractureStart && AutoTimer) Elapsed = 0;
        }
        if (Changed(CaptureStart, ref CachedCaptureStart)) Capture(CaptureStart);
        if (Changed(BreakStart, ref CachedBreakStart)) StartBreak();
        UpdateEffects();
        if (Changed(RenderStop, ref CachedRenderStop))
        {
            // Comes after Capture, which switches the camera on when it lets go of it.
            StopRendering(RenderStop);
            if (RenderStop) callback?.Invoke(BreakEvent.RenderStop);
        }
        if (FractureStart && AutoTimer) Elapsed += Time.Delta * Speed;
        UpdatePicture();
        ApplyShake(CameraShake.LocalPosition);
        // StartBreak has already lifted the unit; this lifts it again if it was put back on the
        // ground's layer since, once the mask is less than opaque.
        if (MaskAlpha < 1 && BreakStart && targetInGroundLayer) SetTargetLayer(false);
    }

    void ApplyShake(Vector3 shake)
    {
        if (TargetVirtualCamera == null) return;
        TargetVirtualCamera.SetTargetOffset(shake);
        // The camera takes the whole shake, the picture a share of it with the depth reversed: at
        // a factor of 0.3, (0.1, 0, 0.2) moves the picture by (0.03, 0, −0.06).
        CameraAttachGroup.LocalPosition = cameraAttachGroupBase + shake with { Z = -shake.Z } * ZoomFactor;
    }

    void UpdateEffects()
    {
        if (Changed(CrackEffStart, ref CachedCrackEffStart) && CrackEffStart) Play(CrackEffect);
        if (Changed(FractureEffStart, ref CachedFractureEffStart))
        {
            // The cracks end when the shattering begins, and the shattering ends when its own
            // value falls.
            var ending = FractureEffStart ? CrackEffect : FractureEffect;
            ending.IfExists?.KickTrigger(EndTrigger);
            if (FractureEffStart) Play(FractureEffect);
        }
        if (FractureEffStart && FractureEffect != null) FractureEffect.Opacity = FractureEffOpacity;

        static void Play(EffectInstance? effect)
        {
            if (effect == null) return;
            // HideEffects leaves the object inactive, so it has to be switched on before it plays.
            effect.Owner.Active = true;
            effect.Play();
        }
    }

    void HideEffects()
    {
        CrackEffect.IfExists?.Owner.Active = false;
        FractureEffect.IfExists?.Owner.Active = false;
    }
}
