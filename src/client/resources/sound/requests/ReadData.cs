using Tessary.Resources;
using Vantrel.Audio;

namespace Ovrane.Sound;

/// <summary>The load of one sound from an archive, with its loop if it has one.</summary>
sealed class ReadData(SoundRequest request, Element element, bool isAwaited)
{
    readonly AssetBundleLoadAssetOperation Operation =
        AssetBundleManager.LoadAssetAsync(element.BundleName, element.ResourceName, typeof(AudioClip));
    readonly AssetBundleLoadAssetOperation? IntroOp = !element.IsLoop ? null
        : AssetBundleManager.LoadAssetAsync(element.BundleName, element.ResourceName + "Loop", typeof(LoopRegionAsset),
            silently: true);

    public SoundRequest Request { get; } = request;

    /// <summary>Nothing of the request plays before it has ended.</summary>
    public bool IsAwaited { get; } = isAwaited;

    public bool IsDone => Operation.IsDone && IntroOp is null or { IsDone: true };

    /// <summary>What was loaded outlives its archive.</summary>
    public void Finish()
    {
        element.AudioClip = Operation.GetAsset<AudioClip>();
        element.IntroAudio = IntroOp?.GetAsset<LoopRegionAsset>();
        element.state = element.AudioClip != null ? Element.State.Loaded : Element.State.Error;
        Operation.Dispose();
        IntroOp?.Dispose();
    }
}
