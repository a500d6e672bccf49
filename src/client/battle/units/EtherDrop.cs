namespace Tessary.Battle.Unit;

/// <summary>
/// An enemy that is hit drops ether, and in the arena the player's units do, too. The attacker's comrades take their
/// shares, the nearest first, then the operated unit; the rest is the attacker's.
/// </summary>
static class EtherDrop
{
    static readonly List<(BattleUnit Unit, float Distance)> takers = [];

    public static void Share(BattleUnit dropper, int drop, uint randSeed, BattleUnit? attacker, int actionID)
    {
        if (drop < 1 || attacker == null || attacker.IsNpc || attacker.IsSupport) return;
        if (dropper.IsPlayers && !dropper.manager.IsArena) return;
        takers.Clear();
        foreach (var unit in dropper.GetOpponentParty().UnitList)
        {
            if (unit == attacker || !unit.IsAlive()) continue;
            var distance = (unit.GetGroundPosition() - dropper.GetGroundPosition()).sqrMagnitude;
            var place = takers.Count;
            while (place > 0 && takers[place - 1].Distance > distance) place--;
            takers.Insert(place, (unit, distance));
        }
        foreach (var (unit, _) in takers)
        {
            Take(unit);
            randSeed = BattleUtils.MakeRand(randSeed);
        }
        takers.Clear();
        if (!dropper.IsPlayers && dropper.manager.OperationUnit is { Exists: true } led && led.IsAlive()) Take(led);
        if (drop > 0 && attacker.IsAlive()) attacker.AddEther(drop, actionID);

        void Take(BattleUnit taker)
        {
            var share = (int)MathF.Ceiling(BattleUtils.RandomRange(randSeed, 0, drop * 0.5f));
            if (share <= 0) return;
            taker.AddEther(share, actionID);
            drop -= share;
        }
    }
}
