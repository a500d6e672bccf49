/*
 * Shows one picture for a list of buffs or for a bad status, and blinks it by the longest life
 * left. Setup starts the load, and OnLoadedIcon sets the flag that the base class waits for before
 * it shows the icon. OnShow and OnDisappear then choose a clip or a fade, and OnUpdate drives fade
 * and blink through showPhase. On Dispose an icon that Init tied to a pool goes back there with
 * its picture; one without a pool is destroyed.
 */
namespace Tessary.Battle.UI;

/// <summary>
/// The icon of one or more buffs, or of a bad status. It blinks ever faster as the last of them runs out.
/// </summary>
public class BattleBuffIcon : BtlIconBase
{
    enum ShowPhase { Idle, FadeIn, Shown, FadeOut }

    public const int IconBundleID = 1200;
    const int BadStatusIconBase = 90000, DefaultIconID = 100001;
    const string AddAnimName = "BuffIconAdd", RemoveAnimName = "BuffIconRemove";
    const string ToggleAnimName = "BuffIconIn", DisappearAnimName = "BuffIconOut";
    const float FadeSeconds = 20 / HudUtil.FramesPerSecond, RemoveSeconds = 50 / HudUtil.FramesPerSecond;

    /// <summary>Frames of life from which on it pulses slowly, fast, flickers, and stands again.</summary>
    const int SlowLife = 540, FastLife = 300, FlickerLife = 120, LastLife = 2;

    const float SlowPeriod = 1, FastPeriod = 0.4f, FlickerPeriod = 0.16f;

    readonly List<Buff> buffs = [];
    bool hasLife;
    float blinkTimer, showElapsed, showDuration;
    ShowPhase showPhase;
    /// <summary>
    /// Null for an icon that a row copied from its own template without Init; Dispose then destroys
    /// it.
    /// </summary>
    BuffIconManager? manager;

    /// <summary>Keeps it until it is gone.</summary>
    internal BuffIconContainer? Container { get; set; }

    public IReadOnlyList<Buff> Buffs => buffs;

    public static int GetBadStatusIconID(int type) => BadStatusIconBase + type;

    public void Init(BuffIconManager pool)
    {
        manager = pool;
        Owner.Active = false;
        SetUse();
    }

    public void Setup(in Identifier identifier)
    {
        SetUse();
        var isOther = ids.iconID != identifier.iconID;
        ids = identifier;
        // A pooled icon that last had the same iconID skips the load, since Dispose leaves ids and
        // loaded as they were.
        if (isOther && (showPhase == ShowPhase.Idle || shouldBeDestroy)) LoadImage();
        if (shouldBeDestroy) CancelRemove();
    }

    public void CancelRemove()
    {
        shouldBeDestroy = false;
        shouldBeDisappear = false;
        // Ends a fade-out under way, which would otherwise reach OnFinishDisappear and take the
        // icon away.
        showPhase = ShowPhase.Shown;
        Owner.Active = true;
        ApplyAlpha(1);
        anim.IfExists?.Stop();
    }

    public void AddBuff(Buff buff)
    {
        if (!buffs.Contains(buff)) buffs.Add(buff);
        hasLife = buffs.Exists(static each => each.HasLife());
    }

    /// <returns>None is left.</returns>
    public bool RemoveBuff(Buff buff)
    {
        buffs.Remove(buff);
        hasLife = buffs.Exists(static each => each.HasLife());
        return buffs.Count == 0;
    }

    public override void Dispose()
    {
        // Forget comes first, so that the container no longer hands out an icon that is free or
        // destroyed.
        Container.IfExists?.Forget(this);
        if (manager == null)
        {
            base.Dispose();
            return;
        }
        // A second call ends here; otherwise the icon would stand in the free list twice and be
        // given to two owners.
        if (!used) return;
        used = false;
        hasLife = false;
        showPhase = ShowPhase.Idle;
        ClearState();
        buffs.Clear();
        manager.ReturnFree(this);
    }

    void LoadImage()
    {
        // Until the callback sets this again, Appear only notes the wish, and OnUpdate of the base
        // class carries it out later.
        loaded = false;
        Owner.Active = false;
        HideImage();
        UIPageManager.Instance.LoadIcon(IconCollectionType.buff, ids.iconID, ids.bundleID, OnLoadedIcon);
    }

    void OnLoadedIcon(int id, Sprite? sprite, Material? material, Vector2 pivot)
    {
        if (this == null) return;
        // A missing picture is replaced by the default one; the test on the id keeps a missing
        // default from asking for itself without end.
        if (sprite == null && id != DefaultIconID)
        {
            SetDefaultIcon();
            return;
        }
        icon.Sprite = sprite;
        icon.Material = manager != null ? manager.GetMaterial(material) : material;
        // Even without a picture: an icon that never loads would never leave.
        loaded = true;
    }

    void SetDefaultIcon() =>
        UIPageManager.Instance.LoadIcon(IconCollectionType.buff, DefaultIconID, IconBundleID, OnLoadedIcon);

    protected override void OnShow(bool isFirst, bool quick)
    {
        // An icon already in view needs no entrance, but OnFinishAppear must still run: it starts
        // the leaving that AppearAndDisappear asked for.
        if (quick || (shown && !isFirst))
        {
            showPhase = ShowPhase.Shown;
            ApplyAlpha(1);
            OnFinishAppear();
        }
        else if (anim != null) anim.Replay(isFirst ? AddAnimName : ToggleAnimName);
        else
        {
            StartFade(ShowPhase.FadeIn, FadeSeconds);
            ApplyAlpha(0);
        }
    }

    protected override void OnDisappear(bool destroy, bool quick)
    {
        if (quick) OnFinishDisappear();
        else if (anim != null) anim.Replay(destroy ? RemoveAnimName : DisappearAnimName);
        else StartFade(ShowPhase.FadeOut, destroy ? RemoveSeconds : FadeSeconds);
    }

    void StartFade(ShowPhase phase, float seconds)
    {
        showPhase = phase;
        showElapsed = 0;
        showDuration = seconds;
    }

    public override void OnFinishDisappear()
    {
        showPhase = ShowPhase.Idle;
        base.OnFinishDisappear();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        UpdateBlink();
    }

    void UpdateBlink()
    {
        showElapsed += Time.Delta;
        switch (showPhase)
        {
            case ShowPhase.FadeIn:
                ApplyAlpha(Math.Min(showElapsed / showDuration, 1));
                if (showElapsed < showDuration) break;
                showPhase = ShowPhase.Shown;
                OnFinishAppear();
                break;
            case ShowPhase.Shown when hasLife:
                var life = GetBuffLife();
                // Held at 0 above SlowLife, so that the pulse starts from its beginning when life
                // falls to 540.
                blinkTimer = life > SlowLife ? 0 : blinkTimer + Time.Delta;
                ApplyAlpha(BlinkAlpha(life, blinkTimer));
                break;
            case ShowPhase.FadeOut:
                if (showElapsed < showDuration) ApplyAlpha(1 - showElapsed / showDuration);
                else OnFinishDisappear();
                break;
        }
    }

    /// <summary>
    /// Life 541 gives 1, 540 the slow pulse, 300 the fast one, 120 the flicker, and 2 gives 1
    /// again. In the flicker a time of 0.2 is 0.04 into a period of 0.16, below the half of 0.08,
    /// so alpha is 0; at 0.26 it is 0.1 in, and alpha is 1.
    /// </summary>
    internal static float BlinkAlpha(int life, float time) => life switch
    {
        > SlowLife or <= LastLife => 1,
        > FastLife => HudUtil.Pulse(time, SlowPeriod),
        > FlickerLife => HudUtil.Pulse(time, FastPeriod),
        _ => time % FlickerPeriod < FlickerPeriod / 2 ? 0 : 1,
    };

    int GetBuffLife()
    {
        // The longest life counts, so the icon blinks only when its last buff nears the end; an
        // empty list gives 0.
        var life = 0;
        foreach (var buff in buffs) life = Math.Max(life, buff.GetRemainFrame());
        return life;
    }

    void ApplyAlpha(float alpha) => icon.Color = icon.Color.WithAlpha(alpha);
}
