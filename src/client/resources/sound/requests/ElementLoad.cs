using Tessary.Resources;
using Vantrel.Audio;

namespace Ovrane.Sound;

/// <summary>The load of one sound from an archive, with its loop if it has one.</summary>
sealed class ElementLoad(SoundRequest request, Element element, bool isAwaited)
{
    readonly AssetBundleLoadAssetOperation clip =
        AssetBundleManager.LoadAssetAsync(element.BundleName, element.ResourceName, typeof(AudioClip));
    readonly AssetBundleLoadAssetOperation? loop = !element.IsLoop ? null
        : AssetBundleManager.LoadAssetAsync(element.BundleName, element.ResourceName + "Loop", typeof(LoopRegionAsset),
            silently: true);

    public SoundRequest Request { get; } = request;

    /// <summary>Nothing of the request plays before it has ended.</summary>
    public bool IsAwaited { get; } = isAwaited;

    public bool IsDone => clip.IsDone && loop is null or { IsDone: true };

    /// <summary>What was loaded outlives its archive.</summary>
    public void Finish()
    {
        element.AudioClip = clip.GetAsset<AudioClip>();
        element.IntroAudio = loop?.GetAsset<LoopRegionAsset>();
        element.state = element.AudioClip != null ? Element.State.Loaded : Element.State.Error;
        AssetBundleManager.UnloadAssetBundle(clip.AssetBundleName);
        if (loop != null) AssetBundleManager.UnloadAssetBundle(loop.AssetBundleName);
    }
}
