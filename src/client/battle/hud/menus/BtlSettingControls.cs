/*
 * Turns taps and drags into setting values: a switch, a slider, rows of buttons and a list to pick
 * from. Switch, slider and choice keep their value in a property whose setter redraws through
 * ApplyValue, while their callbacks are called only by the input handlers. The button rows take
 * their children from a template, and each BtlMenuRadioButton reports its index and new state to
 * the row. The list box has no buttons and works out the picked row from the place of the press.
 */
namespace Tessary.Battle.UI;

public sealed class BtlSettingToggle : BtlMenuComponent
{
    [Authored] Image onImage, offImage;
    [Authored] Button button;

    Action<BtlSettingToggle>? clickCallback;

    /// <summary>
    /// Assigning redraws but doesn't call clickCallback, so a stored value can be loaded without
    /// being reported as a click.
    /// </summary>
    public bool toggled
    {
        get;
        set
        {
            field = value;
            ApplyValue();
        }
    }

    public void SetCallback(Action<BtlSettingToggle> callback) => clickCallback = callback;

    public override void SetEnabled(bool value)
    {
        base.SetEnabled(value);
        button.Interactable = value;
    }

    protected override void OnCreated() => button.Clicked.Add(OnClick);

    protected override void ApplyValue()
    {
        onImage.Owner.Active = toggled;
        offImage.Owner.Active = !toggled;
    }

    protected override void OnClick()
    {
        // Flipped before the callback runs, which therefore reads the new value.
        toggled = !toggled;
        PlaySe();
        clickCallback?.Invoke(this);
    }
}

public sealed class BtlSettingSlider : BtlMenuComponent
{
    public enum SliderEvent
    {
        Begin = 0,
        Drag = 1,
        End = 2,
    }

    public delegate void DragCallback(SliderEvent evt, BtlSettingSlider slider);

    [Authored("the track")] UIRect fillArea;
    [Authored] UISliceBar fill;
    [Authored("lies in the track's middle")] UIProxyButton handle;
    [Authored] float step = 0.1f;

    DragCallback? dragCallback;

    /// <summary>
    /// Kept within 0 to 1, so 1.3 is stored as 1. Assigning moves fill and handle but reports
    /// nothing to dragCallback.
    /// </summary>
    public float fillAmount
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            ApplyValue();
        }
    }

    /// <summary>
    /// Rounds to the nearest multiple of step: 0.37 with a step of 0.1 becomes 0.4. A step of 0 or
    /// less gives the value back unrounded and unclamped, and the setter of fillAmount then clamps
    /// it.
    /// </summary>
    public static float StepAmount(float value, float step) =>
        step > 0 ? Math.Clamp(MathF.Round(value / step) * step, 0, 1) : value;

    public void SetCallback(DragCallback callback) => dragCallback = callback;

    /// <param name="pos">On the screen.</param>
    public void HandleDrag(Vector2 pos)
    {
        // Measured from the track's left edge: 148 along a track of 200 is 0.74, which a step of
        // 0.1 makes 0.7.
        var amount = StepAmount((ScreenPosToLocal(fillArea, pos).X - fillArea.Rect.XMin) / fillArea.Width, step);
        // Movements within the same step end here, so the callback hears of a drag only when the
        // amount changes.
        if (amount == fillAmount) return;
        fillAmount = amount;
        dragCallback?.Invoke(SliderEvent.Drag, this);
    }

    protected override void OnCreated() => handle.callback = OnHandleCallback;

    protected override void ApplyValue()
    {
        fill.fillAmount = fillAmount;
        // The handle's place counts from the middle of the track: with a width of 200, an amount
        // of 0 puts it at -100, 0.5 at 0 and 1 at 100.
        handle.Owner.Rect.SetX((fillAmount - 0.5f) * fillArea.Width);
    }

    /// <summary>The finger may leave the handle, and the list doesn't get its drag.</summary>
    bool OnHandleCallback(EventType e, UIProxyButton bn, PointerEvent? eventData)
    {
        if (e == EventType.BeginDrag) dragCallback?.Invoke(SliderEvent.Begin, this);
        else if (e == EventType.Drag && eventData is not null) HandleDrag(eventData.Position);
        else if (e == EventType.Up)
        {
            // Sent on every release, so an End can come without a Begin when the handle was
            // pressed but not dragged.
            dragCallback?.Invoke(SliderEvent.End, this);
            PlaySe();
        }
        return e is EventType.Exit or EventType.BeginDrag or EventType.Drag;
    }
}

/// <summary>A row of buttons that are on or off.</summary>
public abstract class BtlSettingButtons : BtlMenuComponent
{
    [Authored] UIRect buttonGroup;
    [Authored] CanvasGroup canvasGroup;
    [Authored] BtlMenuRadioButton radioButtonTemplate;

    /// <summary>
    /// Looked up anew on each access. Hidden buttons are included, because Fill switches spare ones
    /// off instead of removing them.
    /// </summary>
    protected List<BtlMenuRadioButton> Buttons =>
        buttonGroup.Owner.GetAllBelow<BtlMenuRadioButton>(includeInactive: true);

    public override void SetEnabled(bool value)
    {
        base.SetEnabled(value);
        canvasGroup.Interactable = value;
        // A row that is merely disabled still shows its values; only a locked one goes on to have
        // all its buttons off and grey.
        if (!isLocked) return;
        foreach (var button in Buttons)
        {
            button.SetIsOn(false);
            button.grayedOut = true;
        }
    }

    protected void SetButtons(int count, Action<BtlMenuRadioButton, int> setup) =>
        buttonGroup.Fill(radioButtonTemplate, count, setup);
}

/// <summary>One of several.</summary>
public sealed class BtlSettingChoice : BtlSettingButtons
{
    Action<BtlSettingChoice>? clickCallback;

    /// <summary>
    /// Lights the button at this place and puts out the others, without calling clickCallback. An
    /// index outside the row, such as -1, leaves all of them off.
    /// </summary>
    public int Index
    {
        get;
        set
        {
            field = value;
            ApplyValue();
        }
    }

    public void SetCallback(Action<BtlSettingChoice> callback) => clickCallback = callback;

    /// <summary>
    /// Every button starts switched off, so Index must be assigned afterwards for one to be lit,
    /// even if its value stays the same.
    /// </summary>
    public void SetList(string[] texts) =>
        SetButtons(texts.Length, (button, i) => button.Setup(texts[i], i, false, OnClickButton));

    protected override void ApplyValue()
    {
        // A locked row shows no choice, as in SetEnabled, but Index keeps its value.
        foreach (var (i, button) in Buttons.Index()) button.SetIsOn(i == Index && !isLocked);
    }

    void OnClickButton(int index, bool isOn)
    {
        // Only a button that went on is a new choice. Assigning Index then switches the previous
        // one off before the callback reads it.
        if (!isOn) return;
        PlaySe();
        Index = index;
        clickCallback?.Invoke(this);
    }
}

/// <summary>Several switches, each for a setting of its own.</summary>
public sealed class BtlSettingMultiToggle : BtlSettingButtons
{
    /// <summary>
    /// The buttons keep hold of the given array and write each click straight into it as 1 or 0;
    /// there is no callback to tell the owner. When read, any value other than 0 counts as on.
    /// </summary>
    public void SetList(SettingInfo[] switches) => SetButtons(switches.Length, (button, i) =>
        button.Setup(switches[i].Label, i, switches[i].Value != 0, (_, isOn) =>
        {
            PlaySe();
            switches[i].Value = isOn ? 1 : 0;
        }));
}

public sealed class BtlMenuRadioButton : UIButtonBase
{
    [Authored] SceneObject onGroup, offGroup;
    [Authored] Button button;
    [Authored] Label label;
    [Authored("a click switches it off again")] bool allowOffState;

    Action<int, bool>? clickCallback;
    int index;

    public bool isOn { get; private set; }

    public void Setup(string text, int index, bool isOn, Action<int, bool> callback)
    {
        label.Text = text;
        this.index = index;
        clickCallback = callback;
        SetIsOn(isOn);
    }

    /// <summary>
    /// Doesn't call clickCallback, so a row can set all its buttons from within a click without
    /// starting another.
    /// </summary>
    public void SetIsOn(bool isOn)
    {
        this.isOn = isOn;
        onGroup.Active = isOn;
        offGroup.Active = !isOn;
        // Unless allowOffState is set, the lit button can't be clicked, which keeps a choice from
        // being taken back without a new one.
        button.Interactable = !isOn || allowOffState;
    }

    protected override void OnCreated() => button.Clicked.Add(OnClick);

    protected override void OnClick()
    {
        SetIsOn(!isOn);
        // After SetIsOn the property already holds the new state, and that is what the row
        // receives.
        clickCallback?.Invoke(index, isOn);
    }
}

/// <summary>Texts below each other, to pick one.</summary>
public sealed class BtlSettingListBox : Component, IPointerClick
{
    [Authored] UIRect group;
    [Authored] Label textTemplate;
    [Authored] int leftMargin = 4, rightMargin = 4, topMargin = 4, bottomMargin = 4;

    Action<int>? selectedCallback;
    int itemHeight, count;

    public void Setup(float width, string[] textArray, Action<int> callback)
    {
        selectedCallback = callback;
        count = textArray.Length;
        // Cut to a whole number and used for every row, both for the size of the box and to find
        // the row that was clicked.
        itemHeight = (int)textTemplate.Owner.Rect.Height;
        group.Fill(textTemplate, count, (item, i) =>
        {
            item.Owner.Rect.SetSize(0, width);
            item.Text = textArray[i];
        });
        // Three rows of 30 at a width of 200 make the group 200 by 90, and with margins of 4 the
        // box around it 208 by 98.
        group.SizeDelta = new(width, count * itemHeight);
        Owner.Rect.SizeDelta = group.SizeDelta + new Vector2(leftMargin + rightMargin, topMargin + bottomMargin);
    }

    public void OnPointerClick(PointerEvent e)
    {
        // The place of the press counts, not that of the release. A press on the margin picks
        // nothing, and an empty list leaves here before count - 1 could become -1.
        if (count == 0 || !UIBase.IsInRect(e.PressPosition, group)) return;
        // Y grows upwards, so the depth is taken from the top edge. With rows of 30, a depth of 65
        // picks row 2; at the lower edge of three rows, 90 would give 3, which Min brings back to
        // 2.
        var depth = group.Rect.YMax - UIBase.ScreenPosToLocal(group, e.PressPosition).Y;
        selectedCallback?.Invoke(Math.Min((int)(depth / itemHeight), count - 1));
    }
}
