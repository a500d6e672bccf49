/*
 * Times the start of a battle from the lifted finger until the battle is initialized and the fader
 * is gone. GoToDeparture signs up, opens the quests and goes over the map to the page with the
 * departure button; none of that is timed. Run then finds the button, presses it and starts the
 * clock just before letting go.
 */
using System.Diagnostics;
using Tessary.Scene;
using Tessary.UI;
using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>The player's wait from the tap that sends the party off to the first picture of its battle.</summary>
public static class DepartureBenchmark
{
    const string AllQuests = "40", Place = "dungeon2", Quest = "大時計ゴロンボン", Alone = "助っ人なしで行く",
        Depart = "出発！";

    static CommonUIManager Common => CommonUIManager.Instance;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var game = new RealGame();
        game.Hurry(() => GoToDeparture(game));
        game.KeepTime();
        game.Play.Step(60);
        var at = Aim.At(Aim.Find(Depart));
        // The finger lands before the clock starts, so finding and pressing the button do not
        // count.
        game.Play.Land(at);
        var start = Stopwatch.GetTimestamp();
        game.Play.Lift(at);
        game.Until(() =>
            BattleManager.InstanceOrNull is { Exists: true, initializedAll: true } && !Common.IsShowFader());
        yield return ("battle-open", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms");
    }

    static void GoToDeparture(RealGame game)
    {
        game.SignUp();
        game.Ask(new DebugToolRequest(AllQuests));
        game.Tap("quest");
        // The scene is looked up when TapThrough has returned true, not before.
        game.Until(() =>
            game.Play.TapThrough("OK", "souls") && SceneObject.FindComponent<AreaMapScene>()!.IsIdle());
        var map = SceneObject.FindComponent<AreaMapScene>()!;
        var tower = map.Owner.FindBelow($"iconUI/dungeonRoot/{Place}")!.Transform.Position;
        // The map is moved to the place first, so that its icon can be tapped; height is left out.
        map.LookAt(new(tower.X, tower.Z));
        foreach (var target in (string[])[Place, Quest, Alone]) game.Tap(target);
        game.Until(() => game.Play.CanTap(Depart));
    }
}
