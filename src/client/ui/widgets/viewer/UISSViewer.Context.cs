using System.Numerics;

namespace Tessary.UI;

public partial class UISSViewer
{
    /// <summary>An illustration and how it is looked at first.</summary>
    public struct Context
    {
        /// <summary>Its bounds, and in the next one where it stands.</summary>
        public Vector3 ssSizeMin, ssSizeMax;
        public Vector3 ssOffset;
        public float ssScale;
        public Vector2 startViewPosition;
        public float startViewScale;
    }
}
