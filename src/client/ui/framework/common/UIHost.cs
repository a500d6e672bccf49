namespace Tessary.UI;

public static class UIHost
{
    /// <summary>Set once by the application, before it creates the shared interface.</summary>
    public static IUIHost Current { get; set; }
}
