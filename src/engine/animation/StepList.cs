namespace Vantrel.Animation;

/// <summary>Something that wants a call a frame for a while.</summary>
interface IStepped
{
    bool IsListed { get; set; }

    /// <summary>False when it wants no more calls.</summary>
    bool Step();
}

/// <summary>Calls its items once a frame, in order. What is added during the walk waits for the next one.</summary>
sealed class StepList
{
    readonly List<IStepped> items = [];

    public int Count => items.Count;

    public IStepped this[int index] => items[index];

    public void Add(IStepped item)
    {
        if (item.IsListed) return;
        item.IsListed = true;
        items.Add(item);
    }

    public void Run()
    {
        var count = items.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var item = items[i];
            if (Step(item)) items[kept++] = item;
            else item.IsListed = false;
        }
        items.RemoveRange(kept, count - kept);
    }

    public void Clear()
    {
        foreach (var item in items) item.IsListed = false;
        items.Clear();
    }

    static bool Step(IStepped item)
    {
        try
        {
            return item.Step();
        }
        catch (Exception fault)
        {
            Log.Error(item.ToString() ?? "", fault);
            return false;
        }
    }
}
