using static Ovrane.StateMachineDelegator;
using static Tessary.Lua.QuestLuaExecuter;

namespace Tessary.Battle;

/// <summary>Each battle phase of a quest is a wave. Here one is got ready and begins.</summary>
public sealed partial class BattleManager
{
    const float FadeInDuration = 0.5f, FadeOutDuration = 0.5f, EncounterTime = 1.6f, AIStartTime = 0.1f;
    const float MusicFade = 2, DefeatMusicVolume = 0.3f;

    /// <summary>Passive skills may depend on each other; so many passes settle them.</summary>
    const int StatusPasses = 4;

    readonly List<int> aiPauseList = [];
    Routine? waveStart;

    /// <summary>The phase whose wave has been started; both the quest and the former wave may ask for that.</summary>
    int startedPhaseNo;

    bool battleStartPause;

    /// <summary>From 1.</summary>
    public int WaveCount { get; internal set; }

    public int NumWaves { get; private set; }

    bool aiPaused => aiPauseList.Count > 0;

    public int GetWaveCount() => WaveCount;

    public bool ShouldBeStart() => PhaseNo != startedPhaseNo;

    public bool IsLastPhase() => Verdict.ClearsQuest || IsArena || Progress.FindPhaseMst(PhaseNo + 1) < 0;

    /// <summary>For a quest's script: the wave is still being brought in, unless that waits for the script.</summary>
    public bool IsFaderBusy() =>
        HasWave && (!wave.Opening.IsOver && !Pause.IsOn || Hud.IsFaderBusy());

    public void StartBattle()
    {
        if (!initializedAll || (waveStart is { IsDone: false } && !ShouldBeStart())) return;
        if (PhaseNo != phase?.No)
        {
            StopStates();
            ClearPhase();
        }
        Hud.FadeOut(0);
        BeginWave();
    }

    void BeginWave()
    {
        StopRoutine(waveStart);
        (wave, startedPhaseNo) = (new(this), PhaseNo);
        waveStart = StartRoutine(StartWave());
    }

    IEnumerator StartWave()
    {
        BattleUtils.SeEnabled = false;
        while (battleStartPause) yield return null;
        // Nothing moves while the files come, however long they take.
        StopStates();
        BgMng.ActivateStage();
        Pause.Reset();
        Changes.Begin();
        CalcWaveCount();
        if (PhaseNo == phase?.No) StartMusic();
        else if (FindStagePhase() is null)
        {
            Abandon($"The quest has no battle from phase {PhaseNo} on.");
            yield break;
        }
        else
        {
            yield return LoadStageCommon(isFirst: false, isPreload: false);
            yield return LoadEnvironments();
            while (Loading.IsBusyWithEffects) yield return null;
        }
        if (PartyList.Exists(static party => party.shouldBeLoadUnit))
            yield return Loading.LoadUnits(isFirst: false, waitsForEffects: true);
        while (IsTellingStory) yield return null;
        if (!IsArena) SetBoss(EnemyParty.GetBossUnit());
        // The first drawing takes long: it is done behind the cover, while the units' scripts begin.
        CameraMng.ShowCamera(true);
        yield return AIWaveStart();
        if (IsPlayback) Replay.SettleStatuses();
        Common.FadeOut(0.01f, null);
        yield return WaitForEncounter();
        ShowWave();
    }

    IEnumerator WaitForEncounter()
    {
        var encounter = EncountEffect.Instance;
        if (encounter == null || !encounter.IsShow()) yield break;
        // Its clip reads 0 once it has ended.
        for (var waited = 0f; encounter != null && encounter.GetElapsed() < EncounterTime
            && waited < EncounterTime; waited += Time.Delta)
            yield return null;
        if (encounter != null) encounter.Hide(true);
    }

    void ShowWave()
    {
        if (IsRecording)
        {
            LogRec = new();
            LogRec.CreateForRecord();
        }
        DisableSort = false;
        if (IsArena) SampleUnitStatus();
        BattleUtils.SeEnabled = true;
        if (SavePoints.IsResuming) ChangeOperationUnit(OperationUnit, zoomMode: false, noFocus: true);
        if (SavePoints.IsResumingDefeat)
        {
            SavePoints.ReturnToDefeat();
            return;
        }
        if (SavePoints.IsResumingPhase)
            foreach (var unit in PlayerParty.UnitList) unit.Status.SetTerrainEffect(null, TerrainEffectType.None);
        Hud.SetupPlayerUI();
        if (WaveCount == 1) StartFirstWave();
        else StartWaveIn();
    }

    IEnumerator AIWaveStart()
    {
        SeedWave();
        LogMng.SetPlayback(false);
        // A replay queues records, too, but never runs them.
        if (IsPlayback) LogMng.Clear();
        if (SavePoints.IsResumingPhase && WaveCount == 1) SavePoints.EndResuming();
        if (!SavePoints.IsResuming || SavePoints.IsResumingPhase) UpdateStatusBeforeWave();
        if (!IsPlayback)
        {
            foreach (var unit in AllUnits) unit.Mind.BeginWave();
            yield return Wait.Seconds(AIStartTime);
            for (var waited = 0f; aiPaused && !IsOverdue(waited, "an AI's start"); waited += Time.Delta)
            {
                LogMng.ProcLog();
                foreach (var unit in AllUnits) unit.Mind.PrepareForWave();
                yield return null;
            }
            aiPauseList.Clear();
        }
        if (EnemyParty is EnemyParty monsters) monsters.SetCameraParam();
    }

    /// <summary>
    /// A wave's rolls don't depend on what came before: neither on its loading nor on an interruption.
    /// </summary>
    void SeedWave()
    {
        BattleRandom.Seed(scene.Seed + WaveCount);
        LogMng.InitRandSeed(scene.Seed + WaveCount);
    }

    /// <summary>The units of a resumed party were saved with their status.</summary>
    void UpdateStatusBeforeWave()
    {
        for (var pass = 0; pass < StatusPasses; pass++)
            foreach (var unit in AllUnits)
                if (!SavePoints.IsResuming || unit.Initializing || unit.Party != PlayerParty)
                    unit.UpdateStatusBeforeWaveStart();
        foreach (var unit in AllUnits) unit.Initializing = false;
    }

    /// <summary>An AI holds the start of the wave until it has done what it does then.</summary>
    public void PauseByAI(int uid, bool pause)
    {
        aiPauseList.Remove(uid);
        if (pause) aiPauseList.Add(uid);
    }

    void CalcWaveCount()
    {
        var battles = BattleInfo.PhaseList.Where(static phase => phase.Value.PhaseType == (int)QuestPhaseType.Battle)
            .ToList();
        NumWaves = battles.Count;
        WaveCount = Math.Max(battles.Count(static phase => phase.Key <= PhaseNo), 1);
    }

    public void SetBoss(BattleUnit? boss) => Hud.SetBossUnit(boss);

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

    void ActionStart() => LeaveFor(StateType.Start);

    void BattleStateStart(Signal signal)
    {
        if (signal == Signal.Enter)
        {
            SetFlg(StateFlg.Paused);
            if (QuestScript != null) QuestScript.OnBattleWaveIn(WaveCount, ScriptPhase.BattleWaveInPostStart);
        }
        if (signal != Signal.Execute) return;
        if (!Pause.IsOn) BeginFight();
        CheckChangeState();
        UpdateUnitState();
        Effects.UpdateMe();
        LateUpdateUnit();
    }

    void BeginFight()
    {
        SeedWave();
        if (!IsArena) Hud.FadeOutCinesco();
        Hud.ShowAutoButton(Steering.HasAutoButton, animated: true);
        wave.HasStarted = true;
        wave.HoldsGauges = false;
        SavePoints.EndResuming();
        if (WaveCount == 1 || !battleTimer.IsMeasurement) battleTimer.Start();
        battleTimer.ResetWave();
        wave.Opening.ShowNormalCamera();
        ReplayControls.SetFast(ReplayControls.IsFast && IsPlayback);
        LeaveFor(StateType.Main);
        foreach (var party in PartyList)
        {
            if (party == PlayerParty || IsArena) party.ActionStart(WaveCount == 1, Terrain.Procs, Terrain.Type);
            else party.ActionStart(WaveCount == 1, null, TerrainEffectType.None);
        }
        Replay.EnableDragControl(true);
    }
}
