/*
 * Fades backdrops in and out, and decides by priority which of them is seen in front of the stage.
 * Play puts a controller on the manager's stack, and Clear takes it off. Each controller step
 * reports its own fade to the manager, whose later step multiplies it by the cross-fade level and
 * writes the product back into the materials. The same step tells the stage how far to dissolve,
 * under an id held from registration until the stack is empty.
 */
using Ovrane.Timeline;

namespace Tessary.Battle.Effect;

/// <summary>A backdrop that takes the stage's place for a while: during a special, or while a boss is broken.</summary>
public sealed class BgEffectController : BaseEffectController
{
    public enum FaderState { None, FadeIn, FadeOut }

    const int FadeSteps = 30, TimeStopPriority = 100;

    static readonly int ambientRatioId = ShaderProperty.Id("_AmbientRatio"), colorId = ShaderProperty.Id("_Color");

    /// <summary>From the camera.</summary>
    static readonly Vector3 BreakPlace = new(0, 0, 30);

    public BgEffectManager EffMng;

    /// <summary>Of several, the highest shows.</summary>
    public int priority;

    SceneObject content;
    List<Renderer> renderers = [];
    FaderState faderState;
    int FadeFrame, FadeElapsed;

    public override Transform EffectTransform => content.Transform;

    public override bool IsPlayOrWillPlay() => true;
    public override bool IsLoadCompleted(bool strict) => true;

    public void SetContent(SceneObject shown)
    {
        content = shown;
        renderers = shown.GetAllBelow<Renderer>(includeInactive: true);
    }

    public override void InitEffect(int effectID)
    {
        base.InitEffect(effectID);
        FixedLayer = true;
    }

    public override void Clear()
    {
        base.Clear();
        isUse = false;
        FixedLayer = true;
        priority = 0;
        faderState = FaderState.None;
        SetActive(false);
        // Harmless for an effect that isn't stacked, which matters because effects are also
        // cleared just before they play.
        EffMng.UnregisterBgEffect(this);
    }

    public override void Dispose()
    {
        base.Dispose();
        MarkDisposed();
    }

    public override void AddTimelineProcessor(TimelineProcessor? processor)
    {
        base.AddTimelineProcessor(processor);
        // Has to come before Play to affect the order, since the stack copies the priority on
        // registering.
        if (processor is { hasTimeStop: true }) priority = TimeStopPriority;
    }

    public override void Play()
    {
        EffMng.RegisterBgEffect(this);
        FadeIn(FadeSteps);
        // Registering may already have shown the content, so this keeps the materials' last
        // opacity from being drawn before the manager's next step.
        SetOpacity(0);
    }

    /// <summary>Stays until its active time is set to 0.</summary>
    public void PlayForBreak()
    {
        priority = 0;
        cameraAttached = true;
        // Keeps the frame count from reaching the end; once this is 0, the next full step starts
        // the fade-out.
        activeTime = int.MaxValue;
        PlayEffect(BreakPlace, Vector3.One, EffectLayerType.Unit, fixedLayer: true);
        SetOpacity(1);
    }

    public override void Stop()
    {
        if (isUse) Kill();
    }

    public void FadeIn(int frames) => StartFade(FaderState.FadeIn, frames);
    public void FadeOut(int frames) => StartFade(FaderState.FadeOut, frames);
    public void Show(bool show) => content.Active = show;

    public override void SetOpacity(float opacity)
    {
        foreach (var renderer in renderers)
        {
            var material = renderer.Material;
            // Runs against the alpha: opacity 0.25 gives a ratio of 0.75. Materials lacking either
            // property are left alone there.
            if (material.Has(ambientRatioId)) material.Set(ambientRatioId, 1 - opacity);
            if (material.Has(colorId)) material.Color = material.Color.WithAlpha(opacity);
        }
    }

    public override void UpdateMe()
    {
        if (IsBlocked() || IsPaused())
        {
            // Fades and frames stand still here, but an attached backdrop must still follow the
            // camera.
            if (cameraAttached) ApplyAttachedPosition();
            return;
        }
        if (TimelinePaused) return;
        Activate();
        if (IsHitStop()) return;
        // Read before Fade, which resets the state on its last step; otherwise an effect that has
        // just stopped would go on to StepBullet. Returning while leaving also keeps the check
        // below from restarting the fade-out at every step.
        var isLeaving = faderState == FaderState.FadeOut;
        if (faderState != FaderState.None) Fade();
        if (isLeaving || bulletState == BulletState.Disable) return;
        StepBullet();
        if (frame >= activeTime) FadeOut(FadeSteps);
    }

    void StartFade(FaderState direction, int frames)
    {
        FadeFrame = frames;
        FadeElapsed = 0;
        faderState = direction;
    }

    void Fade()
    {
        // Of 30 frames, the first step gives 1/30 and the thirtieth 1. With 0 frames the float
        // division gives infinity, capped to 1, so the fade ends in one step.
        var share = Math.Min(++FadeElapsed / (float)FadeFrame, 1);
        var isLeaving = faderState == FaderState.FadeOut;
        EffMng.SetOpacity(this, isLeaving ? 1 - share : share);
        if (share < 1) return;
        faderState = FaderState.None;
        if (isLeaving) Stop();
    }
}

/// <summary>
/// Makes the backdrops and stacks those that play. Only the top one shows; the stage gives way as far as it covers.
/// </summary>
public sealed class BgEffectManager(EffectManager pools) : CommonEffectManager(pools)
{
    sealed class BgEffectStack(BgEffectController effect)
    {
        public readonly BgEffectController effect = effect;
        /// <summary>
        /// A copy, so that the list stays sorted even when Clear resets the effect's own priority
        /// before unregistering it.
        /// </summary>
        public readonly int priority = effect.priority;

        /// <summary>The effect's own fade, and that of taking turns on top.</summary>
        public float opacity, fadeLevel;
        public bool active, faderBusy;
        public int fadeFrame;

        public void StartFade(bool toActive)
        {
            active = toActive;
            faderBusy = true;
            fadeLevel = toActive ? 0 : 1;
            fadeFrame = 0;
        }
    }

    const int CrossFadeSteps = 20;

    /// <summary>The top is the last.</summary>
    readonly List<BgEffectStack> effStack = [];

    /// <summary>By which the stage knows this stack; 0 while it doesn't.</summary>
    int bgStackID;

    protected override string LoadKey => "LoadBgEffKey";

    static BackGroundManager? Stage => BattleManager.IsValid ? BattleManager.Instance.BgMng : null;

    public void RegisterBgEffect(BgEffectController effect)
    {
        if (IndexOf(effect) >= 0) return;
        var entry = new BgEffectStack(effect);
        // Goes above its equals and below anything higher: into 0, 0, 100, a new 0 lands at index
        // 2 and a new 100 at the end. If none is lower or equal, -1 + 1 puts it at the bottom.
        effStack.Insert(effStack.FindLastIndex(other => other.priority <= entry.priority) + 1, entry);
        if (bgStackID == 0 && Stage is { } stage) bgStackID = stage.RegisterBgStack();
        entry.active = entry == effStack[^1];
        // A new top starts at full level, as its own opacity already fades it in; HandOver then
        // finds only the former top to change.
        entry.fadeLevel = entry.active ? 1 : 0;
        effect.Show(entry.active);
        HandOver();
    }

    public void UnregisterBgEffect(BgEffectController effect)
    {
        if (IndexOf(effect) is not (>= 0 and var index)) return;
        effStack.RemoveAt(index);
        HandOver();
    }

    public void SetOpacity(BgEffectController effect, float value)
    {
        if (IndexOf(effect) is >= 0 and var index) effStack[index].opacity = value;
    }

    /// <summary>Each step, after the effects' own.</summary>
    public void UpdateMe()
    {
        var dissolve = 0f;
        for (var i = 0; i < effStack.Count; i++)
        {
            var entry = effStack[i];
            if (entry.faderBusy) CrossFade(entry);
            entry.effect.SetOpacity(entry.opacity * entry.fadeLevel);
            // Only the top two count, and the stronger wins: a new top at 0.4 over a former one at
            // 0.5 dissolves the stage by 0.5.
            if (i >= effStack.Count - 2) dissolve = Math.Max(dissolve, entry.opacity * entry.fadeLevel);
        }
        if (bgStackID == 0 || Stage is not { } stage) return;
        // With an empty stack this passes 0, bringing the stage back before the id is given up.
        stage.SetDissolve(bgStackID, dissolve);
        if (effStack.Count > 0) return;
        stage.UnregisterBgStack(bgStackID);
        bgStackID = 0;
    }

    protected override BaseEffectController InstantiateAsset(AssetInfo info, SceneObject root)
    {
        var effect = Wrap(info, root, "bgEff").Add<BgEffectController>();
        // Wrap has put the template's copy in as the only child; Show switches that copy, not the
        // holder that carries the controller.
        effect.SetContent(effect.Transform.Children[0].Owner);
        effect.EffMng = this;
        return effect;
    }

    static void CrossFade(BgEffectStack entry)
    {
        var share = ++entry.fadeFrame / (float)CrossFadeSteps;
        entry.faderBusy = share < 1;
        entry.fadeLevel = entry.active ? share : 1 - share;
        // One coming in is shown from its first step, while one going out stays visible until its
        // twentieth, when its level reaches 0.
        if (entry.active || !entry.faderBusy) entry.effect.Show(entry.active);
    }

    void HandOver()
    {
        // Touches only entries whose place at the top has changed, so cross-fades under way aren't
        // restarted.
        foreach (var entry in effStack)
            if (entry.active != (entry == effStack[^1])) entry.StartFade(!entry.active);
    }

    int IndexOf(BgEffectController effect)
    {
        for (var i = 0; i < effStack.Count; i++)
            if (effStack[i].effect == effect) return i;
        return -1;
    }
}
