using System.Globalization;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Rules;

/// <summary>
/// The world's schedules, of which only those that run are sent. A row with a number of hours in its column ROUND comes
/// round again: all its dates are moved by whole rounds, forwards or back, to the round that began last.
/// </summary>
static class Rounds
{
    const string Column = "ROUND";
    const int HourSeconds = 3600;

    static readonly string[] starts = [P_STARTDATE, P_EVENT_STARTDATE];
    /// <summary>An event's rewards can be fetched for some time after its end.</summary>
    static readonly string[] ends = [P_ENDDATE, P_PUBLISH_ENDDATE];
    static readonly string[] dates = [.. starts, .. ends, P_EVENT_ENDDATE, P_CLOSE_DATE, P_DISP_DATE];

    public static bool IsSchedule(JsonKeyValue table) => table.P_KEYS.Any(starts.Contains);

    /// <summary>What of a table runs at that time, without the column.</summary>
    public static JsonKeyValue At(JsonKeyValue table, long now)
    {
        if (!IsSchedule(table)) return table;
        var round = Array.IndexOf(table.P_KEYS, Column);
        var start = Array.FindIndex(table.P_KEYS, starts.Contains);
        var end = Array.FindIndex(table.P_KEYS, ends.Contains);
        var running = table.P_VALUES.Select(Moved)
            .Where(row => Schedule.IsOpen(Seconds(row[start]), end < 0 ? 0 : Seconds(row[end]), now));
        return new JsonKeyValue(Sent(table.P_KEYS), [.. running.Select(Sent)]);

        T[] Sent<T>(T[] cells) => round < 0 ? cells : [.. cells[..round], .. cells[(round + 1)..]];

        string?[] Moved(string?[] row)
        {
            var period = round < 0 ? 0 : Seconds(row[round]) * HourSeconds;
            if (period < 1) return row;
            var since = now - Seconds(row[start]);
            var shift = since - (since % period + period) % period;
            return [.. row.Select((cell, i) => dates.Contains(table.P_KEYS[i]) ? $"{Seconds(cell) + shift}" : cell)];
        }
    }

    /// <summary>Tells one round of a schedule from its others.</summary>
    public static int NumberOf(long start) => (int)(start / HourSeconds);

    /// <summary>0 for what is no number.</summary>
    public static long Seconds(string? text) =>
        long.TryParse(text, CultureInfo.InvariantCulture, out var seconds) ? seconds : 0;
}
