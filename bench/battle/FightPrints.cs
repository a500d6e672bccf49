/*
 * Plays a fixed set of fights on one rig and writes a text file for each, for comparison with
 * those of another run. Write chooses the fights, Take plays one to its end, and Print adds the
 * state of each frame. Seeds are fixed, as any other choice would change the files.
 */
using Tessary.Battle.Effect;
using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>
/// Writes down fights of all kinds, frame by frame. Two versions that are to fight alike write the same files.
/// </summary>
sealed class FightPrints(BattleRig rig, string folder)
{
    /// <summary>With a folder behind it, writes them there.</summary>
    public const string Option = "--fights";

    public static int Write(string folder)
    {
        Directory.CreateDirectory(folder);
        using var rig = Battles.Open();
        var prints = new FightPrints(rig, folder);
        foreach (var place in Trials.Places)
        {
            // The same seed each time, with no player to give commands.
            prints.Take($"alone-{place}", Trials.Of(place, seed: 7));
            var player = new RandomCommander(seed: 5);
            prints.Take($"led-{place}", Trials.Of(place, seed: 5, commander: player), player);
            if (place != Trials.Arena) continue;
            var viewer = new RandomCommander(seed: 6);
            // Has to follow the arena's led fight directly: the recording is taken from the battle
            // the rig played last.
            prints.Take("replay", new() { Replay = rig.Battle.Arena.Recording, Hud = viewer }, viewer);
        }
        for (var seed = 1; seed <= 4; seed++)
        {
            var player = new RandomCommander(seed);
            // The player goes both into the trial and to the watch; the script only to the watch.
            prints.Take($"script-{seed}", Trials.Staged(seed, player), player, new RandomScript(seed));
        }
        return 0;
    }

    /// <summary>
    /// Writes the file called name, replacing an earlier one, and returns once the fight has ended.
    /// </summary>
    void Take(string name, TrialBattle trial, RandomCommander? player = null, RandomScript? script = null)
    {
        rig.Load(trial);
        using var file = new StreamWriter(Path.Combine(folder, name + ".txt"));
        var watch = new BattleWatch(rig, player, script);
        // Read after the watch is made and called first in the new handler, so that whatever was
        // already hooked in keeps running.
        var look = rig.AfterFrame;
        var noted = 0;
        rig.AfterFrame = () =>
        {
            look?.Invoke();
            // Goes on where the last frame stopped, so each record is written once, ahead of the
            // state of the frame in which it was found.
            for (; noted < watch.Records.Count; noted++) file.WriteLine(watch.Records[noted]);
            // How long it loads depends on the fights before.
            if (rig.Trial.End == TrialBattle.Ending.None && !rig.Battle.IsNowState(BattleManager.StateType.None))
                Print(rig.Battle, file);
        };
        watch.ToTheEnd();
        file.WriteLine($"{rig.Trial.End} {watch.Outcome} {string.Join(' ', watch.Faults)}");
        Console.WriteLine($"{name}: {watch.Records.Count} records, {rig.Trial.End}");
    }

    /// <summary>
    /// One line for the battle and its camera, then an indented one for each unit and each active
    /// effect. The order of both lists reaches the file, so a change of order alone makes the files
    /// differ.
    /// </summary>
    static void Print(BattleManager battle, TextWriter file)
    {
        var view = battle.CameraMng.GetMainCamera().Transform;
        file.WriteLine($"{battle.GetNowState()} {battle.GetPlayTime():0.000} {view.Position} {view.Rotation}");
        foreach (var unit in battle.AllUnits)
            file.WriteLine($"  {unit.GetUniqueID()} {unit.nowState} {unit.Status.GetHp()} {unit.Trans.Position}"
                + $" {unit.Trans.LocalScale} {unit.Owner.Active} {unit.Rindle.ActiveAnime} {unit.Rindle.Rindle.Color}");
        foreach (var effect in EffectManager.Instance.ActiveEffects)
            file.WriteLine($"  {effect.EffectID} {effect.Transform.Position}");
    }
}
