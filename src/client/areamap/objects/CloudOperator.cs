using System.Numerics;
using Vantrel;
using Vantrel.Animation;
using Vantrel.Rendering;

namespace Tessary.AreaMap;

/// <summary>
/// The clouds over what the player hasn't reached: a grid of cells in blocks. Only the cells in view have a cloud
/// object, which goes back to a pool when they leave it.
/// </summary>
public sealed class CloudOperator : Component
{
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
            var visible = planes.Sees(block.bounds);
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

    /// <summary>Gives it a size and a turn of its own.</summary>
    public void Vary()
    {
        Transform.LocalScale = new Vector3(Rng.Range(Smallest, Largest));
        Transform.LocalAngles = new Vector3(0, Rng.Range(0, 360), 0);
    }

    public void Initialize(IntVector2 cell)
    {
        Transform.LocalPosition = AreaMapCloudConst.GetPositionToIndex(cell) with { Y = AreaMapCloudConst.height };
        entityRenderer.SortingOrder = cell.x * OrderPerColumn + cell.y;
        Owner.Active = true;
    }

    public void ShowDisable(float duration)
    {
        Transform.ScaleTo(Transform.LocalScale * Swelling, duration);
        entityRenderer.FadeTo(0, duration).OnComplete(() => Destroy(Owner));
    }
}

/// <summary>The clouds' grid: hexagons around the origin, every other row shifted by half a cell.</summary>
public static class AreaMapCloudConst
{
    public const int Side = 50;
    public const float height = 0.2f, radius = 0.25f;

    public static IEnumerable<IntVector2> Cells =>
        Enumerable.Range(0, Side * Side).Select(static cell => GetIndex(cell % Side, cell / Side));

    public static IntVector2 GetIndex(int column, int row) => new(column - Side / 2, row - Side / 2);

    public static Vector3 GetPositionToIndex(IntVector2 cell) =>
        new((2 * cell.x + (cell.y & 1)) * radius, 0, cell.y * 1.5f * radius);
}
