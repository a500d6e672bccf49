using Tessary.Common.Rindle;
using static Ovrane.StateMachineDelegator;
using static Tessary.Lua.QuestLuaExecuter;

namespace Tessary.Battle;

/// <summary>The fight, the blow that decides it, and the victory.</summary>
public sealed partial class BattleManager
{
    /// <summary>Steps.</summary>
    const int CutInDelay = 5, LastAttackTimeoutFrames = 720, SkipWinFrames = 300, FinishFrames = 60, FadeFrames = 45,
        SettleFrames = 30;

    const int WinSlowSteps = 13, LoseSlowSteps = 10;
    const float FinishFreeze = 0.7f, ArenaFinishFreeze = 1.1f, WipeOutTime = 0.25f, WipeInTime = 0.5f;

    enum LastAttackPhase { Settle, TellScript, Linger, Covered }

    bool hitStopFlg;

    public void SetLastAttacker(BattleUnit? unit) => LastAttacker = unit;

    public bool IsForbidResurrect() => Verdict.ForbidsResurrection;

    public bool IsWinUnit(BattleUnit unit) => stateType == StateType.TimeUp || battleState == BattleStateType.TimeUp
        || (IsBattleJudged() && unit.Party == PlayerParty == (battleState == BattleStateType.Win));

    void BattleStateMain(Signal signal)
    {
        if (signal == Signal.Enter) stateTimer = 0;
        else if (signal == Signal.Execute) Fight();
    }

    void Fight()
    {
        CheckChangeState();
        if (isReplayPaused) return;
        SetHitStop(hitStopTime > 0);
        if (hitStopFlg) hitStopTime--;
        else
        {
            stateTimer++;
            if (IsTimeStopped())
            {
                Effects.UpdateMe();
                return;
            }
            if (!IsUnitPaused()) UpdateUnitStatus();
            Hud.UpdateMe();
            UpdateUnitState();
            FollowWishes();
            TimeLineMng.UpdateMe();
            if (!IsUnitPaused()) EvaluateTimeEvents();
            Bullets.UpdateMe();
            ProcessBattleLog(paused: false);
            LateUpdateUnit();
            if (nextStateType == StateType.None && stateType is not (StateType.LastAttack or StateType.ForceFinish))
                Referee();
        }
        Effects.UpdateMe();
    }

    void SetHitStop(bool stop)
    {
        if (stop == hitStopFlg) return;
        hitStopFlg = stop;
        if (stop) Effects.HitStop();
        else Effects.ResumeHitStop();
        CameraMng.HitStop(stop);
    }

    /// <summary>Ends the fight when a side has fallen, or else lets a skill have the stage that waits for it.</summary>
    void Referee()
    {
        foreach (var party in PartyList) party.WatchField(IsHeldByScript);
        if (EnemyParty.IsAllDead(true)) Judge(BattleStateType.Win);
        else if (PlayerParty.IsAllDead(true)) Judge(BattleStateType.Lose);
        ReplaceLeader();
        if (IsBattleJudgedRaw()) ReserveNextState(StateType.LastAttack);
        else if (isMovieWaiting) ReserveNextState(StateType.Summon);
        else if (stateTimer >= CutInDelay && CanBeginCutIn) ReserveNextState(StateType.CutIn);
    }

    /// <summary>A unit has died of damage.</summary>
    public void CheckLastAttack(BattleUnit target, BattleUnit? attacker, int skillPuid)
    {
        if (IsBattleJudged()) return;
        if (attacker != null) attacker.killCount++;
        if (target.ReservedResurrect || !target.Party.IsLastAttack()) return;
        Verdict.Outcome = target.Party == PlayerParty ? BattleStateType.Lose : BattleStateType.Win;
        if (IsArena || battleState == BattleStateType.Win)
        {
            target.LastDieUnit = true;
            (Verdict.LastAttacker, Verdict.LastDieUnit) = (attacker, target);
        }
        Verdict.IsNew = Verdict.ForbidsResurrection = wave.HoldsGauges = true;
        (Verdict.Striker, Verdict.Struck) = (attacker, target);
        (Verdict.SkillPuid, Verdict.HasCamera) = (skillPuid, IsSpecialSkillTimeline(skillPuid));
    }

    /// <summary>The last to fall stands again, before anybody has been told of the end.</summary>
    void TakeBackVerdict()
    {
        if (!IsBattleJudgedRaw() || Verdict.Phase != LastAttackPhase.Settle
            || stateType is not (StateType.Main or StateType.LastAttack))
            return;
        msm.StopSM("lastAttackfade");
        foreach (var unit in GetWinParty(negative: false).UnitList)
        {
            if (!unit.Stands) continue;
            unit.ComeIntoView();
            unit.Rindle.SetDeathAlpha(1, FadeFrames);
        }
        (wave.Verdict, wave.HoldsGauges) = (new(), false);
        ResetFlg(StateFlg.Paused | StateFlg.LastAttack);
        CameraMng.ResetLastAttack();
        StopCurrentCamera();
        CameraMng.ResetCamera();
        StartMeasurement();
        PlayBgm(1);
        nextStateType = stateType == StateType.Main ? StateType.None : StateType.Main;
    }

    void UpdateLastAttack()
    {
        Verdict.IsNew = false;
        var isWin = battleState == BattleStateType.Win;
        if (isWin || IsArena) PlayLastAttack();
        else
        {
            ClearView(Verdict.Striker);
            PlayLoseCamera();
        }
        SetSlomo(isWin ? WinSlowSteps : LoseSlowSteps, IsArena ? ArenaFinishFreeze : FinishFreeze);
        if (!isWin) SetPlayerLose();
        else if (WaveCount >= NumWaves) EndMeasurement();
        if (IsArena) Hud.PlayFinishAnime();
        if (IsPlayback) Hud.HideControlPanel();
    }

    void SetPlayerLose()
    {
        if (!IsForgiven) GameSound.FadeOutBgm(3);
        EndMeasurement();
    }

    /// <param name="negative">The losers.</param>
    BaseBattleParty GetWinParty(bool negative) =>
        battleState == BattleStateType.Win != negative ? PlayerParty : EnemyParty;

    void PlayLastAttack()
    {
        Verdict.Fallen.Clear();
        foreach (var unit in GetWinParty(negative: true).UnitList)
            if (unit.IsDiedBySkill(Verdict.SkillPuid, BattleElapsedFrame * BattleConstants.Fps))
                Verdict.Fallen.Add(unit);
        if (LastAttacker == null) return;
        ClearView(LastAttacker);
        StartFadeoutUnits();
        if (Verdict.HasCamera)
        {
            // Its view stays until those whom it has felled are gone.
            CameraMng.ChangeOpTimelineCamera(Verdict.SkillPuid);
            return;
        }
        StandSideBySide();
        if (enemyDeadCamera is null) PlayLastAttackCamera(LastAttacker);
        else PlayEnemyDeadCamera(LastAttacker);
    }

    /// <summary>The winners leave the stage to the one who has struck.</summary>
    void StartFadeoutUnits() => msm.Run("lastAttackfade", HideBystanders());

    IEnumerator HideBystanders()
    {
        yield return Wait.Seconds(FinishFreeze + FadeFrames * BattleConstants.Fps);
        foreach (var unit in GetWinParty(negative: false).UnitList)
            if (unit != LastAttacker && unit.IsAlive()) unit.ForceHide();
    }

    /// <summary>The view is about to cut to the deciding blow: whoever has no part in it needn't fade.</summary>
    void ClearView(BattleUnit? striker)
    {
        foreach (var unit in AllUnits)
            if (unit != striker && unit != Verdict.Struck && !Verdict.Fallen.Contains(unit))
                unit.Rindle.SetDeathAlpha(0, 0);
    }

    /// <summary>After a defeat that isn't the end.</summary>
    void FillView()
    {
        foreach (var unit in EnemyParty.UnitList)
            if (unit.IsAlive()) unit.Rindle.SetDeathAlpha(1, FadeFrames);
    }

    void BattleStateLastAttack(Signal signal)
    {
        if (signal == Signal.Enter) EnterLastAttack();
        if (signal != Signal.Execute) return;
        Fight();
        switch (Verdict.Phase)
        {
            case LastAttackPhase.Settle when Verdict.Rest > 0:
                Verdict.Rest--;
                break;
            case LastAttackPhase.Settle when HaveUnitsSettled():
                ChooseWinner();
                break;
            case LastAttackPhase.TellScript when --frameCount <= 0 || touchedFullScreen:
                if (QuestScript != null) QuestScript.OnBattleWaveOut(WaveCount, ScriptPhase.BattleWaveOutLastAttack);
                (frameCount, Verdict.Phase) = (0, LastAttackPhase.Linger);
                break;
            case LastAttackPhase.Linger when !battlePaused:
                Linger();
                break;
            case LastAttackPhase.Covered when !Hud.IsFaderBusy():
                FinishWave();
                break;
        }
    }

    void EnterLastAttack()
    {
        // A break or a special that was asked for with the last blow comes too late.
        ResetFlg(StateFlg.CutIn);
        if (!IsInBreak && !IsSetFlg(StateFlg.BreakEnd)) ForgetBreak();
        SetFlg(StateFlg.Paused);
        touchedFullScreen = false;
        ClearSpecialQueue();
        ClearSkillDamages();
        DisappearSpirit();
        EndMeasurementEx();
        var isWin = battleState == BattleStateType.Win;
        frameCount = IsSetFlg(StateFlg.BreakEnd) || !(isWin || IsPlayback) ? SettleFrames : 0;
        if (IsPlayback)
        {
            Hud.HideWatchingMarker();
            GameSound.FadeOutBgm(1.5f);
        }
        else if (isWin && IsLastPhase()) GameSound.FadeOutBgm(2);
    }

    bool HaveUnitsSettled()
    {
        if (IsStoppedByScript) return false;
        // The sign of a defeat comes while the last one is still falling.
        if (battleState == BattleStateType.Lose && !IsArena) return true;
        if (++Verdict.SettleTime >= LastAttackTimeoutFrames)
        {
            Vantrel.Log.Once("Units were still busy long after the deciding blow, and were reset.");
            ForceResetUnitStates();
            ClearBreak();
            return true;
        }
        if (!IsAnyUnitBusy() && !IsInBreak) return true;
        RemoveBreak(GetWinParty(negative: false));
        return false;
    }

    /// <summary>Somebody who stands must pose for the winners.</summary>
    void ChooseWinner()
    {
        if (LastAttacker != null && LastAttacker.IsAlive()) Verdict.Phase = LastAttackPhase.TellScript;
        else if (FindStandingWinner() is { } winner)
        {
            if (battleState == BattleStateType.Win && winner != OperationUnit)
                ChangeOperationUnit(winner, zoomMode: false, noFocus: false);
            LastAttacker = winner;
            winner.Show(true, true, false);
            winner.Rindle.SetDeathAlpha(1, FadeFrames);
            Verdict.Rest = SettleFrames;
        }
        else
        {
            if (battleState == BattleStateType.Win) SetPlayerLose();
            (Verdict.Outcome, Verdict.LastAttacker) = (BattleStateType.Lose, null);
            Verdict.Phase = LastAttackPhase.TellScript;
        }
        if (!IsArena) return;
        if (IsPlayback ? IsOwnerLose() : battleState == BattleStateType.Lose)
        {
            PlayLoseCamera();
            if (IsPlayback) BattleUtils.PlaySe2(BattleSoundIDs.Lose);
            return;
        }
        StopCurrentCamera();
        CameraMng.ResetCamera(0.5f);
    }

    BattleUnit? FindStandingWinner()
    {
        var winners = GetWinParty(negative: false);
        if (winners == EnemyParty && Verdict.Striker is { Exists: true } striker && striker.Party == winners
            && striker.Stands)
            return striker;
        if (winners == PlayerParty && OperationUnit != null && OperationUnit.Party == winners
            && OperationUnit.Stands)
            return OperationUnit;
        return winners.UnitList.Find(static unit => unit.Stands);
    }

    void Linger()
    {
        if (CheckArenaTimeout()) LeaveFor(StateType.ArenaTimeout);
        else if (!IsPlayback && battleState != BattleStateType.Win) FinishWave();
        else if (!IsLastPhase())
        {
            RecordFinish();
            OnWaveEnd();
            LeaveFor(StateType.WaveOut);
        }
        else if (++frameCount >= FinishFrames || touchedFullScreen)
        {
            Verdict.Phase = LastAttackPhase.Covered;
            if (!IsPlayback) OnWaveEnd();
            if (IsOwnerLose()) Hud.FadeOut(1.8f);
            else Hud.StartWipeOut(WipeOutTime);
        }
    }

    void FinishWave()
    {
        RecordFinish();
        // A victory has been wiped away.
        if (IsRecording && battleState != BattleStateType.Win) Hud.FadeOut(FadeOutDuration);
        LeaveFor(EndState);
    }

    /// <summary>Where a battle goes that is over.</summary>
    StateType EndState => IsPlayback ? StateType.ArenaWatchingEnd
        : IsArena ? StateType.ArenaEnd
        : battleState == BattleStateType.Win ? StateType.Win : StateType.Lose;

    void RecordFinish()
    {
        if (IsRecording) LogMng.CreateFinishLog(WaveCount, (int)battleState, FinishFrames);
    }

    /// <summary>A replay has come to its recorded end without a deciding blow.</summary>
    void BattleStateForceFinish(Signal signal)
    {
        if (signal == Signal.Enter)
        {
            SetFlg(StateFlg.Paused);
            DisappearSpirit();
            GameSound.FadeOutBgm(1.5f);
            Hud.StartWipeOut(WipeOutTime);
        }
        if (signal != Signal.Execute) return;
        Fight();
        if (!Hud.IsFaderBusy()) LeaveFor(EndState);
    }

    void BattleStateWin(Signal signal)
    {
        const int Camera = 0, Pose = 1, Report = 2, Reporting = 3, Reported = 4, Left = 6;
        if (signal == Signal.Enter) EnterWin();
        if (signal != Signal.Execute) return;
        WaitWinPauseChange();
        UpdateWithoutFight();
        UpdateUnitAura();
        stateTimer++;
        switch (statePhase)
        {
            case Camera:
                PlayWinCamera(OperationUnit, 1);
                Hud.StartWipeIn(WipeInTime);
                statePhase = Pose;
                break;
            case Pose when !Hud.IsFaderBusy():
                foreach (var unit in PlayerParty.UnitList) unit.Rindle.PlayAnime(AnimationType.WIN, false);
                Hud.DrawResult(BattleStateType.Clear);
                PlayWinVoice(LastAttacker);
                (stateTimer, statePhase, touchedFullScreen) = (0, Report, false);
                break;
            case Report:
                statePhase = Reporting;
                if (scene.IsUseQuestPhaseDirectior()) QuestPhaseDirector.Instance.StoryEnd(() => statePhase = Reported);
                else statePhase = Reported;
                break;
            case Reported when stateTimer >= SkipWinFrames || touchedFullScreen:
                statePhase = Left;
                if (BattleDebug.IsActive) scene.ChangeHomeScene();
                else scene.AfterBattle(isWin: true);
                break;
        }
    }

    void EnterWin()
    {
        ClearAllFlg();
        StopBulletsAndEffects();
        terrainEffect?.Hide();
        PlayWinBgm();
        EndPartiesWave(isWin: true);
        FormationForWin();
        ClearStageForResult();
    }

    void ClearStageForResult()
    {
        statePhase = stateTimer = 0;
        Hud.HideUI();
        CameraMng.ClearAllStack();
        CameraMng.SetFinishCamera(true);
    }

    void WaitWinPauseChange()
    {
        foreach (var unit in PlayerParty.UnitList)
            if (unit.Rindle.IsActiveAnime(AnimationType.WIN) && unit.Rindle.IsPlayEnd())
                unit.Rindle.PlayAnime(AnimationType.WIN_LOOP, true);
    }

    static void PlayWinBgm()
    {
        if (uint.TryParse(MasterUtil.GetDefineMstValue(DefineMstConst.DEFINE_BGM_BATTLE_WIN), out var music))
            GameSound.PlayBgm(music, 1, 0.8f);
    }

    static void PlayWinVoice(BattleUnit? unit)
    {
        if (unit != null) BattleUtils.PlayVoice(unit.Status.UnitDressID, VoiceTag.battle_win, 1);
    }

    /// <summary>Lines up the side that the result shows, the fallen too; the other leaves the stage.</summary>
    void FormationForWin()
    {
        msm.StopSM("lastAttackfade");
        var isWin = battleState == BattleStateType.Win;
        var hasLost = IsPlayback ? IsOwnerLose() : !isWin;
        var posed = !IsPlayback ? PlayerParty : GetWinParty(negative: hasLost);
        if (!IsPlayback && hasLost && LastDieUnit is PlayerUnit lastToFall && lastToFall.Party == posed)
            OperationUnit = lastToFall;
        var places = Assets.GetWinFormation() is { Exists: true } formation ? formation.PositionList : [];
        var next = LastAttacker != null && LastAttacker.Party == posed ? 1 : 0;
        foreach (var unit in posed.UnitList)
        {
            if (unit.HideFlg) continue;
            PoseForResult(unit, staysDown: hasLost);
            var slot = unit == LastAttacker ? 0 : next++;
            if (slot >= places.Length) continue;
            var place = places[slot];
            unit.SetPosition(new IntVector(posed == PlayerParty ? place : place with { X = -place.X }));
        }
        foreach (var unit in GetOpponentParty(posed.PartyType).UnitList) unit.ForceHide();
    }

    void PoseForResult(BattleUnit unit, bool staysDown)
    {
        const int ForGood = 30000;
        if (unit.IsAlive()) unit.PlayIdleMotion();
        else
        {
            unit.ResurrectForWinPose();
            if (staysDown) unit.SetWaitState(ForGood);
        }
        unit.SetLayer(BattleLayers.Unit);
        unit.Show(true, true, false);
        unit.ShowShadow(true, true);
        unit.Rindle.SetDeathAlpha(1, 0);
        unit.ChangeDirection(FacingOf(unit.Party), true);
        unit.StartAura();
    }

    /// <param name="questClear">The quest ends with this wave.</param>
    public void ForceWin(bool questClear)
    {
        if (battleState == BattleStateType.Lose) wave.LateVictory = questClear;
        ForceResult(BattleStateType.Win);
        Verdict.ClearsQuest |= questClear && battleState == BattleStateType.Win;
    }

    public void ForceLose(bool canContinue)
    {
        var isNew = !IsBattleJudged();
        ForceResult(BattleStateType.Lose);
        Verdict.IsFinal |= isNew && !canContinue;
    }

    /// <param name="type">The side that has lost.</param>
    public void SetBattleJudgement(PartyType type) =>
        Judge(type == PartyType.Player ? BattleStateType.Lose : BattleStateType.Win);

    /// <summary>For a wave that is still undecided. One that is yet to be shown is over with its first step.</summary>
    void ForceResult(BattleStateType outcome)
    {
        if (HasWave && !IsBattleJudged())
        {
            Judge(outcome);
            if (stateType != StateType.None)
            {
                ResetFlg(StateFlg.Paused);
                ReserveNextState(StateType.LastAttack);
            }
        }
        if (battlePaused) Resume();
    }
}
