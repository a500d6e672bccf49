/*
 * Runs the skills that interrupt the fight, in two separate ways. A special waits in
 * ReservedSpecialUnits until the CutIn state takes it, shows its cut-in and starts the skill;
 * SpecialUseUnit then stays set until CheckSpecial hears that the skill is over, and holds back
 * the next special. A skill with a film is kept in film and played by the summon handler, which
 * starts the skill once the film has run out. ClearSkills empties both ways between waves.
 */
using Tessary.Battle.Log;
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle;

/// <summary>
/// Skills that stop the battle to present themselves: specials with their cut-in, summons and others with a film.
/// </summary>
public sealed partial class BattleManager
{
    /// <summary>Waiting for their cut-in.</summary>
    readonly List<BattleUnit> ReservedSpecialUnits = [];

    SkillFilm? film;
    /// <summary>
    /// True from a successful ShowCutIn until StartSpecial, so that each cut-in starts its skill
    /// only once.
    /// </summary>
    bool isCutInOpen;

    /// <summary>From the cut-in to the end of the skill.</summary>
    public BattleUnit? SpecialUseUnit { get; private set; }

    /// <summary>A film covers the battle.</summary>
    public bool Summoning => film is { IsCovering: true };

    public bool IsPlayingSpecial => SpecialUseUnit != null;

    bool CanBeginCutIn => ReservedSpecialUnits.Count > 0 && !IsPlayingSpecial && !PauseByTimeline;

    public bool IsSpecialUnit(BattleUnit unit) => unit == SpecialUseUnit;
    public bool IsDisabledSpecial() =>
        stateType == StateType.CutIn || ReservedSpecialUnits.Count > 0 || IsPlayingSpecial;

    /// <summary>
    /// A puid of 0, a missing player and a missing SkillMst all give false.
    /// </summary>
    public bool IsSpecialSkillTimeline(int skillPuid) =>
        skillPuid != 0
            && TimeLineMng.FindPlayerByPUID(skillPuid)?.SkillMst?.SkillType == (int)SkillType.SkillTypeSpecial;

    /// <summary>One that comes during a show or a choice is taken up when the fight goes on.</summary>
    public void PushSpecialUnit(BattleUnit unit)
    {
        if (ReservedSpecialUnits.Contains(unit)) return;
        ReservedSpecialUnits.Add(unit);
        // CutIn goes by a flag with forcedExec, so it gets through even while Paused is set. A
        // unit that can't begin now stays in the list.
        if (IsFighting && CanBeginCutIn) ReserveNextState(StateType.CutIn);
    }

    void ClearSpecialQueue() => ReservedSpecialUnits.Clear();

    public void OnExitUnitMain(BattleUnit unit) => CheckSpecial(unit);

    /// <summary>The unit's skill is over.</summary>
    public void CheckSpecial(BattleUnit unit)
    {
        // Other units end their skills as well; only the one presenting itself may release the
        // actions that ShowCutIn disabled.
        if (unit != SpecialUseUnit) return;
        SpecialUseUnit = null;
        SkillTurns.EnableAllAction();
    }

    void BattleStateCutIn(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                // Left set, the flag would outrank the reservation of Main and keep the battle in
                // this state.
                ResetFlg(StateFlg.CutIn);
                isCutInOpen = TakeSpecial() is { } unit && ShowCutIn(unit);
                if (!isCutInOpen) ReserveNextState(StateType.Main);
                break;
            case Signal.Execute when !isReplayPaused:
                // The timer advances only while the cut-in is still playing, because || stops at
                // the first true; it bounds a cut-in that doesn't end.
                if (isCutInOpen
                    && (!Hud.IsPlayCutIn() || IsOverdue(++stateTimer * BattleConstants.Fps, "a cut-in")))
                {
                    StartSpecial();
                    ReserveNextState(StateType.Main);
                }
                Effects.UpdateMe();
                break;
            case Signal.Exit:
                // If another state cuts the show short, the skill still starts; otherwise
                // SpecialUseUnit would stay set with no skill to end it.
                if (isCutInOpen) StartSpecial();
                TimeStops.End(TimeStopCause.CutIn);
                break;
        }
    }

    BattleUnit? TakeSpecial()
    {
        if (IsPlayingSpecial || ReservedSpecialUnits is not [var first, ..]) return null;
        ReservedSpecialUnits.RemoveAt(0);
        // The caller's pattern tests the bare reference, while != follows any operator of the
        // type; a unit that merely compares equal to null thus becomes a real null.
        return first != null ? first : null;
    }

    bool ShowCutIn(BattleUnit unit)
    {
        // The unit has already left the queue, so an invalid skill is dropped, and nothing has
        // been disabled yet.
        if (!unit.ActiveSkill.IsValid) return false;
        SpecialUseUnit = unit;
        SkillTurns.DisableAllAction(unit.ActiveSkill.puid, unit);
        TimeStops.Begin(TimeStopCause.CutIn);
        if (GetBattleConfigValue(ConfigBattleType.ShowCutIn) != 0 && unit.Status.UnitDressID != 0)
            Hud.PlayCutIn(unit.Status.UnitDressID, unit.Status.CharacterIndex);
        return true;
    }

    void StartSpecial()
    {
        isCutInOpen = false;
        Hud.StopCutIn();
        CameraMng.ClearHold();
        // The unit may have been released by CheckSpecial while its cut-in was showing.
        if (SpecialUseUnit == null) return;
        SpecialUseUnit.AccessWarp();
        SpecialUseUnit.DoSkillMain();
    }

    public void PlaySkillWithMovie(BattleUnit unit, BattleUnit? targUnit, in ActiveSkill skill)
    {
        // Once the wave is judged, no film may begin.
        if (IsBattleJudged()) return;
        film = new(this, skill, unit, targUnit);
        // Summon has no flag, so this is a plain reservation: an earlier one wins, and so does any
        // flagged state.
        ReserveNextState(StateType.Summon);
    }

    /// <summary>
    /// Rebuilds the skill from its record, with the puid and random seed that were logged.
    /// </summary>
    void ReserveMovie(BattleSkill skill, in BattleLog log, BattleUnit unit, BattleUnit? target, int skipFrame) =>
        PlaySkillWithMovie(unit, target,
            new() { skill = skill, puid = log.SkillPuid, randSeed = log.ActionRandSeed, skipFrame = skipFrame });

    void BattleStateSummon(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                film!.Begin();
                break;
            case Signal.Execute when !isReplayPaused:
                if (film is { IsRunning: true } shown && shown.Step())
                {
                    EndFilm(shown);
                    // While Paused is set, ChooseState ignores plain reservations, and Main would
                    // not be reached.
                    ResetFlg(StateFlg.Paused);
                    ReserveNextState(StateType.Main, forceChange: true);
                    shown.StartSkill();
                }
                // Also true in the step in which the film has just ended, so the fight goes on
                // without a gap.
                if (film is not { IsRunning: true }) Fight();
                else
                {
                    Hud.UpdateMe();
                    Effects.UpdateMe();
                }
                break;
            // After a regular end film is null and this case is skipped. A film cut short ends
            // without starting its skill.
            case Signal.Exit when film is { IsRunning: true } cutShort:
                EndFilm(cutShort);
                SkillTurns.EnableAllAction();
                break;
        }
    }

    void EndFilm(SkillFilm shown)
    {
        // Cleared first, so that Summoning is already false while End runs.
        film = null;
        shown.End();
    }

    public bool IsPlayTimeStopSkill() => PauseByTimeline || SpecialUseUnit != null || SkillTurns.IsAnyWaiting;

    public void CancelSkillMain(BattleUnit unit)
    {
        // Withdraws only what still waits; a special that is already showing keeps SpecialUseUnit.
        SkillTurns.GiveUp(unit);
        ReservedSpecialUnits.Remove(unit);
    }

    /// <summary>No skill of a wave holds up the next.</summary>
    void ClearSkills()
    {
        SkillTurns.Clear();
        ClearSpecialQueue();
        SkillsUnderWay.ClearDamages();
        SkillsUnderWay.Clear();
        // The copy lets EndTimeStop change timeStopPuids during the loop.
        foreach (var puid in timeStopPuids.ToArray()) EndTimeStop(puid, null);
        if (SpecialUseUnit != null) CheckSpecial(SpecialUseUnit);
        (SpecialUseUnit, film) = (null, null);
        HitStop.End();
        // Needed even after CheckSpecial, which runs only if a special was under way.
        SkillTurns.EnableAllAction();
    }
}
