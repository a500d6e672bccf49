/*
 * Reads the words of one node on demand and turns them into what Painter needs: a transform, an
 * outline, paints for fill and line, and the palette for a drawing used inside. Text finds the raw
 * word, Number and Numbers parse it or give the default, and Guard ties a parsing fault to the
 * node. Painter calls Place before it draws, so outlines and clips are built around the origin.
 */
using System.Numerics;
using SkiaSharp;
using Vantrel.Templates;

namespace Vantrel.Content.Art;

/// <summary>The words of one shape: where it lies, its outline, its colours.</summary>
sealed class ShapeWords(TemplateNode node, Palette palette)
{
    /// <summary>All other words of "use" and "scatter" are colours.</summary>
    static readonly string[] placing = ["name", "at", "rotate", "scale", "count", "area", "far", "near", "seed"];

    public float Alpha => Number("alpha", 1);
    public float Shade => Number("shade", 0);
    public float Shine => Number("shine", 0);
    public SKPath? Clip => Has("clip") ? SKPath.ParseSvgPathData(TextValue.Unquote(Text("clip"))) : null;

    public void Place(SKCanvas canvas)
    {
        // The order matters: moving first makes the place the centre of both turning and scaling,
        // and scaling last works along the shape's own axes.
        var at = Numbers("at", 2, 2, 0, 0);
        canvas.Translate(at[0], at[1]);
        if (Has("rotate")) canvas.RotateDegrees(Number("rotate", 0));
        // One number serves both axes, since scale[^1] is then scale[0]; "scale=-1,1" mirrors left
        // and right.
        if (Has("scale") && Numbers("scale", 1, 2, 1) is var scale) canvas.Scale(scale[0], scale[^1]);
    }

    /// <summary>Around the place that "at" gives.</summary>
    public SKPath Outline()
    {
        // The caller owns the path that is returned.
        using var path = new SKPathBuilder();
        switch (node.Name)
        {
            case "circle":
                path.AddCircle(0, 0, Number("r", 10));
                break;
            case "ellipse":
                var r = Numbers("r", 2, 2, 10, 10);
                path.AddOval(new SKRect(-r[0], -r[1], r[0], r[1]));
                break;
            case "box":
                var size = Numbers("size", 2, 2, 10, 10);
                var round = Number("round", 0);
                path.AddRoundRect(new SKRect(-size[0] / 2, -size[1] / 2, size[0] / 2, size[1] / 2), round, round);
                break;
            case "star":
                AddStar(path, (int)Number("points", 5), Number("r", 10), Number("inner", 0.5f));
                break;
            case "poly":
                var points = ItemsOf("points").Select(static p => TextValue.Numbers(p, 2, 2))
                    .Select(static n => new SKPoint(n[0], n[1])).ToArray();
                // The mere presence of "open" counts, whatever its value.
                path.AddPoly(points, close: !Has("open"));
                break;
            case "path":
                var data = TextValue.Unquote(Text("d"));
                return SKPath.ParseSvgPathData(data)
                    ?? throw node.Mistake("d: expected a path such as \"M0 0 L10 10 Z\"");
            default:
                // Painter handles text, group, use, scatter and figure before it asks for an
                // outline, so here they appear only in the message.
                throw node.Mistake(
                    $"no shape \"{node.Name}\": circle, ellipse, box, star, poly, path, text, group, use, scatter, figure");
        }
        return path.Detach();
    }

    static void AddStar(SKPathBuilder path, int points, float radius, float inner)
    {
        for (var i = 0; i < points * 2; i++)
        {
            // The inner radius is a share of the outer one. With 5 points, r=10 and inner=0.5, ten
            // corners lie 36° apart, at 10 and 5 in turn: the first at (0, -10), straight up as y
            // runs down, the next at about (2.9, -4.0).
            var length = i % 2 == 0 ? radius : radius * inner;
            var (sin, cos) = MathF.SinCos(MathF.PI * i / points);
            var point = new SKPoint(sin * length, -cos * length);
            if (i == 0) path.MoveTo(point);
            else path.LineTo(point);
        }
        path.Close();
    }

    /// <summary>A colour, "top>bottom", "left>>right" or "inside()outside"; "none" or no word leaves it open.</summary>
    public SKPaint? FillPaint(SKRect bounds)
    {
        // Null tells PaintShape to leave out shade and shine as well. Gradients span the given
        // bounds; the round one reaches its outer colour at half the longer side and keeps it
        // beyond. "a>>b" can't pass for "top>bottom", as splitting it at each single ">" gives
        // three pieces.
        var text = Text("fill", "none");
        if (text == "none") return null;
        var paint = new SKPaint { IsAntialias = true };
        if (text.Split("()") is [var inside, var outside])
            paint.Shader = SKShader.CreateRadialGradient(new SKPoint(bounds.MidX, bounds.MidY),
                MathF.Max(bounds.Width, bounds.Height) / 2, [Colour(inside), Colour(outside)], SKShaderTileMode.Clamp);
        else if (text.Split(">>") is [var left, var right])
            paint.Shader = Gradient(left, right, new SKPoint(bounds.Left, 0), new SKPoint(bounds.Right, 0));
        else if (text.Split('>') is [var top, var bottom])
            paint.Shader = Gradient(top, bottom, new SKPoint(0, bounds.Top), new SKPoint(0, bounds.Bottom));
        else paint.Color = Colour(text);
        if (Has("blur")) paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Number("blur", 1));
        return paint;
    }

    /// <summary>Ink in the world's weight unless "line" or "width" say otherwise; "line=none" draws none.</summary>
    public SKPaint? LinePaint(bool isAllThereIs)
    {
        var colour = Text("line", "ink");
        // A blurred fill gets no line, as a sharp one would undo its softness; where the line is
        // the only thing to draw, it stays. The width is scaled with the canvas: 3 at density 2
        // covers 6 pixels.
        if (colour == "none" || (!isAllThereIs && Has("blur"))) return null;
        return new SKPaint
        {
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = Number("width", palette.LineWeight),
            StrokeJoin = SKStrokeJoin.Round,
            StrokeCap = SKStrokeCap.Round,
            Color = Colour(colour),
        };
    }

    /// <summary>
    /// The palette for another drawing: "use name=boot leather=deep" draws in deep what is leather there.
    /// </summary>
    public Palette InnerPalette()
    {
        // Values are looked up in the current palette before a name is replaced, so "leather=deep
        // deep=leather" swaps the two. A new word for "use" or "scatter" that is no colour must
        // join the placing list, or its value is looked up as one and fails.
        var others = node.Words.Where(static word => !placing.Contains(word.Name))
            .Select(word => (word.Name, Colour(word.Value))).ToList();
        return others.Count == 0 ? palette : palette.With(others);
    }

    public string Text(string name, string? otherwise = null)
    {
        // The first word of that name wins; later ones are ignored.
        foreach (var word in node.Words)
            if (word.Name == name) return word.Value;
        return otherwise ?? throw node.Mistake($"{node.Name} needs {name}=…");
    }

    public float Number(string name, float otherwise) => Numbers(name, 1, 1, otherwise)[0];

    bool Has(string name) => node.Words.Exists(word => word.Name == name);

    /// <param name="otherwise">Where the word is missing; without it there has to be one.</param>
    public float[] Numbers(string name, int least, int most, params float[] otherwise) =>
        Has(name) || otherwise.Length == 0 ? Guard(name, () => TextValue.Numbers(Text(name), least, most)) : otherwise;

    string[] ItemsOf(string name) => (string[])TextValue.Parse(Text(name), typeof(string[]), static (_, _) => null)!;

    SKColor Colour(string text) => Guard("colour", () => palette.Find(text));

    SKShader Gradient(string from, string to, SKPoint start, SKPoint end) =>
        SKShader.CreateLinearGradient(start, end, [Colour(from), Colour(to)], SKShaderTileMode.Clamp);

    /// <summary>
    /// TextValue and Palette know nothing of files, so their FormatException is thrown again as a
    /// mistake of this node, with the word's name in front.
    /// </summary>
    T Guard<T>(string name, Func<T> read)
    {
        try
        {
            return read();
        }
        catch (FormatException fault)
        {
            throw node.Mistake($"{name}: {fault.Message}");
        }
    }
}
