/*
 * Passes on to the unit what happens in the battle: the start and end of a wave, a resumed battle,
 * a chained skill, a change of the operation unit. Most handlers only call the unit's helper
 * objects, but their order matters, as aim is set up after status and targetability. Sub-units
 * leave OnActionStart and OnResumeContinue early, so the main unit does the rest.
 */
namespace Tessary.Battle.Unit;

// What the battle tells it.
public abstract partial class BattleUnit
{
    public virtual void OnActionStart(bool isFirstWave, List<ProcessParam>? terrainProcs,
        TerrainEffectType terrainEffType)
    {
        Hud.ResetPlateHp();
        BulletWorks.OfWave.Clear();
        // A sub-unit has only its plate and its wave's bullet list reset.
        if (subUnitId != 0) return;
        BuffEffects.ApplySpRecoverValue();
        Status.OnWaveStart(isFirstWave, terrainProcs, terrainEffType);
        BuffEffects.ApplyTargetability();
        Aim.Clear();
        Aim.SetDefaultTarget();
    }

    public virtual void OnWaveEnd(bool isWin) => Visibility.ForgetRingHiders();

    /// <summary>Makes it look as its restored fields say.</summary>
    public void OnResumeContinue()
    {
        if (subUnitId != 0) return;
        Status.UnitTriggers.Clear();
        BuffEffects.ApplyTargetability();
        Aim.Clear();
        Size.Apply();
        // A living unit that is neither hidden nor leaving stands ready again, a dead one becomes
        // transparent, and any other loses its figure.
        if (!HideFlg && Status.IsAlive && !Presence.IsLeaving)
        {
            Visibility.HasPlate = true;
            Visibility.ShowShadow(true, forGood: true);
            PlayIdleMotion();
            ReserveNextState(UnitState.Idle);
            Rindle.SetDeathAlpha(1, 0);
            Visibility.Apply();
        }
        else if (IsDead)
        {
            Rindle.SetDeathAlpha(0, 0);
            ReserveNextState(UnitState.Dead);
        }
        else
        {
            Visibility.ShowFigure(false);
        }
    }

    public virtual void OnChainedSkill() => Status.UnitTriggers.ForceChangeStatus = true;

    internal virtual void OnReceivedDamage(bool critical) { }

    public virtual void OnUseSkill(int skillId) { }

    public void OnChangeOperationUnit(bool active)
    {
        IsOperationUnit = active;
        OnChangeOperationUnitForPlayback();
        if (active) ApplyBadStatusToPanel(false);
    }

    public void OnChangeOperationUnitForPlayback()
    {
        // A running counter is left alone; otherwise walking up, moving or standing by is
        // cancelled into idle.
        if (!Counter.IsRunning && nowState is UnitState.Access or UnitState.Move or UnitState.Standby)
            Intent.Cancel(UnitState.Idle);
    }
}
