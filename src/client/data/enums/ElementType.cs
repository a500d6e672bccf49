/*
 * Numbers the elements from 1, leaving the default 0 for None.
 */
namespace Tessary.Constants.Game;

public enum ElementType
{
    None = 0,
    Fire = 1,
    Ice = 2,
    Tree = 3,
    Thunder = 4,
    Light = 5,
    Darkness = 6,
}
