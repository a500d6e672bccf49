/*
 * Picks out the rows of a collector, its events or a quiz by comparing one column across the whole
 * table, so a call costs a full pass and nothing is cached.
 */
using Tessary.Master;

namespace Tessary.Util;

public static partial class MasterUtil
{
    /// <param name="isFirst">The entries open from the start; otherwise those that wait for a switch.</param>
    public static List<MonsterCollectorDetailMst> GetMonsterCollectorDetailMstList(int monsCollectorID, bool isFirst)
    {
        var accessor = GetMonsterCollectorDetailMstAccessor();
        var rows = ListOf(accessor, monsCollectorID, row => row.MONSTER_COLLECTOR_ID);
        // Drops each row whose "needs no switch" differs from isFirst: with true, a row that needs
        // "12" compares false to true and goes; with false it stays and the empty ones go.
        rows.RemoveAll(row => string.IsNullOrEmpty(row.SWITCH_NEEDValue(accessor)) != isFirst);
        return rows;
    }

    public static List<MonsterCollectorEventMst> GetMonsterCollectorEventMstList(int monsCollectorID) =>
        ListOf(GetMonsterCollectorEventMstAccessor(), monsCollectorID, row => row.MONSTER_COLLECTOR_ID);

    /// <summary>The first page of a novel.</summary>
    public static BookNovelDetailMst GetBookNovelDetailMst(int id) =>
        GetBookNovelDetailMstList(id).FirstOrDefault();

    public static List<QuizQuestionMst> GetQuizQuestionMstList(int quizId) =>
        ListOf(GetQuizQuestionMstAccessor(), quizId, row => row.QUIZ_ID);
}
