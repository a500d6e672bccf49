using Vantrel.Skeletal;

namespace Tessary.UI.Shop;

/// <summary>Where the language's "new" sign appears. It is made when first needed.</summary>
public sealed class NewMarkPlace : Component
{
    const string NEW_ANIMATION_NAME = "cmn_new";

    SkeletonGraphic? mark;

    public void SetNew(bool isNew)
    {
        if (isNew && mark == null && CommonUIManager.Instance.GetLocalizeResolvers() is { Exists: true } signs)
            mark = signs.GetGraphicComponent<SkeletonGraphic>(NEW_ANIMATION_NAME, Transform);
        mark.IfExists?.Owner.Active = isNew;
    }
}
