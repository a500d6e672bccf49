/*
 * Finds the assets that a tree of template nodes refers to and checks its references on the way.
 * Of builds the objects without components, Note pairs each with its node, and Read then parses
 * the members of each part by their declared types. All nodes must be noted before the first
 * member is read, because a value may point to an object further down. The builder, nodes and
 * found belong to one run; only the table of needed members is shared.
 */
using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Tessary;
using Tessary.Master;
using Vantrel.Assets;
using Vantrel.Templates;

namespace Vantrel.Content.Build;

/// <summary>
/// Places the objects of a template, reads their members as the types that they have, and notes what they refer to.
/// </summary>
sealed class References
{
    /// <summary>
    /// Filled once per component type, since finding out takes building a component.
    /// </summary>
    static readonly ConcurrentDictionary<Type, string[]> needed = new();

    readonly TemplateBuilder builder = new(static (_, _) => null, static mistake => throw mistake);
    readonly Dictionary<SceneObject, TemplateNode> nodes = [];
    readonly List<NeededAsset> found = [];

    /// <summary>Templates name the game's components and layers, which are known once its library is there.</summary>
    static References()
    {
        // The module's initializer must have run before any component is looked up by name.
        RuntimeHelpers.RunModuleConstructor(typeof(MasterConst).Module.ModuleHandle);
        GameLayers.Define();
    }

    /// <exception cref="ContentException">A component, member or value is wrong.</exception>
    public static List<NeededAsset> Of(IReadOnlyList<TemplateNode> roots)
    {
        var references = new References();
        // Bare nodes keep the order of roots and children, which lets Zip pair objects with their
        // full nodes.
        foreach (var (node, made) in roots.Zip(references.builder.BuildAll([.. roots.Select(Bare)])))
            references.Note(node, made);
        foreach (var (made, node) in references.nodes)
            foreach (var part in node.Parts)
            {
                foreach (var word in part.Members) references.Read(part, word, made);
                // Members are read first, so a wrong value is reported before a missing one.
                if (MissingIn(part) is { } fault) throw part.Mistake(fault);
            }
        return references.found;
    }

    /// <summary>
    /// Gives the message for the first needed member that the part doesn't set, or null. A type
    /// that can't be resolved also ends up as a message, so that the caller can add the place.
    /// </summary>
    static string? MissingIn(TemplatePart part)
    {
        try
        {
            return needed.GetOrAdd(NamedTypes<Component>.Find(part.Type), NeededBy)
                .Except(part.Members.Select(static word => word.Name)).FirstOrDefault() is { } name
                    ? $"{part.Type} needs {name}=…"
                    : null;
        }
        catch (FormatException fault)
        {
            return fault.Message;
        }
    }

    /// <summary>Objects and assets that a component has neither by itself nor can do without.</summary>
    static string[] NeededBy(Type type)
    {
        // A fresh component shows what it fills by itself: members that already hold an existing
        // object needn't be written.
        var fresh = new SceneObject(rect: true, live: false).Add(type);
        return [.. AuthoredMembers.Of(type).ToArray()
            .Where(member => !member.Optional && typeof(EngineObject).IsAssignableFrom(member.Type)
                && !EngineObject.DoesExist((EngineObject?)member.Get(fresh)))
            .Select(static member => member.Name)];
    }

    /// <summary>Without its components.</summary>
    static TemplateNode Bare(TemplateNode node)
    {
        var bare = new TemplateNode(node.File, node.Line, node.Name);
        bare.Words.AddRange(node.Words);
        bare.Children.AddRange(node.Children.Select(Bare));
        return bare;
    }

    void Note(TemplateNode node, SceneObject made)
    {
        nodes.Add(made, node);
        foreach (var (child, below) in node.Children.Zip(made.Transform.Children)) Note(child, below.Owner);
    }

    void Read(TemplatePart part, TemplateWord word, SceneObject own)
    {
        try
        {
            var member = AuthoredMembers.Find(NamedTypes<Component>.Find(part.Type), word.Name)
                ?? throw new FormatException($"{part.Type} has no member {word.Name} for content");
            // The parsed value is dropped. Parsing matters for its errors and for the callback,
            // which meets each reference inside the value.
            TextValue.Parse(word.Value, member.Type, (text, type) =>
            {
                if (!TemplateBuilder.IsAsset(text, type))
                {
                    // The built object has no components, so the check looks at its node instead.
                    CheckPart(text, type, nodes[builder.Find(text, own)]);
                    return null;
                }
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

    /// <summary>
    /// An object or its transform can be had from any node; any other type needs a part of that
    /// type or of one derived from it.
    /// </summary>
    static void CheckPart(string text, Type type, TemplateNode target)
    {
        if (type.IsAssignableFrom(typeof(SceneObject)) || typeof(Transform).IsAssignableFrom(type)) return;
        if (!target.Parts.Exists(part => type.IsAssignableFrom(NamedTypes<Component>.Find(part.Type))))
            throw new FormatException($"\"{text}\" has no {type.Name}");
    }
}
