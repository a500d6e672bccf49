/*
 * Answers the battle's calls to its display with countdowns, and gives commands from Act, which
 * has to run once a frame after Init has set the battle. A panel that the battle opens only stores
 * a choice; Act carries it out when its time is over and sends the battle back to its main state.
 * Apart from that, Act now and then gives a command, or in a replay does what a viewer can do. All
 * chance comes from one seeded source, so one more draw anywhere shifts those that follow.
 */
using static Tessary.Battle.BattleManager;

namespace Vantrel.Tests;

/// <summary>
/// Stands in for a battle's display and for its player, who gives at random every command that the battle allows. As a
/// replay's viewer he pauses, hurries, drags and looks at others.
/// </summary>
public sealed class RandomCommander(int seed) : IBattleHud
{
    /// <summary>In frames.</summary>
    const int ChoiceTime = 40, CutInTime = 60, SumTime = 90, DragTime = 30, LongestPause = 200, MeanRest = 12;

    readonly Random dice = new(seed);
    BattleManager battle;

    /// <summary>What the player does with the open panel when he has looked at it.</summary>
    Action? choice;

    /// <summary>
    /// Frames left, counted down by Act. Zero or less means over, so cutInLeft and sumLeft may go
    /// on falling.
    /// </summary>
    int choiceLeft, cutInLeft, sumLeft, dragLeft, pauseLeft;
    bool isDragging;

    bool IBattleHud.IsEnable => battle.Allows(HudTouches.Commands);

    void IBattleHud.Init(BattleManager manager) => battle = manager;

    void IBattleHud.PlayCutIn(int unitDressID, int characterIndex) => cutInLeft = CutInTime;
    bool IBattleHud.IsPlayCutIn() => cutInLeft > 0;
    void IBattleHud.StopCutIn() => cutInLeft = 0;
    void IBattleHud.ShowBreakDamage(int value) => sumLeft = SumTime;
    bool IBattleHud.IsFinishedShowBreakDamage() => sumLeft <= 0;

    /// <summary>
    /// The panel counts as open at once, but the target is chosen 40 calls of Act later. By then
    /// the chooser or the last enemy may be gone; then the aim stays as it is, and the battle still
    /// returns to its main state.
    /// </summary>
    bool IBattleHud.ShowTargetSelectPanel() => Open(() =>
    {
        if (battle.OperationUnit is not { Exists: true } chooser || AnyOf(battle.EnemyParty) is not { } target) return;
        battle.LogMng.CreateTargetChangeLog(chooser, target);
        chooser.Aim.SetNextTargetUnit(target);
    });

    bool IBattleHud.ShowUnitSelectPanel() => Open(() =>
    {
        // Only one living unit is drawn. If it can't be operated, nobody changes, and no other is
        // tried.
        if (AnyOf(battle.PlayerParty) is not { Operatable: true } unit) return;
        battle.LogMng.CreateChangeUnit(unit, 1);
        battle.Leadership.Change(unit, true, false);
    });

    void IBattleHud.ShowMagicPanel() => Open(() =>
    {
        if (battle.OperationUnit is not { Exists: true } caster) return;
        // One time in three a summon, with its points filled up first; otherwise the first magic
        // of the list, if the caster can use it.
        if (dice.Next(3) == 0)
        {
            battle.PlayerParty.IncSummonPoint(battle.PlayerParty.SummonPoint.Max);
            battle.OnSelectSummon();
        }
        else if (caster.IsAlive() && caster.CanUseMagic() && caster.Status.MagicList is [var magic, ..])
        {
            caster.AddMp(caster.GetMaxStatus(StatusType.Mp, true));
            battle.ReserveMagic(caster, magic, AnyOf(battle.EnemyParty));
        }
    });

    void IBattleHud.ShowBattleMenu() => Open(static () => { });
    /// <summary>
    /// With the choice dropped, Act neither carries it out nor reserves the main state.
    /// </summary>
    void IBattleHud.CloseMenus() => choice = null;

    void IBattleHud.StartDragControl() => isDragging = true;
    bool IBattleHud.IsEnabledDragMode() => isDragging;

    /// <summary>
    /// True only if a drag was under way, so a second call in a row gives false.
    /// </summary>
    bool IBattleHud.EndDragControl()
    {
        var wasDragging = isDragging;
        isDragging = false;
        return wasDragging;
    }

    /// <summary>Once a frame.</summary>
    public void Act()
    {
        cutInLeft--;
        sumLeft--;
        // Lets go of the stick once, in the frame where the count reaches 0. A new drag before
        // that starts the 30 frames again.
        if (dragLeft > 0 && --dragLeft == 0) battle.InputMng.Stop(false);
        if (choice is { } decide && --choiceLeft <= 0)
        {
            // Cleared before the call, so that a panel opened by the decision itself keeps its own
            // choice.
            choice = null;
            decide();
            battle.ReserveNextState(StateType.Main);
        }
        // The count may run out while panels are forbidden; the pause then ends in the first frame
        // that allows them.
        if (battle.ReplayControls.IsPaused && --pauseLeft <= 0 && battle.Allows(HudTouches.Panels))
            battle.ReplayControls.OnTouchPause(false);
        if (dice.Next(MeanRest) != 0) return;
        if (!battle.IsPlayback) Command();
        else if (battle.Allows(HudTouches.Panels)) Watch();
    }

    void Command()
    {
        if (battle.Allows(HudTouches.Menu) && dice.Next(60) == 0) battle.OnTouchMenu();
        if (!battle.Allows(HudTouches.Skills) || battle.OperationUnit is not { } unit) return;
        // Of 24 numbers, 0 to 7 attack and 8 to 13 use a skill. A case whose condition fails falls
        // to the default, so 22 moves the stick nine times in ten, as 23 always does.
        var command = dice.Next(24);
        // Some of those that a show keeps for later.
        if (!battle.Allows(HudTouches.Commands) && command is not (>= 8 and < 16 or 18)) return;
        switch (command)
        {
            case < 8: battle.OnTouchAttack(); break;
            case < 14: battle.OnTouchSkill(dice.Next(3)); break;
            case < 16:
                if (dice.Next(4) == 0) unit.AddEther(int.MaxValue / 2, 0);
                battle.OnTouchSpecialBtn();
                break;
            case 16: battle.OnTouchTarget(); break;
            case 17: battle.OnTouchUnit(); break;
            case 18: battle.OnTouchMagicBtn(); break;
            case 19: battle.OnTouchCancelCast(); break;
            case 20 when AnyOf(battle.PlayerParty) is { } other: battle.OnTouchUnitPanel(other); break;
            case 21: battle.OnStrokeStick(); break;
            case 22 when dice.Next(10) == 0: battle.OnTouchAutoBattle(); break;
            default:
                // SinCos gives the sine first, hence y before x. The vector has length 1: an angle
                // of 0 gives (1, 0).
                var (y, x) = MathF.SinCos(dice.NextSingle() * MathF.Tau);
                battle.InputMng.SetInputVector(new(x, y));
                dragLeft = DragTime;
                break;
        }
    }

    void Watch()
    {
        // The numbers from 5 to 15 do nothing, so in most draws the viewer just looks on.
        switch (dice.Next(16))
        {
            case 0:
                pauseLeft = dice.Next(LongestPause);
                battle.ReplayControls.OnTouchPause(true);
                break;
            case 1: battle.ReplayControls.OnTouchFast(dice.Next(2) == 0); break;
            case 2: battle.Replay.OnDragControl(); break;
            case 3 when AnyOf(battle.PartyList[dice.Next(2)]) is { } unit: battle.OnTouchUnitPanel(unit); break;
            case 4 when battle.Allows(HudTouches.Menu) && dice.Next(4) == 0: battle.OnTouchMenu(); break;
        }
    }

    /// <summary>
    /// A panel opened while another waits replaces its choice and starts the time again.
    /// </summary>
    bool Open(Action decide)
    {
        choice = decide;
        choiceLeft = ChoiceTime;
        return true;
    }

    /// <summary>
    /// Null when nobody in the party lives.
    /// </summary>
    BattleUnit? AnyOf(BaseBattleParty party) =>
        party.UnitList.Where(static unit => unit.IsAlive()).OrderBy(_ => dice.Next()).FirstOrDefault();
}
