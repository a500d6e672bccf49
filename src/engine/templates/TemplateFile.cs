/*
 * Turns the bytes of an asset source into a template or a scene in two steps. Parse reads them as
 * UTF-8 text into nodes; MakeTemplate or MakeScene then has a TemplateBuilder make the objects.
 */
using System.Text;

namespace Vantrel.Templates;

/// <summary>Templates and scenes in archives: their text, with all bases written out.</summary>
public static class TemplateFile
{
    public static AssetKind Template { get; } = AssetKind.InSteps("template", Parse, MakeTemplate);

    public static AssetKind Scene { get; } = AssetKind.InSteps("scene", Parse, MakeScene);

    static List<TemplateNode> Parse(AssetSource source) =>
        TemplateText.Read(Encoding.UTF8.GetString(source.Bytes), source.Name);

    /// <summary>
    /// Only the first node becomes the template.
    /// </summary>
    static SceneObject MakeTemplate(AssetSource source, List<TemplateNode> roots) => BuilderOf(source).Build(roots[0]);

    static SceneTemplate MakeScene(AssetSource source, List<TemplateNode> roots)
    {
        var builder = BuilderOf(source);
        return new SceneTemplate(source.Name, builder.BuildAll(roots));
    }

    /// <summary>
    /// Mistakes that the builder reports are logged, and building goes on.
    /// </summary>
    static TemplateBuilder BuilderOf(AssetSource source) => new(source.Find, static fault => Log.Error(fault.Message));
}
