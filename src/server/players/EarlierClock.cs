using System.Globalization;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Players;

/// <summary>
/// The machine's clock was ahead, and is right again: what the player did in that future happened now.
/// </summary>
static class EarlierClock
{
    static readonly string[] days =
        [P_LAST_ACCESS_YMD, P_START_YMD, P_USE_YMD, P_SENDYMD, P_READYMD, P_FIRST_CLEAR_DATE];
    /// <summary>In Japan.</summary>
    static readonly string[] dates = [P_ORB_USE_DATE, P_LAST_CLEAR_DATE, P_BATTLE_TIME];
    static readonly string[] seconds =
        [P_HARVEST_TIMER, P_LAST_ACCESS_DATE, P_SENDDATE, P_READDATE, P_CREATEDATE];

    /// <summary>Notes that the player is here now, and that nothing lies behind in the future.</summary>
    public static void Arrive(Exchange exchange)
    {
        var player = exchange.Player;
        var now = exchange.Time;
        ref var last = ref player.LastAccess.Value.Date;
        if (GameTime.Read(last) > now.Japan)
            player.Rewrite((column, cell) =>
                days.Contains(column) ? Earlier(cell, now.Day)
                : seconds.Contains(column) ? Earlier(cell, now.Seconds)
                : dates.Contains(column) ? Earlier(cell, now.Japan)
                : column == P_LAST_BUY_DATE ? Earlier(cell, now.Instant)
                : cell);
        last = now.Text;
        foreach (var conquest in player.Conquests.ToList())
            if (exchange.Rules.TryGet<ConquerTimeMst>(conquest.ConquerTimeId, out var time))
                player.Conquests[conquest.ConquerQuestId].ConquerCleartime =
                    Earlier(conquest.ConquerCleartime, now.Japan.AddMinutes(time.NEED_TIME));
        var shield = player.ArenaVisit.Value;
        player.Arena.Value.shield_time = EndOf(player.Arena.Value.shield_time, shield.ShieldFrom,
            GameTime.Read(shield.ShieldUntil) - GameTime.Read(shield.ShieldFrom), now.Instant);
    }

    /// <summary>
    /// When something is over that takes so long. What began in the future began now; should the clock get there after
    /// all, it was wrong meanwhile.
    /// </summary>
    /// <param name="whole">Null when it isn't known.</param>
    public static string EndOf(string end, string start, TimeSpan? whole, DateTime now) =>
        whole is null || GameTime.Read(start) is not { } began ? end
        : began > now ? Earlier(end, now + whole.Value)
        : GameTime.Write(began + whole.Value);

    static string Earlier(string cell, DateTime latest) =>
        GameTime.Read(cell) > latest ? GameTime.Write(latest) : cell;

    static string Earlier(string cell, long latest) =>
        long.TryParse(cell, CultureInfo.InvariantCulture, out var number) && number > latest ? $"{latest}" : cell;
}
