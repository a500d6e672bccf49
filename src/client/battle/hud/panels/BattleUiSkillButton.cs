/*
 * Shows a unit's skill on a button and works out whether a tap may use it. SetSkillData binds unit
 * and skill, then FillSkill or SetEmpty sets up the look. After that UpdateGauge refreshes the
 * charge and runs CheckSp, which derives brightness and usability from isDisabled and IsPayable.
 * SetDisabled and SetFullAuto change the state from outside and end in a forced CheckSp.
 * Subclasses replace the cost check, the gauge and the way the button is locked through the
 * virtual methods.
 */
namespace Tessary.Battle.UI;

/// <summary>
/// One skill of the operated unit: what it is, how far it is charged, and whether it can be used now.
/// </summary>
public class BattleUiSkillButton : CustomComponent
{
    /// <summary>How light a skill is that is forbidden, and one that can't be paid yet.</summary>
    const float disabledColor = 0.45f, dimmedColor = 0.7f;

    const string DisabledOnAnimName = "DisableOn", DisabledShowAnimName = "DisableShow",
        DisabledHideAnimName = "DisableHide";
    /// <summary>
    /// The effects play on separate animator layers, so a flash doesn't cut off a running cast.
    /// CastSteps counts battle steps, not frames.
    /// </summary>
    const int AnimCastLayer = 1, AnimFlashLayer = 2, AnimSpFlashLayer = 3, CastSteps = 60, SpFullSeId = 100360;

    [Authored] public AlphaMaskImage skillImage;
    [Authored("for a skill without an icon", Optional = true)] Sprite? emptySkillSprite;
    [Authored(Optional = true)] Material? emptySkillMaterial;
    [Authored("shows in a slot without a skill")] Image empty;
    [Authored(Optional = true)] AlphaMaskImage? skillImageFront;
    [Authored] Image skillFrame;
    [Authored] public Label skillNameLabel;
    [Authored("the special has none", Optional = true)] public BattleSpGauge? spGauge;
    [Authored] public Button button;
    [Authored] protected Animator anim;
    [Authored] SceneObject flash, cast;
    [Authored("shows while a tap would use the skill", Optional = true)] Transform? ready;
    [Authored("lies over a forbidden skill")] public UIRect disabled;
    [Authored(Optional = true)] ClipPlayer? disabledAnim;

    protected BattleSkill? skill;
    protected BattleUnit? unit;
    protected float curColor = 1, curGaugeColor = 1;
    protected bool fullAuto, isDisabled = true;
    /// <summary>
    /// isActive keeps the last answer of CheckSp, so that the button is touched on a change and not
    /// at each step. ownerChanged is true only while SetSkillData runs.
    /// </summary>
    bool isActive, isCasting, ownerChanged;
    int castElapsed;

    public bool IsEmpty => skill is null;

    public bool IsDisabled => skill is null || isDisabled;

    public bool GetDisabled() => fullAuto || IsDisabled || !isActive || isCasting;

    protected virtual bool IsPayable => skill is not null && skill.CheckCost();

    public void SetSkillData(BattleUnit owner, BattleSkill? shown, BattleUIManager.IconData iconData)
    {
        skill = shown;
        // Must be worked out before unit is overwritten. PlayDisabledAnim reads it during the
        // calls below.
        ownerChanged = unit != owner;
        unit = owner;
        // Binding the same unit again keeps its running cast; another unit must not inherit it.
        isCasting &= !ownerChanged;
        flash.Active = false;
        cast.Active = isCasting;
        if (shown is { Mst.SerialNo: >= 1 }) FillSkill(shown, iconData);
        else SetEmpty();
        skillImage.RequireUpdate();
        ownerChanged = false;
    }

    void SetEmpty()
    {
        ShowSkill(false, default);
        disabled.SetShown(false);
        curColor = 1;
        ApplyColor();
        ApplyInteractable();
    }

    protected virtual void FillSkill(BattleSkill shown, BattleUIManager.IconData iconData)
    {
        ShowSkill(true, iconData);
        skillNameLabel.SetParted(HudUtil.OneLine(shown.Mst.ShownName));
        spGauge.IfExists?.Setup(shown.Sp);
        UpdateGauge(true);
        // Forced, because isDisabled may hold the same value from the skill shown before, and
        // sign, colours and lock must still be applied for this one.
        SetDisabled(shown.IsDisabled, true);
    }

    void ShowSkill(bool show, BattleUIManager.IconData icon)
    {
        ShowSp(show);
        empty.SetShown(!show);
        skillNameLabel.SetShown(show);
        if (icon.sprite != null)
        {
            skillImage.sprite = icon.sprite;
            skillImage.Material = icon.material;
        }
        else
        {
            skillImage.sprite = emptySkillSprite;
            skillImage.Material = emptySkillMaterial;
        }
        // With neither an icon nor a fallback sprite the image is switched off.
        skillImage.Enabled = skillImage.sprite != null;
    }

    protected virtual void ShowSp(bool show) => spGauge.SetShown(show);

    /// <summary>Once a battle step.</summary>
    public void UpdateGauge(bool isFirst)
    {
        if (skill is null) return;
        UpdateCharge(skill, isFirst);
        CheckSp(false);
        // Restarts the cast animation after 60 steps for as long as the cast lasts; PlayCastAnime
        // sets the count back to 0.
        if (isCasting && ++castElapsed >= CastSteps) PlayCastAnime();
    }

    protected virtual void UpdateCharge(BattleSkill shown, bool isFirst)
    {
        if (spGauge == null) return;
        spGauge.UpdateGauge(shown.Sp.Now, shown.Sp.Max);
        if (spGauge.UpdateStack(shown.Sp.Now, shown.Sp.NowStack, isFirst)) PlaySpFlash();
        spGauge.UpdateStackGlow();
    }

    /// <param name="forced">Applies what it finds even if that is as before.</param>
    public void CheckSp(bool forced)
    {
        if (skill is null) return;
        var isPayable = !isDisabled && IsPayable;
        // A ban outweighs the cost: 0.45 when forbidden, else 1 when payable and 0.7 when not.
        var grey = isDisabled ? disabledColor : isPayable ? 1 : dimmedColor;
        if (forced || isPayable != isActive)
        {
            isActive = isPayable;
            ApplyInteractable();
        }
        // Keeps the call cheap at each battle step: without a new brightness no colours are
        // written.
        if (!forced && grey == curColor) return;
        curColor = grey;
        // The gauge darkens for a ban but not for a lack of charge, so a filling gauge stays
        // bright beside a dimmed icon.
        curGaugeColor = isDisabled ? disabledColor : 1;
        ApplyColor();
    }

    public virtual void ApplyInteractable()
    {
        button.Interactable = !GetDisabled();
        ready.SetShown(button.Interactable);
    }

    void ApplyColor()
    {
        // Full auto halves the brightness, so a payable skill drops from 1 to 0.5 and a forbidden
        // one from 0.45 to 0.225.
        skillImage.Color = skillFrame.Color = skillNameLabel.Color = HudUtil.Grey(fullAuto ? curColor / 2 : curColor);
        skillImageFront.IfExists?.Color = skillImage.Color;
        ApplyGaugeColor();
    }

    protected virtual void ApplyGaugeColor() => spGauge.IfExists?.ApplyColor(HudUtil.Grey(curColor), curGaugeColor);

    public virtual void SetDisabled(bool isDisabled, bool forced)
    {
        if (skill is null || (this.isDisabled == isDisabled && !forced)) return;
        this.isDisabled = isDisabled;
        disabled.SetShown(isDisabled);
        if (disabledAnim != null) PlayDisabledAnim(disabledAnim, forced);
        CheckSp(true);
        // A ban ends the cast display too. Cast also applies the lock again, now without
        // isCasting.
        if (isDisabled) Cast(false);
    }

    /// <summary>
    /// The sign comes and goes with a move only under the eyes of the player, not with a change of units.
    /// </summary>
    void PlayDisabledAnim(ClipPlayer player, bool forced)
    {
        player.Stop();
        if (isDisabled)
        {
            // After a change of units the opening clip is skipped and the lasting one starts at
            // once.
            if (!ownerChanged) player.Play(DisabledShowAnimName);
            player.PlayQueued(DisabledOnAnimName);
        }
        else if (!ownerChanged && !forced)
        {
            // SetDisabled has just hidden the sign; it must be visible again for its closing clip
            // to be seen.
            disabled.SetShown(true);
            player.Play(DisabledHideAnimName);
        }
    }

    public void SetFullAuto(bool isOn)
    {
        fullAuto = isOn;
        // Without a skill CheckSp returns at once, and the new flag shows at the next
        // SetSkillData.
        CheckSp(true);
    }

    /// <summary>The skill begins.</summary>
    public void Flash()
    {
        flash.Active = true;
        anim.Play("Flash", AnimFlashLayer);
        ApplyInteractable();
    }

    /// <summary>The skill is under way.</summary>
    public void Cast(bool isOn)
    {
        isCasting = cast.Active = isOn;
        if (isOn) PlayCastAnime();
        ApplyInteractable();
    }

    void PlayCastAnime()
    {
        castElapsed = 0;
        anim.Play("Cast", AnimCastLayer);
    }

    void PlaySpFlash()
    {
        anim.Play("SpFlash", AnimSpFlashLayer);
        BattleUtils.PlaySe(SpFullSeId);
    }
}
