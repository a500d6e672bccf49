using static Ovrane.StateMachineDelegator;
using static Tessary.Battle.BattleManager;

namespace Tessary.Battle;

/// <summary>The battle stands still before its menu, and before the choice of a target, a leader or a magic.</summary>
public sealed class Menus(BattleManager battle)
{
    /// <summary>Who asks the music to be quiet.</summary>
    const int ChoiceDuck = 1000, MenuDuck = 1200;

    bool isChoiceOpen;

    IBattleHud Hud => battle.Hud;

    /// <summary>Asks for the choice, or in it moves on to the next candidate.</summary>
    public void TouchSelect(StateType choice)
    {
        if (battle.IsNowState(choice))
        {
            BattleUtils.PlaySe2(BattleSoundIDs.TargetChange);
            Hud.NextTarget();
        }
        else if (!battle.IsSelecting && !battle.Pause.IsOn && HasCandidates(choice)) battle.Wishes.ForChoice(choice);
    }

    /// <param name="menu">Magic, or the choice of a target or a leader.</param>
    public bool CanOpen(StateType menu) =>
        battle.IsFighting && battle.IsCalm && battle.OperationUnit is { Exists: true } unit
        && (menu == StateType.Magic ? unit.IsAlive() : unit.IsTargetSelectState() && HasCandidates(menu));

    bool HasCandidates(StateType choice) => choice == StateType.TargetSelect
        ? battle.EnemyParty.IsSelectable(true)
        : battle.PlayerParty.IsSelectable(false);

    /// <summary>TargetSelect and UnitSelect: until somebody is chosen, if there is a choice.</summary>
    public void Select(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                battle.Wishes.DropMenu();
                var choice = battle.GetNowState();
                isChoiceOpen = HasCandidates(choice)
                    && (choice == StateType.TargetSelect ? Hud.ShowTargetSelectPanel() : Hud.ShowUnitSelectPanel());
                if (isChoiceOpen) Hold(TimeStopCause.Target, ChoiceDuck);
                else battle.ReserveNextState(StateType.Main);
                break;
            case Signal.Execute:
                battle.StepChoice();
                break;
            case Signal.Exit when isChoiceOpen:
                battle.Spotlight.DimOffUnits();
                Release(TimeStopCause.Target, ChoiceDuck);
                battle.CameraMng.ResetCamera();
                break;
        }
    }

    /// <summary>From the player's wish for a magic until one is chosen, or none.</summary>
    public void Magic(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                battle.Wishes.DropMenu();
                Hold(TimeStopCause.Menu, ChoiceDuck);
                Hud.ShowMagicPanel();
                break;
            case Signal.Execute:
                battle.StepChoice();
                break;
            case Signal.Exit:
                battle.Spotlight.DimOffUnits();
                Hud.ApplyUnitSelectable(battle.OperationUnit);
                Release(TimeStopCause.Menu, ChoiceDuck);
                break;
        }
    }

    /// <summary>From the touch of its button until it closes, back to the fight or to GiveUp.</summary>
    public void Menu(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                battle.Steering.OnMenuOpened();
                BattleUtils.PlaySe2(BattleSoundIDs.Decide);
                Hold(TimeStopCause.Menu, MenuDuck);
                Hud.ShowBattleMenu();
                battle.Replay.EnableDragControl(false);
                break;
            case Signal.Execute:
                Effect.EffectManager.Instance.UpdateMe();
                break;
            case Signal.Exit:
                Release(TimeStopCause.Menu, MenuDuck);
                battle.CameraMng.ResetCamera(0.3f);
                battle.Steering.OnMenuClosed();
                battle.Replay.EnableDragControl(true);
                break;
        }
    }

    /// <summary>The field lies still, and its music is low.</summary>
    void Hold(TimeStopCause cause, int duck)
    {
        battle.TimeStops.Begin(cause);
        Hud.ResetAttackButton();
        GameSound.DuckInBgm(duck);
    }

    /// <summary>Who goes elsewhere than back leaves nothing open.</summary>
    void Release(TimeStopCause cause, int duck)
    {
        if (battle.GetNowState() is not (StateType.Main or StateType.GiveUp)) Hud.CloseMenus();
        battle.TimeStops.End(cause);
        GameSound.DuckOutBgm(duck);
    }
}
