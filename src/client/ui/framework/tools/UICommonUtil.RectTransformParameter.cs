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
            (localPosition, localRotation, localScale) = (rect.LocalPosition, rect.LocalRotation, rect.LocalScale);
            (anchorMin, anchorMax, pivot) = (rect.AnchorMin, rect.AnchorMax, rect.Pivot);
            (anchoredPosition, sizeDelta) = (rect.AnchoredPosition, rect.SizeDelta);
            (offsetMin, offsetMax) = (rect.OffsetMin, rect.OffsetMax);
            this.rect = rect.Rect;
        }

        public readonly void ToRectTransform(UIRect rect)
        {
            (rect.LocalRotation, rect.LocalScale) = (localRotation, localScale);
            (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (anchorMin, anchorMax, pivot);
            rect.SizeDelta = sizeDelta;
            rect.AnchoredPosition3D = new Vector3(anchoredPosition, localPosition.Z);
        }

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
