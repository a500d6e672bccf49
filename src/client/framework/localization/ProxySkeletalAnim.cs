/*
 * Looks its template up by the animation controller, then takes the graphic from that same copy. A
 * copied controller puts the state at Loading, and the base class's GetLoadState finishes it by
 * polling the graphic.
 */
using Vantrel.Skeletal;

namespace Ovrane.Localization;

/// <summary>The same for figures that a controller plays.</summary>
public class ProxySkeletalAnim : ProxySkeletalBase
{
    public SkeletalAnimationController? skeletal;
    public SkeletonGraphic? graphic;

    /// <summary>
    /// The controller isn't what gets polled: readiness is read from the graphic's Figure.
    /// </summary>
    protected override SkeletonGraphic? Shown => graphic;

    public override void OnLoaded(LocalizeResolvers resolvers)
    {
        skeletal = resolvers.GetGraphicComponent<SkeletalAnimationController>(skeletalName, Transform);
        graphic = skeletal != null ? skeletal.Get<SkeletonGraphic>() : null;
        loadState = skeletal != null ? LangLoadState.Loading : LangLoadState.Error;
    }
}
