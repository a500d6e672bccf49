/*
 * Each frame, Act first settles what earlier frames left open, a leap to another wave and a guest
 * waiting for his entrance, and only then rolls for something new. Two rolls follow, each with a
 * chance of one in 600: one moves a unit through Move, the other bends the course of the battle.
 * They share one seeded Random, so adding, dropping or reordering a roll changes what a given seed
 * does from there on.
 */
namespace Vantrel.Tests;

/// <summary>Does to a battle, at any moment, what a quest's script may do to its course and its units.</summary>
public sealed class RandomScript(int seed)
{
    /// <summary>Frames.</summary>
    const int MeanRest = 600;

    static readonly AppearType[] ways =
        [AppearType.Quick, AppearType.Fade, AppearType.Run, AppearType.Jump, AppearType.Enemy, AppearType.Summon];

    readonly Random dice = new(seed);
    bool hasLeapt;

    /// <summary>Called, and yet to make his entrance.</summary>
    int guest;

    AppearType AnyWay => dice.GetItems(ways, 1)[0];

    /// <summary>Once a frame.</summary>
    public void Act(BattleManager battle)
    {
        // The wave ended in case 5 gives way to the next one a call later, before a held battle
        // can return early.
        if (hasLeapt) battle.Waves.StartBattle();
        hasLeapt = false;
        if (guest != 0 && battle.Loading.AreUnitsReady) LetIn(battle);
        if (battle.IsHeldByPlayer) return;
        if (dice.Next(MeanRest) == 0 && battle.IsNowState(BattleManager.StateType.Main)) Move(battle);
        if (dice.Next(MeanRest) != 0) return;
        switch (dice.Next(6))
        {
            case 0: battle.ForceWin(questClear: dice.Next(4) == 0); break;
            case 1: battle.ForceLose(canContinue: dice.Next(2) == 0); break;
            case 2: battle.Pause.PauseBattle(dice.Next(2) == 0, dice.Next(3)); break;
            case 3: battle.Pause.WaitBattle(dice.Next(4)); break;
            case 4: battle.TimeStops.Begin(TimeStopCause.QuestLua); break;
            // Each wave is fought once at most, and nobody is just falling, so that what it gives adds up.
            case 5 when battle.WaveCount < battle.NumWaves && !battle.IsNowState(BattleManager.StateType.Win)
                && battle.PartyList.TrueForAll(side => side.UnitList.TrueForAll(unit => unit.IsAlive() || unit.IsDead)):
                battle.Waves.End(nextIsBattle: true);
                // The upper bound is exclusive: in wave 2 of 5 the roll gives 2 to 4, and so phase
                // 3 to 5. The guard above keeps the range from being empty.
                DataManager.Instance.BattleDataInfo.PhaseNo = dice.Next(battle.WaveCount, battle.NumWaves) + 1;
                hasLeapt = true;
                break;
        }
    }

    void Move(BattleManager battle)
    {
        var foes = battle.EnemyParty.UnitList.FindAll(static unit => unit.IsAlive());
        if (foes.Count == 0) return;
        var foe = foes[dice.Next(foes.Count)];
        var other = foes[dice.Next(foes.Count)];
        var slot = dice.Next(4);
        var roster = battle.Roster;
        switch (dice.Next(5))
        {
            case 0: roster.RemoveEnemyUnit(foe.GetUniqueID(), AnyWay, -1, dice.Next(90), dice.Next(4) == 0); break;
            case 1: roster.AddEnemyUnit(foe.DeckIndex, AnyWay, dice.Next(90)); break;
            case 2: roster.ReplaceEnemyUnit(foe.GetUniqueID(), other.DeckIndex, dice.Next(2) == 0); break;
            case 3: roster.RemovePlayerUnit(slot, AnyWay, -1, dice.Next(90), dice.Next(2) == 0); break;
            case 4: guest = roster.AddPlayerUnit(slot, slot); break;
        }
    }

    void LetIn(BattleManager battle)
    {
        if (battle.FindUnit(guest) is { Presence.IsAway: true })
            battle.Roster.AppearUnit(guest, AnyWay, -1, dice.Next(90));
        // Cleared even if he is gone or no longer away, so he is tried once.
        guest = 0;
    }
}
