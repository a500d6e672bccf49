/*
 * Finds a quest's phases through its QUEST_PHASE_GROUP_ID, not its own id, so quests that share a
 * group get the same phases.
 */
using Tessary.Master;
using static Tessary.Master.MasterConst;
using QuestPhaseMst = Tessary.Master.QuestPhaseMst;

namespace Tessary.Util;

public static partial class MasterUtil
{
    public static List<QuestPhaseMst> GetQuestPhaseMstList(int questID) => GetSomeoneMstList(
        GetQuestMst(questID).QUEST_PHASE_GROUP_ID, QuestPhaseMstCrc32, GetQuestPhaseMstAccessor,
        GetQuestPhaseMstPrimaryID, GetQuestPhaseMstSecondaryID);
}
