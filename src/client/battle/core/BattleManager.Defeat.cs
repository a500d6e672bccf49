using static Ovrane.StateMachineDelegator;
using static Tessary.Data.BattleInfo;

namespace Tessary.Battle;

/// <summary>The ways to lose, and the continue that the player may buy.</summary>
public sealed partial class BattleManager
{
    /// <summary>
    /// Steps: the time-up's banner, the wait after it that a touch ends, and the enemies' rest after a continue.
    /// </summary>
    const int TimeUpFrames = 120, TimeUpLingerFrames = 180, ContinueGrace = 120;

    const float DefeatTime = 1.8f, GameOverTime = 2.5f;

    /// <summary>Seconds that a dialog gets to close before the next thing happens.</summary>
    const float AfterYes = 0.3f, AfterNo = 0.5f;

    bool loadedUIPage;

    /// <summary>The story goes on after a defeat.</summary>
    bool IsForgiven => phase is { ForgivesDefeat: true };

    bool CanContinue => rules.OffersContinue && !Verdict.IsFinal;

    public bool IsPlayerUnitLastDie() => battleState == BattleStateType.Lose && !IsForgiven;

    public void OnStartFadeByDeadPlayerUnit(BattleUnit unit)
    {
        if (!IsPlayerUnitLastDie()) return;
        var place = unit.GetMuzzlePosition(BulletMuzzleAim.OwnerCenter, BillboardLinkage.Unlinked);
        PlayEffect(BattleConstants.DefeatedEffectID, unit, place, unit.Direction, BattleConstants.DefeatedEffScale);
    }

    void BattleStateTimeUp(Signal signal)
    {
        if (signal == Signal.Enter) EnterTimeUp();
        if (signal != Signal.Execute || isReplayPaused) return;
        if (++stateTimer == TimeUpFrames) touchedFullScreen = false;
        else if (stateTimer > TimeUpFrames && (touchedFullScreen || stateTimer >= TimeUpFrames + TimeUpLingerFrames))
            BranchAfterTimeUp();
        UpdateWithoutFight();
    }

    void EnterTimeUp()
    {
        SetFlg(StateFlg.Paused);
        Hud.OnTimeUp();
        Hud.HideWatchingMarker();
        Hud.PlayTimeUpAnime();
        Judge(BattleStateType.TimeUp);
        if (IsArena) Sound.GameSound.FadeOutBgm(2);
        if (IsPlayback) Hud.HideControlPanel();
        DisappearSpirit();
        stateTimer = 0;
        battleTimer.End();
    }

    void BranchAfterTimeUp()
    {
        Verdict.IsFinal = true;
        if (IsArena) Hud.FadeOut(FadeOutDuration);
        LeaveFor(EndState);
    }

    void BattleStateGiveUp(Signal signal)
    {
        if (signal == Signal.Execute) UpdateWithoutFight();
        if (signal != Signal.Enter) return;
        battleTimer.End();
        StartGameOver(isArenaRetire: IsArena);
    }

    void BattleStateLose(Signal signal)
    {
        if (signal == Signal.Execute) UpdateWithoutFight();
        if (signal != Signal.Enter) return;
        BgMng.FadeOut(1);
        ClearAllFlg();
        DisappearSpirit();
        if (!resumeMode)
        {
            EndPartiesWave(isWin: false);
            ClearBreak();
        }
        PlayLoseCamera();
        if (IsForgiven) waveEnd = StartRoutine(IgnoreLose());
        else if (!CanContinue)
        {
            StopBulletsAndEffects();
            StartGameOver(isArenaRetire: false);
        }
        else if (resumeMode && resumeType == ResumeType.Resurrect)
            CallLater(AfterNo, () => ReserveNextState(StateType.Continue));
        else
        {
            Hud.DrawResult(BattleStateType.Lose);
            BattleUtils.PlaySe2(BattleSoundIDs.Lose);
            StartRoutine(ShowDefeat());
        }
    }

    IEnumerator ShowDefeat()
    {
        touchedFullScreen = false;
        for (var left = DefeatTime; left > 0 && !touchedFullScreen; left -= Time.Delta) yield return null;
        OfferContinue();
    }

    /// <summary>The story goes on as if nothing had happened.</summary>
    IEnumerator IgnoreLose()
    {
        const float FadeTime = 2;
        yield return Wait.Seconds(1.5f);
        if (QuestScript != null) QuestScript.OnEndPhase();
        StopBulletsAndEffects();
        while (Pause.IsOn && IsHeldByScript) yield return null;
        Common.FadeIn(FadeTime, null, null, false);
        yield return Wait.Seconds(FadeTime);
        BgMng.ResetDissolve();
        BgMng.FadeIn(0);
        RaiseFallen();
        OnWaveEnd();
        initializedWave = false;
        ClearPhase();
        yield return LeavePhase();
    }

    void RaiseFallen()
    {
        foreach (var unit in PlayerParty.UnitList)
        {
            if (!unit.IsAlive()) unit.ResurrectForWinPose();
            unit.AddHp(unit.GetMaxStatus(StatusType.Hp, true));
        }
        FillView();
    }

    void OfferContinue()
    {
        if (!resumeMode) SaveBattle(ResumeType.Continue);
        StopBulletsAndEffects();
        StartSelectContinueOrGiveUp();
    }

    /// <summary>Every "no" and every failure on the way from here leads back to this question.</summary>
    void StartSelectContinueOrGiveUp()
    {
        var question = Question(UiMsg.MSG_BTL_DLG_LOSE_001, UiMsg.MSG_BTL_DLG_LOSE_002, UiMsg.MSG_BTL_DLG_LOSE_003,
            UiMsg.MSG_BTL_DLG_LOSE_004);
        Ask(question with { noBackdrop = true }, continues =>
        {
            if (this != null) CallLater(AfterYes, continues ? StartConfirmContinue : StartConfirmGiveUp);
        });
    }

    Action<bool> IfConfirmed(Action then) =>
        yes => CallLater(yes ? AfterYes : AfterNo, yes ? then : StartSelectContinueOrGiveUp);

    void StartConfirmGiveUp() =>
        Hud.ShowGiveUpDialog(false, IsArena, IfConfirmed(() => StartGameOver(isArenaRetire: false)));

    /// <summary>To one who can't pay, the same dialog offers the shop.</summary>
    void StartConfirmContinue()
    {
        Action next = IsEnoughContinueItem(out var belonging) ? SendContinue : StartBuyDiaTransaction;
        Hud.ShowContinueCostDialog(BattleConstants.ContinueCost, belonging, IfConfirmed(next));
    }

    static bool IsEnoughContinueItem(out int belonging) => (belonging = Store.TotalDia) >= BattleConstants.ContinueCost;

    void SendContinue()
    {
        if (BattleDebug.IsActive) CallLater(AfterYes, () => ReserveNextState(StateType.Continue));
        else if (!scene.IsUseQuestPhaseDirectior()) OnContinuePaid();
        else ServerCall.Send(this, new QuestRequest.Continue(), OnContinuePaid,
            refused: () => CallLater(AfterNo, StartSelectContinueOrGiveUp));
    }

    void OnContinuePaid()
    {
        SaveBattle(ResumeType.Resurrect);
        CallLater(AfterYes, () => ReserveNextState(StateType.Continue));
    }

    void StartBuyDiaTransaction() => StartRoutine(BuyDia());

    IEnumerator BuyDia()
    {
        yield return LoadUIPage();
        Common.ShowCommonUILayer(true);
        if (!UIPageManager.Instance.ShowPageInternal(UIPageManager.Page.Diamond, true, OnCloseBuyDiaPage))
            OnCloseBuyDiaPage();
    }

    IEnumerator LoadUIPage()
    {
        if (loadedUIPage) yield break;
        UIPageManager.Instance.PageLayer = Hud.GetDialogLayer();
        yield return UIPageManager.Instance.LoadBattleScenePages();
        loadedUIPage = true;
    }

    void OnCloseBuyDiaPage()
    {
        Common.ShowCommonUILayer(false);
        if (IsEnoughContinueItem(out _)) StartConfirmContinue();
        else StartSelectContinueOrGiveUp();
    }

    void StartGameOver(bool isArenaRetire)
    {
        Hud.DrawGameOver();
        CallLater(GameOverTime, () =>
        {
            BgMng.FadeIn(0);
            if (BattleDebug.IsActive) scene.ChangeHomeScene();
            else if (isArenaRetire) RetireFromArena();
            else if (stateType == StateType.GiveUp) scene.GiveUp();
            else scene.AfterBattle(isWin: false);
        });
    }

    void BattleStateContinue(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                Hud.HideResult();
                StopCurrentCamera();
                CameraMng.ClearAllStack();
                RaiseParty();
                msm.Run("continue", ShowContinue());
                break;
            case Signal.Execute:
                LateUpdateUnit();
                TimeLineMng.UpdateMe();
                Effects.UpdateMe();
                break;
            case Signal.Exit:
                Spotlight.Clear();
                (wave.HoldsGauges, wave.HasStarted) = (false, true);
                battleTimer.Start();
                if (wave.LateVictory is { } clearsQuest) ForceWin(clearsQuest);
                break;
        }
    }

    void RaiseParty()
    {
        PlayBgm(2.5f);
        wave.Verdict = new();
        resumeMode = false;
        FillView();
        PlayerParty.ResetStateForContinue(0);
        EnemyParty.ResetStateForContinue(ContinueGrace);
        Spotlight.SetTargetUnits(forMagic: false, noBlink: true, TargetCond.Both, PlayerParty.UnitList);
        CameraMng.ChangeMainToSelectCamera(0.5f, new Vector2(0, 0.1f));
        Progress.WaveBattleInfo.IncrementCounter(CounterID.NumContinue);
        var operated = OperationUnit != null
            ? OperationUnit
            : PlayerParty.UnitList.Find(static unit => unit.Operatable);
        if (operated != null) LogMng.CreateChangeUnit(operated, zoomMode: 1, false);
        CameraMng.UnlockCamera();
        CameraMng.ResetCamera();
    }

    IEnumerator ShowContinue()
    {
        var clock = msm.GetSM("continue");
        while (clock.elapsed < 0.9f) yield return null;
        BattleUtils.PlaySe2(BattleSoundIDs.Continue);
        Hud.PlayContinue(OperationUnit);
        yield return Wait.Seconds(0.1f);
        ShowUnitAura(PlayerParty, true);
        BgMng.FadeIn(1);
        ReserveNextState(StateType.Main);
        yield return Wait.Seconds(1);
        if (EnemyParty.GetBossUnit() is { } boss && boss.IsAlive()) Hud.ShowBossGauge(true);
        Hud.HideContinue();
    }
}
