/*
 * Converts the text of templates into trees of TemplateNode and back. Read gets whole logical
 * lines from ReadLines, cuts each with a WordReader and finds its parent by comparing its
 * indentation with a stack of open objects. Values stay raw text here; TextValue parses them once
 * the type of the member is known. Write walks the tree in the other direction and indents by one
 * blank per level.
 */
using System.Text;

namespace Vantrel.Templates;

/// <summary>
/// The text form of templates and scenes. Indentation nests; "+ Type member=value …" adds a component, any other line
/// an object: "name word=value …" or "name : base …". Deeper lines below a component go on with its members. A line
/// that begins with "#" is a comment, and one with an open bracket goes on in the next.
/// </summary>
public static class TemplateText
{
    public static List<TemplateNode> Read(string text, string file)
    {
        var roots = new List<TemplateNode>();
        // The objects that enclose the current line, outermost at the bottom. Indents rise
        // strictly towards the top, because a line pops everything that is not shallower before it
        // is pushed.
        var open = new Stack<(int Indent, TemplateNode Node)>();
        (int Indent, TemplatePart Part)? lastPart = null;
        foreach (var (number, line) in ReadLines(text))
        {
            // ReadLines skips blank lines, so content has at least one character.
            var content = line.TrimStart(' ');
            if (content[0] == '\t') throw new ContentException(file, number, "indent with spaces, not tabs");
            var indent = line.Length - content.Length;
            var words = new WordReader(content, file, number);

            // Must come before the test for "+": below a component at indent 1, a line at indent 3
            // is read as more members, whatever it begins with.
            if (lastPart is { } part && indent > part.Indent)
            {
                words.ReadAll(part.Part.Members);
                continue;
            }
            // A line that is not deeper ends the component. With objects open at 0, 2 and 4, a
            // line at 2 pops 4 and 2, and the object at 0 becomes its parent.
            lastPart = null;
            while (open.Count > 0 && open.Peek().Indent >= indent) open.Pop();
            if (content[0] == '+')
            {
                if (open.Count == 0) throw new ContentException(file, number, "a component needs an object above it");
                words.Skip('+');
                var added = new TemplatePart(file, number, words.ReadName("a component type"));
                words.ReadAll(added.Members);
                open.Peek().Node.Parts.Add(added);
                lastPart = (indent, added);
                continue;
            }
            var node = new TemplateNode(file, number, words.ReadName("an object name"));
            if (words.Skip(':')) node.Base = words.ReadName("a template name");
            words.ReadAll(node.Words);
            (open.Count > 0 ? open.Peek().Node.Children : roots).Add(node);
            open.Push((indent, node));
        }
        return roots;
    }

    public static string Write(IEnumerable<TemplateNode> roots)
    {
        var text = new StringBuilder();
        foreach (var root in roots) Write(text, root, 0);
        return text.ToString();
    }

    static IEnumerable<(int Number, string Line)> ReadLines(string text)
    {
        // The number of the first physical line, counted from 1, stands for the whole joined line
        // in error messages.
        var first = 0;
        var joined = "";
        foreach (var (index, line) in text.ReplaceLineEndings("\n").Split('\n').Index())
        {
            // Also holds inside an open bracket, so a list can have comments between its lines.
            if (line.AsSpan().TrimStart(' ').TrimEnd() is [] or ['#', ..]) continue;
            if (joined == "")
            {
                first = index + 1;
                joined = line.TrimEnd();
            }
            else joined = $"{joined} {line.Trim()}";
            if (HasOpenBracket(joined)) continue;
            yield return (first, joined);
            joined = "";
        }
        // The text ended inside a bracket. The rest is handed out rather than dropped, so that
        // WordReader can reject the unclosed value.
        if (joined != "") yield return (first, joined);
    }

    /// <summary>
    /// An unclosed quote does not carry a line on: the result is false, and the reader then reports
    /// the quote on that line.
    /// </summary>
    static bool HasOpenBracket(string line)
    {
        var depth = 0;
        var quoted = false;
        for (var i = 0; i < line.Length; i++)
        {
            if (quoted && line[i] == '\\') i++;
            else if (line[i] == '"') quoted = !quoted;
            else if (!quoted) depth += line[i] is '[' or '{' ? 1 : line[i] is ']' or '}' ? -1 : 0;
        }
        return depth > 0 && !quoted;
    }

    static void Write(StringBuilder text, TemplateNode node, int indent)
    {
        text.Append(' ', indent).Append(Quote(node.Name));
        if (node.Base is not null) text.Append(" : ").Append(Quote(node.Base));
        Write(text, node.Words);
        foreach (var part in node.Parts)
        {
            // Components stand as deep as child objects. A child line after them is thus not
            // deeper than the component and is not taken for its members.
            text.Append(' ', indent + 1).Append("+ ").Append(part.Type);
            Write(text, part.Members);
        }
        foreach (var child in node.Children) Write(text, child, indent + 1);
    }

    static void Write(StringBuilder text, List<TemplateWord> words)
    {
        foreach (var word in words)
        {
            text.Append(' ').Append(word.Name);
            // An empty value is written as the bare name, which ReadAll turns into an empty value
            // again.
            if (word.Value.Length > 0) text.Append('=').Append(word.Value);
        }
        text.Append('\n');
    }

    /// <summary>
    /// Quotes names that would otherwise be cut or taken for a component or comment. Backslashes
    /// are doubled first, or those added for the quotes would be doubled too: a "b" becomes "a
    /// \"b\"".
    /// </summary>
    static string Quote(string name) =>
        name.AsSpan().IndexOfAny(" :=\"") < 0 && name.Length > 0 && name[0] is not ('+' or '#')
            ? name
            : $"\"{name.Replace("\\", "\\\\").Replace("\"", "\\\"")}\"";
}
