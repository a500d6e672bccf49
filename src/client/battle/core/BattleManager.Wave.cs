namespace Tessary.Battle;

/// <summary>What lasts as long as a wave. The next one begins with all of it new.</summary>
public sealed partial class BattleManager
{
    sealed class Wave
    {
        public WaveVerdict Verdict = new();

        /// <summary>The units may act.</summary>
        public bool HasStarted;

        /// <summary>Its phase has been cleared.</summary>
        public bool IsOver;

        /// <summary>Gauges and buffs stand still.</summary>
        public bool HoldsGauges = true;

        /// <summary>As the log counts them.</summary>
        public int Steps;

        /// <summary>The player's last tap, while it waits.</summary>
        public Wish? Wish;

        public bool WantsMagic;

        // Its opening

        public bool FollowsEncounter, ShowsStage, IsUncovered, HasBanner, HasRunIn, HasAppearance, ShowsFight, IsOpened;

        /// <summary>By a touch.</summary>
        public bool IsCutShort;

        /// <summary>The arena's display leads through the opening.</summary>
        public bool WaitsForDisplay;

        /// <summary>In steps since it was uncovered.</summary>
        public int OpeningTime, CameraLength;

        public float RunInProgress = 1;
        public Routine? Appearance;
    }

    /// <summary>How a wave was decided, and by whom. A continue takes it back.</summary>
    sealed class WaveVerdict
    {
        public BattleStateType Outcome;
        public BattleUnit? LastAttacker, LastDieUnit;
        public readonly List<BattleUnit> Fallen = [];
        public int SkillPuid;

        /// <summary>Its special brings a camera of its own.</summary>
        public bool HasCamera;

        /// <summary>It has yet to be shown.</summary>
        public bool IsNew;

        public bool ForbidsResurrection;

        // How far its show has come, in steps

        public LastAttackPhase Phase;
        public int SettleTime, Rest;
    }

    Wave wave = new();

    /// <summary>A wave is being brought in or fought.</summary>
    bool HasWave => startedPhaseNo > 0 && !wave.IsOver;

    WaveVerdict Verdict => wave.Verdict;

    public bool waveStarted => wave.HasStarted;

    /// <summary>Steps of this wave, as the log counts them.</summary>
    public int BattleElapsedFrame => wave.Steps;

    public BattleStateType battleState => Verdict.Outcome;

    /// <summary>Who has dealt the deciding blow, or poses for the winners in their place.</summary>
    public BattleUnit? LastAttacker { get => Verdict.LastAttacker; set => Verdict.LastAttacker = value; }

    public BattleUnit? LastDieUnit => Verdict.LastDieUnit;
}
