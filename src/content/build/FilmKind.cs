/*
 * Renders a skeleton's motion to a video asset at build time. Each node of a source goes through
 * Shoot, which looks up the skeleton and the motion, paints one JPEG per frame and packs them into
 * a VideoClip. Nothing of the skeleton stays in the archive, so the film's only need is its sound,
 * if it names one.
 */
using SkiaSharp;
using Vantrel.Content.Art;
using Vantrel.Skeletal;
using Vantrel.Templates;
using Vantrel.Video;

namespace Vantrel.Content.Build;

/// <summary>
/// A film is a skeleton's motion, painted frame by frame with its root in the middle:
/// "name skeleton=flight motion=fly size=360,640 rate=24 sound=wind". "zoom=0.5" paints it half as large.
/// </summary>
sealed class FilmKind : ISourceKind
{
    const int Quality = 82;

    public string Extension => ".film";

    public bool IsNamedByPath => false;

    public IEnumerable<AssetItem> Compile(BuildScope scope, IReadOnlyList<SourceFile> files) =>
        from file in files
        from film in TemplateText.Read(file.Text, file.Place)
        select Shoot(film, scope);

    static AssetItem Shoot(TemplateNode node, BuildScope scope)
    {
        var words = new ShapeWords(node, scope.Palette);
        var data = scope.FindFigure(words.Text("skeleton"))?.Data ?? throw node.Mistake("no such skeleton");
        var motion = data.FindAnimation(words.Text("motion")) ?? throw node.Mistake("the skeleton has no such motion");
        var rate = words.Number("rate", 24);
        var zoom = words.Number("zoom", 1);
        var sound = words.Text("sound", "");
        var sides = words.Numbers("size", 2, 2);
        var size = new SKImageInfo((int)sides[0], (int)sides[1]);
        // Two seconds at 24 frames give frames 0 to 47, posed at 0 to 47/24 seconds; the pose at
        // the very end isn't painted.
        int[] frames = [.. Enumerable.Range(0, (int)MathF.Round(motion.Duration * rate))];
        var pictures = BuildWork.LongestFirst(frames, _ => size.BytesSize64, frame =>
        {
            // Each frame gets a skeleton of its own, so no pose carries over from another frame.
            var skeleton = Skeleton.Of(data);
            skeleton.Pose(motion, frame / rate);
            using var picture = new SKBitmap(size);
            using var canvas = new SKCanvas(picture);
            // JPEG has no transparency, so the ground must be opaque.
            canvas.Clear(SKColors.Black);
            canvas.Translate(size.Width / 2f, size.Height / 2f);
            canvas.Scale(zoom);
            scope.Painter.PaintFigure(canvas, skeleton);
            using var file = picture.Encode(SKEncodedImageFormat.Jpeg, Quality);
            return file.ToArray();
        });
        return new AssetItem(node.Name, "film", new VideoClip(size.Width, size.Height, rate, pictures).Write(sound),
            sound.Length > 0 ? [new NeededAsset("sound", sound, node.File, node.Line)] : []);
    }
}
