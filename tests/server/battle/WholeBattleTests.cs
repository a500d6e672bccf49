using Tessary.Battle;

namespace Vantrel.Tests;

/// <summary>What holds for every battle from its first step to its last.</summary>
public sealed class WholeBattleTests : BattleTest
{
    [Fact]
    public void TheFirstDeliveryIsWon() =>
        Assert.Equal(TrialBattle.Ending.Won, Rig.Fight(new() { Quest = Delivery, Hud = new QuietHud() }));
}
