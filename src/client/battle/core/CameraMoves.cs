/*
 * Loads and plays the timelines that move the camera at the start and end of a wave. Load is run
 * for each phase and must have finished before anything is played; it fetches the phase's own
 * moves each time and the common ones once. The Play methods pick a move and its units and hand
 * them to the private Play, which stops the move before, takes a pooled player and starts it. The
 * caller then tells the camera manager which player to follow. OnEvent passes on cues and lets go
 * of the player when it ends.
 */
using Ovrane.Timeline;

namespace Tessary.Battle;

/// <summary>
/// The camera moves that open and close a wave. Any of them may be missing; the camera stays as it is then.
/// </summary>
public sealed class CameraMoves(BattleManager battle)
{
    /// <summary>Function numbers of camera timelines.</summary>
    public const int FinishFunc = 1, OpeningFunc = 3;

    /// <summary>
    /// Stands in when the phase names no boss camera.
    /// </summary>
    const string EnemyOpening = "ot_cam_btl_op_enemy_01";

    /// <summary>The spreads of the last blow from which its camera stands further back.</summary>
    const float MiddleSpread = 5, WideSpread = 10;

    /// <summary>
    /// Height counts for less than width: 10 units of height weigh as much as 7 of width.
    /// </summary>
    const float HeightShare = 0.7f;

    /// <summary>
    /// Indexed by ViewOf and by PlayWin's index. Both are empty until the first Load has finished,
    /// so playing one earlier throws.
    /// </summary>
    TLData?[] lastAttack = [], win = [];
    TLData? lose, waveIn, arenaUnit, arenaCenter, bossOpening, enemyDead;
    TLBaseClip? unitSpeeds, monsterSpeeds;
    /// <summary>
    /// During a boss's opening both hold the same player; during other moves only the first is set.
    /// </summary>
    TimelineProcessor? running, runningBossOpening;
    /// <summary>
    /// Belongs to the latest move: each Play replaces it, with null if the move has no cue.
    /// </summary>
    Action<int>? onCue;
    /// <summary>
    /// Set once the common moves have been taken, so later phases load only their own.
    /// </summary>
    bool isLoaded;

    public bool HasBossOpening => bossOpening is not null;

    static AssetManager Assets => AssetManager.Instance;

    /// <summary>Those of the phase, and at first those of all waves.</summary>
    public IEnumerator Load(QuestPhaseMst phase)
    {
        var stage = battle.BgMng.ActiveBg?.CameraResource;
        var boss = AssetOf(phase.BossAppearCamera);
        var dead = AssetOf(phase.BossDeadCamera);
        // A camera that the phase lacks is null here and is dropped by OfType below.
        string?[] timelines = [boss, dead, .. isLoaded ? [] : CommonNames()];
        if (!string.IsNullOrEmpty(stage)) Assets.LoadBgCamera(stage);
        if (boss is null) Assets.LoadBgCamera(EnemyOpening);
        foreach (var name in timelines.OfType<string>()) Assets.LoadTimelineCamera(name);
        Assets.LoadStart(AssetManager.CameraKey);
        while (!Assets.IsLoadComplete()) yield return null;

        if (!string.IsNullOrEmpty(stage) && Assets.GetBgCamera(stage) is { } stageClip)
            battle.CameraMng.SetStageCamera(stageClip);
        // Overwritten in each phase, also with null, so that no boss move of an earlier phase
        // remains.
        bossOpening = Loaded(boss);
        enemyDead = Loaded(dead);
        if (ClipsOf(bossOpening) is { } opening) battle.CameraMng.SetEnemyTimelineCamera(opening.len);
        else battle.CameraMng.SetEnemyCamera(Assets.GetBgCamera(EnemyOpening));
        // The moves are taken before the unload below, while the load's assets are still held.
        if (!isLoaded) TakeCommon();
        Assets.Unload(AssetManager.CameraKey);

        // Null both for id 0 and for an id without a resource file.
        static string? AssetOf(int resourceId) =>
            resourceId != 0 && MasterUtil.GetResourceFile(resourceId, out var asset, out _) ? asset : null;
    }

    public TLFloatCurve? GetUnitMoveSpeedCurve(int curveID) => SpeedCurve(unitSpeeds, curveID);
    public TLFloatCurve? GetMonsterMoveSpeedCurve(int curveID) => SpeedCurve(monsterSpeeds, curveID);

    /// <param name="cue">The move's cues.</param>
    public void PlayOpening(Action<int> cue)
    {
        var cameras = battle.CameraMng;
        if (HasBossOpening)
        {
            cameras.SetCameraLength(PlayBossOpening(cue));
            return;
        }
        var player = Play(waveIn, battle.OperationUnit, battle.OperationUnit, OpeningFunc, cue);
        // Fps is multiplied, not divided by, so it stands for the seconds of one frame. A missing
        // move gives a length of 0.
        cameras.SetCameraLength((player?.lastFrame ?? 0) * BattleConstants.Fps);
        if (player is null) cameras.ResetCamera(0);
        else cameras.PlayWaveChangeAnime();
    }

    /// <returns>Its length in seconds.</returns>
    public float PlayBossOpening(Action<int>? cue = null)
    {
        var boss = battle.EnemyParty.GetBossUnit();
        // Without a boss the first enemy is shown; with no enemies Play returns null and the
        // length is 0.
        if (boss == null) boss = battle.EnemyParty.UnitList.FirstOrDefault();
        // Must be assigned after Play has returned, because Play calls Stop, which clears this
        // field.
        runningBossOpening = Play(bossOpening, boss, battle.OperationUnit, OpeningFunc, cue);
        if (runningBossOpening is not { } player) return 0;
        battle.CameraMng.ChangeOpTimelineCamera(player.puid);
        return player.lastFrame * BattleConstants.Fps;
    }

    /// <summary>
    /// Jumps to the last view and sets the length to 0. The player stays in running, so the next
    /// Stop still returns it to the pool. A second call does nothing.
    /// </summary>
    public void SkipBossOpening()
    {
        if (runningBossOpening is not { } player) return;
        player.PlayFinalCamera();
        battle.CameraMng.SetCameraLength(0);
        runningBossOpening = null;
    }

    public void PlayArenaOpening(BaseBattleParty party, bool isCenter) =>
        PlayFinish(isCenter ? arenaCenter : arenaUnit, party.UnitList.FirstOrDefault());

    /// <param name="index">0 after a wave, 1 after the battle.</param>
    public void PlayWin(BattleUnit? unit, int index) => PlayFinish(win[index], unit);

    /// <summary>
    /// The camera belongs to the fallen unit and looks to the striker, or to the fallen one itself
    /// if there is no striker.
    /// </summary>
    public void PlayLose(BattleUnit? fallen, BattleUnit? striker) => PlayFinish(lose, fallen, striker);

    /// <param name="fallen">By the attacker's blow.</param>
    public void PlayLastAttack(BattleUnit attacker, List<BattleUnit> fallen)
    {
        // The phase's own camera goes before the three common ones. It looks at the first of the
        // fallen, or at the attacker's target if the list is empty, while the common ones have the
        // attacker as both owner and target.
        var player = enemyDead is null
            ? Play(lastAttack[ViewOf(attacker, fallen)], attacker, attacker, FinishFunc)
            : Play(enemyDead, attacker, fallen.Count > 0 ? fallen[0] : attacker.TargetOrSelf, FinishFunc);
        if (player is not null) battle.CameraMng.ChangeMainToLastAttack(player.puid);
    }

    /// <summary>
    /// Returns the player first and forgets it after, as Forget drops the only references to it. It
    /// also runs before each new move, so the last blow's camera and the camera stack never carry
    /// over into the next.
    /// </summary>
    public void Stop()
    {
        if (running is { } player) battle.TimeLineMng.ReturnPlayer(player);
        Forget();
        battle.CameraMng.ClearLastAttack();
        battle.CameraMng.ClearCameraStack();
    }

    /// <summary>All timelines have been stopped.</summary>
    public void Forget() => running = runningBossOpening = null;

    /// <summary>
    /// Must name everything that TakeCommon reads, with the arena's cameras under the same
    /// condition.
    /// </summary>
    string[] CommonNames() =>
    [
        BattleConstants.LastAttackCamera1, BattleConstants.LastAttackCamera2, BattleConstants.LastAttackCamera3,
        BattleConstants.WaveInCamera, BattleConstants.WinCamera1, BattleConstants.WinCamera2,
        BattleConstants.LoseCamera1,
        BattleConstants.UnitMoveCurveTimeline, BattleConstants.MonsterMoveCurveTimeline,
        .. battle.IsArena
            ? [BattleConstants.ArenaOpUnitCamera, BattleConstants.ArenaOpCenterCamera]
            : Array.Empty<string>(),
    ];

    void TakeCommon()
    {
        // The order matters: ViewOf returns 0, 1 or 2 for the nearest to the widest view.
        lastAttack = [Loaded(BattleConstants.LastAttackCamera1), Loaded(BattleConstants.LastAttackCamera2),
            Loaded(BattleConstants.LastAttackCamera3)];
        win = [Loaded(BattleConstants.WinCamera1), Loaded(BattleConstants.WinCamera2)];
        waveIn = Loaded(BattleConstants.WaveInCamera);
        lose = Loaded(BattleConstants.LoseCamera1);
        if (battle.IsArena)
        {
            arenaUnit = Loaded(BattleConstants.ArenaOpUnitCamera);
            arenaCenter = Loaded(BattleConstants.ArenaOpCenterCamera);
        }
        // The first child holds the curves, which are then found by id.
        unitSpeeds = Loaded(BattleConstants.UnitMoveCurveTimeline)?.childs.FirstOrDefault();
        monsterSpeeds = Loaded(BattleConstants.MonsterMoveCurveTimeline)?.childs.FirstOrDefault();
        isLoaded = true;
    }

    static TLData? Loaded(string? name) => name is null ? null : Assets.GetTimelineCamera(name);

    static TLBaseClip? ClipsOf(TLData? move) => move?.GetChildById((int)TimeLineId.Main);

    /// <summary>
    /// Null if the clip, the curve's id or its "moveSpeed" part is missing, so callers need a speed
    /// of their own.
    /// </summary>
    static TLFloatCurve? SpeedCurve(TLBaseClip? curves, int curveID) =>
        (curves?.GetChildById(curveID) as TLCurveClip)?.FindFloatCurve("moveSpeed");

    void PlayFinish(TLData? move, BattleUnit? unit, BattleUnit? target = null)
    {
        if (Play(move, unit, target != null ? target : unit, FinishFunc) is { } player)
            battle.CameraMng.ChangeWinCamera(player.puid);
    }

    /// <summary>
    /// Takes the place of the move that is playing. Null when there is none to play, or nobody to look at.
    /// </summary>
    TimelineProcessor? Play(TLData? move, BattleUnit? owner, BattleUnit? target, int funcNo, Action<int>? cue = null)
    {
        // Checked before Stop, so a move that can't be played leaves the current one running.
        if (owner == null || ClipsOf(move) is not { } clips) return null;
        Stop();
        var player = running = battle.TimeLineMng.GetPlayer(0, 0);
        onCue = cue;
        // The fields above are set first, so an event raised during Setup already finds its player
        // and cue.
        player.Setup(new() { owner = owner, target = target, funcNo = funcNo, direct = true }, clips, 0, OnEvent);
        return player;
    }

    void OnEvent(TimelineProcessor player, TimelineEvent ev, int option)
    {
        // The pool will give the player to a skill.
        if (player == running && ev is TimelineEvent.Finish or TimelineEvent.Stop) Forget();
        // Only this kind of event carries a cue; its option is the cue's number.
        if (ev == TimelineEvent.CameraInt) onCue?.Invoke(option);
    }

    /// <returns>Which of the three cameras takes in the attacker and all that fell.</returns>
    static int ViewOf(BattleUnit attacker, List<BattleUnit> fallen)
    {
        // The box starts at the attacker, so with nobody fallen the spread is 0 and the nearest
        // view is chosen.
        Vector3 min = attacker.Transform.Position, max = min;
        foreach (var unit in fallen)
        {
            min = Vector3.Min(min, unit.Transform.Position);
            max = Vector3.Max(max, unit.Transform.Position);
        }
        // Depth isn't counted. A spread of 6 across and 12 up gives max(6, 8.4) = 8.4, so view 1.
        // The limits themselves belong to the nearer view: exactly 10 gives 1 and exactly 5 gives
        // 0.
        return MathF.Max(max.X - min.X, (max.Y - min.Y) * HeightShare) switch
        {
            > WideSpread => 2,
            > MiddleSpread => 1,
            _ => 0,
        };
    }
}
