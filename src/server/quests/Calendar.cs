using Vantrel.Server.Field;
using Vantrel.Server.Home;

namespace Vantrel.Server.Quests;

/// <summary>Keeps up with time, for a player who comes back and for a game that was left running.</summary>
static class Calendar
{
    /// <summary>Tells the schedules that run, and settles what time has done to the player's records.</summary>
    public static void Turn(Exchange exchange)
    {
        foreach (var (code, table) in exchange.World.Tables)
            if (Rounds.IsSchedule(table)) exchange.Tell(code, Rounds.At(table, exchange.Time.Seconds));
        EventDungeons.Settle(exchange);
        LimitedEvents.Settle(exchange);
        Mailbox.TidyUp(exchange);
        new Orbs(exchange.Player, exchange.Rules, exchange.Time).Begin();
    }
}
