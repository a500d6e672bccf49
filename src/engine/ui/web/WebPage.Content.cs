/*
 * Builds the visible page from HTML: each block that the reader yields becomes a copy of a
 * template, and the copies are stacked down a scroll view. Show starts by clearing the old page,
 * then adds the parts and has Arrange place them. Pictures are asked for meanwhile and come later:
 * OnUpdate calls TakePictures, which sizes those that are done and arranges the page again. Clear
 * empties both lists together, so that no request outlives the image it is meant to fill.
 */
using Vantrel.Platform;

namespace Vantrel.UI;

public sealed partial class WebPage
{
    [Authored] ScrollView view;
    [Authored("copied for each part of a page, as the following")] SceneObject text;
    [Authored] SceneObject heading;
    [Authored] SceneObject subheading;
    [Authored("with an object \"marker\" for its sign or number")] SceneObject item;
    [Authored] SceneObject picture;
    [Authored] SceneObject rule;
    [Authored("between two parts")] float gap = 16;
    [Authored("of a list in a list")] float indent = 30;
    [Authored] Color linkColor = Color.Blue;
    [Authored("a page that shows without being loaded", Optional = true)] string html = "";

    readonly List<WebPart> parts = [];
    /// <summary>
    /// Holds just the requests whose answer hasn't been taken yet, each with the image it fills.
    /// </summary>
    readonly List<(HttpRequest Request, RawImage Image)> pictures = [];

    void Show(string html)
    {
        Clear();
        foreach (var block in HtmlReader.Read(html, linkColor, Language, IsDeadLink)) parts.Add(Add(block));
        Arrange();
        view.Stop();
        view.VerticalPosition = 1;
    }

    WebPart Add(WebBlock block)
    {
        var place = TemplateOf(block.Kind).Copy(view.Content);
        place.Active = true;
        if (place.GetBelow<TextGraphic>(includeInactive: true) is { } label) label.Text = block.Text;
        if (place.FindBelow("marker") is { } marker) marker.Get<TextGraphic>()!.Text = block.Marker;
        if (block.Kind == WebBlockKind.Picture) Load(block.Source, place);
        var part = place.Add<WebPart>();
        part.Links = block.Links;
        // Depths 0 and 1 both lie at the edge; with an indent of 30, depth 3 gives 60.
        part.Indent = Math.Max(0, block.Depth - 1) * indent;
        part.Followed = Follow;
        return part;
    }

    SceneObject TemplateOf(WebBlockKind kind) => kind switch
    {
        WebBlockKind.Heading => heading,
        WebBlockKind.Subheading => subheading,
        WebBlockKind.Item => item,
        WebBlockKind.Picture => picture,
        WebBlockKind.Rule => rule,
        _ => text,
    };

    /// <summary>From the top down, each as high as it has to be.</summary>
    void Arrange()
    {
        var content = view.Content!;
        var y = gap;
        foreach (var part in parts)
        {
            var place = part.Owner.Rect;
            part.Fit(content.Width - part.Indent);
            // A part without height gets no gap either. With a gap of 16, heights of 40, 0 and 20
            // put the parts at 16 and 72 and make the content 108 high.
            if (place.Height == 0) continue;
            place.AnchorMin = place.AnchorMax = place.Pivot = new Vector2(0, 1);
            place.AnchoredPosition = new Vector2(part.Indent, -y);
            y += place.Height + gap;
        }
        content.SetSize(1, y);
        if (view.VerticalBar != null) view.VerticalBar.Owner.Active = y > view.Owner.Rect.Height;
    }

    void Load(string source, SceneObject place)
    {
        // Set before the address is checked, so that a broken picture takes no room, just like one
        // still on its way.
        place.Rect.SetSize(1, 0);
        if (FindAddress(source) is not { } address)
        {
            Log.Warn($"{url} has a broken picture: \"{source}\"");
            return;
        }
        var request = new HttpRequest(address.AbsoluteUri) { Timeout = Patience, Receiver = new HttpTexture() };
        var image = place.GetBelow<RawImage>()!;
        image.Enabled = false;
        pictures.Add((request.Send(), image));
    }

    /// <summary>One that doesn't come leaves no room.</summary>
    void TakePictures()
    {
        // Backwards, because removing an entry shifts only those already visited.
        for (var i = pictures.Count - 1; i >= 0; i--)
        {
            var (request, image) = pictures[i];
            if (!request.IsDone) continue;
            pictures.RemoveAt(i);
            if (((HttpTexture)request.Receiver).Texture is not { } texture || request.IsHttpError) continue;
            image.Texture = texture;
            image.Enabled = true;
            var place = image.Owner.Rect;
            var frame = image.Owner.Parent!.Rect;
            // Shrinks to the frame's width but doesn't enlarge: 800 by 400 in a frame of 400
            // becomes 400 by 200. The width is there already, since Show arranges the parts before
            // any picture is taken.
            var size = new Vector2(texture.Width, texture.Height) * Math.Min(1, frame.Width / texture.Width);
            place.SetSize(0, size.X);
            place.SetSize(1, size.Y);
            frame.SetSize(1, size.Y);
            Arrange();
        }
    }

    protected internal override void OnStart()
    {
        // With an address set, the page comes through the request instead.
        if (url.Length == 0) Show(html);
    }

    void Clear()
    {
        foreach (var (request, _) in pictures) request.Dispose();
        pictures.Clear();
        foreach (var part in parts)
        {
            if (part.Owner.GetBelow<RawImage>(includeInactive: true) is { } image) Destroy(image.Texture);
            Destroy(part.Owner);
        }
        parts.Clear();
    }
}
