/*
 * Orders rarities upwards, so a plain comparison ranks SSR above R.
 */
namespace Tessary.Constants.Game;

public enum Rare
{
    RareR = 1,
    RareSR = 2,
    RareSSR = 3,
}
