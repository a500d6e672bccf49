/*
 * Lets the player pick a whole number from 1 up to a limit, while a subclass shows what that
 * number means. The subclass calls SetRange to wire the controls and then hears of changes through
 * ShowCount. Slider and arrows both end in SetExecuteCount, which keeps executeCount equal to the
 * slider's whole part. OnHide reports the result, so it depends on Confirm having set its flag
 * first.
 */
using Tessary.UI.Unit;

namespace Tessary.UI.Shop;

/// <summary>
/// Chooses how many, by slider and arrows. Only its own button confirms. It can be opened again, and then stands as it
/// was left.
/// </summary>
public abstract class CountDialog : UICommonWindow
{
    [Authored] UISlider slider;
    [Authored] Label minValueText, maxValueText;
    [Authored] UIProxyButton leftArrowButton, rightArrowButton, executeButton, cancelButton;

    Action<int>? endCallback;
    int executeCount;
    bool isConfirmed;

    protected virtual bool ArrowsSound => true;

    /// <param name="endCallback">When it has closed: told the count, or 0.</param>
    public void EnterModal(Action<int> endCallback)
    {
        this.endCallback = endCallback;
        // Cleared at each opening; otherwise a cancel after an earlier confirmation would report a
        // count.
        isConfirmed = false;
        StartModal(null, LayerTypes.High, true);
        shouldBeDestroy = false;
    }

    protected abstract void ShowCount(int count);

    /// <param name="unit">What a count of one stands for.</param>
    protected void SetRange(int most, int unit)
    {
        this.BindTexts();
        minValueText.Text = Wording.Plain(unit);
        // The labels show amounts but the slider moves in counts: most 5 and unit 10 show 10 and
        // 50, while the slider runs from 1 to 5.
        maxValueText.Text = Wording.Plain(most * unit);
        slider.Setup();
        slider.SetCallback((_, _) => SliderDragCallback());
        slider.MinValue = 1;
        // With most 0 the range is still 1 to 1, and the execute button is made unselectable
        // instead.
        slider.MaxValue = Math.Max(most, 1);
        slider.FillAmount = 1;
        slider.ApplyValue();
        leftArrowButton.SetStepCallback(() => Step(-1));
        rightArrowButton.SetStepCallback(() => Step(1));
        cancelButton.SetClickCallback(Close);
        executeButton.SetClickCallback(Confirm);
        executeButton.SetSelectable(most > 0, true);
        SetExecuteCount();
    }

    protected override void OnHide()
    {
        base.OnHide();
        Owner.Active = false;
        // Told last, so a callback that opens the dialog again doesn't have it switched off
        // afterwards.
        endCallback?.Invoke(isConfirmed ? executeCount : 0);
    }

    void Confirm()
    {
        isConfirmed = true;
        ExitModal();
    }

    void Step(int by)
    {
        slider.FillAmount += by;
        SetExecuteCount();
        if (ArrowsSound) UISound.Play(SeId.Decision);
    }

    void SliderDragCallback()
    {
        // Dragging from 3.2 to 3.8 gives 3 both times, so nothing is redrawn and no sound plays.
        if ((int)slider.FillAmount == executeCount) return;
        SetExecuteCount();
        UISound.Play(SeId.Decision);
    }

    void SetExecuteCount()
    {
        executeCount = (int)slider.FillAmount;
        ShowCount(executeCount);
        SetArrowButtonEnabled();
    }

    void SetArrowButtonEnabled()
    {
        leftArrowButton.SetSelectable0(executeCount > slider.MinValue);
        rightArrowButton.SetSelectable0(executeCount < slider.MaxValue);
    }
}
