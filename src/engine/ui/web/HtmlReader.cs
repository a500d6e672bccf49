/*
 * Cuts a page at its tags and makes a flat list of blocks, without building a tree. Text between
 * tags gathers in an HtmlText; Enter and Leave handle the tags, and those that bound a block call
 * Close, which turns the gathered text into one. Kind, marker, open lists and language are the
 * state that Close reads, so the order of changing them and closing matters throughout. Read makes
 * a new reader for each page and sorts out languages at the end.
 */
using System.Globalization;
using System.Net;
using System.Text.RegularExpressions;

namespace Vantrel.UI;

/// <summary>
/// Reads the simple pages that games show: headings, paragraphs, lists, pictures and links, in bold, italics and
/// colours. Of everything else only the text counts; scripts and styles don't.
/// </summary>
sealed partial class HtmlReader
{
    /// <summary>Lists that are open. An ordered one counts its items.</summary>
    sealed class List(bool isOrdered)
    {
        int count;

        public string NextMarker() => isOrdered ? $"{++count}." : "•";
    }

    readonly List<WebBlock> blocks = [];
    readonly Stack<List> lists = new();
    /// <summary>
    /// Only tags with a lang attribute are here, with their names so that Leave can tell which one
    /// ends.
    /// </summary>
    readonly Stack<(string Tag, string Language)> languages = new();
    readonly HtmlText text;
    WebBlockKind kind;
    /// <summary>
    /// Waits for the next block that has text: in "&lt;li&gt;&lt;p&gt;" the paragraph's Close finds
    /// none yet and leaves it standing.
    /// </summary>
    string marker = "";

    HtmlReader(Color32 linkColor) => text = new HtmlText(linkColor);

    /// <param name="language">
    /// Such as "en". Where a page has texts in it, those in other languages are left out.
    /// </param>
    /// <param name="isDead">Tells of a link's address that it leads nowhere: the link is left out.</param>
    public static List<WebBlock> Read(string html, Color32 linkColor, string language = "",
        Predicate<string>? isDead = null)
    {
        var reader = new HtmlReader(linkColor);
        var at = 0;
        while (at < html.Length)
        {
            var tag = Tag.Match(html, at);
            var end = tag.Success ? tag.Index : html.Length;
            // Entities are decoded after the cutting, so "&lt;b&gt;" stays text and never becomes
            // a tag.
            reader.text.Write(WebUtility.HtmlDecode(html[at..end]));
            if (!tag.Success) break;
            at = tag.Index + tag.Length;
            var name = tag.Groups["name"].Value.ToLowerInvariant();
            var attributes = tag.Groups["attributes"].Value;
            if (tag.Groups["end"].Length == 0 && (name is "script" or "style" or "title"
                || (name == "a" && isDead?.Invoke(ValueOf(attributes, "href")) == true)))
            {
                // Jumps to the closing tag, which the next round reads as usual, and so passes
                // over the text between. Without a closing tag the rest of the page is dropped.
                at = html.IndexOf($"</{name}", at, StringComparison.OrdinalIgnoreCase);
                if (at < 0) break;
            }
            else if (tag.Groups["end"].Length > 0) reader.Leave(name);
            else reader.Enter(name, attributes);
        }
        // Text after the last tag has nothing else to close it.
        reader.Close();
        // With blocks in "en", "ja" and none, asking for "en" removes the "ja" one, and asking for
        // "fr" keeps all three. The codes must match exactly: "en-US" isn't "en".
        if (language != "" && reader.blocks.Exists(block => block.Language == language))
            reader.blocks.RemoveAll(block => block.Language != "" && block.Language != language);
        return reader.blocks;
    }

    /// <summary>
    /// Comments come first, or the last form would end them at the first '&gt;' inside. Quoted
    /// values are matched whole, so a '&gt;' in them doesn't end the tag.
    /// </summary>
    [GeneratedRegex("""
        <!--.*?--> | <(?<end>/?) (?<name>[a-z][a-z0-9]*) (?<attributes>(?>"[^"]*"|'[^']*'|[^"'>])*)> | <[!?][^>]*>
        """, RegexOptions.IgnoreCase | RegexOptions.Singleline | RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Tag { get; }

    [GeneratedRegex("""(?<name>[\w-]+)\s*=\s*(?:"(?<value>[^"]*)"|'(?<value>[^']*)'|(?<value>[^\s"']+))""")]
    private static partial Regex Attribute { get; }

    /// <summary>
    /// The first attribute of that name counts. A missing one gives the same empty text as an empty
    /// one.
    /// </summary>
    static string ValueOf(string attributes, string name)
    {
        foreach (Match attribute in Attribute.Matches(attributes))
            if (attribute.Groups["name"].Value.Equals(name, StringComparison.OrdinalIgnoreCase))
                return WebUtility.HtmlDecode(attribute.Groups["value"].Value);
        return "";
    }

    void Enter(string name, string attributes)
    {
        // Runs before the new language is pushed, so that a block it closes still gets the outer
        // one. A picture has no closing tag to pop a language and reads its own in Begin.
        Begin(name, attributes);
        if (name != "img" && ValueOf(attributes, "lang") is not "" and var language) languages.Push((name, language));
    }

    void Leave(string name)
    {
        End(name);
        if (!languages.TryPeek(out var open) || open.Tag != name) return;
        // Tags such as span don't close a block in End, and Close takes the language from the top
        // of the stack, so it has to come before Pop.
        Close();
        languages.Pop();
    }

    void Begin(string name, string attributes)
    {
        switch (name)
        {
            case "b" or "strong": text.Open(name, "<b>", "</b>"); break;
            case "i" or "em": text.Open(name, "<i>", "</i>"); break;
            case "font": text.OpenColor(name, ValueOf(attributes, "color")); break;
            case "span": text.OpenColor(name, ColorIn(ValueOf(attributes, "style"))); break;
            case "a": text.OpenLink(ValueOf(attributes, "href")); break;
            case "br": text.BreakLine(); break;
            // Keeps the words of neighbouring cells apart, as a row becomes one block.
            case "td" or "th": text.Write(" "); break;
            case "img":
                // The text so far becomes a block ahead of the picture. Inside a link the picture
                // carries that link with an empty range.
                Close();
                blocks.Add(new WebBlock(WebBlockKind.Picture)
                {
                    Source = ValueOf(attributes, "src"), Depth = lists.Count,
                    Language = ValueOf(attributes, "lang") is not "" and var own ? own : LanguageOfPictures,
                    Links = text.OpenedLink is { } link ? [new WebLink(0, 0, link)] : [],
                });
                break;
            case "hr":
                Close();
                blocks.Add(new WebBlock(WebBlockKind.Rule) { Depth = lists.Count, Language = LanguageOfPictures });
                break;
            case "ul" or "ol":
                // Before the push, so that the text ahead of a nested list keeps the outer depth.
                Close();
                lists.Push(new List(name == "ol"));
                break;
            case "li":
                Close();
                // An item outside of any list gets no marker.
                marker = lists.TryPeek(out var list) ? list.NextMarker() : "";
                break;
            // The kind is set after Close, which puts it back to Text.
            case "h1": Close(); kind = WebBlockKind.Heading; break;
            case "h2" or "h3" or "h4" or "h5" or "h6": Close(); kind = WebBlockKind.Subheading; break;
            default: if (IsBlock(name)) Close(); break;
        }
    }

    void End(string name)
    {
        if (name is "ul" or "ol")
        {
            // Before the pop, or the last item would lose its depth. A closing tag too many finds
            // the stack empty and does nothing.
            Close();
            lists.TryPop(out _);
        }
        else if (name is "b" or "strong" or "i" or "em" or "font" or "span" or "a") text.Close(name);
        else if (IsBlock(name) || name is "li" or "h1" or "h2" or "h3" or "h4" or "h5" or "h6") Close();
    }

    static bool IsBlock(string name) => name is "p" or "div" or "body" or "section" or "article" or "header"
        or "footer" or "main" or "nav" or "center" or "blockquote" or "table" or "tr" or "dl" or "dt" or "dd" or "pre";

    /// <summary>The language of the whole page is that of its texts: pictures that nobody marks are for all.</summary>
    string LanguageOfPictures =>
        languages.TryPeek(out var open) && open.Tag is not ("html" or "body") ? open.Language : "";

    /// <summary>What has been read since the last one makes a block.</summary>
    void Close()
    {
        // Headings in a list remain headings. "<ol><li>a<li>b</ol>" gives the items "1." a and
        // "2." b at depth 1: the second li closes the first, the end of the list the second.
        var isItem = lists.Count > 0 && kind == WebBlockKind.Text;
        if (text.TryTake(out var content, out var links))
        {
            blocks.Add(new WebBlock(isItem ? WebBlockKind.Item : kind)
            {
                Text = content, Links = links, Depth = lists.Count, Marker = marker,
                Language = languages.TryPeek(out var open) ? open.Language : "",
            });
            // A further paragraph of the same item is an item without a marker.
            marker = "";
        }
        kind = WebBlockKind.Text;
    }

    /// <summary>"color: #e8556d" among the styles; empty without one.</summary>
    static string ColorIn(string style)
    {
        // The rule has to begin with the word, so "background-color: red; color: blue" gives
        // "blue".
        foreach (var rule in style.Split(';', StringSplitOptions.TrimEntries))
            if (rule.StartsWith("color", true, CultureInfo.InvariantCulture) && rule.IndexOf(':') is > 0 and var colon)
                return rule[(colon + 1)..].Trim();
        return "";
    }
}
