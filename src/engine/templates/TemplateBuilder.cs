namespace Vantrel.Templates;

/// <summary>Makes the object tree that copies are taken from.</summary>
public sealed class TemplateBuilder(Func<string, Type, EngineObject?> findAsset, Action<ContentException> report)
{
    readonly List<(TemplatePart Source, Component Made)> parts = [];
    SceneObject[] roots = [];

    /// <summary>Mistakes are reported and skipped: a damaged template still gives a tree.</summary>
    public SceneObject Build(TemplateNode node) => BuildAll([node])[0];

    /// <summary>The top-level objects of a scene, which may refer to each other by name.</summary>
    public IReadOnlyList<SceneObject> BuildAll(IReadOnlyList<TemplateNode> nodes)
    {
        parts.Clear();
        roots = nodes.Select(node => BuildObject(node, null)).ToArray();
        foreach (var (source, made) in parts) Fill(source, made);
        return roots;
    }

    SceneObject BuildObject(TemplateNode node, SceneObject? parent)
    {
        var rect = ObjectWords.IsRect(node, parent);
        var made = new SceneObject(node.Name, parent, rect, live: false);
        foreach (var word in node.Words.OrderBy(ObjectWords.Turn)) Try(word, () => ObjectWords.Apply(word, made));
        foreach (var part in node.Parts)
        {
            try
            {
                parts.Add((part, made.Add(NamedTypes<Component>.Find(part.Type))));
            }
            catch (FormatException fault)
            {
                report(part.Mistake(fault.Message));
            }
        }
        foreach (var child in node.Children) BuildObject(child, made);
        return made;
    }

    void Fill(TemplatePart source, Component made)
    {
        foreach (var word in source.Members)
            Try(word, () =>
            {
                var member = AuthoredMembers.Find(made.GetType(), word.Name)
                    ?? throw new FormatException($"{source.Type} has no member {word.Name} for content");
                member.Set(made,
                    TextValue.Parse(word.Value, member.Type, (text, type) => Resolve(text, type, made.Owner)));
            });
    }

    void Try(TemplateWord word, Action action)
    {
        try
        {
            action();
        }
        catch (FormatException fault)
        {
            report(word.Mistake($"{word.Name}: {fault.Message}"));
        }
    }

    /// <summary>
    /// "@name" is an asset, also a template; "." the own object; anything else a path from the own object, or else
    /// one that begins with the only object of its name in the template. Types that no object has (sprites, sounds …)
    /// are always assets.
    /// </summary>
    EngineObject? Resolve(string text, Type type, SceneObject own)
    {
        if (IsAsset(text, type))
        {
            var name = text.TrimStart('@');
            return findAsset(name, type) ?? throw new FormatException($"no {type.Name} named \"{name}\"");
        }
        var target = Find(text, own);
        if (type.IsAssignableFrom(typeof(SceneObject))) return target;
        if (typeof(Transform).IsAssignableFrom(type))
            return type.IsInstanceOfType(target.Transform)
                ? target.Transform
                : throw new FormatException($"\"{text}\" has no rectangle");
        return target.Get(type) ?? throw new FormatException($"\"{text}\" has no {type.Name}");
    }

    /// <summary>Whom a member of an object means.</summary>
    /// <exception cref="FormatException">Nobody, or several.</exception>
    internal SceneObject Find(string text, SceneObject own) =>
        text == "." ? own : own.FindBelow(text) ?? FindOnly(text);

    /// <summary>Whether a value names an asset rather than an object of the same template.</summary>
    public static bool IsAsset(string text, Type type) =>
        text.StartsWith('@') || !(type.IsAssignableFrom(typeof(SceneObject))
            || typeof(Transform).IsAssignableFrom(type) || typeof(Component).IsAssignableFrom(type)
            || type.IsInterface);

    SceneObject FindOnly(string path)
    {
        var found = new List<SceneObject>();
        var (name, rest) = path.Split('/', 2) is [var first, var below] ? (first, below) : (path, "");
        foreach (var root in roots)
        {
            if (root.Name == name) found.Add(root);
            Collect(root, name, found);
        }
        return found.Count switch
        {
            1 => found[0].FindBelow(rest) ?? throw new FormatException($"no object \"{path}\" in this template"),
            0 => throw new FormatException($"no object \"{path}\" in this template"),
            _ => throw new FormatException($"{found.Count} objects are named \"{name}\": write a path"),
        };
    }

    static void Collect(SceneObject at, string name, List<SceneObject> found)
    {
        foreach (var child in at.Transform.Children)
        {
            if (child.Owner.Name == name) found.Add(child.Owner);
            Collect(child.Owner, name, found);
        }
    }
}
