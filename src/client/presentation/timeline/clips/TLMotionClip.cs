namespace Ovrane.Timeline;

/// <summary>Plays a motion of the unit's figure, or a range of its frames.</summary>
public sealed class TLMotionClip : TLBaseClip
{
    [Flags]
    public enum FlagEx { Loop = 1 << 13, SendEvent = 1 << 14 }

    public int motionId;
    public int[]? ivals;
    public TLFloatCurve? speed;

    public TLMotionClip() => type = TLClipType.Motion;

    public int startFrame { get => GetIntVal(0, 0); set => SetIntVale(0, value); }
    /// <summary>0 for the motion's end.</summary>
    public int endFrame { get => GetIntVal(1, 0); set => SetIntVale(1, value); }
    public bool loop { get => hasFlg((int)FlagEx.Loop); set => setFlg(value, (int)FlagEx.Loop); }
    /// <summary>The motion's end is told to whoever started the timeline.</summary>
    public bool sendCallback { get => hasFlg((int)FlagEx.SendEvent); set => setFlg(value, (int)FlagEx.SendEvent); }

    public void InitMotionClip() => ivals = [0, 0];

    public int GetIntVal(int index, int absent) => Packed.At(ivals, index, absent);

    public void SetIntVale(int index, int value) => Packed.Put(ref ivals, index, value);
}
