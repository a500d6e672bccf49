namespace Tessary.UI.Data;

/// <summary>The tabs of the exchange page.</summary>
public enum ExchangeShopCategory
{
    RedCrystal = 0,
    ArenaPoint = 1,
    FriendPoint = 2,
    Event = 3,
    Zel = 4,
}
