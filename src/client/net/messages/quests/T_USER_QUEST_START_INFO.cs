using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_USER_QUEST_START_INFO()
    : RecordTable<T_USER_QUEST_START_INFO, UserQuestStartInfo>(ConnectkeyConst.T_USER_QUEST_START_INFO,
    Column(P_QUEST_START_TIME, (ref r) => ref r.QuestStartTime));
