namespace Tessary.Connect;

public static class ConnectHost
{
    /// <summary>Set once by the application, before anything connects.</summary>
    public static IConnectHost Current { get; set; }
}
