/*
 * Finds a dungeon's shop rows and a store product by scanning their tables from the first row.
 */
using System.Text;
using Tessary.Master;

namespace Tessary.Util;

public static partial class MasterUtil
{
    const int ThisPlatform = 2;

    public static List<DungeonShopMst> GetDungeonShopMstList(int dungeonID) =>
        ListOf(GetDungeonShopMstAccessor(), dungeonID, row => row.DUNGEON_ID);

    /// <summary>The store's product for this platform.</summary>
    public static DiamondMst GetDiamondMst(string productId)
    {
        var accessor = GetDiamondMstAccessor();
        // Encoded once, ahead of the loop, because HasText compares against UTF-8 bytes; a null
        // productId throws here.
        var id = Encoding.UTF8.GetBytes(productId);
        for (var i = 0; i < accessor.NumOfRows; i++)
        {
            accessor.GetRow(i, out var row);
            if (row.PLATFORM == ThisPlatform && accessor.HasText(row.PRODUCT_ID, id)) return row;
        }
        return accessor.Zero;
    }
}
