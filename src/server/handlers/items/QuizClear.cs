/*
 * Claims a quiz's reward against its completion switch, with null for the needed switch as a quiz
 * has no precondition, and then tells the quiz's id back.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Rewards a quiz answered all right.</summary>
sealed class QuizClear() : RequestHandler(URL_QUIZ_CLEAR)
{
    public override void Answer(Exchange exchange)
    {
        var id = exchange.Number(P_QUIZ_ID);
        var (quiz, texts) = exchange.Rules.Get<QuizMst>(id);
        exchange.Claim(null, quiz.SWITCH_COMPValue(texts), quiz.REWARDValue(texts));
        exchange.Tell<T_OPE_QUIZ, OpeQuiz>(new OpeQuiz { QuizId = $"{id}" });
    }
}
