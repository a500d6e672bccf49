using System.Numerics;
using Vantrel.Templates;

namespace Vantrel.Content.Art;

/// <summary>
/// One sprite as text: a line "name size=96,96 …" with shapes below. Pixels from the top left, y down; pivot and border
/// as sprites have them, y up.
/// </summary>
public sealed class Drawing
{
    Drawing(TemplateNode source) => Source = source;

    public TemplateNode Source { get; }
    public string Name => Source.Name;
    public Vector2 Size { get; private set; }
    public Vector2 Pivot { get; private set; } = new(0.5f);
    public Vector4 Border { get; private set; }
    /// <summary>Pixels drawn for each pixel of the size: 2 for what is shown enlarged.</summary>
    public float Density { get; private set; } = 1;
    /// <summary>Stands in a texture of its own, to be asked for as a texture.</summary>
    public bool Alone { get; private set; }
    /// <summary>Unless it says "alone=edge", for pieces that lie beside others.</summary>
    public bool Repeats { get; private set; }
    /// <summary>Those of one set are shown together: a file's own, or one line of copies.</summary>
    public (string File, int CopyLine) Set { get; private set; }

    public static List<Drawing> Read(string text, string file)
    {
        var drawings = new List<Drawing>();
        foreach (var node in TemplateText.Read(text, file))
            if (node.Name == "again") drawings.AddRange(drawings.ConvertAll(drawing => drawing.Again(node)));
            else drawings.Add(Read(node));
        return drawings;
    }

    /// <summary>
    /// "again as=ren-away deep=rose" below the parts of Ren: all once more, as ren-away-head and so on, with rose in
    /// place of deep.
    /// </summary>
    Drawing Again(TemplateNode line)
    {
        var name = line.Words.Find(static word => word.Name == "as").Value
            ?? throw line.Mistake("again needs as=…");
        var copy = new TemplateNode(line.File, line.Line, name + Name[Math.Max(Name.IndexOf('-'), 0)..]);
        copy.Words.AddRange(Source.Words);
        var use = new TemplateNode(line.File, line.Line, "use");
        use.Words.Add(new TemplateWord("name", Name, line.File, line.Line));
        use.Words.AddRange(line.Words.Where(static word => word.Name != "as"));
        copy.Children.Add(use);
        var drawing = Read(copy);
        drawing.Set = (line.File, line.Line);
        return drawing;
    }

    static Drawing Read(TemplateNode node)
    {
        var drawing = new Drawing(node) { Set = (node.File, 0) };
        foreach (var word in node.Words)
        {
            try
            {
                switch (word.Name)
                {
                    case "size": drawing.Size = new Vector2(TextValue.Numbers(word.Value, 2, 2)); break;
                    case "pivot": drawing.Pivot = new Vector2(TextValue.Numbers(word.Value, 2, 2)); break;
                    case "border": drawing.Border = new Vector4(TextValue.Numbers(word.Value, 4, 4)); break;
                    case "density": drawing.Density = TextValue.Numbers(word.Value, 1, 1)[0]; break;
                    case "alone" when word.Value is "" or "edge":
                        drawing.Alone = true;
                        drawing.Repeats = word.Value.Length == 0;
                        break;
                    default: throw new FormatException("unknown word for a drawing");
                }
            }
            catch (FormatException fault)
            {
                throw word.Mistake($"{word.Name}: {fault.Message}");
            }
        }
        if (drawing.Size is not { X: >= 1 and <= 4096, Y: >= 1 and <= 4096 })
            throw node.Mistake("a drawing needs size=width,height in pixels");
        if (drawing.Density is not (>= 0.1f and <= 10)) throw node.Mistake("density must lie between 0.1 and 10");
        return drawing;
    }
}
