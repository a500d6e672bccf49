/*
 * Runs a skill from entering the state to leaving it. CommonInitSkillMain checks target and costs
 * and creates act; DoSkillMain then pays and starts the timeline, whose callback ends act and
 * reserves a short wait. A special that needs a cut-in stays in phase Waiting until DoSkillMain is
 * called again. With a movie, OnStartMovieSkill and OnFinishMovieSkill mark begin and end instead.
 * The puid ties act to its timeline player, and leaving the state always passes through
 * CommonExitMain.
 */
using Ovrane.Timeline;
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle.Unit;

// Performing a skill: the state plays the skill's timeline and ends with it.
public abstract partial class BattleUnit
{
    const int WaitFrameAfterMain = 1;

    public int ActionCount;
    public int NumSkillUsed;

    /// <summary>
    /// Keeps the delegate, so that not every skill allocates a new one.
    /// </summary>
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
            // Must stand before the general case: a waiting special has no timeline yet, and would
            // be taken for one that lost it and sent to idle.
            case Signal.Execute when act is { Phase: ActPhase.Waiting }:
                if (manager.IsBattleJudged()) SetWaitState(WaitFrameAfterMain);
                break;
            case Signal.Execute:
                act?.CountCancelTimes();
                if (TimelinePlayer is { hasTimeStop: false }) Mind.ThinkWhileBusy();
                // A player with another puid no longer plays this skill. With no player at all, a
                // reserved state shows that the end is already under way; only without one must
                // the unit be freed.
                var lostTimeline = TimelinePlayer != null
                    ? TimelinePlayer.puid != act?.Skill.puid
                    : nextState == UnitState.None;
                if (lostTimeline) ReserveNextState(UnitState.Idle);
                Rindle.UpdateMe();
                break;
            case Signal.Exit:
                if (Aim.NextTargetUnit != null) Aim.SetTargetUnit(Aim.NextTargetUnit);
                // Asked before ExitMain, which resets the active skill that IsCutOff reads.
                if (IsOperationUnit && IsCutOff) DrawCancel();
                ExitMain();
                break;
        }
    }

    /// <summary>A blow ends its skill before anything has come of it.</summary>
    bool IsCutOff => Status.IsAlive && ActiveSkill is { IsValid: true, IsAttack: false } && !Bullets.HaveFlown
        && ComingState is UnitState.Damage or UnitState.Guard;

    /// <summary>The battle plays the skill's timeline as a film, and tells when that begins and ends.</summary>
    void UnitStateMainWithMovie(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter when manager.IsBattleJudged():
                ReserveNextState(UnitState.Idle);
                break;
            case Signal.Enter:
                // The result doesn't matter here, as the film starts the skill through
                // OnStartMovieSkill; until then Execute does nothing.
                CommonInitSkillMain();
                break;
            case Signal.Execute when act is { Phase: ActPhase.Playing }:
                act.CountCancelTimes();
                Mind.ThinkWhileBusy();
                Rindle.UpdateMe();
                break;
            case Signal.Exit:
                ExitMain();
                break;
        }
    }

    public void OnStartMovieSkill() => act?.Phase = ActPhase.Playing;

    public void OnFinishMovieSkill()
    {
        Bullets.EndWithAction();
        act?.Dispose();
        // The dead get no wait; their own states take over.
        if (Status.IsAlive) SetWaitState(WaitFrameAfterMain);
    }

    /// <summary>True when the skill's timeline is to start now; a special first asks for its cut-in.</summary>
    bool CommonInitSkillMain()
    {
        var skill = ActiveSkill.skill!;
        // During a change nowState is still the old state, so Main here means that one skill
        // follows another.
        var chained = nowState == UnitState.Main;
        if (manager.IsRecording) manager.LogMng.CreateSkillMainLog(this, ActiveSkill, TargetUnit);
        if (chained && IsOperationUnit) manager.CameraMng.ResetZoom(null);
        succeededChain = false;
        Mind.Rest();
        Recoil.LowerGuard();
        if (chained) Landing();
        if (ActiveSkill.IsMagic) ReservedMagic.Drop();

        // A missing target always stops the skill. Missing points stop it only in live play; a
        // replay performs what was recorded.
        if (!Aim.ConfirmSkillTarget(skill) || !Costs.CanPay(ActiveSkill) && !manager.IsPlayback)
        {
            ReserveNextState(UnitState.Idle);
            return false;
        }
        act = new(this, ActiveSkill, isCast: false);
        NumSkillUsed++;
        Status.AddActionLog(skill, TargetUnit);
        // A counter adds to NumSkillUsed but not to ActionCount.
        if (!Counter.IsRunning) ActionCount++;
        foreach (var sub in SubUnits)
            sub.Aim.SetTargetUnit(TargetUnit);
        // Starts at once: whatever is no special, a special with a cast of its own, and one whose
        // user already has its turn with Specials.
        if (!ActiveSkill.IsSpecial || skill.Mst.Standby.IsValid() || manager.Specials.IsUser(this)) return true;

        act.Phase = ActPhase.Waiting;
        manager.LogMng.CreateSpecialLog(this, subUnitId, Direction);
        return false;
    }

    /// <summary>Pays for the skill and starts its timeline. Without one the unit goes back to idle.</summary>
    public void DoSkillMain()
    {
        // A special that is cast has its cut-in meanwhile, or even later.
        if (act is { IsCast: true } or { Phase: ActPhase.Playing }) return;
        if (act == null || ActiveSkill.skill is not { } skill)
        {
            manager.Specials.End(this);
            return;
        }
        // Set before anything else, so that a second call returns at the top and doesn't pay
        // twice.
        act.Phase = ActPhase.Playing;
        // Comes before the setup, which hands the points before and after to the timeline.
        Costs.Pay(ActiveSkill);
        if (ActiveSkill.IsSpecial && TargetUnit != null) TargetUnit.Landing();
        if (!SetupSkillTimeline(true, ActiveSkill, ActiveSkill.skipFrame, 0, onMainEvent ??= MainMotionEndCallBack))
        {
            Vantrel.Log.Once($"Skill {skill.Mst.SkillId} has no timeline.");
            act.Dispose();
            ReserveNextState(UnitState.Idle);
            return;
        }
        // Only magic and normal skills show their name, and only with a DispType other than 0.
        if (skill.Mst.DispType != 0 && (ActiveSkill.IsMagic || ActiveSkill.SkillType == SkillType.SkillTypeNorm))
            Hud.DispSkillName(skill.Mst.ShownName);
        OnUseSkill(skill.Mst.SkillId);
        if (TimelinePlayer is { hasTimeStop: true }) manager.SkillTurns.DisableAllAction(TimelinePlayer.puid, this);
        Bullets.LetGo();
    }

    /// <summary>
    /// Null both when the skill has no timeline and when its timeline has no Main part; the setup
    /// then fails.
    /// </summary>
    static TLBaseClip? FindSegment(BattleSkill skill, bool isMain) =>
        AssetManager.Instance.GetSkillTimeline(skill.Mst.SkillId, isMain)?.GetChildById((int)TimeLineId.Main);

    bool SetupSkillTimeline(bool isMain, in ActiveSkill active, int skipFrame, int pauseMul, TimelineCallback callback)
    {
        var skill = active.skill!;
        ChangeDirectionToTarget();
        if (TargetUnit != null) TargetUnit.Rindle.SaveCachePosition(ref TargetCache);
        Bullets.LetGo();
        // Dropped before the search, so that a failed setup doesn't leave the last skill's player
        // behind.
        TimelinePlayer = null;
        if (FindSegment(skill, isMain) is not { } segment) return false;

        TimelinePlayer = manager.TimeLineMng.GetPlayer(skill.RUID, active.puid);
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
            skillPrvSp = Costs.PointsBefore,
            skillAftSp = Costs.PointsAfter,
        }, segment, skipFrame, callback);
        return true;
    }

    void MainMotionEndCallBack(TimelineProcessor player, TimelineEvent ev, int option)
    {
        // Other events leave the skill running.
        if (ev is not (TimelineEvent.Finish or TimelineEvent.MotionEnd or TimelineEvent.Stop)) return;
        // Ignores a late call from an earlier skill's player, and any while act is a cast.
        if (act is not { IsCast: false } || player.puid != act.Skill.puid) return;
        TimelinePlayer = null;
        Bullets.EndWithAction();
        act.Dispose();
        // After Stop nothing is reserved here; if nobody else reserves a state, the next Execute
        // finds no player and goes to idle.
        if (ev != TimelineEvent.Stop && Status.IsAlive) SetWaitState(WaitFrameAfterMain);
    }

    public void StopTimeLinePlayer()
    {
        // Can be called again without harm, as the player is forgotten once returned.
        if (TimelinePlayer != null) manager.TimeLineMng.ReturnPlayer(TimelinePlayer);
        TimelinePlayer = null;
    }

    /// <summary>A chained skill, and one that must approach first, is already the active one.</summary>
    void ExitMain() => CommonExitMain(ComingState is UnitState.Main or UnitState.MainWithMovie or UnitState.Access);

    void CommonExitMain(bool keepSkill)
    {
        // Often disposed already by the end of the timeline or film, so Dispose has to bear a
        // second call.
        act?.Dispose();
        MoveClear();
        SetDefaultShow();
        // With a skill to come, the active one is already the new one and must survive this.
        ResetActiveSkill(!keepSkill);
        if (!keepSkill) Aim.CorrectSkillTarget();
        Counter.End();
        manager.Specials.End(this);
    }

    /// <summary>
    /// ChangeState calls this on each entry into a skill. Scripts are told only of a state that
    /// differs from the last, so Main after Main would escape them without this flag.
    /// </summary>
    protected virtual void OnChainedSkill() => Status.UnitTriggers.ForceChangeStatus = true;

    /// <summary>
    /// Called once the timeline is set up, so not for a skill that has none.
    /// </summary>
    protected virtual void OnUseSkill(int skillId) { }
}
