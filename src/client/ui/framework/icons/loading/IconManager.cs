using Ovrane.UI;
using Tessary.Resources;

namespace Tessary.UI;

/// <summary>
/// Hands out the icons of one collection. Requests wait in a queue; a loader brings what they need from the archives in
/// batches and stays a while for more.
/// </summary>
public sealed partial class IconManager(string assetBundleName, string spriteObjectName)
{
    /// <param name="id">As it was asked for.</param>
    /// <param name="sprite">Null, as the material, when the collection lacks it.</param>
    /// <param name="pivot">As a share of the sprite's size.</param>
    public delegate void LoadIconCallback(int id, Sprite? sprite, Material? material, Vector2 pivot);

    /// <summary>Seconds that the loader waits for more.</summary>
    const float InfoKeepTime = 3;

    SpriteCollection? iconInfo;
    float infoKeepTimer;

    /// <summary>A loader runs and takes new requests by itself.</summary>
    public bool isBusy { get; private set; }

    /// <summary>What <see cref="RecoverLoadIcon"/> falls back to.</summary>
    public string defaultIconName { get; set; } = "";
    public string defaultBundleName { get; set; } = "";

    string IconGroupName => spriteObjectName;

    static ILoadGroups Rgm => UIHost.Current.LoadGroups;

    /// <summary>For the owner to run when it isn't busy.</summary>
    public IEnumerator StartLoader()
    {
        isBusy = true;
        yield return UpdateLoading();
        while (recoverOrders.Count > 0 && iconInfo != null)
        {
            (loadOrders, recoverOrders) = (recoverOrders, loadOrders);
            isBusy = true;
            yield return UpdateLoading();
        }
    }

    /// <summary>Lets go of all sprites; the next request loads them anew.</summary>
    public void Unload()
    {
        iconInfo.IfExists?.Unload();
        iconInfo = null;
    }

    /// <summary>
    /// Serves the queue until nothing has come for a while. Without its index the requests stay for the next loader.
    /// </summary>
    IEnumerator UpdateLoading()
    {
        while (true)
        {
            for (; loadOrders.Count == 0; infoKeepTimer -= Time.Delta)
            {
                if (infoKeepTimer <= 0)
                {
                    isBusy = false;
                    yield break;
                }
                yield return null;
            }
            if (iconInfo == null) yield return LoadIconInfo(assetBundleName, spriteObjectName, info => iconInfo = info);
            if (iconInfo == null)
            {
                isBusy = false;
                yield break;
            }
            foreach (var archive in loadOrders.Keys.ToArray())
                if (iconInfo != null) yield return LoadBatch(iconInfo, archive);
            infoKeepTimer = InfoKeepTime;
            yield return null;
        }
    }

    IEnumerator LoadIconInfo(string bundleName, string objName, Action<SpriteCollection?> callback)
    {
        Rgm.Add(IconGroupName, bundleName, objName, typeof(SpriteCollection));
        var operation = Rgm.LoadGroupAsync(IconGroupName);
        while (operation is { IsDone: false }) yield return null;
        var info = operation?.GetAsset<SpriteCollection>(bundleName, objName);
        Rgm.RemoveGroup(IconGroupName);
        operation?.Dispose();
        callback(info);
    }
}
