namespace Vantrel.UI;

enum WebBlockKind { Text, Heading, Subheading, Item, Picture, Rule }

/// <param name="Start">The first character that leads there, among those that show.</param>
readonly record struct WebLink(int Start, int Length, string Address);

/// <summary>A part of a page that takes the whole width.</summary>
sealed record WebBlock(WebBlockKind Kind)
{
    /// <summary>With the tags of labels.</summary>
    public string Text { get; init; } = "";

    public IReadOnlyList<WebLink> Links { get; init; } = [];

    /// <summary>How many lists it lies in.</summary>
    public int Depth { get; init; }

    /// <summary>Before an item; empty for what else belongs to it.</summary>
    public string Marker { get; init; } = "";

    /// <summary>Of a text, where the page names it.</summary>
    public string Language { get; init; } = "";

    /// <summary>Of a picture.</summary>
    public string Source { get; init; } = "";
}
