/*
 * Sets up an orthographic camera and 120 sprites that share one glow texture, drawn here in
 * memory. Show only builds the objects; afterwards each spark's Drift component picks its own
 * place, size and speed once, then moves itself upwards with every update.
 */
using System.Numerics;
using Vantrel.Rendering;

namespace Vantrel.Program;

/// <summary>A quiet picture for as long as no game is there to show.</summary>
static class Opening
{
    public static void Show()
    {
        var camera = new SceneObject("Camera") { Tag = "MainCamera" }.Add<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -10);
        camera.Orthographic = true;
        camera.ClearColor = new Color(0.05f, 0.07f, 0.16f);
        var spark = new Sprite(Glow(32), new Rect(0, 0, 32, 32));
        for (var i = 0; i < 120; i++)
        {
            var renderer = new SceneObject("Spark").Add<SpriteRenderer>();
            renderer.Sprite = spark;
            renderer.Color = Color.Lerp(new Color(0.4f, 0.6f, 1, 0.7f), new Color(1, 0.85f, 0.5f, 0.9f), Rng.Range(0f, 1f));
            renderer.Owner.Add<Drift>();
        }
    }

    static Texture Glow(int size)
    {
        var pixels = new byte[size * size * 4];
        for (var i = 0; i < size * size; i++)
        {
            // The pixel's centre is mapped to -1..1 on both axes: with size 32, column 0 gives 0.5
            // / 32 * 2 - 1, about -0.97.
            var away = new Vector2(i % size + 0.5f, i / size + 0.5f) / size * 2 - Vector2.One;
            // Corners lie farther than 1 from the middle. Without Max their negative light would
            // be squared and shine again.
            var light = MathF.Max(0, 1 - away.Length());
            pixels.AsSpan(i * 4, 4).Fill(255);
            pixels[i * 4 + 3] = (byte)(light * light * 255);
        }
        return new Texture(size, size, pixels);
    }

    sealed class Drift : Component
    {
        Vector3 speed;

        protected override void OnCreated()
        {
            Transform.Position = new Vector3(Rng.Range(-3f, 3f), Rng.Range(-5.5f, 5.5f), 0);
            Transform.LocalScale = new Vector3(Rng.Range(0.5f, 2.5f));
            speed = new Vector3(Rng.Range(-0.1f, 0.1f), Rng.Range(0.1f, 0.5f), 0);
        }

        protected override void OnUpdate()
        {
            var place = Transform.Position + speed * Time.Delta;
            // Taking off the whole height keeps the overshoot: 5.52 becomes -5.48. Speeds only
            // point upwards, so no check is needed below.
            if (place.Y > 5.5f) place.Y -= 11;
            Transform.Position = place;
        }
    }
}
