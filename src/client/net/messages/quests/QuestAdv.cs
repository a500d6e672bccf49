namespace Tessary.Connect;

/// <summary>Reports a quest that is a story scene, once that is over.</summary>
[ServerAction("QUEST_ADV", "u2Zd8AD4", "giVKgv43YzLqErQM", "fxtNUdWeAtitesH3", Error = "0304")]
public sealed class QuestAdv(int questID, int questCategory)
    : UserRequest(T_OPE_QUEST.GetJson($"{questID}", $"{questCategory}", "", "", false));
