/*
 * Takes a loaded wave to the moment it is fought. Begin places the units and leaves for FirstStage
 * or WaveIn, where WaveIn steps the opening; CallToFight leaves for Start, and Start waits out a
 * pause before BeginFight leaves for Main. WaveIn and Start answer signals: Enter sets the state
 * up, Execute does one step of it. A battle resumed at its defeat turns off in Begin and takes
 * none of this way.
 */
using Tessary.Battle.Log;
using static Ovrane.StateMachineDelegator;
using static Tessary.Lua.QuestLuaExecuter;

namespace Tessary.Battle;

public sealed partial class BattleManager
{
    /// <summary>A wave's units take their places, its opening is shown, and the fight begins.</summary>
    public sealed class WaveEntry(BattleManager battle)
    {
        IBattleHud Hud => battle.Hud;
        SavePoints SavePoints => battle.SavePoints;
        /// <summary>
        /// WaveCourse has the waves counted before it calls Begin, so the count already stands for
        /// the coming wave.
        /// </summary>
        bool IsFirst => battle.WaveCount == 1;

        /// <summary>All is loaded. A battle may go on at its defeat.</summary>
        public void Begin()
        {
            if (battle.IsRecording)
            {
                battle.LogRec = new();
                battle.LogRec.CreateForRecord();
            }
            battle.DisableSort = false;
            if (battle.IsArena)
                foreach (var party in battle.PartyList) party.SampleUnitStatus();
            // WaveCourse has silenced the effects while loading. They come back before the branch
            // for a defeat, so that this way has its sound, too.
            BattleUtils.SeEnabled = true;
            if (SavePoints.IsResuming) battle.Leadership.Change(battle.OperationUnit, zoomMode: false, noFocus: true);
            if (SavePoints.IsResumingDefeat)
            {
                SavePoints.ReturnToDefeat();
                return;
            }
            // The effect is taken off the party here; BeginFight hands it the terrain's again
            // through ActionStart.
            if (SavePoints.IsResumingPhase)
                foreach (var unit in battle.PlayerParty.UnitList)
                    unit.Status.SetTerrainEffect(null, TerrainEffectType.None);
            Hud.SetupPlayerUI();
            if (!IsFirst) Hud.HideCinesco();
            TakePlaces();
            if (!IsFirst) Common.FadeOut(0, null);
            Hud.FadeOut(0);
            if (IsFirst && battle.IsArena)
            {
                QuestScript.IfExists?.OnBattleWaveIn(1, ScriptPhase.BattleWaveInPreStart);
                battle.ArenaIntro.Begin();
            }
            battle.LeaveFor(IsFirst ? StateType.FirstStage : StateType.WaveIn);
        }

        void TakePlaces()
        {
            Hud.ShowBossGauge(false);
            battle.wave.Opening.ShowsStage = IsFirst;
            battle.SkillTurns.Clear();
            // A playback takes the limit from its log, so that it runs under the one the recorded
            // fight had.
            if (battle.IsArena)
                battle.battleTimer.LimitTime = battle.IsPlayback
                    ? battle.LogRec!.loadedData.GetInts(BtlLogData.IntIdx.LimitTime, 0)
                    : BattleConstants.GetArenaLimitTime();
            // In an arena both sides are placed; in a quest the enemies are left where they are.
            foreach (var unit in battle.AllUnits)
                if (battle.IsArena || unit.Party == battle.PlayerParty) Place(unit);
            battle.Leadership.ChooseForWave();
            foreach (var party in battle.PartyList) ShowUnitAura(party, false);
            battle.Changes.CountSurvivors();
            battle.Changes.Forget();
        }

        void Place(BattleUnit unit)
        {
            unit.ChangeDirection(battle.FacingOf(unit.Party), true);
            unit.SetPosition(unit.Party.GetInitialPosition(unit.DeckIndex));
            // A hidden unit gets its direction and place, but no state and no figure.
            if (unit.HideFlg) return;
            if (!unit.IsAlive()) unit.ReserveNextState(BattleUnit.UnitState.Dead);
            else if (unit.Presence.IsLeaving) unit.Visibility.ShowFigure(false);
            else
            {
                unit.Visibility.ComeIntoView();
                unit.Visibility.HasPlate = true;
                unit.PlayIdleMotion();
                unit.ReserveNextState(BattleUnit.UnitState.Idle);
                unit.Rindle.SetDeathAlpha(1, 0);
                // To a later wave the party runs in.
                if (!IsFirst && !battle.IsArena) unit.Visibility.ShowFigure(false);
            }
        }

        public void SlideInUI()
        {
            Hud.SlideInUI();
            Hud.FadeOutCinesco();
            // TakePlaces has hidden the gauge; without a boss it stays so.
            if (battle.EnemyParty.GetBossUnit() != null) Hud.SlideInBossGauge();
        }

        /// <summary>FirstStage and WaveIn: until the wave's opening is over.</summary>
        public void WaveIn(Signal signal)
        {
            switch (signal)
            {
                case Signal.Enter:
                    // Assigned outright, so no flag of the former state outlives this; Start only
                    // adds Paused to what is set.
                    battle.stateFlg = StateFlg.Paused;
                    // The opening is only handed over here; the updates on Execute carry it on, so
                    // it stands still when this state is not executed.
                    battle.show.Run(battle.wave.Opening.Run());
                    break;
                case Signal.Execute:
                    battle.wave.Opening.Step();
                    battle.show.Update(BattleConstants.Fps);
                    battle.CheckChangeState();
                    battle.UpdateUnitState();
                    battle.UpdateUnitStatus();
                    battle.TimeLineMng.UpdateMe();
                    Effects.UpdateMe();
                    battle.LateUpdateUnit();
                    break;
            }
        }

        /// <summary>The opening is over.</summary>
        public void CallToFight()
        {
            // Asked for before the leader is looked at: without one the voice and the lesson fall
            // away, but the fight still comes.
            battle.LeaveFor(StateType.Start);
            if (!battle.IsArena) Hud.PlayBattleStartAnime();
            if (battle.OperationUnit is not { Exists: true } leader) return;
            if (battle.IsPlayback)
            {
                battle.Replay.SelectWatchingUnit(leader, isFirst: true);
                Hud.ShowControlPanel();
            }
            else battle.Sounds.PlayVoiceWithPosition(leader, VoiceTag.battle_start, leader.GetPosition(), 1);
            if (IsFirst) battle.Lessons.Enter(TutorialPlace.BattleStarted, 1.5f);
        }

        /// <summary>From the end of the opening until no script holds the battle back; then the fight begins.</summary>
        public void Start(Signal signal)
        {
            if (signal == Signal.Enter)
            {
                battle.SetFlg(StateFlg.Paused);
                // The script is told on Enter, so a pause it sets is there before the first
                // Execute asks for one. Each further Execute asks again, and the fight begins on
                // the first that finds none.
                if (QuestScript != null)
                    QuestScript.OnBattleWaveIn(battle.WaveCount, ScriptPhase.BattleWaveInPostStart);
            }
            if (signal != Signal.Execute) return;
            if (!battle.Pause.IsOn) BeginFight();
            battle.CheckChangeState();
            battle.UpdateUnitState();
            Effects.UpdateMe();
            battle.LateUpdateUnit();
        }

        void BeginFight()
        {
            battle.SeedWave();
            if (!battle.IsArena) Hud.FadeOutCinesco();
            Hud.ShowAutoButton(battle.Steering.HasAutoButton, animated: true);
            // HasStarted holds until WaveOut or WaveCourse.End takes it back. The gauges are held
            // again by the verdict's deciding blow.
            battle.wave.HasStarted = true;
            battle.wave.HoldsGauges = false;
            // Only now, since Begin has still had to ask what is being resumed.
            SavePoints.EndResuming();
            var clock = battle.battleTimer;
            // The first wave starts the clock in any case, a later one only if it is not
            // measuring: a clock still running in wave 2 is left to run. The wave's own time
            // begins anew either way.
            if (IsFirst || !clock.IsMeasurement) clock.Start();
            clock.ResetWave();
            battle.wave.Opening.ShowNormalCamera();
            // Speed is kept only in a playback: a fast one stays fast, while a battle that is
            // played gets false even if IsFast was set.
            battle.ReplayControls.SetFast(battle.ReplayControls.IsFast && battle.IsPlayback);
            battle.LeaveFor(StateType.Main);
            foreach (var party in battle.PartyList)
            {
                // In a quest the terrain works for the player's party alone, and the enemies get
                // none; in an arena both sides get it.
                if (party == battle.PlayerParty || battle.IsArena)
                    party.ActionStart(IsFirst, battle.Terrain.Procs, battle.Terrain.Type);
                else party.ActionStart(IsFirst, null, TerrainEffectType.None);
            }
            battle.Replay.EnableDragControl(true);
        }
    }
}
