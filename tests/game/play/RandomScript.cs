namespace Vantrel.Tests;

/// <summary>Does to a battle, at any moment, what a quest's script may do to its course.</summary>
public sealed class RandomScript(int seed)
{
    /// <summary>Frames.</summary>
    const int MeanRest = 600;

    readonly Random dice = new(seed);
    bool hasLeapt;

    /// <summary>Once a frame.</summary>
    public void Act(BattleManager battle)
    {
        if (hasLeapt) battle.StartBattle();
        hasLeapt = false;
        if (battle.IsHeldByPlayer || dice.Next(MeanRest) != 0) return;
        switch (dice.Next(6))
        {
            case 0: battle.ForceWin(questClear: dice.Next(4) == 0); break;
            case 1: battle.ForceLose(canContinue: dice.Next(2) == 0); break;
            case 2: battle.PauseBattle(dice.Next(2) == 0, dice.Next(3)); break;
            case 3: battle.WaitBattle(dice.Next(4)); break;
            case 4: battle.TimeStop(BattleManager.TimeStopCause.QuestLua); break;
            // Each wave is fought once at most, and nobody is just falling, so that what it gives adds up.
            case 5 when battle.WaveCount < battle.NumWaves && !battle.IsNowState(BattleManager.StateType.Win)
                && battle.PartyList.TrueForAll(side => side.UnitList.TrueForAll(unit => unit.IsAlive() || unit.IsDead)):
                battle.WaveEnd(nextIsBattle: true);
                DataManager.Instance.BattleDataInfo.PhaseNo = dice.Next(battle.WaveCount, battle.NumWaves) + 1;
                hasLeapt = true;
                break;
        }
    }
}
