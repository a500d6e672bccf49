using Ovrane.BinarySheet;

namespace Tessary.UI.Data;

/// <summary>A product of an exchange shop, whichever table it comes from.</summary>
/// <param name="ItemInfo">Texts of the table, as <paramref name="Catalyst"/>, which is the price.</param>
readonly record struct ExchangeShopRow(
    int ShopId, int GroupId, uint ItemInfo, int DispOrder, uint Catalyst, int StockCnt, int StockResetDays,
    int SwitchIndex, IAccessHelper Texts);
