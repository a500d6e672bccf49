using System.Diagnostics.CodeAnalysis;
using Ovrane.Timeline;
using Tessary.Battle.Log;
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle;

/// <summary>
/// Skills that stop the battle to present themselves: specials with their cut-in, summons and others with a film.
/// </summary>
public sealed partial class BattleManager
{
    enum FilmPhase { Waiting, Load, SummonEffect, AfterEffect, Cover, Play }

    /// <summary>A skill that begins with a film, from its order to the start of its timeline.</summary>
    sealed class SkillFilm(in ActiveSkill skill, BattleUnit owner, BattleUnit? target)
    {
        public readonly ActiveSkill Skill = skill;
        public readonly BattleUnit Owner = owner;
        public readonly BattleUnit? Target = target;

        /// <summary>Its state may have to give way to one of higher rank, and is asked for again then.</summary>
        public FilmPhase Phase;

        /// <summary>The party's beast comes.</summary>
        public bool IsSummon => Skill.skill!.IsSummon() && Owner is PlayerUnit;
    }

    /// <summary>Waiting for their cut-in.</summary>
    readonly List<BattleUnit> ReservedSpecialUnits = [];

    SkillFilm? film;
    bool isCutInOpen;

    [MemberNotNullWhen(true, nameof(film))]
    bool IsFilmRunning => film is { Phase: > FilmPhase.Waiting };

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
        SkillTurns.EnableAllAction();
    }

    void BattleStateCutIn(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                ResetFlg(StateFlg.CutIn);
                isCutInOpen = TakeSpecial() is { } unit && ShowCutIn(unit);
                if (!isCutInOpen) ReserveNextState(StateType.Main);
                break;
            case Signal.Execute when !isReplayPaused:
                if (isCutInOpen
                    && (!Hud.IsPlayCutIn() || IsOverdue(++stateTimer * BattleConstants.Fps, "a cut-in")))
                {
                    StartSpecial();
                    ReserveNextState(StateType.Main);
                }
                Effects.UpdateMe();
                break;
            case Signal.Exit:
                if (isCutInOpen) StartSpecial();
                TimeStops.End(TimeStopCause.CutIn);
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
        if (SpecialUseUnit == null) return;
        SpecialUseUnit.AccessWarp();
        SpecialUseUnit.DoSkillMain();
    }

    public void PlaySkillWithMovie(BattleUnit unit, BattleUnit? targUnit, in ActiveSkill skill)
    {
        if (IsBattleJudged()) return;
        film = new(skill, unit, targUnit);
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
                BeginFilm(film!);
                break;
            case Signal.Execute when !isReplayPaused:
                if (IsFilmRunning) UpdateFilm(film);
                if (!IsFilmRunning) Fight();
                else
                {
                    Hud.UpdateMe();
                    Effects.UpdateMe();
                }
                break;
            case Signal.Exit when IsFilmRunning:
                EndFilm();
                SkillTurns.EnableAllAction();
                break;
        }
    }

    void BeginFilm(SkillFilm shown)
    {
        var (owner, row) = (shown.Owner, shown.Skill.skill!.Mst);
        SkillTurns.DisableAllAction(shown.Skill.puid, owner);
        SetFlg(StateFlg.Paused);
        if (shown.IsSummon)
        {
            owner.Party.DecSummonPoint(owner.Party.SummonPoint.Max);
            if (owner.Party == PlayerParty) Progress.WaveBattleInfo.CollectSummonSkill(BattleInfo.UserInfo[0].BeastID);
            owner.EnterPause();
        }
        var isShown = GetBattleConfigValue(ConfigBattleType.ShowSummonMovie) != 0
            && MasterUtil.GetResourceFile(row.MovieResourceID, out _, out _);
        shown.Phase = isShown ? FilmPhase.Load : FilmPhase.Play;
        if (isShown) Hud.SetupMovie(row.MovieResourceID);
        TimeStops.Begin(TimeStopCause.Summon);
    }

    void UpdateFilm(SkillFilm shown)
    {
        switch (shown.Phase)
        {
            case FilmPhase.Load when Hud.IsLoadedMovie():
                CameraMng.ClearHold();
                Hud.PreloadMovie();
                shown.Phase = shown.IsSummon ? FilmPhase.SummonEffect : FilmPhase.AfterEffect;
                if (!shown.IsSummon) break;
                BattleUtils.PlaySe2(BattleSoundIDs.Summon);
                Hud.ShowSummonEffect(() =>
                {
                    if (shown.Phase == FilmPhase.SummonEffect) shown.Phase = FilmPhase.AfterEffect;
                });
                break;
            case FilmPhase.Load or FilmPhase.SummonEffect:
                if (IsOverdue(++stateTimer * BattleConstants.Fps, "a skill's film")) shown.Phase = FilmPhase.Play;
                break;
            case FilmPhase.AfterEffect:
                Hud.PlayMovie();
                if (shown.IsSummon) Hud.ShowSummonFader(false, 0.2f);
                shown.Phase = FilmPhase.Cover;
                break;
            case FilmPhase.Cover:
                CoverWithMovie(true);
                shown.Phase = FilmPhase.Play;
                break;
            case FilmPhase.Play when !Hud.IsPlayingMovie():
                EndFilm();
                ResetFlg(StateFlg.Paused);
                ReserveNextState(StateType.Main, forceChange: true);
                StartFilmedSkill(shown);
                break;
        }
    }

    void EndFilm()
    {
        film = null;
        CoverWithMovie(false);
        CameraMng.ResetCamera(0);
        Hud.StopMovie();
        Hud.ResetSummonFader();
        TimeStops.End(TimeStopCause.Summon);
    }

    void CoverWithMovie(bool cover)
    {
        Summoning = cover;
        CameraMng.ShowCamera(!cover);
    }

    /// <summary>A skill without a timeline is over with its film.</summary>
    void StartFilmedSkill(SkillFilm shown)
    {
        var player = SetupSkillTimeline(shown.Skill, shown.Owner, shown.Target,
            shown.IsSummon ? OnFinishSummonSkill : OnFinishMovieSkill);
        if (!shown.IsSummon) shown.Owner.OnStartMovieSkill();
        if (player is not null) return;
        Vantrel.Log.Once($"Skill {shown.Skill.skill!.Mst.SkillId} has no timeline.");
        if (!shown.IsSummon) shown.Owner.ReserveNextState(BattleUnit.UnitState.Idle);
        SkillTurns.EnableAllAction();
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
        var timeline = Assets.GetSkillTimeline(skill.Mst.SkillId, true);
        if (timeline?.GetChildById((int)TimeLineId.Main) is not { } clips) return null;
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
