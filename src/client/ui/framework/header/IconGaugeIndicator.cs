namespace Tessary.UI;

/// <summary>A kind of money in the header.</summary>
[AuthoredRecord]
public class IconGaugeIndicator
{
    public UIRect? Root;
    public Image? IconImage;
    /// <summary>Of the souls alone: how full their tank is.</summary>
    public Image? GaugeImage;
    public Label ValueText;

    /// <summary>The number that it shows.</summary>
    public int Value { get; private set; }

    public void Show(int value)
    {
        Value = value;
        ValueText.Text = value.ToString("#,0", CultureInfo.InvariantCulture);
    }

    public void ShowGauge(int maxValue)
    {
        if (GaugeImage != null) GaugeImage.FillAmount = maxValue < 1 ? 0 : (float)Value / maxValue;
    }
}
