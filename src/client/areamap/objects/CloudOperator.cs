namespace Tessary.AreaMap;

/// <summary>
/// The clouds over what the player hasn't reached: a grid of cells in blocks. Only the cells in view have a cloud
/// object, which goes back to a pool when they leave it.
/// </summary>
public sealed class CloudOperator : Component
{
    public enum DispTypes
    {
        On = 0,
        Off = 1,

        /// <summary>The cells in place of their clouds, for whoever lays out regions.</summary>
        Hex = 2,
    }

    /// <summary>Of the cells in no region: they stay clouded.</summary>
    public const int NoRegion = 999;

    const int BlockCells = 7;
    static readonly Vector3 CloudSize = new(0.7f, 0.1f, 0.7f);

    sealed class Entry(int cloudId, IntVector2 index)
    {
        public readonly int cloudId = cloudId;
        public readonly IntVector2 index = index;

        /// <summary>A cloud is larger than its cell.</summary>
        public readonly Bounds bounds = new(AreaMapCloudConst.GetPositionToIndex(index), CloudSize);

        public CloudEntity? entity;
    }

    sealed class Block(List<Entry> entries)
    {
        public readonly List<Entry> entries = entries;
        public readonly Bounds bounds = entries.Select(static e => e.bounds).Aggregate(static (a, b) => a.Include(b));
        public bool visible;
    }

    [Authored("templates")] CloudEntity[] entity = [];

    readonly Stack<CloudEntity> releaseEntity = [];
    Block[] blocks = [];

    public DispTypes DispType { get; private set; }

    /// <summary>No cell has a cloud, from the next culling on.</summary>
    public bool IsAllCloudDisable { get; set; }

    public void ChangeDisp(DispTypes type)
    {
        DispType = type;
        Owner.Active = type != DispTypes.Off;
        foreach (var entry in blocks.SelectMany(static block => block.entries))
            entry.entity.IfExists?.ShowHex(type == DispTypes.Hex);
    }

    /// <param name="clouded">Those of the regions that still have their clouds.</param>
    public void CreateCloud(List<CloudInfo> regions, List<CloudInfo> clouded)
    {
        var hideCreateHashSet = regions.SelectMany(static region => region.Clouds).Select(static cell => cell.IntIndex)
            .ToHashSet();
        var entries = AreaMapCloudConst.Cells.Where(cell => !hideCreateHashSet.Contains(cell.IntIndex))
            .Select(static cell => new Entry(NoRegion, cell))
            .Concat(clouded.SelectMany(static region => region.Clouds,
                static (region, cell) => new Entry(region.CloudId, cell)));
        blocks = [.. entries.GroupBy(static entry => (BlockOf(entry.index.x), BlockOf(entry.index.y)))
            .Select(static block => new Block([.. block]))];

        static int BlockOf(int cell) => (cell + AreaMapCloudConst.Side / 2) / BlockCells;
    }

    /// <summary>Cells of the region that have clouds, seen or not.</summary>
    public int CountCells(int cloudId) => blocks.Sum(block => block.entries.Count(entry => entry.cloudId == cloudId));

    public void FrustumCulling(in Frustum planes)
    {
        foreach (var block in blocks)
        {
            var visible = !IsAllCloudDisable && planes.Sees(block.bounds);
            if (visible || block.visible) ActivateBlock(block, planes, visible);
        }
    }

    /// <summary>Lifts a region for good; what is seen of it fades.</summary>
    public void ShowVanish(int cloudId, float duration)
    {
        foreach (var block in blocks)
        {
            foreach (var entry in block.entries)
                if (entry.cloudId == cloudId && entry.entity != null) entry.entity.ShowDisable(duration);
            block.entries.RemoveAll(entry => entry.cloudId == cloudId);
        }
    }

    void ActivateBlock(Block block, in Frustum planes, bool visible)
    {
        block.visible = visible;
        foreach (var entry in block.entries) SetEntityActive(entry, visible && planes.Sees(entry.bounds));
    }

    void SetEntityActive(Entry entry, bool isSeen)
    {
        if (isSeen == (entry.entity != null)) return;
        if (entry.entity != null)
        {
            entry.entity.Owner.Active = false;
            releaseEntity.Push(entry.entity);
            entry.entity = null;
            return;
        }
        entry.entity = releaseEntity.TryPop(out var pooled) ? pooled : CreateRandomClound();
        entry.entity.Initialize(entry.index);
        entry.entity.ShowHex(DispType == DispTypes.Hex);
    }

    CloudEntity CreateRandomClound()
    {
        var cloud = SceneObject.Copy(entity[Rng.Range(0, entity.Length)], Transform);
        cloud.Owner.SetLayer(Owner.Layer, recursive: true);
        cloud.Vary();
        return cloud;
    }
}

public sealed class CloudEntity : Component
{
    const float Smallest = 1.2f, Largest = 1.5f, Swelling = 1.5f;
    const int OrderPerColumn = 1000;

    [Authored("lies flat")] SpriteRenderer entityRenderer;
    [Authored("off; shows the cell")] MeshFilter hex;

    /// <summary>Gives it a size and a turn of its own.</summary>
    public void Vary()
    {
        var picture = entityRenderer.Transform;
        picture.LocalScale *= Rng.Range(Smallest, Largest);
        picture.LocalAngles = new Vector3(90, Rng.Range(0, 360), 0);
    }

    public void Initialize(IntVector2 cell)
    {
        Transform.LocalPosition = AreaMapCloudConst.GetPositionToIndex(cell) with { Y = AreaMapCloudConst.height };
        entityRenderer.SortingOrder = cell.x * OrderPerColumn + cell.y;
        Owner.Active = true;
    }

    public void ShowHex(bool show)
    {
        if (show && hex.Mesh == null) hex.Mesh = CreateMesh();
        hex.Owner.Active = show;
        entityRenderer.Enabled = !show;
    }

    public void ShowDisable(float duration)
    {
        Transform.ScaleTo(Transform.LocalScale * Swelling, duration);
        entityRenderer.FadeTo(0, duration).OnComplete(() => Destroy(Owner));
    }

    protected override void OnDestroyed() => Destroy(hex.Mesh);

    static Mesh CreateMesh()
    {
        var mesh = new Mesh();
        foreach (var corner in AreaMapCloudConst.verticesMesh)
            mesh.Add(new Vertex(new Vector3(corner.X, 0, corner.Y), Color32.White, Vector2.Zero));
        foreach (var (a, b, c) in AreaMapCloudConst.triangles) mesh.AddTriangle(a, b, c);
        mesh.Changed();
        return mesh;
    }
}

/// <summary>The clouds' grid: hexagons around the origin, every other row shifted by half a cell.</summary>
public static class AreaMapCloudConst
{
    public const int Side = 50;
    public const float height = 0.2f, radius = 0.25f;

    /// <summary>A cell's corners on the map's plane, clockwise from its top.</summary>
    public static readonly Vector2[] verticesMesh =
    [
        new(0, radius), new(radius, radius / 2), new(radius, -radius / 2),
        new(0, -radius), new(-radius, -radius / 2), new(-radius, radius / 2),
    ];

    public static readonly (int, int, int)[] triangles = [(0, 1, 5), (5, 1, 2), (2, 3, 4), (2, 4, 5)];

    public static IEnumerable<IntVector2> Cells =>
        Enumerable.Range(0, Side * Side).Select(static cell => GetIndex(cell % Side, cell / Side));

    public static IntVector2 GetIndex(int column, int row) => new(column - Side / 2, row - Side / 2);

    public static Vector3 GetPositionToIndex(IntVector2 cell) =>
        new((2 * cell.x + (cell.y & 1)) * radius, 0, cell.y * 1.5f * radius);
}
