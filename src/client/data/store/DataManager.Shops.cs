/*
 * Keeps gacha and shop schedules beside the player's records for them. Each of the seven shop
 * kinds has a pair of lists, one of schedules and one of user records; the two campaign kinds use
 * UserCampaignShopInfo where the others use UserShopInfo. A new kind needs both lists, and both
 * set in InitializeShops.
 */
namespace Tessary.Data;

public sealed partial class DataManager
{
    public List<GachaScheduleMst> GachaScheduleMstList;
    public List<GachaMst> GachaMstList;
    public List<GachaDetailMst> GachaDetailMstList;
    public List<UserGachaInfo> UserGachaInfoList;
    public GachaLotResult GachaLotResult;

    public List<ShopScheduleMst> CampaignShopScheduleMstList;
    public List<ShopScheduleMst> CampaignSpShopScheduleMstList;
    public List<ShopScheduleMst> RedCrystalShopScheduleMstList;
    public List<ShopScheduleMst> ZelShopScheduleMstList;
    public List<ShopScheduleMst> EventShopScheduleMstList;
    public List<ShopScheduleMst> FriendPointShopScheduleMstList;
    public List<ShopScheduleMst> ArenaPointShopScheduleMstList;

    public List<UserCampaignShopInfo> UserCampaignShopInfoList;
    public List<UserCampaignShopInfo> UserCampaignSpShopInfoList;
    public List<UserShopInfo> UserRedCrystalShopInfoList;
    public List<UserShopInfo> UserZelShopInfoList;
    public List<UserShopInfo> UserEventShopInfoList;
    public List<UserShopInfo> UserFriendPointShopInfoList;
    public List<UserShopInfo> UserArenaPointShopInfoList;

    public List<UserPurchaseSettingInfo> UserPurchaseSettingInfoList;
    public List<UserShopSwitchInfo> UserShopSwitchInfoList;
    public List<OpeShopBuy> OpeShopBuyList;

    /// <summary>
    /// The fields have no initializers, so a list left out here would stay null and fail at its
    /// first use. GachaLotResult is no collection and goes back to its type's default, which drops
    /// the last draw.
    /// </summary>
    void InitializeShops()
    {
        GachaScheduleMstList = [];
        GachaMstList = [];
        GachaDetailMstList = [];
        UserGachaInfoList = [];
        GachaLotResult = default;
        CampaignShopScheduleMstList = [];
        CampaignSpShopScheduleMstList = [];
        RedCrystalShopScheduleMstList = [];
        ZelShopScheduleMstList = [];
        EventShopScheduleMstList = [];
        FriendPointShopScheduleMstList = [];
        ArenaPointShopScheduleMstList = [];
        UserCampaignShopInfoList = [];
        UserCampaignSpShopInfoList = [];
        UserRedCrystalShopInfoList = [];
        UserZelShopInfoList = [];
        UserEventShopInfoList = [];
        UserFriendPointShopInfoList = [];
        UserArenaPointShopInfoList = [];
        UserPurchaseSettingInfoList = [];
        UserShopSwitchInfoList = [];
        OpeShopBuyList = [];
    }
}
