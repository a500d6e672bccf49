namespace Vantrel.Content.Sheets;

/// <summary>What is wrong with the sources: work goes on after a mistake, so that one build tells them all.</summary>
public sealed class MistakeList
{
    readonly List<ContentException> all = [];

    public IReadOnlyList<ContentException> All => all;

    /// <summary>By any thread. One that is told twice counts once.</summary>
    public void Add(ContentException mistake)
    {
        lock (all)
            if (!all.Exists(other => other.Message == mistake.Message)) all.Add(mistake);
    }

    /// <summary>Takes the mistakes of an action, one or several, and lets all other faults pass.</summary>
    public void Try(Action action)
    {
        try
        {
            action();
        }
        catch (ContentException mistake)
        {
            Add(mistake);
        }
        catch (AggregateException faults)
            when (faults.Flatten().InnerExceptions.All(static fault => fault is ContentException))
        {
            foreach (var mistake in faults.Flatten().InnerExceptions.Cast<ContentException>()) Add(mistake);
        }
    }

    /// <exception cref="ContentException">There is one mistake.</exception>
    /// <exception cref="AggregateException">There are several.</exception>
    public void ThrowAny()
    {
        if (all.Count == 1) throw all[0];
        if (all.Count > 1) throw new AggregateException(all);
    }
}
