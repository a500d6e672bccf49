using Vantrel;
using Vantrel.Skeletal;

namespace Ovrane.Localization;

public class ProxySkeletal2D : ProxyComponentBase
{
    [Authored("among the resolvers' entries")]
    public string skeletalName = "";

    public SkeletonGraphic? skeletal;
    public Action? animeFinishCallback;

    public override void OnLoaded(LocalizeResolvers resolvers)
    {
        skeletal = resolvers.GetGraphicComponent<SkeletonGraphic>(skeletalName, Transform);
        loadState = skeletal != null ? LangLoadState.Loading : LangLoadState.Error;
    }

    public override LangLoadState GetLoadState()
    {
        if (loadState == LangLoadState.Loading && skeletal != null && skeletal.Figure.IsValid)
            loadState = LangLoadState.Loaded;
        return loadState;
    }

    /// <summary>Clips call it by name.</summary>
    public void OnFinishAnimation() => animeFinishCallback?.Invoke();
}
