namespace Tessary.UI.Shop;

static class ShopReads
{
    /// <summary>Tells the server which new products were shown, if any, and goes on however that ends.</summary>
    public static void Send(Component page, UpdateShopReadRequest? request, Action goOn)
    {
        if (request is null) goOn();
        else ServerCall.Send(page, request, goOn, goOn);
    }
}
