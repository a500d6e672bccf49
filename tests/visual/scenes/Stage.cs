/*
 * Builds one small world and shows it through two cameras: a perspective one looking down at the
 * origin, and an orthographic one straight above. Build places the ground, a row of cubes and a
 * row of sprites at staggered depths, so that meshes and sprites have to hide each other
 * correctly. Plane and Cube make the geometry by adding flat quads and then moving their vertices.
 */
namespace Vantrel.Tests.Visual.Scenes;

/// <summary>
/// Solid meshes in perspective with sprites among them, in the upper part of the screen; a map below.
/// </summary>
sealed class Stage : VisualScene
{
    public override void Build()
    {
        var camera = new SceneObject("Stage camera").Add<Camera>();
        camera.Transform.Position = new Vector3(0, 4, -12);
        camera.Transform.LookAt(new Vector3(0, 1, 0));
        camera.Viewport = new Rect(0, 0.4f, 1, 0.6f);
        camera.ClearColor = new Color(0.5f, 0.7f, 0.95f);
        camera.FieldOfView = 40;
        camera.Mask = 1;

        var ground = Samples.Chart();
        // Plane gives texture coordinates from 0 to 4, so the chart must repeat: four times across
        // 20 units, 5 units each.
        ground.Wrap = TextureWrap.Repeat;
        AddMesh(Plane(10), ground, Vector3.Zero);
        // The height of 0.5 stands a unit cube on the ground; z runs through -2, 0, 2 and starts
        // again.
        for (var i = 0; i < 6; i++) AddMesh(Cube(), Texture.White, new Vector3(i * 2 - 5, 0.5f, i % 3 * 2 - 2));
        for (var i = 0; i < 5; i++)
        {
            var figure = AddSprite(Samples.Ball().ToSprite(), i * 2 - 4, 0.7f);
            figure.Transform.Position += new Vector3(0, 0, i - 1.2f);
            figure.Color = new Color(1, 0.6f, 0.4f);
        }

        var map = new SceneObject("Map camera").Add<Camera>();
        map.Transform.Position = new Vector3(0, 20, 0);
        map.Transform.LocalAngles = new Vector3(90, 0, 0);
        map.Orthographic = true;
        map.OrthographicSize = 6;
        // Ends at 0.02 + 0.36 = 0.38 of the height, just under the main view, which starts at 0.4.
        map.Viewport = new Rect(0.1f, 0.02f, 0.8f, 0.36f);
        map.ClearColor = Color.Gray;
    }

    static void AddMesh(Mesh mesh, Texture texture, Vector3 place)
    {
        var thing = new SceneObject("Mesh");
        thing.Transform.Position = place;
        thing.Add<MeshFilter>().Mesh = mesh;
        thing.Add<MeshRenderer>().SharedMaterial = new Material(Shader.Get("Stage/Solid")) { MainTexture = texture };
    }

    static Mesh Plane(float half)
    {
        var mesh = new Mesh();
        mesh.AddQuad(new Rect(-half, -half, half * 2, half * 2), new Rect(0, 0, 4, 4), Color32.White);
        // The quad is made upright in x and y; moving y into z lays it flat. The loop needs ref,
        // or the change would be lost in a copy.
        foreach (ref var vertex in mesh.Vertices)
            vertex.Position = new Vector3(vertex.Position.X, 0, vertex.Position.Y);
        return mesh;
    }

    /// <summary>Six sides in six colours.</summary>
    static Mesh Cube()
    {
        var mesh = new Mesh();
        Color32[] colors = [Color.Red, Color.Green, Color.Blue, Color.Yellow, new Color(1, 0, 1), new Color(0, 1, 1)];
        for (var side = 0; side < 6; side++)
        {
            // Sides 0 to 3 go round the upright axis in quarter turns; 4 and 5 give 720 - 810 =
            // -90 and 900 - 810 = 90, the two remaining faces.
            var turn = side < 4
                ? Angles.ToRotation(new Vector3(0, side * 90, 0))
                : Angles.ToRotation(new Vector3(side * 180 - 810, 0, 0));
            // Taken before the quad is added, so that the loop below turns this side's vertices
            // and leaves the finished sides alone.
            var first = mesh.VertexCount;
            mesh.AddQuad(new Rect(-0.5f, -0.5f, 1, 1), Rect.Unit, colors[side]);
            // Pushed half a unit out from the centre first, then turned about it; the other way
            // round, all sides would move along the same axis.
            foreach (ref var vertex in mesh.Vertices[first..])
                vertex.Position = Vector3.Transform(vertex.Position - new Vector3(0, 0, 0.5f), turn);
        }
        return mesh;
    }
}
