namespace Ovrane;

/// <summary>
/// Callbacks that are owed one call. Each is forgotten before it runs, so that it may set the next one.
/// </summary>
public static class Callbacks
{
    public static void CallOnce(ref Action? callback) => Interlocked.Exchange(ref callback, null)?.Invoke();

    public static void CallOnce<T>(ref Action<T>? callback, T value) =>
        Interlocked.Exchange(ref callback, null)?.Invoke(value);
}
