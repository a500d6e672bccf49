using Tessary.Battle.UI;

namespace Vantrel.Tests;

/// <summary>A test of the battle's real display, over a fight in which nobody acts unless told to.</summary>
public abstract class DisplayTest : BattleTest
{
    protected const int Ember = 20101, Second = 60;

    protected static BattleUIManager Display => (BattleUIManager)Battle.Hud;
    protected static BattleUiPanelMain Panel => Display.MainPanel!;
    protected static Player Play => Rig.Play;

    protected static UnitHud HudOf(BattleUnit unit) => (UnitHud)unit.Hud;

    /// <summary>Hina is operated, and knows two magics.</summary>
    protected static void Stand(params int[] monsters)
    {
        Rig.Begin(new()
        {
            Party = [new(Hina, 30, Magic: [Ember, Ember + 1]), new(Ren, 30)],
            Waves = [monsters is [] ? [Scarecrow, Scarecrow] : monsters],
            Auto = false,
        });
        foreach (var unit in Battle.AllUnits) unit.Mind.Script = null;
        Rig.Step(2 * Second);
    }
}
