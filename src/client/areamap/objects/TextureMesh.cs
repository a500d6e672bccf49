namespace Tessary.AreaMap;

/// <summary>A thing on the map that is one quad, made of three cells of an atlas: colour, alpha and mask.</summary>
public class TextureMesh : Component
{
    /// <summary>Cells are named by column and row, from the top left.</summary>
    [AuthoredRecord]
    public sealed class BlockData
    {
        public Vector2 BlockSizeInPixel = new(40, 30);

        /// <summary>Left out on each side.</summary>
        public Vector2 BlockMargin = new(2, 2);

        /// <summary>In the quad's own sizes; y goes down.</summary>
        public Vector2 CenterOffset;

        public Vector2 ColorBlock, AlphaBlock = new(1, 0), MaskBlock = new(2, 0);

        /// <param name="atlas">Its size in pixels.</param>
        public void Build(Mesh mesh, Vector2 atlas, float width)
        {
            var inner = BlockSizeInPixel - 2 * BlockMargin;
            mesh.Clear();
            foreach (var corner in (ReadOnlySpan<Vector2>)[new(0, 0), new(0, 1), new(1, 0), new(1, 1)])
            {
                var place = (corner + CenterOffset - new Vector2(0.5f)) * new Vector2(1, -inner.Y / inner.X) * width;
                var within = BlockMargin + corner * inner;
                mesh.Add(new Vertex(new Vector3(place, 0), Color.White, Uv(ColorBlock, within))
                {
                    Uv1 = Uv(AlphaBlock, within),
                    Uv2 = Uv(MaskBlock, within),
                });
            }
            mesh.AddTriangle(0, 1, 2);
            mesh.AddTriangle(2, 1, 3);
            mesh.Changed();

            Vector2 Uv(Vector2 cell, Vector2 within)
            {
                var share = (cell * BlockSizeInPixel + within) / atlas;
                return share with { Y = 1 - share.Y };
            }
        }
    }

    protected const int NoBlock = -1;

    [Authored] protected BlockData[] blockData = [];
    [Authored("texels of the atlas to a pixel")] float density = 1;

    protected int useBlockIndex = NoBlock;
    Mesh? mesh;

    public new int Id { get; protected set; }

    /// <summary>Taps reach it.</summary>
    public bool Interactable { get; protected set; }

    protected virtual float Width => 1;

    public virtual void ApplyShape()
    {
        if (useBlockIndex == NoBlock || Get<MeshRenderer>()!.SharedMaterial is not { Exists: true } material) return;
        if (material.MainTexture is not { Exists: true } atlas) return;
        if (mesh == null) mesh = Get<MeshFilter>()!.Mesh = new Mesh();
        blockData[useBlockIndex].Build(mesh, new Vector2(atlas.Width, atlas.Height) / density, Width);
    }

    protected override void OnDestroyed() => Destroy(mesh);
}
