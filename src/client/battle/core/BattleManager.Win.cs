/*
 * Runs the end of a battle once its outcome is known. Entering the win state clears the fight,
 * lines up the party and starts Cheer, a routine that moves on only as each Execute step updates
 * the show. That routine and the steps share stateTimer, which StepResult counts up and Cheer sets
 * back and reads. The line-up also serves defeats and replays, so it works out for itself which
 * side to show. The arena's helpers at the end judge by defeats, uncover the screen and pose the
 * winners.
 */
using Tessary.Common.Rindle;
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle;

/// <summary>The quest is won: the party lines up and cheers.</summary>
public sealed partial class BattleManager
{
    /// <summary>Steps.</summary>
    const int SkipWinFrames = 300;

    const float WipeInTime = 0.5f;

    /// <summary>When the time is up, so many fallen opponents make a win.</summary>
    const int DefeatsToWin = 2;

    /// <summary>Steps after which an arena's result goes by itself.</summary>
    const int ArenaWinFrames = 3600, ArenaLoseFrames = 240;

    void BattleStateWin(Signal signal)
    {
        if (signal == Signal.Enter) EnterWin();
        if (signal != Signal.Execute) return;
        WaitWinPauseChange();
        StepResult();
    }

    void StepResult()
    {
        // The timer is counted before the show is updated, so a routine in the show reads a value
        // that includes the current step.
        UpdateWithoutFight();
        UpdateUnitAura();
        stateTimer++;
        show.Update(BattleConstants.Fps);
    }

    IEnumerator Cheer()
    {
        CameraMoves.PlayWin(OperationUnit, 1);
        Hud.StartWipeIn(WipeInTime);
        // Yields before it asks, so the wipe gets a step to begin in.
        do yield return null;
        while (Hud.IsFaderBusy());
        foreach (var unit in PlayerParty.UnitList) unit.Rindle.PlayAnime(AnimationType.WIN, false);
        Hud.DrawResult(BattleStateType.Clear);
        PlayWinVoice(LastAttacker);
        (stateTimer, touchedFullScreen) = (0, false);
        // Timer and touch were set back just now, so the 300 steps (5 s) run from the drawn
        // result, and a tap during the wipe skips nothing.
        yield return null;
        var isReported = !scene.IsUseQuestPhaseDirectior();
        if (!isReported) QuestPhaseDirector.Instance.StoryEnd(() => isReported = true);
        // Two conditions must both be met: the story's end is reported, and either 300 steps have
        // passed or the screen was touched. A touch alone can't cut the report short.
        do yield return null;
        while (!isReported || stateTimer < SkipWinFrames && !touchedFullScreen);
        if (BattleDebug.IsActive) scene.ChangeHomeScene();
        else scene.AfterBattle(isWin: true);
    }

    void EnterWin()
    {
        // battleState must already be Win here, for FormationForWin reads it: otherwise a live
        // battle would be posed as a lost one.
        ClearAllFlg();
        StopBulletsAndEffects();
        Terrain.Display?.Hide();
        PlayWinBgm();
        EndPartiesWave(isWin: true);
        FormationForWin();
        ClearStageForResult();
        show.Run(Cheer());
    }

    void ClearStageForResult()
    {
        Hud.HideUI();
        CameraMng.ClearAllStack();
        CameraMng.SetFinishCamera(true);
    }

    void WaitWinPauseChange()
    {
        // Once WIN_LOOP plays, WIN is no longer the active animation, so each unit is switched
        // over once.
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
        var hasLost = IsPlayback ? Replay.IsOwnerLose() : !isWin;
        var posed = !IsPlayback ? PlayerParty : GetWinParty(negative: hasLost);
        if (!IsPlayback && hasLost && LastDieUnit is PlayerUnit lastToFall && lastToFall.Party == posed)
            OperationUnit = lastToFall;
        // Without a formation there are no places: the units are still posed, but stay where they
        // stand.
        var places = Assets.GetWinFormation() is { Exists: true } formation ? formation.PositionList : [];
        // Place 0 is kept for the last attacker if he is of this party. With A, B, C and B as
        // attacker, they get 1, 0, 2; with an attacker from elsewhere, 0, 1, 2. Hidden units use
        // up no place.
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
        foreach (var unit in GetOpponentParty(posed.PartyType).UnitList) unit.Visibility.Hide();
    }

    void PoseForResult(BattleUnit unit, bool staysDown)
    {
        const int ForGood = 30000;
        if (unit.IsAlive()) unit.PlayIdleMotion();
        else
        {
            // The fallen rise in either case; on the losing side they are then put into a long
            // wait instead of being left free.
            unit.Death.RiseToCheer();
            if (staysDown) unit.SetWaitState(ForGood);
        }
        unit.SetLayer(BattleLayers.Unit);
        unit.Visibility.ComeIntoView();
        unit.Rindle.SetDeathAlpha(1, 0);
        unit.ChangeDirection(FacingOf(unit.Party), true);
        unit.Aura.Start();
    }

    // The arena's results

    void ArenaWaveEnd()
    {
        ClearAllFlg();
        StopBulletsAndEffects();
        EndPartiesWave(battleState == BattleStateType.Win);
        Hud.HideControlPanel();
    }

    void DecideByDefeats(int defeats)
    {
        // An outcome already judged stands. Otherwise 2 defeats win, while 1 or 0 lose: there is
        // no draw.
        if (!IsBattleJudgedRaw())
            Verdict.Outcome = defeats >= DefeatsToWin ? BattleStateType.Win : BattleStateType.Lose;
    }

    PublicUserInfo UserOf(BaseBattleParty party) => BattleInfo.UserInfo[party.UserIndex];

    /// <summary>The battle may have ended behind either of the two covers.</summary>
    void UncoverResult(bool isWin)
    {
        // Both covers are lifted, but just one visibly: the wipe after a win, the fade after a
        // defeat. The other goes in no time.
        if (isWin)
        {
            Hud.FadeIn(0);
            Hud.StartWipeIn(WipeInTime);
        }
        else
        {
            Hud.StartWipeIn(0);
            Hud.FadeIn(0.8f);
        }
    }

    static void PoseWinners(BaseBattleParty party, BattleUnit? speaker)
    {
        foreach (var unit in party.UnitList)
        {
            // The loop is chained here, so these units don't rely on WaitWinPauseChange to go on
            // cheering.
            unit.SetLayer(BattleLayers.Unit);
            unit.Rindle.PlayAnime(AnimationType.WIN, false);
            unit.Rindle.PlayChainAnime(AnimationType.WIN_LOOP, true);
        }
        PlayWinVoice(speaker);
    }
}
