/*
 * Checks that the text of a mesh file becomes triangles with colours, texture coordinates and
 * bounds, and that a faulty line is reported by its number.
 */
namespace Vantrel.Tests;

public class MeshFileTests
{
    const string Square = """
        # a floor
        v -1 0 -1
        v -1 0 1
        v 1 0 1 1 0 0
        v 1 0 -1
        vt 0 0
        vt 1 1
        f 1/1 2/1 3/2 4/1

        """;

    [Fact]
    public void FacesBecomeTriangles()
    {
        var mesh = MeshFile.Read(Square, "floor.obj");
        // A face of four corners is split as a fan around its first corner; indices in the file
        // count from 1, here from 0.
        Assert.Equal([0, 1, 2, 0, 2, 3], mesh.Indices.ToArray());
        Assert.Equal((new Vector3(1, 0, 1), new Color32(255, 0, 0), Vector2.One),
            (mesh.Vertices[2].Position, mesh.Vertices[2].Color, mesh.Vertices[2].Uv0));
        Assert.Equal(new Bounds(Vector3.Zero, new Vector3(1, 0, 1)), mesh.Bounds);
    }

    /// <summary>
    /// Square has 8 lines and ends with a line break, so the added line is the ninth. The faces
    /// name a missing vertex 5, have too few corners, or name a missing texture coordinate 3.
    /// </summary>
    [Theory]
    [InlineData("f 1 2 5")]
    [InlineData("f 1 2")]
    [InlineData("f 1/3 2/1 3/1")]
    [InlineData("v 1 2")]
    public void MistakesAreToldWithTheirLine(string line) =>
        Assert.Equal(9, Assert.Throws<ContentException>(() => MeshFile.Read(Square + line, "floor.obj")).Line);
}
