namespace Tessary.UI;

/// <summary>A slider that tells when the finger lets go of it.</summary>
public sealed class SettingSlider : Slider
{
    public Action? onUp;

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        onUp?.Invoke();
    }
}
