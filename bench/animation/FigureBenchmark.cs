/*
 * Times a frame with thirty playing figures, including the filling of a draw list for one camera,
 * and then counts what it allocates. The order matters: Frames.BytesEach has no warm-up of its own
 * and relies on the timing before it.
 */
using Vantrel.Skeletal;

namespace Vantrel.Bench;

public static class FigureBenchmark
{
    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        Engine.Start();
        var data = SkeletonReader.Read(File.ReadAllText(World.Find("samples/hero.skeleton")), "hero.skeleton")
            .Link(static name => new Sprite(Texture.White, Rect.Unit) { Name = name });
        var camera = new SceneObject("camera").Add<Camera>();
        for (var i = 0; i < 30; i++)
        {
            var view = new SceneObject($"{i}").Add<SkeletonRenderer>();
            view.Data = data;
            view.Figure.Play("move_left", true);
            // Spread from 0 to 0.87, so that the figures don't all start in the same pose.
            view.Figure.Tracks![0]!.Time = i * 0.03f;
        }
        var list = new DrawList();
        void Collect() => list.Fill(camera);
        yield return ("figures-30", Frames.MicrosecondsEach(Collect), "µs/frame");
        yield return ("figures-30-allocated", Frames.BytesEach(Collect), "bytes/frame");
        Engine.Start();
    }
}
