/*
 * Turns the node tree of a drawing into a bitmap. PaintAt sets up the canvas, and PaintShapes
 * walks the child nodes in order, so that later shapes cover earlier ones. Groups recurse with the
 * same palette, while "use" and "scatter" enter other drawings with some colours replaced.
 * ShapeWords reads the words of each node; the methods here decide how its paints are layered. A
 * set of open names goes down with the recursion and stops a drawing that contains itself.
 */
using System.Numerics;
using SkiaSharp;
using Vantrel.Content.Checks;
using Vantrel.Content.Figures;
using Vantrel.Skeletal;
using Vantrel.Templates;

namespace Vantrel.Content.Art;

/// <summary>Draws the shapes of a drawing in the world's hand: flat fill, soft shade, ink outline.</summary>
public sealed class Painter(Palette palette, Func<string, Drawing?> findDrawing, Func<string, SkeletonData?> findFigure,
    Func<string, SKTypeface> findFont)
{
    /// <summary>
    /// A share of the shape's shorter side. PaintShape turns it round for the shade, at the lower
    /// right, and shortens it for the shine, at the upper left.
    /// </summary>
    static readonly Vector2 shadeOffset = new(-0.10f, -0.14f);

    public SKBitmap Paint(Drawing drawing) => PaintAt(drawing.Density, drawing);

    /// <summary>
    /// Sizes are rounded up so that no part of a pixel is cut off: 33 wide at density 1.5 makes 50.
    /// Scaling the canvas lets shapes keep to the drawing's own pixels. The caller owns the bitmap.
    /// </summary>
    public SKBitmap PaintAt(float density, Drawing drawing)
    {
        var info = new SKImageInfo((int)MathF.Ceiling(drawing.Size.X * density),
            (int)MathF.Ceiling(drawing.Size.Y * density), SKColorType.Rgba8888, SKAlphaType.Premul);
        var bitmap = new SKBitmap(info);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(density);
        PaintShapes(canvas, drawing.Source, palette, [drawing.Name]);
        return bitmap;
    }

    void PaintShapes(SKCanvas canvas, TemplateNode parent, Palette colours, HashSet<string> open)
    {
        foreach (var node in parent.Children)
        {
            var shape = new ShapeWords(node, colours);
            canvas.Save();
            shape.Place(canvas);
            switch (node.Name)
            {
                case "group":
                    // The layer fades the group as a whole; fading its shapes one by one would let
                    // overlapping ones show through each other.
                    using (var veil = new SKPaint { Color = SKColors.White.WithAlpha((byte)(shape.Alpha * 255)) })
                        if (shape.Alpha < 1) canvas.SaveLayer(veil);
                    if (shape.Clip is { } clip) canvas.ClipPath(clip, antialias: true);
                    PaintShapes(canvas, node, colours, open);
                    break;
                case "use":
                    PaintOther(canvas, node, shape, open);
                    break;
                case "scatter":
                    foreach (var place in Scatter.Places(shape))
                    {
                        canvas.Save();
                        canvas.Concat(place);
                        PaintOther(canvas, node, shape, open);
                        canvas.Restore();
                    }
                    break;
                case "figure":
                    PaintFigure(canvas, node, shape);
                    break;
                case "text":
                    PaintText(canvas, node, shape);
                    break;
                default:
                    PaintShape(canvas, shape, shape.Outline());
                    break;
            }
            // A faded group has two states to undo, Save and SaveLayer, the others one. A wrong
            // number would leak place and clip into the next shapes.
            canvas.RestoreToCount(canvas.SaveCount - (node.Name == "group" && shape.Alpha < 1 ? 2 : 1));
        }
    }

    void PaintOther(SKCanvas canvas, TemplateNode node, ShapeWords shape, HashSet<string> open)
    {
        var name = shape.Text("name");
        var other = findDrawing(name) ?? throw node.Mistake($"no drawing \"{name}\"");
        // Names are open only on the way down. Removing them afterwards lets a drawing be used
        // twice side by side, while A using B using A fails here instead of recursing without end.
        if (!open.Add(name)) throw node.Mistake($"drawing \"{name}\" uses itself");
        PaintShapes(canvas, other.Source, shape.InnerPalette(), open);
        open.Remove(name);
    }

    /// <summary>"figure name=ren pose=win time=0.4": its feet stand at the place.</summary>
    void PaintFigure(SKCanvas canvas, TemplateNode node, ShapeWords shape)
    {
        var data = findFigure(shape.Text("name")) ?? throw node.Mistake($"no skeleton \"{shape.Text("name")}\"");
        var skeleton = Skeleton.Of(data);
        var pose = shape.Text("pose", "idle_left");
        skeleton.Pose(data.FindAnimation(pose)
            ?? throw node.Mistake($"{shape.Text("name")} has no animation \"{pose}\""), shape.Number("time", 0));
        try
        {
            PaintFigure(canvas, skeleton);
        }
        catch (FormatException fault)
        {
            throw node.Mistake($"{shape.Text("name")}: {fault.Message}");
        }
    }

    /// <summary>
    /// The skeleton must already stand in its pose. Parts start from the painter's own palette, so
    /// colours replaced by an outer "use" don't reach them.
    /// </summary>
    public void PaintFigure(SKCanvas canvas, Skeleton skeleton) =>
        new FigurePainter(skeleton, findDrawing,
            (target, drawing) => PaintShapes(target, drawing.Source, palette, [drawing.Name])).Paint(canvas);

    void PaintShape(SKCanvas canvas, ShapeWords shape, SKPath path)
    {
        var bounds = path.Bounds;
        using var fill = shape.FillPaint(bounds);
        if (fill is not null)
        {
            canvas.DrawPath(path, fill);
            PaintShade(canvas, path, shape.Shade, -shadeOffset, palette.Ink);
            PaintShade(canvas, path, shape.Shine, shadeOffset * 0.7f, SKColors.White);
        }
        using var line = shape.LinePaint(fill is null);
        if (line is not null) canvas.DrawPath(path, line);
    }

    /// <summary>What a copy of the shape, moved away, leaves uncovered.</summary>
    static void PaintShade(SKCanvas canvas, SKPath path, float amount, Vector2 side, SKColor colour)
    {
        if (amount <= 0) return;
        // For a shape of 100 by 50 this is 50: the copy for the shade moves 5 left and 7 up, which
        // leaves a strip at the right and bottom.
        var size = MathF.Min(path.Bounds.Width, path.Bounds.Height);
        using var moved = new SKPath(path);
        moved.Transform(SKMatrix.CreateTranslation(-side.X * size, -side.Y * size));
        using var rest = path.Op(moved, SKPathOp.Difference);
        if (rest is null) return;
        using var paint = new SKPaint
        {
            Color = colour.WithAlpha((byte)(255 * Math.Clamp(amount, 0, 1))), IsAntialias = true,
        };
        canvas.DrawPath(rest, paint);
    }

    void PaintText(SKCanvas canvas, TemplateNode node, ShapeWords shape)
    {
        using var font = new SKFont(findFont(shape.Text("font", "Mplus1-Bold")), shape.Number("size", 32));
        var text = TextValue.Unquote(shape.Text("value"));
        if (LetterCheck.FaultOf(text, font) is { } fault) throw node.Mistake(fault);
        using var path = font.GetTextPath(text, new SKPoint(0, 0));
        // The path starts at the left end of the baseline; this centres it across and puts the
        // middle of the capitals at the place.
        path.Transform(SKMatrix.CreateTranslation(-font.MeasureText(text) / 2, font.Metrics.CapHeight / 2));
        using var fill = shape.FillPaint(path.Bounds);
        using var line = shape.LinePaint(false);
        // Unlike in PaintShape, the line goes first: the fill then covers its inner half, and thin
        // letters aren't choked by ink.
        if (line is not null) canvas.DrawPath(path, line);
        if (fill is not null) canvas.DrawPath(path, fill);
    }
}
