/*
 * Directs quiz rows to the shared list in DataManager.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class OpeQuizResponse : ListResponse<T_OPE_QUIZ, OpeQuiz>
{
    protected override List<OpeQuiz> Target => DataManager.Instance.OpeQuizList;
}
