namespace Vantrel.Tests.Visual.Scenes;

/// <summary>The upper camera looks at a volume with a vignette, the lower one doesn't.</summary>
sealed class PostEffects : VisualScene
{
    public override void Build()
    {
        var chart = AddSprite(Samples.Chart().ToSprite(), 0, 0, 5);
        chart.Transform.Position = default;
        for (var i = 0; i < 2; i++)
        {
            var camera = AddFlatCamera();
            camera.Viewport = new Rect(0, 0.5f * i, 1, 0.5f);
            camera.OrthographicSize = 3;
            camera.Owner.Add<PostLayer>().VolumeMask = 1 << i;
        }
        var volume = new SceneObject("Volume") { Layer = 1 }.Add<PostVolume>();
        volume.Profile = new PostProfile
        {
            Effects = [new Vignette { Intensity = 0.6f, Color = new Color(0.4f, 0, 0.1f) }],
        };
    }
}
