namespace Vantrel.Server.Shops;

/// <summary>Something on sale.</summary>
/// <param name="Stock">How often it can be bought; 0 sets no limit.</param>
/// <param name="ResetDays">Days after which the stock is full again; 0 for never.</param>
/// <param name="SwitchIndex">Its place among the marks of the products that the player has seen.</param>
readonly record struct Product(
    int Id, int Group, string? Items, string? Price, int Stock, int ResetDays, int SwitchIndex);
