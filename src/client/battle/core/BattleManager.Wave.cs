namespace Tessary.Battle;

/// <summary>What lasts as long as a quest, its phase or its wave. The next one begins with all of it new.</summary>
public sealed partial class BattleManager
{
    /// <summary>What the quest rules for all its phases.</summary>
    /// <param name="TimeLimit">In seconds, for all waves together; 0 for none.</param>
    /// <param name="OffersContinue">After a defeat that isn't final.</param>
    public readonly record struct QuestRules(int TimeLimit, bool OffersContinue, bool ShowsWaves, bool IsPrologue);

    /// <summary>A battle of the quest, from the loading of its stage on.</summary>
    /// <param name="ForgivesDefeat">The story goes on all the same.</param>
    sealed record Phase(int No, int TerrainEffectID, bool ForgivesDefeat)
    {
        /// <summary>None in the arena.</summary>
        public Haunting? Haunting;

        /// <summary>Its boss is yet to be announced.</summary>
        public bool OwesBossWarning;
    }

    sealed class Wave(BattleManager battle)
    {
        public WaveVerdict Verdict = new(battle);

        /// <summary>The units may act.</summary>
        public bool HasStarted;

        /// <summary>Its phase has been cleared.</summary>
        public bool IsOver;

        /// <summary>Gauges and buffs stand still.</summary>
        public bool HoldsGauges = true;

        /// <summary>As the log counts them.</summary>
        public int Steps;

        public readonly Wishes Wishes = new(battle);

        /// <summary>
        /// A script has won it when it was just lost: a continue brings that victory, and with true the quest's.
        /// </summary>
        public bool? LateVictory;

        /// <summary>The party dashes on when it is won.</summary>
        public WaveDash? Dash;

        public Opening Opening => field ??= new(battle, this);
    }

    /// <summary>How a wave was decided, and by whom. A continue takes it back.</summary>
    sealed class WaveVerdict(BattleManager battle)
    {
        public BattleStateType Outcome;
        public BattleUnit? LastAttacker, LastDieUnit;

        /// <summary>Of the deciding blow, whichever side it was.</summary>
        public BattleUnit? Striker, Struck;

        public readonly List<BattleUnit> Fallen = [];
        public int SkillPuid;

        /// <summary>Its special brings a camera of its own.</summary>
        public bool HasCamera;

        /// <summary>It has yet to be shown.</summary>
        public bool IsNew;

        public bool ForbidsResurrection;

        /// <summary>No continue takes this defeat back.</summary>
        public bool IsFinal;

        /// <summary>The quest is cleared with this wave.</summary>
        public bool ClearsQuest;

        /// <summary>Nothing takes it back any more.</summary>
        public bool IsAccepted;

        public DecidingBlow Blow => field ??= new(battle, this);
    }

    public QuestRules Rules { get; private set; }

    /// <summary>Null until the first stage is loaded.</summary>
    Phase? phase;

    Wave wave { get => field ??= new(this); set; }

    /// <summary>A wave is being brought in or fought.</summary>
    bool HasWave => startedPhaseNo > 0 && !wave.IsOver;

    WaveVerdict Verdict => wave.Verdict;

    public bool waveStarted => wave.HasStarted;

    public Wishes Wishes => wave.Wishes;

    /// <summary>Steps of this wave, as the log counts them.</summary>
    public int BattleElapsedFrame => wave.Steps;

    public BattleStateType battleState => Verdict.Outcome;

    /// <summary>Who has dealt the deciding blow, or poses for the winners in their place.</summary>
    public BattleUnit? LastAttacker { get => Verdict.LastAttacker; set => Verdict.LastAttacker = value; }

    public BattleUnit? LastDieUnit => Verdict.LastDieUnit;
}
