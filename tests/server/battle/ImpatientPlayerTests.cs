/*
 * Plays whole battles with random touches drawn from a seeded dice, so that a failing seed can be
 * run again with the same input. The loop touches or presses Escape, lets some frames pass and
 * goes on until the trial has an ending.
 */
using System.Numerics;
using Tessary.Battle;
using Tessary.Battle.UI;
using Vantrel.Rendering;

namespace Vantrel.Tests;

/// <summary>Whatever is touched, and whenever: a battle with its real display comes to its end.</summary>
public sealed class ImpatientPlayerTests : BattleTest
{
    /// <summary>
    /// SEEDS sets how many further seeds are run; unset, it gives none. Seed 7, for example, takes
    /// Places[2].
    /// </summary>
    public static IEnumerable<object[]> Many => Enumerable.Range(1, int.Parse(Environment.GetEnvironmentVariable("SEEDS") ?? "0")).Select(i => new object[] { Trials.Places[i % 5], i }); //TMP

    [Theory]
    [MemberData(nameof(Many))] //TMP
    [InlineData(Clock, 1001)]
    public void NoTouchHoldsABattleUp(int place, int seed)
    {
        var (dice, model) = (new Random(seed), Trials.Of(place, seed, level: 12));
        Rig.Load(new() { Quest = model.Quest, Seed = seed, Party = model.Party, Rivals = model.Rivals, Beast = 1, Auto = seed % 3 == 0 });
        for (var touches = 0; Rig.Trial.End == TrialBattle.Ending.None; touches++)
        {
            // Stops a battle that hangs after 8000 touches, or at the first logged error.
            Assert.True(touches < 8000 && Rig.Errors.Count == 0, Rig.Describe());
            var reach = dice.Next(3) == 0 ? 1 : 0.36f;
            // While the give-up dialog is open in the menu, Escape takes the place of the random
            // tap.
            var isGivingUp = Battle.IsNowState(BattleManager.StateType.Menu) && SceneObject.FindComponent<BattleGiveUpDlg>() != null;
            if (isGivingUp || dice.Next(80) == 0) Rig.Play.Press(Key.Escape);
            else Rig.Play.Tap(new Vector2(dice.NextSingle(), dice.NextSingle() * reach) * new Vector2(Screen.Width, Screen.Height));
            Rig.Step(dice.Next(12));
        }
        Console.WriteLine($"{place} {seed} {Rig.Trial.End} {Battle.GetNowState()} w{Battle.WaveCount} {Battle.GetPlayTime()} {string.Join('|', Rig.Warnings.Distinct().Where(w => !w.Contains("archive ui")))}"); //TMP
        Assert.DoesNotContain(Rig.Warnings, warning => warning.Contains("without waiting"));
    }
}
