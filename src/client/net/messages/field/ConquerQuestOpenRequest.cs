/*
 * Asks to open a conquer quest, sending just its id.
 */
namespace Tessary.Connect;

[ServerAction("CONQUER_QUEST_OPEN", "8H2AqCxc", "5zpYZqXpQ6KfcELm", "IgMkB7HY6BDXHVtP")]
public sealed class ConquerQuestOpenRequest(int conquerQuestId)
    : UserRequest(T_OPE_CONQUER_QUEST_ID.GetJson(conquerQuestId));
