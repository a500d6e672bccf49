using Vantrel.Templates;

namespace Vantrel.Content.Figures;

/// <summary>Adds the lines of a skeleton to those that it starts from.</summary>
sealed class SkeletonMerge(List<TemplateNode> nodes)
{
    public void Add(TemplateNode line)
    {
        switch (line.Name)
        {
            case "bones":
                foreach (var bone in line.Children) ChangeBone(SectionOf(line).Children, bone);
                break;
            case "slots":
                foreach (var slot in line.Children) ChangeSlot(SectionOf(line).Children, slot);
                break;
            default:
                AddNamed(line);
                break;
        }
    }

    /// <summary>What an animation, pattern or skin goes by.</summary>
    public static string NameOf(TemplateNode node) => node.Words is [{ Value: "" } name, ..] ? name.Name : throw node.Mistake($"expected a name after \"{node.Name}\"");

    /// <summary>A movement that is there already gives way.</summary>
    public static void AddTracks(List<TemplateNode> from, List<TemplateNode> to)
    {
        foreach (var target in from)
        {
            if (to.Find(node => node.Name == target.Name) is not { } known)
            {
                to.Add(SkeletonSource.Copy(target));
                continue;
            }
            if (target.Name == "event") known.Words.Clear();
            known.Words.AddRange(target.Words);
            known.Children.RemoveAll(track => target.Children.Exists(other => other.Name == track.Name));
            known.Children.AddRange(target.Children.Select(SkeletonSource.Copy));
        }
    }

    TemplateNode SectionOf(TemplateNode line)
    {
        if (nodes.Find(node => node.Name == line.Name) is { } found) return found;
        nodes.Add(found = new TemplateNode(line.File, line.Line, line.Name));
        return found;
    }

    static void ChangeBone(List<TemplateNode> level, TemplateNode bone)
    {
        var known = Find(level, bone.Name) ?? throw bone.Mistake($"no bone \"{bone.Name}\"; new ones stand below one that is there");
        Set(known, bone);
        foreach (var child in bone.Children)
        {
            if (Find(known.Children, child.Name) is null) known.Children.Add(SkeletonSource.Copy(child));
            else ChangeBone(known.Children, child);
        }
    }

    static TemplateNode? Find(List<TemplateNode> level, string name)
    {
        foreach (var node in level)
            if (node.Name == name || Find(node.Children, name) is not null) return node.Name == name ? node : Find(node.Children, name);
        return null;
    }

    /// <summary>New slots lie in front of all others unless they say "behind=NAME".</summary>
    static void ChangeSlot(List<TemplateNode> slots, TemplateNode slot)
    {
        if (slots.Find(node => node.Name == slot.Name) is { } known)
        {
            Set(known, slot);
            known.Children.RemoveAll(picture => slot.Children.Exists(other => other.Name == picture.Name));
            known.Children.AddRange(slot.Children.Select(SkeletonSource.Copy));
            return;
        }
        var added = SkeletonSource.Copy(slot);
        var behind = added.Words.Find(static word => word.Name == "behind");
        added.Words.Remove(behind);
        var place = behind.Name is null ? slots.Count : slots.FindIndex(node => node.Name == behind.Value);
        if (place < 0) throw slot.Mistake($"no slot \"{behind.Value}\"");
        slots.Insert(place, added);
    }

    static void Set(TemplateNode known, TemplateNode line)
    {
        foreach (var word in line.Words)
        {
            var at = known.Words.FindIndex(other => other.Name == word.Name);
            if (at < 0) known.Words.Add(word);
            else known.Words[at] = word;
        }
    }

    void AddNamed(TemplateNode line)
    {
        var name = NameOf(line);
        var at = nodes.FindIndex(node => node.Name is not ("bones" or "slots") && (node.Name == "skin") == (line.Name == "skin") && NameOf(node) == name);
        if (at < 0) nodes.Add(SkeletonSource.Copy(line));
        else nodes[at] = SkeletonSource.Copy(line);
    }
}
