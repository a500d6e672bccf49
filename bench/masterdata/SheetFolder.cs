/*
 * Stands in for the game's asset loading with plain files: it is both the loader and the loaded
 * group, and is done at once, so a load never waits.
 */
using Tessary.Resources;

namespace Vantrel.Bench;

/// <summary>Serves the sheet files of a folder to a master load.</summary>
sealed class SheetFolder(string folder) : ILoadGroups, ILoadedGroup
{
    public string PathOf(string assetName) => Path.Combine(folder, assetName);

    public bool Add(string groupName, string assetBundleName, string assetName, Type assetType) => true;

    public ILoadedGroup LoadGroupAsync(string groupName) => this;

    public bool RemoveGroup(string groupName) => true;

    public bool IsDone => true;

    /// <summary>
    /// Reads the file anew at each call and ignores the bundle's name. Any T that a TextAsset
    /// cannot be cast to gives null.
    /// </summary>
    public T? GetAsset<T>(string assetBundleName, string assetName) where T : class =>
        new TextAsset(File.ReadAllBytes(PathOf(assetName))) as T;

    public void Dispose()
    {
    }
}
