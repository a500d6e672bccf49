/*
 * Holds the battle still for the magic panel and the battle menu, and builds the message boxes
 * used elsewhere. Both menu states call HoldForMenu on entering and on leaving, and neither runs
 * the fight in between: one updates the choice, the other only the effects. Tell shows a notice
 * with one button, while Ask passes a yes or no to its caller.
 */
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle;

/// <summary>The menus before which a battle stands still.</summary>
public sealed partial class BattleManager
{
    /// <summary>Who asks the music to be quiet.</summary>
    const int ChoiceDuck = 1000, MenuDuck = 1200;

    public static int GetBattleConfigValue(ConfigBattleType type) => Store.BattleSetting.GetValue(type);

    public void OnClickCloseMagic() => CameraMng.ResetCamera();

    void BattleStateMagic(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                Wishes.OnMagicOpened();
                HoldForMenu(true, TimeStopCause.Menu, ChoiceDuck);
                Hud.ShowMagicPanel();
                break;
            case Signal.Execute:
                UpdateChoice();
                break;
            case Signal.Exit:
                Spotlight.DimOffUnits();
                // The panel may have been showing another unit's choices, so they go back to those
                // of the operated unit.
                Hud.ApplyUnitSelectable(OperationUnit);
                HoldForMenu(false, TimeStopCause.Menu, ChoiceDuck);
                break;
        }
    }

    void BattleStateMenu(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                Steering.OnMenuOpened();
                BattleUtils.PlaySe2(BattleSoundIDs.Decide);
                HoldForMenu(true, TimeStopCause.Menu, MenuDuck);
                Hud.ShowBattleMenu();
                // In a replay this ends a free camera before the menu covers the field; it is
                // allowed again on exit.
                Replay.EnableDragControl(false);
                break;
            case Signal.Execute:
                Effects.UpdateMe();
                break;
            case Signal.Exit:
                HoldForMenu(false, TimeStopCause.Menu, MenuDuck);
                CameraMng.ResetCamera(0.3f);
                Steering.OnMenuClosed();
                Replay.EnableDragControl(true);
                break;
        }
    }

    /// <summary>The field lies still, and its music is low. Who goes elsewhere than back leaves nothing open.</summary>
    void HoldForMenu(bool hold, TimeStopCause cause, int duck)
    {
        // Both calls of a pair must give the same cause and duck, or the stop or the quiet music
        // would outlast the menu. The fight stands still as long as any cause is left.
        if (hold)
        {
            TimeStops.Begin(cause);
            Hud.ResetAttackButton();
            GameSound.DuckInBgm(duck);
        }
        else
        {
            // When stateType is Main or GiveUp, the menus are not closed here; for any other state
            // they are.
            if (stateType is not (StateType.Main or StateType.GiveUp)) Hud.CloseMenus();
            TimeStops.End(cause);
            GameSound.DuckOutBgm(duck);
        }
    }

    /// <summary>Goes with the battle.</summary>
    UISimpleDialog NewMessageBox() => WindowOwner.Keep(this, Common.GetMessageBox());

    void Tell(UiBuiltInMsg title, UiBuiltInMsg text, UiBuiltInMsg button, Action closed)
    {
        var texts = AppManager.Instance.UiBuiltInMsgManager;
        NewMessageBox().EnterModal(closed, new()
        {
            title = texts.GetUiMsg(title),
            content = texts.GetUiMsg(text),
            cbutton = texts.GetUiMsg(button),
            layer = LayerTypes.Top,
            unscaledTime = true,
        });
    }

    /// <summary>
    /// Yes is the right button and no the left.
    /// </summary>
    public static DialogParam Question(UiMsg title, UiMsg text, UiMsg yes, UiMsg no) => new()
    {
        title = UiMsgUtil.GetUiMsg(title),
        content = UiMsgUtil.GetUiMsg(text),
        rbutton = UiMsgUtil.GetUiMsg(yes),
        lbutton = UiMsgUtil.GetUiMsg(no),
        layer = LayerTypes.Top,
        unscaledTime = true,
    };

    /// <summary>
    /// Only Yes counts as consent; every other result reaches the caller as false.
    /// </summary>
    public void Ask(DialogParam question, Action<bool> answered) =>
        NewMessageBox().EnterModalYN(result => answered(result == UISimpleDialog.Result.Yes), question);
}
