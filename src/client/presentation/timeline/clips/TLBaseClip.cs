namespace Ovrane.Timeline;

public enum TLClipType
{
    Invalid = -1,
    Generic = 0, Timeline = 1, Segment = 2, Layer = 3, ConditionalLayer = 4,
    Event = 8, TriggerEvent = 9, StopEvent = 10, Attract = 11, Hang = 12,
    Collider = 20, Anchor = 21, Muzzle = 22, Shadow = 23, ColorFade = 24, UnitScale = 25,
    Bullet = 30, Camera = 31, Move = 32, Motion = 33, TimeStop = 34,
    Attach = 80, HideBg = 81, PauseEvent = 82, Shake = 83,
    Curve = 120,
}

/// <summary>A span of frames in a timeline's tree. Playing only reads it, so all runs share one tree.</summary>
public class TLBaseClip
{
    [Flags]
    public enum Flag { Disabled = 1, Folded = 2 }

    [Flags]
    public enum ConditionalLayerFlg
    {
        /// <summary>Runs on a processor of its own.</summary>
        Independent = 1 << 16,
    }

    const int SubTrackShift = 9;
    const int SubTrackMask = 7;

    /// <summary>In frames from the parent's start.</summary>
    public int start;
    public TLClipType type;
    public int len;
    public int flg;
    public string? name;
    public int guid;
    /// <summary>What the game and other clips find it by.</summary>
    public int id;
    /// <summary>Among clips of the same start.</summary>
    public int order;
    /// <summary>Never stored: the battle hangs a segment's bullet list here.</summary>
    public object? options;
    /// <summary>By start, then order.</summary>
    public TLBaseClip[] childs = [];

    public int numChildren => childs.Length;
    public bool disabled { get => hasFlg((int)Flag.Disabled); set => setFlg(value, (int)Flag.Disabled); }
    public bool folded { get => hasFlg((int)Flag.Folded); set => setFlg(value, (int)Flag.Folded); }

    public int subTrackIndex
    {
        get => Packed.Field(flg, SubTrackShift, SubTrackMask);
        set => flg = Packed.WithField(flg, SubTrackShift, SubTrackMask, value);
    }

    /// <summary>Builds the curves of the whole tree below.</summary>
    public virtual void Initialize()
    {
        foreach (var child in childs) child.Initialize();
    }

    public bool hasFlg(int bits) => (flg & bits) != 0;

    public void setFlg(bool on, int bits) => flg = Packed.With(flg, bits, on);

    public bool GetConditionalLayerFlg(ConditionalLayerFlg bits) => hasFlg((int)bits);

    public void SetConditionalLayerFlg(ConditionalLayerFlg bits, bool on) => setFlg(on, (int)bits);

    public bool IsGroupType() => type is >= TLClipType.Timeline and <= TLClipType.ConditionalLayer;

    public TLBaseClip? GetChildByName(string? name)
    {
        foreach (var child in childs)
            if (child.name == name) return child;
        return null;
    }

    public TLBaseClip? GetChildById(int id)
    {
        foreach (var child in childs)
            if (id >= 0 && child.id == id) return child;
        return null;
    }

    /// <summary>Depth first, this clip before its children.</summary>
    public TLBaseClip? FindByGUID(int clipGuid)
    {
        if (guid == clipGuid) return this;
        foreach (var child in childs)
            if (child.FindByGUID(clipGuid) is { } found) return found;
        return null;
    }
}

/// <summary>The root of a timeline.</summary>
public sealed class TLData : TLBaseClip
{
    public int version;

    public TLData() => type = TLClipType.Timeline;
}
