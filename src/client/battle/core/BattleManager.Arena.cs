/*
 * Settles, saves, reports and shows the end of an arena battle. The ArenaEnd state decides the
 * outcome, writes the log and a save to the device, and then waits for the report to the server.
 * ArenaResult follows, where ShowArenaResult runs as a coroutine driven by the state's own steps
 * and timed by stateTimer. The arenaResult field is filled along the way, with the defeats first
 * and stars and points later, and goes to the result screen once that has loaded. A time-up or a
 * retirement takes a shorter way out.
 */
using Ovrane.Localization;
using Tessary.Battle.Log;
using Tessary.Common.Rindle;
using Vantrel.Platform;
using static Ovrane.StateMachineDelegator;
using UnitResult = Tessary.Connect.T_ARENA_BATTLE_UNIT_INFO.UnitInfo;

namespace Tessary.Battle;

/// <summary>The end of the player's own arena battle, from its time-up to the result.</summary>
public sealed partial class BattleManager
{
    const string ArenaWinUIName = "UIArenaWin", ArenaLoseUIName = "UIArenaLose";

    /// <summary>When the time is up, so many fallen opponents make a win.</summary>
    const int DefeatsToWin = 2;

    const int MaxDailyStars = 5;

    /// <summary>Steps after which the result goes by itself.</summary>
    const int ArenaWinFrames = 3600, ArenaLoseFrames = 240;

    ArenaWinResultParam arenaResult;
    IArenaWinLose? arenaResultUI;
    Routine? arenaReport;

    /// <summary>
    /// Asked of a battle that is being recorded under the quest director. Without a save the start
    /// counts as DateTime.MinValue, so far more time has passed than any ordinary limit.
    /// </summary>
    bool CheckArenaTimeout() => IsRecording && scene.IsUseQuestPhaseDirectior()
        && (Clock.UtcNow - (BattleSave.Instance?.GetStartTime() ?? DateTime.MinValue))
            .TotalMinutes >= BattleConstants.GetArenaTimeoutMinutes();

    void BattleStateArenaTimeout(Signal signal)
    {
        // The state does nothing in its steps; the dialog's answer leads on to GiveUp.
        if (signal != Signal.Enter) return;
        TimeStops.Begin(TimeStopCause.Menu);
        ShowArenaTimeoutDialog();
    }

    void ShowArenaTimeoutDialog() => Tell(
        UiBuiltInMsg.MSG_BUILTIN_ARENA_001, UiBuiltInMsg.MSG_BUILTIN_ARENA_010, UiBuiltInMsg.MSG_BUILTIN_ARENA_003,
        OnSelectConfirmArenaTimeout);

    void OnSelectConfirmArenaTimeout() => LeaveFor(StateType.GiveUp);

    void RetireFromArena()
    {
        // A playback has nothing to report, so the scene goes on at once. Otherwise
        // AfterArenaRetire continues when the request is over.
        if (IsPlayback || !scene.IsUseQuestPhaseDirectior()) scene.AfterArenaBattle(isRetire: true);
        else QuestPhaseDirector.Instance.SendArenaRetire(AfterArenaRetire, CountPartyRemainings(out _));
    }

    void AfterArenaRetire()
    {
        // Without an answer the save is kept, but the scene goes on either way.
        if (ArenaReport.IsAnswered) BattleSave.Instance?.Expire();
        scene.AfterArenaBattle(isRetire: true);
    }

    void ArenaWaveEnd()
    {
        ClearAllFlg();
        StopBulletsAndEffects();
        EndPartiesWave(battleState == BattleStateType.Win);
        Hud.HideControlPanel();
    }

    void DecideByDefeats(int defeats)
    {
        // An outcome already judged stands. Otherwise, of three opponents, one left standing means
        // two defeats and a win, while two left standing mean a loss.
        if (!IsBattleJudgedRaw())
            Verdict.Outcome = defeats >= DefeatsToWin ? BattleStateType.Win : BattleStateType.Lose;
    }

    void BattleStateArenaEnd(Signal signal)
    {
        if (signal == Signal.Enter) EnterArenaEnd();
        if (signal != Signal.Execute) return;
        Hud.UpdateMinimum();
        UpdateUnitState();
        LateUpdateUnit();
        TimeLineMng.UpdateMe();
        // The report includes the upload of the log, so the result waits for both. Where no report
        // was started, the fader alone counts.
        if (Hud.IsFaderBusy() || arenaReport is { IsDone: false }) return;
        // The state goes on stepping after a developer's battle ends, and the counter keeps the
        // scene change from being asked for again.
        if (!BattleDebug.IsActive) LeaveFor(StateType.ArenaResult);
        else if (stateTimer++ == 0) scene.ChangeHomeScene();
    }

    void EnterArenaEnd()
    {
        var remainings = CountPartyRemainings(out var unitInfos);
        arenaResult.numDefeats = EnemyParty.UnitList.Count - remainings[1];
        // Comes before everything below that reads battleState: the parties' end, the save and the
        // report.
        DecideByDefeats(arenaResult.numDefeats);
        ArenaWaveEnd();
        Store.ArenaSaveInfo.Setup((int)battleState);
        // Made before the early return, so Recording is filled for a developer's battle too.
        var (logBin, logCRC) = SaveBattleLog();
        if (BattleDebug.IsActive || !scene.IsUseQuestPhaseDirectior()) return;
        var isWin = battleState == BattleStateType.Win;
        // Log and save are on the device before anything is sent. If the sending fails or the app
        // closes, ArenaReport.Kept can rebuild the report from them; Send expires the save once it
        // has succeeded.
        BattleLogRecorder.SaveToFile(logBin, logCRC);
        BattleSave.CreateInstance().SaveBattle(this, isWin ? BattleSave.Status.ArenaWin : BattleSave.Status.ArenaLose,
            ResumeType.ArenaEnd, false);
        var report = new ArenaReport(isWin, unitInfos, remainings, BattleInfo.UserInfo[0].UserID, logBin, logCRC);
        arenaReport = StartRoutine(report.Send());
    }

    /// <returns>How many units of each side stand.</returns>
    int[] CountPartyRemainings(out List<UnitResult> unitInfos)
    {
        unitInfos = [];
        foreach (var unit in AllUnits)
            unitInfos.Add(new()
            {
                userID = UserOf(unit.Party).UserID, unitDressID = unit.Status.UnitDressID, numKilled = unit.killCount,
            });
        // The order matters: index 0 is the player's side and index 1 the enemy's, as
        // EnterArenaEnd and the report expect.
        return [PlayerParty.CountSurvivors(), EnemyParty.CountSurvivors()];
    }

    PublicUserInfo UserOf(BaseBattleParty party) => BattleInfo.UserInfo[party.UserIndex];

    /// <summary>The recording of an arena battle that has ended, with its checksum.</summary>
    public (byte[] Bytes, uint Crc) Recording { get; private set; }

    (byte[], uint) SaveBattleLog()
    {
        // A recorder must exist by now; a null one would throw at its first use.
        var recorder = LogRec!;
        foreach (var party in PartyList)
        {
            var user = UserOf(party);
            var logged = new BtlLogParty
            {
                typ = party.PartyType, user = user.UserID, league = user.LeagueID, trophy = user.NumTrophies,
                handle = user.HandleName,
                beastID = user.BeastID, beastLv = user.BeastLv,
            };
            foreach (var unit in party.UnitList) logged.AddUnit(unit.Status.logUnit);
            recorder.AddParty(logged);
        }
        recorder.ruids = SkillIds.Pairs;
        var crc = recorder.SaveInMemory((int)battleTimer.LimitTime, (int)(GetPlayTime() / Millisecond), out var bytes);
        return Recording = (bytes, crc);
    }

    void BattleStateArenaResult(Signal signal)
    {
        var isWin = battleState == BattleStateType.Win;
        if (signal == Signal.Enter)
        {
            ClearStageForResult();
            Hud.RewindArenaUI();
            // Must precede the show, which hands arenaResult to the screen as soon as the template
            // has loaded.
            if (isWin) CountArenaWin();
            show.Run(ShowArenaResult(isWin));
        }
        if (signal != Signal.Execute) return;
        UpdateWithoutFight();
        UpdateUnitStatusMinimum();
        UpdateUnitAura();
        // Counted before the show advances, so its waits see the current step. The coroutine moves
        // only through this state's Execute.
        stateTimer++;
        show.Update(BattleConstants.Fps);
    }

    IEnumerator ShowArenaResult(bool isWin)
    {
        // Steps counted from the moment the template has loaded, since the callback sets
        // stateTimer back to 0.
        const int CameraDelay = 5;
        var isLoaded = false;
        LanguageManager.Instance.LoadTemplate(isWin ? ArenaWinUIName : ArenaLoseUIName, template =>
        {
            // The manager may have been destroyed while the template was loading.
            if (this == null) return;
            OnLoadedWinLoseUI(template);
            (isLoaded, stateTimer) = (true, 0);
        });
        do yield return null;
        while (!isLoaded || stateTimer < CameraDelay);
        // A win is posed by the last attacker if that unit still exists; otherwise, and after a
        // loss, the camera takes OperationUnit.
        var poser = isWin && LastAttacker != null ? LastAttacker : OperationUnit;
        CameraMoves.PlayWin(poser, 1);
        UncoverResult(isWin);
        do yield return null;
        while (Hud.IsFaderBusy());
        if (isWin) PoseWinners(PlayerParty, poser);
        else BattleUtils.PlaySe2(BattleSoundIDs.Lose);
        // Without a screen of its own the result is drawn by the HUD.
        if (arenaResultUI is null) Hud.DrawResult(isWin ? BattleStateType.Clear : BattleStateType.Lose);
        else arenaResultUI.Show();
        // Starts the measure for IsOverdue, which keeps a screen that stays busy from holding the
        // battle forever. With no screen this wait is a single step.
        stateTimer = 0;
        do yield return null;
        while (arenaResultUI?.IsBusy() == true && !IsOverdue(stateTimer * BattleConstants.Fps, "the arena's result"));
        (stateTimer, touchedFullScreen) = (0, false);
        // The long limit is for a win with its screen; a loss, or a win without one, goes on after
        // 240 steps. Touches made before this point were cleared and don't count.
        var longest = isWin && arenaResultUI is not null ? ArenaWinFrames : ArenaLoseFrames;
        do yield return null;
        while (!touchedFullScreen && stateTimer < longest);
        Common.FadeIn(1, null, null, false);
        do yield return null;
        while (Common.IsFadeActive());
        arenaResultUI = null;
        // Ends the stepping that drives this coroutine before the scene takes over.
        StopStates();
        scene.AfterArenaBattle(isRetire: false);
    }

    void CountArenaWin()
    {
        // The stars are one fewer than the defeats: three defeats earn two, two earn one.
        PlayWinBgm();
        (arenaResult.maxDailyStars, arenaResult.earnedStars) = (MaxDailyStars, arenaResult.numDefeats - 1);
        // Without the server's answer the stars are still set, but the points stay as they were.
        if (Store.ArenaBattleEndResult is not { Available: true } points) return;
        (arenaResult.currentWinPoints, arenaResult.addedWinPoints) =
            (points.BeforeWinPoint, points.AfterWinPoint - points.BeforeWinPoint);
        (arenaResult.currentArenaPoints, arenaResult.addedArenaPoints) =
            (points.BeforeArenaPoint, points.AfterArenaPoint - points.BeforeArenaPoint);
        // Looks at the first entry alone; a missing or empty list counts as no bonus.
        arenaResult.alreadyGotBonus = Store.UserArenaDailyBonusInfoList is [{ ArenaDailyBonusAchieved: 1 }, ..];
        // With the bonus already achieved, a count of 0 is shown as the full 5.
        if (arenaResult is { alreadyGotBonus: true, currentWinPoints: 0 }) arenaResult.currentWinPoints = MaxDailyStars;
    }

    /// <summary>Without the screen the units' pose is all that is shown.</summary>
    void OnLoadedWinLoseUI(SceneObject? template)
    {
        arenaResultUI = template == null ? null : Hud.CreateArenaWinLoseUI(template);
        // Done for a loss and for a missing template too.
        FormationForWin();
        arenaResultUI?.Setup(arenaResult);
    }

    /// <summary>The battle may have ended behind either of the two covers.</summary>
    void UncoverResult(bool isWin)
    {
        // Both covers are taken away, but one of them at once, so that a win opens with the wipe
        // and a loss with the fade.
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
            unit.SetLayer(BattleLayers.Unit);
            unit.Rindle.PlayAnime(AnimationType.WIN, false);
            // Follows the single WIN motion, so the winners keep moving until the screen closes.
            unit.Rindle.PlayChainAnime(AnimationType.WIN_LOOP, true);
        }
        // Outside the loop, so one voice speaks for the whole party.
        PlayWinVoice(speaker);
    }
}
