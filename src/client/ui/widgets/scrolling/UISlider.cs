/*
 * Turns drags of a knob into a value between two bounds, and draws that value back as a bar and a
 * knob position. OnStart hooks the handle and draws once; from then on a drag runs through
 * OnHandleCallback to Follow, which sets FillAmount, whose setter redraws through ApplyValue. The
 * callback hears of drags and of the lifting finger, while a value set from code is drawn without
 * a call.
 */
namespace Tessary.UI;

/// <summary>Chooses a value by a knob on a track.</summary>
public class UISlider : UIButtonBase
{
    public enum SliderEvent { Begin = 0, Drag = 1, End = 2 }

    public delegate void DragCallback(SliderEvent e, UISlider slider);

    [Authored("its width stands for the range", Optional = true)] UIRect? fillArea;
    [Authored(Optional = true)] UISliceBar? fill;
    [Authored("the knob; it must tell drags", Optional = true)] UIProxyButton? handle;
    [Authored("sounds when the finger lifts")] SeId se;
    [Authored] float minValue;
    [Authored] float maxValue = 1;
    [Authored("rounds up")] bool wholeNumbers;
    [Authored("the value at the start")] float fillAmount;

    DragCallback? dragCallback;

    /// <summary>The value stays until it is set anew, as for the next two.</summary>
    public float MinValue { get => minValue; set => minValue = value; }
    public float MaxValue { get => maxValue; set => maxValue = value; }
    public bool WholeNumbers { get => wholeNumbers; set => wholeNumbers = value; }

    public float FillAmount
    {
        get => fillAmount;
        set
        {
            // The outer Max lets the minimum win where the bounds are crossed. With whole numbers
            // between 0 and 10, 3.2 becomes 4.
            value = Math.Max(minValue, Math.Min(value, maxValue));
            if (wholeNumbers) value = MathF.Ceiling(value);
            // An equal value isn't drawn again, so after a change of the bounds alone ApplyValue
            // has to be called.
            if (fillAmount == value) return;
            fillAmount = value;
            ApplyValue();
        }
    }

    public void Setup() => handle.IfExists?.callback = OnHandleCallback;

    public void SetCallback(DragCallback? callback) => dragCallback = callback;

    /// <summary>An empty range shows a full bar without a knob.</summary>
    public void ApplyValue()
    {
        // A value of 3 between 2 and 6 gives 0.25. The knob's share is clamped further down
        // because the bounds may have moved past the value since it was set.
        var share = minValue != maxValue ? (fillAmount - minValue) / (maxValue - minValue) : 1;
        fill.IfExists?.fillAmount = share;
        if (handle == null || fillArea == null) return;
        handle.Owner.Active = minValue != maxValue;
        var knob = handle.Owner.Rect;
        var x = fillArea.Rect.XMin + Math.Clamp(share, 0, 1) * fillArea.Width;
        knob.AnchoredPosition = knob.AnchoredPosition with { X = x };
    }

    public void OnBeginDrag() => dragCallback?.Invoke(SliderEvent.Begin, this);

    public void PlaySe() => UISound.Play(se);

    bool OnHandleCallback(EventType e, UIProxyButton bn, PointerEvent? eventData)
    {
        switch (e)
        {
            case EventType.Up:
                // End hangs on the lifting finger and not on a drag, so it may come without a
                // Begin.
                dragCallback?.Invoke(SliderEvent.End, this);
                PlaySe();
                break;
            case EventType.BeginDrag:
                OnBeginDrag();
                break;
            case EventType.Drag:
                Follow(eventData!);
                break;
        }
        // The knob stays pressed where the finger slides off it.
        return e == EventType.Exit;
    }

    void Follow(PointerEvent e)
    {
        if (fillArea == null) return;
        // A finger 50 units into an area 200 wide gives 0.25; between 0 and 10 that is 2.5, or 3
        // with whole numbers.
        var share = (ScreenPosToLocal(fillArea, e.Position).X - fillArea.Rect.XMin) / fillArea.Width;
        var before = fillAmount;
        FillAmount = minValue + Math.Clamp(share, 0, 1) * (maxValue - minValue);
        // The setter may round the value back to what it was, so the callback hears only of real
        // changes and not of each move.
        if (fillAmount != before) dragCallback?.Invoke(SliderEvent.Drag, this);
    }

    protected override void OnStart()
    {
        base.OnStart();
        Setup();
        ApplyValue();
    }
}
