/*
 * Tells the footer's buttons apart by fixed numbers, starting at 1.
 */
namespace Tessary.UI;

public enum FooterButton
{
    Home = 1,
    Deck = 2,
    Unit = 3,
    Ark = 4,
    Gacha = 5,
    Menu = 6,
}
