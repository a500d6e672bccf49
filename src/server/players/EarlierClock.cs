using System.Globalization;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Players;

/// <summary>
/// The machine's clock was ahead, and is right again. What the player did in that future happened now, and what was
/// still to come then is as far away as it was.
/// </summary>
static class EarlierClock
{
    static readonly string[] days =
        [P_LAST_ACCESS_YMD, P_START_YMD, P_USE_YMD, P_SENDYMD, P_READYMD, P_FIRST_CLEAR_DATE];
    /// <summary>In Japan.</summary>
    static readonly string[] dates =
        [P_ORB_USE_DATE, P_CONQUER_CLEARTIME, P_STARTDATE, P_ENDDATE, P_LAST_CLEAR_DATE, P_BATTLE_TIME];
    static readonly string[] universalDates = [P_SHIELD_TIME, P_LAST_BUY_DATE];
    static readonly string[] seconds =
        [P_HARVEST_TIMER, P_LAST_ACCESS_DATE, P_SENDDATE, P_READDATE, P_CREATEDATE];

    /// <summary>Notes that the player is here now, and that nothing lies behind in the future.</summary>
    public static void Arrive(Player player, GameTime now)
    {
        ref var last = ref player.LastAccess.Value.Date;
        if (GameTime.Read(last) is { } seen && seen > now.Japan)
        {
            var ahead = seen - now.Japan;
            player.Rewrite((column, cell) =>
                days.Contains(column) ? int.TryParse(cell, out var day) && day > now.Day ? $"{now.Day}" : cell
                : dates.Contains(column) ? Moved(cell, now.Japan, ahead)
                : universalDates.Contains(column) ? Moved(cell, now.Instant, ahead)
                : seconds.Contains(column) ? Moved(cell, now.Seconds, (long)Math.Ceiling(ahead.TotalSeconds))
                : cell);
        }
        last = now.Text;
    }

    static string Moved(string cell, DateTime now, TimeSpan ahead) => GameTime.Read(cell) is { } date && date > now
        ? GameTime.Write(date - ahead > now ? date - ahead : now)
        : cell;

    static string Moved(string cell, long now, long ahead) =>
        long.TryParse(cell, CultureInfo.InvariantCulture, out var date) && date > now
            ? $"{Math.Max(date - ahead, now)}"
            : cell;
}
