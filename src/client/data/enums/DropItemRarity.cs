/*
 * Ranks drops with None at -1, so a default value reads as Rare.
 */
namespace Tessary.Constants.Game;

public enum DropItemRarity
{
    None = -1,
    Rare = 0,
    Normal = 1,
    Summon = 2,
}
