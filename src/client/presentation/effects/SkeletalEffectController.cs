/*
 * Plays a character's figure as a battle effect. SkeletalEffectManager.LoadEntry registers a row
 * and makes one controller for it, with a player from RindleManager; SetEffectEvent takes motion,
 * layer and offset from the clip, and Play starts that motion. UpdateMe then moves figure and
 * bullet on until frame reaches activeTime and Stop ends them. SetRindlePlayer has to come first,
 * as Play, Pause and SetEffectEvent use the player without a check.
 */
using Tessary.Battle.Bullet;
using Tessary.Common.Rindle;

namespace Tessary.Battle.Effect;

/// <summary>An effect that is a motion of a figure.</summary>
public sealed class SkeletalEffectController : BaseEffectController
{
    int motionID;

    public RindlePlayer Rindle { get; private set; }

    public override Transform EffectTransform => Rindle.Transform;

    public void SetRindlePlayer(RindlePlayer player) => Rindle = player;

    public override bool IsLoadCompleted(bool strict) => Rindle.IsReady();
    public override bool IsPlayOrWillPlay() => Rindle != null && !Rindle.IsPlayEnd;

    public override void Play()
    {
        SetActive(true);
        Rindle.PlayAnim(MstManager.Instance.GetMotionMst(motionID), loop: false);
    }

    public override void Stop()
    {
        isUse = false;
        SetActive(false);
        Kill();
    }

    public override void Pause(PauseFlag flag)
    {
        base.Pause(flag);
        // Asked after the base call, so that the flag just given is counted.
        Rindle.IsPause = IsPaused();
    }

    public override void Resume(PauseFlag flag)
    {
        base.Resume(flag);
        // Another flag may still hold the effect, so the figure follows the overall state and not
        // this one flag.
        Rindle.IsPause = IsPaused();
    }

    public override void SetEffectEvent()
    {
        var clip = EventData!;
        isUse = true;
        unusedElapsed = 0;
        motionID = clip.motionId;
        // Lifts a pause that an earlier use may have left on the player.
        Rindle.IsPause = false;
        Rindle.SetDirection(Dir);
        SetLayer((EffectLayerType)clip.layer);
        var offset = clip.enableEffOfs ? clip.effOfs : Vector3.Zero;
        // The sideways part is mirrored first, so 2 becomes −2 for a direction of −1, and only
        // then is the offset turned against BaseRotation. With ignoreUnitDir it is taken as
        // written.
        if (!clip.ignoreUnitDir)
            offset = Vector3.Transform(offset with { X = offset.X * Rindle.GetDirectionVector() },
                Quaternion.Inverse(BaseRotation));
        EffectTransform.LocalPosition = offset;
    }

    public override void UpdateMe()
    {
        Activate();
        if (IsBlocked() || IsPaused() || bulletState == BulletState.Disable) return;
        // Checked before the step, so an active time of 0 ends the effect without moving the
        // figure.
        if (frame >= activeTime)
        {
            Stop();
            return;
        }
        // The figure holds still during the delay, while the bullet's step is taken all the same.
        if (DelayFrame <= 0) Rindle.OnUpdate();
        StepBullet();
    }
}

/// <summary>Makes the effects that are figures. The figures' own manager loads them.</summary>
public sealed class SkeletalEffectManager(EffectManager pools) : CommonEffectManager(pools)
{
    protected override string LoadKey => "LoadSkeletalKey";

    /// <summary>The row's parameter is a character's id. One is made at once, whatever the count.</summary>
    public override bool LoadEntry(EffectMst row, int numPool)
    {
        // A second row with the same id counts as loaded; adding it again would throw.
        if (assetList.ContainsKey(row.EffectId)) return true;
        if (!int.TryParse(row.Param, CultureInfo.InvariantCulture, out var characterId)) return false;
        var character = MasterUtil.GetCharacterMst(characterId);
        var texts = MasterUtil.GetCharacterMstAccessor();
        // The entry goes in before Clone, which gets only the id. It is marked as loaded at once,
        // which is why LoadStart has nothing to start.
        assetList.Add(row.EffectId, new AssetInfo("", character.RINDLE_FILE_NAMEValue(texts) ?? "", 1)
        {
            RindleEffect = character.RINDLE_EFFECTValue(texts),
            State = LoadState.Loaded,
        });
        var effect = Clone(row.EffectId)!;
        effect.SetActive(false);
        Pools.AddFreeEffect(effect, addFree: true);
        return true;
    }

    public override bool LoadStart() => false;

    protected override BaseEffectController InstantiateAsset(AssetInfo info, SceneObject root)
    {
        var effect = new SceneObject("skeletal", root).Add<SkeletalEffectController>();
        effect.SetRindlePlayer(
            RindleManager.Instance.CreateRindle(info.AssetName, info.RindleEffect, effect.Transform, false));
        return effect;
    }
}
