/*
 * Plays the start of an arena battle on screen. Begin makes the wave's opening wait, and after a
 * short delay its machine shows the player's party, unless the battle is being resumed, and then
 * the arena UI. The wait lasts until End clears the flag.
 */
namespace Tessary.Battle;

public sealed partial class BattleManager
{
    /// <summary>The display leads through an arena's opening, and says what is to be seen.</summary>
    public sealed class ArenaOpening(BattleManager battle)
    {
        const float Delay = 0.1f;

        public void Begin()
        {
            battle.wave.Opening.WaitsForDisplay = true;
            battle.StartMachine("arena", sm =>
            {
                if (sm.elapsed < Delay) return;
                sm.Stop();
                var isResuming = battle.SavePoints.IsResuming;
                if (!isResuming) ShowOffense();
                // A false return ends the wait at once; after true it holds until End is called.
                if (!battle.Hud.ShowArenaUI(isResuming)) End();
            });
            battle.Hud.ShowCinesco();
        }

        void ShowOffense() => Show(battle.PlayerParty);
        public void ShowDefense() => Show(battle.EnemyParty);
        public void ShowCenter() => battle.CameraMoves.PlayArenaOpening(battle.PlayerParty, isCenter: true);
        public void End() => battle.wave.Opening.WaitsForDisplay = false;

        void Show(BaseBattleParty party)
        {
            ShowUnitAura(party, true);
            battle.CameraMoves.PlayArenaOpening(party, isCenter: false);
        }
    }
}
