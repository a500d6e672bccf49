/*
 * Names the switches that DebugModeSetting takes as keys and reads as off.
 */
namespace Tessary.Data;

public enum DebugModeType
{
    AdvSkip = 0,
    EnableArena = 1,
}
