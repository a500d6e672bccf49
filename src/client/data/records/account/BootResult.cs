/*
 * Carries the tutorial mark at boot as an int, not a bool.
 */
namespace Tessary.Connect;

public struct BootResult
{
    public int IsTutorial;
}
