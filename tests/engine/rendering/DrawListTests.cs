/*
 * Checks which renderers a camera draws, in what order and with which material. Put creates
 * sprites whose mesh carries the name it was given, and Drawn fills the list anew and reads those
 * names back in drawing order. Each call of Drawn therefore shows the scene as it stands at that
 * moment.
 */
namespace Vantrel.Tests;

public class DrawListTests : EngineTest
{
    readonly Camera camera = new SceneObject("camera").Add<Camera>();
    readonly DrawList list = new();

    static SpriteRenderer Put(string name, float z, string layer = "", int order = 0, SceneObject? parent = null)
    {
        var renderer = new SceneObject(name, parent).Add<SpriteRenderer>();
        renderer.Sprite = new Sprite(Texture.White, Rect.Unit) { Name = name };
        renderer.Transform.Position = new Vector3(0, 0, z);
        if (layer.Length > 0) renderer.SortingLayerName = layer;
        renderer.SortingOrder = order;
        return renderer;
    }

    string[] Drawn()
    {
        list.Fill(camera);
        return Enumerable.Range(0, list.Count).Select(i => list[i].Mesh.Name).ToArray();
    }

    /// <summary>
    /// The layer decides first, then the order within it, then the distance with the farthest
    /// first. Equal sprites keep the order in which they were made, as the twins show. A sprite
    /// without a layer name comes before the defined layers, and "background" stays behind "low"
    /// despite its order of 99.
    /// </summary>
    [Fact]
    public void LayerThenOrderThenDistance()
    {
        SortingLayers.Define("Background", "Battle", "Cover");
        Put("cover", 50, "Cover", -5);
        Put("near", 1, "Battle");
        Put("twin 1", 3, "Battle");
        Put("twin 2", 3, "Battle");
        Put("far", 9, "Battle");
        Put("low", 0, "Battle", -1);
        Put("background", 1, "Background", 99);
        Put("default", -3);
        Assert.Equal(["default", "background", "low", "far", "twin 1", "twin 2", "near", "cover"], Drawn());
    }

    [Fact]
    public void MasksAndSwitchesFilter()
    {
        Put("seen", 1).Owner.Layer = 3;
        Put("masked", 1).Owner.Layer = 4;
        Put("off", 1).Enabled = false;
        Put("clear", 1).Color = Color.Clear;
        // The mask has one bit per layer, so this lets only layer 3 through.
        camera.Mask = 1 << 3;
        Assert.Equal(["seen"], Drawn());
    }

    [Fact]
    public void GroupsStayTogether()
    {
        var figure = new SceneObject("figure");
        figure.Transform.Position = new Vector3(0, 0, 5);
        Put("head", 4, order: 8, parent: figure);
        Put("body", 8, order: 2, parent: figure);
        Put("before", 6);
        Put("behind", 4.5f);
        Assert.Equal(["before", "behind", "body", "head"], Drawn());
        var group = figure.Add<SortingGroup>();
        // The group is sorted as one thing with order 0 at the figure's z of 5, between 6 and 4.5.
        // The orders 2 and 8 now count only inside it.
        Assert.Equal(["before", "body", "head", "behind"], Drawn());
        group.Enabled = false;
        Assert.Equal(["before", "behind", "body", "head"], Drawn());
    }

    [Fact]
    public void OwnMaterialLeavesTheSharedOneAlone()
    {
        var shared = new Material(Shader.Plain) { Color = Color.Red };
        var renderer = Put("a", 1);
        renderer.SharedMaterial = shared;
        // Reading Material gives the renderer its own copy, so the change doesn't reach the shared
        // one.
        renderer.Material.Color = Color.Blue;
        Assert.Equal(Color.Red, shared.Color);
        list.Fill(camera);
        Assert.Equal(Color.Blue, list[0].Material.Color);

        var block = new MaterialProperties();
        block.Set(ShaderProperty.Id("_Color"), new Vector4(1));
        renderer.SetProperties(block);
        // SetProperties took over the values, so emptying the block afterwards must not change
        // what is drawn.
        block.Clear();
        list.Fill(camera);
        Assert.Equal(new Vector4(1), list[0].Overrides!.GetVector(ShaderProperty.Id("_Color")));
    }
}
