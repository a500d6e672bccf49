/*
 * Draws a PNG sheet with a row for each chosen motion and eight poses of it from start to end.
 * Write first lets Measure pose the skeleton through the same frames to find bounds that fit them
 * all, then lays out equal cells and poses and paints again. Both change the one skeleton, so it
 * has to be posed right before it is painted.
 */
using System.Numerics;
using SkiaSharp;
using Vantrel.Content.Build;
using Vantrel.Skeletal;

namespace Vantrel.Content.Figures;

/// <summary>Every motion of a skeleton as a row of frames, for the eye of whoever animates it.</summary>
static class MotionPreview
{
    const int Width = 1600, Frames = 8, Margin = 24, TitleHeight = 26;

    /// <param name="only">The motions to show; all when there are none.</param>
    public static void Write(SkeletonData data, BuildScope scope, string target, IReadOnlyCollection<string> only)
    {
        var motions = data.Animations.Where(motion => only.Count == 0 || only.Contains(motion.Name)).ToList();
        if (motions.Count == 0) throw new FormatException("The skeleton has no such motion.");
        var skeleton = Skeleton.Of(data);
        var (min, max) = Measure(skeleton, motions);
        var cell = new Vector2(max.X - min.X + Margin, max.Y - min.Y + Margin);
        // Shrinks a sheet that is too wide and never enlarges one: cells 300 wide make 2400, so
        // the scale is 1600 / 2400, or two thirds. The layout below keeps to unscaled units, as
        // the canvas scales them.
        var scale = Math.Min(1, Width / (cell.X * Frames));
        using var sheet = new SKBitmap(Width, (int)((cell.Y + TitleHeight) * motions.Count * scale));
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(new SKColor(0xb8, 0xc4, 0xb0));
        canvas.Scale(scale);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        using var ground = new SKPaint { Color = new SKColor(0, 0, 0, 40) };
        using var font = new SKFont(scope.FindFont("Mplus1-Bold"), 20);
        for (var row = 0; row < motions.Count; row++)
        {
            var top = row * (cell.Y + TitleHeight);
            canvas.DrawText($"{motions[row].Name}  {motions[row].Duration:0.##} s", 6, top + 18, SKTextAlign.Left, font,
                ink);
            canvas.DrawRect(0, top + TitleHeight + max.Y + Margin / 2, cell.X * Frames, 2, ground);
            for (var frame = 0; frame < Frames; frame++)
            {
                // Dividing by Frames - 1 puts the first frame at 0 and the last at the full
                // duration: 1.4 s gives steps of 0.2 s.
                skeleton.Pose(motions[row], motions[row].Duration * frame / (Frames - 1));
                canvas.Save();
                // Puts min.X half a margin from the cell's left edge and the skeleton's origin on
                // the ground line.
                canvas.Translate(cell.X * frame - min.X + Margin / 2, top + TitleHeight + max.Y + Margin / 2);
                scope.Painter.PaintFigure(canvas, skeleton);
                canvas.Restore();
            }
        }
        using var stream = File.Create(target);
        sheet.Encode(stream, SKEncodedImageFormat.Png, 100);
    }

    /// <summary>Around the joints with room for what sits on them, in pixels.</summary>
    static (Vector2 Min, Vector2 Max) Measure(Skeleton skeleton, List<SkeletonAnimation> motions)
    {
        // Starting from zero keeps the origin within the bounds, even when all joints lie to one
        // side of it.
        var min = Vector2.Zero;
        var max = Vector2.Zero;
        foreach (var motion in motions)
            for (var frame = 0; frame < Frames; frame++)
            {
                skeleton.Pose(motion, motion.Duration * frame / (Frames - 1));
                foreach (var slot in skeleton.Slots)
                {
                    if (slot.Attachment is null) continue;
                    var at = skeleton.Bones[slot.Data.Bone].ToSkeleton.Translation * 100;
                    min = Vector2.Min(min, at);
                    max = Vector2.Max(max, at);
                }
            }
        return (min - new Vector2(70, 20), max + new Vector2(70, 90));
    }
}
