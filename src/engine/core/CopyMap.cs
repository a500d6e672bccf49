namespace Vantrel;

/// <summary>From each object of a copied tree to its twin; references that lead outside stay as they are.</summary>
public sealed class CopyMap
{
    readonly Dictionary<EngineObject, EngineObject> twins = new(ReferenceEqualityComparer.Instance);
    readonly List<(Component From, Component To)> components = [];

    internal void Add(EngineObject from, EngineObject to) => twins[from] = to;

    internal void AddComponent(Component from, Component to)
    {
        twins[from] = to;
        components.Add((from, to));
    }

    internal void FillAll()
    {
        foreach (var (from, to) in components)
            foreach (var member in AuthoredMembers.Of(from.GetType()))
                member.Copy(from, to, this);
    }

    public object? Translate(object? value) =>
        value is EngineObject reference && twins.TryGetValue(reference, out var twin) ? twin : value;
}
