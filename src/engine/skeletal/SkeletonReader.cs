/*
 * Turns the text of a skeleton into a SkeletonData. Read makes one reader and hands it the
 * top-level lines in order; each section appends to lists that later sections search by name. So a
 * bone must stand above the slots that sit on it, and a slot above the skins that dress it, or the
 * reading ends with a mistake on that line. The results refer to bones and slots by their index in
 * these lists. Pictures carry only the names of their sprites until Kind's linking step looks
 * those up.
 */
using System.Text;
using Vantrel.Animation;
using Vantrel.Templates;

namespace Vantrel.Skeletal;

/// <summary>
/// Reads skeletons: "bones" as a tree, "slots" from back to front, "skin name" and "animation name". Lengths are in
/// pixels, a hundred to a unit; angles in degrees, counter-clockwise.
/// </summary>
public sealed class SkeletonReader
{
    const float PixelsPerUnit = 100;

    readonly List<BoneData> bones = [];
    readonly List<SlotData> slots = [];
    /// <summary>
    /// The default skin has to be first: slot lines put their pictures into skins[0], and a posed
    /// skeleton falls back to the first skin of its data.
    /// </summary>
    readonly List<Skin> skins = [new Skin("default")];
    readonly List<SkeletonAnimation> animations = [];

    SkeletonReader() { }

    /// <summary>
    /// The placeholder still has a root bone and a default skin, because Skeleton.Settle reads
    /// Data.Skins[0] whatever the slots are.
    /// </summary>
    public static AssetKind Kind { get; } = AssetKind.InSteps("skeleton",
        static source => Read(Encoding.UTF8.GetString(source.Bytes), source.Name),
        static (source, data) => data.Link(source.Find<Sprite>),
        static () => new SkeletonData([new BoneData("root", -1, default, 0, Vector2.One)], [], [new Skin("default")],
            [])
            { Name = "Missing", IsPlaceholder = true });

    /// <summary>The sprites are still to be linked.</summary>
    /// <exception cref="ContentException">With the line and what was expected.</exception>
    public static SkeletonData Read(string text, string fileName)
    {
        var reader = new SkeletonReader();
        foreach (var line in Outline.Read(text, fileName)) reader.ReadSection(line);
        return new SkeletonData([.. reader.bones], [.. reader.slots], [.. reader.skins], [.. reader.animations]);
    }

    void ReadSection(OutlineLine line)
    {
        switch (line.Head)
        {
            case "bones":
                foreach (var bone in line.Lines) ReadBone(bone, -1);
                break;
            case "slots":
                foreach (var slot in line.Lines) ReadSlot(slot);
                break;
            case "skin":
                var skin = new Skin(line.Name);
                skins.Add(skin);
                foreach (var slot in line.Lines) ReadPictures(slot, FindSlot(slot), skin);
                break;
            case "animation":
                // Gets the lists as filled so far, so bones and slots written further down are not
                // in them yet.
                animations.Add(new AnimationLines(bones, slots, skins[0]).Read(line));
                break;
            default:
                throw line.Mistake($"expected bones, slots, skin or animation, found \"{line.Head}\"");
        }
    }

    void ReadBone(OutlineLine line, int parent)
    {
        var position = Vector2.Zero;
        var rotation = 0f;
        var scale = Vector2.One;
        foreach (var word in line.Words.Skip(1))
        {
            switch (word.Name)
            {
                case "at": position = ReadLength(word); break;
                case "rotate": rotation = word.ReadNumbers(1, 1)[0]; break;
                case "scale":
                    var axes = word.ReadNumbers(1, 2);
                    // One number serves both axes: 2 gives (2, 2), while 2 and 3 give (2, 3).
                    scale = new Vector2(axes[0], axes[^1]);
                    break;
                default: throw word.Mistake($"expected at, rotate or scale, found \"{word.Name}\"");
            }
        }
        // Slots find their bone by name, so a name may occur only once in the whole tree.
        if (bones.Exists(bone => bone.Name == line.Head)) throw line.Mistake($"a second bone \"{line.Head}\"");
        bones.Add(new BoneData(line.Head, parent, position, rotation, scale));
        // Taken before the children are read, since each of them lengthens the list. Adding the
        // bone ahead of them also keeps parents before children, which Skeleton.Settle needs to
        // place them in one pass.
        var index = bones.Count - 1;
        foreach (var child in line.Lines) ReadBone(child, index);
    }

    /// <summary>A slot sits on the bone of its own name unless it names another.</summary>
    void ReadSlot(OutlineLine line)
    {
        var boneName = line.Head;
        var color = Color.White;
        // Other words are passed over here; ReadPictures goes through the same line below and
        // refuses those it doesn't know.
        foreach (var word in line.Words.Skip(1))
        {
            if (word.Name == "bone") boneName = word.Value;
            else if (word.Name == "color") color = word.ReadColor();
        }
        var bone = bones.FindIndex(bone => bone.Name == boneName);
        if (bone < 0) throw line.Mistake($"no bone \"{boneName}\"");
        // Only the bare word counts. The slot then rests empty, but its picture is still read into
        // the default skin, where an animation can call for it by name.
        var isOff = line.Words.Exists(static word => word is { Name: "off", Value: "" });
        slots.Add(new SlotData(line.Head, bone, color, isOff ? null : line.Head));
        ReadPictures(line, slots.Count - 1, skins[0]);
    }

    int FindSlot(OutlineLine line) =>
        slots.FindIndex(slot => slot.Name == line.Head) is >= 0 and var index
            ? index
            : throw line.Mistake($"no slot \"{line.Head}\"");

    /// <summary>The line's own picture goes by the slot's name; deeper lines add more by theirs.</summary>
    static void ReadPictures(OutlineLine line, int slot, Skin skin)
    {
        // A line without a sprite has no picture of its own and is no mistake; a deeper line must
        // name one.
        if (ReadPicture(line) is { } own) skin.Add(slot, own);
        foreach (var deeper in line.Lines)
            skin.Add(slot, ReadPicture(deeper) ?? throw deeper.Mistake("expected sprite=name"));
    }

    /// <summary>
    /// Null when no sprite is named. The words bone, color and off are let through because a slot's
    /// own line is read here too.
    /// </summary>
    static Attachment? ReadPicture(OutlineLine line)
    {
        var sprite = "";
        var offset = Vector2.Zero;
        var rotation = 0f;
        Vector2? size = null;
        foreach (var word in line.Words.Skip(1))
        {
            switch (word.Name)
            {
                case "sprite": sprite = TextValue.Unquote(word.Value); break;
                case "at": offset = ReadLength(word); break;
                case "rotate": rotation = word.ReadNumbers(1, 1)[0]; break;
                case "size": size = ReadLength(word); break;
                case "bone" or "color" or "off": break;
                default:
                    throw word.Mistake($"expected sprite, at, rotate, size, bone, color or off, found \"{word.Name}\"");
            }
        }
        return sprite.Length == 0 ? null : new Attachment(line.Head, sprite, offset, rotation, size);
    }

    /// <summary>
    /// Takes exactly two numbers: 50 and 100 pixels become (0.5, 1) units.
    /// </summary>
    static Vector2 ReadLength(TemplateWord word) => new Vector2(word.ReadNumbers(2, 2)) / PixelsPerUnit;
}
