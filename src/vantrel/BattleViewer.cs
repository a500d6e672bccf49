using System.Collections;
using System.Globalization;
using Ovrane.Pelam;
using Tessary;
using Tessary.Battle;
using Tessary.Battle.UI;
using Tessary.Master;
using Vantrel.Assets;
using Vantrel.Platform;
using Vantrel.Server.Rules;

namespace Vantrel.Program;

/// <summary>What "--show" knows beside templates: a quest's battle, the samples of its display, a story.</summary>
static class BattleViewer
{
    const string Battle = "battle", Quest = "quest", Story = "story";
    const int Flood = 2;

    /// <summary>In the coat that the server's rivals wear.</summary>
    static readonly TrialUnit[] rivals =
    [
        .. new[] { 105001, 103001, 104001, 102001 }
            .Select(static dress => new TrialUnit(dress, 30, Equipment: "2:2109")),
    ];

    /// <returns>What starts it once a player is logged in; null when the name is none of these.</returns>
    public static Action? Find(string? name)
    {
        if (name == Battle) return () => Fight(new() { Auto = false });
        if (name == "battle-terrain") return () => Fight(new() { Terrains = [Flood], Auto = false });
        if (name == "battle-dash") return () => AppManager.Instance.StartRoutine(Dash());
        if (name == "battle-arena") return () => AppManager.Instance.StartRoutine(Match());
        if (name?.Split('-') is [Battle, var number]
            && int.TryParse(number, CultureInfo.InvariantCulture, out var quest))
            return () => Fight(new() { Quest = quest, Auto = false });
        if (name?.Split('-') is [Battle, "terrain", var kind]
            && int.TryParse(kind, CultureInfo.InvariantCulture, out var terrain))
            return () => Fight(new() { Terrains = [terrain], Auto = false });
        if (name?.Split('-') is [Quest, var whole] && int.TryParse(whole, CultureInfo.InvariantCulture, out var id))
            return () => AppManager.Instance.StartRoutine(Play(id));
        if (name?.Split('-', 2) is [Story, var story]) return () => Tell(story);
        if (!BattleDisplaySample.Names.Contains(name)) return null;
        return () =>
        {
            var trial = BattleDisplaySample.MakeTrial();
            trial.Start();
            AppManager.Instance.StartRoutine(BattleDisplaySample.Run(trial, name!));
        };
    }

    /// <exception cref="FormatException">The world has no such quest or story.</exception>
    public static void Check(string? name)
    {
        var archives = Path.Combine(Folders.Data, "archives");
        var isKnown = name?.Split('-', 2) switch
        {
            [Battle or Quest, var number] when int.TryParse(number, CultureInfo.InvariantCulture, out var id) =>
                new MasterRules(Path.Combine(archives, ServedArchive.MasterName)).TryGet<QuestMst>(id, out _),
            [Story, var story] => HasStory(Path.Combine(archives, "adv"), story),
            _ => true,
        };
        if (!isKnown) throw new FormatException($"There is no \"{name}\" to show.");
    }

    static bool HasStory(string archive, string name)
    {
        using var reader = ArchiveReader.Open(archive);
        return reader.Entries.Any(entry => entry.Name == name + PelamConstants.ScenarioExtension);
    }

    /// <summary>What must have begun before the frames of a show count; null for nothing.</summary>
    public static Func<bool>? BeginningOf(string? name) => name?.Split('-')[0] switch
    {
        Battle when Find(name) is not null => IsFighting,
        Quest when Find(name) is not null => static () => QuestPhaseDirector.InstanceOrNull != null,
        _ => null,
    };

    /// <summary>Loading and opening are over, and nothing is decided yet.</summary>
    public static bool IsFighting() => BattleManager.InstanceOrNull is { Exists: true, initializedAll: true } battle
        && battle.IsNowState(BattleManager.StateType.Main);

    /// <summary>The program leaves when the battle is over.</summary>
    static void Fight(TrialBattle battle)
    {
        battle.Start();
        AppManager.Instance.StartRoutine(LeaveAfter(battle));
    }

    static IEnumerator LeaveAfter(TrialBattle battle)
    {
        while (battle.End == TrialBattle.Ending.None) yield return null;
        Log.Info($"The battle is over: {battle.End}.");
        Engine.Quit();
    }

    static IEnumerator Play(int quest)
    {
        yield return TrialQuest.Run(quest);
        Engine.Quit();
    }

    /// <summary>Waves that are won at once, for the dash between them.</summary>
    static IEnumerator Dash()
    {
        const int Puddle = 1, Waves = 9;
        var trial = new TrialBattle { Waves = [.. Enumerable.Repeat<int[]>([Puddle], Waves)], Auto = false };
        trial.Start();
        for (var wave = 1; wave < Waves; wave++)
        {
            while (trial.Manager == null || trial.Manager.WaveCount != wave
                || !trial.Manager.IsNowState(BattleManager.StateType.Main))
                yield return null;
            trial.Manager.Exit.PrepareDash();
            trial.Manager.ForceWin(questClear: false);
        }
    }

    /// <summary>A match, and when its result is closed, its replay.</summary>
    static IEnumerator Match()
    {
        var match = new TrialBattle { Party = BattleDisplaySample.MakeTrial().Party, Rivals = rivals };
        match.Start();
        while (match.End == TrialBattle.Ending.None) yield return null;
        new TrialBattle { Replay = match.Manager!.Arena.Recording }.Start();
    }

    /// <summary>Again and again.</summary>
    static void Tell(string name)
    {
        var story = new AdvSceneParameters(name, null, SceneTypes.Adv, null) { FinishCallback = () => Tell(name) };
        AppManager.Instance.SceneController.PushSceneWithPop(SceneTypes.Adv, story, null);
    }
}
