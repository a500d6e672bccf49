/*
 * Holds the steps from which the result scenes are built, leaving their order to the caller.
 * LineUp picks the side to show, puts its units in their places and hides the opponents, Clear
 * removes the fight's UI and camera stack, and Uncover opens the view. Step keeps the scene moving
 * while AwaitTouch waits for the viewer.
 */
using Tessary.Common.Rindle;

namespace Tessary.Battle;

public sealed partial class BattleManager
{
    /// <summary>What the results of quests, arenas and replays share: one side has the stage alone.</summary>
    sealed class ResultStage(BattleManager battle)
    {
        public const float WipeInTime = 0.5f;

        /// <summary>Lines up the side that the result shows, the fallen too; the other leaves the stage.</summary>
        public void LineUp()
        {
            battle.msm.StopSM(DecidingBlow.FadeMachine);
            var isWin = battle.battleState == BattleStateType.Win;
            // A replay is judged from its owner's side, a live battle from the player's.
            var hasLost = battle.IsPlayback ? battle.Replay.IsOwnerLose() : !isWin;
            var posed = !battle.IsPlayback ? battle.PlayerParty : battle.GetWinParty(negative: hasLost);
            // After a live defeat the last to fall becomes the leader, if he is of the player's
            // party.
            if (!battle.IsPlayback && hasLost && battle.LastDieUnit is PlayerUnit lastToFall
                && lastToFall.Party == posed)
                battle.Leadership.Unit = lastToFall;
            var places = Assets.GetWinFormation() is { Exists: true } formation ? formation.PositionList : [];
            var poser = battle.LastAttacker;
            // Slot 0 is kept for the last attacker if he is on the shown side. Should he be third
            // of three, the slots are 1, 2 and 0; without him they run from 0.
            var next = poser != null && poser.Party == posed ? 1 : 0;
            foreach (var unit in posed.UnitList)
            {
                if (unit.HideFlg) continue;
                Pose(unit, staysDown: hasLost);
                var slot = unit == poser ? 0 : next++;
                // With more units than places the rest are posed but stay where they are.
                if (slot >= places.Length) continue;
                var place = places[slot];
                // The formation is laid out for the player's side; the other side gets it
                // mirrored, so X 40 becomes -40.
                unit.SetPosition(new IntVector(posed == battle.PlayerParty ? place : place with { X = -place.X }));
            }
            foreach (var unit in battle.GetOpponentParty(posed.PartyType).UnitList) unit.Visibility.Hide();
        }

        void Pose(BattleUnit unit, bool staysDown)
        {
            const int ForGood = 30000;
            if (unit.IsAlive()) unit.PlayIdleMotion();
            else
            {
                unit.Revival.RiseToCheer();
                // The fallen are raised to be seen, but after a defeat this long rest follows.
                if (staysDown) unit.Rest.For(ForGood);
            }
            unit.SetLayer(BattleLayers.Unit);
            unit.Visibility.ComeIntoView();
            unit.Rindle.SetDeathAlpha(1, 0);
            unit.ChangeDirection(battle.FacingOf(unit.Party), true);
            unit.Aura.Start();
        }

        public void Clear()
        {
            battle.Hud.HideUI();
            battle.CameraMng.ClearAllStack();
            battle.CameraMng.SetFinishCamera(true);
        }

        /// <summary>The battle may have ended behind either of the two covers.</summary>
        public void Uncover(bool isWin)
        {
            // Both covers are always lifted, one at once and the other visibly: a win wipes in, a
            // defeat fades in.
            if (isWin)
            {
                battle.Hud.FadeIn(0);
                battle.Hud.StartWipeIn(WipeInTime);
            }
            else
            {
                battle.Hud.StartWipeIn(0);
                battle.Hud.FadeIn(0.8f);
            }
        }

        public void Step()
        {
            battle.UpdateWithoutFight();
            foreach (var unit in battle.AllUnits)
                if (unit.IsAlive()) unit.Aura.Step();
            battle.show.Update(BattleConstants.Fps);
        }

        /// <summary>Goes on with a touch, or after so many steps.</summary>
        public IEnumerator AwaitTouch(int longest)
        {
            // The countdown follows the yield, so 3 waits at most three frames, and 0 still waits
            // one.
            do yield return null;
            while (!battle.touchedFullScreen && --longest > 0);
        }

        public static void Cheer(BaseBattleParty party, BattleUnit? speaker)
        {
            foreach (var unit in party.UnitList)
            {
                unit.SetLayer(BattleLayers.Unit);
                unit.Rindle.PlayAnime(AnimationType.WIN, false);
                unit.Rindle.PlayChainAnime(AnimationType.WIN_LOOP, true);
            }
            PlayVoice(speaker);
        }

        public static void PlayMusic()
        {
            // If the defined value isn't a number, no new music is started.
            if (uint.TryParse(MasterUtil.GetDefineMstValue(DefineMstConst.DEFINE_BGM_BATTLE_WIN), out var music))
                GameSound.PlayBgm(music, 1, 0.8f);
        }

        public static void PlayVoice(BattleUnit? unit)
        {
            if (unit != null) BattleUtils.PlayVoice(unit.Status.UnitDressID, VoiceTag.battle_win, 1);
        }
    }
}
