/*
 * Moves a spirit through timed actions and keeps a spark effect at its position. Setup picks a
 * profile and starts action 0; from then on UpdateMe advances the action once per battle step and
 * starts the next. A tap leads to Capture or Avoid, and Disappear ends a spirit that wasn't
 * caught. Both endings clear isActive, which stops UpdateMe, and leave the rest to OnUpdate, until
 * OnFinishAnimation clears the flags and lets go of the effect.
 */
using Tessary.Battle.Effect;

namespace Tessary.Battle;

/// <summary>A spirit that floats about behind the fight until it is tapped, or the wave ends.</summary>
public sealed partial class BtlSpirit : Component, IPointerClick
{
    const int EffectId = 107000;

    /// <summary>The height that it bobs around.</summary>
    const float SpawnPosY = 1.8f;

    /// <summary>In pixels.</summary>
    const float TouchRadius = 16;

    /// <summary>It sinks for this share of a cycle, and rises for the rest.</summary>
    const float SinkShare = 0.4f;

    const float WonderDip = 1.5f, VanishTime = 0.7f, VanishGrowShare = 0.6f, VanishScale = 1.3f;

    [Authored("follows the spirit over the screen")] Graphic touchArea;
    [Authored("the capture; its clip ends with OnFinishAnimation")] ClipPlayer anim;

    /// <summary>Keyed by the capture: an offset, and the share of the way to the operated unit.</summary>
    public Vector3 spiritPos;
    public float spiritScale = 1, spiritOpacity = 1, spiritInterp;

    SparkController? effect;
    SpiritInfo spiritInfo;
    UIConst.SpiritEffectInfo colors;
    int curActionIndex, avoidIndex = -1;
    float limitMinX, limitMaxX, curDuration, elapsed, phaseY, savePhaseY, startX, goalX;
    Vector3 position, savePosition;
    bool isActive, captured, disappear;

    public Vector3 Position => position;

    public SpiritAction curAction => spiritInfo.actions[curActionIndex].action;

    static BattleManager Battle => BattleManager.Instance;

    static Camera worldCamera => Battle.CameraMng.GetMainCamera();

    /// <summary>
    /// NewAction has to come last, since it reads the profile, and Appear behind it reads the
    /// limits and the colours. Appear sets only X and Y, so Z must come from here.
    /// </summary>
    public void Setup(SpiritType type, float xMin, float xMax, float z)
    {
        limitMinX = xMin;
        limitMaxX = xMax;
        position.Z = z;
        captured = false;
        disappear = false;
        spiritInfo = ProfileOf(type);
        colors = Array.Find(UIConst.SpiritEffectInfos, info => info.type == type);
        // Stays −1 for a profile without an Avoid row, and Avoid then does nothing.
        avoidIndex = Array.FindLastIndex(spiritInfo.actions, static param => param.action == SpiritAction.Avoid);
        NewAction(0);
    }

    public void NewAction(int index)
    {
        // An index past the end falls back to the first action.
        curActionIndex = index < spiritInfo.actions.Length ? index : 0;
        var param = spiritInfo.actions[curActionIndex];
        curDuration = BattleRandom.Looks.Range(param.durationMin, param.durationMax);
        elapsed = 0;
        if (param.action == SpiritAction.Appear) Appear();
        else if (param.action != SpiritAction.Idle) SetupGoal(param.strideMin, param.strideMax);
        // Setup relies on this to wake a spirit that an earlier ending switched off.
        isActive = touchArea.Enabled = Owner.Active = true;
    }

    /// <summary>Near the left end it mostly turns back, and at the right end always.</summary>
    public void SetupGoal(float strideMin, float strideMax)
    {
        var stride = BattleRandom.Looks.Range(strideMin, strideMax);
        var side = BattleCameraManager.BoxStep(limitMinX, limitMaxX, position.X) * 2 - 1;
        // Weights for going left and right, where side runs from −1 at the left limit to 1 at the
        // right. At −0.8 they are 0.2 and 0.8, so it goes left one time in five; at 0 they are
        // even; at 0.8 they are 0.5 and 0.8, about 38% left.
        var (left, right) = side < -0.5f ? (side + 1, -side) : (0.5f, Math.Max(side, 0.5f));
        var goesLeft = BattleRandom.Looks.Value * (left + right) < left || side >= 0.9f;
        startX = position.X;
        goalX = position.X + (goesLeft ? -stride : stride);
        savePhaseY = phaseY;
    }

    /// <summary>One battle step.</summary>
    public void UpdateMe()
    {
        if (!isActive) return;
        // Fps is added as the seconds of one step, not as a rate.
        elapsed += BattleConstants.Fps;
        var share = Math.Min(elapsed / curDuration, 1);
        var bob = BattleConstants.Fps / spiritInfo.phaseTime;
        // Zero at both ends and a quarter of vertMove halfway, so the phase is back at savePhaseY
        // when the action ends. With 0.5, Wonder pulls the phase back by at most 0.125 × 1.5 =
        // 0.1875.
        var dip = spiritInfo.vertMove * share * (1 - share);
        switch (curAction)
        {
            case SpiritAction.Appear:
                // The phase rests for the first half, then gathers speed, up to half the normal
                // rate.
                phaseY = (phaseY + Math.Max(share - 0.5f, 0) * bob) % 1;
                break;
            case SpiritAction.Wonder:
                position.X = Easing.InOutCubic(startX, goalX, share);
                // The phase may drop below zero here. Bob takes a cosine, which is the same for −x
                // and x, so the height stays in range.
                phaseY = savePhaseY - WonderDip * dip;
                break;
            case SpiritAction.Avoid:
                position.X = Easing.OutQuad(startX, goalX, share);
                phaseY = savePhaseY - dip;
                break;
            default:
                phaseY = (phaseY + bob) % 1;
                break;
        }
        if (curAction != SpiritAction.Appear || share >= 0.5f) Bob();
        // Comes last, so that X has reached goalX before the next action takes it as startX.
        if (share >= 1) NewAction(spiritInfo.actions[curActionIndex].PickNext());
    }

    public void OnPointerClick(PointerEvent e)
    {
        var shown = worldCamera.WorldToScreen(position).AsVector2();
        // A tap on the touch area still has to land within the radius of the spirit's own place on
        // the screen.
        if (!isActive || Vector2.Distance(shown, e.Position) > TouchRadius) return;
        if (Battle.OnTouchSpirit()) Capture();
        else Avoid();
    }

    public void Avoid()
    {
        if (avoidIndex >= 0) NewAction(avoidIndex);
    }

    public void Capture()
    {
        touchArea.Enabled = false;
        isActive = false;
        captured = true;
        savePosition = position;
        // The fields that the clip drives go back to rest before it plays, so the flight starts
        // from savePosition and not from the end of an earlier one.
        spiritPos = Vector3.Zero;
        spiritScale = 1;
        spiritOpacity = 1;
        spiritInterp = 0;
        effect.IfExists?.KickTrigger(colors.flashTrig);
        anim.Rewind();
        anim.Play();
    }

    public void Disappear()
    {
        // A caught spirit keeps flying, and its clip ends it.
        if (captured) return;
        disappear = true;
        touchArea.Enabled = false;
        isActive = false;
        // From here on it counts the vanishing, in frame time instead of battle steps.
        elapsed = 0;
    }

    /// <summary>
    /// Both endings meet here: the clip calls it after a capture, and Vanish when its time is up.
    /// With effect back at null, the next Appear fetches a new one.
    /// </summary>
    public void OnFinishAnimation()
    {
        effect.IfExists?.Stop();
        effect = null;
        captured = disappear = isActive = Owner.Active = false;
    }

    protected override void OnUpdate()
    {
        if (captured) FlyToUnit();
        else if (disappear) Vanish();
    }

    /// <summary>The touch area is only as large as the spirit, so that taps beside it reach what lies below.</summary>
    protected override void OnLateUpdate()
    {
        if (!isActive || Owner.GetAbove<Canvas>() is not { } canvas) return;
        // Pixels become a share of the screen, and the share a point in the canvas rectangle: a
        // spirit at mid-screen gives (0.5, 0.5), the centre of the canvas whatever its size.
        var screen = worldCamera.WorldToScreen(position).AsVector2() / new Vector2(Screen.Width, Screen.Height);
        var whole = canvas.Owner.Rect;
        touchArea.Transform.Position = whole.ToWorld(new(whole.Rect.Min + screen * whole.Size, 0));
    }

    void Appear()
    {
        position.X = BattleRandom.Looks.Range(limitMinX, limitMaxX);
        position.Y = SpawnPosY;
        phaseY = 0;
        // An effect still held is kept and only moved by Place. If none can be had, the spirit
        // moves without one.
        if (effect == null && EffectManager.Instance.GetEffect(EffectId) is SparkController spark)
        {
            effect = spark;
            spark.PlayEffect(position, Vector3.One, EffectLayerType.Unit, false);
            spark.SetColorTrigger(colors.colorTrig);
        }
        Place();
    }

    void Bob()
    {
        // Counts half-turns of the cosine, with 1 at the end of the sinking. With vertMove 0.5,
        // phase 0 is the top at 2.3, 0.4 the bottom at 1.3, and 0.7 gives 1.5 half-turns, which is
        // 1.8 on the way up.
        var halves = phaseY < SinkShare ? phaseY / SinkShare : 1 + (phaseY - SinkShare) / (1 - SinkShare);
        position.Y = SpawnPosY + spiritInfo.vertMove * MathF.Cos(MathF.PI * halves);
        Place();
    }

    void Place() => effect.IfExists?.Transform.Position = position;

    void FlyToUnit()
    {
        // The goal is worked out anew each frame, so the flight follows a moving unit. Without a
        // unit, only spiritPos moves the spirit.
        var unit = Battle.OperationUnit;
        var goal = unit != null
            ? unit.GetMuzzlePosition(BulletMuzzleAim.OwnerCenter, BillboardLinkage.Unlinked)
            : savePosition;
        position = Vector3.Lerp(savePosition, goal, spiritInterp) + spiritPos;
        Place();
        if (effect == null) return;
        effect.SetScale(new(spiritScale));
        effect.SetOpacity(spiritOpacity);
    }

    void Vanish()
    {
        // It grows to 1.3 times its size in the first 0.42 s, 0.6 of 0.7, and holds that until the
        // end.
        var share = (elapsed += Time.Delta) / VanishTime;
        if (share >= 1) OnFinishAnimation();
        else if (effect != null)
            effect.SetScale(new(Easing.OutQuad(1, VanishScale, Math.Min(share / VanishGrowShare, 1))));
    }
}
