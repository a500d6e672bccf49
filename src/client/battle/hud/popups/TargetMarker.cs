/*
 * Moves a ring through two separate states: phase drives its size and turning, fadePhase its
 * opacity. Attach takes a unit and starts both; Detach shrinks the ring, and Hide ends it at once
 * or after a fade. OnUpdate advances scale, angle and alpha, then OnLateUpdate puts the ring at
 * the unit's shadow position. A null unit marks the ring as idle, which can be so while it is
 * still seen.
 */
namespace Tessary.Battle.UI;

/// <summary>The turning ring on the ground under the operated unit and under its target.</summary>
public class TargetMarker : Component
{
    enum Phase { Hidden, Growing, Turning, Shrinking }

    enum FadePhase { Shown, In, Out, OutAndHide, Faded }

    const float ShowDuration = 0.8f, HideDuration = 0.6f, FadeInDuration = 0.5f, FadeOutDuration = 0.2f;

    /// <summary>Seconds into its shrinking from which it can be given to another unit.</summary>
    const float ReleaseTime = 0.3f;

    /// <summary>Degrees a second.</summary>
    const float RoundVelocity = 90;

    const float Height = 0.015f;

    /// <summary>By the unit's scale class, from 1.</summary>
    static readonly float[] ScaleTbl = [0.5f, 0.7f, 1, 1.2f];

    [Authored] public SpriteRenderer upper;
    [Authored("for other units, for the player's")] public Color[] colors = [];

    BattleUnit? unit;
    Phase phase;
    FadePhase fadePhase;
    float elapsed, rotateZ, baseScale = 1, fadeAlpha = 1;
    bool showEnable;
    int colorSelect;

    public bool IsIdle() => unit == null;

    public bool IsOwner(BattleUnit? other) => unit != null && unit == other;

    /// <param name="showEnable">The unit can be aimed at; otherwise the ring goes with it unseen.</param>
    public void Attach(BattleUnit unit, bool showEnable)
    {
        var isChanged = this.showEnable != showEnable;
        this.showEnable = showEnable;
        // For the unit that it already has, only the fade may turn round, from the alpha reached
        // so far; the scale goes on undisturbed. A shrinking ring starts anew from zero.
        if (IsOwner(unit) && phase is Phase.Growing or Phase.Turning)
        {
            if (isChanged) fadePhase = showEnable ? FadePhase.In : FadePhase.Out;
            return;
        }
        this.unit = unit;
        Owner.Active = true;
        colorSelect = unit.IsPlayers ? 1 : 0;
        // Classes outside 1 to 4 take the nearest entry: 0 gives 0.5, and 6 gives 1.2.
        baseScale = ScaleTbl[Math.Clamp(unit.ScaleType - 1, 0, ScaleTbl.Length - 1)];
        fadePhase = showEnable ? FadePhase.In : FadePhase.Faded;
        Transform.LocalScale = Vector3.Zero;
        PlayAnim(true);
        SetFadeAlpha(0);
        Place();
    }

    public void Detach()
    {
        // A repeated call must not set elapsed back to 0, or the shrinking would start over each
        // time.
        if (phase != Phase.Shrinking) PlayAnim(false);
    }

    public void Hide(bool withFade)
    {
        // The ring counts as idle from here, though with a fade its object stays active until
        // UpdateFade has brought the alpha to 0.
        unit = null;
        phase = Phase.Hidden;
        if (withFade)
        {
            showEnable = false;
            fadePhase = FadePhase.OutAndHide;
        }
        else Owner.Active = false;
    }

    public void PlayAnim(bool show)
    {
        phase = show ? Phase.Growing : Phase.Shrinking;
        elapsed = 0;
    }

    public float GetFadeAlpha() => fadeAlpha;

    public void SetFadeAlpha(float alpha)
    {
        fadeAlpha = Math.Clamp(alpha, 0, 1);
        upper.Enabled = fadeAlpha > 0;
        upper.Color = colors[colorSelect].WithAlpha(fadeAlpha);
    }

    protected override void OnUpdate()
    {
        if (phase is Phase.Growing or Phase.Shrinking) UpdateScale();
        if (phase != Phase.Hidden)
        {
            rotateZ = (rotateZ + RoundVelocity * Time.Delta) % 360;
            Transform.LocalAngles = new Vector3(0, rotateZ, 0);
        }
        UpdateFade();
    }

    /// <summary>Late, when the units have moved.</summary>
    protected override void OnLateUpdate() => Place();

    void UpdateScale()
    {
        elapsed += Time.Delta;
        var grows = phase == Phase.Growing;
        // Without a unit Place no longer moves it, so the ring shrinks on where it stands for the
        // remaining 0.3 seconds, unless Attach takes it first.
        if (!grows && elapsed >= ReleaseTime) unit = null;
        // Falls from 1 to 0 and is squared below, so the size changes fast at first and slowly at
        // the end: 0.4 seconds into growing it is 0.5, which gives 0.75 of baseScale.
        var left = Math.Max(1 - elapsed / (grows ? ShowDuration : HideDuration), 0);
        Transform.LocalScale = new Vector3(baseScale * (grows ? 1 - left * left : left * left));
        if (left > 0) return;
        if (grows) phase = Phase.Turning;
        else Hide(false);
    }

    void Place()
    {
        if (unit == null)
        {
            // It has left the battle, and nobody will say so.
            if (phase is Phase.Growing or Phase.Turning) Detach();
        }
        else if (unit.Rindle.Rindle == null) Hide(false);
        else Transform.LocalPosition = unit.Rindle.Rindle.GetShadowPosition() with { Y = Height };
    }

    void UpdateFade()
    {
        if (fadePhase == FadePhase.In)
        {
            SetFadeAlpha(fadeAlpha + Time.Delta / FadeInDuration);
            if (fadeAlpha >= 1) fadePhase = FadePhase.Shown;
        }
        else if (fadePhase is FadePhase.Out or FadePhase.OutAndHide)
        {
            SetFadeAlpha(fadeAlpha - Time.Delta / FadeOutDuration);
            if (fadeAlpha > 0) return;
            if (fadePhase == FadePhase.OutAndHide) Owner.Active = false;
            fadePhase = FadePhase.Faded;
        }
    }
}
