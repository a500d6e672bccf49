using static Ovrane.StateMachineDelegator;
using static Tessary.Lua.QuestLuaExecuter;

namespace Tessary.Battle;

/// <summary>
/// Each battle phase of a quest is a wave. Here one is got ready, begins, ends and leads to the next.
/// </summary>
public sealed partial class BattleManager
{
    const float FadeInDuration = 0.5f, FadeOutDuration = 0.5f, EncounterTime = 1.6f, AIStartTime = 0.1f;
    const float MusicFade = 2, DefeatMusicVolume = 0.3f;

    /// <summary>Passive skills may depend on each other; so many passes settle them.</summary>
    const int StatusPasses = 4;

    readonly MiniStateMachine waveOutSm = new();
    readonly List<int> aiPauseList = [];
    Routine? waveStart, waveEnd;

    /// <summary>The phase whose wave has been started; both the quest and the former wave may ask for that.</summary>
    int startedPhaseNo;

    bool battleStartPause;

    /// <summary>From 1.</summary>
    public int WaveCount { get; private set; }

    public int NumWaves { get; private set; }

    /// <summary>For a quest's script: a wave ends without the winner's pose.</summary>
    public bool noWinPose { get; set; }

    /// <summary>For a quest's script: between waves the whole screen is covered, or else half.</summary>
    public bool fadeOutFull { get; set; } = true;

    bool aiPaused => aiPauseList.Count > 0;

    public int GetWaveCount() => WaveCount;

    public bool ShouldBeStart() => PhaseNo != startedPhaseNo;

    public bool IsLastPhase() => Verdict.ClearsQuest || IsArena || Progress.FindPhaseMst(PhaseNo + 1) < 0;

    /// <summary>For a quest's script: the wave is still being brought in, unless that waits for the script.</summary>
    public bool IsFaderBusy() =>
        HasWave && (!wave.IsOpened && !battlePaused || Hud.IsFaderBusy());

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
        (wave, startedPhaseNo) = (new(), PhaseNo);
        waveStart = StartRoutine(StartWave());
    }

    IEnumerator StartWave()
    {
        BattleUtils.SeEnabled = false;
        while (battleStartPause) yield return null;
        // Nothing moves while the files come, however long they take.
        StopStates();
        initializedWave = false;
        BgMng.ActivateStage();
        ResetPauseState();
        CountSurvivors();
        curSurvivors = newSurvivors;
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
            while (loadEffectBusy) yield return null;
        }
        if (PartyList.Exists(static party => party.shouldBeLoadUnit))
            yield return LoadUnitSequence(isFirst: false, loadComplete: true);
        while (IsTellingStory) yield return null;
        if (!IsArena) SetBoss(EnemyParty.GetBossUnit());
        // The first drawing takes long: it is done behind the cover, while the units' scripts begin.
        CameraMng.ShowCamera(true);
        yield return AIWaveStart();
        if (IsPlayback) UpdatePlaybackUnitStatus();
        Common.FadeOut(0.01f, null);
        yield return WaitForEncounter();
        ShowWave();
        yield return null;
        initializedWave = true;
    }

    IEnumerator WaitForEncounter()
    {
        var encounter = EncountEffect.Instance;
        if (encounter == null || !encounter.IsShow()) yield break;
        wave.FollowsEncounter = true;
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
        if (resumeMode) ChangeOperationUnit(OperationUnit, zoomMode: false, noFocus: true);
        if (IsResumeForContinue())
        {
            StartResumeContinue();
            return;
        }
        if (resumeMode && resumeType == ResumeType.Normal)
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
        if (resumeMode && resumeType == ResumeType.Normal && WaveCount == 1) resumeMode = false;
        if (!resumeMode || resumeType == ResumeType.Normal) UpdateStatusBeforeWave();
        if (!IsPlayback)
        {
            foreach (var unit in AllUnits) unit.OnWaveStartForAI();
            yield return Wait.Seconds(AIStartTime);
            for (var waited = 0f; aiPaused && !IsOverdue(waited, "an AI's start"); waited += Time.Delta)
            {
                LogMng.ProcLog();
                foreach (var unit in AllUnits) unit.UpdateAIForWaveStart();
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
                if (!resumeMode || unit.Initializing || unit.Party != PlayerParty) unit.UpdateStatusBeforeWaveStart();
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
        var volume = scene.BeShouldResumeBattle(fetchOnly: true) && IsResumeForContinue() ? DefeatMusicVolume : 1;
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
        if (!battlePaused) BeginFight();
        CheckChangeState();
        UpdateUnitState();
        Effects.UpdateMe();
        LateUpdateUnit();
    }

    void BeginFight()
    {
        SeedWave();
        if (!IsArena) Hud.FadeOutCinesco();
        Hud.ShowAutoButton(GetAutoBattleSetting(false, out _, out _), animated: true);
        wave.HasStarted = true;
        wave.HoldsGauges = resumeMode = false;
        if (WaveCount == 1 || !battleTimer.IsMeasurement) StartMeasurement();
        battleTimer.ResetWave();
        ShowNormalCamera();
        isDoubleSpeed &= IsPlayback;
        ApplyTimeScale();
        LeaveFor(StateType.Main);
        foreach (var party in PartyList)
        {
            if (party == PlayerParty || IsArena) party.ActionStart(WaveCount == 1, terrainProcs, nowTerrainEffectType);
            else party.ActionStart(WaveCount == 1, null, TerrainEffectType.None);
        }
        EnableDragControl(true);
    }

    /// <summary>What the wave has counted goes to the battle's total, once.</summary>
    void OnWaveEnd()
    {
        Progress.TotalBattleInfo.Merge(Progress.WaveBattleInfo);
        Progress.WaveBattleInfo.Init();
        PlayerParty.OnLastAttack();
    }

    void EndPartiesWave(bool isWin)
    {
        PlayerParty.OnWaveEnd(isWin);
        EnemyParty.OnWaveEnd(!isWin);
    }

    /// <summary>A quest's script ends the wave at any moment, whoever still stands.</summary>
    public void WaveEnd(bool nextIsBattle)
    {
        StopStates();
        msm.StopAllStateMachines();
        foreach (var routine in (ReadOnlySpan<Routine?>)[waveStart, waveEnd, wave.Appearance]) StopRoutine(routine);
        battleStartPause = false;
        EndWaveChange();
        if (battleState == BattleStateType.Lose) RaiseFallen();
        OnWaveEnd();
        EndPartiesWave(isWin: true);
        ClearPhase();
        if (!nextIsBattle) EndMeasurement();
    }

    void BattleStateWaveOut(Signal signal)
    {
        if (signal == Signal.Enter)
        {
            stateFlg = StateFlg.Paused;
            Verdict.ForbidsResurrection = wave.HasStarted = false;
            waveOutSm.Run(LeaveWave());
            EndPartiesWave(isWin: true);
            EndMeasurementEx();
        }
        if (signal != Signal.Execute) return;
        Hud.UpdateMinimum();
        if (waveOutSm.active) waveOutSm.Update(BattleConstants.Fps);
        if (stateType != StateType.WaveOut) return;
        CheckChangeState();
        UpdateUnitState();
        UpdateUnitStatusMinimum();
        TimeLineMng.UpdateMe();
        LateUpdateUnit();
        Effects.UpdateMe();
    }

    IEnumerator LeaveWave()
    {
        const float SettleTime = 2, PoseTime = 4, SkippedPoseTime = 0.3f;
        while (LastAttacker != null && waveOutSm.elapsed < SettleTime
            && LastAttacker.GetUnitState() is not (BattleUnit.UnitState.Idle or BattleUnit.UnitState.Wait))
            yield return null;
        if (LastAttacker != null && !noWinPose)
        {
            PlayWinCamera(LastAttacker, 0);
            PlayWinPose(repose: false);
            waveOutSm.elapsed = 0;
            do
            {
                yield return null;
                PlayWinPose(repose: true);
            }
            while (waveOutSm.elapsed < (touchedFullScreen ? SkippedPoseTime : PoseTime));
        }
        yield return null;
        if (QuestScript != null) QuestScript.OnBattleWaveOut(WaveCount, ScriptPhase.BattleWaveOutPreFade);
        if (stateType != StateType.WaveOut) yield break;

        touchedFullScreen = false;
        StartWaveChange();
        do yield return null;
        while (!Verdict.ClearsQuest && (battlePaused || IsDashing && !touchedFullScreen));
        if (Verdict.ClearsQuest)
        {
            Hud.StartWipeOut(WipeOutTime);
            do yield return null;
            while (Hud.IsFaderBusy());
            EndWaveChange();
            LeaveFor(StateType.Win);
            yield break;
        }
        if (fadeOutFull) Common.FadeIn(FadeOutDuration, null, null, false);
        else Hud.WaveChangeFadeOut(FadeOutDuration);
        do yield return null;
        while (fadeOutFull ? Common.IsFadeActive() : Hud.IsFaderBusy());
        EndWaveChange();
        waveEnd = StartRoutine(NextPhaseSetUp());
    }

    /// <param name="repose">Only for one who has gone back to idling.</param>
    void PlayWinPose(bool repose)
    {
        if (LastAttacker == null) return;
        if (!repose) LastAttacker.ChangeWinPose();
        else if (LastAttacker.IsUnitState(BattleUnit.UnitState.Idle))
            LastAttacker.ReserveNextState(BattleUnit.UnitState.WinPause);
    }

    IEnumerator NextPhaseSetUp()
    {
        // What the script does now may stop this very routine, which has to be known by then.
        yield return null;
        initializedWave = false;
        ClearPhase();
        if (QuestScript != null) QuestScript.OnEndPhase();
        yield return LeavePhase();
    }

    /// <summary>The next one is fought here, or told elsewhere.</summary>
    IEnumerator LeavePhase()
    {
        while (IsHeldByScript) yield return null;
        battleStartPause = true;
        var leavesBattle = AdvancePhase();
        if (leavesBattle && WaveCount < NumWaves) EndMeasurement();
        CameraMng.ClearAllStack();
        SaveBattle(ResumeType.Normal);
        while (!leavesBattle && IsHeldByScript) yield return null;
        battleStartPause = false;
        if (leavesBattle) BgMng.ResetDissolve();
        else if (!HasWave) BeginWave();
    }

    /// <summary>A script that has ended holds nothing, even if it left the battle paused.</summary>
    static bool IsHeldByScript => QuestScript != null && QuestScript.IsRunning();

    /// <returns>What follows is no battle.</returns>
    bool AdvancePhase()
    {
        if (scene.IsUseQuestPhaseDirectior())
            return QuestPhaseDirector.Instance.NextQuestPhase() != (int)QuestPhaseType.Battle;
        Progress.PhaseNo = PhaseNo + 1;
        if (FindStagePhase() is { } battle)
        {
            Progress.PhaseNo = battle.PhaseNo;
            return false;
        }
        // Only stories were left, and nobody tells them.
        CallLater(0, () => scene.AfterBattle(isWin: true));
        return true;
    }

    void ClearPhase()
    {
        if (wave.IsOver) return;
        wave = new() { IsOver = true };
        if (QuestScript != null) QuestScript.OnWaveOver();
        TimeResume(TimeStopCause.QuestLua);
        ResetPauseState();
        CameraMng.ClearAllStack();
        battleTimer.ResetWave();
        EndMeasurement();
        DropPhaseLimit();
        HideSpirit();
        StopBulletsAndEffects();
        PlayerParty.OnFinishBattle(true);
        EnemyParty.OnFinishBattle(false);
        foreach (var unit in PlayerParty.UnitList) unit.Status.RemoveAllBuffsByWaveEnd();
        foreach (var party in PartyList) party.Clear();
        TimeLineMng.Stop();
        currentCameraPlayer = bossOpCameraPlayer = null;
        ClearSkills();
        ClearBreak();
        if (!IsPlayback) EnemyParty.RemoveAllUnits();
    }
}
