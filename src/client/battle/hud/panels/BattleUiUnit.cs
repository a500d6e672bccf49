/*
 * Binds a party member to its panel and keeps its HP, MP, ether and thumbnail up to date.
 * SetUnitData detaches the former unit, fills in the new one and registers the panel with the
 * unit's HUD. The Update methods for HP, MP and ether read the unit's current values, and UpdateMe
 * then advances the two gauges and applies a pending panel state. UpdateBlink runs a static clock
 * apart from any single panel. A tap is passed to the battle manager, and the panel's own look
 * follows through UpdateScale.
 */
using Vantrel.Skeletal;

namespace Tessary.Battle.UI;

/// <summary>One member of the party at the foot of the screen. A tap makes it the operated unit.</summary>
public partial class BattleUiUnit : CustomComponent
{
    const int AnimSpecialLayer = 2;
    const float BlinkPeriod = 1.6f;

    public static readonly Color ThumbnailDeadColor = new(0.4f, 0.4f, 0.5f), ThumbnailAliveColor = Color.White;

    /// <summary>
    /// The frame in which the shared clock last ran, so that calls from several panels advance it
    /// once.
    /// </summary>
    static int LastArtsGaugeUpdateFrame;

    [Authored] Button btn;
    [Authored] Animator anim;
    [Authored("for the own side, for the rival's")] ChangeSpriteImage bgChg;
    [Authored] public BattleImage thumbnail;
    [Authored("marks a support unit", Optional = true)] UIRect? support;
    [Authored("marks a unit that can't be operated", Optional = true)] UIRect? nop;
    [Authored("for a friend's unit, for a guest")] ChangeSpriteImage plate;
    [Authored] Label friendText, npcText;
    [Authored] public DelayGauge hpGauge, mpGauge;
    [Authored] public UIBitmapNumber hpText, mpText;
    [Authored] public BuffIconContainer iconGroup;
    [Authored("shows while the special is ready", Optional = true)] public UIRect? specialGroup;
    [Authored(Optional = true)] SkeletonGraphic? specialSkeleton;

    BattleUIManager display;
    /// <summary>
    /// The cached maxima tell a real loss or gain from a change of scale; the id spares a second
    /// load of the same thumbnail.
    /// </summary>
    int lastLoadThumbnailId, cachedMaxHp, cachedMaxMp;

    /// <summary>A clock that all panels share, in seconds.</summary>
    public static float ArtsGaugeBlinkElapsed { get; private set; }

    /// <summary>It began anew in its last step.</summary>
    public static bool ArtsGaugeBlinkLapped { get; private set; }

    public BattleUnit? unit { get; private set; }

    /// <summary>Without a unit the panel hides.</summary>
    public void SetUnitData(BattleUIManager uiMng, BattleUnit? member)
    {
        display = uiMng;
        // Has to run while unit is still the former one, whose HUD must let go of this panel.
        // Binding the same member again keeps its cast display.
        if (unit != member) Unbind();
        unit = member;
        nowActive = null;
        selector.SetShown(false);
        Owner.Active = member != null;
        if (member == null) return;

        InitNumberText();
        iconGroup.Setup();
        // Comes before UpdateHp, which switches the button off again for a unit without HP.
        btn.Interactable = member.Operatable;
        UpdateHp(false);
        UpdateEther(true);
        UpdateMp(false);
        if (member.Hud is UnitHud hud) hud.SetUI(this);
        bgChg.SetImageSprite(member.Party.IsRival ? 1 : 0);
        if (!member.manager.IsPlayback) ShowMarks(member);
        LoadThumbnail(member);
        // Needs nowActive to be null, as set above, to place the panel even if the new unit is
        // operated just as the last one was.
        UpdateScale(member.IsOperationUnit, true);
        // A hidden unit is bound like the others, but its panel stays out of sight.
        Owner.Active = !member.HideFlg;
    }

    void Unbind()
    {
        if (unit != null && unit.Hud is UnitHud hud) hud.SetUI(null);
        iconGroup.Clear();
        // Both flags are cleared before ApplyMagicBg, which would otherwise keep showing the
        // former unit's cast.
        isCasting = isBreakCast = false;
        magicBgBreak.SetShown(false);
        ApplyMagicBg(false);
    }

    void InitNumberText()
    {
        hpText.SetNumberData(display.battleNumberData);
        mpText.SetNumberData(display.battleNumberData);
    }

    void ShowMarks(BattleUnit member)
    {
        support.SetShown(member.IsSupport);
        nop.SetShown(!member.Operatable);
        plate.ShowOrigin(member, friendText, npcText);
    }

    void LoadThumbnail(BattleUnit member)
    {
        // Set before the early return, so the panel state is renewed even when the thumbnail
        // stays.
        shouldBeApplyState = true;
        if (member.Status.SerialNo == lastLoadThumbnailId) return;
        lastLoadThumbnailId = member.Status.SerialNo;
        // Hides the former face until the new one arrives; if no sprite comes, it stays hidden.
        thumbnail.SetShown(false);
        UIPageManager.Instance.LoadIcon(IconCollectionType.unitTab, lastLoadThumbnailId, member.Status.AssetBundleID,
            this.Expect(OnLoadedThumbnail));
    }

    void OnLoadedThumbnail(int id, Sprite? sprite, Material? material, Vector2 pivot)
    {
        if (sprite == null) return;
        thumbnail.Sprite = sprite;
        thumbnail.Material = display.MainPanel != null ? display.MainPanel.GetUnitFaceMaterial(material) : material;
        thumbnail.SetShown(true);
    }

    /// <summary>Once a battle step.</summary>
    public void UpdateMe()
    {
        // A pending state waits while the panel is inactive, as its flag is cleared only by
        // ApplyPanelState.
        if (!obj.Owner.ActiveInHierarchy || unit == null) return;
        if (shouldBeApplyState) ApplyPanelState();
        hpGauge.UpdateMe();
        mpGauge.UpdateMe();
    }

    public static void UpdateBlink()
    {
        if (LastArtsGaugeUpdateFrame == Time.Frame) return;
        LastArtsGaugeUpdateFrame = Time.Frame;
        // Worked out before the clock moves on. With a period of 1.6, 1.59 plus 0.02 gives 1.61:
        // the lap is reported and the clock stands at about 0.01. The next frame's call takes the
        // report back.
        ArtsGaugeBlinkLapped = ArtsGaugeBlinkElapsed + Time.Delta >= BlinkPeriod;
        ArtsGaugeBlinkElapsed = (ArtsGaugeBlinkElapsed + Time.Delta) % BlinkPeriod;
    }

    /// <param name="withAnim">Counts only while the maximum stays the same; so with MP.</param>
    public virtual void UpdateHp(bool withAnim)
    {
        if (unit == null || unit.HideFlg) return;
        var hp = unit.Status.GetHp();
        var max = unit.GetMaxStatus(StatusType.Hp, true);
        SetHpText(hp);
        hpGauge.SetHpGaugeColor(HudUtil.Ratio(hp, max));
        // When the maximum changes the bar jumps, since the old and new fill aren't on the same
        // scale.
        hpGauge.UpdateGauge(hp, max, withAnim && max == cachedMaxHp);
        cachedMaxHp = max;
        // At 0 HP the panel turns dead at once, without waiting for a damage animation. Ether and
        // MP are read again, and the button is locked.
        if (hp > 0) return;
        PanelDead();
        UpdateEther(false);
        UpdateMp(true);
        btn.Interactable = false;
    }

    public void UpdateMp(bool withAnim)
    {
        if (unit == null) return;
        var mp = unit.Status.GetMp();
        var max = unit.GetMaxStatus(StatusType.Mp, true);
        SetMpText(mp);
        mpGauge.UpdateGauge(mp, max, withAnim && max == cachedMaxMp);
        cachedMaxMp = max;
    }

    public void UpdateEther(bool isFirst)
    {
        if (unit == null || specialGroup == null) return;
        var show = unit.EtherRatio() >= 1;
        // Leaves the effects alone while readiness is unchanged, so they don't start over at each
        // call. The first call goes through regardless.
        if (!isFirst && show == specialGroup.Owner.Active) return;
        specialGroup.SetShown(show);
        specialSkeleton.ShowPlaying(show, "anim_battle_lit_tab", loop: true);
        if (show) anim.Play("Special", AnimSpecialLayer);
    }

    void SetHpText(int hp) => SetText(hpText, MenuParts.ShownHp(hp));

    void SetMpText(int mp) => SetText(mpText, MenuParts.ShownMp(mp));

    static void SetText(UIBitmapNumber number, int value)
    {
        // Judges the value as shown, after MenuParts has converted it.
        number.Color = value == 0 ? UIConst.AlertColor : Color.White;
        number.SetNumber(value);
    }

    public void TouchUnitButton()
    {
        if (unit != null) unit.manager.OnTouchUnitPanel(unit);
    }
}
