/*
 * Plays skills that open with a film, and clears what skills leave behind. PlaySkillWithMovie
 * stores the film and reserves StateType.Summon, which steps it while the fight stands still; at
 * its end the battle returns to Main and the skill starts.
 */
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle;

/// <summary>Summons and other skills that begin with a film, and what a wave's skills leave behind.</summary>
public sealed partial class BattleManager
{
    /// <summary>
    /// Null again once EndFilm or ClearSkills has run, which is how Signal.Exit tells a finished
    /// film from one cut short.
    /// </summary>
    SkillFilm? film;

    /// <summary>A film covers the battle.</summary>
    public bool Summoning => film is { IsCovering: true };

    /// <summary>Somebody's skill has the stage for itself, or is about to.</summary>
    public bool IsPlayTimeStopSkill() => TimeStops.IsByPlay || Specials.IsPlaying || SkillTurns.IsAnyWaiting;

    public void PlaySkillWithMovie(BattleUnit unit, BattleUnit? targUnit, in ActiveSkill skill)
    {
        if (IsBattleJudged()) return;
        film = new(this, skill, unit, targUnit);
        ReserveNextState(StateType.Summon);
    }

    void BattleStateSummon(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                film!.Begin();
                break;
            case Signal.Execute when !ReplayControls.IsPaused:
                if (film is { IsRunning: true } shown && shown.Step())
                {
                    // Must come before the forced state change, or Signal.Exit would take the film
                    // for one cut short.
                    EndFilm(shown);
                    ResetFlg(StateFlg.Paused);
                    ReserveNextState(StateType.Main, forceChange: true);
                    shown.StartSkill();
                }
                // In the step that ends the film, the fight already goes on.
                if (film is not { IsRunning: true }) Fight();
                else
                {
                    Hud.UpdateMe();
                    Effects.UpdateMe();
                }
                break;
            case Signal.Exit when film is { IsRunning: true } cutShort:
                // Another state broke in: the skill is never started, so the units' actions are
                // released here.
                EndFilm(cutShort);
                SkillTurns.EnableAllAction();
                break;
        }
    }

    void EndFilm(SkillFilm shown)
    {
        film = null;
        shown.End();
    }

    public void CancelSkillMain(BattleUnit unit)
    {
        SkillTurns.GiveUp(unit);
        Specials.GiveUp(unit);
    }

    /// <summary>No skill of a wave holds up the next.</summary>
    void ClearSkills()
    {
        SkillTurns.Clear();
        SkillsUnderWay.ClearDamages();
        SkillsUnderWay.Clear();
        // Loops over a copy, since ending a time stop may change the collection.
        foreach (var puid in TimeStops.Plays.ToArray()) TimelineHost.EndTimeStop(puid);
        Specials.Clear();
        film = null;
        HitStop.End();
        SkillTurns.EnableAllAction();
    }
}
