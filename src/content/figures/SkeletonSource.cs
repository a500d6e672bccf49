/*
 * Turns the lines of a skeleton file into finished nodes in two steps. Read follows "from" to the
 * skeleton that starts from none, copies it and lays the lines of each file over it on the way
 * back. Finish then resolves what only the source form knows: Imitate fills motions from others,
 * GoOn adds the pattern "always" to animations, and Dress settles sprite names and missing parts.
 * This order matters, as patterns have to be complete before they are used and can go only
 * afterwards. Finish changes the nodes in place and returns that same list.
 */
using System.Globalization;
using Vantrel.Templates;

namespace Vantrel.Content.Figures;

/// <summary>
/// A skeleton as its file writes it, brought to the form that the game reads. A file may begin with "from NAME": it
/// then has all that the other one has, and changes what it names again. What else it may say stands in
/// world/kit/figures/README.md.
/// </summary>
sealed class SkeletonSource
{
    readonly List<TemplateNode> nodes;
    /// <summary>
    /// Dress puts it for "*". A file's own "parts=" wins over that of the skeleton it starts from.
    /// </summary>
    readonly string prefix;

    SkeletonSource(List<TemplateNode> nodes, string prefix)
    {
        this.nodes = nodes;
        this.prefix = prefix;
    }

    /// <param name="findFile">The lines of another skeleton by its name.</param>
    public static SkeletonSource Read(List<TemplateNode> lines, Func<string, List<TemplateNode>?> findFile) =>
        Read(lines, findFile, depth: 0);

    static SkeletonSource Read(List<TemplateNode> lines, Func<string, List<TemplateNode>?> findFile, int depth)
    {
        // Copied because merging and Finish change nodes in place, and the lines handed in have to
        // stay as they were.
        if (lines is not [{ Name: "from" } from, ..]) return new SkeletonSource(lines.ConvertAll(Copy), "");
        var name = from.Words is [var first, ..]
            ? first.Name
            : throw from.Mistake("expected a skeleton's name after \"from\"");
        var other = findFile(name) ?? throw from.Mistake($"no skeleton \"{name}\"");
        // Ends a circle of files: nine steps of "from" pass and the tenth throws.
        if (depth > 8) throw from.Mistake($"skeleton \"{name}\" starts from itself");
        var source = Read(other, findFile, depth + 1);
        var merge = new SkeletonMerge(source.nodes);
        foreach (var line in lines.Skip(1)) merge.Add(line);
        return new SkeletonSource(source.nodes,
            from.Words.Find(static word => word.Name == "parts").Value ?? source.prefix);
    }

    /// <param name="hasDrawing">Parts that a figure lacks are left out where the slot says "maybe".</param>
    public List<TemplateNode> Finish(Func<string, bool> hasDrawing)
    {
        foreach (var motion in nodes.Where(static node => node.Name is "animation" or "pattern").ToList())
            Imitate(motion, []);
        if (nodes.Find(static node => node.Name == "pattern" && SkeletonMerge.NameOf(node) == "always") is { } always)
            foreach (var motion in nodes.Where(static node => node.Name == "animation")) GoOn(always, motion);
        nodes.RemoveAll(static node => node.Name == "pattern");
        var slots = nodes.Find(static node => node.Name == "slots")?.Children ?? [];
        // Goes over a copy of the list, as the loop takes slots out of it.
        foreach (var slot in slots.ToList())
        {
            // Noted before Dress takes pictures out; two lines on, only the names of those taken
            // out are left.
            var pictures = slot.Children.Select(static picture => picture.Name).ToList();
            slot.Children.RemoveAll(picture => !Dress(picture, hasDrawing));
            pictures.RemoveAll(name => slot.Children.Exists(picture => picture.Name == name));
            if (Dress(slot, hasDrawing))
            {
                // The slot stays, but its animations must not show a picture that is gone: without
                // "fist" in the slot "hand", the key "0.5=fist" becomes "0.5=hand".
                foreach (var show in TracksOf(slot.Name).SelectMany(static track => track.Children)
                    .Where(static line => line.Name == "show"))
                    for (var i = 0; i < show.Words.Count; i++)
                        if (pictures.Contains(show.Words[i].Value))
                            show.Words[i] = show.Words[i] with { Value = slot.Name };
                continue;
            }
            slots.Remove(slot);
            // With the slot gone, these two kinds of track have nothing to act on; other tracks
            // under the same name stay.
            foreach (var track in TracksOf(slot.Name))
                track.Children.RemoveAll(static line => line.Name is "show" or "color");
        }
        return nodes;
    }

    IEnumerable<TemplateNode> TracksOf(string slot) =>
        nodes.Where(static node => node.Name == "animation").SelectMany(static motion => motion.Children)
            .Where(track => track.Name == slot);

    /// <summary>"*" stands for the figure's own name in front of its parts.</summary>
    /// <returns>False when the figure lacks it, as it may.</returns>
    bool Dress(TemplateNode picture, Func<string, bool> hasDrawing)
    {
        // Taken out in either case, so that the word doesn't reach the finished nodes. A part
        // without it is kept and not looked up.
        var isOptional = picture.Words.RemoveAll(static word => word.Name == "maybe") > 0;
        var at = picture.Words.FindIndex(static word => word.Name == "sprite");
        if (at < 0) return true;
        // With the prefix "hero_", "*arm" becomes "hero_arm".
        var name = TextValue.Unquote(picture.Words[at].Value).Replace("*", prefix);
        picture.Words[at] = picture.Words[at] with { Value = name };
        return !isOptional || hasDrawing(name);
    }

    /// <summary>
    /// "like=NAME" takes the movements of another motion that this one doesn't have itself; "stretch=1.5" takes longer
    /// over them.
    /// </summary>
    void Imitate(TemplateNode motion, HashSet<string> open)
    {
        var name = SkeletonMerge.NameOf(motion);
        var like = motion.Words.Find(static word => word.Name == "like");
        var stretch = motion.Words.Find(static word => word.Name == "stretch");
        // Without these words the motion counts as done: a later call, from Finish or for another
        // motion like it, returns below instead of taking everything twice. A "stretch" without
        // "like" has no effect.
        motion.Words.RemoveAll(static word => word.Name is "like" or "stretch");
        if (like.Name is null) return;
        if (!open.Add(name)) throw motion.Mistake($"{name} is like itself");
        var other = nodes.Find(node => node.Name is "animation" or "pattern"
            && SkeletonMerge.NameOf(node) == like.Value) ?? throw like.Mistake($"no motion \"{like.Value}\"");
        // The other motion has to be complete first, so that what it takes from a third one comes
        // along.
        Imitate(other, open);
        open.Remove(name);
        // The motion's own tracks are set aside and go over the copied ones only after the
        // stretch, so their times stay as written.
        var own = motion.Children.ToList();
        motion.Children.Clear();
        motion.Children.AddRange(other.Children.Select(Copy));
        if (stretch.Name is not null) Stretch(motion, TextValue.Numbers(stretch.Value, 1, 1)[0]);
        foreach (var word in other.Words.Where(word => word.Name is "length" or "loops"
            && !motion.Words.Exists(w => w.Name == word.Name))) motion.Words.Add(word);
        SkeletonMerge.AddTracks(own, motion.Children);
    }

    /// <summary>
    /// Wings flap and pendulums swing in every motion that doesn't move them itself, in whole rounds.
    /// </summary>
    static void GoOn(TemplateNode always, TemplateNode motion)
    {
        var round = LengthOf(always);
        var whole = LengthOf(motion);
        // Without a length there is no time to fill, and a round of 0 would be divided by below.
        if (round <= 0 || whole <= 0) return;
        // A round of 1 s in a motion of 2.6 s gives 3 rounds, each squeezed to 2.6 / 3 = 0.8667 s.
        // A motion much shorter than a round still gets one.
        var rounds = Math.Max(1, (int)MathF.Round(whole / round));
        var added = Copy(always);
        // A target that the motion names at all keeps out the whole of the pattern's, unlike in
        // AddTracks, which mixes their tracks.
        added.Children.RemoveAll(track => motion.Children.Exists(own => own.Name == track.Name));
        Stretch(added, whole / (rounds * round));
        foreach (var line in added.Children.SelectMany(static track => track.Children))
        {
            // Noted before more are added. Later rounds leave out the first key, which at time 0
            // would fall on the end of the round before: keys at 0, 0.4 and 0.8 in two rounds of
            // 0.8 s add 1.2 and 1.6.
            var keys = line.Words.Where(static word => word.Value.Length > 0).ToList();
            for (var i = 1; i < rounds; i++)
                foreach (var key in keys.Skip(1))
                    line.Words.Add(key with { Name = Text(TimeOf(key)!.Value + i * whole / rounds) });
        }
        motion.Children.AddRange(added.Children);
    }

    /// <summary>
    /// The greater of the word "length" and the last key's time: "length=1" with a key at 1.5 gives
    /// 1.5. With neither it is 0.
    /// </summary>
    static float LengthOf(TemplateNode motion)
    {
        var length = motion.Words.Find(static word => word.Name == "length") is { Name: not null } word
            ? TextValue.Numbers(word.Value, 1, 1)[0]
            : 0;
        foreach (var key in motion.Children.SelectMany(static track => track.Children)
            .SelectMany(static line => line.Words)) length = Math.Max(length, TimeOf(key) ?? 0);
        return length;
    }

    static void Stretch(TemplateNode motion, float factor)
    {
        // Append takes in keys that stand on the target itself and not on a line below it.
        foreach (var line in motion.Children.SelectMany(static track => track.Children.Append(track)))
            for (var i = 0; i < line.Words.Count; i++)
                if (TimeOf(line.Words[i]) is { } time)
                    line.Words[i] = line.Words[i] with { Name = Text(time * factor) };
    }

    /// <summary>None for words that are no keys.</summary>
    static float? TimeOf(TemplateWord word) =>
        word.Value.Length > 0 && float.TryParse(word.Name, CultureInfo.InvariantCulture, out var time) ? time : null;

    /// <summary>
    /// TimeOf reads these texts again, so both keep to the invariant culture. Four decimals stay:
    /// 0.86667 becomes "0.8667".
    /// </summary>
    static string Text(float time) => time.ToString("0.####", CultureInfo.InvariantCulture);

    /// <summary>
    /// Copies the whole tree with lists of its own, so that stretching or merging the copy leaves
    /// the source alone.
    /// </summary>
    public static TemplateNode Copy(TemplateNode node)
    {
        var copy = new TemplateNode(node.File, node.Line, node.Name);
        copy.Words.AddRange(node.Words);
        copy.Children.AddRange(node.Children.Select(Copy));
        return copy;
    }
}
