/*
 * Takes one ordered skill through its film and hands it over to its timeline. Begin blocks the
 * other actions, stops time and chooses whether a film is shown; Step then moves the phase on,
 * once per step, until it returns true. End takes back the cover, the film and the time stop, and
 * StartSkill sets up the timeline. The block outlives End: the timeline's end lifts it, or
 * StartSkill when there is no timeline. An instance serves one skill, as its phase never returns
 * to Waiting.
 */
using Ovrane.Timeline;

namespace Tessary.Battle;

/// <summary>A summon, or another skill that begins with a film, from its order to the start of its timeline.</summary>
sealed class SkillFilm(BattleManager battle, in ActiveSkill skill, BattleUnit owner, BattleUnit? target)
{
    /// <summary>
    /// IsRunning compares by order, so Waiting must stay first.
    /// </summary>
    enum Phase { Waiting, Load, SummonEffect, AfterEffect, Cover, Play }

    /// <summary>
    /// Members can't capture an in parameter of a primary constructor, so the order is held in a
    /// field.
    /// </summary>
    readonly ActiveSkill skill = skill;
    Phase phase;
    /// <summary>
    /// Counts steps over Load and SummonEffect together, so both share one time limit.
    /// </summary>
    int waited;

    /// <summary>Its state may have to give way to one of higher rank, and is asked for again then.</summary>
    public bool IsRunning => phase > Phase.Waiting;

    /// <summary>One sees nothing of the battle.</summary>
    public bool IsCovering { get; private set; }

    /// <summary>The party's beast comes.</summary>
    bool IsSummon => skill.skill!.IsSummon() && owner is PlayerUnit;

    public void Begin()
    {
        battle.SkillTurns.DisableAllAction(skill.puid, owner);
        battle.SetFlg(BattleManager.StateFlg.Paused);
        if (IsSummon)
        {
            // A summon costs the whole gauge, whatever its maximum is.
            owner.Party.DecSummonPoint(owner.Party.SummonPoint.Max);
            if (owner.Party == battle.PlayerParty)
                DataManager.Instance.BattleDataInfo.WaveBattleInfo
                    .CollectSummonSkill(battle.BattleInfo.UserInfo[0].BeastID);
            owner.Intent.DropAll();
        }
        var movie = skill.skill!.Mst.MovieResourceID;
        var isShown = BattleManager.GetBattleConfigValue(ConfigBattleType.ShowSummonMovie) != 0
            && MasterUtil.GetResourceFile(movie, out _, out _);
        // Without a film it starts at Play, where Step returns true as soon as the HUD plays no
        // movie.
        phase = isShown ? Phase.Load : Phase.Play;
        if (isShown) battle.Hud.SetupMovie(movie);
        battle.TimeStops.Begin(TimeStopCause.Summon);
    }

    /// <returns>It is over, and the skill begins.</returns>
    public bool Step()
    {
        var hud = battle.Hud;
        switch (phase)
        {
            case Phase.Load when hud.IsLoadedMovie():
                battle.CameraMng.ClearHold();
                hud.PreloadMovie();
                phase = IsSummon ? Phase.SummonEffect : Phase.AfterEffect;
                if (!IsSummon) break;
                BattleUtils.PlaySe2(BattleSoundIDs.Summon);
                hud.ShowSummonEffect(() =>
                {
                    // The time limit may have moved the phase on to Play already; a late callback
                    // must not lead back to the film.
                    if (phase == Phase.SummonEffect) phase = Phase.AfterEffect;
                });
                break;
            // Also reached in Load while the movie isn't loaded, because the case above then fails
            // its condition. When the limit is passed, the film is skipped and the skill still
            // comes.
            case Phase.Load or Phase.SummonEffect:
                if (BattleManager.IsOverdue(++waited * BattleConstants.Fps, "a skill's film")) phase = Phase.Play;
                break;
            case Phase.AfterEffect:
                hud.PlayMovie();
                if (IsSummon) hud.ShowSummonFader(false, 0.2f);
                phase = Phase.Cover;
                break;
            case Phase.Cover:
                // The camera goes off one step after the movie was started, not in the same step.
                Cover(true);
                phase = Phase.Play;
                break;
            case Phase.Play:
                return !hud.IsPlayingMovie();
        }
        return false;
    }

    public void End()
    {
        // Runs whatever the phase is, so a film that is broken off also gives back the camera and
        // the time stop.
        Cover(false);
        battle.CameraMng.ResetCamera(0);
        battle.Hud.StopMovie();
        battle.Hud.ResetSummonFader();
        battle.TimeStops.End(TimeStopCause.Summon);
    }

    /// <summary>A skill without a timeline is over with its film.</summary>
    public void StartSkill()
    {
        var isSetUp = SetUpTimeline(IsSummon ? OnFinishSummonSkill : OnFinishMovieSkill);
        if (!IsSummon) owner.Performance.OnStartMovieSkill();
        if (isSetUp) return;
        Vantrel.Log.Once($"Skill {skill.skill!.Mst.SkillId} has no timeline.");
        if (!IsSummon) owner.ReserveNextState(BattleUnit.UnitState.Idle);
        // No timeline will end and lift the block that Begin set, so it is lifted here; otherwise
        // all other skills would stay disabled.
        battle.SkillTurns.EnableAllAction();
    }

    void Cover(bool cover)
    {
        IsCovering = cover;
        battle.CameraMng.ShowCamera(!cover);
    }

    /// <summary>The end of the timeline lifts the block.</summary>
    bool SetUpTimeline(TimelineCallback callback)
    {
        var shown = skill.skill!;
        var row = shown.Mst;
        var timeline = AssetManager.Instance.GetSkillTimeline(row.SkillId, true);
        // Leaves before anything is changed, so StartSkill can still end the skill cleanly.
        if (timeline?.GetChildById((int)TimeLineId.Main) is not { } clips) return false;
        // Without a target, an ally skill aims at its owner, and any other at a living opponent.
        // If there is none, the owner keeps its direction and the timeline runs without a target.
        var aim = target != null ? target
            : row.TargetSide == (int)TargetSide.Ally ? owner
            : owner.GetOpponentParty().GetNextAliveUnit(null, false);
        if (aim != null)
        {
            owner.ChangeDirectionToTarget(aim);
            aim.Rindle.SaveCachePosition(ref owner.TargetCache);
        }
        owner.Bullets.LetGo();
        var player = battle.TimeLineMng.GetPlayer(shown.RUID, skill.puid);
        player.RandSeed = (uint)skill.randSeed;
        player.Setup(new() { owner = owner, target = aim, skillId = row.SkillId, skillLv = shown.SkillLv, speed = 1 },
            clips, skill.skipFrame, callback);
        return true;
    }

    /// <summary>Who summons is idle all the while, but for the gesture.</summary>
    static void OnFinishSummonSkill(TimelineProcessor player, TimelineEvent ev, int option)
    {
        // An owner that has left Idle in the meantime keeps its new state.
        if (ev is TimelineEvent.Finish or TimelineEvent.MotionEnd && player.Owner is BattleUnit owner
            && owner.IsUnitState(BattleUnit.UnitState.Idle))
            owner.ResetToIdle();
    }

    static void OnFinishMovieSkill(TimelineProcessor player, TimelineEvent ev, int option)
    {
        // The play id must still be that of the owner's current skill, or the end of an older play
        // would finish a newer one.
        if (ev is TimelineEvent.Finish or TimelineEvent.MotionEnd && player.Owner is BattleUnit owner
            && owner.Intent.Skill.puid == player.puid)
            owner.Performance.OnFinishMovieSkill();
    }
}
