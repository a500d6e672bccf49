/*
 * Gathers sprite requests and answers them in batches from one collection asset. Request only
 * queues; UpdateLogic does the work, and each call starts a batch if none runs and then moves it
 * one step on. The batch waits for the asset, has it load the wanted names, and calls back in the
 * order asked. Unload drops the asset, the running batch and the queue together.
 */
using Ovrane.UI;
using Tessary.Resources;

namespace Tessary.UI;

/// <summary>
/// Loads the pictures of one ark's or outfit's episodes, in batches. One that is missing is answered empty.
/// </summary>
public sealed class UICollectionImageLoader(string assetBundleName, string spriteCollectionName)
{
    public delegate void LoadCompleteCallback(Sprite? sprite, Material? material);

    readonly record struct LoadOrder(string spriteName, LoadCompleteCallback callback);

    List<LoadOrder> reqOrders = [];
    AssetBundleLoadAssetOperation? localAssetOp;
    IEnumerator? batch;

    public bool IsBusy => batch is not null;

    public SpriteCollection? Collection { get; private set; }

    public void Request(string spriteName, LoadCompleteCallback callback) => reqOrders.Add(new(spriteName, callback));

    /// <summary>Once a frame.</summary>
    public void UpdateLogic()
    {
        if (batch is null && reqOrders.Count > 0)
        {
            // The batch keeps this list and the queue gets a new one, so a callback may call
            // Request while the orders are being walked; a later batch answers it.
            batch = Load(reqOrders);
            reqOrders = [];
        }
        if (batch?.MoveNext() == false) batch = null;
    }

    /// <summary>Whoever still waits is never answered.</summary>
    public void Unload()
    {
        Collection.IfExists?.Unload();
        localAssetOp?.Dispose();
        Collection = null;
        localAssetOp = null;
        batch = null;
        reqOrders = [];
    }

    IEnumerator Load(List<LoadOrder> orders)
    {
        // Kept between batches, so the asset is requested again only after Unload.
        localAssetOp ??= AssetBundleManager.LoadAssetAsync(assetBundleName, spriteCollectionName,
            typeof(SpriteCollection), true);
        while (!localAssetOp.IsDone) yield return null;
        Collection = localAssetOp.GetAsset<SpriteCollection>();
        if (Collection is { Exists: true } pictures)
        {
            pictures.LoadAsync(assetBundleName, orders.Select(static order => order.spriteName).ToHashSet());
            for (; !pictures.IsLoadDone; pictures.UpdateLogic()) yield return null;
        }
        foreach (var (name, callback) in orders)
            if (Collection != null && Collection.GetSpriteAndMaterial(name, out var sprite, out var material))
                callback(sprite, material);
            else callback(null, null);
    }
}
