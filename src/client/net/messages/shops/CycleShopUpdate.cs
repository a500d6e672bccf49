/*
 * Sends the CYCLE_SHOP_UPDATE action without a table of its own.
 */
namespace Tessary.Connect;

[ServerAction("CYCLE_SHOP_UPDATE", "jHLFgP81", "vWqPV7ON5FqFW5bl", "ZOiNYznzKUKvI89p", Error = "0110")]
public sealed class CycleShopUpdate : UserRequest;
