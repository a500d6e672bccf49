/*
 * Sorts the player's touches by the battle's current state and hands them on. Most go to a helper
 * such as Wishes, Menus or the operated unit's Commands, while others write a record through
 * LogMng or reserve the next state. A unit panel touched in the magic menu changes the Hud
 * directly. A touch on the full screen is also kept in touchedFullScreen until TakeTouch, or a
 * state that waits for a touch, clears it.
 */
namespace Tessary.Battle;

/// <summary>
/// The player's touches. None acts at once: it reserves a state or writes a record, which a later step carries out.
/// </summary>
public sealed partial class BattleManager
{
    /// <summary>Steps until the camera turns to a unit that begins to cast.</summary>
    const int MagicCameraDelay = 5;

    bool touchedFullScreen, isAppPaused;

    public bool IsFighting => stateType is StateType.Main or StateType.Preview;

    public bool IsSelecting => stateType is StateType.TargetSelect or StateType.UnitSelect;

    public void OnTouchTarget() => Menus.TouchSelect(StateType.TargetSelect);
    public void OnTouchUnit() => Menus.TouchSelect(StateType.UnitSelect);

    public void OnTouchAttack()
    {
        // While selecting, the attack button first settles the current choice, then still reaches
        // the unit's own attack command.
        if (IsSelecting) Hud.SelectCurrent();
        if ((IsFighting || IsSelecting) && OperationUnit != null) OperationUnit.Commands.TouchAttackBtn();
    }

    public void OnTouchSkill(int index) => Wishes.ForSkill(index);
    public void OnTouchSpecialBtn() => Wishes.ForSkill(BattleUnit.SpecialButton);
    public void OnTouchMagicBtn() => Wishes.ForMagic();

    public void OnTouchCancelCast() => OperationUnit.IfExists?.Intent.CancelMagic();

    public void OnStrokeStick() => OperationUnit.IfExists?.Commands.OnStrokeStick();

    public void OnTouchMenu()
    {
        if (Allows(HudTouches.Menu)) ReserveNextState(StateType.Menu);
    }

    public void OnTouchBackKey() => OnTouchMenu();

    public void OnTouchFullscreen()
    {
        touchedFullScreen = true;
        switch (stateType)
        {
            // The guard covers both states, so this case must stand before the next one, which
            // takes the same two states outside the arena.
            case StateType.FirstStage or StateType.WaveIn when IsArena: Hud.SkipArenaStart(); break;
            case StateType.FirstStage or StateType.WaveIn: wave.Opening.CutShort(); break;
            case StateType.Summon: Hud.StopMovie(); break;
            case StateType.ArenaResult: Arena.OnTouch(); break;
        }
    }

    /// <returns>It is caught.</returns>
    public bool OnTouchSpirit()
    {
        // True means that the state and the setting allow a catch; it is also returned when there
        // is no phase or haunting.
        if (stateType is not (StateType.Main or StateType.Summon or StateType.Break)
            || BattleConstants.CanCaptureSpirit != 1)
            return false;
        phase?.Haunting?.Catch();
        return true;
    }

    /// <summary>
    /// The order of the cases decides. Outside the magic menu, touching the operated unit does
    /// something only in a replay with a dragged camera, where it leads the view back to that unit.
    /// </summary>
    public void OnTouchUnitPanel(BattleUnit unit)
    {
        if (stateType == StateType.Magic)
        {
            Hud.ChangeMagicUnit(unit);
            Hud.ApplyUnitSelectable(unit);
        }
        else if (!IsCalm && IsSoonCalm && unit != OperationUnit) Wishes.ForLeader(unit);
        else if (!Hud.IsEnable) return;
        else if (IsPlayback && Hud.IsEnabledDragMode()) Replay.SelectWatchingUnit(unit, isFirst: false);
        else if (unit != OperationUnit)
        {
            Wishes.DropMenu();
            unit.Commands.TouchChangeOperation();
        }
    }

    public void OnTouchAutoBattle() => LogMng.CreateAutoBattle(!Steering.IsAutoBattle(false));

    public void ReserveMagic(BattleUnit unit, BattleSkill magic, BattleUnit? target)
    {
        LogMng.CreateMagicReserveLog(unit, unit.subUnitId, target, magic.RUID, TimeLineMng.GetNewPUID(),
            GetNewActionID());
        unit.ReservedMagic.Prepare(magic);
        CameraMng.ResetCameraDelayed(MagicCameraDelay, "magic_standby");
    }

    public void OnSelectSummon()
    {
        if (OperationUnit != null && PlayerParty.SummonSkill is { IsDisabled: false }
            && (PlayerParty.SummonPoint.IsMax || BattleDebug.IsSet(BattleDebug.DebugFlg.SkillCostIgnore)))
            LogMng.CreateSummonLog(OperationUnit, 0, OperationUnit.Direction, TimeLineMng.GetNewPUID());
    }

    public void OnAppPause(bool pause)
    {
        // A repeated notice is dropped. The timeout is checked only on coming back, and only while
        // the battle is undecided.
        if (pause == isAppPaused) return;
        isAppPaused = pause;
        if (!pause && !IsBattleJudged() && Arena.CheckTimeout()) ReserveNextState(StateType.ArenaTimeout);
    }

    /// <summary>
    /// Reading clears the touch, so one touch answers one wait.
    /// </summary>
    bool TakeTouch()
    {
        var touched = touchedFullScreen;
        touchedFullScreen = false;
        return touched;
    }
}
