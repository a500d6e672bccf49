/*
 * Supplies the base class with the figure of a SkeletonRenderer; assigning one looks the slot up
 * immediately.
 */
using Vantrel.Skeletal;

namespace Tessary.Common;

/// <summary>For figures in the world.</summary>
public sealed class SkeletalSlotPicker : SlotPicker
{
    SkeletonRenderer? skeletonRenderer;

    [Authored(Optional = true)]
    public SkeletonRenderer? SkeletalRenderer
    {
        get => skeletonRenderer;
        set
        {
            skeletonRenderer = value;
            Initialize();
        }
    }

    /// <summary>
    /// Compared by skeleton every frame, so a rebuilt one is noticed.
    /// </summary>
    protected override Figure? Figure => skeletonRenderer != null ? skeletonRenderer.Figure : null;
}
