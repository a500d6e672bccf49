/*
 * Handles time-up, giving up and defeat, up to the continue offer or the change of scene. Time-up
 * shows its banner and leaves for EndState, while giving up goes straight to StartGameOver.
 * BattleStateLose branches: a forgiven defeat revives the party and goes on, one without a
 * continue ends the game, a paid continue is taken, and otherwise ShowDefeat leads to the offer.
 */
using static Ovrane.StateMachineDelegator;
using static Tessary.Data.BattleInfo;

namespace Tessary.Battle;

/// <summary>The ways to lose, and the continue that the player may buy.</summary>
public sealed partial class BattleManager
{
    /// <summary>Steps: the time-up's banner, and the wait after it that a touch ends.</summary>
    const int TimeUpFrames = 120, TimeUpLingerFrames = 180;

    /// <summary>
    /// Seconds before the continue is offered, and before the game-over scene change.
    /// </summary>
    const float DefeatTime = 1.8f, GameOverTime = 2.5f;

    ContinueOffer continueOffer => field ??= new(this);

    /// <summary>The story goes on after a defeat.</summary>
    bool IsForgiven => phase is { ForgivesDefeat: true };

    /// <summary>
    /// BranchAfterTimeUp makes the verdict final, so running out of time never leads to an offer.
    /// </summary>
    bool CanContinue => Rules.OffersContinue && !Verdict.IsFinal;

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
        if (signal != Signal.Execute || ReplayControls.IsPaused) return;
        // Touches during the banner are wiped at step 120. From 121 on a touch ends the wait, and
        // at step 300 it ends by itself.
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
        phase?.Haunting?.Disappear();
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
        phase?.Haunting?.Disappear();
        // OfferContinue saves after this has run, so a battle resumed from that save must not end
        // its wave a second time.
        if (!SavePoints.IsResuming)
        {
            EndPartiesWave(isWin: false);
            Breaks.Clear();
        }
        Verdict.Blow.ShowFallen();
        if (IsForgiven) waveEnd = StartRoutine(IgnoreLose());
        else if (!CanContinue)
        {
            StopBulletsAndEffects();
            StartGameOver(isArenaRetire: false);
        }
        else if (SavePoints.IsContinuePaid)
            CallLater(ContinueOffer.AfterNo, () => ReserveNextState(StateType.Continue));
        else
        {
            Hud.DrawResult(BattleStateType.Lose);
            BattleUtils.PlaySe2(BattleSoundIDs.Lose);
            StartRoutine(ShowDefeat());
        }
    }

    IEnumerator ShowDefeat()
    {
        // An earlier touch would otherwise skip the wait at once.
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
        // The party is raised only after the fade's time has passed, and before OnWaveEnd and
        // LeavePhase go on with the story.
        RaiseFallen();
        OnWaveEnd();
        ClearPhase();
        yield return LeavePhase();
    }

    void RaiseFallen()
    {
        foreach (var unit in PlayerParty.UnitList)
        {
            // The fallen rise first, then everybody, fallen or not, gets their full maximum of HP
            // added.
            if (!unit.IsAlive()) unit.Death.RiseToCheer();
            unit.AddHp(unit.GetMaxStatus(StatusType.Hp, true));
        }
        FillView();
    }

    void OfferContinue()
    {
        // A resumed battle already has its save, so it isn't written again.
        if (!SavePoints.IsResuming) SavePoints.Save(ResumeType.Continue);
        StopBulletsAndEffects();
        continueOffer.Ask();
    }

    /// <summary>
    /// The destination is chosen when the delay is over, so stateType must still be GiveUp by then
    /// for scene.GiveUp to be called. Debug battles go home before anything else is considered.
    /// </summary>
    public void StartGameOver(bool isArenaRetire)
    {
        Hud.DrawGameOver();
        CallLater(GameOverTime, () =>
        {
            BgMng.FadeIn(0);
            if (BattleDebug.IsActive) scene.ChangeHomeScene();
            else if (isArenaRetire) Arena.Retire();
            else if (stateType == StateType.GiveUp) scene.GiveUp();
            else scene.AfterBattle(isWin: false);
        });
    }
}
