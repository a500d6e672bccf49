using Tessary.Battle.Effect;
using Tessary.Common.Rindle;
using static Ovrane.StateMachineDelegator;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

/// <summary>
/// From the blow that empties its break gauge until it stands again, a unit has dropped everything and is helpless.
/// </summary>
public sealed class UnitBreak(BattleUnit unit)
{
    const int BreakSe = 100330, FlashFrames = 8;

    static readonly Color BreakColor = new(1, 0.2f, 0);
    static readonly Vector3 EffectOffset = Vector3.UnitY;

    BaseEffectController? effect;

    /// <summary>Its time runs: with a boss not before the show is over.</summary>
    bool hasStarted;

    /// <summary>The steps of its flash so far; −1 while there is none.</summary>
    int flashSteps = -1;

    public bool IsOn { get; private set; }

    public void Enter()
    {
        unit.Intent.Cancel(UnitState.None);
        IsOn = true;
        unit.ReserveNextState(UnitState.Sandbag);
        unit.Aura.End();
        unit.Intent.BreakMagic();
        unit.Intent.CancelSkill();
        unit.Counter.Cancel();
        if (unit.IsBoss()) return;
        if (unit is EnemyUnit) BattleUtils.PlaySe(BreakSe);
        if (effect == null)
            effect = unit.Effects.Attach(BattleConstants.NormalBreakEffectID, BulletMuzzleAim.OwnerTop,
                EffectOffset * unit.UnitScale, 1);
    }

    /// <summary>The break's time begins to run: for a boss, after the show.</summary>
    public void Start()
    {
        unit.Status.StartBreak();
        IsOn = hasStarted = true;
        unit.Aura.End();
    }

    /// <summary>Gives back all that the break took, wherever the unit stands.</summary>
    public void Exit()
    {
        if (!IsOn) return;
        IsOn = hasStarted = false;
        unit.Status.EndBreak();
        effect.IfExists?.KickStopTrigger();
        effect = null;
        unit.Aura.Start();
        if (unit.nextState == UnitState.Sandbag) unit.nextState = UnitState.None;
        if (unit.Status.IsAlive) unit.ReserveNextState(UnitState.Idle);
        else if (unit.nowState != UnitState.Dead && !unit.IsNextUnitState(UnitState.Dead))
            unit.ReserveNextState(UnitState.Dead);
    }

    public void Sandbag(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                unit.Rindle.PlayAnime(AnimationType.DAMAGE, true);
                break;
            case Signal.Execute:
                unit.Rindle.UpdateMe();
                unit.Holds.StepPull();
                if (!IsOn) unit.ReserveNextState(UnitState.Idle);
                else if (hasStarted && !unit.Status.IsInBreak) unit.manager.Breaks.OnTimeoutBreak(unit);
                else if (!unit.Status.IsAlive) unit.Status.CutDownBreakTime();
                break;
        }
    }

    /// <summary>Twice, when its gauge is empty.</summary>
    public void Flash() => flashSteps = 0;

    public void StepFlash()
    {
        if (flashSteps < 0) return;
        var beat = ++flashSteps / FlashFrames;
        unit.Rindle.SetBreakColor(beat is 0 or 2 ? BreakColor : Color.White);
        if (beat > 2) flashSteps = -1;
    }
}
