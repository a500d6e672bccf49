/*
 * Compares the frame rate of 5,000 sprites held as scene objects with that of a BareLoop given the
 * same count and texture. Run builds both, lets Measure time them in alternating rounds, and
 * yields the rates from the medians, their ratio and the bytes allocated per frame. Each Mover
 * steps its own Drift on update and copies the place to its transform.
 */
using System.Diagnostics;
using Vantrel.Window;

namespace Vantrel.Bench;

/// <summary>Moving sprites as scene objects against a loop that does nothing but fill a buffer and draw it.</summary>
public static class SpriteBenchmark
{
    const int Sprites = 5000, Rounds = 20, FramesPerRound = 20;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var window = new GameWindow("Sprites") { WaitsForDisplay = false };
        Engine.Start();
        Screen.SetResolution(Screen.ReferenceWidth, Screen.ReferenceHeight);
        var texture = Glow(32);
        BuildScene(texture);
        var bare = new BareLoop(Sprites, texture);

        // In turns, so that whatever else the machine does hits both.
        List<double> engineTimes = [], bareTimes = [];
        for (var i = 0; i < Rounds; i++)
        {
            Measure(engineTimes, () =>
            {
                Engine.Step(1 / 60f);
                window.Present();
            });
            Measure(bareTimes, () => bare.Step(1 / 60f));
        }
        // Milliseconds a frame become frames a second: a median of 4 ms gives 250.
        var engineRate = 1000 / Median(engineTimes);
        var bareRate = 1000 / Median(bareTimes);
        yield return ("sprites-scene-objects", engineRate, "frames/s");
        yield return ("sprites-bare-loop", bareRate, "frames/s");
        yield return ("sprites-vs-bare-loop", engineRate / bareRate, "of 1");
        yield return ("sprites-allocated", Frames.BytesEach(), "bytes/frame");
        Engine.Start();
    }

    static void BuildScene(Texture texture)
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -10);
        camera.Orthographic = true;
        // Half the screen's height at 100 pixels to a unit: 1280 pixels give 6.4, the bound that
        // Drift uses.
        camera.OrthographicSize = Screen.Height / 200f;
        var sprite = new Sprite(texture, new Rect(0, 0, texture.Width, texture.Height));
        for (var i = 0; i < Sprites; i++)
        {
            var thing = new SceneObject("Sprite");
            // The renderer goes on before the Mover, whose OnCreated looks it up.
            thing.Add<SpriteRenderer>().Sprite = sprite;
            thing.Add<Mover>();
        }
    }

    static void Measure(List<double> milliseconds, Action frame)
    {
        // The first ones pay for the change.
        for (var i = 0; i < 3; i++) frame();
        for (var i = 0; i < FramesPerRound; i++)
        {
            var start = Stopwatch.GetTimestamp();
            frame();
            milliseconds.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
    }

    static double Median(List<double> times)
    {
        // Sorts the caller's list in place. Of 400 times it takes index 200, the upper of the two
        // middle ones; an empty list would throw.
        times.Sort();
        return times[times.Count / 2];
    }

    static Texture Glow(int size)
    {
        var pixels = new byte[size * size * 4];
        for (var i = 0; i < size * size; i++)
        {
            // 0 at the middle and 1 at half the size away: in a 32-pixel texture (16, 16) gets
            // alpha 255 and (0, 16) gets 0. The corners lie beyond 1 and are clamped.
            var away = Vector2.Distance(new Vector2(i % size, i / size), new Vector2(size / 2f)) / size * 2;
            pixels.AsSpan(i * 4, 4).Fill(255);
            pixels[i * 4 + 3] = (byte)(Math.Clamp(1 - away, 0, 1) * 255);
        }
        return new Texture(size, size, pixels);
    }

    sealed class Mover : Component
    {
        /// <summary>
        /// Not readonly: Step would then change a copy and the sprite would stand still.
        /// </summary>
        Drift drift = Drift.Random();

        protected override void OnCreated() => Get<SpriteRenderer>()!.Color = drift.Tint;

        protected override void OnUpdate()
        {
            drift.Step(Time.Delta);
            Transform.LocalPosition = new Vector3(drift.Place, 0);
        }
    }
}
