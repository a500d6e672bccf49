using Tessary.Battle.UI;

namespace Vantrel.Tests;

/// <summary>Whatever is touched, and whenever: a battle with its real display comes to its end.</summary>
public sealed class ImpatientPlayerTests : BattleTest
{
    [Theory]
    [InlineData(Clock, 3)]
    [InlineData(Trials.Arena, 4)]
    public void NoTouchHoldsABattleUp(int place, int seed)
    {
        var dice = new Random(seed);
        var model = Trials.Of(place, seed, level: 12);
        Rig.Load(new()
        {
            Quest = model.Quest, Seed = seed, Party = model.Party, Rivals = model.Rivals, Beast = 1,
            Auto = seed % 3 == 0,
        });
        for (var touches = 0; Rig.Trial.End == TrialBattle.Ending.None; touches++)
        {
            Assert.True(touches < 12000 && Rig.Errors.Count == 0, Rig.Describe());
            var reach = dice.Next(3) == 0 ? 1 : 0.36f;
            // Often enough out of the menu's windows, and always before giving up.
            var patience = !Battle.IsNowState(BattleManager.StateType.Menu) ? 80
                : SceneObject.FindComponent<BattleGiveUpDlg>() == null ? 3 : 1;
            if (dice.Next(patience) == 0) Rig.Play.Press(Key.Escape);
            else Rig.Play.Tap(
                new Vector2(dice.NextSingle(), dice.NextSingle() * reach) * new Vector2(Screen.Width, Screen.Height));
            Rig.Step(dice.Next(12));
        }
        Assert.DoesNotContain(Rig.Warnings, warning => warning.Contains("without waiting"));
    }
}
