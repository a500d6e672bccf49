/*
 * Runs the Standby state, in which a skill is cast before it begins. Entering makes an act, the
 * first update starts its timeline, and the callback at the timeline's end either starts the skill
 * or lets the unit wait for its turn. The act's phase links them: Fresh, Playing, then Done or
 * Waiting. StartMain does nothing in a playback.
 */
using Ovrane.Timeline;
using static Ovrane.StateMachineDelegator;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

// The cast that comes before some skills.
public sealed partial class Performance
{
    TimelineCallback? onCastEvent;

    /// <summary>From the start of a skill's cast, a timeline of its own, until the skill begins.</summary>
    public void Standby(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                if (Battle.IsBattleJudged()) unit.Intent.GiveUp();
                else if (Active.IsValid) BeginCast();
                break;
            case Signal.Execute:
                UpdateCast();
                unit.Rindle.UpdateMe();
                break;
            case Signal.Exit:
                // Who cuts it short on purpose has ended it by now.
                if (act != null && !unit.IsNextUnitState(UnitState.Main)) unit.Hud.BreakCast();
                act?.Dispose();
                // A frozen unit keeps its motion speed as it is.
                if (!unit.Status.IsBadStatus(BadStatusType.Freeze)) unit.Rindle.Rindle.MotionSpeed = 1;
                unit.Visibility.ForgetTimelines();
                break;
        }
    }

    void BeginCast()
    {
        var cast = Active;
        // Drawn before the log entry and the act are made, because both take them from the skill.
        // A playback keeps those the skill came with.
        if (!Battle.IsPlayback)
            (cast.puid, cast.randSeed) = (Battle.TimeLineMng.GetNewPUID(), (int)Battle.LogMng.MakeRand());
        if (Battle.IsRecording) Battle.LogMng.CreateSkillStandbyLog(unit, cast, unit.TargetUnit);
        act = new(unit, cast, isCast: true);
        unit.Intent.IsChained = false;
        unit.Mind.Rest();
        unit.Recoil.LowerGuard();
        if (Active.IsSpecial) Battle.LogMng.CreateSpecialLog(unit, unit.subUnitId, unit.Direction);
    }

    void UpdateCast()
    {
        if (act is { Phase: ActPhase.Fresh })
        {
            // Set ahead of the setup, so that a callback during it would not have its phase
            // overwritten. Without a timeline the cast is passed over.
            act.Phase = ActPhase.Playing;
            if (!SetupSkillTimeline(false, act.Skill, 0, GetCastSpeed(), onCastEvent ??= StandbyMotionEndCallBack))
                unit.ReserveNextState(Battle.Pause.HoldsUnits ? UnitState.Idle : UnitState.Main);
        }
        else if (Battle.IsBattleJudged())
        {
            unit.Intent.GiveUp();
            unit.RequestState(UnitState.Idle);
        }
        else if (act is { Phase: ActPhase.Waiting })
        {
            // Asked again in each update until the turn is granted.
            if (Battle.SkillTurns.Take(unit, Active.puid)) unit.Intent.StartMain();
        }
        else if (act is { Phase: ActPhase.Playing })
        {
            unit.Mind.ThinkWhileBusy();
        }
        else if (!Battle.IsPlayback)
        {
            // Reached without an act or with one that is Done.
            unit.RequestState(UnitState.Idle);
        }
    }

    /// <summary>In ten-thousandths, by which the pauses of a cast are stretched or shortened.</summary>
    public int GetCastSpeed() => unit.Status.Buff.CombineSingleIntFlags(BuffFlag.ShorteningCast);

    void StandbyMotionEndCallBack(TimelineProcessor player, TimelineEvent ev, int option)
    {
        if (ev is not (TimelineEvent.Finish or TimelineEvent.MotionEnd)) return;
        // The end of an earlier timeline must not end this cast: if 13 is being cast, an event
        // from 12 is ignored.
        if (act is not { IsCast: true } || player.puid != act.Skill.puid) return;
        Timeline = null;
        act.Phase = ActPhase.Done;
        if (!unit.Status.IsAlive) return;
        if (Battle.IsBattleJudged())
        {
            unit.ReserveNextState(UnitState.Idle);
        }
        else if (Battle.SkillTurns.IsDisabledSkill(Active.puid))
        {
            // The skill can't start yet. Waiting replaces Done, so that UpdateCast goes on asking
            // for the turn instead of sending the unit to Idle.
            Battle.SkillTurns.Wait(unit);
            act.Phase = ActPhase.Waiting;
        }
        else
        {
            unit.Intent.StartMain();
        }
    }
}
