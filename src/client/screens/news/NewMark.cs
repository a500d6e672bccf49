using Vantrel.Skeletal;

namespace Tessary.UI;

/// <summary>The dancing "NEW" of mails, news and their tabs.</summary>
static class NewMark
{
    const string NEW_ANIMATION_NAME = "cmn_new";

    /// <param name="node">Gets its mark when it first needs one. The title has no marks, and no nodes for them.</param>
    public static void Show(UIRect? node, bool isNew)
    {
        if (node == null) return;
        node.Owner.Active = isNew;
        if (isNew && node.ChildCount == 0 && CommonUIManager.Instance.GetLocalizeResolvers() is { } marks)
            marks.GetGraphicComponent<SkeletonGraphic>(NEW_ANIMATION_NAME, node);
    }
}
