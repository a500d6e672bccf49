using System.Text;
using Tessary.Master;
using static Tessary.Master.MasterConst;
using GachaDetailMst = Tessary.Master.GachaDetailMst;
using GachaMst = Tessary.Master.GachaMst;

namespace Tessary.Util;

public static partial class MasterUtil
{
    const int ThisPlatform = 2;

    public static Accessor<CampaignShopMst> GetCampaignShopMstAccessor() =>
        Table<CampaignShopMst>(CampaignShopMstCrc32);
    public static CampaignShopMst GetCampaignShopMst(int shopId) => RowOf(GetCampaignShopMstAccessor(), shopId);
    public static List<CampaignShopMst> GetCampaignShopMstList() => ListOf(GetCampaignShopMstAccessor());

    public static Accessor<CampaignSpShopMst> GetCampaignSpShopMstAccessor() =>
        Table<CampaignSpShopMst>(CampaignSpShopMstCrc32);
    public static CampaignSpShopMst GetCampaignSpShopMst(int shopId) => RowOf(GetCampaignSpShopMstAccessor(), shopId);
    public static List<CampaignSpShopMst> GetCampaignSpShopMstList() => ListOf(GetCampaignSpShopMstAccessor());

    public static Accessor<RedCrystalShopMst> GetRedCrystalShopMstAccessor() =>
        Table<RedCrystalShopMst>(RedCrystalShopMstCrc32);
    public static RedCrystalShopMst GetRedCrystalShopMst(int shopId) => RowOf(GetRedCrystalShopMstAccessor(), shopId);
    public static List<RedCrystalShopMst> GetRedCrystalShopMstList() => ListOf(GetRedCrystalShopMstAccessor());

    public static Accessor<ZelShopMst> GetZelShopMstAccessor() => Table<ZelShopMst>(ZelShopMstCrc32);
    public static ZelShopMst GetZelShopMst(int shopId) => RowOf(GetZelShopMstAccessor(), shopId);
    public static List<ZelShopMst> GetZelShopMstList() => ListOf(GetZelShopMstAccessor());

    public static Accessor<EventShopMst> GetEventShopMstAccessor() => Table<EventShopMst>(EventShopMstCrc32);
    public static EventShopMst GetEventShopMst(int shopId) => RowOf(GetEventShopMstAccessor(), shopId);
    public static List<EventShopMst> GetEventShopMstList() => ListOf(GetEventShopMstAccessor());

    public static Accessor<FriendPointShopMst> GetFriendPointShopMstAccessor() =>
        Table<FriendPointShopMst>(FriendPointShopMstCrc32);
    public static FriendPointShopMst GetFriendPointShopMst(int shopId) =>
        RowOf(GetFriendPointShopMstAccessor(), shopId);
    public static List<FriendPointShopMst> GetFriendPointShopMstList() => ListOf(GetFriendPointShopMstAccessor());

    public static Accessor<ArenaPointShopMst> GetArenaPointShopMstAccessor() =>
        Table<ArenaPointShopMst>(ArenaPointShopMstCrc32);
    public static ArenaPointShopMst GetArenaPointShopMst(int shopId) => RowOf(GetArenaPointShopMstAccessor(), shopId);
    public static List<ArenaPointShopMst> GetArenaPointShopMstList() => ListOf(GetArenaPointShopMstAccessor());

    public static Accessor<ArenaShieldShopMst> GetArenaShieldShopMstAccessor() =>
        Table<ArenaShieldShopMst>(ArenaShieldShopMstCrc32);
    public static List<ArenaShieldShopMst> GetArenaShieldShopMstList() => ListOf(GetArenaShieldShopMstAccessor());

    public static Accessor<DungeonShopMst> GetDungeonShopMstAccessor() => Table<DungeonShopMst>(DungeonShopMstCrc32);
    public static DungeonShopMst GetDungeonShopMst(int dungeonShopID) =>
        RowOf(GetDungeonShopMstAccessor(), dungeonShopID);
    public static List<DungeonShopMst> GetDungeonShopMstList(int dungeonID) =>
        ListOf(GetDungeonShopMstAccessor(), dungeonID, row => row.DUNGEON_ID);

    public static Accessor<GachaMst> GetGachaMstAccessor() => Table<GachaMst>(GachaMstCrc32);
    public static GachaMst GetGachaMst(int gachaID) => RowOf(GetGachaMstAccessor(), gachaID);
    public static bool TryGetGachaMst(out GachaMst outData, int gachaID) =>
        GetMst(GetGachaMstAccessor(), gachaID, out outData);

    public static Accessor<GachaDetailMst> GetGachaDetailMstAccessor() => Table<GachaDetailMst>(GachaDetailMstCrc32);
    public static GachaDetailMst GetGachaDetailMst(int gachaDetailID) =>
        RowOf(GetGachaDetailMstAccessor(), gachaDetailID);
    public static bool TryGetGachaDetailMst(out GachaDetailMst outData, int gachaDetailID) =>
        GetMst(GetGachaDetailMstAccessor(), gachaDetailID, out outData);

    public static Accessor<GachaEffectMst> GetGachaEffectAccessor() => Table<GachaEffectMst>(GachaEffectMstCrc32);
    public static GachaEffectMst GetGachaEffectMst(int effectId) => RowOf(GetGachaEffectAccessor(), effectId);

    public static Accessor<DiamondMst> GetDiamondMstAccessor() => Table<DiamondMst>(DiamondMstCrc32);

    /// <summary>The store's product for this platform.</summary>
    public static DiamondMst GetDiamondMst(string productId)
    {
        var accessor = GetDiamondMstAccessor();
        var id = Encoding.UTF8.GetBytes(productId);
        for (var i = 0; i < accessor.NumOfRows; i++)
        {
            accessor.GetRow(i, out var row);
            if (row.PLATFORM == ThisPlatform && accessor.HasText(row.PRODUCT_ID, id)) return row;
        }
        return accessor.Zero;
    }

    public static Accessor<PurchaseAgeLimitMst> GetPurchaseAgeLimitMstAccessor() =>
        Table<PurchaseAgeLimitMst>(PurchaseAgeLimitMstCrc32);
    public static PurchaseAgeLimitMst GetPurchaseAgeLimitMst(int ageId) =>
        RowOf(GetPurchaseAgeLimitMstAccessor(), ageId);
}
