using Vantrel.Assets;

namespace Ovrane.Timeline;

/// <summary>A timeline as it is stored: one list for each kind of clip, and ranges in them for a tree.</summary>
public sealed class TLSaveData : DataAsset
{
    public int version;
    public int guid;
    public ChildInfo childs = new();
    public ClipContainer clips = new();

    /// <summary>None for a broken asset.</summary>
    public TLData? data { get; private set; }

    /// <exception cref="InvalidDataException">A range leaves its list, or holds its own clip.</exception>
    public TLData ToClip()
    {
        var root = new TLData { version = version, guid = guid, childs = clips.ToClipChildren(childs) };
        root.Initialize();
        return root;
    }

    protected override void OnLoaded()
    {
        try
        {
            data = ToClip();
        }
        catch (InvalidDataException fault)
        {
            Log.Error($"A timeline is broken: {fault.Message}");
        }
    }
}

/// <summary>The children of a clip: for each kind the first index and the count in its list, or nothing.</summary>
public sealed class ChildInfo
{
    public int[]? generics, colliders, anchors, muzzles, shadows, bullets, cameras, moves, motions, events, generals,
        colorFades, curves;
}

public sealed class ClipContainer
{
    public List<TLSaveClip> generics = [];
    public List<TLEventSaveClip> events = [];
    public List<TLColliderSaveClip> colliders = [];
    public List<TLAnchorSaveClip> anchors = [];
    public List<TLMuzzleSaveClip> muzzles = [];
    public List<TLShadowSaveClip> shadows = [];
    public List<TLColorFadeSaveClip> colorFades = [];
    public List<TLBulletSaveClip> bullets = [];
    public List<TLMoveSaveClip> moves = [];
    public List<TLMotionSaveClip> motions = [];
    public List<TLCameraSaveClip> cameras = [];
    public List<TLGeneralSaveClip> generals = [];
    public List<TLCurveSaveClip> curves = [];

    readonly HashSet<TLSaveClip> ancestors = [];

    /// <summary>By start, then order; clips equal in both keep their places.</summary>
    public TLBaseClip[] ToClipChildren(ChildInfo info)
    {
        var children = new List<TLBaseClip>();
        ToClipCategory(info.colliders, colliders, children);
        ToClipCategory(info.anchors, anchors, children);
        ToClipCategory(info.muzzles, muzzles, children);
        ToClipCategory(info.shadows, shadows, children);
        ToClipCategory(info.bullets, bullets, children);
        ToClipCategory(info.cameras, cameras, children);
        ToClipCategory(info.moves, moves, children);
        ToClipCategory(info.motions, motions, children);
        ToClipCategory(info.events, events, children);
        ToClipCategory(info.generals, generals, children);
        ToClipCategory(info.generics, generics, children);
        ToClipCategory(info.colorFades, colorFades, children);
        ToClipCategory(info.curves, curves, children);
        return [.. children.OrderBy(static clip => (clip.start, clip.order))];
    }

    void ToClipCategory(int[]? range, IReadOnlyList<TLSaveClip> list, List<TLBaseClip> children)
    {
        if (range is not [var first, >= 1 and var count]) return;
        if (first < 0 || count > list.Count - first)
            throw new InvalidDataException($"{count} clips from {first} on don't lie in a list of {list.Count}");
        for (var i = first; i < first + count; i++)
        {
            if (!ancestors.Add(list[i])) throw new InvalidDataException($"the clip {list[i].guid} holds itself");
            children.Add(list[i].ToClip(this));
            ancestors.Remove(list[i]);
        }
    }
}
