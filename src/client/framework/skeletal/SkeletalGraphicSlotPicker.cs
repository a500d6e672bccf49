/*
 * Feeds the base class's slot lookup from a SkeletonGraphic, and repeats that lookup whenever one
 * is assigned.
 */
using Vantrel.Skeletal;

namespace Tessary.Common;

/// <summary>For figures of the interface.</summary>
public sealed class SkeletalGraphicSlotPicker : SlotPicker
{
    SkeletonGraphic? skeletonGraphic;

    [Authored(Optional = true)]
    public SkeletonGraphic? SkeletalGraphic
    {
        get => skeletonGraphic;
        set
        {
            skeletonGraphic = value;
            Initialize();
        }
    }

    /// <summary>
    /// Null makes the base drop its slot and retry each frame.
    /// </summary>
    protected override Figure? Figure => skeletonGraphic != null ? skeletonGraphic.Figure : null;
}
