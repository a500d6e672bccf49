/*
 * Draws hidden balls into textures and shows those textures as sprites on the screen. Layers keep
 * the two apart: the inner cameras see nothing but HiddenLayer, and the screen camera sees
 * everything else. The inner cameras have the lower depth, so their textures are filled by the
 * time the screen uses them. The effect pictures need no camera, as Build fills them itself with
 * Graphics.Copy.
 */
namespace Vantrel.Tests.Visual.Scenes;

/// <summary>
/// Cameras that draw into textures: soft edges on clear ground, a copy of a finished picture, and the same picture
/// through the full-screen effects.
/// </summary>
sealed class Targets : VisualScene
{
    const int HiddenLayer = 5;

    public override void Build()
    {
        var clear = new RenderTexture(256, 256) { Name = "Clear" };
        var inner = AddInnerCamera(clear);
        inner.ClearColor = Color.Clear;
        AddHidden(-0.5f, Color.Red);
        AddHidden(0.5f, new Color(0.3f, 0.6f, 1, 0.5f));

        var screen = AddFlatCamera();
        screen.Mask = ~(1 << HiddenLayer);
        screen.ClearColor = new Color(0.9f, 0.85f, 0.7f);
        // Must sit on the camera's own object, since Copier looks for its Camera there.
        var copy = inner.Owner.Add<Copier>();
        AddSprite(clear.ToSprite(), -1.8f, 4.5f);
        // The sprite is made while the texture is still empty; Copier fills it after the inner
        // camera has rendered.
        AddSprite(copy.Copy.ToSprite(), 1.8f, 4.5f);

        string[] effects = ["Grayscale", "Negaposi", "Sepia", "Vignette"];
        for (var i = 0; i < effects.Length; i++)
        {
            var picture = new RenderTexture(256, 256, hasDepth: false);
            var material = new Material(Shader.Get("Hidden/Custom/" + effects[i]));
            material.Set(ShaderProperty.Id("_Blend"), 1f);
            Graphics.Copy(Samples.Chart(), picture, material);
            // Two columns at x -1.8 and 1.8, two rows at y 1.2 and -2; i / 2 is a whole-number
            // division, so effects 2 and 3 share the lower row.
            AddSprite(picture.ToSprite(), i % 2 * 3.6f - 1.8f, i / 2 * -3.2f + 1.2f);
        }
        var sampled = new RenderTexture(64, 64) { Samples = 2, HasMips = true };
        // Sees the same two hidden balls as the first inner camera, but keeps the clear colour
        // that AddFlatCamera gave it.
        AddInnerCamera(sampled);
        AddSprite(sampled.ToSprite(), 0, -5.2f, 3);
    }

    /// <summary>Sees only what is hidden from the screen, before the screen is drawn.</summary>
    static Camera AddInnerCamera(RenderTexture target)
    {
        var camera = AddFlatCamera();
        camera.Depth = -1;
        camera.Mask = 1 << HiddenLayer;
        camera.Target = target;
        camera.OrthographicSize = 1.5f;
        return camera;
    }

    static void AddHidden(float x, Color color)
    {
        var ball = AddSprite(Samples.Ball().ToSprite(), x, 0, 1.5f);
        ball.Color = color;
        ball.Owner.Layer = HiddenLayer;
    }

    sealed class Copier : Component
    {
        public readonly RenderTexture Copy = new(128, 128, hasDepth: false);
        protected override void OnAfterRender() => Get<Camera>()!.CopyPicture(Copy);
    }
}
