/*
 * Numbers the bad statuses with gaps after 6 and 12, so a loop over the range meets undefined
 * values.
 */
namespace Tessary.Constants.Game;

public enum BadStatusType
{
    Poison = 1,
    Paralysis = 2,
    Sick = 3,
    Darkness = 4,
    Curse = 5,
    Silence = 6,
    Seal = 10,
    Freeze = 11,
    Rage = 12,
    DeadlyPoison = 20,
}
