using static Tessary.Data.BattleInfo;

namespace Tessary.Battle;

/// <summary>Whom the player leads, and who takes over when that one falls or leaves.</summary>
public sealed class Leadership(BattleManager battle)
{
    /// <summary>Seconds until a fallen leader hands over even if its fall isn't over.</summary>
    const float LongestFall = 2;

    /// <summary>In a replay the one that is watched.</summary>
    public PlayerUnit? Unit { get; set; }

    /// <summary>The change comes with the log.</summary>
    public void Request(BattleUnit unit)
    {
        if (!battle.IsFighting) return;
        if (battle.IsPlayback)
        {
            battle.Replay.SelectWatchingUnit(unit, isFirst: false);
            return;
        }
        battle.LogMng.CreateChangeUnit(unit, zoomMode: 1);
        if (!unit.Party.IsRival)
            DataManager.Instance.BattleDataInfo.WaveBattleInfo.IncrementCounter(CounterID.NumChangeOperations);
    }

    /// <summary>
    /// Whoever falls asks for a successor; that may have been while nobody could take over, and the specials of others
    /// hold its fall. Their show isn't disturbed. Whoever leaves is followed at once.
    /// </summary>
    public void Watch()
    {
        if (battle.IsBattleJudged() || Unit is { Exists: true, Stands: true }) return;
        if (Unit != null && !Unit.IsAlive() && !Unit.IsDead)
        {
            var fallTime = battle.BattleElapsedFrame * BattleConstants.Fps - Unit.Death.Time;
            if (battle.Specials.IsPlaying || fallTime < LongestFall) return;
        }
        var party = Unit != null ? Unit.Party : battle.PlayerParty;
        if (party.GetNextAliveUnit(Unit, true) is { } next) Request(next);
    }

    /// <summary>One who stands; in a replay the leader, of the viewer's own side if they fought.</summary>
    public void ChooseForWave()
    {
        var next = battle.IsPlayback ? (battle.Replay.OwnerParty ?? battle.PlayerParty).UnitList.FirstOrDefault()
            : Unit is { Exists: true, Stands: true } ? null
            : battle.PlayerParty.GetNextAliveUnit(Unit, true);
        if (next is not PlayerUnit unit || unit == Unit) return;
        Unit.IfExists?.OnChangeOperationUnit(false);
        Take(unit);
        battle.Hud.ResetAttackButton();
    }

    /// <param name="noFocus">The camera stays, and the unit may be dead or operated already.</param>
    public void Change(BattleUnit? next, bool zoomMode, bool noFocus)
    {
        if (next is not PlayerUnit unit || unit == null) return;
        if (!noFocus && (!unit.IsAlive() || (!battle.IsPlayback && unit == Unit))) return;
        if (battle.IsPlayback)
        {
            foreach (var each in battle.AllUnits) each.OnChangeOperationUnitForPlayback();
            return;
        }
        foreach (var other in battle.PlayerParty.UnitList)
            if (other != unit && other.IsOperationUnit) other.OnChangeOperationUnit(false);
        Take(unit);
        if (!noFocus)
        {
            LookAt(unit, zoomMode);
            battle.Hud.ResetAttackButton();
        }
        battle.Terrain.Display?.ChangeOperationUnit(unit);
    }

    void Take(PlayerUnit unit)
    {
        Unit = unit;
        unit.OnChangeOperationUnit(true);
        battle.Hud.UpdateUnitUI(unit);
    }

    public void LookAt(BattleUnit unit, bool zoomMode)
    {
        if (unit.TargetUnit is { Exists: true } target) target.Hud.DrawCombo(target.HitCounts.Combo);
        if (unit.IsUnitState(BattleUnit.UnitState.Access)) unit.Movement.SetAccessCamera();
        else battle.CameraMng.ChangeOperationUnit(unit, unit.Intent.Skill.puid, zoomMode);
    }
}
