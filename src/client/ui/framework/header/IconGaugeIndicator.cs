namespace Tessary.UI;

/// <summary>A kind of money in the header. It has one count at a time, which goes on from what shows.</summary>
[AuthoredRecord]
public class IconGaugeIndicator
{
    public UIRect? Root;
    public Image? IconImage;
    /// <summary>Of the souls alone: how full their tank is.</summary>
    public Image? GaugeImage;
    public Label ValueText;

    (int Amount, int Capacity) aim;
    Tween? count;

    /// <summary>The number that it shows.</summary>
    public int Value { get; private set; }

    /// <param name="near">So close to its end the count is over.</param>
    /// <returns>Null when it shows that already, or is counting there.</returns>
    public Tween? CountTo(int amount, int capacity, float seconds, int near = 0)
    {
        if (aim == (amount, capacity)) return null;
        aim = (amount, capacity);
        count?.Kill();
        return count = Tweens.To(
            () => Value, value => Show(Math.Abs(amount - value) < near ? amount : value), amount, seconds)
            .OwnedBy(ValueText);
    }

    void Show(int value)
    {
        Value = value;
        ValueText.Text = value.ToString("#,0", CultureInfo.InvariantCulture);
        GaugeImage.IfExists?.FillAmount = aim.Capacity < 1 ? 0 : (float)value / aim.Capacity;
    }
}
