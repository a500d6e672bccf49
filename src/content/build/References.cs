using System.Runtime.CompilerServices;
using Tessary.Master;
using Vantrel.Assets;
using Vantrel.Templates;

namespace Vantrel.Content.Build;

/// <summary>Reads the members of a template as their types and notes what they refer to.</summary>
static class References
{
    /// <summary>Templates name the game's components, which are found once its library is there.</summary>
    static References() => RuntimeHelpers.RunModuleConstructor(typeof(MasterConst).Module.ModuleHandle);

    /// <exception cref="ContentException">A component, member or value is wrong.</exception>
    public static List<NeededAsset> Of(TemplateNode node)
    {
        var found = new List<NeededAsset>();
        Collect(node, found);
        return found;
    }

    static void Collect(TemplateNode node, List<NeededAsset> found)
    {
        foreach (var part in node.Parts)
            foreach (var word in part.Members) Collect(part, word, found);
        foreach (var child in node.Children) Collect(child, found);
    }

    static void Collect(TemplatePart part, TemplateWord word, List<NeededAsset> found)
    {
        try
        {
            var member = AuthoredMembers.Find(NamedTypes<Component>.Find(part.Type), word.Name)
                ?? throw new FormatException($"{part.Type} has no member {word.Name} for content");
            TextValue.Parse(word.Value, member.Type, (text, type) =>
            {
                if (!TemplateBuilder.IsAsset(text, type)) return null;
                var kind = AssetKinds.Find(type) ?? throw new FormatException($"no asset gives a {type.Name}");
                found.Add(new NeededAsset(kind.Name, text.TrimStart('@'), word.File, word.Line));
                return null;
            });
        }
        catch (FormatException fault)
        {
            throw word.Mistake($"{word.Name}: {fault.Message}");
        }
    }
}
