using Vantrel.Assets;
using Vantrel.Audio;

namespace Ovrane.Sound;

/// <summary>Lies beside a piece of music and tells what of it repeats.</summary>
public sealed class LoopRegionAsset : DataAsset
{
    [Authored("not used: the piece comes with its sound", Optional = true)] public AudioClip? audioClip;

    /// <summary>In seconds: where the intro ends and the loop begins.</summary>
    [Authored] public float introBoundary;

    /// <summary>In seconds: where the loop ends.</summary>
    [Authored] public float loopingBoundary;

    [Authored] public bool nonLooping;
    [Authored] public bool loopWholeAudio;
}
