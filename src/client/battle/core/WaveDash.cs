/*
 * Plays the run from a won wave to the next. Load fetches the template, Begin copies it into the
 * scene and starts a machine that calls Update, and End takes it all down. The copy in show also
 * tells whether a dash is there at all: without it Update returns at once and End only stops the
 * machine.
 */
using Tessary.Common.Rindle;
using Tessary.Resources;

namespace Tessary.Battle;

/// <summary>The dash from a wave that is won to the next one, for quests whose script asks for it.</summary>
sealed class WaveDash(BattleManager battle, MiniStateMachines machines)
{
    /// <summary>
    /// Lets the animation move a unit as its actor. The speed goes into MotionSpeed, which End has
    /// to set back to 1.
    /// </summary>
    sealed class Runner(BattleUnit unit) : IAnimActor
    {
        public void SetPosition(Vector3 position) => unit.SetPosition(position.X, position.Y, position.Z);
        public void SetAnimSpeed(float speed) => unit.Rindle.Rindle.MotionSpeed = speed;
        public void SetLayer(int layer) => unit.SetLayer(layer);
    }

    const string Machine = "waveChange";
    const string Archive = "effect", Template = "wave-change", Anime = "onwards";
    const float Fov = 50;

    SceneObject? template;
    WaveChangeController? show;
    bool areRunning;

    public bool IsRunning => show != null && !show.IsFinished;

    List<BattleUnit> Units => battle.PlayerParty.UnitList;

    public IEnumerator Load()
    {
        using var load = AssetBundleManager.LoadAssetAsync(Archive, Template, typeof(SceneObject));
        yield return load;
        template = load.GetAsset<SceneObject>();
    }

    public void Begin()
    {
        // Nobody waits for Load, so a wave may be won before the template is there; the party then
        // goes on without a dash.
        if (template == null) return;
        show = template.Copy(battle.Transform).Get<WaveChangeController>()!;
        show.WaveChangeEffect.BgCamera = battle.CameraMng.BgCamera;
        show.Initialized();
        show.SetActors([.. Units.Where(static unit => unit.RunsIn).Select(static unit => new Runner(unit))]);
        show.StartAnime(Anime);
        foreach (var unit in Units)
            if (unit.RunsIn) unit.ReserveNextState(BattleUnit.UnitState.Idle);
            else unit.Visibility.ShowFigure(false);
        foreach (var unit in battle.EnemyParty.UnitList) unit.Visibility.ShowFigure(false);
        battle.CameraMng.BeginManualMode();
        battle.CameraMng.ResetAdvCamera();
        machines.GetSM(Machine).Start(_ => Update());
    }

    void Update()
    {
        if (show == null) return;
        show.UpdateMe();
        var eye = show.CameraActor!;
        battle.CameraMng.SetAdvCameraPos(eye.LocalPosition, eye.LocalAngles, Fov, 0, BattleCameraManager.Interp.Linear);
        // The run starts once, when the last unit that runs in has reached Idle; areRunning keeps
        // later frames from starting the motion again.
        if (areRunning || !Units.TrueForAll(IsReady)) return;
        areRunning = true;
        foreach (var unit in Units)
        {
            if (!unit.RunsIn) continue;
            unit.ChangeDirection(DirectionType.Left, true);
            unit.Rindle.PlayAnime(AnimationType.MOVE_LEFT, true);
        }
    }

    /// <summary>Behind the fade.</summary>
    public void End()
    {
        machines.StopSM(Machine);
        if (show == null) return;
        BattleManager.Destroy(show.Owner);
        show = null;
        battle.CameraMng.EndManualMode();
        // This takes in the units that Begin hid because they do not run in.
        foreach (var unit in Units)
        {
            unit.Rindle.Rindle.MotionSpeed = 1;
            unit.Visibility.ShowFigure(true);
        }
    }

    static bool IsReady(BattleUnit unit) => !unit.RunsIn || unit.IsUnitState(BattleUnit.UnitState.Idle);
}
