namespace Vantrel.Templates;

/// <summary>Writes out the bases that templates start from, so that a template stands alone.</summary>
public static class TemplateMerge
{
    /// <summary>
    /// Lines about an object, component or word that the base has change it; all others add to it. An object that
    /// starts from a base of its own takes the place of the inherited one.
    /// </summary>
    public static TemplateNode Flatten(TemplateNode node, Func<string, TemplateNode?> findBase) =>
        Flatten(node, findBase, []);

    static TemplateNode Flatten(TemplateNode node, Func<string, TemplateNode?> findBase, HashSet<string> above)
    {
        var flat = new TemplateNode(node.File, node.Line, node.Name);
        if (node.Base is { } name)
        {
            if (!above.Add(name)) throw node.Mistake($"template {name} starts from itself");
            var source = findBase(name) ?? throw node.Mistake($"no template {name}");
            Apply(Flatten(source, findBase, above), flat);
            above.Remove(name);
        }
        Apply(node, flat, child => Flatten(child, findBase, above));
        return flat;
    }

    static void Apply(TemplateNode from, TemplateNode to, Func<TemplateNode, TemplateNode>? flatten = null)
    {
        SetAll(from.Words, to.Words);
        foreach (var part in from.Parts)
        {
            var target = to.Parts.Find(p => p.Type == part.Type);
            if (target is null)
            {
                target = new TemplatePart(part.File, part.Line, part.Type);
                to.Parts.Add(target);
            }
            SetAll(part.Members, target.Members);
        }
        foreach (var child in from.Children)
        {
            var source = flatten is null ? child : flatten(child);
            var at = to.Children.FindIndex(c => c.Name == child.Name);
            // Twins are wanted where the source itself writes them twice.
            var isNew = at < 0 || from.Children.Count(c => c.Name == child.Name) > 1;
            var target = isNew || child.Base is not null
                ? new TemplateNode(child.File, child.Line, child.Name)
                : to.Children[at];
            if (isNew) to.Children.Add(target);
            else to.Children[at] = target;
            Apply(source, target);
        }
    }

    static void SetAll(List<TemplateWord> from, List<TemplateWord> to)
    {
        foreach (var word in from)
        {
            var at = to.FindIndex(w => w.Name == word.Name);
            if (at < 0) to.Add(word);
            else to[at] = word;
        }
    }
}
