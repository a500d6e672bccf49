using Vantrel.Skeletal;
using Vantrel.Templates;

namespace Vantrel.Content.Figures;

/// <summary>Brings a skeleton from the form that it is written in to the one that the game reads.</summary>
public static class FigureBuilder
{
    /// <param name="findSkeleton">The lines of another one by its name.</param>
    /// <exception cref="ContentException">It can't be read.</exception>
    public static (string Text, SkeletonData Data) Build(
        List<TemplateNode> lines, Func<string, List<TemplateNode>?> findSkeleton, Func<string, bool> hasDrawing)
    {
        var file = lines.Count > 0 ? lines[0].File : "";
        var skeleton = SkeletonSource.Read(lines, findSkeleton).Finish(hasDrawing);
        var loose = new LooseBones(skeleton);
        if (loose.Any) loose.Write(skeleton, SkeletonReader.Read(Write(skeleton), file));
        var text = Write(skeleton);
        return (text, SkeletonReader.Read(text, file));
    }

    static string Write(List<TemplateNode> skeleton) => TemplateText.Write(skeleton.Select(static line =>
    {
        if (line.Name != "animation") return line;
        var copy = SkeletonSource.Copy(line);
        copy.Words.RemoveAll(static word => word is { Name: LooseBones.Looping, Value: "" });
        return copy;
    }));
}
