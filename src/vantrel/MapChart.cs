/*
 * Builds a chart of the map under a canvas and returns its root object. Draw lays down the tiles,
 * then grid lines with their numbers, then the areas' boxes, and finally marks for dungeons and
 * facilities. Its local functions share the chart and the scale: Mark, Bar and Write work in units
 * of the map, and Add alone turns these into the canvas's measure.
 */
using System.Numerics;
using Tessary.AreaMap;
using Tessary.Util;
using Vantrel.Assets;
using Vantrel.Platform;
using Vantrel.Rendering;
using Vantrel.UI;

namespace Vantrel.Program;

/// <summary>
/// "--show map": the whole land with the grid in which its layout counts, the areas' boxes, and where things lie.
/// </summary>
static class MapChart
{
    public const string Name = "map";

    const int Columns = 4, Rows = 3;
    /// <summary>In units of the map; a tile is two wide.</summary>
    const float TileSize = 2, Left = -5, Top = 4.5f;
    /// <summary>A unit of the map in those of the layout.</summary>
    const int UnitLength = 100;
    /// <summary>
    /// Line is in the canvas's measure, not the map's; Margin is the share of the canvas that the
    /// chart may fill.
    /// </summary>
    const float Line = 2, Margin = 0.96f;

    static readonly Color ink = new(0.16f, 0.14f, 0.25f), gridColor = new(1, 1, 1, 0.45f);
    static readonly Color[] areaColors = [new(0.9f, 0.25f, 0.3f), new(0.2f, 0.4f, 0.9f), new(0.95f, 0.6f, 0.1f)];

    public static SceneObject Draw(Transform canvas)
    {
        // The tighter side decides, so that the whole land fits undistorted. The land is 8 by 6
        // units: a canvas of 1280 by 720 allows 160 and 120, and 0.96 of the smaller makes 115.2.
        var scale = Margin * Math.Min(((UIRect)canvas).Width / (Columns * TileSize),
            ((UIRect)canvas).Height / (Rows * TileSize));
        var chart = new SceneObject("Chart", canvas.Owner, rect: true);
        // Rows count downwards and columns to the right: tile 00_00 has its middle at -4, 3.5.
        for (var row = 0; row < Rows; row++)
            for (var column = 0; column < Columns; column++)
                Add<RawImage>(Left + (column + 0.5f) * TileSize, Top - (row + 0.5f) * TileSize, TileSize, TileSize)
                    .Texture = Archives.Get($"Tex_am_{row:00}_{column:00}_1", typeof(Texture)) as Texture;
        // From -5 to 3, labelled -500 to 300.
        for (var x = (int)Left; x <= Left + Columns * TileSize; x++)
        {
            Bar(x, Top - Rows * TileSize / 2, 0, Rows * TileSize, gridColor);
            Write($"{x * UnitLength}", x, Top - 0.1f, ink);
        }
        // The lower edge is -1.5, and the cast cuts towards zero, so the lines run from -1 to 4
        // and stay within the land.
        for (var y = (int)(Top - Rows * TileSize); y <= Top; y++)
        {
            Bar(Left + Columns * TileSize / 2, y, Columns * TileSize, 0, gridColor);
            Write($"{y * UnitLength}", Left + 0.2f, y, ink);
        }
        // Without a layout the tiles and the grid are still worth showing.
        if (Archives.Get("AreaMapData_1.json", typeof(TextAsset)) is not TextAsset file) return chart;
        var layout = Json.Read<AreaMapData>(file.Text);
        foreach (var (index, area) in layout.areaInfos.Index())
        {
            var box = area.Box;
            var color = areaColors[index % areaColors.Length];
            var middle = box.Center;
            var size = box.Size;
            // Each pass draws two sides: -1 the lower and the left one, 1 the upper and the right
            // one.
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                Bar(middle.X, middle.Y + side * size.Y / 2, size.X, 0, color);
                Bar(middle.X + side * size.X / 2, middle.Y, 0, size.Y, color);
            }
            // Each further area's label sits 0.2 lower, which keeps labels apart where boxes share
            // an upper edge.
            Write($"{index + 1}. area {area.AreaId}", middle.X, middle.Y + size.Y / 2 - 0.35f - 0.2f * index, color);
        }
        foreach (var dungeon in layout.dungeonInfos) Mark("dungeon", dungeon.DungeonId, dungeon.Position);
        foreach (var facility in layout.facilityInfos) Mark("facility", facility.FacilityId, facility.Position);
        return chart;

        void Mark(string kind, int id, IntVector2 place)
        {
            // The layout counts in finer steps than the map, so its places are scaled before
            // drawing.
            var at = place * AreaMapObjBase.PosScale;
            Bar(at.X, at.Y, 0.06f, 0.06f, ink);
            Write($"{kind} {id}", at.X, at.Y - 0.12f, ink);
        }

        void Bar(float x, float y, float width, float height, Color color) =>
            Add<Image>(x, y, width, height).Color = color;

        void Write(string text, float x, float y, Color color)
        {
            var label = Add<Label>(x, y, TileSize, 0.2f);
            label.Text = text;
            label.Color = color;
            label.FontSize = 0.16f * scale;
            label.Alignment = TextAlignment.MiddleCenter;
            label.Font = Archives.Get("Mplus1-Black", typeof(FontAsset)) as FontAsset;
        }

        T Add<T>(float x, float y, float width, float height) where T : Graphic, new()
        {
            var part = new SceneObject(typeof(T).Name, chart, rect: true);
            var rect = (UIRect)part.Transform;
            // Grid lines and box sides come with a width or height of 0; the minimum gives them
            // their thickness.
            rect.SizeDelta = Vector2.Max(new Vector2(width, height) * scale, new(Line));
            // Moves the origin to the middle of the land: the point -1, 1.5 comes out as 0, 0.
            rect.AnchoredPosition =
                new Vector2(x - Left - Columns * TileSize / 2, y - Top + Rows * TileSize / 2) * scale;
            return part.Add<T>();
        }
    }
}
