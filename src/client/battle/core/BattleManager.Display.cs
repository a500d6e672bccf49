using static Tessary.Battle.HudTouches;

namespace Tessary.Battle;

/// <summary>
/// What is allowed, shown and audible at the end of a frame. All of it follows from the battle's state; nothing is
/// switched on the way.
/// </summary>
public sealed partial class BattleManager
{
    bool IsChoosing => IsSelecting || stateType == StateType.Magic;

    /// <summary>Nothing has the battle for itself, and nothing is about to.</summary>
    public bool IsCalm => waveStarted && stateFlg == 0 && !IsBattleJudged() && !Pause.HoldsUnits && !Pause.HoldsHud
        && !Pause.IsComing && !Specials.IsPlaying && !SkillTurns.IsBlocked;

    /// <summary>The player's buttons are in sight, and the fight is about to go on.</summary>
    bool IsSoonCalm => waveStarted && !IsBattleJudged() && !IsPlayback;

    public bool Allows(HudTouches touch) => (AllowedTouches() & touch) != 0;

    /// <summary>The player's buttons rest: a skill has the battle for itself, or no wave is fought.</summary>
    bool IsPanelCovered => SkillTurns.IsBlocked || (!IsPlayback && (!waveStarted || IsBattleJudged()));

    void UpdateDisplay()
    {
        Hud.Allow(new(AllowedTouches(), IsPanelCovered, IsArena ? waveStarted : !Rules.IsPrologue,
            !CameraMng.FillsScreen, Steering.IsFullAutoNow));
        BgMask.Active = IsChoosing || stateType == StateType.Menu || battleState == BattleStateType.TimeUp;
        ShowMarkersAndPlates();
        ApplyVolumes();
    }

    HudTouches AllowedTouches()
    {
        if (Lessons.IsActive || Films.IsCovering) return Skip;
        // Whatever has come up by then, a viewer can let the replay go on.
        if (ReplayControls.IsPaused && !IsFighting) return Panels;
        return stateType switch
        {
            StateType.Main or StateType.Preview when IsCalm =>
                Skills | Commands | Panels | Auto | (TimeStops.IsByPlay ? None : Menu),
            StateType.Start or StateType.Main or StateType.Preview or StateType.Break or StateType.BreakEnd
                or StateType.CutIn or StateType.Summon when IsSoonCalm => Later,
            StateType.TargetSelect or StateType.UnitSelect => Skills | Commands,
            StateType.Magic => Panels,
            StateType.ArenaWatchingEnd when Hud.arenaWatchResult is not null => Panels,
            StateType.FirstStage or StateType.WaveIn or StateType.WaveOut or StateType.LastAttack
                or StateType.ForceFinish or StateType.TimeUp or StateType.GiveUp or StateType.Lose or StateType.Win
                or StateType.ArenaTimeout or StateType.ArenaEnd or StateType.ArenaResult
                or StateType.ArenaWatchingEnd => Skip,
            _ => None,
        };
    }

    /// <summary>The rings under the operated unit and its target, and what floats over the units.</summary>
    void ShowMarkersAndPlates()
    {
        var isOn = waveStarted && !IsBattleJudged();
        // The chosen one is described at length, and a magic has marks of its own.
        var isDescribed = IsChoosing && !Spotlight.IsForMagic;
        var owner = OperationUnit != null && OperationUnit.IsAlive() ? OperationUnit : null;
        var target = owner == null ? null : owner.Aim.GetOpponentTargetUnit();
        foreach (var unit in AllUnits)
        {
            var isMarked = unit == owner || (unit == target && stateType != StateType.Magic);
            Hud.ShowUnitMarker(unit, isOn && isMarked && !unit.HideFlg && unit.IsAlive(), unit.Visibility.HasRing);
            unit.Hud.ShowComingSkill(IsBattleJudged() ? null : unit.Intent.Coming);
            unit.Hud.ShowPlate(isOn && !(isDescribed && Spotlight.IsOn(unit)), isDescribed, unit == target);
        }
    }

    /// <summary>What plays is held while somebody has the battle for himself, or it stands still.</summary>
    void ApplyVolumes() => Sounds.ApplyVolumes(hush: IsChoosing || stateType == StateType.Menu
        || ReplayControls.IsPaused || TimeStops.IsByPlay || SkillTurns.IsBlocked);
}
