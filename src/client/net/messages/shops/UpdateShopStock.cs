/*
 * Declares the UPDATE_SHOP_STOCK action, whose request hands no table to its base.
 */
namespace Tessary.Connect;

[ServerAction("UPDATE_SHOP_STOCK", "YXm9o6pG", "WeYAPMfnaORRks5t", "ECO6u6bhue10b8Wf")]
public sealed class UpdateShopStock : UserRequest;
