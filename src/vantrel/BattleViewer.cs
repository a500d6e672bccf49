using System.Globalization;
using Tessary;
using Tessary.Battle;
using Tessary.Battle.UI;

namespace Vantrel.Program;

/// <summary>What "--show" knows beside templates: a quest's battle, and the samples of the battle's display.</summary>
static class BattleViewer
{
    const string Battle = "battle";

    /// <returns>What starts it once a player is logged in; null when the name is none of these.</returns>
    public static Action? Find(string? name)
    {
        if (name == Battle) return new TrialBattle { Auto = false }.Start;
        if (name?.Split('-') is [Battle, var number]
            && int.TryParse(number, CultureInfo.InvariantCulture, out var quest))
            return new TrialBattle { Quest = quest, Auto = false }.Start;
        if (!BattleDisplaySample.Names.Contains(name)) return null;
        return () =>
        {
            var trial = BattleDisplaySample.MakeTrial();
            trial.Start();
            AppManager.Instance.StartRoutine(BattleDisplaySample.Run(trial, name!));
        };
    }
}
