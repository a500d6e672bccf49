using Tessary.Battle.Log;
using static Ovrane.StateMachineDelegator;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

/// <summary>A fallen unit stands again: by a resurrection, by a continue, or to cheer with the others.</summary>
public sealed class Revival(BattleUnit unit)
{
    const int ContinuePauseFrames = 50, ContinueFadeFrames = 30, WaitAfterRising = 30;

    readonly MiniStateMachine rising = new();

    /// <summary>The heal that will raise it; pending while its value is above 0.</summary>
    BattleLog heal;

    /// <summary>Its fall is known not to be the end, though the heal is yet to come.</summary>
    public bool IsPromised { get; set; }

    public bool IsComing => heal.Value > 0 || IsPromised;

    /// <summary>A replay goes back to its beginning.</summary>
    public void Forget() => (heal, IsPromised) = (default, false);

    /// <summary>It rises once it has finished dying. It counts the record down, so that must be its own.</summary>
    public void ProcLogResurrect(in BattleLog log) => heal = log with { intv = (int[]?)log.intv?.Clone() };

    /// <summary>Whatever its death had reserved is over.</summary>
    public void ContinueWith(int hp)
    {
        heal = default;
        heal.InitForHeal(0);
        heal.Value = hp;
        heal.SetEffect(BattleConstants.ResurrectForContinueEffectID, 0);
    }

    public void RiseIfDue()
    {
        if (!unit.IsDead || unit.nowState != UnitState.Dead || unit.nextState != UnitState.None) return;
        if (heal.Value > 0)
        {
            unit.Rindle.SetDeathAlpha(0, 0);
            unit.ReserveNextState(UnitState.Resurrect);
        }
        else if (IsPromised && !unit.manager.LogMng.IsContains(unit, BtlLogType.Resurrect))
        {
            Vantrel.Log.Warn($"The resurrection of unit {unit.GetUniqueID()} never came.");
            IsPromised = false;
            unit.Death.TellVerdict(null);
        }
    }

    /// <summary>From the end of its dying, when a heal is due, until it stands.</summary>
    public void Resurrect(Signal signal)
    {
        if (signal == Signal.Execute) rising.Update(Fps);
        if (signal != Signal.Enter) return;
        BeginToRise(forContinue: false);
        if (heal.BuffUID == 0 || unit.Status.Buff.GetBuffByUID(heal.BuffUID) is not { } buff) return;
        if (heal.GetFlag(LogFlag.CountDown)) buff.ReduceAmount(1, false);
        unit.FiredPassives.Add(buff, 0);
    }

    /// <summary>From the player's payment until it stands.</summary>
    public void Continue(Signal signal)
    {
        if (signal == Signal.Enter) BeginToRise(forContinue: true);
        else if (signal == Signal.Execute) rising.Update(Fps);
    }

    /// <summary>Puts it back in its place in the formation, unseen as yet.</summary>
    void BeginToRise(bool forContinue)
    {
        unit.SetPosition(unit.Party.GetInitialPosition(unit.DeckIndex));
        rising.Run(Rise(forContinue));
        unit.Rindle.SetDeathAlpha(0, 0);
        unit.Rindle.ApplyColor();
        unit.Status.AddVit(unit.Status.GetMaxStatus(StatusType.Vit, true));
        unit.Layer = 0;
        unit.Visibility.Apply();
    }

    IEnumerator Rise(bool forContinue)
    {
        for (; heal.Interval > 0; heal.Interval--) yield return null;
        unit.ProcLogRecovery(heal, null, true);
        heal.Value = 0;
        IsPromised = false;
        if (!forContinue) unit.Death.TellRisen();
        yield return Flows.Steps(forContinue ? ContinuePauseFrames : 1);

        unit.PlayIdleMotion();
        var fadeTime = forContinue ? ContinueFadeFrames : Math.Max(heal.FadeTime, 0);
        unit.Rindle.SetDeathAlpha(1, fadeTime);
        foreach (var sub in unit.SubUnits) sub.Revival.RiseAsSubUnit();
        for (var left = Math.Max(fadeTime, 1); left > 0; left--)
        {
            yield return null;
            unit.Rindle.UpdateColor();
        }
        unit.Death.End();
        unit.Rest.For(WaitAfterRising);
    }

    void RiseAsSubUnit()
    {
        unit.Layer = 0;
        unit.ReserveNextState(UnitState.Idle);
        unit.Presence.IsAway = !unit.Visibility.IsForGood;
        unit.Visibility.Apply();
    }

    /// <summary>It has got new life in the middle of its fall.</summary>
    public void TakeBack()
    {
        DieManager.Instance.Forget(unit);
        (unit.nextState, IsPromised, heal, unit.Layer) = (UnitState.None, false, default, 0);
        unit.SetLayer(BattleLayers.Unit);
        unit.EnterIdleNow();
        unit.PlayIdleMotion();
    }

    /// <summary>The fallen get up to cheer with the others.</summary>
    public void RiseToCheer()
    {
        if (unit.subUnitId > 0) RiseAsSubUnit();
        else unit.Status.AddHp(1);
        unit.EnterIdleNow();
        unit.PlayIdleMotion();
        foreach (var sub in unit.SubUnits) sub.Revival.RiseToCheer();
    }
}
