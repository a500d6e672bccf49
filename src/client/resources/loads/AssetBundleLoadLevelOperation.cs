/*
 * Opens a scene from an archive: Update waits until the held archive is no longer opening, then
 * starts the scene load once and needs no further call.
 */
namespace Tessary.Resources;

sealed class AssetBundleLoadLevelOperation(AssetBundleVirtualStorage storage, string assetBundleName, string levelName,
    bool isAdditive)
    : AssetBundleLoadLevelBaseOperation(assetBundleName, levelName, isAdditive)
{
    readonly ArchiveHold archive = new(storage, assetBundleName);
    SceneLoad? operation;

    /// <summary>
    /// Disposal counts as done even when no scene was asked for, so a waiting routine goes on.
    /// </summary>
    public override bool IsDone => disposed || operation is { IsDone: true };

    public override float Progress => operation?.Progress ?? 0;

    public override bool Update()
    {
        if (disposed || operation != null) return false;
        if (storage.IsAssetBundleOpening(AssetBundleName)) return true;
        // The engine tells of a scene that no open archive holds.
        operation = Scenes.Load(LevelName, IsAdditive);
        return false;
    }

    public override void Dispose()
    {
        base.Dispose();
        archive.Dispose();
    }
}
