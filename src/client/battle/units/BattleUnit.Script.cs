/*
 * Readies a unit for a wave and, after a restore, brings its looks, target and state back in line
 * with its fields. The main body does nearly all of it; sub-units leave early.
 */
namespace Tessary.Battle.Unit;

// The start and end of its waves.
public abstract partial class BattleUnit
{
    public virtual void OnActionStart(bool isFirstWave, List<ProcessParam>? terrainProcs,
        TerrainEffectType terrainEffType)
    {
        Hud.ResetPlateHp();
        BulletWorks.OfWave.Clear();
        if (subUnitId != 0) return;
        BuffEffects.ApplySpRecoverValue();
        Status.OnWaveStart(isFirstWave, terrainProcs, terrainEffType);
        BuffEffects.ApplyTargetability();
        // Cleared first, so that the default target isn't chosen on top of the last wave's aim.
        Aim.Clear();
        Aim.SetDefaultTarget();
    }

    public virtual void OnWaveEnd(bool isWin) => hiddenTargetMarkerByTimelines.Clear();

    /// <summary>Makes it look as its restored fields say.</summary>
    public void OnResumeContinue()
    {
        if (subUnitId != 0) return;
        Status.UnitTriggers.Clear();
        BuffEffects.ApplyTargetability();
        Aim.Clear();
        Size.Apply();
        if (!HideFlg && Status.IsAlive && !Presence.IsLeaving)
        {
            shouldBeShowStatus = true;
            ShowShadow(true, true);
            PlayIdleMotion();
            ReserveNextState(UnitState.Idle);
            Rindle.SetDeathAlpha(1, 0);
            ApplyShow();
        }
        else if (IsDead)
        {
            // Made invisible at once, as it had already fallen before the restore.
            Rindle.SetDeathAlpha(0, 0);
            ReserveNextState(UnitState.Dead);
        }
        else
        {
            // Left are the hidden, the leaving, and those not alive whose death isn't complete.
            ShowSceneObject(false);
        }
    }
}
