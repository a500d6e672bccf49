namespace Vantrel.Animation;

/// <summary>A value that is read and written through calls.</summary>
sealed class Accessor<T>(Func<T> get, Action<T> set)
{
    public T Value { get => get(); set => set(value); }
}
