using Ovrane.UI;

namespace Tessary.UI;

public sealed partial class IconManager
{
    public struct IconLoadOrder
    {
        public int id;
        public string iconName;
        public LoadIconCallback callback;
        public bool failed;
        /// <summary>Part of the running batch.</summary>
        public bool loading;
    }

    /// <summary>By the archive that holds the icons' materials.</summary>
    Dictionary<string, List<IconLoadOrder>> loadOrders = [], recoverOrders = [];

    /// <summary>Puts a request into the queue, for a loader to serve in this order.</summary>
    public void LoadIcon(int targetID, string iconName, string assetBundleName, LoadIconCallback callback) =>
        Add(loadOrders, assetBundleName, new() { id = targetID, iconName = iconName, callback = callback });

    /// <summary>Asks for the default icon instead.</summary>
    public void RecoverLoadIcon(IconLoadOrder order, string assetBundleName) =>
        Add(recoverOrders, assetBundleName, order with { failed = true, iconName = defaultIconName });

    static void Add(Dictionary<string, List<IconLoadOrder>> queue, string archive, in IconLoadOrder order)
    {
        if (!queue.TryGetValue(archive, out var orders)) queue[archive] = orders = [];
        orders.Add(order);
    }

    /// <summary>Later requests for the same archive wait for the next batch.</summary>
    IEnumerator LoadBatch(SpriteCollection info, string archive)
    {
        var orders = loadOrders[archive];
        var names = new HashSet<string>();
        foreach (ref var order in CollectionsMarshal.AsSpan(orders))
        {
            order.loading = true;
            names.Add(order.iconName);
        }
        info.LoadAsync(archive, names);
        for (info.UpdateLogic(); !info.IsLoadDone; info.UpdateLogic()) yield return null;
        // Unloaded meanwhile: the next pass serves them.
        if (iconInfo != info) yield break;
        for (var i = 0; i < orders.Count;)
        {
            var order = orders[i];
            if (!order.loading)
            {
                i++;
                continue;
            }
            orders.RemoveAt(i);
            Deliver(order, info);
        }
        if (orders.Count == 0) loadOrders.Remove(archive);
    }

    /// <summary>A fault of whoever asked must not keep the others from their icons.</summary>
    static void Deliver(in IconLoadOrder order, SpriteCollection info)
    {
        info.GetSpriteAndMaterial(order.iconName, out var sprite, out var material);
        try
        {
            order.callback(order.id, sprite, material, sprite != null ? sprite.Pivot : Vector2.Zero);
        }
        catch (Exception fault)
        {
            Log.Error($"Icon {order.iconName}", fault);
        }
    }
}
