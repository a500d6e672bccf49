/*
 * Runs the pause menu from Setup to one answer, Close or GiveUp, given to the owner's callback.
 * Setup fills the page and shows it, or in shortcut mode skips it and opens the settings alone.
 * While the settings, a unit's status or the give-up question is open, canvasGroup keeps the page
 * from taking input, and OnCloseWindow or OnSelectGiveUp gives it back. The backdrop's fade runs
 * in sm, stepped by OnUpdate, and the battle's camera is switched off once the backdrop is full.
 */
using Ovrane.Localization;

namespace Tessary.Battle.UI;

/// <summary>The pause menu. In a replay it has no page of its own, and is just the settings.</summary>
public sealed partial class BattleMenuDlg : UICommonWindow
{
    const string iconTemplateName = "menuUnit";
    const int NumSlots = 4;

    /// <summary>The backdrop lets the battle show, until a window opens over the page.</summary>
    const float HalfMask = 0.6f, MaskTime = 0.2f;

    public enum BattleMenuEvent
    {
        Close = 0,
        GiveUp = 1,
    }

    public delegate void BattleMenuCallback(BattleMenuEvent evt);

    [Authored] Image backDrop;
    [Authored("holds the menu and its windows")] UIRect layer;
    [Authored("of the page")] CanvasGroup canvasGroup;
    [Authored] UIRect unitGroup;
    [Authored] UIProxyButton retireButton, settingButton;
    [Authored] BattleSettingDlg settingDlg;
    [Authored] BattleStatusDlg statusDlg;
    [Authored] UIMsgTextBinder uiMsg;

    readonly MiniStateMachine sm = new();
    BattleManager manager;
    BattleMenuCallback? closeCallback;
    bool shortCutMode;

    public void Setup(BattleManager manager, LocalizeResolvers resolvers, bool shortCutSoundMenu,
        BattleMenuCallback closeCallback)
    {
        this.manager = manager;
        this.closeCallback = closeCallback;
        shortCutMode = shortCutSoundMenu;
        uiMsg.Reset();
        settingButton.SetClickCallback(OnClickSetting);
        retireButton.SetClickCallback(OnClickRetire);
        closeButton.IfExists?.SetClickCallback(OnClose);
        layer.Owner.Active = true;
        canvasGroup.Interactable = true;
        if (shortCutMode)
        {
            // Only the page is switched off; layer stays on, since it also holds the settings
            // window.
            Owner.Active = false;
            OnClickSetting();
            return;
        }
        if (!manager.IsArena) SetQuestPage();
        SetUnits(resolvers);
        Show(true);
    }

    public override void Show(bool show)
    {
        if (!shortCutMode) base.Show(show);
        else if (!show) OnHide();
    }

    /// <summary>With the windows that have opened over it, and without an answer.</summary>
    public void Dismiss()
    {
        // Dropped first, because closing the settings in shortcut mode leads through OnCloseWindow
        // to OnClose, which would otherwise answer.
        closeCallback = null;
        foreach (var window in (UICommonWindow[])[settingDlg, statusDlg, this])
            if (window.Owner.Active) window.Close();
    }

    public override void OnBackKey() => OnClose();

    protected override void OnHide() => Owner.Active = layer.Owner.Active = false;

    protected override void OnUpdate()
    {
        if (sm.active) sm.Update();
    }

    void OnClose() => Answer(BattleMenuEvent.Close);

    /// <summary>Once an opening; the owner closes the menu.</summary>
    void Answer(BattleMenuEvent answer)
    {
        var callback = closeCallback;
        // Cleared before the call, so an answer given from within the callback finds null and goes
        // nowhere.
        closeCallback = null;
        callback?.Invoke(answer);
    }

    void SetUnits(LocalizeResolvers resolvers)
    {
        for (var i = 0; i < NumSlots; i++)
        {
            var slot = i < unitGroup.ChildCount
                ? unitGroup.Children[i].Owner.Get<BtlMenuUnit>()
                : resolvers.GetGraphicComponent<BtlMenuUnit>(iconTemplateName, unitGroup);
            if (slot == null) return;
            // Null for a deck place without a unit. Declared inside the loop, so each slot's click
            // keeps its own unit.
            var unit = manager.PlayerParty.UnitList.Find(each => each.DeckIndex == i);
            slot.Setup(unit, () => OnClickUnit(unit!));
        }
    }

    void OnClickUnit(BattleUnit unit)
    {
        canvasGroup.Interactable = false;
        statusDlg.Setup(unit, OnCloseWindow);
        ToFullMask();
    }

    void OnClickSetting()
    {
        canvasGroup.Interactable = false;
        settingDlg.Setup(manager, OnCloseWindow);
        if (!shortCutMode) ToFullMask();
    }

    void OnCloseWindow(int phase)
    {
        // Closing brings the half mask back while the window goes; the page takes input again only
        // at Hidden, when in shortcut mode the menu itself answers Close.
        if (phase == BattleMenuBaseDlg.Hidden)
        {
            canvasGroup.Interactable = true;
            if (shortCutMode) OnClose();
        }
        else if (!shortCutMode) ToHalfMask();
    }

    void OnClickRetire()
    {
        canvasGroup.Interactable = false;
        manager.Hud.ShowGiveUpDialog(forResign: true, manager.IsArena, OnSelectGiveUp);
    }

    void OnSelectGiveUp(bool giveUp)
    {
        // After a yes the page stays locked, as the owner is about to close the menu.
        canvasGroup.Interactable = !giveUp;
        if (giveUp) Answer(BattleMenuEvent.GiveUp);
    }

    void ToFullMask() => sm.Start(UpdateFullMask);

    void ToHalfMask()
    {
        // The camera must draw again before the backdrop starts to clear, or the battle would be
        // missing behind it.
        manager.CameraMng.ShowCameraByUI(true);
        sm.Start(UpdateHalfMask);
    }

    /// <summary>What can't be seen needn't be drawn.</summary>
    void UpdateFullMask(MiniStateMachine machine)
    {
        if (Mask(HalfMask, 1)) manager.CameraMng.ShowCameraByUI(false);
    }

    void UpdateHalfMask(MiniStateMachine machine) => Mask(1, HalfMask);

    /// <returns>It is there.</returns>
    bool Mask(float from, float to)
    {
        var share = sm.GetProgress(MaskTime);
        // From 0.6 to 1, a share of 0.5 gives an alpha of 0.8. True comes only at the end, so the
        // camera isn't cut while the battle can still be seen.
        backDrop.Color = backDrop.Color.WithAlpha(float.Lerp(from, to, share));
        if (share >= 1) sm.Stop();
        return share >= 1;
    }
}
