using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Reports a quest that is a story scene, once that is over.</summary>
public sealed class QuestAdv(int questID, int questCategory)
    : UserRequest(AT_QUEST_ADV, ATK_QUEST_ADV, URL_QUEST_ADV,
        T_OPE_QUEST.GetJson($"{questID}", $"{questCategory}", "", "", false));
