using Vantrel.Assets;

namespace Vantrel.Video;

/// <summary>A film as content describes it.</summary>
public sealed class VideoClip : DataAsset
{
    [Authored("length in frames")] public int Frames = 30;
    [Authored("frames in a second")] public float FrameRate = 30;
}
