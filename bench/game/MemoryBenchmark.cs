/*
 * Measures memory in two ways. MeasureStart runs the real program as a process of its own and
 * keeps the highest working set it sees, while the rest reads the working set of this process, in
 * which a RealGame plays one quest again and again. The two starts come first, because the first
 * of them needs the files in the world folder gone and the second needs what the first one left.
 */
using System.Diagnostics;
using Ovrane.Pelam;
using Tessary.Scene;

namespace Vantrel.Bench;

/// <summary>
/// What the game holds: at its title after a first and a later start, at home, and after many quests.
/// </summary>
public static class MemoryBenchmark
{
    const int SettledRound = 5, LastRound = 25, FramesAtHome = 60, TitleFrames = 400, Delivery = 11;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        var world = World.Folder;
        File.Delete(Path.Combine(world, "world.glance"));
        // Directory.Delete throws for a missing folder, whereas File.Delete passes over a missing
        // file.
        if (Directory.Exists(Path.Combine(world, "archives"))) Directory.Delete(Path.Combine(world, "archives"), true);
        yield return ("memory-first-start", MeasureStart(), "MB");
        yield return ("memory-later-start", MeasureStart(), "MB");

        using var game = new RealGame();
        game.SignUp();
        game.Play.Step(FramesAtHome);
        yield return ("memory-home", RealGame.Memory, "MB");
        var settled = 0.0;
        for (var round = 1; round <= LastRound; round++)
        {
            game.Hurry(() => WinFirstQuest(game));
            game.Play.Step(FramesAtHome);
            // The first rounds fill caches and pools, so growth counts only from round 5 to round
            // 25: 400 MB then and 410 MB at the end give 10, over 20 quests.
            if (round == SettledRound) settled = RealGame.Memory;
        }
        yield return ("memory-growth", RealGame.Memory - settled, "MB");
    }

    /// <summary>From home through both waves to the result, and home again.</summary>
    static void WinFirstQuest(RealGame game)
    {
        var scenes = AppManager.Instance.SceneController;
        QuestRequest.QuestID = Delivery;
        QuestRequest.QuestCategory = 1;
        DataManager.Instance.BattleDataInfo.Clear();
        var start = ServerCall.Send(new QuestRequest.StoryStart());
        game.Until(() => start.IsDone);
        QuestPhaseDirector.SetupAndStartQuest(Delivery, false);
        // The condition also plays: each time it is asked, it pushes the battle or the story one
        // step on, then tells whether the result is there.
        game.Until(() =>
        {
            if (BattleManager.InstanceOrNull is { Exists: true, initializedAll: true } battle)
            {
                if (battle.IsNowState(BattleManager.StateType.Main)) battle.ForceWin(questClear: false);
                else battle.OnTouchFullscreen();
            }
            if (SceneObject.FindComponent<PelamHeadquarters>() is { IsShowSenario: true } story
                && !story.FinishScenario())
                story.OnSkipCallback?.Invoke();
            return scenes.GetCurrentScene() is BattleResultScene { Enabled: true };
        });
        // Under Hurry a frame is 1/12 s, so these are two seconds of game time.
        game.Play.Step(24);
        scenes.ShrinkScene(SceneTypes.Home, null, null, true);
        game.Until(() => scenes.GetCurrentScene() is HomeScene { Enabled: true });
    }

    /// <summary>The most that the real program holds on its way to the title.</summary>
    static double MeasureStart()
    {
        var folder = Directory.CreateTempSubdirectory("vantrel");
        using var game = Process.Start(World.Program, ["--data", folder.FullName, "--frames", $"{TitleFrames}"]);
        var most = 0L;
        try
        {
            // Samples about every 100 ms until the program ends by itself after its frames.
            // Refresh is needed because Process keeps the values it has read, and WorkingSet64
            // would stay at the first one.
            for (; !game.WaitForExit(100); game.Refresh()) most = Math.Max(most, game.WorkingSet64);
        }
        catch (InvalidOperationException) when (game.HasExited)
        {
            // It has ended since it was waited for.
        }
        folder.Delete(recursive: true);
        return most / (double)(1 << 20);
    }
}
