using Tessary.Master;

namespace Vantrel.Bench;

/// <summary>Serves the sheet files of a folder to a master load.</summary>
sealed class SheetFolder(string folder) : IMasterLoadGroups, IMasterLoadOperation
{
    public string PathOf(string assetName) => Path.Combine(folder, assetName);

    public bool Add(string groupName, string assetBundleName, string assetName) => true;

    public IMasterLoadOperation LoadGroupAsync(string groupName) => this;

    public bool RemoveGroup(string groupName) => true;

    public bool IsDone() => true;

    public byte[] GetAsset(string assetBundleName, string assetName) => File.ReadAllBytes(PathOf(assetName));
}
