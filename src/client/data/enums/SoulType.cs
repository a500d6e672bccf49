/*
 * Names the two soul colours, which SoulInfo counts in separate fields.
 */
namespace Tessary.Constants.Game;

public enum SoulType
{
    SoulTypeBlue = 1,
    SoulTypeRed = 2,
}
