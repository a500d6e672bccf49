/*
 * Keeps a clip's values in one flag word and five arrays addressed by slot number, so what a slot
 * means depends on the kind of clip. An InitFor method gives a new clip its empty slots, and the
 * typed getters and setters then work on them through Packed. Initialize builds the stored curves
 * before it hands over to the base class.
 */
using System.Runtime.CompilerServices;

namespace Ovrane.Timeline;

/// <summary>The kinds of clip that carry only a few values. They share this storage and each names its slots.</summary>
public sealed partial class TLGeneralClip : TLBaseClip
{
    public int flags;
    public int ivalue;
    public int[]? ivals;
    public string?[]? svals;
    public Vector3[]? vecs;
    public TLVectorCurve?[]? cvs;
    public TLFloatCurve?[]? fcvs;

    public override void Initialize()
    {
        foreach (var curve in cvs ?? []) curve?.Init();
        foreach (var curve in fcvs ?? []) curve?.Init();
        base.Initialize();
    }

    // A new clip's empty slots, as many as its kind has.
    public void InitForLayer() => InitSlots(ints: 5);
    public void InitForTriggerEvent() => InitSlots(ints: 15, strings: 1);
    public void InitForStopEvent() => InitSlots(ints: 2, strings: 1);
    public void InitForAttract() => InitSlots(ints: 6, vectors: 3, vectorCurves: 1);
    public void InitForHang() => InitSlots(ints: 3);
    public void InitForUnitScale() => InitSlots(vectorCurves: 1);
    public void InitForAttach() => InitSlots(ints: 5, vectors: 2);
    public void InitForPause() => InitSlots(ints: 1);
    public void InitForShake() => InitSlots(vectorCurves: 1, floatCurves: 1);

    /// <summary>
    /// True when at least one of the given bits is set, not only when all are. The enum must be
    /// four bytes wide, since BitCast throws on a difference in size.
    /// </summary>
    public bool HasFlag<T>(T bits) where T : struct, Enum => (flags & Unsafe.BitCast<T, int>(bits)) != 0;

    public void SetFlag<T>(bool on, T bits) where T : struct, Enum =>
        flags = Packed.With(flags, Unsafe.BitCast<T, int>(bits), on);

    public int GetIntValue(int index, int absent = 0) => Packed.At(ivals, index, absent);

    public void SetIntValue(int index, int value) => Packed.Put(ref ivals, index, value);

    public string GetStrValue(int index) => Packed.At(svals, index, null) ?? "";

    /// <summary>
    /// Null and the empty string count as equal, so writing one over the other leaves the array
    /// untouched.
    /// </summary>
    public void SetStrValue(int index, string? value)
    {
        if (GetStrValue(index) != (value ?? "")) Packed.Put(ref svals, index, value);
    }

    public Vector3 GetVecValue(int index, Vector3 absent = default) => Packed.At(vecs, index, absent);

    /// <summary>
    /// A value equal to what the getter returns for this absent is not written. Readers should
    /// therefore pass the same absent, or they may get another value back.
    /// </summary>
    public void SetVecValue(int index, Vector3 value, Vector3 absent = default)
    {
        if (GetVecValue(index, absent) != value) Packed.Put(ref vecs, index, value);
    }

    public float GetVecValueCh(int index, int channel, Vector3 absent = default) =>
        channel is >= 0 and <= 2 ? GetVecValue(index, absent)[channel] : 0;

    /// <summary>
    /// Reads the whole vector first, so the two other channels are written back with their present
    /// values, or with those of absent.
    /// </summary>
    public void SetVecValueCh(int index, int channel, float value, Vector3 absent = default) =>
        SetVecValue(index, GetVecValue(index, absent).WithElement(channel, value), absent);

    /// <summary>
    /// Replaces all five arrays, so earlier values are lost and a count left at 0 gives an empty
    /// array, not null.
    /// </summary>
    void InitSlots(int ints = 0, int strings = 0, int vectors = 0, int vectorCurves = 0, int floatCurves = 0)
    {
        ivals = new int[ints];
        svals = new string?[strings];
        vecs = new Vector3[vectors];
        cvs = new TLVectorCurve?[vectorCurves];
        fcvs = new TLFloatCurve?[floatCurves];
    }
}
