/*
 * Stages everything between a wave's loading and its fight, as coroutines and small machines that
 * run side by side. Run waits for the terrain, gives any boss warning and uncovers the field,
 * after which it only looks after the camera and the display. Uncover sets the banner and the
 * enemies going, and the first ShowBanner starts LeadIntoFight, the only path that ends the
 * opening. They share elapsed, counted by Step, and cameraLength, which the waits compare with it.
 * CutShort may come from outside and raises isCutShort, which the waits poll.
 */
using static Tessary.Lua.QuestLuaExecuter;

namespace Tessary.Battle;

public sealed partial class BattleManager
{
    /// <summary>The show before a wave: camera, banners, everybody's entrance, and the way to the fight.</summary>
    sealed class Opening(BattleManager battle, Wave wave)
    {
        /// <summary>
        /// The "banner" machine lives this long, and LeadIntoFight can't call to the fight before
        /// it has stopped.
        /// </summary>
        const float BannerTime = 1.6f;

        /// <summary>Between two enemies that appear.</summary>
        const float FirstInterval = 0.3f, LaterInterval = 0.2f;

        readonly Arrivals arrivals = new(battle, battle.msm);

        /// <summary>
        /// The first lets CutShort work; the other two keep ShowBanner and ShowNormalCamera to one
        /// run, as several paths lead to each.
        /// </summary>
        bool isUncovered, hasBanner, showsFight;

        /// <summary>By a touch.</summary>
        bool isCutShort;

        /// <summary>In steps since it was uncovered.</summary>
        int elapsed, cameraLength;

        /// <summary>The first wave shows its stage.</summary>
        public bool ShowsStage { get; set; }

        /// <summary>The arena's display leads through it.</summary>
        public bool WaitsForDisplay { get; set; }

        public bool IsOver { get; private set; }

        /// <summary>
        /// Fps serves here as the time of one step, so a length of time becomes a whole number of
        /// steps, comparable with elapsed.
        /// </summary>
        int StageCameraSteps => (int)MathF.Round(battle.CameraMng.TotalOpCameraLength / BattleConstants.Fps);

        /// <summary>
        /// What is counted under the cover doesn't matter, since Uncover starts again from 0.
        /// </summary>
        public void Step() => elapsed++;

        public IEnumerator Run()
        {
            const float RevealDelay = 0.2f, WarningTime = 3, RestTime = 1;
            var terrain = battle.Terrain;
            if (battle.SavePoints.IsResuming || terrain.IsAnnounced || battle.WaveCount == 1) terrain.SetUpDisplay();
            // At least one frame passes before the terrain is asked for the first time.
            do yield return null;
            while (terrain.IsLoading(battle.show.elapsed));
            // Hidden in the first wave and while an announcement is due; in later waves it shows
            // for a time limit or if it asks to be kept.
            if (terrain.Display is { } display)
                display.Owner.Active = battle.WaveCount > 1 && !terrain.IsAnnounced
                    && (terrain.TimeLimit > 0 || display.ShouldBeKeepShow());
            var warnsOfBoss = battle.phase!.OwesBossWarning;
            // Cleared as soon as it is read, so that the phase's next wave doesn't warn again.
            battle.phase.OwesBossWarning = false;
            if (warnsOfBoss)
            {
                yield return null;
                Common.FadeOut(0, null);
                battle.Hud.PlayBossWarning();
            }
            yield return Wait.Seconds(warnsOfBoss ? WarningTime : RevealDelay);
            yield return null;
            Uncover();
            // In an arena Uncover has already started LeadIntoFight through ShowBanner, and no
            // stage camera is left to wait for.
            if (battle.IsArena) yield break;

            yield return null;
            if (ShowsStage)
            {
                // So many steps before the camera's end the display slides in.
                var slideInLead = battle.IsPlayback ? 150 : 20;
                while (cameraLength - elapsed > slideInLead && !isCutShort) yield return null;
                // With a cameraLength of 200 this comes at step 180, in a replay at step 50, or
                // earlier if cut short.
                battle.Entry.SlideInUI();
                yield return null;
            }
            while (battle.CameraMng.IsPlayingAnime() || battle.Hud.IsFaderBusy()) yield return null;
            yield return Wait.Seconds(RestTime);
            // Does nothing if LeadIntoFight got there first.
            ShowNormalCamera();
        }

        void Uncover()
        {
            elapsed = 0;
            isUncovered = true;
            battle.TakeTouch();
            if (battle.IsArena)
            {
                battle.Hud.HideUI(battle.IsPlayback);
                battle.Hud.FadeIn(0.2f);
                ShowBanner();
                return;
            }
            // Either call sets cameraLength, and must do so before the machines below start: at 0
            // the banner's start would be -180, and it would show at once.
            if (ShowsStage) ShowStage();
            else ShowReturn();
            battle.StartMachine("showWaveIn", UpdateBanner);
            battle.StartMachine("showEnemy", UpdateEnemies);
            QuestScript.IfExists?.OnBattleWaveIn(battle.WaveCount, ScriptPhase.BattleWaveInPreStart);
        }

        void ShowStage()
        {
            battle.Hud.ShowCinesco();
            battle.Hud.HideUI();
            battle.CameraMng.PlayBattleStartAnime();
            cameraLength = StageCameraSteps;
            battle.Hud.FadeIn(0.4f);
            battle.Hud.HideWaveFade();
            ShowUnitAura(battle.PlayerParty, true);
        }

        /// <summary>A later wave: the party runs in.</summary>
        void ShowReturn()
        {
            // The camera's cue comes sooner, where there is one.
            const float LatestStart = 1.3f;
            battle.Hud.FadeIn(battle.Exit.CoversAll ? FadeInDuration : 0);
            if (battle.Exit.CoversAll) battle.Hud.HideWaveFade();
            else battle.Hud.WaveChangeFadeIn(FadeInDuration);
            battle.Hud.HideCinesco();
            battle.Hud.ShowUI();
            // Cue 0 may show the banner before UpdateBanner does; whichever is later finds
            // hasBanner set.
            battle.CameraMoves.PlayOpening(cue =>
            {
                if (cue == 0) ShowBanner();
                else if (cue == 1) arrivals.RunIn();
            });
            cameraLength = StageCameraSteps;
            arrivals.BringEnemies(LaterInterval);
            // The cue doesn't stop this machine, so RunIn may be called a second time.
            battle.StartMachine("startRunIn", sm =>
            {
                if (sm.elapsed < LatestStart) return;
                sm.Stop();
                arrivals.RunIn();
            });
        }

        void UpdateBanner(MiniStateMachine sm)
        {
            const int BeforeTerrain = 20, BeforeCameraEnd = 180;
            // A cameraLength of 300 gives step 120; one of 180 or less lets the banner come at the
            // first update.
            var start = battle.Terrain.IsAnnounced ? BeforeTerrain : cameraLength - BeforeCameraEnd;
            if (elapsed < start && !isCutShort) return;
            sm.Stop();
            ShowBanner();
        }

        void UpdateEnemies(MiniStateMachine sm)
        {
            const float Lead = 0.5f;
            // Enemies that have begun by another path end the wait early.
            if (sm.elapsed < battle.CameraMng.StageCameraLength - Lead && !arrivals.HaveEnemiesBegun) return;
            sm.Stop();
            BringEnemies();
        }

        public void BringEnemies() => arrivals.BringEnemies(FirstInterval);

        /// <summary>Nobody else appears.</summary>
        public void StopEnemies() => arrivals.Stop();

        /// <summary>The banner, and from there the way to the fight.</summary>
        void ShowBanner()
        {
            // A second pass would start a second LeadIntoFight.
            if (hasBanner) return;
            hasBanner = true;
            if (battle.Rules.ShowsWaves) battle.Hud.PlayWaveInAnime();
            battle.StartMachine("banner", static sm =>
            {
                if (sm.elapsed >= BannerTime) sm.Stop();
            });
            battle.msm.Run("showBattleStart", LeadIntoFight());
        }

        IEnumerator LeadIntoFight()
        {
            var terrain = battle.Terrain;
            // The machine that runs this very coroutine, found by the name ShowBanner gave it; the
            // two names must stay equal. The body first runs when it is stepped, so the machine is
            // there by then.
            var clock = battle.msm.GetSM("showBattleStart");
            while (clock.elapsed < (!terrain.IsAnnounced ? 0.3f : isCutShort ? 1 : 1.5f)) yield return null;
            terrain.BeginTimeLimit();
            var showsTerrain = terrain.IsAnnounced;
            if (showsTerrain)
            {
                wave.HoldsGauges = false;
                battle.Entry.SlideInUI();
                yield return Wait.Seconds(0.3f);
                battle.TakeTouch();
                terrain.Display?.ShowEffect();
                yield return WaitFor("the terrain's announcement", () =>
                {
                    // Without a display the comparison is null != false, which is true: nothing to
                    // wait for, and below this line the display exists.
                    if (terrain.Display?.IsFinished() != false) return true;
                    if (battle.TakeTouch()) terrain.Display.Skip();
                    return false;
                });
            }
            else
            {
                const int SlideInLead = 72;
                do yield return null;
                while (battle.Pause.IsOn);
                // Ends 72 steps before the camera does: at step 228 of 300. In an arena
                // cameraLength is still 0, so one frame is enough.
                do yield return null;
                while (!battle.TakeTouch() && !isCutShort && elapsed < cameraLength - SlideInLead);
                wave.HoldsGauges = false;
                if (!battle.IsArena) battle.Entry.SlideInUI();
                yield return Wait.Seconds(0.5f);
            }
            if (showsTerrain || !battle.IsArena)
            {
                // ShowNormalCamera stops the camera's moves, so the boss's must have ended before
                // it.
                yield return WaitFor("the boss's camera",
                    () => !battle.CameraMoves.HasBossOpening || !battle.CameraMng.IsPlayingAnime());
                BringEnemies();
                ShowNormalCamera();
            }
            yield return WaitFor("the wave's opening",
                () => arrivals.IsOver && !battle.msm.IsActiveSM("banner") && !WaitsForDisplay);
            IsOver = true;
            battle.Entry.CallToFight();
        }

        /// <summary>A touch brings everybody there at once. What is still covered can't be skipped.</summary>
        public void CutShort()
        {
            if (isCutShort || !isUncovered) return;
            isCutShort = true;
            arrivals.SkipToEnd();
            Effects.Stop();
            foreach (var party in battle.PartyList)
            {
                // Off and on again after Effects.Stop, so that each party ends up with its aura
                // started.
                ShowUnitAura(party, false);
                ShowUnitAura(party, true);
            }
            if (ShowsStage) battle.CameraMng.CancelAppear();
            battle.CameraMoves.SkipBossOpening();
            // Starts the way to the fight now if the banner hasn't come yet.
            ShowBanner();
        }

        /// <summary>Once: the cameras are the fight's.</summary>
        public void ShowNormalCamera()
        {
            if (showsFight) return;
            showsFight = true;
            battle.CameraMoves.Stop();
            battle.CameraMng.ResetLastAttack();
            if (ShowsStage) battle.CameraMng.ResetCamera();
        }
    }
}
