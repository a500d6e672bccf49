using System.Numerics;
using Tessary.AreaMap;
using Tessary.Master;
using Tessary.Scene;
using Vantrel.Rendering;

namespace Vantrel.Tests;

public sealed class MapRuleTests : EngineTest
{
    [Theory]
    [InlineData(3599, 3600, 500, FillingEntity.State.Empty)]
    [InlineData(3600, 3600, 500, FillingEntity.State.Charging)]
    [InlineData(18000, 3600, 500, FillingEntity.State.Full)]
    [InlineData(2000000000, 1, 500, FillingEntity.State.Full)]
    [InlineData(18000, 3600, 0, FillingEntity.State.Empty)]
    [InlineData(18000, 0, 500, FillingEntity.State.Empty)]
    [InlineData(-7200, 3600, 500, FillingEntity.State.Empty)]
    public void ASourceFillsByWholePeriods(int seconds, int period, int capacity, FillingEntity.State state) =>
        Assert.Equal(state, new FillingEntity.Filling(DateTime.UnixEpoch, 100, period, capacity)
            .StateAt(DateTime.UnixEpoch.AddSeconds(seconds)));

    [Theory]
    [InlineData(0, new float[0])]
    [InlineData(0.5f, new float[0])]
    [InlineData(0.6f, new[] { 0.3f })]
    [InlineData(0.95f, new[] { 0.325f, 0.475f, 0.625f })]
    public void DotsAreCentredOnAStraightPath(float length, float[] places) => Assert.Equal(places,
        AreaMapIcon.MakeConnectionPoints(default, new Vector3(length, 0, 0), []).Select(dot => MathF.Round(dot.X, 3)));

    [Fact]
    public void APathBendsThroughItsAnchor()
    {
        var dots = AreaMapIcon.MakeConnectionPoints(default, new Vector3(2, 0, 0), [new() { Point = 50, Width = 25 }]);
        Assert.Equal(0.5f, dots.Max(dot => dot.Z), 0.02f);
        Assert.All(dots.Zip(dots.Skip(1), Vector3.Distance), gap => Assert.Equal(0.15f, gap, 0.003f));
    }

    [Theory]
    [InlineData(0.5f, 1, 0.5f)]
    [InlineData(2, 1, 1.585f)]
    [InlineData(-9, 1, -2)]
    [InlineData(9, 0, 2)]
    [InlineData(9, 5, 2)]
    public void TheShownPositionStaysInItsRange(float position, float border, float shown) =>
        Assert.Equal(shown, AreaMapScrollRect.ClipPos(position, -2, 2, border, margin: 1), 0.001f);

    [Fact]
    public void LockedThingsLeaveTheLayoutWhereverTheyStand()
    {
        var layout = new AreaMapData();
        layout.CreateDefault();
        layout.Separation(new()
        {
            validityDungeonMst = [new DungeonMst { DUNGEON_ID = 903 }, new() { DUNGEON_ID = 901 }],
        });
        Assert.Equal([901, 903], layout.dungeonInfos.Select(info => info.DungeonId));
        Assert.Empty(layout.soulSpotInfos);
    }

    [Fact]
    public void AQuadTakesThreeCellsOfItsAtlas()
    {
        var mesh = new Mesh();
        new TextureMesh.BlockData { ColorBlock = new(0, 1) }.Build(mesh, new Vector2(256), width: 1);
        var topLeft = mesh.Vertices[0];
        Assert.Equal((-0.5f, 0.3611f), (topLeft.Position.X, MathF.Round(topLeft.Position.Y, 4)));
        Assert.Equal((new Vector2(0.0078125f, 0.875f), 0.1640625f, 0.3203125f),
            (topLeft.Uv0, topLeft.Uv1.X, topLeft.Uv2.X));
    }

    [Theory]
    [InlineData("tile_0512", "Tex_am_05_12")]
    [InlineData("_0512", null)]
    [InlineData("tile_05", null)]
    [InlineData("tile_north", null)]
    public void TilesNameTheirTextures(string tile, string? texture) =>
        Assert.Equal(texture, AreaMapBg.TextureNameOf(tile));
}
