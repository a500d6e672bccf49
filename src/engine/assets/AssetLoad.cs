namespace Vantrel.Assets;

/// <summary>An asset with all that it refers to, on its way.</summary>
public sealed class AssetLoad : Operation
{
    readonly AssetJob? job;
    readonly Type type;
    // Finished ones stay in the list, so that nothing collects what the asset is about to use.
    readonly List<AssetJob> parts = [];
    int prepared;

    internal AssetLoad(AssetSlot? slot, Type type)
    {
        this.type = type;
        job = slot?.Start();
        if (job is null or { IsDone: true })
        {
            IsDone = true;
            return;
        }
        Archives.CollectParts(slot!, parts);
        Archives.Add(this);
    }

    public override float Progress => IsDone ? 1 : prepared / (parts.Count + 1f);

    /// <summary>None while it loads, and for a missing name, another type or damaged bytes.</summary>
    public EngineObject? Asset => IsDone ? AssetKind.Convert(job?.Asset, type) : null;

    public T? Get<T>() where T : class => IsDone ? AssetKind.Convert(job?.Asset, typeof(T)) as T : null;

    /// <summary>True when done.</summary>
    internal bool Step()
    {
        while (prepared < parts.Count && parts[prepared].IsPrepared) prepared++;
        if (prepared < parts.Count) return false;
        // The asset comes first and takes its parts with it; what it didn't ask for mustn't lie about half-made.
        foreach (var part in parts) part.Finish();
        parts.Clear();
        return IsDone = true;
    }
}
