/*
 * Names the cumulative event reward; a default value of 0 matches nothing.
 */
namespace Tessary.Constants.Game;

public enum EventRewardType
{
    EventRewardTypeCumulative = 1,
}
