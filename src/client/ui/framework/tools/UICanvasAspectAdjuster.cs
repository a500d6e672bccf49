namespace Tessary.UI;

/// <summary>
/// Fits a canvas to the screen: what is as high as the canvas keeps clear of notches, and some parts grow on screens
/// much wider than the interface is made for.
/// </summary>
public class UICanvasAspectAdjuster : Component
{
    /// <summary>Of the screen's aspect to the interface's; above it nothing needs to grow.</summary>
    const float WideRate = 0.8f;
    const float NarrowAspect = 0.57f;

    [Authored("keeps clear of notches")] public bool safeAreaAdjust = true;
    [Authored("the children without any", Optional = true)] public UIRect[] adjustRects = [];
    [Authored("grow on wide screens", Optional = true)] public UIRect[] scaleReverseRects = [];

    public bool IsApplyed { get; private set; }

    public void Apply()
    {
        if (safeAreaAdjust)
        {
            if (adjustRects.Length > 0)
                foreach (var rect in adjustRects) KeepSafe(rect);
            else
                foreach (var child in Transform.Children)
                    if (child is UIRect rect) KeepSafe(rect);
        }
        var rate = CommonUtil.GetAspectRate();
        if (rate < WideRate)
            foreach (var rect in scaleReverseRects) rect.LocalScale = new Vector3(1 / rate);
        IsApplyed = true;
    }

    static void KeepSafe(UIRect rect)
    {
        if (!IsStretchedY(rect)) return;
        var area = Screen.SafeArea;
        var screen = new Vector2(Screen.Width, Screen.Height);
        rect.AnchorMin = area.Min / screen;
        rect.AnchorMax = area.Max / screen;
    }

    public static bool IsStretchedX(UIRect rect) => IsStretched(rect.AnchorMin.X, rect.AnchorMax.X);

    public static bool IsStretchedY(UIRect rect) => IsStretched(rect.AnchorMin.Y, rect.AnchorMax.Y);

    static bool IsStretched(float min, float max) => MathF.Abs(min) < 0.0001f && MathF.Abs(max - 1) < 0.0001f;

    /// <summary>The screen is about as narrow as phones with notches.</summary>
    public static bool IsEnableSafeArea() => Screen.Aspect < NarrowAspect;

    /// <summary>How much windows stretch their masks upwards.</summary>
    public static float GetAdjusterReScale() => CommonUtil.AdjusterRescale;

    protected override void OnStart() => Apply();
}
