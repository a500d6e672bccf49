/*
 * Changes the nodes of a base skeleton in place, one top-level line at a time. Add sends bones to
 * ChangeBone, which works on a tree, slots to ChangeSlot, where the order of the list counts, and
 * all else to AddNamed, which replaces whole nodes by name. Lines have to come in the order of
 * their file, since later ones build on earlier ones. AddTracks stands apart: SkeletonSource calls
 * it when one motion imitates another.
 */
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
                foreach (var bone in line.Children) ChangeBone(FindOrAdd(nodes, line).Children, bone);
                break;
            case "slots":
                foreach (var slot in line.Children) ChangeSlot(FindOrAdd(nodes, line).Children, slot);
                break;
            default:
                AddNamed(line);
                break;
        }
    }

    /// <summary>What an animation, pattern or skin goes by.</summary>
    public static string NameOf(TemplateNode node) => node.Words is [{ Value: "" } name, ..]
        ? name.Name
        : throw node.Mistake($"expected a name after \"{node.Name}\"");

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
            // An event's words are replaced as a whole, while those of other targets join the
            // words already there.
            if (target.Name == "event") known.Words.Clear();
            known.Words.AddRange(target.Words);
            // Only tracks of the same name give way: if both sides have "arm" and the new one
            // holds just "rotate", the old "rotate" goes and the arm's other tracks stay.
            known.Children.RemoveAll(track => target.Children.Exists(other => other.Name == track.Name));
            known.Children.AddRange(target.Children.Select(SkeletonSource.Copy));
        }
    }

    /// <summary>Bones that stand below another one than before move there.</summary>
    static void ChangeBone(List<TemplateNode> all, TemplateNode bone)
    {
        // Searches the whole tree, so a line may name a bone at its top level that stands deep in
        // the base.
        var known = Find(all, bone.Name)
            ?? throw bone.Mistake($"no bone \"{bone.Name}\"; new ones stand below one that is there");
        Set(known, bone);
        foreach (var child in bone.Children)
        {
            if (!known.Children.Exists(node => node.Name == child.Name))
            {
                // A moved bone takes its children along. A new one starts without words: the call
                // of ChangeBone below finds it by name and sets them, so it has to be in the tree
                // by then.
                var moved = Find(all, child.Name);
                if (moved is not null) Remove(all, moved);
                known.Children.Add(moved ?? new TemplateNode(child.File, child.Line, child.Name));
            }
            ChangeBone(all, child);
        }
    }

    static void Remove(List<TemplateNode> level, TemplateNode bone)
    {
        if (level.Remove(bone)) return;
        foreach (var node in level) Remove(node.Children, bone);
    }

    static TemplateNode? Find(List<TemplateNode> level, string name)
    {
        foreach (var node in level)
            if ((node.Name == name ? node : Find(node.Children, name)) is { } found) return found;
        return null;
    }

    static TemplateNode FindOrAdd(List<TemplateNode> level, TemplateNode line)
    {
        if (level.Find(node => node.Name == line.Name) is { } found) return found;
        // Has only a name and a place so far; the callers fill in the rest.
        var added = new TemplateNode(line.File, line.Line, line.Name);
        level.Add(added);
        return added;
    }

    /// <summary>New slots lie in front of all others, those that say "behind=NAME" just behind that one.</summary>
    static void ChangeSlot(List<TemplateNode> slots, TemplateNode line)
    {
        var slot = FindOrAdd(slots, line);
        Set(slot, line);
        foreach (var picture in line.Children)
        {
            if (slot.Children.Find(node => node.Name == picture.Name) is { } old) Set(old, picture);
            else slot.Children.Add(SkeletonSource.Copy(picture));
        }
        var behind = slot.Words.Find(static word => word.Name == "behind");
        if (behind.Name is null) return;
        // The word is an order for this merge and not a property of the slot, so it doesn't stay.
        slot.Words.Remove(behind);
        slots.Remove(slot);
        // Searched once the slot is out, so that the index fits the shortened list: "d" behind "b"
        // turns a, b, c, d into a, d, b, c. A slot behind itself isn't found and throws.
        var place = slots.FindIndex(node => node.Name == behind.Value);
        slots.Insert(place >= 0 ? place : throw line.Mistake($"no slot \"{behind.Value}\""), slot);
    }

    static void Set(TemplateNode known, TemplateNode line)
    {
        foreach (var word in line.Words)
        {
            // Words that the line doesn't name keep their values: "x=1 y=2" changed by "y=3 z=4"
            // becomes "x=1 y=3 z=4".
            var at = known.Words.FindIndex(other => other.Name == word.Name);
            if (at < 0) known.Words.Add(word);
            else known.Words[at] = word;
        }
    }

    void AddNamed(TemplateNode line)
    {
        var name = NameOf(line);
        var added = SkeletonSource.Copy(line);
        // Skins have names of their own, but an animation and a pattern share theirs, so one can
        // replace the other. Bones and slots are passed over before NameOf could throw for them.
        var at = nodes.FindIndex(node => node.Name is not ("bones" or "slots")
            && (node.Name == "skin") == (line.Name == "skin") && NameOf(node) == name);
        if (at < 0)
        {
            nodes.Add(added);
            return;
        }
        // A motion that is like itself changes the one that was there.
        var like = added.Words.FindIndex(word => word.Name == "like" && word.Value == name);
        if (like >= 0)
        {
            // The former motion lives on as a pattern, which Finish drops once it has been
            // imitated: a new "walk like=walk" turns the old one into the pattern "walk'" and
            // itself says "like=walk'".
            var former = new TemplateNode(nodes[at].File, nodes[at].Line, "pattern");
            former.Words.AddRange(nodes[at].Words);
            former.Children.AddRange(nodes[at].Children);
            former.Words[0] = former.Words[0] with { Name = name + "'" };
            added.Words[like] = added.Words[like] with { Value = name + "'" };
            nodes.Add(former);
        }
        nodes[at] = added;
    }
}
