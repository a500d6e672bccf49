using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Ends the running quest without a reward.</summary>
sealed class QuestGiveUp() : RequestHandler(URL_QUEST_GIVEUP)
{
    public override void Answer(Exchange exchange)
    {
        exchange.Player.Running.Value = default;
        exchange.Player.Enemies.All.Clear();
    }
}
