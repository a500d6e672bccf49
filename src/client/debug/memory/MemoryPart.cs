/*
 * Draws one row of the memory panel: a name, a figure as text, and a bar for the share of a budget
 * in use. The part hands values on to its labels and gauge; the gauge keeps the current and peak
 * levels and marks its mesh for rebuilding when either changes. Levels are fractions of the
 * budget, limited to 0 to 1 only while drawing, so the text can report more than 100%.
 */
namespace Tessary.Debugging;

/// <summary>One figure of the memory panel, with a gauge against its budget.</summary>
public sealed class MemoryPart : UIBase
{
    [Authored] Label nameText, valueText, rateText;
    [Authored] MemoryGauge gauge;

    /// <summary>
    /// Names the scene object too, because the panel finds its rows by Owner.Name.
    /// </summary>
    public void SetName(string name) => Owner.Name = nameText.Text = name;

    public void SetValue(string text) => valueText.Text = text;

    public void SetCurrentLevel(float level) => gauge.CurrentLevel = level;

    public void SetPeakLevel(float level, int sizeInMB)
    {
        gauge.PeakLevel = level;
        // Shows the peak's share, not the current one: level 0.5 with 130 reads "50.0%/130MB".
        rateText.Text = string.Create(CultureInfo.InvariantCulture, $"{level * 100:F1}%/{sizeInMB}MB");
    }

    public void ResetPeakLevel() => gauge.ResetPeak();
}

/// <summary>A bar that turns from green to red, with its peak in a darker tone. 1 is the budget.</summary>
public sealed class MemoryGauge : Graphic
{
    const float Inset = 1;

    static readonly Color bgColor = new(0, 0, 0, 0.75f);
    static readonly Color greenColor = new Color32(0, 255, 10), yellowColor = new Color32(255, 248, 0),
        orangeColor = new Color32(255, 144, 0), redColor = new Color32(255, 0, 0);

    /// <summary>Takes the peak along.</summary>
    public float CurrentLevel
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            // Can only raise the peak; when the level falls, the peak stays put until ResetPeak or
            // a direct assignment.
            PeakLevel = Math.Max(PeakLevel, value);
            MarkVertices();
        }
    }

    public float PeakLevel
    {
        get;
        set
        {
            if (field != value) MarkVertices();
            field = value;
        }
    }

    public void ResetPeak() => PeakLevel = CurrentLevel;

    public static Color GetColor(float level) =>
        level < 0.75f ? greenColor : level < 0.9f ? yellowColor : level < 1 ? orangeColor : redColor;

    protected override void BuildMesh(Mesh mesh)
    {
        var area = Owner.Rect.Rect;
        var now = Math.Clamp(CurrentLevel, 0, 1);
        var peak = Math.Clamp(PeakLevel, 0, 1);
        mesh.AddQuad(area, Rect.Unit, bgColor);
        if (now > 0) AddBar(Inset, area.Width * now - Inset, GetColor(now) * Color);
        // The peak's strip begins where the current bar ends: at width 100, levels 0.5 and 0.8
        // give bars from 1 to 49 and from 49 to 79.
        if (now < peak)
            AddBar(area.Width * now - Inset, area.Width * peak - Inset,
                Color.Lerp(GetColor(peak) * Color, Color.Black, 0.5f));

        void AddBar(float from, float to, Color tone) =>
            mesh.AddQuad(new Rect(area.Min.X + from, area.Min.Y + Inset, to - from, area.Height - 2 * Inset), Rect.Unit,
                tone);
    }
}
