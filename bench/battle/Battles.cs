using System.Diagnostics;
using Tessary.Battle;
using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>Real battles without a window.</summary>
static class Battles
{
    public static BattleRig Open()
    {
        using (var builder = Process.Start(World.Program, "--build")) builder.WaitForExit();
        return new(Path.Combine(Path.GetDirectoryName(World.Program)!, "data"));
    }

    /// <summary>A fight in which everybody has appeared, and nobody acts unless told to.</summary>
    public static BattleManager Spar(BattleRig rig, TrialUnit[] party, params int[] monsters)
    {
        var battle = rig.Begin(new() { Party = party, Waves = [monsters], Auto = false, Hud = new QuietHud() });
        foreach (var unit in battle.AllUnits) unit.luaExecuter = null;
        rig.Step(180);
        return battle;
    }
}
