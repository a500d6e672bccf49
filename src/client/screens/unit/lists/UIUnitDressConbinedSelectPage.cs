/*
 * Shows the player's units with their outfits, and sends a tap on to the unit's detail page or to
 * the dialog that liberates an outfit. The door opens the page through EnterModal, which fills the
 * grid and gives it the page's touch events; the taps come back through OnSelectItem. After a
 * liberation the path runs from the dialog's callback through a white fade and the first-get page
 * to OnFinishFirstGetEffect. Tutorials step in on entry, when a focus target is registered, and
 * after the first-get page.
 */
using Tessary.Tutorial;

namespace Tessary.UI.Unit;

sealed class UnitListDoor() : PageDoor<UIUnitDressConbinedSelectPage>(UIPageManager.Page.Unit)
{
    protected override void Enter(UIUnitDressConbinedSelectPage page, PageCall call) => page.EnterModal(call.Closed);
}

/// <summary>The player's units, and below them the outfits that souls can liberate.</summary>
public sealed class UIUnitDressConbinedSelectPage : UnitListPage<UIUnitDressConbinedSelectPage>
{
    const float DisplayFadeOutTime = 0.5f, WhiteFadeTime = 0.5f;

    [Authored] UIUnitDressConbinedGrid conbinedGrid;
    [Authored] SceneObject unitLiberateDialogTemplate;

    UIUnitLiberateDialog? unitLiberateDialog;
    Action? endCallback;

    public void EnterModal(Action? end)
    {
        Init();
        endCallback = end;
        Open(new PageContext
        {
            showTitle = PageContext.ShowMode.Show,
            title = Wording.Of(UnitMsg.UnitList),
            showSubText = PageContext.ShowMode.Hide,
            showBackButton = PageContext.ShowMode.Hide,
        });
        conbinedGrid.Setup(TouchEvent);
        var lessons = TutorialManager.Instance;
        // The flag asks for the lead unit to be scrolled into view. It is read here and then
        // switched off, so it acts on one entry each time it is set.
        if (lessons.isActiveSequenceControlFlg(ControlFlg.UnitListSetup))
            conbinedGrid.SetScrollPositionByItem(MasterUtil.GetCreateUserMst().LEAD_UNIT_ID);
        lessons.SequenceControlFlgOff(ControlFlg.UnitListSetup);
        TryDressLesson();
    }

    public void EndQuery() => Close(endCallback);

    /// <summary>
    /// While the fader covers the screen the back button is refused, so the page can't close
    /// between a liberation and its first-get page.
    /// </summary>
    public override bool CanHideByBackButton(PageContext context) => !CommonUIManager.Instance.IsShowFader();
    public override void HideByBackButton(PageContext context) => EndQuery();

    public override void OnTutorialEvent(TutorialEvent evt)
    {
        if (evt != TutorialEvent.Register || !UnitUtil.CheckMultipleDress(out var unitId)) return;
        // The grid moves to the unit before its icon is looked up; if no icon is found even then,
        // no focus target is registered.
        conbinedGrid.SetScrollPositionByItem(unitId);
        var icon = conbinedGrid.FindUnitIconInstance(unitId);
        if (icon != null) TutorialManager.Instance.RegisterFocusTarget(icon.Owner);
    }

    protected override void OnStoreChanged() => conbinedGrid.Refresh();

    protected override void OnShown() => RankGain.TellPending();

    protected override void OnSelectItem(UIButtonBase item, bool isLongPress)
    {
        // Long presses do nothing here, and a tap is dropped while a dialog is held, so no second
        // copy is opened over the first.
        if (isLongPress || unitLiberateDialog != null) return;
        GameSound.PlaySe((uint)SeId.Decision);
        if (item.UserData is UIUnitData unit) OnSelectedUnit(unit);
        else if (item.UserData is UIUnitDressIcon.Parameter dress) OnSelectedDress(dress);
    }

    protected override void OnDestroyed()
    {
        // The dialog is a copy made by this page and has an owner of its own, so it is destroyed
        // together with the page.
        if (unitLiberateDialog != null) Destroy(unitLiberateDialog.Owner);
        base.OnDestroyed();
    }

    static void TryDressLesson()
    {
        if (UnitUtil.CheckMultipleDress(out _)) TutorialManager.Instance.TryStartTutorial(TutorialType.Dress);
    }

    static void OnSelectedUnit(UIUnitData unit) =>
        UIUnitDetail.CreateInstance()!.EnterModal(unit, UIUnitDetail.ViewMode.Standard);

    void OnSelectedDress(UIUnitDressIcon.Parameter dress)
    {
        var rank = RankGain.Watch();
        unitLiberateDialog = unitLiberateDialogTemplate.Copy().Get<UIUnitLiberateDialog>()!;
        unitLiberateDialog.EnterModal(LayerTypes.High, isUpdated =>
        {
            if (!isUpdated) return;
            rank.Note(UnitMsg.LiberationBonus);
            ShowFirstGetEffect(dress.UnitDressID);
        });
        unitLiberateDialog.Setup(dress);
    }

    void ShowFirstGetEffect(int dressId)
    {
        var common = CommonUIManager.Instance;
        common.FadeInColor(DisplayFadeOutTime, Color.White, () =>
        {
            // The first-get page opens only in the fade's callback, behind full white. The white
            // stays up until OnFinishFirstGetEffect takes it away.
            UIFirstGetPage.CreateInstance()!.EnterModal(CmnItemType.CmnItemTypeUnitDress, dressId,
                OnFinishFirstGetEffect, null);
            common.HideCommonUI(true, CommonUIManager.ShowMode.All);
        });
    }

    void OnFinishFirstGetEffect()
    {
        if (CommonUIManager.Instance.IsShowFader()) CommonUIManager.Instance.FadeOut(WhiteFadeTime, null);
        TryDressLesson();
    }
}
