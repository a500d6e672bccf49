/*
 * Turns drags, pinches, the mouse wheel and a slider into the zoom and position of a layer's view
 * point. Create must come first, as it supplies the view point, the input and the screen's factor
 * for MinScale; Setup then takes an illustration and resets the state. In OnUpdate, input becomes
 * a wished zoom and a movement, Zoom applies the first and recalculates viewRect, and Pan moves
 * the view inside it. The slider only leaves its wish in newGestureScale and scaleChanged for the
 * next update.
 */
namespace Tessary.UI;

/// <summary>Lets fingers move an illustration about and zoom it.</summary>
public class UISSViewer : Component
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

    const float DefaultMinScale = 0.5f, DefaultMaxScale = 2;

    /// <summary>Width by height; wider screens begin closer.</summary>
    const float TargetAspect = 0.5625f;

    /// <summary>Units that the view moves for one of the finger, at zoom 1.</summary>
    const float PanStep = 0.04f, WheelStep = 0.1f;

    /// <summary>Share of the movement that is left in the next frame, and where it ends.</summary>
    const float Glide = 0.9f, GlideEnd = 0.01f;

    [Authored(Optional = true)] Slider? viewScaleSlider;
    [Authored("writes out what it does", Optional = true)] PlainText? debugText;

    LayerViewPoint? vp;
    InputAdapter? inputAdapter;
    Context context;
    Vector2 ssSizeH, scrSizeH, viewPos, panDelta;
    /// <summary>Where the view may go.</summary>
    Rect viewRect;
    /// <summary>
    /// newGestureScale is the zoom asked for, viewScale the one in force; Zoom carries the first
    /// over to the second within the limits.
    /// </summary>
    float newGestureScale = 1, viewScale = 1;
    bool scaleChanged, initialized;
    float viewerMinScale = DefaultMinScale, viewerMaxScale = DefaultMaxScale, minScaleFactor = 1;

    public float MinScale
    {
        get => viewerMinScale;
        set
        {
            // Reading gives the value with the factor in it: with a factor of 1.5, setting 0.5
            // stores 0.75. Set it after Create, as the factor is 1 until then.
            viewerMinScale = minScaleFactor * value;
            viewScaleSlider.IfExists?.Min = viewerMinScale;
        }
    }

    public float MaxScale
    {
        get => viewerMaxScale;
        set
        {
            viewerMaxScale = value;
            viewScaleSlider.IfExists?.Max = value;
        }
    }

    Camera? myCamera => vp != null ? vp.GetCamera() : null;

    public void Create(SceneObject platformObject, LayerViewPoint viewPoint)
    {
        // Only at the first call, or the slider would report each change twice.
        if (!initialized && viewScaleSlider != null) viewScaleSlider.ValueChanged.Add(OnChangeViewScaleSlider);
        initialized = true;
        vp = viewPoint;
        inputAdapter = CommonUIManager.Instance.InputAdapter;
        // A screen of 1080 by 1920 gives 1, one of 1536 by 2048 gives 0.75 / 0.5625, about 1.33.
        minScaleFactor = (float)Screen.Width / Screen.Height / TargetAspect;
    }

    public void Setup(Context context)
    {
        this.context = context;
        ssSizeH = Vector2.Abs((context.ssSizeMax - context.ssSizeMin).AsVector2()) / 2;
        viewPos = context.startViewPosition;
        panDelta = Vector2.Zero;
        viewScale = context.startViewScale;
        newGestureScale = context.startViewScale;
        scaleChanged = true;
        CalcScrollRect();
        ResetScaleSlider(context.startViewScale);
        debugText.IfExists?.Owner.Active = false;
        viewScaleSlider.IfExists?.Owner.Active = false;
    }

    public void Activate()
    {
        CalcScrollRect();
        Enabled = true;
    }

    public void Finish() => Enabled = false;

    public void ResetScaleSlider(float scale) => viewScaleSlider.IfExists?.Value = scale;

    public void OnChangeViewScaleSlider(float value)
    {
        newGestureScale = value;
        scaleChanged = true;
    }

    /// <summary>The illustration may go as far as its edges; one that fits stays in the middle.</summary>
    void CalcScrollRect()
    {
        if (myCamera is not { Exists: true } camera) return;
        var half = camera.FieldOfView * MathF.PI / 360;
        var distance = MathF.Abs(camera.Transform.Position.Z);
        scrSizeH = new Vector2(MathF.Tan(half), MathF.Tan(MathF.Sin(half) / camera.Aspect)) * distance / 2;
        // With a scaled half size of 10 and a screen half of 4 the view may go 6 each way; with 3
        // against 4 it gets 0 and cannot leave the middle.
        var reach = Vector2.Max(ssSizeH * context.ssScale - scrSizeH, Vector2.Zero);
        viewRect = new Rect(-reach, reach * 2);
    }

    protected override void OnUpdate()
    {
        if (vp == null || inputAdapter is null) return;
        // A zoom that is already waiting, from the slider or Setup, goes first; the fingers are
        // not read in that frame.
        if (!scaleChanged) ReadFingers(inputAdapter);
        var isZoomed = scaleChanged && Zoom();
        scaleChanged = false;
        // A new zoom needs this even without movement, since viewPos may now lie outside the new
        // viewRect.
        if (isZoomed || panDelta != Vector2.Zero) Pan();
        debugText.IfExists?.Text = Describe();
    }

    void ReadFingers(InputAdapter input)
    {
        var pinch = (input.IsPinch() ? input.GetPinchDistanceDelta() : 0) + Input.WheelDelta * WheelStep;
        if (pinch != 0)
        {
            // Clamped here too, so that pinching past a limit does not pile up and have to be
            // undone before the zoom turns back.
            newGestureScale = ClampScale(newGestureScale + pinch);
            scaleChanged = true;
            ResetScaleSlider(newGestureScale);
        }
        // Without a drag the last movement stays, and Pan lets it run out.
        if (input.IsDrag()) panDelta = input.GetTouchPointDelta();
    }

    /// <summary>True when the zoom is another one now.</summary>
    bool Zoom()
    {
        var scale = ClampScale(newGestureScale);
        if (scale == viewScale) return false;
        viewScale = scale;
        vp!.SetScale(scale * context.ssScale);
        CalcScrollRect();
        return true;
    }

    void Pan()
    {
        // A movement of 10 shifts the view by 0.4 at zoom 1 and by 0.2 at zoom 2.
        var position = Vector2.Clamp(viewPos + panDelta * (PanStep / viewScale), viewRect.Min, viewRect.Max);
        // Lessened per frame, however long that takes: a movement of 10 needs 66 frames to fall
        // below 0.01. It comes before the return, so a glide against an edge ends as well.
        panDelta *= Glide;
        if (MathF.Abs(panDelta.X) < GlideEnd) panDelta.X = 0;
        if (MathF.Abs(panDelta.Y) < GlideEnd) panDelta.Y = 0;
        if (position == viewPos) return;
        viewPos = position;
        vp!.SetPosition(context.ssOffset + new Vector3(position, 0));
    }

    /// <summary>On a very wide screen the least zoom may be above the greatest.</summary>
    float ClampScale(float scale) => MathF.Max(viewerMinScale, MathF.Min(scale, viewerMaxScale));

    string Describe() => "\n\n\n"
        + $"ssOffset     {context.ssOffset} \n"
        + $"ssScale      {context.ssScale} \n"
        + $"scrSizeH     {scrSizeH} \n"
        + $"ssSizeH      {ssSizeH} \n"
        + $"viewRect     {viewRect} \n"
        + $"viewScale    [{viewerMinScale} - {viewerMaxScale}] {viewScale}  \n"
        + $"viewPos      {viewPos} \n";

    protected override void OnDestroyed()
    {
        inputAdapter = null;
        vp = null;
    }
}
