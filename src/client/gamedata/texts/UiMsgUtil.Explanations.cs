namespace Tessary.Util;

public static partial class UiMsgUtil
{
    /// <summary>A number of the explanation: its quote, its value, and how it reads.</summary>
    delegate string Marker(int quote, int entry, int parameter, int value, string text);

    /// <summary>The kind of row that an explanation belongs to.</summary>
    public enum ProcessType
    {
        Skill = 0,
        PassiveSkill = 1,
        ArkLv = 2,
    }

    /// <summary>
    /// Fills "{0}", "{1}" and so on with numbers of the process list. A quote names one by entry and parameter, both
    /// counted from 1, and how it reads: 0 in hundredths, 1 as it stands.
    /// </summary>
    public static string? GetSubstitutProcessExplain(
        ProcessType processType, string? explain, string? explainQuote, string? processInfo) =>
        Substitute(processType, explain, explainQuote, processInfo, static (_, _, _, _, text) => text);

    /// <summary>The same with the numbers of the first list green where the second one differs.</summary>
    public static string? GetSubstitutProcessExplainForLvUp(
        ProcessType processType, string? explain,
        string? explainQuote1, string? explainQuote2, string? processInfo1, string? processInfo2)
    {
        if (string.IsNullOrEmpty(processInfo2)) return explain;
        var otherQuotes = explainQuote2?.Split(UtilityConst.Connma) ?? [];
        var others = processInfo2.Split(UtilityConst.Atmark);
        return Substitute(processType, explain, explainQuote1, processInfo1, (quote, entry, parameter, value, text) =>
        {
            var isSame = quote < otherQuotes.Length && otherQuotes[quote].Length > 0
                && entry < others.Length && Number(Parameter(others[entry], parameter)) == value;
            return isSame ? text : $"<color=green>{text}</color>";
        });
    }

    static string? Substitute(ProcessType type, string? explain, string? quoteList, string? processInfo, Marker mark)
    {
        if (string.IsNullOrEmpty(explain) || string.IsNullOrEmpty(quoteList) || string.IsNullOrEmpty(processInfo)
            || type == ProcessType.Skill)
            return explain;
        var entries = processInfo.Split(UtilityConst.Atmark);
        var quotes = quoteList.Split(UtilityConst.Connma);
        var placeholder = 0;
        for (var i = 0; i < quotes.Length; i++)
        {
            var quote = new PackedText(quotes[i]);
            var entry = quote.Number(0) - 1;
            if (quote.Count < 3 || entry < 0 || entry >= entries.Length) continue;
            var parameter = Parameter(entries[entry], quote.Number(1));
            var value = Number(parameter);
            var text = quote.Number(2) switch
            {
                0 => (value / 100).ToString(CultureInfo.InvariantCulture),
                1 => parameter,
                _ => "",
            };
            explain = explain.Replace($"{{{placeholder++}}}", mark(i, entry, quote.Number(1), value, text));
        }
        return explain;
    }

    /// <summary>Parameters follow the process id; long entries have a probability between them.</summary>
    static string Parameter(string entry, int number)
    {
        var fields = new PackedText(entry);
        return fields[fields.Count > 11 ? number + 1 : number];
    }

    static int Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
