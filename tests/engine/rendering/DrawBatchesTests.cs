/*
 * Checks how a list of draw items becomes draw calls. Add appends items that differ only in what a
 * test passes, Build turns the list into batches, and small meshes end up together in the shared
 * Flat mesh, already moved and tinted. The order of the list is kept, so only neighbours can
 * merge.
 */
namespace Vantrel.Tests;

public class DrawBatchesTests : EngineTest
{
    readonly DrawList list = new();
    readonly DrawBatches batches = new();
    readonly Material material = new(Shader.Plain);

    static Mesh Quad(int count = 1)
    {
        var mesh = new Mesh();
        for (var i = 0; i < count; i++) mesh.AddQuad(new Rect(i, 0, 1, 1), Rect.Unit, Color32.White);
        return mesh;
    }

    void Add(Mesh mesh, Texture? texture = null, ClipArea? clip = null, MaterialProperties? overrides = null) =>
        list.Add(new DrawItem
        {
            Mesh = mesh,
            World = Matrix4x4.CreateTranslation(10, 0, 0),
            Material = material,
            Texture = texture,
            Clip = clip,
            Overrides = overrides,
            Tint = new Color32(255, 128, 0),
        });

    [Fact]
    public void NeighboursThatLookAlikeShareADrawCall()
    {
        var clip = new ClipArea();
        Add(Quad());
        Add(Quad());
        Add(Quad(), Texture.Black);
        Add(Quad(), Texture.Black, clip);
        Add(Quad(), Texture.Black, clip, new MaterialProperties());
        // This looks like the first two items, but others lie between them, so it gets a batch of
        // its own.
        Add(Quad());
        batches.Build(list);
        Assert.Equal([12, 6, 6, 6, 6], Enumerable.Range(0, batches.Count).Select(i => batches[i].IndexCount));

        var merged = batches.Flat;
        Assert.Equal(36, merged.IndexCount);
        // Indices are shifted by the vertices already there: the second quad starts at vertex 4.
        Assert.Equal(4, merged.Indices[6]);
        // Vertex 6 is the second quad's corner (1, 1), moved by 10 along X, with the tint in its
        // colour.
        Assert.Equal(new FlatVertex(new Vector3(11, 1, 0), new Color32(255, 128, 0), Vector2.One), merged.Vertices[6]);
    }

    [Fact]
    public void LargeMeshesStayOnTheCard()
    {
        var large = Quad(300);
        Add(Quad());
        Add(large);
        Add(Quad());
        batches.Build(list);
        Assert.Equal(3, batches.Count);
        Assert.Same(large, batches[1].Mesh);
        Assert.Equal(Matrix4x4.CreateTranslation(10, 0, 0), batches[1].World);
        // The large mesh adds nothing to Flat, so the third batch follows directly on the 6
        // indices of the first.
        Assert.Equal(6, batches[2].FirstIndex);
        Assert.Equal(8, batches.Flat.Vertices.Length);
    }
}
