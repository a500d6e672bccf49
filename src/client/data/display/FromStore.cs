namespace Tessary.UI.Data;

/// <summary>Something worked out from the player's data: on its first use, and again once those have changed.</summary>
public sealed class FromStore<T>(Func<T> read)
{
    int readAt;
    T value;

    public T Value
    {
        get
        {
            var version = DataManager.Instance.Version;
            if (readAt != version)
            {
                readAt = version;
                value = read();
            }
            return value;
        }
    }
}
