/*
 * Times the stages of a frame apart from each other: stepping, filling the draw list, building
 * batches, drawing and presenting. Run yields each result once it is measured. Later stages use
 * the scene, camera and list that earlier ones left behind, so their order matters.
 */
using System.Diagnostics;
using System.Numerics;
using Vantrel.Rendering;
using Vantrel.Window;
namespace Vantrel.Bench;
public static class ProbeBench
{
    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var window = new GameWindow("Sprites") { WaitsForDisplay = false };
        Engine.Start();
        // BuildScene is private and found by its name, so renaming it breaks this call at run time
        // only.
        typeof(SpriteBenchmark).GetMethod("BuildScene", System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.Static)!.Invoke(null, [Texture.White]);
        var device = Graphics.Device; 
        Graphics.Device = null;
        yield return ("step", T(() => Engine.Step(1/60f)), "ms");
        var list = new DrawList(); var b = new DrawBatches();
        var cam = Camera.Active[0];
        yield return ("fill", T(() => list.Fill(cam)), "ms");
        yield return ("step+fill", T(() => { Engine.Step(1/60f); list.Fill(cam); }), "ms");
        yield return ("build", T(() => b.Build(list)), "ms");
        Graphics.Device = device;
        yield return ("draw", T(() => { device!.Draw(cam, list); }), "ms");
        yield return ("draw+present", T(() => { device!.Draw(cam, list); window.Present(); }), "ms");
        yield return ("present", T(() => { window.Present(); }), "ms");
        foreach (var r in SceneObject.FindComponents<SpriteRenderer>()) r.Enabled = false;
        // Draw is handed what the last Fill collected, so the list is filled again once the
        // renderers are off.
        list.Fill(cam);
        yield return ("empty draw+present", T(() => { device!.Draw(cam, list); window.Present(); }), "ms");
    }
    /// <summary>
    /// Runs the action 60 times unmeasured, then returns the shortest of 40 timed runs in
    /// milliseconds.
    /// </summary>
    static double T(Action a) { for (int i=0;i<60;i++) a(); var best=1e9; for (int i=0;i<40;i++){ var s=Stopwatch.GetTimestamp(); a(); best=Math.Min(best, Stopwatch.GetElapsedTime(s).TotalMilliseconds);} return best; }
}
