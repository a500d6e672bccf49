/*
 * Sets up the main battle panel and keeps it in step with the battle. Init chooses between the
 * command area and the replay area, UpdateLoad reports when the proxies are ready, and UpdateMe
 * then passes each battle step to the boss, the arena pieces, the buttons and the unit panels.
 * Allow turns the current access into what can be touched. In a replay the party's display goes to
 * replayPanel once that exists, so the party methods ask for it first. The boss gauge slides in by
 * request: a flag is set, and OnUpdate acts on it.
 */
using Ovrane.Localization;
using Vantrel.Skeletal;

namespace Tessary.Battle.UI;

/// <summary>What the player commands a battle with: the party and its buttons below, menu and boss above.</summary>
public partial class BattleUiPanelMain : BattleUiPanelBase
{
    const string PanelShowAnim = "main_panel_show", PanelSlideAnim = "main_panel_slideIn";
    const string BossGaugeShowAnim = "main_boss_show", BossGaugeSlideAnim = "main_boss_slideIn";
    const string BossGaugeSlideOutAnim = "main_boss_slideOut";
    const int BossLayer = 1, PanelLayer = 3;

    /// <summary>Of the party's panels while the choice of a unit is made above them.</summary>
    const float RestingAlpha = 0.45f;

    /// <summary>Where the mark of a refilled bar lies on the operated unit's panel, and on the others.</summary>
    const float continueOpePosY = 56, continueNrmPosY = 32;

    [Authored] CanvasGroup actionCanvasGroup, unitCanvasGroup, footerCanvasGroup;
    [Authored] public UIRect topTrans, bottomTrans, replayTrans;
    [Authored] ClipPlayer mainAnim;
    [Authored("takes the swipes of a choice where they meet no unit")] public UIProxyButton touchTarget;
    [Authored] public BtlButton menuBtn;
    [Authored("in a battle, in a replay")] ChangeSpriteImage menuBtnChangeImage;
    [Authored] public AutoBattleButton autoBtn;
    [Authored] public BattleUiBoss bossUI;
    [Authored("by place in the deck")] public List<BattleUiUnit> unitUiList = [];
    [Authored] Material unitFaceMaterial;
    [Authored("flash when the party gets up again")] SkeletonGraphic[] continueSkills = [];
    [Authored] SkeletonGraphic continueSpecial;
    [Authored("two for each unit's panel")] SkeletonGraphic[] continueBars = [];
    [Authored("covers all of the panel")] UIRect disableAll;
    [Authored(Optional = true)] ProxyComponentBase[] proxyComps = [];
    [Authored] UIMsgTextBinder uiMsg;

    readonly ProxyComponentHelper proxyCompHelper = new();
    readonly MaterialManager unitFaceMaterials = new();
    /// <summary>
    /// showBoss says whether the gauge is meant to be there, not whether it is still visible: it
    /// turns false as soon as a slide-out begins.
    /// </summary>
    bool showBoss, shouldBeSlideInBoss, isArenaReplay;

    public override void Init(BattleManager mng, BattleUIManager uiMng)
    {
        // Has to come first, since InitCommands and ShowAutoButton already use the managers it
        // stores.
        base.Init(mng, uiMng);
        isArenaReplay = mng.IsPlayback;
        InitCommands();
        menuBtn.SetSelectable(false);
        ShowAutoButton(false, false);
        HideContinue();
        bossUI.Show(false);
        // Exactly one of the two areas shows: the commands in a battle, the replay's own in a
        // replay.
        bottomTrans.SetShown(!isArenaReplay);
        replayTrans.SetShown(isArenaReplay);
        menuBtnChangeImage.SetImageSprite(isArenaReplay ? 1 : 0);
        mainAnim[BossGaugeShowAnim].Layer = mainAnim[BossGaugeSlideAnim].Layer = mainAnim[BossGaugeSlideOutAnim].Layer =
            BossLayer;
        // Panel clips have a layer apart from the boss clips, so that the boss gauge can move
        // while the panel does.
        mainAnim[PanelShowAnim].Layer = mainAnim[PanelSlideAnim].Layer = PanelLayer;
        disableAll.SetShown(false);
        uiMsg.Reset();
        if (mng.IsArena) LoadArenaTemplates(isArenaReplay);
    }

    public void OnLoaded(LocalizeResolvers resolvers) => ProxyComponentHelper.OnLoadedComps(proxyComps, resolvers);

    /// <returns>Everything is there.</returns>
    public bool UpdateLoad() => proxyCompHelper.UpdateLoad(proxyComps);

    /// <summary>Once a battle step.</summary>
    public override void UpdateMe()
    {
        // Stands before the test for an operated unit, so the boss gauge goes on even while there
        // is none.
        if (bossUI.Owner.Active) bossUI.UpdateMe(Manager.TimeStops.IsAny);
        if (Manager.OperationUnit == null) return;
        ArenaHeaderUI.IfExists?.UpdateLogic();
        replayPanel.IfExists?.UpdateMe();
        // A replay needs only the steps above; the command buttons and the party's own panels are
        // out of use there.
        if (isArenaReplay) return;
        attackBtn.UpdateMe();
        UpdateSkillBtn();
        // Called once on the type, ahead of the loop, so the blink isn't stepped again for each
        // panel.
        BattleUiUnit.UpdateBlink();
        foreach (var panel in unitUiList) panel.UpdateMe();
        magicBtn.UpdateMe();
    }

    // The party

    public List<BattleUiUnit> GetUnitUIList(BattleUnit unit) =>
        replayPanel != null ? replayPanel.GetUnitUIList(unit) : unitUiList;

    public Material? GetUnitFaceMaterial(Material? refMaterial) =>
        unitFaceMaterials.GetMaterial(refMaterial, unitFaceMaterial);

    public void SetupPlayerUI()
    {
        if (replayPanel != null)
        {
            replayPanel.SetupPlayerUIForReplay();
            return;
        }
        for (var i = 0; i < unitUiList.Count; i++)
        {
            var unit = Manager.PlayerParty.GetUnitByDeckIndex(i);
            // A missing unit, or one that no longer exists, is passed as null, which empties the
            // panel at that place.
            unitUiList[i].SetUnitData(UIMng, unit != null && unit.IsExist ? unit : null);
        }
    }

    public void SetupPlayerUI(BattleUnit unit)
    {
        var panels = GetUnitUIList(unit);
        // A unit whose place has no panel is passed over: with four panels, places 0 to 3 are
        // accepted and -1 or 4 is not.
        if (unit.DeckIndex >= 0 && unit.DeckIndex < panels.Count) panels[unit.DeckIndex].SetUnitData(UIMng, unit);
    }

    public void HidePlayerUI(BattleUiUnit ui) => ui.SetUnitData(UIMng, null);

    public void UpdateUnitUI(BattleUnit? operationUnit)
    {
        // Without an operated unit the buttons and panels keep what they showed last.
        if (operationUnit == null) return;
        ApplyUnitSelectable(operationUnit);
        SetSkillBtn(operationUnit);
    }

    public void ApplyUnitSelectable(BattleUnit? operationUnit)
    {
        if (replayPanel != null)
        {
            replayPanel.ApplyUnitSelectable(operationUnit);
            return;
        }
        foreach (var panel in unitUiList) panel.UpdateScale(panel.unit == operationUnit, false);
        operationUnit.IfExists?.ApplyBadStatusToPanel(true);
    }

    public void PlayContinue(BattleUnit? unit)
    {
        if (unit == null) return;
        for (var i = 0; i < continueSkills.Length; i++)
            continueSkills[i].ShowPlaying(SkillOf(unit, i) is not null, "anim_sp");
        continueSpecial.ShowPlaying(unit.Status.SpecialSkill is { Hidden: false }, "anim_bd");
        for (var i = 0; i < continueBars.Length; i++)
        {
            // Two marks in a row belong to one panel: marks 4 and 5 both give panel 2. The list of
            // panels therefore has to be at least half as long as continueBars.
            var member = unitUiList[i / 2].unit;
            continueBars[i].ShowPlaying(member != null, "anim_hp");
            // Only the first mark of each pair is moved, to 56 on the operated unit's panel and to
            // 32 on the others; the second keeps its authored height.
            if (i % 2 == 0) continueBars[i].Owner.Rect.SetY(member == unit ? continueOpePosY : continueNrmPosY);
        }
    }

    public void HideContinue()
    {
        // Takes in every mark that PlayContinue can show; one added there has to be added here as
        // well, or it stays on screen.
        foreach (var mark in continueSkills.Concat(continueBars).Append(continueSpecial)) mark.SetShown(false);
    }

    // The panel as a whole

    public void SlideInPanel()
    {
        mainAnim.Replay(PanelSlideAnim);
        // The replay's panel gets the same cue, so both come into view together.
        replayPanel.IfExists?.SlideInPanel();
    }


    public void ShowPanel()
    {
        mainAnim.Replay(PanelShowAnim);
        replayPanel.IfExists?.ShowPanel();
    }

    public void Allow(HudAccess access)
    {
        // Both groups follow the one flag for skills, while the unit panels below have their own;
        // the party can thus stay open to touches while the commands are closed.
        actionCanvasGroup.Interactable = footerCanvasGroup.Interactable = Has(HudTouches.Skills);
        unitCanvasGroup.Interactable = Has(HudTouches.Panels);
        unitCanvasGroup.Alpha = Manager.IsSelecting ? RestingAlpha : 1;
        disableAll.SetShown(access.IsCovered);
        menuBtn.SetShown(access.HasMenu);
        menuBtn.SetSelectable(Has(HudTouches.Menu));
        autoBtn.Allow(Has(HudTouches.Auto));
        // Has to run before the line for targetSelectBtn, because SetFullAuto sets that button
        // too. In the UnitSelect state without full auto it would switch the button on, and the
        // next statement switches it off again.
        SetFullAuto(access.IsFullAuto);
        // A choice has the button that opened it to go on with.
        targetSelectBtn.SetSelectable(!Manager.IsNowState(BattleManager.StateType.UnitSelect)
            && !access.IsFullAuto);
        // The other half of the rule above: the choice of a target closes this button, and the
        // choice of a unit leaves it open.
        unitSelectBtn.SetSelectable(!Manager.IsNowState(BattleManager.StateType.TargetSelect));

        // One shared bit is enough, so a value that combines several touches passes as soon as any
        // of them is allowed.
        bool Has(HudTouches touch) => (access.Touches & touch) != 0;
    }

    // The top

    public void ShowAutoButton(bool show, bool animated) =>
        autoBtn.Show(show, Manager.Steering.IsAutoBattle(false), animated);

    public bool IsShownBossGauge() => showBoss;

    public void ShowBossGauge(bool show)
    {
        showBoss = show;
        // Drops a slide-in that is still waiting, or OnUpdate would bring the gauge back after it
        // was hidden here.
        shouldBeSlideInBoss = false;
        bossUI.Show(show);
        mainAnim.Replay(BossGaugeShowAnim);
    }

    /// <summary>With the next frame in which the panel shows.</summary>
    public void SlideInBossGauge() => shouldBeSlideInBoss = !showBoss;

    public void SlideOutBossGauge()
    {
        // The gauge object stays active and goes on being updated until the clip calls
        // OnBossSlideOutFinished; IsShownBossGauge already answers false in the meantime.
        if (showBoss) mainAnim.Replay(BossGaugeSlideOutAnim);
        showBoss = false;
    }

    /// <summary>The clip calls it.</summary>
    public void OnBossSlideOutFinished() => bossUI.Show(false);

    protected override void OnUpdate()
    {
        if (!shouldBeSlideInBoss) return;
        showBoss = true;
        // Cleared at once, so one request plays the slide a single time.
        shouldBeSlideInBoss = false;
        // The gauge is made visible before its clip starts, as it may have been hidden until now.
        bossUI.Show(true);
        mainAnim.Replay(BossGaugeSlideAnim);
    }
}
