using Tessary.Battle.Effect;
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle.Unit;

// Entering the field. Each way in or out is a short show, written as a routine.
public abstract partial class BattleUnit
{
    const float AppearEffScale = 2;
    const int MaterializeFrames = 90;
    const float MaterializeDelay = 0.5f;

    /// <summary>How long a monster takes to rise from the ground, or to sink into it.</summary>
    const float GrowFrames = 24;

    const int MonsterAppearSe = 100250;
    const int MonsterColor = 21, SummonColor = 20;

    /// <summary>How far beyond the picture's edge a run or a leap begins or ends, in scene units.</summary>
    const float OutOfSightBias = 2;

    /// <summary>It runs in and out at this share of its speed.</summary>
    const float AppearPace = 0.6f;

    const float HighestLeap = 4;
    const float Squash = 0.7f;

    public AppearType appearType = AppearType.Enemy;

    /// <summary>Its plate should be shown.</summary>
    public bool shouldBeShowStatus;

    readonly MiniStateMachine appearSM = new();

    /// <summary>In steps; for a run or a leap, −1 takes as long as the way needs, and −n at most n.</summary>
    int appearDuration;

    Vector3 appearStartPos, appearGoalPos;
    bool wayPlanned;
    float appearJumpHeight;

    /// <summary>In steps, before a leap or after it.</summary>
    float crouchTime;

    public void Appear(AppearType type, int duration)
    {
        (appearType, appearDuration) = (type, duration);
        var wasAway = Presence.IsAway;
        Presence.IsAway = Presence.IsLeaving = Presence.IsExiled = shouldBeShowStatus = false;
        nextState = UnitState.Appear;
        if (!wasAway) return;
        // At once, so that nothing comes between, nor what reached it while it was away.
        stateLocked = false;
        EndHolds();
        ChangeState();
    }

    public void SetAppearType(AppearType type)
    {
        appearType = type;
        if (type == AppearType.None) Show(false, true, false);
    }

    /// <summary>Skips its entrance.</summary>
    public void CancelAppear()
    {
        if (nowState != UnitState.Appear)
        {
            RequestState(UnitState.Appear);
            ChangeState();
        }
        if (appearSM.active && !Presence.IsLeaving) appearSM.Run(SkipToEnd());
    }

    void UnitStateAppear(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                appearSM.Stop();
                if (appearType != AppearType.None) BeginAppear();
                break;
            case Signal.Execute:
                if (UpdateShow() || !stateLocked && nextState != UnitState.None) break;
                if (manager.waveStarted)
                    OnActionStart(manager.GetWaveCount() == 1,
                        IsPlayers ? manager.terrainProcs : null,
                        IsPlayers ? manager.nowTerrainEffectType : default);
                // A script may have decided the wave before it began.
                else if (!manager.IsBattleJudged()) break;
                stateLocked = false;
                ReserveNextState(UnitState.Idle);
                break;
            case Signal.Exit:
                if (!manager.IsBattlePaused()) shouldBeShowStatus = true;
                break;
        }
    }

    /// <summary>False when no show runs any more.</summary>
    bool UpdateShow()
    {
        Rindle.UpdateMe();
        if (!appearSM.active) return false;
        appearSM.Update(Fps);
        return true;
    }

    void BeginAppear()
    {
        ShowSceneObject(true);
        PlayIdleMotion();
        showFlag |= ShowFlag.Default;
        ShowShadow(true, true);
        wayPlanned = false;
        stateLocked = true;
        switch (appearType)
        {
            case AppearType.Quick:
                EndAppear(1);
                appearSM.Run(Steps(0));
                break;
            case AppearType.Run:
                EndAppear(0);
                appearSM.Run(RunIn());
                break;
            case AppearType.Jump:
                EndAppear(0);
                appearSM.Run(JumpIn());
                break;
            case AppearType.Enemy:
                PlayAppearEffect(BattleConstants.MonsterAppearEffectID, MonsterColor, stopFrame: 120, behind: true);
                SetLocalScale(1, 0, 1);
                Rindle.SetDeathAlpha(0, 0);
                Rindle.SetDimmedColor(Color.Black);
                BattleUtils.PlaySe(MonsterAppearSe);
                appearSM.Run(Materialize(grows: true));
                break;
            case AppearType.Summon:
                PlayAppearEffect(BattleConstants.NpcAppearEffectID, SummonColor, stopFrame: 120);
                Rindle.SetDeathAlpha(0, 0);
                appearSM.Run(Materialize(grows: false));
                break;
            default:
                Rindle.SetDeathAlpha(1, appearDuration);
                Rindle.SetDimmedColor(Color.Black);
                Rindle.FadeDimmedColor(Color.White, appearDuration / 2);
                ApplyScale();
                appearSM.Run(Steps(appearDuration - 1));
                break;
        }
    }

    void PlayAppearEffect(int effectId, int color, int stopFrame, bool behind = false)
    {
        var spark = PlayEffect(effectId, position.ToVector3(), AppearEffScale);
        if (spark == null) return;
        spark.BehindUnit = behind;
        if (color != 0) spark.SetColorTrigger(color);
        spark.SetTrigger(SparkController.StopTrigger, stopFrame);
    }

    /// <summary>Leaves it in its own size and colours.</summary>
    void EndAppear(float opacity)
    {
        ApplyScale();
        Rindle.SetDeathAlpha(opacity, 0);
        Rindle.SetDimmedColor(Color.White);
    }

    IEnumerator SkipToEnd()
    {
        Arrive();
        if (appearType == AppearType.Run) PlayIdleMotion();
        yield break;
    }

    /// <param name="grows">Out of the ground, as monsters do.</param>
    IEnumerator Materialize(bool grows)
    {
        while (appearSM.elapsed < MaterializeDelay) yield return null;
        Rindle.SetDeathAlpha(1, grows ? 5 : 40);
        Rindle.FadeDimmedColor(Color.White, grows ? 50 : 0);
        if (!grows) ApplyScale();
        yield return null;
        for (var step = 1; step < MaterializeFrames; step++)
        {
            if (grows) SetLocalScale(1, Math.Min(step / GrowFrames, 1), 1);
            yield return null;
        }
        EndAppear(1);
    }

    IEnumerator RunIn()
    {
        PlanWay(CalcOutOfSightPosition(Direction), position.ToVector3());
        Rindle.SetDeathAlpha(1, 10);
        PlayMoveMotion();
        foreach (var time in SharesOf(appearDuration))
        {
            ApplyAppearPosition(Easing.OutQuad(0, 1, time), 0);
            yield return null;
        }
        Arrive();
        PlayIdleMotion();
    }

    IEnumerator JumpIn()
    {
        PlanWay(CalcOutOfSightPosition(BattleUtils.OppositDir(Direction)), position.ToVector3());
        Rindle.SetDeathAlpha(1, 15);
        foreach (var time in SharesOf(appearDuration - crouchTime))
        {
            var fall = time < 0.25f ? 0.4f - 1.6f * time : (time - 0.25f) / 0.75f;
            ApplyAppearPosition(time, appearJumpHeight * (1 - fall * fall * fall));
            yield return null;
        }
        ApplyAppearPosition(1, 0);
        yield return null;
        foreach (var time in SharesOf(crouchTime))
        {
            Crouch(time, deepestAt: 0.5f);
            yield return null;
        }
        Arrive();
    }

    /// <summary>An entrance that is skipped before it has begun leaves the unit where it stands.</summary>
    void Arrive()
    {
        if (wayPlanned) ApplyAppearPosition(1, 0);
        wayPlanned = false;
        EndAppear(1);
    }

    /// <summary>Squashes it, slowly at first, and lets it spring back.</summary>
    void Crouch(float time, float deepestAt)
    {
        var depth = time < deepestAt ? MathF.Pow(time / deepestAt, 3) : (1 - time) / (1 - deepestAt);
        SetLocalScale(1, float.Lerp(1, Squash, depth), 1);
    }

    void PlanWay(Vector3 start, Vector3 goal)
    {
        const float CrouchShare = 0.3f, LongestCrouch = 20;
        (appearStartPos, appearGoalPos, wayPlanned) = (start, goal, true);
        CalcAppearDuration();
        appearJumpHeight = MathF.Min(HighestLeap, 2 * MathF.Abs(goal.X - start.X));
        crouchTime = MathF.Min(CrouchShare * appearDuration, LongestCrouch);
        ApplyAppearPosition(0, 0);
    }

    /// <summary>A unit that can't walk is simply placed.</summary>
    void CalcAppearDuration()
    {
        if (appearDuration >= 0) return;
        var speed = AppearPace * CalcSpeed(GetSpdParam(out var mul), mul);
        var steps = speed > 0 ? (int)(Vector3.Distance(appearStartPos, appearGoalPos) / speed * 60) : 0;
        appearDuration = appearDuration == -1 ? steps : Math.Min(-appearDuration, steps);
    }

    /// <summary>Just outside the picture, behind a unit that stands where this one does and faces that way.</summary>
    Vector3 CalcOutOfSightPosition(DirectionType facing)
    {
        const int LeftPlane = 0, RightPlane = 1;
        var toRight = facing == DirectionType.Left;
        var ray = new Ray(position.ToVector3(), toRight ? Vector3.UnitX : -Vector3.UnitX);
        var edge = manager.CameraMng.GetMainCamera().Frustum[toRight ? RightPlane : LeftPlane];
        return ray.At((ray.Hits(edge, out var distance) ? distance : 0) + OutOfSightBias);
    }

    void ApplyAppearPosition(float progress, float heightOfs) =>
        SetPosition(new IntVector(Vector3.Lerp(appearStartPos, appearGoalPos, progress) + Vector3.UnitY * heightOfs));
}
