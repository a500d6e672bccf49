using Ovrane.Timeline;

namespace Tessary.Battle;

/// <summary>
/// The camera moves that open and close a wave. Any of them may be missing; the camera stays as it is then.
/// </summary>
public sealed partial class BattleManager
{
    const string EnemyOpCamera = "ot_cam_btl_op_enemy_01";
    const int BossWarningAnim = 1;

    /// <summary>The child of a timeline that holds its clips.</summary>
    const int MainSegment = 2;

    /// <summary>Function numbers of camera timelines.</summary>
    const int FinishCameraFunc = 1, OpeningCameraFunc = 3;

    /// <summary>The spreads of the last blow from which its camera stands further back.</summary>
    const float MiddleSpread = 5, WideSpread = 10;

    const float HeightShare = 0.7f;

    TLData?[] lastAttackCamera, winCamera;
    TLData? loseCamera, waveInCamera, arenaOpUnitCamera, arenaOpCenterCamera, bossOpCamera, enemyDeadCamera;
    TLBaseClip? unitMoveCurves, monsterMoveCurves;
    TimelineProcessor? currentCameraPlayer, bossOpCameraPlayer;
    bool loadedBattleCameras, showBossWarning;
    int lastWarningPhaseNo;

    IEnumerator LoadCameraSequence()
    {
        var phase = GetCurrentQuestPhaseMst();
        showBossWarning = phase.PhaseNo != lastWarningPhaseNo && phase.WaveStartAnimType == BossWarningAnim
            && !wave.FollowsEncounter;
        if (showBossWarning) lastWarningPhaseNo = phase.PhaseNo;
        var (stage, bossOp, enemyDead) =
            (BgMng.ActiveBg?.CameraResource, AssetOf(phase.BossAppearCamera), AssetOf(phase.BossDeadCamera));
        string?[] timelines = [bossOp, enemyDead, .. loadedBattleCameras ? [] : BattleCameraNames()];
        if (!string.IsNullOrEmpty(stage)) Assets.LoadBgCamera(stage);
        if (bossOp is null) Assets.LoadBgCamera(EnemyOpCamera);
        foreach (var name in timelines.OfType<string>()) Assets.LoadTimelineCamera(name);
        Assets.LoadStart(AssetManager.CameraKey);
        while (!Assets.IsLoadComplete()) yield return null;

        if (!string.IsNullOrEmpty(stage) && Assets.GetBgCamera(stage) is { } stageClip)
            CameraMng.SetStageCamera(stageClip);
        (bossOpCamera, enemyDeadCamera) = (Loaded(bossOp), Loaded(enemyDead));
        if (bossOpCamera?.GetChildById(MainSegment) is { } opening) CameraMng.SetEnemyTimelineCamera(opening.len);
        else CameraMng.SetEnemyCamera(Assets.GetBgCamera(EnemyOpCamera));
        if (!loadedBattleCameras) TakeBattleCameras();
        Assets.Unload(AssetManager.CameraKey);

        static string? AssetOf(int resourceId) =>
            resourceId != 0 && MasterUtil.GetResourceFile(resourceId, out var asset, out _) ? asset : null;
    }

    string[] BattleCameraNames() =>
    [
        BattleConstants.LastAttackCamera1, BattleConstants.LastAttackCamera2, BattleConstants.LastAttackCamera3,
        BattleConstants.WaveInCamera, BattleConstants.WinCamera1, BattleConstants.WinCamera2,
        BattleConstants.LoseCamera1,
        BattleConstants.UnitMoveCurveTimeline, BattleConstants.MonsterMoveCurveTimeline,
        .. IsArena ? [BattleConstants.ArenaOpUnitCamera, BattleConstants.ArenaOpCenterCamera] : Array.Empty<string>(),
    ];

    void TakeBattleCameras()
    {
        lastAttackCamera = [Loaded(BattleConstants.LastAttackCamera1), Loaded(BattleConstants.LastAttackCamera2),
            Loaded(BattleConstants.LastAttackCamera3)];
        winCamera = [Loaded(BattleConstants.WinCamera1), Loaded(BattleConstants.WinCamera2)];
        (waveInCamera, loseCamera) = (Loaded(BattleConstants.WaveInCamera), Loaded(BattleConstants.LoseCamera1));
        if (IsArena)
            (arenaOpUnitCamera, arenaOpCenterCamera) =
                (Loaded(BattleConstants.ArenaOpUnitCamera), Loaded(BattleConstants.ArenaOpCenterCamera));
        unitMoveCurves = Loaded(BattleConstants.UnitMoveCurveTimeline)?.childs.FirstOrDefault();
        monsterMoveCurves = Loaded(BattleConstants.MonsterMoveCurveTimeline)?.childs.FirstOrDefault();
        loadedBattleCameras = true;
    }

    static TLData? Loaded(string? name) => name is null ? null : Assets.GetTimelineCamera(name);

    public TLFloatCurve? GetUnitMoveSpeedCurve(int curveID) => MoveSpeedCurve(unitMoveCurves, curveID);
    public TLFloatCurve? GetMonsterMoveSpeedCurve(int curveID) => MoveSpeedCurve(monsterMoveCurves, curveID);

    static TLFloatCurve? MoveSpeedCurve(TLBaseClip? curves, int curveID) =>
        (curves?.GetChildById(curveID) as TLCurveClip)?.FindFloatCurve("moveSpeed");

    /// <summary>
    /// Takes the place of the move that is playing. Null when there is none to play, or nobody to look at.
    /// </summary>
    TimelineProcessor? PlayCamera(TLData? camera, BattleUnit? owner, BattleUnit? target, int funcNo,
        TimelineCallback? callback = null)
    {
        if (owner == null || camera?.GetChildById(MainSegment) is not { } clips) return null;
        StopCurrentCamera();
        var player = currentCameraPlayer = TimeLineMng.GetPlayer(0, 0);
        player.Setup(new() { owner = owner, target = target, funcNo = funcNo, direct = true }, clips, 0,
            callback ?? OnFinishCameraTL);
        return player;
    }

    void StopCurrentCamera()
    {
        if (currentCameraPlayer is { } player) TimeLineMng.ReturnPlayer(player, false);
        currentCameraPlayer = bossOpCameraPlayer = null;
        CameraMng.ClearLastAttack();
        CameraMng.ClearCameraStack();
    }

    void OnFinishCameraTL(TimelineProcessor player, TimelineEvent ev, int option)
    {
        // The pool will give the player to a skill.
        if (player == currentCameraPlayer && ev is TimelineEvent.Finish or TimelineEvent.Stop)
            currentCameraPlayer = bossOpCameraPlayer = null;
    }

    void PlayFinishCamera(TLData? camera, BattleUnit? unit, BattleUnit? target = null)
    {
        if (PlayCamera(camera, unit, target != null ? target : unit, FinishCameraFunc) is { } player)
            CameraMng.ChangeWinCamera(player.puid);
    }

    /// <param name="cameraIndex">0 after a wave, 1 after the battle.</param>
    void PlayWinCamera(BattleUnit? unit, int cameraIndex) => PlayFinishCamera(winCamera[cameraIndex], unit);

    /// <summary>Once: from the blow on.</summary>
    void PlayLoseCamera()
    {
        if (Verdict.ShowsFallen) return;
        Verdict.ShowsFallen = true;
        StandSideBySide();
        PlayFinishCamera(loseCamera, Verdict.Struck != null ? Verdict.Struck : OperationUnit, Verdict.Striker);
    }

    void PlayArenaOpCamera(BaseBattleParty party, bool isCenter) =>
        PlayFinishCamera(isCenter ? arenaOpCenterCamera : arenaOpUnitCamera, party.UnitList.FirstOrDefault());

    void PlayWaveInCamera()
    {
        if (bossOpCamera is not null) CameraMng.SetCameraLength(PlayBossOpCamera(OnWaveInCameraEvent));
        else
        {
            var player = PlayCamera(waveInCamera, OperationUnit, OperationUnit, OpeningCameraFunc, OnWaveInCameraEvent);
            CameraMng.SetCameraLength((player?.lastFrame ?? 0) * BattleConstants.Fps);
            if (player is null) CameraMng.ResetCamera(0);
            else CameraMng.PlayWaveChangeAnime();
        }
        wave.CameraLength = OpeningSteps;
    }

    int OpeningSteps => (int)MathF.Round(CameraMng.TotalOpCameraLength / BattleConstants.Fps);

    public void ShouldBePlayEnemyTimelineCamera() => PlayBossOpCamera(null);

    /// <returns>Its length in seconds.</returns>
    float PlayBossOpCamera(TimelineCallback? callback)
    {
        var boss = EnemyParty.GetBossUnit();
        if (boss == null) boss = EnemyParty.UnitList.FirstOrDefault();
        bossOpCameraPlayer = PlayCamera(bossOpCamera, boss, OperationUnit, OpeningCameraFunc, callback);
        if (bossOpCameraPlayer is not { } player) return 0;
        CameraMng.ChangeOpTimelineCamera(player.puid);
        return player.lastFrame * BattleConstants.Fps;
    }

    /// <summary>The move's cues: 0 for the banner, 1 for the party.</summary>
    void OnWaveInCameraEvent(TimelineProcessor player, TimelineEvent ev, int option)
    {
        OnFinishCameraTL(player, ev, option);
        if (ev != TimelineEvent.CameraInt) return;
        if (option == 0) ShowWaveIn();
        else if (option == 1) RunInPlayerUnits();
    }

    /// <summary>A blow that is struck in front of whom it meets, or from behind, can't be seen.</summary>
    void StandSideBySide()
    {
        const float Gap = 1.1f;
        if (Verdict is not { Striker: { Exists: true } striker, Struck: { Exists: true } fallen }) return;
        var (own, other) = (striker.GetPosition().ToVector3(), fallen.GetPosition().ToVector3());
        var gap = (striker.Collision.Radius + fallen.Collision.Radius) * Gap;
        if (Math.Abs(own.X - other.X) >= gap) return;
        var side = own.X != other.X ? Math.Sign(own.X - other.X) : -BattleUtils.ConvertDirection(striker.Direction);
        var place = new IntVector(other.X + side * gap, 0, other.Z);
        if (!BattleUtils.IsWithInRange(place)) place = new IntVector(other.X - side * gap, 0, other.Z);
        striker.MoveClear();
        striker.SetPosition(place);
        striker.ChangeDirectionToTarget(fallen);
    }

    void PlayLastAttackCamera(BattleUnit lastAttacker)
    {
        var camera = lastAttackCamera[SetupLastAttackCamera(lastAttacker)];
        if (PlayCamera(camera, lastAttacker, lastAttacker, FinishCameraFunc) is { } player)
            CameraMng.ChangeMainToLastAttack(player.puid);
    }

    void PlayEnemyDeadCamera(BattleUnit lastAttacker)
    {
        var target = Verdict.Fallen.Count > 0 ? Verdict.Fallen[0] : TargetOrSelf(lastAttacker);
        if (PlayCamera(enemyDeadCamera, lastAttacker, target, FinishCameraFunc) is { } player)
            CameraMng.ChangeMainToLastAttack(player.puid);
    }

    /// <returns>Which of the three cameras takes in the attacker and all that fell.</returns>
    int SetupLastAttackCamera(BattleUnit lastAttacker)
    {
        Vector3 min = lastAttacker.Transform.Position, max = min;
        foreach (var unit in Verdict.Fallen)
            (min, max) = (Vector3.Min(min, unit.Transform.Position), Vector3.Max(max, unit.Transform.Position));
        return MathF.Max(max.X - min.X, (max.Y - min.Y) * HeightShare) switch
        {
            > WideSpread => 2,
            > MiddleSpread => 1,
            _ => 0,
        };
    }

    public Vector3 GetLastAttackTargetPosition(ICameraUnit unit)
    {
        var (sum, count) = (Vector3.Zero, 0);
        foreach (var target in Verdict.Fallen)
            if (target != null) (sum, count) = (sum + target.Transform.Position, count + 1);
        return count > 0 ? sum / count : TargetOrSelf((BattleUnit)unit).Transform.Position;
    }

    public void CollectFigures(ICameraUnit unit, VirtualCamera.TraceType view, List<CameraFigure> figures)
    {
        var owner = (BattleUnit)unit;
        if (view != VirtualCamera.TraceType.PlayerCenter) Add(owner);
        foreach (var other in view switch
        {
            VirtualCamera.TraceType.PlayerCenter => owner.Party.UnitList,
            VirtualCamera.TraceType.EnemyCenter => owner.GetOpponentParty().UnitList,
            VirtualCamera.TraceType.Target2 => Verdict.Fallen,
            _ => [],
        }) Add(other);

        void Add(BattleUnit one)
        {
            if (one != null && (one.Owner.ActiveInHierarchy || Verdict.Fallen.Contains(one)))
                figures.Add(new(one.GetTransPosition(), one.Collision.Radius, one.Collision.Height));
        }
    }

    static BattleUnit TargetOrSelf(BattleUnit unit) => unit.TargetUnit != null ? unit.TargetUnit : unit;
}
