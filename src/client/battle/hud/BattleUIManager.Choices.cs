/*
 * Opens and closes the target, unit, magic and pause choices. LoadMenus asks for their templates
 * and InitMenus ties them to the battle once they are there. Each panel is opened with a callback
 * that applies the answer, hides the panel and reserves the next state. CloseMenus shuts them from
 * outside and reserves none. The clock of a time limit can be lent to the choice of a unit;
 * timerHome remembers where it has to return.
 */
using System.Diagnostics.CodeAnalysis;

namespace Tessary.Battle.UI;

// What the battle stands still for: the choice of a unit, the magics, the pause menu and the questions. Each gives the
// battle back to its main state when it closes, and so does one whose template is missing.
public sealed partial class BattleUIManager
{
    const string TargetCanvasName = "TargetCanvas", MenuCanvasName = "MenuCanvas",
        ArenaMenuCanvasName = "MenuCanvasArena";
    const int StepSound = 100600, DecideSound = 100010;

    /// <summary>Where the clock belongs while it is lent.</summary>
    (Transform Clock, Transform Parent, Vector3 Place)? timerHome;

    public BattleUiMenuGroup? menuGroup { get; private set; }
    public BattleUiTargetGroup? targetGroup { get; private set; }

    /// <summary>
    /// The templates arrive through callbacks, so this can be false for a while after LoadMenus.
    /// The attribute lets callers use all four parts without further checks.
    /// </summary>
    [MemberNotNullWhen(true, nameof(MainPanel), nameof(menuGroup), nameof(targetGroup), nameof(battleLocal))]
    bool HasMenus => HasPanel && menuGroup != null && targetGroup != null && battleLocal != null;

    public Transform? GetDialogLayer() => menuGroup != null ? menuGroup.GetDialogLayer() : null;

    /// <summary>
    /// False means that nothing has opened, so no callback will follow and the caller must not wait
    /// for one.
    /// </summary>
    public bool ShowTargetSelectPanel() =>
        manager.OperationUnit != null
            && ShowChoice(manager.EnemyParty, manager.OperationUnit.Aim.GetOpponentTargetUnit(), OnSelectedTarget);

    public bool ShowUnitSelectPanel() => ShowChoice(manager.PlayerParty, manager.OperationUnit, OnSelectedUnit);

    public void NextTarget()
    {
        if (HasMenus) targetGroup.UnitSelect.SelectNext();
    }

    public void SelectCurrent()
    {
        if (HasMenus) targetGroup.UnitSelect.SelectCurrent();
    }

    public void ShowMagicPanel()
    {
        if (!HasMenus || manager.OperationUnit == null)
        {
            // No panel opens, so no close callback would ever bring the battle back.
            BackToBattle();
            return;
        }
        menuGroup.MagicPanel.Show(manager.OperationUnit, HideMagicPanel, targetGroup.UnitSelect);
        ShowCombo(false);
        MainPanel.ApplyUnitSelectable(manager.OperationUnit);
    }

    public void ChangeMagicUnit(BattleUnit unit)
    {
        if (HasMenus) menuGroup.MagicPanel.ChangeUnit(unit, fromUpper: true);
    }

    public void ShowBattleMenu()
    {
        if (!HasMenus)
        {
            BackToBattle();
            return;
        }
        menuGroup.BattleMenu.Setup(manager, battleLocal, manager.IsPlayback, HideBattleMenu);
    }

    /// <summary>
    /// Reserves no state itself, unlike the Hide methods below, so whoever calls it decides what
    /// follows. The hit count hidden by the magic panel is brought back here too.
    /// </summary>
    public void CloseMenus()
    {
        if (!HasMenus) return;
        targetGroup.UnitSelect.Hide();
        menuGroup.MagicPanel.Hide();
        ShowCombo(true);
        menuGroup.BattleMenu.Dismiss();
        menuGroup.GiveUpDlg.IfExists?.Close();
    }

    public void ShowGiveUpDialog(bool forResign, bool forArena, Action<bool> closeCallback)
    {
        // Without a menu the question is answered at once, so the caller isn't left waiting: here
        // with true, for the cost of continuing with false.
        if (menuGroup != null) menuGroup.ShowGiveUpDialog(forResign, forArena, closeCallback);
        else closeCallback(true);
    }

    public void ShowContinueCostDialog(int cost, int belongings, Action<bool> closeCallback)
    {
        if (menuGroup != null) menuGroup.ShowContinueCostDialog(cost, belongings, closeCallback);
        else closeCallback(false);
    }

    /// <summary>
    /// The clock of a time limit is drawn with the choice of a unit for as long as that is open, and a script's words
    /// and the count of hits make way for it.
    /// </summary>
    public void SetTimerTrans(bool restore)
    {
        commonGroup.IfExists?.textWindow.PutAside(!restore);
        ShowCombo(restore);
        // The clock is lent only if it isn't already. A second call would otherwise record its
        // place within the choice as its home, and it could never be put back.
        if (restore) ReturnClock();
        else if (timerHome is null && timerUI != null && HasMenus)
        {
            var clock = timerUI.GetParent();
            timerHome = (clock, clock.Parent!, clock.LocalPosition);
            // The place is given in the canvas's own coordinates, so that the clock can be drawn
            // where it was on the screen.
            targetGroup.UnitSelect.SetTimerUI(clock,
                Vector3.Transform(clock.Position, uiCanvas.Transform.WorldToLocal));
        }
    }

    void ShowCombo(bool show) => commonGroup.IfExists?.Combo.Owner.Active = show;

    /// <summary>
    /// Does nothing if no clock is lent, so it may be called at any time, as it is before a terrain
    /// is replaced.
    /// </summary>
    void ReturnClock()
    {
        if (timerHome is not var (clock, parent, place)) return;
        timerHome = null;
        // The saved place is relative to the old parent, so the parent has to be set first.
        clock.SetParent(parent);
        clock.LocalPosition = place;
    }

    void LoadMenus()
    {
        LoadTemplate(manager.IsArena ? ArenaMenuCanvasName : MenuCanvasName,
            template => menuGroup = template.Copy(Transform).Get<BattleUiMenuGroup>());
        LoadTemplate(TargetCanvasName, template => targetGroup = template.Copy(Transform).Get<BattleUiTargetGroup>());
    }

    void InitMenus()
    {
        if (!HasMenus) return;
        menuGroup.Init(manager, BeastID, uiCanvas.Camera);
        menuGroup.OnLoaded(battleLocal);
        targetGroup.Init(manager, targetCamera, touchTarget, MainPanel.touchTarget);
    }

    bool ShowChoice(BaseBattleParty party, BattleUnit? current, BtlUnitSelect.SelectCallback selected)
    {
        if (!HasMenus) return false;
        var panel = MainPanel;
        var forEnemy = party != manager.PlayerParty;
        // Both choices leave out the dead. Only for the player's own party is it checked whether a
        // unit can be operated. If the panel declines, no sound is played.
        if (!targetGroup.UnitSelect.Setup(party.UnitList, current, forEnemy, forAlives: true, forDeads: false,
            checkOperatable: !forEnemy, selected, OnChange))
            return false;
        BattleUtils.PlaySe2(StepSound);
        return true;

        void OnChange(bool isRight)
        {
            BattleUtils.PlaySe2(StepSound);
            (forEnemy ? panel.targetSelectBtn : panel.unitSelectBtn).Flash();
        }
    }

    void OnSelectedTarget(BattleUnit? unit, bool skipMode)
    {
        // Null leaves the target as it was, and so does a chooser that is gone by now; the panel
        // closes in either case.
        if (unit != null && manager.OperationUnit is { Exists: true } chooser)
        {
            manager.LogMng.CreateTargetChangeLog(chooser, unit);
            chooser.Aim.ChooseTarget(unit);
        }
        HideTargetPanel();
    }

    void OnSelectedUnit(BattleUnit? unit, bool skipMode)
    {
        if (unit != null)
        {
            // With skipMode the log gets 0 and the change false; without it they get 1 and true.
            // The two have to agree.
            manager.LogMng.CreateChangeUnit(unit, skipMode ? 0 : 1);
            manager.Leadership.Change(unit, !skipMode, false);
        }
        // The panel may still show the last one that was looked at.
        UpdateUnitUI(manager.OperationUnit);
        HideTargetPanel();
    }

    void HideTargetPanel()
    {
        BattleUtils.PlaySe2(DecideSound);
        // Only a panel opened under HasMenus calls back here, so the group is there.
        targetGroup!.UnitSelect.Hide();
        BackToBattle();
    }

    void HideMagicPanel()
    {
        menuGroup!.MagicPanel.Hide();
        ShowCombo(true);
        MainPanel!.ApplyUnitSelectable(manager.OperationUnit);
        BackToBattle();
    }

    void HideBattleMenu(BattleMenuDlg.BattleMenuEvent evt)
    {
        menuGroup!.BattleMenu.Close();
        // Giving up is the one answer that leads to another state; every other event resumes the
        // fight.
        if (evt == BattleMenuDlg.BattleMenuEvent.GiveUp) manager.ReserveNextState(BattleManager.StateType.GiveUp);
        else BackToBattle();
    }

    void BackToBattle() => manager.ReserveNextState(BattleManager.StateType.Main);
}
