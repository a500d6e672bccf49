/*
 * Checks the order in which ObjectPool hands out its slots, how it grows and which returns it
 * ignores, then how SceneObjectPool parks scene objects while they are free. Take allocates
 * without giving anything back, so the indexes it lists show the free order at that moment.
 */
using Ovrane;

namespace Vantrel.Tests.Framework;

public class PoolTests : GameTest
{
    sealed class Row : CustomComponent;

    [Fact]
    public void SlotsComeFromTheTopAndThePoolDoubles()
    {
        var made = 0;
        var pool = new ObjectPool<int>(4, () => ++made);
        // The first four slots go out from 3 down to 0. The fifth request doubles the pool to 8
        // and gets slot 4, the lowest of the new ones.
        Assert.Equal([3, 2, 1, 0, 4], Take(pool, 5));
        Assert.Equal((8, 5, 8), (pool.Capacity, pool.Count, made));

        // One return counts, taking Count from 5 to 4. The repeat, the indexes outside 0 to 7 and
        // the bag of another pool change nothing.
        pool.Free(2);
        pool.Free(2);
        pool.Free(-1);
        pool.Free(8);
        pool.Free(new ObjectPool<int>.ObjectBag(new ObjectPool<int>(4, null), 1));
        Assert.Equal(4, pool.Count);
        Assert.Equal([2, 5], Take(pool, 2));
    }

    [Fact]
    public void GrowingKeepsTheNextSlot()
    {
        var pool = new ObjectPool<string?>(2, null);
        Assert.True(pool.TryAlloc(out var bag));
        bag.Obj = "kept";
        pool.Expand(4);
        pool.Expand(3);
        Assert.Equal("kept", bag.Obj);
        // Slot 1 is already out, so 0 comes first and then the added slots from 2 upwards.
        Assert.Equal([0, 2, 3], Take(pool, 3));
        Assert.False(new ObjectPool<string?>(0, null).TryAlloc(out _));
    }

    [Fact]
    public void RowsAreSwitchedOffWhileFree()
    {
        var template = new SceneObject("row", live: false);
        template.Add<Row>();
        var parent = new SceneObject("list").Transform;
        var pool = new SceneObjectPool<Row>();
        pool.Setup(template, 2, parent);

        var row = pool.GetFreeInstance()!;
        Assert.Equal((1, false), (row.PoolIndex, row.Owner.Active));
        Assert.Equal(0, pool.GetFreeInstance()!.PoolIndex);
        // With both rows out, the answer is null: this pool does not grow on demand.
        Assert.Null(pool.GetFreeInstance());

        // Callers switch a row on themselves; returning it switches it off and puts it back under
        // the pool's parent.
        row.Owner.Active = true;
        row.Transform.SetParent(null);
        pool.ReturnInstance(row);
        Assert.Same(parent, row.Transform.Parent);
        Assert.False(row.Owner.Active);
        Assert.Same(row, pool.GetFreeInstance());
    }

    static List<int> Take<T>(ObjectPool<T> pool, int count)
    {
        var indexes = new List<int>();
        for (var i = 0; i < count; i++)
        {
            Assert.True(pool.TryAlloc(out var bag));
            indexes.Add(bag.Index);
        }
        return indexes;
    }
}
