namespace Tessary.Constants.Game;

/// <summary>The shops by which the server keeps what the player has looked at.</summary>
public enum ShopType
{
    ShopTypeCampaign = 1,
    ShopTypeCampaignSp = 2,
    ShopTypeRedCrystal = 3,
    ShopTypeEventShop = 4,
    ShopTypeFriendPoint = 5,
    ShopTypeZelShop = 6,
    ShopTypeArenaPoint = 7,
}
