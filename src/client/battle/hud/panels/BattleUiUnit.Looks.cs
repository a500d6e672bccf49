/*
 * Moves and colours a party panel according to its unit's state. UpdateScale lifts and lights the
 * panel of the operated unit, while the Panel methods switch the animator between normal, damage,
 * heal and dead. SetCast and BreakCast steer the ground behind a casting unit, which ApplyMagicBg
 * draws from isCasting and isBreakCast. OnUpdate carries the running motions on: the shake, the
 * lift and the fade of a broken cast. A state put off by shouldBeApplyState is applied later by
 * UpdateMe.
 */
using Vantrel.Skeletal;

namespace Tessary.Battle.UI;

public partial class BattleUiUnit
{
    /// <summary>The animator's states bear the same names.</summary>
    public enum PanelState { Normal = 0, Damage = 1, Heal = 2, Dead = 3 }

    const int RootDefaultY = 0, RootSelectedY = 24, AnimPanelLayer = 1;
    const float RootMoveDuration = 0.3f, ActoveOffsetY = 1;

    /// <summary>Seconds into a broken cast between which its ground fades.</summary>
    const float BreakFadeStart = 0.2f, BreakFadeEnd = 0.7f;

    static readonly Color ActiveBgColor = Color.White, NormalBgColor = Color.Black;
    static readonly Shake damageShake = new(0.2f, new Vector2(20));

    [Authored("rises while its unit is operated")] public UIRect root;
    [Authored("shakes")] UIRect obj;
    [Authored("lit while its unit is operated")] BattleImage bg;
    [Authored("shines while its unit is operated", Optional = true)] SkeletonGraphic? selector;
    [Authored("shows while its unit casts", Optional = true)] BattleImage? magicBg;
    [Authored("shows whenever that doesn't", Optional = true)] UIRect? cover;
    [Authored("plays when a cast is broken", Optional = true)] SkeletalAnimationController? magicBgBreak;

    /// <summary>Looks operated; unknown after a binding.</summary>
    bool? nowActive;

    bool movingRoot, shouldBeApplyState, isCasting, isBreakCast;
    float moveElapsed, breakElapsed;
    Shake shake;

    public PanelState panelState { get; private set; }

    /// <param name="isFirst">It is in its place at once.</param>
    public void UpdateScale(bool isOperationUnit, bool isFirst)
    {
        if (unit == null || !unit.IsExist) return;
        var isAlive = unit.Status.IsAlive;
        // The forced display isn't stored: a later call with false hides the ground again unless a
        // cast or a break keeps it.
        ApplyMagicBg(isOperationUnit
            && (unit.manager.IsNowState(BattleManager.StateType.Magic) || unit.Intent.IsMagicComing));
        btn.Interactable = isAlive && !isOperationUnit && unit.Operatable;
        // Corrects a living unit that still looks dead, or a dead one that looks normal. Damage
        // and heal are left to play out, and their finish callbacks then choose the right state.
        if (panelState == (isAlive ? PanelState.Dead : PanelState.Normal)) ApplyPanelState();

        // Null after a binding equals neither value, so the first call goes through.
        if (nowActive == isOperationUnit) return;
        nowActive = isOperationUnit;
        if (selector == null) return;
        obj.Pivot = new Vector2(0.5f, isOperationUnit ? ActoveOffsetY : 0.5f);
        selector.ShowPlaying(isOperationUnit, "unit_select_eff", loop: true);
        ApplyBgColor();
        movingRoot = !isFirst;
        moveElapsed = 0;
        // At binding the panel is set to the end of the move, without sliding there.
        if (isFirst) ApplyRootPosition(1);
    }

    public void PanelDamage()
    {
        SetPanelState(PanelState.Damage, "Damage");
        // Must follow SetPanelState, which clears the running shake.
        shake = damageShake;
    }

    public void PanelHeal() => SetPanelState(PanelState.Heal, "Heal");

    /// <summary>The animator calls it; so the next.</summary>
    public void OnFinishDamage()
    {
        // If a heal or death has taken over in the meantime, the late callback must not cut it
        // short.
        if (panelState == PanelState.Damage) ApplyPanelState();
    }

    public void OnFinishHeal()
    {
        if (panelState == PanelState.Heal) ApplyPanelState();
    }

    void PanelNormal()
    {
        SetPanelState(PanelState.Normal, "Normal");
        ApplyBgColor();
    }

    void PanelDead() => SetPanelState(PanelState.Dead, "Dead");

    void ApplyPanelState()
    {
        shouldBeApplyState = false;
        // A panel without a unit counts as normal.
        if (unit == null || unit.Status.IsAlive) PanelNormal();
        else PanelDead();
    }

    void SetPanelState(PanelState state, string name)
    {
        panelState = state;
        shake = default;
        // A shake cut off halfway would otherwise leave the panel out of place.
        obj.AnchoredPosition = Vector2.Zero;
        anim.Play(name, AnimPanelLayer);
    }

    void ApplyBgColor() => bg.Color = nowActive == true ? ActiveBgColor : NormalBgColor;

    void ApplyRootPosition(float progress) => root.SetY(nowActive == true
        ? Easing.OutCubic(RootDefaultY, RootSelectedY, progress)
        : Easing.OutCubic(RootSelectedY, RootDefaultY, progress));

    void UpdateMovingRoot()
    {
        moveElapsed += Time.Delta;
        movingRoot = moveElapsed < RootMoveDuration;
        // Capped at 1, so that a long last frame still ends exactly at the goal. After 0.15 of 0.3
        // seconds the progress is 0.5.
        ApplyRootPosition(Math.Min(moveElapsed / RootMoveDuration, 1));
    }

    public void SetCast(bool cast)
    {
        if (isCasting == cast) return;
        isCasting = cast;
        ApplyMagicBg(false);
    }

    public void BreakCast()
    {
        // A break needs a running cast, and a second one doesn't restart the animation.
        if (!isCasting || isBreakCast) return;
        isCasting = false;
        if (magicBgBreak != null)
        {
            isBreakCast = true;
            breakElapsed = 0;
            magicBgBreak.Owner.Active = true;
            magicBgBreak.Play("magic_cancel", loop: false);
        }
        ApplyMagicBg(false);
    }

    void ApplyMagicBg(bool forced)
    {
        if (magicBg == null) return;
        // A break outranks the rest: the ground goes at 0.7 seconds, even if a new cast has begun
        // or the break animation still plays.
        var isShown = isBreakCast ? breakElapsed < BreakFadeEnd : forced || isCasting;
        magicBg.SetShown(isShown);
        cover.SetShown(!isShown);
        var faded = isBreakCast
            ? Math.Clamp((breakElapsed - BreakFadeStart) / (BreakFadeEnd - BreakFadeStart), 0, 1)
            : 0;
        magicBg.Color = magicBg.Color.WithAlpha(1 - faded);
    }

    /// <summary>The animator begins anew with its object, and would never end a state that it was in.</summary>
    protected override void OnEnabled() => shouldBeApplyState = true;

    protected override void OnUpdate()
    {
        if (shake.IsRunning) obj.AnchoredPosition = shake.Step(Time.Delta);
        if (movingRoot) UpdateMovingRoot();
        if (!isBreakCast) return;
        breakElapsed += Time.Delta;
        // The break lasts as long as its animation. In the frame that ends it, ApplyMagicBg falls
        // back to isCasting, so a cast begun meanwhile appears.
        isBreakCast = magicBgBreak != null && magicBgBreak.IsPlaying;
        magicBgBreak.SetShown(isBreakCast);
        ApplyMagicBg(false);
    }
}
