/*
 * Plays the party's dash to the next wave. The template is loaded ahead and kept with the wave
 * that asked for it; starting copies it, makes the running units its actors and hides everybody
 * else. A state machine then steps the animation and lets it lead the camera. EndWaveChange has to
 * follow, to give back camera, speed and figures.
 */
using Tessary.Common.Rindle;
using Tessary.Resources;

namespace Tessary.Battle;

/// <summary>The dash from a wave that is won to the next one, for quests whose script asks for it.</summary>
public sealed partial class BattleManager
{
    /// <summary>
    /// Lets the animation move a unit as its actor. The speed it sets outlasts the dash, which is
    /// why EndWaveChange puts it back to 1.
    /// </summary>
    sealed class Runner(BattleUnit unit) : IAnimActor
    {
        public void SetPosition(Vector3 position) => unit.SetPosition(position.X, position.Y, position.Z);
        public void SetAnimSpeed(float speed) => unit.Rindle.Rindle.MotionSpeed = speed;
        public void SetLayer(int layer) => unit.SetLayer(layer);
    }

    const string WaveChangeArchive = "effect", WaveChangeTemplate = "wave-change", WaveChangeAnime = "onwards";
    const float WaveChangeFov = 50;

    WaveChangeController? waveChange;

    public bool IsDashing => waveChange != null && !waveChange.IsFinished;

    public void PrepareWaveChange() => StartRoutine(LoadWaveChange(wave));

    /// <summary>
    /// The wave is passed in because the field may hold another one by the time the asset has
    /// loaded.
    /// </summary>
    static IEnumerator LoadWaveChange(Wave asked)
    {
        var load = AssetBundleManager.LoadAssetAsync(WaveChangeArchive, WaveChangeTemplate, typeof(SceneObject));
        yield return load;
        asked.Dash = load.GetAsset<SceneObject>();
    }

    void StartWaveChange()
    {
        if (wave.Dash == null) return;
        waveChange = wave.Dash.Copy(Transform).Get<WaveChangeController>()!;
        waveChange.WaveChangeEffect.BgCamera = CameraMng.BgCamera;
        waveChange.Initialized();
        waveChange.SetActors([.. PlayerParty.UnitList.Where(RunsIn).Select(static unit => new Runner(unit))]);
        waveChange.StartAnime(WaveChangeAnime);
        // Runners are sent to Idle because UpdateWaveChange waits for that before it sets them
        // running.
        foreach (var unit in PlayerParty.UnitList)
            if (RunsIn(unit)) unit.ReserveNextState(BattleUnit.UnitState.Idle);
            else unit.ShowSceneObject(false);
        foreach (var unit in EnemyParty.UnitList) unit.ShowSceneObject(false);
        CameraMng.SetManualMode(true, true, false);
        StartMachine("waveChange", UpdateWaveChange);
    }

    void UpdateWaveChange(MiniStateMachine sm)
    {
        const int Halt = 0, Run = 1;
        waveChange!.UpdateMe();
        // Read after the controller's own update, so the camera follows this step's position.
        var eye = waveChange.CameraActor!;
        CameraMng.SetAdvCameraPos(eye.LocalPosition, eye.LocalAngles, WaveChangeFov, 0,
            BattleCameraManager.Interp.Linear);
        // Passed just once: all runners must be idle together, and those who don't run count as
        // ready.
        if (sm.phase != Halt || !PlayerParty.UnitList.TrueForAll(IsReadyToDash)) return;
        sm.phase = Run;
        foreach (var unit in PlayerParty.UnitList.Where(RunsIn))
        {
            unit.ChangeDirection(FacingOf(PlayerParty), true);
            unit.Rindle.PlayAnime(AnimationType.MOVE_LEFT, true);
        }
    }

    static bool IsReadyToDash(BattleUnit unit) => !RunsIn(unit) || unit.IsUnitState(BattleUnit.UnitState.Idle);

    /// <summary>Behind the fade.</summary>
    void EndWaveChange()
    {
        if (waveChange == null) return;
        msm.StopSM("waveChange");
        Destroy(waveChange.Owner);
        waveChange = null;
        CameraMng.SetManualMode(false, true, false);
        // Covers the whole party, as those who didn't run were hidden at the start.
        foreach (var unit in PlayerParty.UnitList)
        {
            unit.Rindle.Rindle.MotionSpeed = 1;
            unit.ShowSceneObject(true);
        }
    }
}
