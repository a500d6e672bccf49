using Vantrel.Skeletal;

namespace Ovrane.Localization;

/// <summary>A localised figure of the interface; loaded once its skeleton is there.</summary>
public abstract class ProxySkeletalBase : ProxyComponentBase
{
    [Authored("among the resolvers' entries")]
    public string skeletalName = "";

    public Action? animeFinishCallback;

    protected abstract SkeletonGraphic? Shown { get; }

    public override LangLoadState GetLoadState()
    {
        if (loadState == LangLoadState.Loading && Shown != null && Shown.Figure.IsValid)
            loadState = LangLoadState.Loaded;
        return loadState;
    }

    /// <summary>Clips call it by name.</summary>
    public void OnFinishAnimation() => animeFinishCallback?.Invoke();
}
