namespace Vantrel.Skeletal;

/// <summary>Bones, slots, skins and animations, shared by all figures made from it.</summary>
public sealed class SkeletonData : EngineObject
{
    readonly Dictionary<string, SkeletonAnimation> byName = [];

    internal SkeletonData(BoneData[] bones, SlotData[] slots, Skin[] skins, SkeletonAnimation[] animations)
    {
        Bones = bones;
        Slots = slots;
        Skins = skins;
        Animations = animations;
        foreach (var animation in animations) byName.TryAdd(animation.Name, animation);
    }

    public IReadOnlyList<BoneData> Bones { get; }
    public IReadOnlyList<SlotData> Slots { get; }

    /// <summary>The first one is the default: it fills what the others leave open.</summary>
    public IReadOnlyList<Skin> Skins { get; }
    public IReadOnlyList<SkeletonAnimation> Animations { get; }

    /// <summary>Stands in for a missing asset; takes every animation name.</summary>
    public bool IsPlaceholder { get; init; }

    public SkeletonAnimation? FindAnimation(string name)
    {
        if (byName.TryGetValue(name, out var animation) || !IsPlaceholder) return animation;
        return byName[name] = new SkeletonAnimation(name, 1, [], [], []);
    }

    public Skin? FindSkin(string name)
    {
        foreach (var skin in Skins)
            if (skin.Name == name) return skin;
        return null;
    }

    /// <summary>−1 for an unknown name.</summary>
    public int FindBone(string name)
    {
        for (var i = 0; i < Bones.Count; i++)
            if (Bones[i].Name == name) return i;
        return -1;
    }

    public int FindSlot(string name)
    {
        for (var i = 0; i < Slots.Count; i++)
            if (Slots[i].Name == name) return i;
        return -1;
    }

    public IEnumerable<string> SpriteNames =>
        Skins.SelectMany(static skin => skin.Attachments).Select(static a => a.SpriteName).Distinct();

    /// <summary>Gives the attachments their sprites.</summary>
    public SkeletonData Link(Func<string, Sprite?> findSprite)
    {
        foreach (var skin in Skins)
            foreach (var attachment in skin.Attachments) attachment.Sprite = findSprite(attachment.SpriteName);
        return this;
    }
}

/// <summary>A bone as it rests. Parents stand before their children.</summary>
/// <param name="Parent">Index of the bone above; −1 for a root.</param>
/// <param name="Position">From the parent, in units.</param>
/// <param name="Rotation">In degrees, counter-clockwise.</param>
public sealed record BoneData(string Name, int Parent, Vector2 Position, float Rotation, Vector2 Scale);

/// <summary>A place for a picture on a bone. Later slots are drawn over earlier ones.</summary>
/// <param name="Picture">The attachment shown at rest; null for none.</param>
public sealed record SlotData(string Name, int Bone, Color Color, string? Picture);

/// <summary>Which pictures the slots hold, by slot and the picture's name.</summary>
public sealed class Skin(string name)
{
    readonly Dictionary<(int Slot, string Name), Attachment> attachments = [];

    public string Name { get; } = name;

    public IEnumerable<Attachment> Attachments => attachments.Values;

    public Attachment? Find(int slot, string attachment) => attachments.GetValueOrDefault((slot, attachment));

    /// <summary>All that a figure can show in this skin: its own, and what it leaves to the other.</summary>
    public IEnumerable<Attachment> Over(Skin other) =>
        attachments.UnionBy(other.attachments, static pair => pair.Key).Select(static pair => pair.Value);

    internal void Add(int slot, Attachment attachment) => attachments[(slot, attachment.Name)] = attachment;
}
