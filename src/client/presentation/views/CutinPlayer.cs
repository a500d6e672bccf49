/*
 * Holds the pieces of a running cut-in: the player on the template's root, its parts for
 * illustration, skeleton and effect, and the name that follows the skeleton. The clip in Anime
 * leads: as it switches part objects on and off, OnEnabled and OnDisabled in the base class call
 * the part's Play and Stop. CutinController first passes in the illustration and links the name to
 * TextController, then calls Play. Pause and Resume don't go through that switching but reach the
 * clip and the listed parts directly.
 */
using Vantrel.Effects;
using Vantrel.Skeletal;

namespace Tessary.Common.Cutin;

/// <summary>The root of a cut-in. Its clip switches the parts on and off, which plays and stops them.</summary>
public sealed class CutinPlayer : CustomComponent
{
    [Authored("takes the illustration")] public CutinSsController SsController;
    [Authored("carries the name", Optional = true)] public CutinSkeletalController? TextController;
    /// <summary>
    /// Read by Pause and Resume alone: a part left out still plays with the clip, but runs on
    /// during a pause.
    /// </summary>
    [Authored("paused along")] public List<CutinCommonController> Parts = [];
    [Authored] public ClipPlayer Anime;

    public int UnitDressId;

    /// <summary>0 while no voice sounds.</summary>
    public uint VoiceHandle { get; private set; }

    public void Play() => Anime.Play();
    public bool IsPlaying() => Anime.IsPlaying;
    public void Stop() => Anime.Stop();

    public void Pause()
    {
        // Disabled and not stopped, so that Resume can let the clip go on.
        Anime.Enabled = false;
        foreach (var part in Parts) part.Pause();
    }

    public void Resume()
    {
        Anime.Enabled = true;
        foreach (var part in Parts) part.Resume();
    }

    /// <summary>Called by the clip.</summary>
    public void PlayStartVoice() =>
        VoiceHandle = GameSound.PlaySceneVoice(UnitDressId, VoiceTag.sp_skill_start, null,
            delegate { VoiceHandle = 0; });
}

/// <summary>A part of a cut-in: it plays while its object is on.</summary>
public abstract class CutinCommonController : CustomComponent
{
    /// <summary>
    /// Holds one listener, as setting it replaces the last; CutinText takes it on the skeletal part
    /// to show and hide the name.
    /// </summary>
    public Action<bool>? OnActiveCallback { get; set; }

    public abstract void Play();
    public abstract void Stop();
    public abstract void Pause();
    public abstract void Resume();

    protected override void OnEnabled()
    {
        Play();
        OnActiveCallback?.Invoke(true);
    }

    protected override void OnDisabled()
    {
        Stop();
        OnActiveCallback?.Invoke(false);
    }
}

/// <summary>Where the unit's illustration goes.</summary>
public sealed class CutinSsController : CutinCommonController
{
    LayerViewObject? ss;

    public void SetSS(LayerViewObject obj)
    {
        ss = obj;
        obj.Transform.SetParent(Transform);
        // If this part came on before the illustration was set, OnEnabled found nothing to play,
        // so the start is made up for here. A part that is still off waits for OnEnabled.
        if (IsActiveAndEnabled) Play();
    }

    public override void Play() => Tell(static ss => ss.Play());
    public override void Stop() => Tell(static ss => ss.Stop());
    public override void Pause() => Tell(static ss => ss.Pause());
    public override void Resume() => Tell(static ss => ss.Resume());

    void Tell(Action<LayerViewObject> call)
    {
        // Calls before SetSS do nothing, and neither do calls after the illustration was
        // destroyed, such as the Stop from OnDisabled while a cut-in is torn down.
        if (ss != null) call(ss);
    }
}

/// <summary>
/// Plays one fixed animation, without looping, each time its object comes on. Pause flips the
/// figure's IsValid and leaves the track in place for Resume, whereas Stop clears track 0.
/// </summary>
public sealed class CutinSkeletalController : CutinCommonController
{
    const string AnimationName = "animation";

    [Authored] SkeletonRenderer skeletalAnimation;

    Action? playCallback;

    public void SetSkeletal(SkeletonRenderer skeleton) => skeletalAnimation = skeleton;
    public SkeletonRenderer GetSkeletal() => skeletalAnimation;
    public void SetPlayCallback(Action? callback) => playCallback = callback;

    public override void Play()
    {
        skeletalAnimation.Figure.Play(AnimationName, false);
        playCallback?.Invoke();
    }

    public override void Stop() => skeletalAnimation.Figure.Tracks?.Clear(0);
    public override void Pause() => skeletalAnimation.Figure.IsValid = false;
    public override void Resume() => skeletalAnimation.Figure.IsValid = true;
}

public sealed class CutinSparkController : CutinCommonController
{
    [Authored] EffectInstance effectInstance;

    public void SetSpark(EffectInstance effect) => effectInstance = effect;

    public override void Play() => effectInstance.Play();
    public override void Stop() => effectInstance.Stop();
    public override void Pause() => effectInstance.Pause();

    public override void Resume()
    {
        // The effect's Pause is a toggle, so it also ends a pause; without the test, Resume would
        // halt an effect that is running.
        if (effectInstance.IsPaused) effectInstance.Pause();
    }
}

/// <summary>The unit's name. It rides on a bone of the cut-in and shows as much as an empty slot there does.</summary>
public sealed class CutinText : Component
{
    const string BoneName = "text", SlotName = "ot_cutin_text_dummy";

    [Authored] SpriteRenderer cutinText;
    [Authored] BoneFollower cutinTextFollower;
    [Authored] SkeletalSlotPicker cutinSlotPicker;

    Vector3 defaultScale = Vector3.One;

    /// <summary>
    /// Has to run before the first SetupController, which gives this scale to the follower as its
    /// base.
    /// </summary>
    public void Initialize() => defaultScale = Transform.LocalScale;

    public void SetupSprite(Sprite? sprite)
    {
        cutinText.Sprite = sprite;
        // Centres the sprite on its parent whatever its pivot: a centre at (0.5, 0) moves it to
        // (-0.5, 0).
        cutinText.Transform.LocalPosition = -cutinText.LocalBounds.Center;
        // Unseen until the slot picker reports how visible the slot is.
        cutinText.Color = Color.White.WithAlpha(0);
    }

    public void SetupController(CutinSkeletalController? controller)
    {
        if (controller == null) return;
        Follow(controller.GetSkeletal(), BoneName, SlotName);
        cutinTextFollower.BaseScale = defaultScale;
        // A slot without an attachment hides the name. Otherwise just the alpha is taken over: 0.4
        // in the slot gives white at 0.4 here.
        cutinSlotPicker.OnUpdateCallback = slot =>
            cutinText.Color = Color.White.WithAlpha(slot.Attachment is null ? 0 : slot.Color.A);
        controller.OnActiveCallback = active =>
        {
            // The controller can outlive this text, and its OnDisabled would still call back.
            if (this != null) Owner.Active = active;
        };
        // The callback tells of changes alone, so the present state is copied once by hand.
        Owner.Active = controller.IsActiveAndEnabled;
    }

    public void Reset()
    {
        // Drops the links to the skeleton, whose cut-in CutinController destroys next.
        Follow(null, "", "");
        Owner.Active = false;
    }

    void Follow(SkeletonRenderer? skeleton, string bone, string slot)
    {
        cutinTextFollower.Figure = skeleton;
        cutinTextFollower.BoneName = bone;
        cutinSlotPicker.SlotName = slot;
        cutinSlotPicker.SkeletalRenderer = skeleton;
    }
}
