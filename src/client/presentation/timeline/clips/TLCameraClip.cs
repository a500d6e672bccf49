/*
 * Holds the camera's target, offsets, damping and blend, with further numbers packed as components
 * of the vectors in vvals. Properties name single components: getters go through Vec, which falls
 * back to DefVecs for a missing entry, and setters go through Writable, which creates the entry
 * first and then changes one component in place. Switches are bits of cflags, apart from the flg
 * word of the base class. Initialize prepares the two optional offset curves before the children.
 */
using Vantrel.Rig;

namespace Ovrane.Timeline;

/// <summary>What the battle's camera follows, from where, and how it gets there.</summary>
public sealed class TLCameraClip : TLBaseClip
{
    [Flags]
    public enum CFlg
    {
        Adjust = 1, SmoothBlend = 2, NoFollowBody = 4, AimGroundY = 8, IsForced = 16, AdjBlendTime = 32,
        DeleteOnStateChange = 64, NoLimitX = 128, NoLimitDist = 256, KeepWhole = 512,
    }

    public const int NumIVal = 2;
    public const int NumVVal = 4;
    /// <summary>
    /// Component order is fixed by the properties below: entry 0 is minSample 8, maxSample 10 and
    /// towardToTarg 0, and entry 2 ends with adjBTindex 1.3. Shared by all clips, so it must only
    /// be copied from.
    /// </summary>
    static readonly Vector3[] DefVecs = [new(8, 10, 0), new(10, 30, 0), new(3, 20, 1.3f), new(0.3f, 20, 0)];

    public CFlg cflags;
    public CameraTargetType targType;
    /// <summary>The followed unit's muzzle, or the id of the followed bullet's clip.</summary>
    public int targId;
    /// <summary>Where not empty, these two replace the fixed offsets.</summary>
    public TLVectorCurve? bodyCv, aimCv;
    public Vector3 aimOfs;
    public Vector3 bodyOfs;
    public Vector3 bodyDamping;
    public Vector2 aimDamping;
    public Vector2 deadZone;
    public BlendStyle blendType;
    /// <summary>In seconds.</summary>
    public float blendTime;
    public float floatValue1;
    public int[]? ivals = new int[NumIVal];
    /// <summary>
    /// A new clip holds zeros in its first two vectors, so minDistance reads 0; the default of 10
    /// appears only if the entry is missing or the clip comes from Following, which copies all four
    /// vectors.
    /// </summary>
    public Vector3[]? vvals = [default, default, DefVecs[2], DefVecs[3]];

    public TLCameraClip() => type = TLClipType.Camera;

    public bool isAdjust => GetCFlg(CFlg.Adjust);
    public bool smoothBlend => GetCFlg(CFlg.SmoothBlend);
    public bool noFollowBody => GetCFlg(CFlg.NoFollowBody);
    public bool aimGroundY => GetCFlg(CFlg.AimGroundY);
    public bool isForced => GetCFlg(CFlg.IsForced);
    public bool adjBlendTime => GetCFlg(CFlg.AdjBlendTime);
    public bool deleteOnStateChange => GetCFlg(CFlg.DeleteOnStateChange);
    public bool noLimitX => GetCFlg(CFlg.NoLimitX);
    public bool noLimitDist => GetCFlg(CFlg.NoLimitDist);
    /// <summary>Backs away until all whom it is about are in the picture.</summary>
    public bool keepWhole => GetCFlg(CFlg.KeepWhole);

    /// <summary>Automatic framing keeps the owner in view at 0, else the camera's target.</summary>
    public int objective { get => GetIVal(0, 0); set => SetIVal(0, value); }
    /// <summary>
    /// The setter writes through a reference into the array, so the vector's other two components
    /// keep their values.
    /// </summary>
    public float minSample { get => Vec(0).X; set => Writable(0).X = value; }
    public float maxSample { get => Vec(0).Y; set => Writable(0).Y = value; }
    public float towardToTarg { get => Vec(0).Z; set => Writable(0).Z = value; }
    public float minDistance { get => Vec(1).X; set => Writable(1).X = value; }
    public float maxDistance { get => Vec(1).Y; set => Writable(1).Y = value; }
    public float smoothBlendTime { get => Vec(1).Z; set => Writable(1).Z = value; }
    public float adjBTminDist { get => Vec(2).X; set => Writable(2).X = value; }
    public float adjBTmaxDist { get => Vec(2).Y; set => Writable(2).Y = value; }
    public float adjBTindex { get => Vec(2).Z; set => Writable(2).Z = value; }
    public float adjBTminTime { get => Vec(3).X; set => Writable(3).X = value; }
    public float maxLimitDist { get => Vec(3).Y; set => Writable(3).Y = value; }
    /// <summary>
    /// Not in vvals like its neighbours: it is the blend time itself, and setting either changes
    /// both.
    /// </summary>
    public float adjBTmaxTime { get => blendTime; set => blendTime = value; }

    /// <summary>One with all its values at their defaults.</summary>
    public static TLCameraClip Following(CameraTargetType target) => new() { targType = target, vvals = [.. DefVecs] };

    public override void Initialize()
    {
        bodyCv?.Init();
        aimCv?.Init();
        base.Initialize();
    }

    /// <summary>
    /// Any one of the given bits is enough for true.
    /// </summary>
    public bool GetCFlg(CFlg bits) => (cflags & bits) != 0;

    public void SetCFlg(CFlg bits, bool on) => cflags = Packed.With(cflags, bits, on);

    public int GetIVal(int index, int absent) => Packed.At(ivals, index, absent);

    /// <summary>
    /// Grows the array only as far as the index needs, and writes even when the value equals the
    /// default.
    /// </summary>
    public void SetIVal(int index, int value) => Packed.Put(ref ivals, index, value);

    /// <summary>Makes sure that the entry exists.</summary>
    public void SetVVal(int index, Vector3 absent)
    {
        // An existing entry is left as it is, so values set earlier are not reset.
        if (vvals == null || vvals.Length <= index) Packed.Put(ref vvals, index, absent);
    }

    Vector3 Vec(int index) => Packed.At(vvals, index, DefVecs[index]);

    /// <summary>
    /// The reference points into the current array. Use it at once, because a later resize puts a
    /// new array in its place. The index must be 0 to 3, as DefVecs is read even when the entry
    /// exists.
    /// </summary>
    ref Vector3 Writable(int index)
    {
        SetVVal(index, DefVecs[index]);
        return ref vvals![index];
    }
}
