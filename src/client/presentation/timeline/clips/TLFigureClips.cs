namespace Ovrane.Timeline;

/// <summary>A figure's capsule during a motion.</summary>
public sealed class TLColliderClip : TLBaseClip
{
    const int ShapeShift = 8;

    public TLVectorCurve? pos;
    /// <summary>Radius, height and axis.</summary>
    public TLVectorCurve? siz;

    public TLColliderClip() => type = TLClipType.Collider;

    public int colliderId => Packed.Field(id, 0, 255);
    public int shape => Packed.Field(id, ShapeShift, 15);

    public void SetId(int colliderId, int shape) => id = colliderId + (shape << ShapeShift);

    public override void Initialize()
    {
        pos?.Init();
        siz?.Init();
        base.Initialize();
    }
}

/// <summary>Moves one of a figure's anchors.</summary>
public sealed class TLAnchorClip : TLBaseClip
{
    public TLVectorCurve? pos;

    public TLAnchorClip() => type = TLClipType.Anchor;

    public int targNo { get => id; set => id = value; }

    public override void Initialize()
    {
        pos?.Init();
        base.Initialize();
    }
}

/// <summary>Moves the figure's muzzle of the clip's name.</summary>
public sealed class TLMuzzleClip : TLBaseClip
{
    public TLVectorCurve? pos;
    /// <summary>In degrees.</summary>
    public TLVectorCurve? rot;
    public TLVectorCurve? scale;

    public TLMuzzleClip() => type = TLClipType.Muzzle;

    public override void Initialize()
    {
        pos?.Init();
        rot?.Init();
        scale?.Init();
        base.Initialize();
    }
}

public sealed class TLShadowClip : TLBaseClip
{
    public TLVectorCurve? pos;
    public TLBoolCurve? vis;

    public TLShadowClip() => type = TLClipType.Shadow;

    public override void Initialize()
    {
        pos?.Init();
        vis?.Init();
        base.Initialize();
    }
}

/// <summary>Tints the timeline's unit, or the units that one of its bullets hit.</summary>
public sealed class TLColorFadeClip : TLBaseClip
{
    [Flags]
    public enum CFlags { useXYZ = 1, useW = 2, targOnHit = 4 }

    /// <summary>Red, green and blue.</summary>
    public TLVectorCurve? xyz;
    /// <summary>Alpha.</summary>
    public TLFloatCurve? w;
    public CFlags cflg;
    public int bulletID;

    public TLColorFadeClip() => type = TLClipType.ColorFade;

    public bool hasCFlg(CFlags bits) => (cflg & bits) != 0;

    public void setCFlg(bool on, CFlags bits) => cflg = Packed.With(cflg, bits, on);

    public override void Initialize()
    {
        xyz?.Init();
        w?.Init();
        base.Initialize();
    }
}

/// <summary>Curves that the game looks up by name.</summary>
public sealed class TLCurveClip : TLBaseClip
{
    public TLNamedFloatCurve[]? fcvs;

    public TLCurveClip() => type = TLClipType.Curve;

    public TLFloatCurve? FindFloatCurve(string name) => Packed.At(fcvs, IndexOf(name), default).cv;

    public void SetFloatCurve(string name, TLFloatCurve? cv) =>
        Packed.Put(ref fcvs, IndexOf(name), new TLNamedFloatCurve { name = name, cv = cv });

    /// <summary>The place behind the last one for an unknown name.</summary>
    int IndexOf(string name)
    {
        var index = 0;
        while (index < fcvs?.Length && fcvs[index].name != name) index++;
        return index;
    }
}
