/*
 * Checks the meshes of two custom images, a bar cut at its fill amount and a glow larger than its
 * sprite. Both use a sprite that takes 50 to 150 across and 20 to 60 upwards of a texture of 200
 * by 100. A mesh is read only after RebuildNow.
 */
namespace Vantrel.Tests;

public class GraphicsTests : ScreenTest
{
    static readonly Texture sheet = new(200, 100);

    /// <summary>Borders of 10 and 20 pixels.</summary>
    static Sprite MakeSprite(Vector4 border) => new(sheet, new Rect(50, 20, 100, 40)) { Border = border };

    /// <summary>
    /// The pairs are place on the bar and pixel in the texture. At 0.02 the bar is 4 wide and shows
    /// 4 of the left border's 10 pixels; at 0.95 it is 190 wide and shows 10 of the right border's
    /// 20.
    /// </summary>
    [Theory]
    [InlineData(0f, "")]
    [InlineData(0.02f, "0:50 4:54")]
    [InlineData(0.5f, "0:50 10:60 100:130")]
    [InlineData(0.95f, "0:50 10:60 180:130 190:140")]
    [InlineData(1f, "0:50 10:60 180:130 200:150")]
    public void BarsAreCutNeverSqueezed(float amount, string edges)
    {
        var bar = Put<UISliceBar>("bar", Canvas.Owner, width: 200);
        bar.Fill(("sourceImage", MakeSprite(new Vector4(10, 0, 20, 0))));
        bar.fillAmount = amount;
        bar.RebuildNow();
        var found = new List<string>();
        // Two vertices share an edge, so one of them is enough; adding 100 counts from the left
        // end of the centred bar.
        for (var i = 0; i < bar.Mesh.VertexCount; i += 2)
            found.Add($"{bar.Mesh.Vertices[i].Position.X + 100:0}:{bar.Mesh.Vertices[i].Uv0.X * sheet.Width:0}");
        Assert.Equal(edges, string.Join(' ', found));
    }

    [Fact]
    public void GlowsReachBeyondTheirSprite()
    {
        var material = new Material(Shader.Plain);
        var glow = Put<UIGlowImage>("glow", Canvas.Owner).Fill(("refMaterial", material));
        glow.Transform.LocalScale = new Vector3(1.2f);
        glow.SetSprite(MakeSprite(Vector4.Zero));
        glow.RebuildNow();
        // Scaled by 1.2 about its middle at 100, the sprite's 100 pixels become 120, from 40 to
        // 160. _ClipUV keeps the true edges.
        Assert.Equal((40f / 200, 160f / 200), (glow.Mesh.Vertices[0].Uv0.X, glow.Mesh.Vertices[2].Uv0.X));
        Assert.NotSame(material, glow.Material);
        Assert.Equal(new Vector4(0.25f, 0.2f, 0.75f, 0.6f), glow.Material!.GetVector(ShaderProperty.Id("_ClipUV")));

        glow.Fill(("imageType", UIGlowImage.ImageType.Sliced));
        glow.RebuildNow();
        Assert.Equal(4, glow.Mesh.VertexCount);
        glow.SetSprite(MakeSprite(new Vector4(10)));
        glow.RebuildNow();
        // Four by four vertices make nine pieces of six indices.
        Assert.Equal((16, 54), (glow.Mesh.VertexCount, glow.Mesh.IndexCount));
        // On the screen the border is as wide as in the texture, and its surroundings come on top.
        Assert.Equal(20, (glow.Mesh.Vertices[1].Position.X - glow.Mesh.Vertices[0].Position.X) * 1.2f, 3);
    }
}
