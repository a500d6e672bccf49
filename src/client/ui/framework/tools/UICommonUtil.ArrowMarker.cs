namespace Tessary.UI;

public static partial class UICommonUtil
{
    /// <summary>An arrow beside pages: what shows, what moves it, and what is pressed.</summary>
    [AuthoredRecord]
    public struct ArrowMarker
    {
        public UIRect body;
        public PagenateArrowAnimation anime;
        public UIProxyButton button;
    }

    [AuthoredRecord]
    public struct ArrowMarkerSet
    {
        public ArrowMarker Left, Right;
    }
}
