using Ovrane.Timeline;
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle.Unit;

// Performing a skill: the state plays the skill's timeline and ends with it.
public abstract partial class BattleUnit
{
    const int WaitFrameAfterMain = 1;

    public int ActionCount;
    public int NumSkillUsed;

    /// <summary>A special waits for its cut-in.</summary>
    public bool skillPaused;

    /// <summary>The play ids of the running timelines; 0 for none.</summary>
    int mainTLID, standbyTLID;

    /// <summary>The cast's timeline, or the skill's film, has begun.</summary>
    bool playStarted;

    /// <summary>What the skill is paid from, before and after paying.</summary>
    float skillCurSp, skillAftSp;

    TimelineCallback? onCastEvent, onMainEvent;

    public TimelineProcessor? TimelinePlayer { get; set; }

    void UnitStateMain(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                if (manager.IsBattleJudged()) GiveUpSkill();
                else if (CommonInitSkillMain()) DoSkillMain();
                break;
            case Signal.Execute when skillPaused:
                if (!manager.IsBattleJudged()) break;
                skillPaused = false;
                SetWaitState(WaitFrameAfterMain);
                break;
            case Signal.Execute:
                CountCancelWindows();
                if (TimelinePlayer is { hasTimeStop: false }) ThinkWhileBusy();
                var lostTimeline = TimelinePlayer != null
                    ? TimelinePlayer.puid != mainTLID
                    : nextState == UnitState.None;
                if (lostTimeline) ReserveNextState(UnitState.Idle);
                Rindle.UpdateMe();
                break;
            case Signal.Exit:
                if (NextTargetUnit != null) SetTargetUnit(NextTargetUnit);
                ExitMain();
                break;
        }
    }

    /// <summary>The battle plays the skill's timeline as a film, and tells when that begins and ends.</summary>
    void UnitStateMainWithMovie(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter when manager.IsBattleJudged():
                skillPaused = false;
                ReserveNextState(UnitState.Idle);
                break;
            case Signal.Enter:
                CommonInitSkillMain();
                break;
            case Signal.Execute when playStarted && !skillPaused:
                CountCancelWindows();
                ThinkWhileBusy();
                Rindle.UpdateMe();
                break;
            case Signal.Exit:
                ExitMain();
                break;
        }
    }

    public void OnStartMovieSkill() => playStarted = true;

    public void OnFinishMovieSkill(TimelineProcessor player, TimelineEvent ev, int option)
    {
        TimelinePlayer = null;
        DeleteBullet();
        if (Status.IsAlive) SetWaitState(WaitFrameAfterMain);
        mainTLID = 0;
    }

    void CountCancelWindows()
    {
        if (GroundCancelReceptionTime >= 0) GroundCancelReceptionTime--;
        if (SkyCancelReceptionTime >= 0) SkyCancelReceptionTime--;
    }

    /// <summary>True when the skill's timeline is to start now; a special first asks for its cut-in.</summary>
    bool CommonInitSkillMain()
    {
        var skill = ActiveSkill.skill!;
        var chained = nowState == UnitState.Main;
        if (manager.IsRecording) manager.LogMng.CreateSkillMainLog(this, ActiveSkill, TargetUnit);
        if (chained && IsOperationUnit) manager.CameraMng.ResetZoom(null);
        succeededChain = playStarted = skillPaused = false;
        aiInterval = 0;
        IsGravity = true;
        ResetGuardShield();
        if (chained)
        {
            DeleteBullet();
            StopTimeLinePlayer();
            Landing();
        }
        if (ActiveSkill.IsMagic) ResetMagic(false, true);

        skillCurSp = skillAftSp = 0;
        if (!ConfirmSkillTarget(skill) || !DecSkillCost(reduce: false) && !manager.IsPlayback)
        {
            ReserveNextState(UnitState.Idle);
            return false;
        }
        manager.RegisterUseSkill(this, skill, ActiveSkill.puid, false);
        NumSkillUsed++;
        Status.AddActionLog(skill, TargetUnit);
        if (!IsCounter) ActionCount++;
        StopCast();
        foreach (var sub in SubUnits)
            sub.SetTargetUnit(TargetUnit);
        if (!ActiveSkill.IsSpecial || skill.Mst.Standby.IsValid()) return true;

        skillPaused = true;
        manager.LogMng.CreateSpecialLog(this, subUnitId, Direction);
        return false;
    }

    /// <summary>Pays for the active skill and starts its timeline. Without one the unit goes back to idle.</summary>
    public void DoSkillMain()
    {
        skillPaused = false;
        if (ActiveSkill.skill is not { } skill) return;
        DecSkillCost(reduce: true);
        if (ActiveSkill.IsSpecial && TargetUnit != null) TargetUnit.Landing();
        mainTLID = ActiveSkill.puid;
        if (!SetupSkillTimeline(true, ActiveSkill, ActiveSkill.skipFrame, 0, onMainEvent ??= MainMotionEndCallBack))
        {
            Vantrel.Log.Once($"Skill {skill.Mst.SkillId} has no timeline.");
            manager.UnregisterUseSkill(this, mainTLID, false);
            mainTLID = 0;
            ReserveNextState(UnitState.Idle);
            return;
        }
        if (skill.Mst.DispType != 0 && (ActiveSkill.IsMagic || ActiveSkill.SkillType == SkillType.SkillTypeNorm))
            Hud.DispSkillName(skill.Mst.ShownName);
        OnUseSkill(skill.Mst.SkillId);
        if (TimelinePlayer is { hasTimeStop: true }) manager.DisableAllAction(TimelinePlayer.puid, this);
        GroundCancelReceptionTime = SkyCancelReceptionTime = Closed;
        ClearBullet();
    }

    static TLBaseClip? FindSegment(BattleSkill skill, bool isMain) =>
        AssetManager.Instance.GetSkillTimeline(skill.Mst.SkillId, isMain)?.GetChildById((int)TimeLineId.Main);

    bool SetupSkillTimeline(bool isMain, in ActiveSkill active, int skipFrame, int pauseMul, TimelineCallback callback)
    {
        var skill = active.skill!;
        Status.LendArmor(isMain ? skill.Mst.Main.SuperArmor : 0, isMain ? 0 : skill.Mst.Standby.SuperArmor);
        ChangeDirectionToTarget();
        if (TargetUnit != null) TargetUnit.Rindle.SaveCachePosition(ref TargetCache);
        ClearBullet();
        TimelinePlayer = null;
        if (FindSegment(skill, isMain) is not { } segment) return false;

        TimelinePlayer = manager.CreateNewTimeline(skill.RUID, active.puid);
        TimelinePlayer.RandSeed = (uint)active.randSeed;
        TimelinePlayer.Setup(new TimelineProcessor.SetupParam
        {
            owner = this,
            target = GetTarget(),
            skillId = skill.Mst.SkillId,
            skillLv = skill.SkillLv,
            speed = 1,
            pauseMul = pauseMul,
            actionID = active.actionID,
            skillPrvSp = skillCurSp,
            skillAftSp = skillAftSp,
        }, segment, skipFrame, callback);
        return true;
    }

    void MainMotionEndCallBack(TimelineProcessor player, TimelineEvent ev, int option)
    {
        if (ev is not (TimelineEvent.Finish or TimelineEvent.MotionEnd or TimelineEvent.Stop)) return;
        manager.UnregisterUseSkill(this, player.puid, false);
        if (player.puid != mainTLID) return;
        TimelinePlayer = null;
        DeleteBullet();
        Status.LendArmor(0, 0);
        if (ev != TimelineEvent.Stop && Status.IsAlive) SetWaitState(WaitFrameAfterMain);
        mainTLID = 0;
    }

    public void StopTimeLinePlayer()
    {
        if (TimelinePlayer != null) manager.TimeLineMng.ReturnPlayer(TimelinePlayer, false);
        TimelinePlayer = null;
    }

    public int GetActiveSkillPuid() =>
        ActiveSkill.IsValid ? ActiveSkill.puid : manager.TimeLineMng.GetActiveTimelineByUnit(this);

    /// <summary>A chained skill, and one that must approach first, is already the active one.</summary>
    void ExitMain() => CommonExitMain(ComingState is UnitState.Main or UnitState.MainWithMovie or UnitState.Access);

    void CommonExitMain(bool keepSkill)
    {
        Status.LendArmor(0, 0);
        GroundCancelReceptionTime = SkyCancelReceptionTime = Closed;
        MoveClear();
        SetDefaultShow();
        ResetActiveSkill(!keepSkill);
        if (!keepSkill) CorrectSkillTarget();
        if (!IsNextUnitState(UnitState.Main)) IsGravity = true;
        IsReservedCounter = IsCounter = false;
        DropCounterSkill();
        manager.CheckSpecial(this);
    }

    protected virtual void OnChainedSkill() => Status.UnitTriggers.ForceChangeStatus = true;

    protected virtual void OnUseSkill(int skillId) { }
}
