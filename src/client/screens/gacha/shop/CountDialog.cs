using Tessary.UI.Base;
using Tessary.UI.Common;
using Tessary.UI.Unit;
using Vantrel;
using Vantrel.UI;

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
    int count;
    bool isConfirmed;

    protected virtual bool ArrowsSound => true;

    /// <param name="endCallback">When it has closed: told the count, or 0.</param>
    public void EnterModal(Action<int> endCallback)
    {
        (this.endCallback, isConfirmed) = (endCallback, false);
        StartModal(null, LayerTypes.High, true);
        shouldBeDestroy = false;
    }

    protected abstract void ShowCount(int count);

    /// <param name="unit">What a count of one stands for.</param>
    protected void SetRange(int most, int unit)
    {
        this.BindTexts();
        (minValueText.Text, maxValueText.Text) = (Wording.Plain(unit), Wording.Plain(most * unit));
        slider.Setup();
        slider.SetCallback((_, _) => OnSlide());
        (slider.MinValue, slider.MaxValue, slider.FillAmount) = (1, Math.Max(most, 1), 1);
        slider.ApplyValue();
        leftArrowButton.SetClickCallback(() => Step(-1));
        rightArrowButton.SetClickCallback(() => Step(1));
        cancelButton.SetClickCallback(Close);
        executeButton.SetClickCallback(Confirm);
        executeButton.SetSelectable(most > 0, true);
        TakeCount();
    }

    protected override void OnHide()
    {
        base.OnHide();
        Owner.Active = false;
        endCallback?.Invoke(isConfirmed ? count : 0);
    }

    void Confirm()
    {
        isConfirmed = true;
        ExitModal();
    }

    void Step(int by)
    {
        slider.FillAmount += by;
        TakeCount();
        if (ArrowsSound) UISound.Play(SeId.Decision);
    }

    void OnSlide()
    {
        if ((int)slider.FillAmount == count) return;
        TakeCount();
        UISound.Play(SeId.Decision);
    }

    void TakeCount()
    {
        ShowCount(count = (int)slider.FillAmount);
        leftArrowButton.SetSelectable0(count > slider.MinValue);
        rightArrowButton.SetSelectable0(count < slider.MaxValue);
    }
}
