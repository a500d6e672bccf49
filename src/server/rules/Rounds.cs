using System.Globalization;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Rules;

/// <summary>
/// Schedules that come round again. A row with a number of hours in its column ROUND has all its dates moved by whole
/// rounds, forwards or back, to the round that began last.
/// </summary>
static class Rounds
{
    const string Column = "ROUND";
    const int HourSeconds = 3600;

    static readonly string[] starts = [P_STARTDATE, P_EVENT_STARTDATE];
    static readonly string[] dates = [.. starts, P_ENDDATE, P_EVENT_ENDDATE, P_PUBLISH_ENDDATE, P_CLOSE_DATE];

    public static bool HasAny(JsonKeyValue table) => table.P_KEYS.Contains(Column);

    /// <summary>The table as it is sent at that time, without the column.</summary>
    public static JsonKeyValue At(JsonKeyValue table, long now)
    {
        var round = Array.IndexOf(table.P_KEYS, Column);
        if (round < 0) return table;
        var start = Array.FindIndex(table.P_KEYS, starts.Contains);
        return new JsonKeyValue(Sent(table.P_KEYS), Array.ConvertAll(table.P_VALUES, row => Sent(Moved(row))));

        T[] Sent<T>(T[] cells) => [.. cells[..round], .. cells[(round + 1)..]];

        string?[] Moved(string?[] row)
        {
            var period = Seconds(row[round]) * HourSeconds;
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
