/*
 * Keeps a list of running fades, each over a range of characters, and turns the age of each into
 * the alpha of their vertices. OnUpdate ages the fades, writes the alphas and drops what has
 * finished. ApplyFades also runs from the label's Placed event, because vertices that are made
 * anew would not carry the alphas.
 */
namespace Ovrane.Pelam;

// Characters fade in and out through the colours of their vertices.
public partial class PelamWindow
{
    record struct FadeParam(int startIndex, int endIndex, float time, bool show, float duration = 0);

    readonly List<FadeParam> fadeParams = [];

    /// <summary>The label that tells when it has made its vertices anew.</summary>
    Label? watched;

    /// <param name="endIndex">Behind the last one; −1 for all that are shown.</param>
    public void SetFadeParam(float time, int startIndex, int endIndex, bool show)
    {
        if (time <= 0) return;
        // An end of −1 is settled here, so characters revealed later do not join this fade.
        fadeParams.Add(new(startIndex, endIndex == -1 ? displayCount : endIndex, time, show));
        if (watched != messageText)
        {
            watched.IfExists?.Placed -= ApplyFades;
            watched = messageText;
            watched.Placed += ApplyFades;
        }
        messageText.MarkVertices();
    }

    public void ClearFadeParam() => fadeParams.Clear();
    public bool IsEndFadeParam() => fadeParams.Count == 0;

    protected override void OnUpdate()
    {
        if (IsEndFadeParam()) return;
        // The entries are structs and are aged by reference; a plain loop would age copies.
        foreach (ref var fade in CollectionsMarshal.AsSpan(fadeParams)) fade.duration += Time.Delta;
        ApplyFades(messageText);
        messageText.PushVertices();
        // Removed only after being applied, so that the last write has the full level: 255 when
        // showing, 0 when hiding.
        fadeParams.RemoveAll(static fade => fade.duration >= fade.time);
    }

    void ApplyFades(TextGraphic label)
    {
        foreach (var fade in fadeParams)
        {
            // After 0.1 of 0.4 seconds the level is 63, and a fade-out writes 192.
            var level = (byte)(Math.Min(fade.duration / fade.time, 1) * byte.MaxValue);
            SetTextAlpha(label, fade.show ? level : (byte)(byte.MaxValue - level), fade.startIndex, fade.endIndex);
        }
    }

    static void SetTextAlpha(TextGraphic label, byte alpha, int startIndex, int endIndex)
    {
        const int Corners = 4;
        var characters = label.Characters;
        for (var i = startIndex; i < Math.Min(endIndex, characters.Length); i++)
        {
            if (!characters[i].IsVisible || characters[i].FirstVertex + Corners > label.Vertices.Length) continue;
            foreach (ref var vertex in label.Vertices.Slice(characters[i].FirstVertex, Corners))
                vertex.Color = vertex.Color with { A = alpha };
        }
    }
}
