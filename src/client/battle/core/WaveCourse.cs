namespace Tessary.Battle;

public sealed partial class BattleManager
{
    /// <summary>Each battle phase of a quest is a wave: one is got ready, begins, and is left for the next.</summary>
    public sealed class WaveCourse(BattleManager battle)
    {
        const float EncounterTime = 1.6f;

        /// <summary>Of a phase that announces its boss.</summary>
        const int BossWarningAnim = 1;

        Routine? beginning, leaving;

        /// <summary>The phase whose wave has begun; both the quest and the former wave may ask for that.</summary>
        int startedPhaseNo;

        /// <summary>What comes next is yet to be known.</summary>
        bool isBetweenPhases;

        /// <summary>A wave is being brought in or fought.</summary>
        public bool HasWave => startedPhaseNo > 0 && !battle.wave.IsOver;

        public bool ShouldBeStart => PhaseNo != startedPhaseNo;

        /// <summary>The quest asks for it, at its phase's beginning.</summary>
        public void StartBattle()
        {
            if (!battle.initializedAll || (beginning is { IsDone: false } && !ShouldBeStart)) return;
            if (PhaseNo != battle.phase?.No)
            {
                battle.StopStates();
                Clear();
            }
            battle.Hud.FadeOut(0);
            Begin();
        }

        public void Begin()
        {
            battle.StopRoutine(beginning);
            battle.wave = new(battle);
            startedPhaseNo = PhaseNo;
            beginning = battle.StartRoutine(BringIn());
        }

        IEnumerator BringIn()
        {
            BattleUtils.SeEnabled = false;
            while (isBetweenPhases) yield return null;
            // Nothing moves while the files come, however long they take.
            battle.StopStates();
            battle.BgMng.ActivateStage();
            battle.Pause.Reset();
            battle.Changes.Begin();
            battle.CalcWaveCount();
            if (PhaseNo == battle.phase?.No) battle.StartMusic();
            else if (FindNext() is null)
            {
                battle.Abandon($"The quest has no battle from phase {PhaseNo} on.");
                yield break;
            }
            else
            {
                yield return LoadStage(isFirst: false, isPreload: false);
                yield return LoadEnvironments();
                while (battle.Loading.IsBusyWithEffects) yield return null;
            }
            if (battle.PartyList.Exists(static party => party.shouldBeLoadUnit))
                yield return battle.Loading.LoadUnits(isFirst: false, waitsForEffects: true);
            while (IsTellingStory) yield return null;
            if (!battle.IsArena) battle.Hud.SetBossUnit(battle.EnemyParty.GetBossUnit());
            // The first drawing takes long: it is done behind the cover, while the units' scripts begin.
            battle.CameraMng.ShowCamera(true);
            yield return battle.Preparation.Run();
            if (battle.IsPlayback) battle.Replay.SettleStatuses();
            Common.FadeOut(0.01f, null);
            yield return WaitForEncounter();
            battle.Entry.Begin();
        }

        /// <summary>The current phase, or the first battle after it.</summary>
        public static QuestPhaseMst? FindNext() =>
            Progress.GetPhaseMst(PhaseNo, forBattle: true) is { PhaseType: (int)QuestPhaseType.Battle } phase
                ? phase
                : null;

        /// <summary>The background, the enemies and the formations of the coming wave.</summary>
        public IEnumerator LoadStage(bool isFirst, bool isPreload)
        {
            var row = FindNext() ?? throw new InvalidOperationException("No battle is left to load.");
            Progress.WaveBattleInfo.Init();
            battle.CalcWaveCount();
            if (!isPreload || row.PhaseNo == PhaseNo) battle.StartMusic();
            battle.BgMng.pauseLoad = true;
            RindleManager.Instance.PauseLoad(true);
            battle.Loading.BeginPhase(row);
            battle.phase = new(row.PhaseNo, row.TerrainEffectID, battle.scene.ShouldBeIgnoreLose())
            {
                OwesBossWarning = row.WaveStartAnimType == BossWarningAnim,
            };
            CreateEnemies(battle.phase);
            yield return battle.Loading.LoadFormations(isFirst, battle.phase.No);
            yield return battle.Loading.LoadUnits(isFirst, waitsForEffects: false);
            battle.BgMng.pauseLoad = false;
            // The stage tells how far units and camera may go.
            yield return battle.Loading.WaitForStage();
            var cameras = battle.CameraMng;
            cameras.StageLimitMin = new IntVector(BattleConstants.LimitMinX, 0, BattleConstants.LimitMinZ).ToVector3();
            cameras.StageLimitMax = new IntVector(BattleConstants.LimitMaxX, 0, BattleConstants.LimitMaxZ).ToVector3();
        }

        void CreateEnemies(Phase phase)
        {
            var info = battle.BattleInfo;
            var isDebug = info.IsDebugView;
            if (battle.EnemyParty is PlayerParty rivals)
            {
                rivals.CreateUnit(info.UserInfo[1], 1, isDebug);
                return;
            }
            var monsters = info.PhaseList.GetValueOrDefault(phase.No);
            ((EnemyParty)battle.EnemyParty).CreateUnit(monsters, isDebug);
            phase.Haunting = new(monsters, battle.Hud.spiritPanel);
        }

        public IEnumerator LoadEnvironments()
        {
            yield return battle.CameraMoves.Load(GetCurrentQuestPhaseMst());
            yield return battle.Terrain.Load(battle.phase!.TerrainEffectID);
            foreach (var party in battle.PartyList) party.SetUnitMoveCurve();
        }

        static IEnumerator WaitForEncounter()
        {
            var encounter = EncountEffect.Instance;
            if (encounter == null || !encounter.IsShow()) yield break;
            // Its clip reads 0 once it has ended.
            for (var waited = 0f; encounter != null && encounter.GetElapsed() < EncounterTime
                && waited < EncounterTime; waited += Time.Delta)
                yield return null;
            encounter.IfExists?.Hide(true);
        }

        /// <summary>A quest's script ends the wave at any moment, whoever still stands.</summary>
        public void End(bool nextIsBattle)
        {
            battle.StopStates();
            // What its units have decided and not begun comes to nothing.
            battle.wave.HasStarted = false;
            battle.msm.StopAllStateMachines();
            battle.StopRoutine(beginning);
            battle.StopRoutine(leaving);
            battle.wave.Opening.StopEnemies();
            isBetweenPhases = false;
            battle.wave.Dash?.End();
            if (battle.battleState == BattleStateType.Lose) battle.Defeat.RaiseFallen();
            SumUp();
            EndForUnits(isWin: true);
            Clear();
            if (!nextIsBattle) battle.battleTimer.End();
        }

        /// <summary>What the wave has counted goes to the battle's total, once.</summary>
        public void SumUp()
        {
            Progress.TotalBattleInfo.Merge(Progress.WaveBattleInfo);
            Progress.WaveBattleInfo.Init();
            battle.PlayerParty.OnLastAttack();
        }

        public void EndForUnits(bool isWin)
        {
            battle.PlayerParty.OnWaveEnd(isWin);
            battle.EnemyParty.OnWaveEnd(!isWin);
        }

        /// <summary>A script that ends the wave cuts the way short, too.</summary>
        public void LeaveBy(IEnumerator way) => leaving = battle.StartRoutine(way);

        public IEnumerator Leave()
        {
            // What the script does now may stop this very routine, which has to be known by then.
            yield return null;
            Clear();
            QuestScript.IfExists?.OnEndPhase();
            yield return GoOn();
        }

        /// <summary>The next phase is fought here, or told elsewhere.</summary>
        public IEnumerator GoOn()
        {
            while (IsHeldByScript) yield return null;
            isBetweenPhases = true;
            var leavesBattle = AdvancePhase();
            if (leavesBattle && battle.WaveCount < battle.NumWaves) battle.battleTimer.End();
            battle.CameraMng.ClearAllStack();
            battle.SavePoints.Save(ResumeType.Normal);
            while (!leavesBattle && IsHeldByScript) yield return null;
            isBetweenPhases = false;
            if (leavesBattle) battle.BgMng.ResetDissolve();
            else if (!HasWave) Begin();
        }

        /// <returns>What follows is no battle.</returns>
        bool AdvancePhase()
        {
            if (battle.scene.IsUseQuestPhaseDirectior())
                return QuestPhaseDirector.Instance.NextQuestPhase() != (int)QuestPhaseType.Battle;
            Progress.PhaseNo = PhaseNo + 1;
            if (FindNext() is { } next)
            {
                Progress.PhaseNo = next.PhaseNo;
                return false;
            }
            // Only stories were left, and nobody tells them.
            battle.CallLater(0, () => battle.scene.AfterBattle(isWin: true));
            return true;
        }

        /// <summary>Nothing of the wave is left; its party stays.</summary>
        public void Clear()
        {
            if (battle.wave.IsOver) return;
            battle.wave = new(battle) { IsOver = true };
            QuestScript.IfExists?.OnWaveOver();
            battle.TimeStops.End(TimeStopCause.QuestLua);
            battle.Pause.Reset();
            battle.CameraMng.ClearAllStack();
            battle.battleTimer.ResetWave();
            battle.battleTimer.End();
            battle.Terrain.DropTimeLimit();
            battle.phase?.Haunting?.Hide();
            StopBulletsAndEffects();
            foreach (var unit in battle.PlayerParty.UnitList) unit.Status.RemoveAllBuffsByWaveEnd();
            foreach (var party in battle.PartyList) party.Clear();
            battle.TimeLineMng.Stop();
            battle.CameraMoves.Forget();
            ClearSkills();
            battle.Breaks.Clear();
            if (!battle.IsPlayback) battle.EnemyParty.RemoveAllUnits();
            // A scene that was got ready for another phase has had no wave, and keeps what came from the last one.
            if (startedPhaseNo > 0) Progress.GlobalParam = LuaGlobal.CreateInstance().SaveAIGlobalParam();
        }

        /// <summary>None of them holds up the next wave's.</summary>
        void ClearSkills()
        {
            battle.SkillTurns.Clear();
            battle.SkillsUnderWay.ClearDamages();
            battle.SkillsUnderWay.Clear();
            foreach (var puid in battle.TimeStops.Plays.ToArray()) battle.TimelineHost.EndTimeStop(puid);
            battle.Specials.Clear();
            battle.Films.Forget();
            battle.HitStop.End();
            battle.SkillTurns.EnableAllAction();
        }
    }
}
