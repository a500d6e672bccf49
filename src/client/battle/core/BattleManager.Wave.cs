namespace Tessary.Battle;

/// <summary>What lasts as long as a quest, its phase or its wave. The next one begins with all of it new.</summary>
public sealed partial class BattleManager
{
    const float FadeInDuration = 0.5f, FadeOutDuration = 0.5f, WipeOutTime = 0.25f;

    /// <summary>Steps after the deciding blow.</summary>
    const int FadeFrames = 45, SettleFrames = 30;

    const float MusicFade = 2, DefeatMusicVolume = 0.3f;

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

    public QuestRules Rules { get; private set; }

    /// <summary>Null until the first stage is loaded.</summary>
    Phase? phase;

    Wave wave { get => field ??= new(this); set; }

    internal WaveVerdict Verdict => wave.Verdict;

    public bool waveStarted => wave.HasStarted;

    public Wishes Wishes => wave.Wishes;

    /// <summary>Steps of this wave, as the log counts them.</summary>
    public int BattleElapsedFrame => wave.Steps;

    public BattleStateType battleState => Verdict.Outcome;

    /// <summary>Who has dealt the deciding blow, or poses for the winners in their place.</summary>
    public BattleUnit? LastAttacker { get => Verdict.LastAttacker; set => Verdict.LastAttacker = value; }

    public BattleUnit? LastDieUnit => Verdict.LastDieUnit;

    /// <summary>From 1.</summary>
    public int WaveCount { get; internal set; }

    public int NumWaves { get; private set; }

    public int GetWaveCount() => WaveCount;

    public bool IsLastPhase() => Verdict.ClearsQuest || IsArena || Progress.FindPhaseMst(PhaseNo + 1) < 0;

    /// <summary>For a quest's script: the wave is still being brought in, unless that waits for the script.</summary>
    public bool IsFaderBusy() =>
        Waves.HasWave && (!wave.Opening.IsOver && !Pause.IsOn || Hud.IsFaderBusy());

    /// <summary>
    /// A wave's rolls don't depend on what came before: neither on its loading nor on an interruption.
    /// </summary>
    internal void SeedWave()
    {
        BattleRandom.Seed(scene.Seed + WaveCount);
        LogMng.InitRandSeed(scene.Seed + WaveCount);
    }

    void CalcWaveCount()
    {
        var battles = BattleInfo.PhaseList.Where(static phase => phase.Value.PhaseType == (int)QuestPhaseType.Battle)
            .ToList();
        NumWaves = battles.Count;
        WaveCount = Math.Max(battles.Count(static phase => phase.Key <= PhaseNo), 1);
    }

    static QuestPhaseMst GetCurrentQuestPhaseMst() => Progress.GetPhaseMst(0, forBattle: true);

    void StartMusic()
    {
        ApplyVolumes();
        PlayBgm(0);
    }

    void PlayBgm(float fadeInTime)
    {
        var music = GetCurrentQuestPhaseMst().SoundId;
        if (music == 0) return;
        var volume = scene.BeShouldResumeBattle(fetchOnly: true) && SavePoints.IsResumingDefeat ? DefeatMusicVolume : 1;
        GameSound.PlayBgm((uint)music, volume, fadeInTime == 0 ? MusicFade : fadeInTime, fadeInTime != 0);
    }

    DirectionType FacingOf(BaseBattleParty party) => party == PlayerParty ? DirectionType.Left : DirectionType.Right;
}
