using Vantrel;
using Vantrel.UI;

namespace Tessary.UI;

public static partial class UICommonUtil
{
    /// <summary>Puts a canvas, where it stands, below another object, and sorts it beside a canvas that draws there.</summary>
    public static void MoveCanvas(Canvas moveTarget, Transform? location, Canvas? baseTarget, int sortingOrderOffset)
    {
        moveTarget.Transform.SetParent(location, keepWorld: true);
        if (baseTarget == null) return;
        moveTarget.Camera = baseTarget.Camera;
        moveTarget.SortingLayer = baseTarget.SortingLayer;
        moveTarget.SortingOrder = baseTarget.SortingOrder + sortingOrderOffset;
    }
}
