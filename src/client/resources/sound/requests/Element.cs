using Vantrel.Audio;

namespace Ovrane.Sound;

/// <summary>One sound of a request: where it comes from and how it plays. Times in seconds, pitches in cents.</summary>
public sealed class Element
{
    public enum State { Empty, Loading, Loaded, Error }

    public State state;

    /// <summary>To be unloaded as soon as nothing loads it.</summary>
    public bool shouldBeUnload;

    public uint ReqNo;
    public SoundCommand Command;
    public int LoadType;
    public SoundCategory Category;
    public uint Tag, LinkReqNo;

    /// <summary>What limits and commands go by; 255 stands for any.</summary>
    public byte GlobalID, ID1, ID2, ID3;

    /// <summary>0 to 1.</summary>
    public float Volume = 1;
    public int Pitch;

    /// <summary>−1 left to 1 right.</summary>
    public float Pan;

    /// <summary>How many of the same group may sound together; 0 for any number.</summary>
    public uint Limits;

    /// <summary>The lower, the more important.</summary>
    public uint Priority;

    /// <summary>1 refuses a sound above the limit; otherwise it takes the place of a less important one.</summary>
    public uint PrioMode;

    public float SpatialBlend, DopplerLevel, Spread;
    public float FadeTime, DelayTime;

    /// <summary>After its start the same sound can't start again for so long.</summary>
    public float BookingTime;

    public uint DistanceCurveID;
    public float MaxDistance = 1;
    public bool IsLoop, IsRandomPitch;

    /// <summary>The upper bound is excluded.</summary>
    public int RandomPitchMin, RandomPitchMax;

    public AudioClip? AudioClip;
    public LoopRegionAsset? IntroAudio;

    /// <summary>The archive; empty for the built-in resources.</summary>
    public string BundleName = "";
    public string ResourceName = "";

    public bool CanLoad => ResourceName.Length > 0 && state == State.Empty;

    public bool IsBusy => state == State.Loading;

    public bool IsReady => state == State.Loaded;
}

public enum SoundCommand { None, Play, Stop, Pause, Resume, FadeIn, FadeOut, MoveVol }
