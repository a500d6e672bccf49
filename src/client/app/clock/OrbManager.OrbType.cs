/*
 * Gives the two orb types fixed numbers, 0 and 1.
 */
namespace Tessary;

public sealed partial class OrbManager
{
    public enum OrbType
    {
        Nomal = 0,
        Special = 1,
    }
}
