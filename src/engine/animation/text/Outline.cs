/*
 * Reads indented text in two ways. Read parses each line into words and nests it under the nearest
 * line above with less indentation, while Split only cuts the text into sections at its top lines
 * and leaves their content unparsed. Both give the file and a line number counted from 1 to the
 * word reader, for its messages.
 */
using Vantrel.Templates;

namespace Vantrel.Animation;

/// <summary>
/// Texts in which indentation nests and each line is words: "name" or "name=value". "#" begins a comment.
/// </summary>
static class Outline
{
    public static List<OutlineLine> Read(string text, string file)
    {
        var top = new List<OutlineLine>();
        // The lines that may still take children, with indents growing towards the top. After
        // indents 0, 2 and 4, a line at 2 removes the 4 and the 2 and goes under the 0.
        var open = new Stack<(int Indent, OutlineLine Line)>();
        var number = 0;
        foreach (var raw in text.AsSpan().EnumerateLines())
        {
            number++;
            var content = raw.Trim();
            if (content.Length == 0 || content[0] == '#') continue;
            // Finds something each time, as blank lines have been skipped.
            var indent = raw.IndexOfAnyExcept(' ');
            if (raw[indent] == '\t') throw new ContentException(file, number, "indent with spaces, not tabs");
            var line = new OutlineLine(file, number);
            new WordReader(content.ToString(), file, number).ReadAll(line.Words);
            while (open.Count > 0 && open.Peek().Indent >= indent) open.Pop();
            (open.Count > 0 ? open.Peek().Line.Lines : top).Add(line);
            open.Push((indent, line));
        }
        return top;
    }

    /// <summary>Each top line's first word with the text from there to the next one.</summary>
    public static IEnumerable<(string Name, string Text)> Split(string text, string file)
    {
        var lines = text.ReplaceLineEndings("\n").Split('\n');
        var start = -1;
        // Runs one step past the last line, so that the final section is given out too.
        for (var i = 0; i <= lines.Length; i++)
        {
            // Blank, indented and comment lines stay with the section before them; those ahead of
            // the first top line are dropped.
            if (i < lines.Length && (lines[i].Length == 0 || lines[i][0] is ' ' or '#' or '\t')) continue;
            if (start >= 0)
            {
                var name = new WordReader(lines[start], file, start + 1).ReadName("a name");
                yield return (name, string.Join('\n', lines[start..i]));
            }
            start = i;
        }
    }
}
