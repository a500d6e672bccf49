namespace Tessary.UI;

public sealed partial class UIWipeLogic
{
    public enum PositionMode
    {
        AnchoredPosition = 0,
        LocalPosition = 1,
    }

    public enum WipeMode
    {
        WipeIn = 0,
        WipeOut = 1,
    }

    /// <summary>What a wipe leads, and along which curves; linear without one.</summary>
    public struct Context
    {
        public UIRect[]? MoveTargets;
        public CanvasGroup[]? FadeTargets;
        /// <summary>Takes the place of the canvas groups.</summary>
        public UICanvasAlphaFader[]? CanvasAlphaFadeTargets;
        public Transform[]? ScaleTargets;
        public PositionMode PositionMode;
        public Easing.CurveFunction? SlideInFunction, SlideOutFunction;
        public Easing.CurveFunction? FadeInFunction, FadeOutFunction;
        public Easing.CurveFunction? ScaleInFunction, ScaleOutFunction;
    }

    /// <summary>From the hidden place to the shown one, as in all segments.</summary>
    public record struct PositionSegment(Vector2 start, Vector2 end);

    public record struct FadeSegment(float start, float end);

    public record struct ScaleSegment(Vector3 start, Vector3 end);

    /// <summary>Times in seconds, and a segment for each target in its order.</summary>
    public record struct CallParameter(float Timespan, float DelayTime, PositionSegment[]? MovePositions,
        FadeSegment[]? FadeFactors, ScaleSegment[]? ScaleFactors)
    {
        public void Clear() => this = default;
    }
}
