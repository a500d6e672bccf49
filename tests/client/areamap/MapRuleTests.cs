/*
 * Checks rules of the area map that can be called directly, with no application started: filling
 * sources, dots along paths, scrolling limits, layout records, bounding boxes, meshes and texture
 * names. The tests share no state; those on layouts start from the records that
 * AreaMapData.CreateDefault puts in.
 */
using Tessary.AreaMap;
using Tessary.Scene;

namespace Vantrel.Tests;

public sealed class MapRuleTests : EngineTest
{
    /// <summary>
    /// Each whole period adds 100: one hour gives 100 of 500, five hours fill it. Two billion
    /// periods of 100 would overflow an int and must still count as full; without capacity or
    /// period, or before the start, the source is empty.
    /// </summary>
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

    /// <summary>
    /// These rows fit dots 0.15 apart with at least 0.3 free at either end. For 0.95 that leaves
    /// 0.35, room for two gaps, so three dots lie around the middle, 0.475.
    /// </summary>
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
        // The anchor lies halfway, and Width 25 means a quarter of the length 2 to the side: 0.5.
        Assert.Equal(0.5f, dots.Max(dot => dot.Z), 0.02f);
        Assert.All(dots.Zip(dots.Skip(1), Vector3.Distance), gap => Assert.Equal(0.15f, gap, 0.003f));
    }

    /// <summary>
    /// Near the limit the position is held back, 2 becoming 1.585, and far outside it ends at the
    /// limit, even with a border of 0 or one wider than the range.
    /// </summary>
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
        // The order is the layout's own, not that of the given list; soul spots, for which no list
        // is given, all go.
        Assert.Equal([901, 903], layout.dungeonInfos.Select(info => info.DungeonId));
        Assert.Empty(layout.soulSpotInfos);
    }

    [Fact]
    public void ACopyOfADungeonIsEditedApartFromIt()
    {
        var layout = new AreaMapData();
        var copy = new DungeonInfo();
        layout.CreateDefault();
        var first = layout.dungeonInfos[0];
        copy.CopyFrom(first);
        copy.Connections[0].Anchors[0].Width = 0;
        copy.InsertConnectionInfo(0, ConnectionInfo.GetDefaultConnection(7));
        copy.InsertConnectionInfo(2, ConnectionInfo.GetDefaultConnection(8));
        Assert.Equal([(7, -35), (901, 0), (8, -35)], copy.Connections.Select(way => (way.Dest, way.Anchors[0].Width)));
        // Three removals empty the list; the fourth must do nothing.
        foreach (var index in (int[])[1, 0, 0, 0]) copy.RemoveConnectionInfo(index);
        Assert.Empty(copy.Connections);
        // Still 37 after the copy's width was set to 0, so the copy has anchors of its own.
        Assert.Equal(37, Assert.Single(first.Connections).Anchors[0].Width);
        // 32773 is 2 × 16384 + 5, which unpacks to (5, 2).
        Assert.Equal(new IntVector2(6, 3), new IntVector2 { IntIndex = 32773 } + new IntVector2(1, 1));
    }

    [Fact]
    public void ACopyOfAnyRecordHasAllItsFields()
    {
        var layout = new AreaMapData();
        layout.CreateDefault();
        foreach (var list in typeof(AreaMapData).GetFields())
        {
            var record = ((System.Collections.IList)list.GetValue(layout)!)[0]!;
            // The metadata token differs from field to field, so an int field that CopyFrom leaves
            // out or mixes up shows in the comparison. New fields are compared without a change
            // here, but each list needs a default record.
            foreach (var field in record.GetType().GetFields().Where(field => field.FieldType == typeof(int)))
                field.SetValue(record, field.MetadataToken);
            var copy = Activator.CreateInstance(record.GetType());
            record.GetType().GetMethod("CopyFrom")!.Invoke(copy, [record]);
            Assert.All(record.GetType().GetFields(),
                field => Assert.Equivalent(field.GetValue(record), field.GetValue(copy)));
        }
    }

    /// <summary>
    /// At x = 2 the boxes share only the face at 1, which counts as meeting but not as containing.
    /// </summary>
    [Theory]
    [InlineData(0, 0.5f, true, true)]
    [InlineData(0, 1, true, true)]
    [InlineData(2, 1, false, true)]
    [InlineData(2.5f, 1, false, false)]
    public void BoxesThatTouchMeet(float x, float radius, bool contains, bool meets)
    {
        var unit = AABB.FromCR(default, 1);
        var other = AABB.FromCR(new(x, 0, 0), radius);
        Assert.Equal((contains, meets), (unit.Contain(other), unit.ContainOrIntersect(other)));
        var both = AABB.Merge(unit, other);
        Assert.Equal((contains, Math.Max(x + radius, 1) + 1), (both == unit, both.Lengths().X));
        // With equal centres the second candidate is chosen; otherwise unit itself is the nearer
        // one.
        Assert.Equal(x > 0 ? 0 : 1, AABB.Select(unit, unit, other));
    }

    [Fact]
    public void APathMayBeOneMesh()
    {
        var root = new SceneObject("root").Transform;
        root.LocalScale = new(0.5f);
        var sprite = new Sprite(Texture.White, new Rect(0, 0, 100, 100));
        var mesh = AreaMapIcon.BuildSprites(Vector3.UnitX, [new(1, 0, 0), new(3, 0, 0)], sprite, root);
        Assert.Equal((8, 4, 7), (mesh.VertexCount, mesh.Indices[6..].ToArray().Min(), mesh.Indices.ToArray().Max()));
        // Points are taken relative to x = 1 and divided by the scale 0.5, so the sprites centre
        // on 0 and 4 and reach 0.15 to either side.
        Assert.Equal(-0.15f, mesh.Bounds.Min.X, 0.001f);
        Assert.Equal(4.15f, mesh.Bounds.Max.X, 0.001f);
    }

    [Fact]
    public void AQuadTakesThreeCellsOfItsAtlas()
    {
        var mesh = new Mesh();
        new TextureMesh.BlockData { ColorBlock = new(0, 1) }.Build(mesh, new Vector2(256), width: 1);
        var topLeft = mesh.Vertices[0];
        Assert.Equal((-0.5f, 0.3611f), (topLeft.Position.X, MathF.Round(topLeft.Position.Y, 4)));
        // In texels of a 256 wide atlas the three U values are 2, 42 and 82: cells 40 apart.
        Assert.Equal((new Vector2(0.0078125f, 0.875f), 0.1640625f, 0.3203125f),
            (topLeft.Uv0, topLeft.Uv1.X, topLeft.Uv2.X));
    }

    /// <summary>
    /// Four digits after a name and an underscore are split into two pairs; a missing name, too few
    /// digits or letters give null.
    /// </summary>
    [Theory]
    [InlineData("tile_0512", "Tex_am_05_12")]
    [InlineData("_0512", null)]
    [InlineData("tile_05", null)]
    [InlineData("tile_north", null)]
    public void TilesNameTheirTextures(string tile, string? texture) =>
        Assert.Equal(texture, AreaMapBg.TextureNameOf(tile));
}
