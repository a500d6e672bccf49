/*
 * Holds one set of diamond amounts and adds them on demand, so TotalValue cannot go stale.
 */
namespace Tessary.Data;

public struct UserDiamondInfo
{
    public int Platform;
    /// <summary>Bought.</summary>
    public int Pay;
    /// <summary>Earned.</summary>
    public int Free;
    /// <summary>Granted.</summary>
    public int Give;

    public readonly int TotalValue => Pay + Free + Give;
}
