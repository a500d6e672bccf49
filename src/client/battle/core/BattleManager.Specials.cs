using Ovrane.Timeline;
using Tessary.Battle.Log;
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle;

/// <summary>
/// Skills that stop the battle to present themselves: specials with their cut-in, summons and others with a film.
/// </summary>
public sealed partial class BattleManager
{
    readonly record struct SkillTimelineParam(BattleUnit owner, BattleUnit? targ);

    enum MoviePhase { Load, SummonEffect, AfterEffect, Cover, Play, Done }

    /// <summary>Waiting for their cut-in.</summary>
    readonly List<BattleUnit> ReservedSpecialUnits = [];

    ActiveSkill MovieSkill;
    SkillTimelineParam MovieParam;
    MoviePhase moviePhase;

    /// <summary>Its state may have to give way to one of higher rank, and is asked for again then.</summary>
    bool isMovieWaiting;

    bool isPlayerSummonSkill, isCutInOpen, skipScreenPlay;

    /// <summary>From the cut-in to the end of the skill.</summary>
    public BattleUnit? SpecialUseUnit { get; private set; }

    /// <summary>A film covers the battle.</summary>
    public bool Summoning { get; private set; }

    public bool IsPlayingSpecial => SpecialUseUnit != null;

    bool CanBeginCutIn => ReservedSpecialUnits.Count > 0 && !IsPlayingSpecial && !PauseByTimeline;

    public bool IsSpecialUnit(BattleUnit unit) => unit == SpecialUseUnit;
    public bool IsDisabledSpecial() =>
        stateType == StateType.CutIn || ReservedSpecialUnits.Count > 0 || IsPlayingSpecial;

    public bool IsSpecialSkillTimeline(int skillPuid) =>
        skillPuid != 0
            && TimeLineMng.FindPlayerByPUID(skillPuid)?.SkillMst?.SkillType == (int)SkillType.SkillTypeSpecial;

    /// <summary>One that comes during a show or a choice is taken up when the fight goes on.</summary>
    public void PushSpecialUnit(BattleUnit unit)
    {
        if (ReservedSpecialUnits.Contains(unit)) return;
        ReservedSpecialUnits.Add(unit);
        if (IsFighting && CanBeginCutIn) ReserveNextState(StateType.CutIn);
    }

    void ClearSpecialQueue() => ReservedSpecialUnits.Clear();

    public void OnExitUnitMain(BattleUnit unit) => CheckSpecial(unit);

    /// <summary>The unit's skill is over.</summary>
    public void CheckSpecial(BattleUnit unit)
    {
        if (unit != SpecialUseUnit) return;
        SpecialUseUnit = null;
        EnableAllAction();
    }

    void BattleStateCutIn(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                ResetFlg(StateFlg.CutIn);
                stateTimer = 0;
                isCutInOpen = TakeSpecial() is { } unit && ShowCutIn(unit);
                if (!isCutInOpen) ReserveNextState(StateType.Main);
                break;
            case Signal.Execute when !isReplayPaused:
                if (isCutInOpen && (skipScreenPlay || !Hud.IsPlayCutIn()
                    || IsOverdue(++stateTimer * BattleConstants.Fps, "a cut-in")))
                {
                    StartSpecial();
                    ReserveNextState(StateType.Main);
                }
                Effects.UpdateMe();
                break;
            case Signal.Exit:
                if (isCutInOpen) StartSpecial();
                TimeResume(TimeStopCause.CutIn);
                break;
        }
    }

    BattleUnit? TakeSpecial()
    {
        if (IsPlayingSpecial || ReservedSpecialUnits is not [var first, ..]) return null;
        ReservedSpecialUnits.RemoveAt(0);
        return first != null ? first : null;
    }

    bool ShowCutIn(BattleUnit unit)
    {
        if (!unit.ActiveSkill.IsValid) return false;
        SpecialUseUnit = unit;
        DisableAllAction(unit.ActiveSkill.puid, unit);
        TimeStop(TimeStopCause.CutIn);
        skipScreenPlay = GetBattleConfigValue(ConfigBattleType.ShowCutIn) == 0 || unit.Status.UnitDressID == 0;
        if (!skipScreenPlay) Hud.PlayCutIn(unit.Status.UnitDressID, unit.Status.CharacterIndex);
        return true;
    }

    void StartSpecial()
    {
        isCutInOpen = false;
        Hud.StopCutIn();
        CameraMng.ClearHold();
        if (SpecialUseUnit == null) return;
        SpecialUseUnit.AccessWarp();
        SpecialUseUnit.DoSkillMain();
    }

    public void PlaySkillWithMovie(BattleUnit unit, BattleUnit? targUnit, ActiveSkill skill)
    {
        if (IsBattleJudged()) return;
        (MovieSkill, MovieParam, isMovieWaiting) = (skill, new(unit, targUnit), true);
        ReserveNextState(StateType.Summon);
    }

    void ReserveMovie(BattleSkill skill, in BattleLog log, BattleUnit unit, BattleUnit? target, int skipFrame) =>
        PlaySkillWithMovie(unit, target,
            new() { skill = skill, puid = log.SkillPuid, randSeed = log.ActionRandSeed, skipFrame = skipFrame });

    void BattleStateSummon(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                EnterSummon(MovieParam.owner, MovieSkill.skill!);
                break;
            case Signal.Execute when !isReplayPaused:
                UpdateMovie();
                if (moviePhase == MoviePhase.Done) Fight();
                else
                {
                    Hud.UpdateMe();
                    Effects.UpdateMe();
                }
                break;
            case Signal.Exit when moviePhase != MoviePhase.Done:
                EndMovie();
                EnableAllAction();
                break;
        }
    }

    void EnterSummon(BattleUnit owner, BattleSkill skill)
    {
        (isMovieWaiting, stateTimer) = (false, 0);
        DisableAllAction(MovieSkill.puid, owner);
        SetFlg(StateFlg.Paused);
        isPlayerSummonSkill = skill.IsSummon() && owner is PlayerUnit;
        if (isPlayerSummonSkill)
        {
            owner.Party.DecSummonPoint(owner.Party.SummonPoint.Max);
            if (owner.Party == PlayerParty) Progress.WaveBattleInfo.CollectSummonSkill(BattleInfo.UserInfo[0].BeastID);
            owner.EnterPause();
        }
        skipScreenPlay = GetBattleConfigValue(ConfigBattleType.ShowSummonMovie) == 0
            || !MasterUtil.GetResourceFile(skill.Mst.MovieResourceID, out _, out _);
        moviePhase = skipScreenPlay ? MoviePhase.Play : MoviePhase.Load;
        if (!skipScreenPlay) Hud.SetupMovie(skill.Mst.MovieResourceID);
        TimeStop(TimeStopCause.Summon);
    }

    void UpdateMovie()
    {
        switch (moviePhase)
        {
            case MoviePhase.Load when Hud.IsLoadedMovie():
                CameraMng.ClearHold();
                Hud.PreloadMovie();
                moviePhase = isPlayerSummonSkill ? MoviePhase.SummonEffect : MoviePhase.AfterEffect;
                if (!isPlayerSummonSkill) break;
                BattleUtils.PlaySe2(BattleSoundIDs.Summon);
                Hud.ShowSummonEffect(OnFinishSummonEffect);
                break;
            case MoviePhase.Load or MoviePhase.SummonEffect:
                if (IsOverdue(++stateTimer * BattleConstants.Fps, "a skill's film")) moviePhase = MoviePhase.Play;
                break;
            case MoviePhase.AfterEffect:
                Hud.PlayMovie();
                if (isPlayerSummonSkill) Hud.ShowSummonFader(false, 0.2f);
                moviePhase = MoviePhase.Cover;
                break;
            case MoviePhase.Cover:
                CoverWithMovie(true);
                moviePhase = MoviePhase.Play;
                break;
            case MoviePhase.Play when skipScreenPlay || !Hud.IsPlayingMovie():
                EndMovie();
                moviePhase = MoviePhase.Done;
                ResetFlg(StateFlg.Paused);
                ReserveNextState(StateType.Main, forceChange: true);
                StartMovieSkill(MovieParam.owner);
                break;
        }
    }

    void OnFinishSummonEffect()
    {
        if (moviePhase == MoviePhase.SummonEffect) moviePhase = MoviePhase.AfterEffect;
    }

    void EndMovie()
    {
        CoverWithMovie(false);
        CameraMng.ResetCamera(0);
        Hud.StopMovie();
        Hud.ResetSummonFader();
        TimeResume(TimeStopCause.Summon);
    }

    void CoverWithMovie(bool cover)
    {
        Summoning = cover;
        CameraMng.ShowCamera(!cover);
    }

    /// <summary>A skill without a timeline is over with its film.</summary>
    void StartMovieSkill(BattleUnit owner)
    {
        var player = SetupSkillTimeline(MovieSkill, owner, MovieParam.targ,
            isPlayerSummonSkill ? OnFinishSummonSkill : OnFinishMovieSkill);
        if (!isPlayerSummonSkill) owner.OnStartMovieSkill();
        if (player is not null) return;
        Vantrel.Log.Once($"Skill {MovieSkill.skill!.Mst.SkillId} has no timeline.");
        if (!isPlayerSummonSkill) owner.ReserveNextState(BattleUnit.UnitState.Idle);
        EnableAllAction();
    }

    /// <summary>Who summons is idle all the while, but for the gesture.</summary>
    static void OnFinishSummonSkill(TimelineProcessor player, TimelineEvent ev, int option)
    {
        if (ev is TimelineEvent.Finish or TimelineEvent.MotionEnd && player.Owner is BattleUnit owner
            && owner.IsUnitState(BattleUnit.UnitState.Idle))
            owner.ResetToIdle();
    }

    static void OnFinishMovieSkill(TimelineProcessor player, TimelineEvent ev, int option)
    {
        if (ev is TimelineEvent.Finish or TimelineEvent.MotionEnd && player.Owner is BattleUnit owner
            && owner.ActiveSkill.puid == player.puid)
            owner.OnFinishMovieSkill(player, ev, option);
    }

    /// <summary>The end of the timeline lifts the block.</summary>
    TimelineProcessor? SetupSkillTimeline(ActiveSkill active, BattleUnit owner, BattleUnit? target,
        TimelineCallback? callback)
    {
        var skill = active.skill!;
        if (Assets.GetSkillTimeline(skill.Mst.SkillId, true)?.GetChildById(MainSegment) is not { } clips) return null;
        if (target == null)
            target = skill.Mst.TargetSide == (int)TargetSide.Ally
                ? owner
                : owner.GetOpponentParty().GetNextAliveUnit(null, false);
        if (target != null)
        {
            owner.ChangeDirectionToTarget(target);
            target.Rindle.SaveCachePosition(ref owner.TargetCache);
        }
        owner.ClearBullet();
        var player = CreateNewTimeline(skill.RUID, active.puid);
        player.RandSeed = (uint)active.randSeed;
        player.Setup(new()
        {
            owner = owner, target = target, skillId = skill.Mst.SkillId, skillLv = skill.SkillLv, speed = 1,
        },
            clips, active.skipFrame, callback);
        return player;
    }
}
