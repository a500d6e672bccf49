namespace Ovrane;

/// <summary>
/// Reusable plain objects, handed out as small handles. A freed object stays as it was: whoever gets it next resets
/// it. The pool grows when it runs out and never shrinks.
/// </summary>
public class ObjectPool<T>
{
    public delegate T Generator();

    /// <summary>A slot of a pool.</summary>
    public readonly record struct ObjectBag(ObjectPool<T>? Pool, int Index)
    {
        public static ObjectBag Empty => new(null, -1);

        public T Obj
        {
            get => Pool!.poolArray[Index];
            set => Pool!.poolArray[Index] = value;
        }
    }

    readonly Generator? generator;
    T[] poolArray = [];

    /// <summary>A stack of the free slots, followed by −1 for each slot in use.</summary>
    int[] freeIndexs = [];

    public ObjectPool(int capacity, Generator? generator)
    {
        this.generator = generator;
        Expand(capacity);
        Array.Reverse(freeIndexs);
    }

    public int Capacity => poolArray.Length;

    public int Count { get; private set; }

    /// <summary>False only for a pool without any slots.</summary>
    public bool TryAlloc(out ObjectBag item)
    {
        item = ObjectBag.Empty;
        if (Count == Capacity) Expand(Capacity * 2);
        if (Count == Capacity) return false;

        ref var top = ref freeIndexs[Capacity - Count - 1];
        item = new ObjectBag(this, top);
        top = -1;
        Count++;
        return true;
    }

    /// <summary>Ignores the handles of other pools.</summary>
    public void Free(ObjectBag item)
    {
        if (item.Pool == this) Free(item.Index);
    }

    /// <summary>Ignores slots that are free already or don't exist.</summary>
    public void Free(int index)
    {
        var free = Capacity - Count;
        if (index < 0 || index >= Capacity || freeIndexs.AsSpan(0, free).Contains(index)) return;
        freeIndexs[free] = index;
        Count--;
    }

    public void Expand(int newCapacity)
    {
        var old = Capacity;
        if (newCapacity <= old) return;

        Array.Resize(ref poolArray, newCapacity);
        if (generator != null)
            for (var i = old; i < newCapacity; i++) poolArray[i] = generator();

        // New slots go below the old free ones, the first of them on top.
        var indexes = new int[newCapacity];
        for (var i = 0; i < newCapacity - old; i++) indexes[i] = newCapacity - 1 - i;
        freeIndexs.CopyTo(indexes, newCapacity - old);
        freeIndexs = indexes;
    }
}
