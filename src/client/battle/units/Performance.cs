using Ovrane.Timeline;
using Tessary.Battle.Log;
using static Ovrane.StateMachineDelegator;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

/// <summary>
/// A unit casts its active skill and performs it: its states play the skill's timelines and end with them.
/// </summary>
public sealed partial class Performance(BattleUnit unit)
{
    enum ActPhase
    {
        /// <summary>Its timeline, or its film, is yet to begin.</summary>
        Fresh,

        /// <summary>A special for its cut-in; a cast that is over, for another's time stop.</summary>
        Waiting,
        Playing,

        /// <summary>Of a cast: the skill itself comes next.</summary>
        Done,
    }

    /// <summary>
    /// A skill's cast, or the skill itself. It ends with its timeline or with the unit's state, whoever ends that.
    /// </summary>
    sealed class Act : Span
    {
        public readonly ActiveSkill Skill;
        public readonly bool IsCast;
        public ActPhase Phase;

        /// <summary>Steps left in which it can be cut short for another skill; −1 while it can't.</summary>
        public int GroundCancelTime = Closed, SkyCancelTime = Closed;

        readonly BattleUnit unit;

        public Act(BattleUnit unit, in ActiveSkill skill, bool isCast)
        {
            (this.unit, Skill, IsCast) = (unit, skill, isCast);
            var mst = skill.skill!.Mst;
            unit.manager.SkillsUnderWay.Register(unit, skill.skill, skill.puid, isCast);
            unit.Status.LendArmor(isCast ? 0 : mst.Main.SuperArmor, isCast ? mst.Standby.SuperArmor : 0);
        }

        public void CountCancelTimes()
        {
            if (GroundCancelTime >= 0) GroundCancelTime--;
            if (SkyCancelTime >= 0) SkyCancelTime--;
        }

        protected override void OnEnd()
        {
            var performance = unit.Performance;
            performance.act = null;
            unit.Status.LendArmor(0, 0);
            unit.manager.SkillsUnderWay.Unregister(unit, Skill.puid);
            if (performance.Timeline is not { } timeline || timeline.puid != Skill.puid) return;
            unit.Bullets.EndWithAction();
            unit.manager.TimeLineMng.ReturnPlayer(timeline);
            performance.Timeline = null;
        }
    }

    const int Closed = -1, WaitFrameAfterMain = 1;

    TimelineCallback? onMainEvent;
    Act? act;

    public int ActionCount { get; set; }
    public int NumSkillUsed { get; set; }

    public TimelineProcessor? Timeline { get; private set; }

    /// <summary>Steps left in which the next skill may follow at once; −1 for none.</summary>
    public int GroundCancelReceptionTime => act?.GroundCancelTime ?? Closed;
    public int SkyCancelReceptionTime => act?.SkyCancelTime ?? Closed;

    public bool IsPlaying => act is { Phase: ActPhase.Playing };

    BattleManager Battle => unit.manager;
    ref ActiveSkill Active => ref unit.Intent.Skill;

    public void AllowCancel(SkillCancelType type, int time)
    {
        if (type == SkillCancelType.Sky) act?.SkyCancelTime = time;
        else act?.GroundCancelTime = time;
    }

    public void Stop() => act?.Dispose();

    /// <summary>Its timeline ends with the phase.</summary>
    public void Forget()
    {
        Timeline = null;
        Stop();
    }

    /// <summary>From a skill's start, or a special's wait for its cut-in, until its timeline ends.</summary>
    public void Main(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                if (Battle.IsBattleJudged()) unit.Intent.GiveUp();
                else if (CommonInitSkillMain()) DoSkillMain();
                break;
            case Signal.Execute when act is { Phase: ActPhase.Waiting }:
                if (Battle.IsBattleJudged()) unit.Rest.For(WaitFrameAfterMain);
                break;
            case Signal.Execute:
                act?.CountCancelTimes();
                if (Timeline is { hasTimeStop: false }) unit.Mind.ThinkWhileBusy();
                var lostTimeline = Timeline != null
                    ? Timeline.puid != act?.Skill.puid
                    : unit.nextState == UnitState.None;
                if (lostTimeline) unit.ReserveNextState(UnitState.Idle);
                unit.Rindle.UpdateMe();
                break;
            case Signal.Exit:
                if (unit.Aim.NextTargetUnit != null) unit.Aim.SetTargetUnit(unit.Aim.NextTargetUnit);
                ExitMain();
                break;
        }
    }

    /// <summary>
    /// In place of Main, for a skill that begins with a film. The battle plays both, and tells when the skill's
    /// timeline begins and ends.
    /// </summary>
    public void MainWithMovie(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter when Battle.IsBattleJudged():
                unit.ReserveNextState(UnitState.Idle);
                break;
            case Signal.Enter:
                CommonInitSkillMain();
                break;
            case Signal.Execute when act is { Phase: ActPhase.Playing }:
                act.CountCancelTimes();
                unit.Mind.ThinkWhileBusy();
                unit.Rindle.UpdateMe();
                break;
            case Signal.Exit:
                ExitMain();
                break;
        }
    }

    public void OnStartMovieSkill() => act?.Phase = ActPhase.Playing;

    public void OnFinishMovieSkill()
    {
        unit.Bullets.EndWithAction();
        act?.Dispose();
        if (unit.Status.IsAlive) unit.Rest.For(WaitFrameAfterMain);
    }

    /// <summary>True when the skill's timeline is to start now; a special first asks for its cut-in.</summary>
    bool CommonInitSkillMain()
    {
        var skill = Active.skill!;
        var chained = unit.nowState == UnitState.Main;
        if (Battle.IsRecording) Battle.LogMng.CreateSkillMainLog(unit, Active, unit.TargetUnit);
        if (chained && unit.IsOperationUnit) Battle.CameraMng.ResetZoom(null);
        unit.Intent.IsChained = false;
        unit.Mind.Rest();
        unit.Recoil.LowerGuard();
        if (chained) unit.Landing();
        if (Active.IsMagic) unit.ReservedMagic.Drop();

        if (!unit.Aim.ConfirmSkillTarget(skill) || !unit.Costs.CanPay(Active) && !Battle.IsPlayback)
        {
            unit.ReserveNextState(UnitState.Idle);
            return false;
        }
        act = new(unit, Active, isCast: false);
        NumSkillUsed++;
        if (unit.TargetUnit != null) Remember(skill, unit.TargetUnit);
        if (!unit.Counter.IsRunning) ActionCount++;
        foreach (var sub in unit.SubUnits)
            sub.Aim.SetTargetUnit(unit.TargetUnit);
        if (!Active.IsSpecial || skill.Mst.Standby.IsValid() || Battle.Specials.IsUser(unit)) return true;

        act.Phase = ActPhase.Waiting;
        Battle.LogMng.CreateSpecialLog(unit, unit.subUnitId, unit.Direction);
        return false;
    }

    void Remember(BattleSkill skill, BattleUnit target)
    {
        var slot = unit.Status.GetSkillBySlotIndex(skill.SlotIndex) == skill ? skill.SlotIndex : -1;
        unit.Status.Memory.AddAction(new((int)skill.SkillType, skill.Index, slot, (int)target.PartyType,
            target.GetUniqueID(), Battle.GetWaveElapsedTime()));
    }

    /// <summary>Pays for the skill and starts its timeline. Without one the unit goes back to idle.</summary>
    public void DoSkillMain()
    {
        // A special that is cast has its cut-in meanwhile, or even later.
        if (act is { IsCast: true } or { Phase: ActPhase.Playing }) return;
        if (act == null || Active.skill is not { } skill)
        {
            Battle.Specials.End(unit);
            return;
        }
        act.Phase = ActPhase.Playing;
        unit.Costs.Pay(Active);
        if (Active.IsSpecial && unit.TargetUnit != null) unit.TargetUnit.Landing();
        if (!SetupSkillTimeline(true, Active, Active.skipFrame, 0, onMainEvent ??= MainMotionEndCallBack))
        {
            Vantrel.Log.Once($"Skill {skill.Mst.SkillId} has no timeline.");
            act.Dispose();
            unit.ReserveNextState(UnitState.Idle);
            return;
        }
        if (skill.Mst.DispType != 0 && (Active.IsMagic || Active.SkillType == SkillType.SkillTypeNorm))
            unit.Hud.DispSkillName(skill.Mst.ShownName);
        unit.OnUseSkill(skill.Mst.SkillId);
        if (Timeline is { hasTimeStop: true }) Battle.SkillTurns.DisableAllAction(Timeline.puid, unit);
        unit.Bullets.LetGo();
    }

    static TLBaseClip? FindSegment(BattleSkill skill, bool isMain) =>
        AssetManager.Instance.GetSkillTimeline(skill.Mst.SkillId, isMain)?.GetChildById((int)TimeLineId.Main);

    bool SetupSkillTimeline(bool isMain, in ActiveSkill active, int skipFrame, int pauseMul, TimelineCallback callback)
    {
        var skill = active.skill!;
        unit.ChangeDirectionToTarget();
        unit.TargetUnit.IfExists?.Rindle.SaveCachePosition(ref unit.TargetCache);
        unit.Bullets.LetGo();
        Timeline = null;
        if (FindSegment(skill, isMain) is not { } segment) return false;

        Timeline = Battle.TimeLineMng.GetPlayer(skill.RUID, active.puid);
        Timeline.RandSeed = (uint)active.randSeed;
        Timeline.Setup(new TimelineProcessor.SetupParam
        {
            owner = unit,
            target = unit.GetTarget(),
            skillId = skill.Mst.SkillId,
            skillLv = skill.SkillLv,
            speed = 1,
            pauseMul = pauseMul,
            actionID = active.actionID,
            skillPrvSp = unit.Costs.PointsBefore,
            skillAftSp = unit.Costs.PointsAfter,
        }, segment, skipFrame, callback);
        return true;
    }

    void MainMotionEndCallBack(TimelineProcessor player, TimelineEvent ev, int option)
    {
        if (ev is not (TimelineEvent.Finish or TimelineEvent.MotionEnd or TimelineEvent.Stop)) return;
        if (act is not { IsCast: false } || player.puid != act.Skill.puid) return;
        Timeline = null;
        unit.Bullets.EndWithAction();
        act.Dispose();
        if (ev != TimelineEvent.Stop && unit.Status.IsAlive) unit.Rest.For(WaitFrameAfterMain);
    }

    /// <summary>A chained skill, and one that must approach first, is already the active one.</summary>
    void ExitMain() =>
        End(keepSkill: unit.ComingState is UnitState.Main or UnitState.MainWithMovie or UnitState.Access);

    public void End(bool keepSkill)
    {
        act?.Dispose();
        unit.MoveClear();
        unit.Visibility.ForgetTimelines();
        if (!keepSkill)
        {
            unit.Intent.Forget();
            unit.Aim.CorrectSkillTarget();
        }
        unit.Counter.End();
        Battle.Specials.End(unit);
    }

    /// <summary>A replay starts a skill where and when the battle did.</summary>
    public void ApplyLogSkill(BattleSkill skill, bool isMain, BattleUnit? target, in BattleLog log)
    {
        unit.Aim.SetTargetUnit(target);
        Active.Set(skill, log.SkillPuid, log.ActionRandSeed);
        Active.skipFrame = log.SkillSkipFrame;
        unit.nextState = !isMain ? UnitState.Standby
            : skill.Mst.MovieResourceID != 0 ? UnitState.MainWithMovie : UnitState.Main;
        unit.ChangeState();
    }
}
