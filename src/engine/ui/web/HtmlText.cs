using System.Text;

namespace Vantrel.UI;

/// <summary>Gathers the text of a block as labels understand it, and where its links lie.</summary>
sealed class HtmlText(Color32 linkColor)
{
    readonly record struct Style(string Tag, string Start, string End);

    readonly StringBuilder markup = new();
    readonly List<Style> styles = [];
    readonly List<WebLink> links = [];
    /// <summary>Characters that show.</summary>
    int shown, linkStart;
    bool isSpaceDue, isLineStart = true;

    public string? OpenedLink { get; private set; }

    /// <summary>Blanks of any kind and number make one, and none at the ends of lines.</summary>
    public void Write(string text)
    {
        foreach (var character in text)
        {
            if (character is ' ' or '\t' or '\r' or '\n')
            {
                isSpaceDue = !isLineStart;
                continue;
            }
            WriteDueSpace();
            isLineStart = false;
            Show(character);
            // It shows nothing, and keeps labels from taking the text for a tag.
            if (character == '<') Show('\u0001');
        }
    }

    public void BreakLine()
    {
        Show('\n');
        isSpaceDue = false;
        isLineStart = true;
    }

    public void Open(string tag, string start, string end)
    {
        WriteDueSpace();
        styles.Add(new Style(tag, start, end));
        markup.Append(start);
    }

    /// <summary>An unknown colour changes nothing.</summary>
    public void OpenColor(string tag, string color)
    {
        var isColor = color.StartsWith('#')
            ? Color.TryParse(color, out _) : color.Length > 0 && color.All(char.IsAsciiLetter);
        Open(tag, isColor ? $"<color={color}>" : "", isColor ? "</color>" : "");
    }

    public void OpenLink(string address)
    {
        EndLink();
        if (address.Length == 0) return;
        Open("a", $"<color=#{linkColor.R:x2}{linkColor.G:x2}{linkColor.B:x2}>", "</color>");
        OpenedLink = address;
        linkStart = shown;
    }

    public void Close(string tag)
    {
        var index = styles.FindLastIndex(style => style.Tag == tag);
        if (index < 0) return;
        if (tag == "a") EndLink();
        markup.Append(styles[index].End);
        styles.RemoveAt(index);
    }

    /// <summary>False without any text. What is open goes on in the next block.</summary>
    public bool TryTake(out string text, out WebLink[] found)
    {
        var link = OpenedLink;
        EndLink();
        text = markup.ToString();
        found = [.. links];
        var isAny = !string.IsNullOrWhiteSpace(text) && shown > 0;
        markup.Clear();
        links.Clear();
        shown = 0;
        linkStart = 0;
        isSpaceDue = false;
        isLineStart = true;
        OpenedLink = link;
        foreach (var style in styles) markup.Append(style.Start);
        return isAny;
    }

    void EndLink()
    {
        if (OpenedLink is { } address && shown > linkStart)
            links.Add(new WebLink(linkStart, shown - linkStart, address));
        OpenedLink = null;
    }

    void WriteDueSpace()
    {
        if (isSpaceDue) Show(' ');
        isSpaceDue = false;
    }

    void Show(char character)
    {
        markup.Append(character);
        shown++;
    }
}
