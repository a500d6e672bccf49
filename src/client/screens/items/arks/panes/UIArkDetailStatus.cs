/*
 * Shows an ark's values as numbers, with optional bars, rises and arrows. Setup shows the current
 * level, SetupForUpgrade adds what a target level would bring, and SetupForUpgradeEffect is called
 * with a growing rate to count from one level to another. They all go through the same small
 * setters, which skip optional parts that a layout lacks. Bar lengths are shares of limits read
 * from the master definitions.
 */
using Tessary.Master;

namespace Tessary.UI;

/// <summary>An ark's six values with their bars, and what a level adds to them.</summary>
public class UIArkDetailStatus : UIBase
{
    const float STATUSBAR_LENGTH_MIN = 12, STATUSBAR_LENGTH_MAX = 180, BAR_DELTA_OFFSET = -4;

    /// <summary>
    /// One index, in the order that ArkLevels.Status gives, serves these arrays and the limits. The
    /// value texts must cover every status, while the optional arrays may be shorter.
    /// </summary>
    [Authored("each from HP to MND")] Label[] valueTexts = [];
    [Authored(Optional = true)] Label[] deltaTexts = [];
    [Authored(Optional = true)] UIRect[] barTransforms = [], deltaBarTransforms = [];
    [Authored(Optional = true)] SceneObject[] arrowObjects = [];

    /// <summary>
    /// Null until a bar is first measured, then kept for the life of this component.
    /// </summary>
    int[]? limits;

    public void Setup(UIArkData arkData)
    {
        foreach (var (status, value) in ArkLevels.Status(arkData, arkData.lv).Index())
        {
            // A rise of 0 clears the delta text and hides the delta bar that an upgrade view may
            // have left.
            SetStatusValue(status, $"{value}", 0);
            SetStatusBar(status, value, 0);
        }
    }

    public void SetupForUpgrade(UIArkData arkData, int targetLevel)
    {
        var targets = ArkLevels.Status(arkData, targetLevel);
        foreach (var (status, value) in ArkLevels.Status(arkData, arkData.lv).Index())
        {
            // A value of 120 with a target of 135 shows +120, a delta of +15 and an arrow.
            var rise = targets[status] - value;
            SetStatusValue(status, $"+{value}", rise);
            SetStatusBar(status, value, rise);
            SetStatusArrow(status, rise > 0);
        }
    }

    /// <summary>Counts from one level's values to the other's.</summary>
    public void SetupForUpgradeEffect(ArkLvMst from, ArkLvMst to, float rate)
    {
        var ends = ArkLevels.Status(to);
        foreach (var (status, start) in ArkLevels.Status(from).Index())
        {
            var rise = ends[status] - start;
            // The cast drops the fraction: from 100 to 115 at rate 0.5 gives 107, and at rate 1
            // exactly 115.
            var value = start + (int)(rise * rate);
            // The counted part is already in the value, so no separate rise is shown.
            SetStatusValue(status, $"+{value}", 0);
            SetStatusBar(status, value, 0);
            SetStatusArrow(status, rise > 0);
            valueTexts[status].Color = rise > 0 ? UIConst.UpColor : UIConst.NormalColor;
        }
    }

    void SetStatusValue(int status, string text, int delta)
    {
        valueTexts[status].Text = text;
        SetDeltaValue(status, delta);
    }

    void SetDeltaValue(int status, int delta)
    {
        if (status < deltaTexts.Length) deltaTexts[status].Text = delta > 0 ? $"+{delta}" : "";
    }

    void SetStatusBar(int status, int value, int delta)
    {
        if (status >= barTransforms.Length) return;
        var bar = barTransforms[status];
        bar.Owner.Active = value > 0;
        // Half the limit gives 12 + 168 × 0.5 = 96. The minimum would leave a stub at 0, which is
        // why such a bar is hidden above.
        bar.SetSize(0, float.Lerp(STATUSBAR_LENGTH_MIN, STATUSBAR_LENGTH_MAX, ShareOf(status, value)));
        if (status >= deltaBarTransforms.Length) return;
        var rise = deltaBarTransforms[status];
        rise.Owner.Active = delta > 0;
        rise.SetSize(0, ShareOf(status, delta) * STATUSBAR_LENGTH_MAX);
        // Reads the bar's width, so the bar must be sized first. With a limit of 200, a value of
        // 100 and a rise of 20, the rise is 18 long and starts 92 along from the bar's position, 4
        // short of its end.
        rise.AnchoredPosition = bar.AnchoredPosition + new Vector2(bar.Width + BAR_DELTA_OFFSET, 0);
    }

    void SetStatusArrow(int status, bool show)
    {
        if (status < arrowObjects.Length) arrowObjects[status].Active = show;
    }

    /// <summary>
    /// A status without an entry gets 0, which ShareOf treats as no limit and so never divides by.
    /// </summary>
    int GetStatusMaxValue(int status) => (limits ??= CommonUtil.SplitParamString(
            MasterUtil.GetDefineMstValue(DefineMstConst.DEFINE_STATUS_BAR_LIMIT), UtilityConst.Connma) ?? [])
        .ElementAtOrDefault(status);

    /// <summary>Without a limit, every value fills its bar.</summary>
    float ShareOf(int status, int value) =>
        GetStatusMaxValue(status) is > 0 and var limit ? Math.Clamp((float)value / limit, 0, 1) : 1;
}
