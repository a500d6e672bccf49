/*
 * Builds a flat grid mesh once, at the start, for the owner's mesh filter. The screen's aspect at
 * that moment decides the cell counts.
 */
namespace Tessary;

/// <summary>A grid of nearly square cells from −1 to 1, over the whole screen.</summary>
public sealed class DividedQuad : Component
{
    [Authored("cells along the longer side")] int division = 4;

    protected override void OnStart()
    {
        // Rounding up keeps at least one cell on the shorter side: a division of 4 at an aspect of
        // 1.6 gives 4 columns and 3 rows.
        var (columns, rows) = Screen.Aspect >= 1
            ? (division, (int)MathF.Ceiling(division / Screen.Aspect))
            : ((int)MathF.Ceiling(Screen.Aspect * division), division);
        Owner.GetOrAdd<MeshFilter>().Mesh = Build(columns, rows);
    }

    static Mesh Build(int columns, int rows)
    {
        var mesh = new Mesh { Name = nameof(DividedQuad) };
        for (var row = 0; row <= rows; row++)
            for (var column = 0; column <= columns; column++)
            {
                var place = new Vector2((float)column / columns, (float)row / rows);
                mesh.Add(new Vertex(new Vector3(place * 2 - Vector2.One, 0), Color32.White, place));
            }
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
            {
                // A row holds columns + 1 vertices: with 4 columns, row 1 and column 2 give low 7
                // and high 12, the vertex straight above.
                var low = row * (columns + 1) + column;
                var high = low + columns + 1;
                mesh.AddTriangle(low, high, high + 1);
                mesh.AddTriangle(low, high + 1, low + 1);
            }
        mesh.Changed();
        return mesh;
    }
}
