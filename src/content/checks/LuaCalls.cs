/*
 * Splits a Lua script into tokens and answers questions by looking at neighbouring tokens; it
 * neither parses the grammar nor runs anything. The constructor fills tokens, then Meant, which
 * needs the finished list, and then constants from the raw text. The other members rely on these
 * and search tokens anew whenever they are asked. All and GivenFields recognise a call by IsCall,
 * and All gets its numbers from ArgumentsFrom and NumberOf, which looks names up in constants.
 */
using System.Text.RegularExpressions;

namespace Vantrel.Content.Checks;

/// <summary>The calls in a script, and what it says of the names in them.</summary>
sealed partial class LuaCalls
{
    readonly List<(string Text, int Line)> tokens = [];
    /// <summary>Numbers that names stand for, as in "local guest, runs = 502, 2"; null for one with several.</summary>
    readonly Dictionary<string, int?> constants = [];

    public LuaCalls(string text)
    {
        var line = 1;
        foreach (Match token in Token().Matches(text))
        {
            if (token.Groups["code"].Success) tokens.Add((token.Value, line));
            // Added after the token is stored, so a text over several lines has the line where it
            // starts. Comments and blanks aren't stored, but their line breaks count.
            line += token.Value.AsSpan().Count('\n');
        }
        for (var i = 0; i < tokens.Count; i++)
            if (!IsCall(i) && IsName(tokens[i].Text)) Meant.Add(tokens[i].Text);
        // A name that is assigned again becomes null and stays so: after "runs = 2" and "runs =
        // 3", the text alone doesn't tell which number a call would get.
        foreach (Match match in Constants().Matches(text))
            foreach (var (name, value) in match.Groups[1].Value.Split(',').Zip(match.Groups[2].Value.Split(',')))
                constants[name.Trim()] = !constants.ContainsKey(name.Trim()) && int.TryParse(value, out var number)
                    ? number
                    : null;
    }

    /// <summary>Names that stand elsewhere than in calls: functions, parameters, variables.</summary>
    public HashSet<string> Meant { get; } = [];

    /// <summary>The scripts that this one asks for by name.</summary>
    public IEnumerable<(string Name, int Line)> Libraries => TextsGivenTo("require");

    /// <summary>Those that it defines.</summary>
    public IEnumerable<(string Name, int Line)> Functions =>
        from word in tokens.Index().Skip(1)
        where tokens[word.Index - 1].Text == "function" && IsName(word.Item.Text)
            && tokens.ElementAtOrDefault(word.Index + 1).Text == "("
        select word.Item;

    /// <summary>Whether a function stands elsewhere than in its definition.</summary>
    public bool Uses(string function) => tokens.Index()
        .Any(word => word.Item.Text == function && (word.Index == 0 || tokens[word.Index - 1].Text != "function"));

    /// <summary>What some functions get first, where that is a text.</summary>
    public IEnumerable<(string Text, int Line)> TextsGivenTo(params string[] functions) =>
        from call in tokens.Index()
        where functions.Contains(call.Item.Text)
        let text = tokens.Skip(call.Index + 1).SkipWhile(static token => token.Text == "(").FirstOrDefault()
        where text.Text is ['"' or '\'', ..]
        select (text.Text[1..^1], text.Line);

    /// <summary>Each with its arguments, as far as they are plain numbers.</summary>
    public IEnumerable<(string Function, int Line, List<int?> Arguments)> All()
    {
        for (var i = 0; i < tokens.Count; i++)
            if (IsCall(i))
                yield return (tokens[i].Text, tokens[i].Line, tokens[i + 1].Text == "(" ? ArgumentsFrom(i + 2) : []);
    }

    /// <summary>The fields of tables that functions get, as "rest" in "fights { rest = 1.5 }".</summary>
    public IEnumerable<(string Function, string Field, int Line)> GivenFields()
    {
        for (var call = 0; call < tokens.Count; call++)
        {
            if (!IsCall(call) || tokens[call + 1].Text != "{") continue;
            var depth = 0;
            for (var at = call + 2; at < tokens.Count && depth >= 0; at++)
            {
                var word = tokens[at].Text;
                // Depth 0 is the table itself: "fights { rest = 1.5, prize = { id = 3 } }" gives
                // rest and prize, but not id.
                if (depth == 0 && tokens[at - 1].Text is "{" or "," or ";" && at + 1 < tokens.Count
                    && tokens[at + 1].Text == "=" && IsName(word))
                    yield return (tokens[call].Text, word, tokens[at].Line);
                // Loops with while and for are counted by their do alone, as they have a single
                // end. The table's own bracket brings depth to -1, which stops the loop.
                depth += word is "(" or "{" or "[" or "function" or "if" or "do" or "repeat" ? 1
                    : word is ")" or "}" or "]" or "end" or "until" ? -1 : 0;
            }
        }
    }

    /// <summary>What the script reads from the table that one of its functions gets.</summary>
    public HashSet<string> FieldsOf(string function)
    {
        // Only the first mention counts: unless it follows the word function, the result is empty.
        // Two tokens on, past the bracket, stands the first parameter, and fields after its name
        // are gathered from the whole script.
        var start = tokens.FindIndex(token => token.Text == function);
        if (start < 1 || tokens[start - 1].Text != "function") return [];
        var table = tokens[start + 2].Text;
        return [.. tokens.Index().Skip(2)
            .Where(token => tokens[token.Index - 1].Text == "." && tokens[token.Index - 2].Text == table)
            .Select(static token => token.Item.Text)];
    }

    /// <summary>
    /// A name after a dot or colon is left out, so "guest.go(1)" is no call of go here, and go
    /// lands in Meant.
    /// </summary>
    bool IsCall(int at) => at + 1 < tokens.Count && tokens[at + 1].Text[0] is '(' or '{' or '"' or '\''
        && IsName(tokens[at].Text)
        && (at == 0 || tokens[at - 1].Text is not ("." or ":" or "function"));

    List<int?> ArgumentsFrom(int at)
    {
        var arguments = new List<int?>();
        var depth = 0;
        var words = new List<string>();
        for (; at < tokens.Count; at++)
        {
            var word = tokens[at].Text;
            if (depth == 0 && word is "," or ")")
            {
                // With guest = 502, "(guest, -1, f(2, 3))" gives 502, null, null: -1 is two
                // tokens, and the comma between 2 and 3 doesn't divide, as depth is 1 there.
                arguments.Add(words is [var only] ? NumberOf(only) : null);
                words.Clear();
                if (word == ")") break;
                continue;
            }
            depth += word is "(" or "{" or "[" ? 1 : word is ")" or "}" or "]" ? -1 : 0;
            words.Add(word);
        }
        return arguments;
    }

    int? NumberOf(string word) => int.TryParse(word, out var number) ? number : constants.GetValueOrDefault(word);

    static bool IsName(string token) => (char.IsAsciiLetter(token[0]) || token[0] == '_') && !Keyword().IsMatch(token);

    /// <summary>
    /// The order of the alternatives matters: comments come before the single character, or --
    /// would become two tokens, and --[[ comes before --, or a long comment would end with its
    /// first line. Operators are split into characters, so == is two tokens.
    /// </summary>
    [GeneratedRegex("""--\[\[.*?\]\]|--[^\n]*|\s+|(?<code>"(\\.|[^"\\])*"|'(\\.|[^'\\])*'|\[\[.*?\]\]|\w+|.)""",
        RegexOptions.Singleline)]
    private static partial Regex Token();

    [GeneratedRegex(@"^\s*(?:local\s+)?(\w+(?:\s*,\s*\w+)*)\s*=\s*([^=\n]+?)\s*$", RegexOptions.Multiline)]
    private static partial Regex Constants();

    [GeneratedRegex("^(and|break|do|else|elseif|end|for|function|if|in|local|not|or|repeat|return|then|until|while)$")]
    private static partial Regex Keyword();
}
