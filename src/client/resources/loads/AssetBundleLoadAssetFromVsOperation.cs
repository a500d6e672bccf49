/*
 * Loads one asset from an archive that it holds from construction until Dispose. Update waits
 * while the archive opens, then makes the request once; after that IsDone and Progress read the
 * request directly. Dispose keeps the request, so GetAsset can still answer afterwards.
 */
using Vantrel.Assets;

namespace Tessary.Resources;

sealed class AssetBundleLoadAssetFromVsOperation(AssetBundleVirtualStorage storage, string assetBundleName,
    string assetName, Type? type)
    : AssetBundleLoadAssetOperation(assetBundleName)
{
    readonly ArchiveHold archive = new(storage, assetBundleName);
    AssetLoad? request;
    bool isImpossible;

    public override bool IsDone => disposed || isImpossible || request is { IsDone: true };

    public override float Progress => request?.Progress ?? 0;

    public override T? GetAsset<T>() where T : class => request?.Get<T>();

    public override bool Update()
    {
        if (disposed || isImpossible || request != null) return false;
        if (storage.IsAssetBundleOpening(AssetBundleName)) return true;
        TryMakeRequest();
        // Ends the calls even while the request still runs, since IsDone doesn't depend on Update.
        return false;
    }

    public override void Dispose()
    {
        base.Dispose();
        archive.Dispose();
    }

    void TryMakeRequest()
    {
        // Null at any step means there is nothing to load from; isImpossible then ends the
        // operation, which would otherwise never be done.
        request = storage.GetFileDetail(AssetBundleName)?.AssetBundleValue?.Load(assetName, type);
        isImpossible = request == null;
        // A language has only what differs from the first one; whoever asks there tells what is missing in both.
        if (request is { IsDone: true, Asset: null } && !AssetBundleName.StartsWith("lang_", StringComparison.Ordinal))
            Log.Once($"The archive {AssetBundleName} has no {type?.Name} \"{assetName}\".");
    }
}
