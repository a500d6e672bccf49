/*
 * Takes a snapshot of a UIRect's layout and writes it back on request. FromRectTransform has to
 * come before ToRectTransform, because a fresh struct holds a scale of zero. The snapshot keeps no
 * link to its source, so it can be applied to another rectangle too.
 */
namespace Tessary.UI;

public static partial class UICommonUtil
{
    /// <summary>The whole layout of a rectangle, to be restored after moves.</summary>
    public struct RectTransformParameter
    {
        public Vector3 localPosition, localScale;
        public Quaternion localRotation;
        public Vector2 anchorMax, anchorMin, anchoredPosition, offsetMax, offsetMin, pivot, sizeDelta;
        /// <summary>As it was; restoring doesn't use it.</summary>
        public Rect rect;

        public void FromRectTransform(UIRect rect)
        {
            localPosition = rect.LocalPosition;
            localRotation = rect.LocalRotation;
            localScale = rect.LocalScale;
            anchorMin = rect.AnchorMin;
            anchorMax = rect.AnchorMax;
            pivot = rect.Pivot;
            anchoredPosition = rect.AnchoredPosition;
            sizeDelta = rect.SizeDelta;
            offsetMin = rect.OffsetMin;
            offsetMax = rect.OffsetMax;
            // The parameter hides the field of the same name, hence "this.".
            this.rect = rect.Rect;
        }

        /// <summary>
        /// Writes back a subset: the offsets and the X and Y of localPosition are left out, as
        /// anchors, pivot, size and anchored position already place the rectangle.
        /// </summary>
        public readonly void ToRectTransform(UIRect rect)
        {
            rect.LocalRotation = localRotation;
            rect.LocalScale = localScale;
            rect.AnchorMin = anchorMin;
            rect.AnchorMax = anchorMax;
            rect.Pivot = pivot;
            rect.SizeDelta = sizeDelta;
            // The anchored position has only X and Y, so the depth comes from localPosition. It
            // goes last, after the anchors and pivot it is measured from.
            rect.AnchoredPosition3D = new Vector3(anchoredPosition, localPosition.Z);
        }

        /// <summary>
        /// Also prints the values that aren't restored, which helps to compare a rectangle before
        /// and after.
        /// </summary>
        public readonly string DebugString() =>
            $"localPosition={localPosition} localRotation={localRotation} localScale={localScale} \n"
            + $"anchorMax={anchorMax} anchorMin={anchorMin} anchorPosition={anchoredPosition} \n"
            + $"offsetMax={offsetMax} offsetMin={offsetMin} pivot={pivot} \nsizeDelta={sizeDelta} rect={rect} \n";

        public static string DebugString(UIRect rect)
        {
            var parameter = new RectTransformParameter();
            parameter.FromRectTransform(rect);
            return parameter.DebugString();
        }
    }
}
