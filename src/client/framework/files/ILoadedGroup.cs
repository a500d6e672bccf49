namespace Tessary.Resources;

/// <summary>The load of one group.</summary>
public interface ILoadedGroup : IDisposable
{
    bool IsDone { get; }

    /// <summary>Null when the archive lacks it or holds something else under that name.</summary>
    T? GetAsset<T>(string assetBundleName, string assetName) where T : class;
}
