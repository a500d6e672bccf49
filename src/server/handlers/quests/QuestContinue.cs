/*
 * Takes the continue price from the battle defines, where it is found by its text key, and counts
 * the continue.
 */
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Sells another chance after a defeat.</summary>
sealed class QuestContinue() : RequestHandler(URL_QUEST_CONTINUE)
{
    const string Price = "BATTLE_DEFINE_CONTINUE_COST";

    public override void Answer(Exchange exchange)
    {
        // Quest id 0 means that no quest is running.
        if (exchange.Player.Running.Value.Quest.QuestId == 0) throw Refusal.NotNow;
        var defines = exchange.Rules.All<BattleDefineMst>();
        defines.FindString(Price, out var price);
        exchange.Goods.Pay(price.DEFINE_VALUEValue(defines));
        // Counted up before it is told, so the first continue reports 1.
        exchange.Tell<T_USER_QUEST_START_INFO, UserQuestStartInfo>(new UserQuestStartInfo
        {
            QuestStartTime = exchange.Player.Running.Value.StartTime,
            ContinueCnt = ++exchange.Player.QuestRun.Value.ContinueCnt,
        });
    }
}
