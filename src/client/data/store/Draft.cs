namespace Tessary.Data;

/// <summary>
/// A part of the store that the player changes before the server knows of it. The store shows the changes at once; this
/// keeps what the server last told, and what differs is still to be sent.
/// </summary>
/// <param name="read">All values that the store shows now.</param>
public sealed class Draft<TKey, TValue>(
    Func<IEnumerable<(TKey Key, TValue Value)>> read, Action<TKey, TValue> write) where TKey : notnull
{
    readonly Dictionary<TKey, TValue> told = [], onTheWay = [];

    /// <summary>As the server last told it.</summary>
    public IReadOnlyDictionary<TKey, TValue> Told => told;

    /// <summary>What isn't on its way to the server yet.</summary>
    public List<(TKey Key, TValue Value)> Changes => [.. read().Where(own => told.TryGetValue(own.Key, out var known)
        && !IsSame(onTheWay.GetValueOrDefault(own.Key, known), own.Value))];

    /// <summary>A reply writes its values into the store. What was changed here stays.</summary>
    public void Receive(Action takeOver)
    {
        var own = read().Where(own => onTheWay.ContainsKey(own.Key)
            || (told.TryGetValue(own.Key, out var known) && !IsSame(known, own.Value))).ToList();
        foreach (var (key, _) in own) write(key, told[key]);
        takeOver();
        told.Clear();
        foreach (var (key, value) in read()) told[key] = value;
        foreach (var (key, value) in own)
            if (told.ContainsKey(key)) write(key, value);
    }

    public Sending Take() => new(this, Changes);

    /// <summary>Shows what the server has in place of these, unless they were changed again.</summary>
    void Undo(IEnumerable<(TKey Key, TValue Value)> changes)
    {
        foreach (var (key, _) in read().Intersect(changes).ToList())
            if (told.TryGetValue(key, out var known)) write(key, known);
    }

    static bool IsSame(TValue a, TValue b) => EqualityComparer<TValue>.Default.Equals(a, b);

    /// <summary>The changes that one request takes along; those that follow are no matter of it.</summary>
    public sealed class Sending : ISending
    {
        readonly Draft<TKey, TValue> draft;
        readonly Dictionary<TKey, TValue> before = [];

        internal Sending(Draft<TKey, TValue> draft, List<(TKey Key, TValue Value)> changes)
        {
            this.draft = draft;
            Changes = changes;
            foreach (var (key, value) in changes)
            {
                before[key] = draft.told[key];
                draft.onTheWay[key] = value;
            }
        }

        public IReadOnlyList<(TKey Key, TValue Value)> Changes { get; }

        public void Settle(bool isAccepted)
        {
            PutBack();
            foreach (var (key, value) in Changes)
            {
                // A reply needn't repeat what was asked for.
                if (isAccepted && draft.told.TryGetValue(key, out var known) && IsSame(known, before[key]))
                    draft.told[key] = value;
            }
            draft.Undo(Changes);
        }

        public void PutBack()
        {
            foreach (var (key, value) in Changes)
                if (draft.onTheWay.TryGetValue(key, out var sent) && IsSame(sent, value)) draft.onTheWay.Remove(key);
        }
    }
}

/// <summary>Changes on their way to the server.</summary>
public interface ISending
{
    /// <summary>The server has answered: the store shows what it knows now.</summary>
    void Settle(bool isAccepted);

    /// <summary>No answer has come, or the request never went out: the next one takes them along.</summary>
    void PutBack();
}

/// <summary>What the server is told once. With its answer the list forgets it.</summary>
public sealed class Report<T>(List<T> list) : ISending
{
    public List<T> Entries { get; } = [.. list];

    public void Settle(bool isAccepted) => list.RemoveAll(Entries.Contains);

    public void PutBack() { }
}
