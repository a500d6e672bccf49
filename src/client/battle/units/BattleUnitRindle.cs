using Ovrane.Timeline;
using Tessary.Common.Rindle;

namespace Tessary.Battle.Unit;

/// <summary>
/// A unit's hold on its figure: it plays motions, knows the figure's points, and mixes the layers of colour that
/// several owners set into the one that is drawn.
/// </summary>
public sealed class BattleUnitRindle(RindlePlayer player)
{
    /// <summary>How long the sorting takes to bring a figure back from unseen to solid.</summary>
    const int SortFadeFrames = 30;

    const int HitFlashFrames = 8, WinceFrames = 38;
    const float HitFlash = 0.04f;

    static readonly Color RivalTint = new(1, 0.62f, 0.66f);
    static readonly Color[] twinTints = [Color.White, new(0.6f, 0.74f, 1), new(1, 0.94f, 0.55f)];
    static readonly Color FriendRim = new(0.3f, 0.75f, 1), FoeRim = new(1, 0.32f, 0.38f);

    ColorFader Dimmer = new(), SkillColor = new(), BreakColor = new(), HitColor = new(Color.White.WithAlpha(0));
    ColorFader SortAlpha = new(), DeathAlpha = new();
    TLFloatCurve? SpeedCv;
    int SpeedFrame, winceFrames;

    public RindlePlayer Rindle { get; private set; } = player;

    /// <summary>White for all but those whom one would take for others.</summary>
    public Color OwnTint { get; private set; } = Color.White;

    /// <summary>Its unit is destroyed.</summary>
    public bool IsCleared { get; private set; }

    public string ActiveAnime { get; private set; } = "";
    public bool ActiveLoop { get; private set; } = true;

    /// <summary>What is turned to the camera and shaken by blows.</summary>
    public Transform Body => Rindle.Controller != null ? Rindle.Controller.Transform : Rindle.Transform;

    public void Clear() => IsCleared = true;
    public bool IsReady() => !IsCleared && Rindle.IsReady();
    public float GetRadius() => Rindle.Controller != null ? Rindle.Controller.ScaledRadius : 0;
    public void SetUnitScale(float scale) => Rindle.SetUnitScale(scale);
    public void SetDirection(DirectionType dir) => Rindle.SetDirection(dir);

    public void InitScale(float scale, bool isFriend)
    {
        SetUnitScale(scale);
        // It lies in the unit, which is scaled itself.
        Rindle.InitShadow(false, isFriend ? FriendRim : FoeRim);
    }

    /// <summary>Around its whole figure, by its side.</summary>
    public void ShowRim(bool isFriend) => Rindle.SetRim(isFriend ? FriendRim : FoeRim);

    /// <summary>For the arena, where the same couriers may stand on both sides in the same look.</summary>
    public void TintAsRival() => Tint(RivalTint);

    /// <param name="number">How many of the same monster came before it.</param>
    public void TintAsTwin(int number) => Tint(twinTints[number % twinTints.Length]);

    /// <summary>Another's figure, with its shade and rim.</summary>
    public void TakeOn(BattleUnitRindle model)
    {
        Rindle.CloneController(model.Rindle, RindlePlayer.ControllerTypes.Battle);
        Tint(model.OwnTint);
    }

    void Tint(Color tint)
    {
        OwnTint = tint;
        ApplyColor();
    }

    public void SetBodyOffset(Vector2 offset)
    {
        if (Rindle.Controller != null) Body.LocalPosition = new Vector3(offset, 0);
    }

    public void PutBeforeOthers(bool isBefore) =>
        Rindle.Controller.IfExists?.ChangeOrderInLayer(RindleControllerBase.defaultOrderInLayer + (isBefore ? 1 : 0));

    public void UpdateMe()
    {
        UpdateColor();
        UpdateSpeedCv();
        if (winceFrames > 0 && --winceFrames == 0 && Rindle.Controller != null) Rindle.Controller.SetWincing(false);
        Rindle.OnUpdate();
    }

    /// <summary>Pain shows in the face, whatever the unit does.</summary>
    public void Wince()
    {
        winceFrames = WinceFrames;
        Rindle.Controller.IfExists?.SetWincing(true);
    }

    public void PlayAnime(AnimationType type, bool loop, int startFrame = 0, int loopFrame = 0, int endFrame = 0) =>
        PlayAnime(RindleAnimeUtil.GetAnimationName(type), loop, startFrame, loopFrame, endFrame);

    /// <summary>Its first frame shows in this very step.</summary>
    public void PlayAnime(string name, bool loop, int startFrame = 0, int loopFrame = 0, int endFrame = 0)
    {
        Rindle.PlayAnim(name, loop, startFrame, RindlePlayer.ControllerTypes.Battle, loopFrame, endFrame);
        ActiveAnime = name;
        ActiveLoop = loop;
        // A curve that is cut short would leave its last speed to all later motions.
        if (SpeedCv != null) Rindle.MotionSpeed = 1;
        SpeedCv = null;
        Rindle.OnUpdate();
    }

    public void PlayChainAnime(AnimationType type, bool loop) =>
        PlayChainAnime(RindleAnimeUtil.GetAnimationName(type), loop);
    public void PlayChainAnime(string name, bool loop) => Rindle.PlayChainAnim(name, loop);
    public bool IsActiveAnime(AnimationType type) => ActiveAnime == RindleAnimeUtil.GetAnimationName(type);
    public bool IsPlayEnd() => !ActiveLoop && Rindle.IsPlayEnd;
    public bool IsPlayingOut => !Rindle.IsLoop && !Rindle.IsPlayEnd;
    public int GetMaxFrame(string motionName) => Rindle.GetMaxFrame(motionName, RindlePlayer.ControllerTypes.Battle);

    public void SetSpeedCurve(TLFloatCurve? curve, int skipFrame)
    {
        SpeedCv = curve;
        SpeedFrame = skipFrame;
    }

    void UpdateSpeedCv()
    {
        if (SpeedCv != null) Rindle.MotionSpeed = SpeedCv.Evaluate(++SpeedFrame * BattleUnit.Fps, 1f);
    }

    public Transform? GetMuzzleTransform(BulletMuzzleAim muzzle)
    {
        if (muzzle is BulletMuzzleAim.None or BulletMuzzleAim.OwnerPos or BulletMuzzleAim.OwnerGround)
            return Rindle.Transform;
        var body = Rindle.Controller;
        return body == null ? null : muzzle switch
        {
            >= BulletMuzzleAim.OwnerMuzzle1 and <= BulletMuzzleAim.OwnerMuzzle10 =>
                body.GetMuzzleTransform((uint)(muzzle - BulletMuzzleAim.OwnerMuzzle1 + 1)),
            >= BulletMuzzleAim.TargMuzzle1 and <= BulletMuzzleAim.TargMuzzle10 =>
                body.GetMuzzleTransform((uint)(muzzle - BulletMuzzleAim.TargMuzzle1 + 1)),
            BulletMuzzleAim.OwnerTop or BulletMuzzleAim.TargTop => NodeOf(body.targetTop),
            BulletMuzzleAim.OwnerCenter or BulletMuzzleAim.TargCenter => NodeOf(body.targetCenter),
            BulletMuzzleAim.OwnerBottom or BulletMuzzleAim.TargBottom => NodeOf(body.targetBottom),
            _ => null,
        };

        static Transform? NodeOf(SceneObject? point) => point != null ? point.Transform : null;
    }

    /// <summary>A point that the figure doesn't have is at its feet.</summary>
    public Vector3 GetMuzzlePosition(BulletMuzzleAim muzzle, BillboardLinkage linkage)
    {
        var feet = Rindle.Transform.Position;
        if (muzzle == BulletMuzzleAim.WorldCenter) return Vector3.Zero;
        if (muzzle == BulletMuzzleAim.OwnerGround) return feet with { Y = 0 };
        var node = GetMuzzleTransform(muzzle);
        if (node == null || node == Rindle.Transform) return feet;
        return linkage == BillboardLinkage.Unlinked ? GetUnlinkedPosition(node.Position) : node.Position;
    }

    /// <summary>Where the point would be if the figure weren't turned to the camera.</summary>
    public Vector3 GetUnlinkedPosition(Vector3 pos) =>
        Body.Position + Vector3.Transform(pos - Body.Position, Quaternion.Inverse(Body.Rotation));

    public void SaveCachePosition(ref BattleUnit.CacheTarget cache)
    {
        cache.Top = GetMuzzlePosition(BulletMuzzleAim.OwnerTop, BillboardLinkage.Linked);
        cache.Center = GetMuzzlePosition(BulletMuzzleAim.OwnerCenter, BillboardLinkage.Linked);
        cache.Bottom = GetMuzzlePosition(BulletMuzzleAim.OwnerBottom, BillboardLinkage.Linked);
    }

    public void ResetColor()
    {
        Dimmer = SkillColor = BreakColor = SortAlpha = DeathAlpha = new ColorFader { isDirty = true };
        HitColor = new ColorFader(Color.White.WithAlpha(0)) { isDirty = true };
    }
    public void SetSkillColor(Color color) => SkillColor.Fade(color, 0);
    public void SetBreakColor(Color color) => BreakColor.Fade(color, 0);
    public void SetDimmedColor(Color color) => Dimmer.Fade(color, 0);
    public void FadeDimmedColor(Color color, int duration) => Dimmer.Fade(color, duration);
    public void SetDeathAlpha(float opacity, int duration) => DeathAlpha.Fade(Color.White.WithAlpha(opacity), duration);
    public bool IsBusyDeathAlpha() => DeathAlpha.IsBusy;

    /// <summary>It turns clear at once, and solid slowly.</summary>
    /// <param name="atOnce">Either way, and even while the battle stands still.</param>
    public void SetSortAlpha(float opacity, bool atOnce)
    {
        var rise = opacity - SortAlpha.currentColor.A;
        if (atOnce && rise == 0) return;
        SortAlpha.Fade(Color.White.WithAlpha(opacity), atOnce ? 0 : (int)(rise * SortFadeFrames));
        if (atOnce) ApplyColor();
    }

    /// <summary>Shows at once, so that it lasts through the hit stop.</summary>
    public void FlashHit(float strength)
    {
        HitColor.Fade(Color.White.WithAlpha(HitFlash * strength), 0);
        HitColor.Fade(Color.White.WithAlpha(0), HitFlashFrames);
        ApplyColor();
    }

    public void UpdateColor()
    {
        if (Dimmer.Update() | SkillColor.Update() | BreakColor.Update() | HitColor.Update() | SortAlpha.Update()
            | DeathAlpha.isDirty)
            ApplyColor();
    }

    /// <summary>The death's fade has a step of its own, since it goes on while the unit's state doesn't.</summary>
    public void UpdateDeathAlpha()
    {
        if (DeathAlpha.Update()) ApplyColor();
    }

    /// <summary>Each tint takes away what it lacks of white; opacities multiply.</summary>
    public void ApplyColor()
    {
        Dimmer.isDirty = SkillColor.isDirty = BreakColor.isDirty = HitColor.isDirty = false;
        SortAlpha.isDirty = DeathAlpha.isDirty = false;
        var tint = Dimmer.currentColor.ToVector() + SkillColor.currentColor.ToVector()
            + BreakColor.currentColor.ToVector() - new Vector4(2);
        tint *= OwnTint.ToVector();
        Rindle.SetFlash(HitColor.currentColor);
        Rindle.SetColor(tint.X, tint.Y, tint.Z,
            SortAlpha.currentColor.A * DeathAlpha.currentColor.A * Dimmer.currentColor.A * SkillColor.currentColor.A);
    }

    /// <summary>One layer of colour, which goes over to another in a number of steps.</summary>
    struct ColorFader(Color initial)
    {
        Color startColor, finalColor;
        int duration, elapsed;

        public ColorFader() : this(Color.White)
        {
        }

        public Color currentColor { get; private set; } = initial;

        /// <summary>It has changed since it was last drawn.</summary>
        public bool isDirty { get; set; }

        public readonly bool IsBusy => elapsed < duration;

        public void Fade(Color color, int frames)
        {
            startColor = currentColor;
            finalColor = color;
            duration = frames;
            elapsed = 0;
            if (!IsBusy) Set(color);
        }

        public bool Update()
        {
            if (IsBusy)
                Set(++elapsed < duration ? Color.Lerp(startColor, finalColor, (float)elapsed / duration) : finalColor);
            return isDirty;
        }

        void Set(Color color)
        {
            isDirty |= color != currentColor;
            currentColor = color;
        }
    }
}
