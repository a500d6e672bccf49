/*
 * Draws scenes through the shared Studio and compares small thumbnails of them with stored
 * references, which evens out slight differences between drivers. The scenes are found by
 * reflection, so a new VisualScene class is tested without being listed. A further test checks
 * what a shader that doesn't compile logs and draws. Both tests are skipped when the Studio
 * reports an obstacle.
 */
using System.Runtime.CompilerServices;

namespace Vantrel.Tests.Visual;

/// <summary>
/// Draws every scene where there is a display ("xvfb-run" gives one). The pictures land in out/visual; with
/// VANTREL_ACCEPT=1 they also become the references.
/// </summary>
public class PictureTests(Studio studio) : IClassFixture<Studio>
{
    /// <summary>Drivers differ in edges and filtering; another picture differs by far more.</summary>
    const double Tolerance = 3;

    /// <summary>
    /// Nested classes are left out, which keeps BrokenShader from being tested as an ordinary
    /// scene. Names are passed rather than types, and Type.GetType finds a bare full name only in
    /// this assembly or the core library.
    /// </summary>
    public static TheoryData<string> Scenes => new(typeof(VisualScene).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(VisualScene)) && !type.IsNested)
        .Select(static type => type.FullName!).Order());

    [Theory, MemberData(nameof(Scenes))]
    public void LooksAsExpected(string type)
    {
        if (studio.Obstacle is { } obstacle) Assert.Skip(obstacle);
        var scene = (VisualScene)Activator.CreateInstance(Type.GetType(type)!)!;
        var log = new List<string>();
        var picture = studio.Shoot(scene, log);
        Assert.Empty(log);

        var output = Directory.CreateDirectory(Path.Combine(Folder(), "../../out/visual")).FullName;
        // Written before the comparison, so a scene that fails it still leaves its picture to look
        // at. One that logs anything has already failed above.
        Png.Write(Path.Combine(output, scene.Name + ".png"), Screen.Width, Screen.Height, picture);
        var seen = Thumbnail.Of(picture, Screen.Width, Screen.Height);
        Assert.False(seen.IsBlank, "The picture is blank.");
        var reference = Path.Combine(Folder(), "references", scene.Name + ".png");
        // Comes after the blank check, so a blank picture can't become a reference. The comparison
        // below then reads the file just written.
        if (Environment.GetEnvironmentVariable("VANTREL_ACCEPT") == "1") seen.Write(reference);
        Assert.True(File.Exists(reference), $"{reference} is missing: look at the picture, then accept it.");
        Assert.InRange(seen.DistanceTo(Thumbnail.Read(reference)), 0, Tolerance);
    }

    [Fact]
    public void BrokenShadersAreToldWithTheirPlaceAndDrawnPlain()
    {
        if (studio.Obstacle is { } obstacle) Assert.Skip(obstacle);
        var log = new List<string>();
        var picture = studio.Shoot(new BrokenShader(), log);
        // The misspelt call stands in the shader's fourth line, and the log must hold exactly one
        // entry.
        Assert.StartsWith("broken.glsl(4): ", Assert.Single(log));
        // Four bytes a pixel, row by row: in a picture of 4 by 4 the middle would start at (2 * 4
        // + 2) * 4 = 40.
        var middle = (Screen.ReferenceHeight / 2 * Screen.ReferenceWidth + Screen.ReferenceWidth / 2) * 4;
        Assert.Equal([255, 0, 0, 255], picture[middle..(middle + 4)]);
    }

    /// <summary>
    /// The compiler fills in the path of this source file, so the references are read and written
    /// beside the source, not beside the binaries.
    /// </summary>
    static string Folder([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;

    sealed class BrokenShader : VisualScene
    {
        public override void Build()
        {
            AddFlatCamera();
            var sprite = AddSprite(new Sprite(Texture.White, Rect.Unit), 0, 0, 200);
            sprite.Color = Color.Red;
            sprite.SharedMaterial = new Material(new Shader("Broken", """
                uniform sampler2D _MainTex;
                vec4 shade()
                {
                    return textur(_MainTex, uv0);
                }
                """, "broken.glsl"));
        }
    }
}
