using Tessary.UI.Common;

namespace Tessary.Battle;

/// <summary>
/// A quest's script holds the battle: all of it, once the units can stand still, or its units, display and clock alone.
/// </summary>
public sealed class BattlePause(BattleManager battle)
{
    const int UnitsFlag = 1, HudFlag = 2;

    /// <summary>Pauses up to this level wait until all units can stand still.</summary>
    const int MaxPatientLevel = 1;

    int level;
    bool holdsUnits, holdsHud, holdsClock;

    /// <summary>Seconds since the script has ended and left it.</summary>
    float orphaned;

    public bool IsOn { get; private set; }

    /// <summary>The units are yet to stand still.</summary>
    public bool IsComing { get; private set; }

    public bool HoldsUnits => IsOn || holdsUnits;
    public bool HoldsHud => IsOn || holdsHud;
    public bool HoldsClock => IsOn || holdsClock;

    /// <param name="level">0 waits for skills to end, 1 for less, and from 2 on it waits for nothing.</param>
    public void PauseBattle(bool pause, int level)
    {
        if (!pause)
        {
            if (IsOn || IsComing) Resume();
            return;
        }
        if (IsOn) return;
        this.level = level;
        if (level <= MaxPatientLevel && !CanBegin()) IsComing = true;
        else Begin();
    }

    /// <param name="flags">1 holds the units, 2 the display; anything but 0 holds the clock.</param>
    public void WaitBattle(int flags)
    {
        var wanted = ((flags & UnitsFlag) != 0, (flags & HudFlag) != 0, flags != 0);
        if (wanted == (holdsUnits, holdsHud, holdsClock)) return;
        (holdsUnits, holdsHud, holdsClock) = wanted;
        Apply();
    }

    public void BeginIfDue()
    {
        if (!IsOn && IsComing && CanBegin()) Begin();
    }

    public void Resume()
    {
        IsOn = IsComing = false;
        Apply();
    }

    public void Reset()
    {
        IsOn = IsComing = holdsUnits = holdsHud = holdsClock = false;
        battle.Hud.Resume();
    }

    /// <summary>Another function of the script may still lift what one has stopped, but not for ever.</summary>
    public void Watch(float time)
    {
        orphaned = battle.IsStoppedByScript && !BattleManager.IsHeldByScript ? orphaned + time : 0;
        if (BattleManager.IsOverdue(orphaned, "a script to end its pause")) ReleaseFromScript();
    }

    /// <summary>What the quest's script has stopped goes on, and what it has covered is seen again.</summary>
    public void ReleaseFromScript()
    {
        battle.TimeStops.End(TimeStopCause.QuestLua);
        var ui = CommonUIManager.Instance;
        if (battle.IsNowState(BattleManager.StateType.Main) && ui.IsShowFader()) ui.FadeOut(1, null);
        if (!HoldsClock && !IsComing) return;
        Reset();
        Apply();
    }

    bool CanBegin()
    {
        if (battle.GetNowState() is BattleManager.StateType.Break or BattleManager.StateType.BreakEnd) return false;
        foreach (var party in battle.PartyList)
            if (!party.CanPause(level == 0)) return false;
        return true;
    }

    void Begin()
    {
        foreach (var party in battle.PartyList) party.CancelAction();
        IsOn = true;
        Apply();
    }

    void Apply()
    {
        if (HoldsClock) battle.battleTimer.End();
        else battle.battleTimer.Start();
        if (HoldsHud) battle.Hud.Pause();
        else battle.Hud.Resume();
        if (IsOn) return;
        foreach (var unit in battle.AllUnits)
            if (unit.IsAlive() && !unit.HideFlg) unit.Visibility.HasPlate = true;
        battle.ControlEffect(BattleManager.EffectControl.Show, forScript: false);
        battle.ControlEffect(BattleManager.EffectControl.RemoveAll, forScript: true);
        if (CommonUIManager.Instance.IsFadeActive()) CommonUIManager.Instance.FadeOut(1, null);
        battle.CameraMng.ResetCamera();
    }
}
