/*
 * Sits on each part of a page, with the links, indent and receiver that WebPage sets. Fit has to
 * run before the part's height is read, since a text's height follows from its width. A click goes
 * through the links in order, and the first that matches is handed to Followed.
 */
namespace Vantrel.UI;

/// <summary>A block of a page as it lies there. It tells where its links lead when they are touched.</summary>
sealed class WebPart : Component, IPointerClick
{
    /// <summary>Around each character, for broad fingers.</summary>
    const float Reach = 8;

    public IReadOnlyList<WebLink> Links { get; set; } = [];
    public float Indent { get; set; }
    public Action<string>? Followed { get; set; }

    TextGraphic? Text => Owner.GetBelow<TextGraphic>(includeInactive: true);

    /// <summary>Gives texts the height they need.</summary>
    public void Fit(float width)
    {
        var place = Owner.Rect;
        place.SetSize(0, width);
        if (Text is not { } text) return;
        // A text inset by a SizeDelta of -12 adds 12, so 40 of text make 52.
        var frame = ReferenceEquals(text.Owner, Owner) ? 0 : -text.Owner.Rect.SizeDelta.Y;
        place.SetSize(1, text.PreferredHeight + frame);
    }

    public void OnPointerClick(PointerEvent e)
    {
        foreach (var link in Links)
        {
            // A link of length 0 has no characters to hit and takes a click anywhere on the part.
            if (link.Length > 0 && !IsTouched(link, e.Position)) continue;
            Followed?.Invoke(link.Address);
            return;
        }
    }

    bool IsTouched(in WebLink link, Vector2 position)
    {
        if (Text is not { } text || !ScreenPoint.TryToLocal(text.Owner.Rect, position, out var point)) return false;
        // Start counts all that HtmlText shows, line breaks and the invisible sign after "<"
        // included, so it has to match the label's own count.
        foreach (ref readonly var character in text.Characters.Slice(link.Start, link.Length))
        {
            // Measured from the baseline, not the glyph, so that low letters are as easy to hit as
            // tall ones: at size 20 the box is 36 high.
            var low = new Vector2(character.BottomLeft.X, character.Baseline) - new Vector2(Reach);
            var high = new Vector2(character.TopRight.X, character.Baseline + text.FontSize) + new Vector2(Reach);
            if (new Rect(low, high - low).Contains(point)) return true;
        }
        return false;
    }
}
