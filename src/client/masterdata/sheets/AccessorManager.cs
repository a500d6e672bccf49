namespace Ovrane.BinarySheet;

/// <summary>The accessors of one master load by sheet id. It does not own them: they outlive it.</summary>
public sealed class AccessorManager(int capacity) : IDisposable
{
    readonly Dictionary<uint, IAccessHelper> accessors = new(capacity);

    /// <summary>An <see cref="Accessor{T}"/> for a row type that is known only at run time.</summary>
    /// <exception cref="InvalidDataException">The file is cut off or no sheet.</exception>
    public static SheetReader CreateAccessorInstance(byte[] binary, Type type)
    {
        // A constructor without arguments: .NET would compile a call of its own for each type otherwise.
        var accessorType = typeof(Accessor<>).MakeGenericType(type);
        var accessor = (SheetReader)Activator.CreateInstance(accessorType, nonPublic: true)!;
        accessor.Open(binary);
        return accessor;
    }

    /// <summary>False when the id is taken; the accessor registered first stays.</summary>
    public bool RegisterAccessor(uint id, IAccessHelper accessor) => accessors.TryAdd(id, accessor);

    public bool UnregisterAccessor(uint id) => accessors.Remove(id);

    public IAccessHelper? GetAccessor(uint id) => accessors.GetValueOrDefault(id);

    /// <summary>Null also when the sheet has another row type.</summary>
    public Accessor<T>? GetAccessor<T>(uint id) where T : unmanaged => GetAccessor(id) as Accessor<T>;

    public void Dispose() => accessors.Clear();
}
