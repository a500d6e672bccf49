namespace Tessary.UI;

public partial class ButtonFocusGuide
{
    public sealed class ButtonParam
    {
        /// <summary>From the target to its button; empty for the target itself.</summary>
        public string btnPath = "";
        /// <summary>Gets the click in the screen's place.</summary>
        public Action? callback;
    }

    public sealed class FocusParam
    {
        /// <summary>From the target to the image that glows; empty for the target itself.</summary>
        public string imagePath = "";
        public bool maskEnable;
    }

    public sealed class ArrowParam
    {
        /// <summary>From the target.</summary>
        public Vector2 offset;
    }
}
