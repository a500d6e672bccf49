using Tessary.Battle.UI;

namespace Vantrel.Tests;

/// <summary>A button that glows keeps its word, whatever its unit is doing.</summary>
public sealed class SkillTapTests : BattleTest
{
    const int TapsABattle = 50, LongestWait = 8 * 20;

    static BattleUnit Led => Battle.OperationUnit!;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void EveryTapOnAGlowingSkillIsObeyed(int seed)
    {
        Rig.Begin(new()
        {
            Party = [new(Ren, 5), new(Hina, 5), new(Gou, 5)], Waves = [[Drop, Brolly, Kettle]], Seed = seed,
            Auto = false,
        });
        Rig.AfterFrame = static () =>
        {
            foreach (var unit in Battle.AllUnits) unit.AddHp(short.MaxValue);
        };
        // Three steps a frame.
        Rig.FrameTime = 0.05f;
        var (dice, lost) = (new Random(seed), new List<string>());
        var buttons = SceneObject.FindComponents<BattleUiSkillButton>().ToArray();
        for (var tap = 0; tap < TapsABattle; tap++)
        {
            Rig.Step(dice.Next(20));
            foreach (var skill in Led.Status.SkillList) skill.RecoveryFull();
            Rig.Until(() => buttons.Any(IsGlowing));
            var button = dice.GetItems(buttons.Where(IsGlowing).ToArray(), 1)[0];
            var (state, used, name) = (Led.nowState, Led.NumSkillUsed, button.skillNameLabel.Text);
            Rig.Play.Tap(button.Owner);
            var left = LongestWait;
            for (; left > 0 && (Led.NumSkillUsed == used || Led.ActiveSkill.skill?.Mst.ShownName != name); left--)
                Rig.Step();
            if (left == 0) lost.Add($"{name} while {state}");
        }
        Assert.Empty(lost);
    }

    static bool IsGlowing(BattleUiSkillButton button) =>
        button.button.Interactable && button is not BattleUiSpecialButton && Rig.Play.CanTap(button.Owner.Name);
}
