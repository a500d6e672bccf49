/*
 * Runs the Standby state, in which a unit plays a skill's cast before the skill itself. BeginCast
 * gives the skill its identity and makes a fresh act; UpdateCast starts the timeline and watches
 * the act's phase. When the motion ends, StandbyMotionEndCallBack starts the main part, or leaves
 * the act waiting until SkillTurns lets it through. A battle that is judged meanwhile ends the
 * cast in Idle.
 */
using Ovrane.Timeline;
using static Ovrane.StateMachineDelegator;
using static Tessary.Battle.Unit.UnitBuffBase;

namespace Tessary.Battle.Unit;

// Casting: the timeline that comes before a skill's own.
public abstract partial class BattleUnit
{
    void UnitStateStandBy(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                if (manager.IsBattleJudged()) GiveUpSkill();
                else if (ActiveSkill.IsValid) BeginCast();
                break;
            case Signal.Execute:
                UpdateCast();
                Rindle.UpdateMe();
                break;
            case Signal.Exit:
                // Who cuts it short on purpose has ended it by now.
                if (act != null && !IsNextUnitState(UnitState.Main)) Hud.BreakCast();
                act?.Dispose();
                // A frozen unit keeps its present motion speed when it leaves the cast.
                if (!Status.IsBadStatus(BadStatusType.Freeze)) Rindle.Rindle.MotionSpeed = 1;
                SetDefaultShow();
                break;
        }
    }

    void BeginCast()
    {
        var cast = ActiveSkill;
        // A replay already has both from the log, through ApplyLogSkill; new ones would part it
        // from the battle. They are set before the standby record that is made from this skill.
        if (!manager.IsPlayback)
            (cast.puid, cast.randSeed) = (manager.TimeLineMng.GetNewPUID(), (int)manager.LogMng.MakeRand());
        if (manager.IsRecording) manager.LogMng.CreateSkillStandbyLog(this, cast, TargetUnit);
        act = new(this, cast, isCast: true);
        succeededChain = false;
        Mind.Rest();
        Recoil.LowerGuard();
        if (ActiveSkill.IsSpecial) manager.LogMng.CreateSpecialLog(this, subUnitId, Direction);
    }

    void UpdateCast()
    {
        if (act is { Phase: ActPhase.Fresh })
        {
            // Set before the timeline starts, so that an end reported during setup isn't
            // overwritten with Playing.
            act.Phase = ActPhase.Playing;
            // Without a timeline for the cast it goes straight to Main, or to Idle while the pause
            // holds units.
            if (!SetupSkillTimeline(false, act.Skill, 0, GetCastSpeed(), onCastEvent ??= StandbyMotionEndCallBack))
                ReserveNextState(manager.Pause.HoldsUnits ? UnitState.Idle : UnitState.Main);
        }
        else if (manager.IsBattleJudged())
        {
            GiveUpSkill();
            RequestState(UnitState.Idle);
        }
        else if (act is { Phase: ActPhase.Waiting })
        {
            // Asked again at each update until the turn is granted.
            if (manager.SkillTurns.Take(this, ActiveSkill.puid)) StartSkillMain();
        }
        else if (act is { Phase: ActPhase.Playing })
        {
            Mind.ThinkWhileBusy();
        }
        else if (!manager.IsPlayback)
        {
            // Nothing is left to play or wait for. A replay doesn't decide this for itself.
            RequestState(UnitState.Idle);
        }
    }

    /// <summary>In ten-thousandths, by which the pauses of a cast are stretched or shortened.</summary>
    public int GetCastSpeed() => Status.Buff.CombineSingleIntFlags(BuffFlag.ShorteningCast);

    void StandbyMotionEndCallBack(TimelineProcessor player, TimelineEvent ev, int option)
    {
        if (ev is not (TimelineEvent.Finish or TimelineEvent.MotionEnd)) return;
        // The puid turns away a late event from the timeline of another skill.
        if (act is not { IsCast: true } || player.puid != act.Skill.puid) return;
        TimelinePlayer = null;
        act.Phase = ActPhase.Done;
        // Whoever died during the cast stops here, with the act marked as done.
        if (!Status.IsAlive) return;
        if (manager.IsBattleJudged())
        {
            ReserveNextState(UnitState.Idle);
        }
        else if (manager.SkillTurns.IsDisabledSkill(ActiveSkill.puid))
        {
            manager.SkillTurns.Wait(this);
            act.Phase = ActPhase.Waiting;
        }
        else
        {
            StartSkillMain();
        }
    }
}
