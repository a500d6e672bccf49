/*
 * Defines a track of events and the compact record for one event. The record packs its type, sub
 * track and index mode into flg, while iv, fv and sv carry a payload whose meaning depends on the
 * type. The type therefore has to be known before the payload is read, and set before length is
 * assigned.
 */
namespace Ovrane.Timeline;

/// <summary>A level's track of one-frame events. Its children are triggers and pauses.</summary>
public sealed class TLEventClip : TLBaseClip
{
    /// <summary>In ascending start.</summary>
    public TLBaseEvent[]? events;

    public TLEventClip() => type = TLClipType.Event;

    public int numEvents => events?.Length ?? 0;
}

public sealed class TLBaseEvent
{
    public enum Type
    {
        Invalid = -1,
        GroundRestart, GroundCancel, SkyRestart, SkyCancel, Sound, Show, Collision, Direction, CameraInt, Voice,
        TargetMarker, Max,
    }

    [Flags]
    public enum ShowFlags { Show = 1, ShowShadow = 2, Keep = 4 }

    [Flags]
    public enum TargMarkerFlags { Show = 1, Target = 2 }

    public enum DirType { Target, Reverse, Left, Right, SameAsMain }

    /// <summary>
    /// Lies just above the four bits of DirTypeMask, so both fit in one number: Right with
    /// ApplyToSub is 3 + 16 = 19, and 19 &amp; 15 gives 3 back.
    /// </summary>
    [Flags]
    public enum DirFlags { ApplyToSub = 16 }

    public const int DirTypeMask = 15;
    const int TypeMask = 255;
    const int SubTrackShift = 8;
    const int SubTrackMask = 7;
    const int IndexModeBit = 1 << 24;

    public int start;
    public int flg;
    public int iv;
    public float fv;
    public string? sv;

    /// <summary>
    /// Takes the low eight bits, so a read gives 0 to 255 and never Invalid. Sound on sub track 2
    /// is 4 + (2 &lt;&lt; 8) = 516.
    /// </summary>
    public Type type { get => (Type)(flg & TypeMask); set => flg = Packed.WithField(flg, 0, TypeMask, (int)value); }

    public int subTrackIndex
    {
        get => Packed.Field(flg, SubTrackShift, SubTrackMask);
        set => flg = Packed.WithField(flg, SubTrackShift, SubTrackMask, value);
    }

    /// <summary>The event belongs to skills that name their sounds by place, and to no others.</summary>
    public bool indexMode { get => (flg & IndexModeBit) != 0; set => flg = Packed.With(flg, IndexModeBit, value); }

    public int intValue { get => iv; set => iv = value; }
    public float floatValue { get => fv; set => fv = value; }
    public string? stringValue { get => sv; set => sv = value; }

    /// <summary>In frames.</summary>
    public int length
    {
        // A sound keeps its length less one in fv: 2.7 is cut to 2 and reads as 3 frames. Other
        // types use iv, the same storage as intValue.
        get => type == Type.Sound ? (int)fv + 1 : iv;
        set
        {
            if (type == Type.Sound) fv = value - 1;
            else iv = value;
        }
    }

    /// <summary>
    /// The overloads read the same word, and bit 1 is Show in two of the enums, so the caller must
    /// pick the enum that fits the event's type.
    /// </summary>
    public bool GetIntValueFlag(ShowFlags bits) => (iv & (int)bits) != 0;

    public bool GetIntValueFlag(TargMarkerFlags bits) => (iv & (int)bits) != 0;

    public bool GetIntValueFlag(DirFlags bits) => (iv & (int)bits) != 0;

    public void SetIntValueFlag(bool on, ShowFlags bits) => iv = Packed.With(iv, (int)bits, on);

    public void SetIntValueFlag(bool on, TargMarkerFlags bits) => iv = Packed.With(iv, (int)bits, on);

    public void SetIntValueFlag(bool on, DirFlags bits) => iv = Packed.With(iv, (int)bits, on);
}
