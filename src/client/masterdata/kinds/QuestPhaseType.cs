/*
 * Parts the adventure phases of a quest from its battles, with 0 for neither.
 */
namespace Tessary.Constants.Game;

public enum QuestPhaseType
{
    None = 0,
    Adventure = 1,
    Battle = 2,
}
