/*
 * Makes a panel for each unit of the party, starts them together and sounds a rolling noise until
 * the last has finished. Play adds panels and never removes any, so it is meant to be called once.
 */
using Tessary.UI.Unit;

namespace Tessary.UI;

/// <summary>The result's second page: a panel for each unit, with what it has gained.</summary>
public sealed class UIBattleResultUnit : Component
{
    const float SecondsForLevel = 1.2f;

    [Authored("copied for each unit")] UIUnitPanel panelTemplate;

    readonly List<UIUnitPanel> panels = [];
    readonly RollingSound rolling = new();

    /// <summary>
    /// True for a party without units as well, so the scene doesn't wait for an empty page.
    /// </summary>
    public bool IsFinished => panels.TrueForAll(static panel => panel.IsFinished);

    public void Play(QuestOutcome outcome)
    {
        Owner.Active = true;
        foreach (var (before, after) in outcome.Party)
        {
            var panel = SceneObject.Copy(panelTemplate, panelTemplate.Transform.Parent);
            panels.Add(panel);
            panel.Show(true);
            panel.SetFrameColor(false);
            panel.SetupBattleResult(before, after);
            panel.StartDemo(SecondsForLevel);
        }
    }

    protected override void OnUpdate() => rolling.Set(!IsFinished);

    /// <summary>
    /// The panels report themselves finished on a later update, and the noise ends after that.
    /// </summary>
    public void Skip() => panels.ForEach(static panel => panel.Skip());
}
