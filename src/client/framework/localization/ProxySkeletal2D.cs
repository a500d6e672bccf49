/*
 * Copies the named figure below this object but goes no further than Loading; the base class's
 * GetLoadState turns that into Loaded once the copy's Figure is valid.
 */
using Vantrel.Skeletal;

namespace Ovrane.Localization;

public class ProxySkeletal2D : ProxySkeletalBase
{
    public SkeletonGraphic? skeletal;

    protected override SkeletonGraphic? Shown => skeletal;

    public override void OnLoaded(LocalizeResolvers resolvers)
    {
        skeletal = resolvers.GetGraphicComponent<SkeletonGraphic>(skeletalName, Transform);
        loadState = skeletal != null ? LangLoadState.Loading : LangLoadState.Error;
    }
}
