using System.Numerics;
using Tessary.Constants;
using Tessary.Master;
using Tessary.UI.Base;
using Tessary.UI.Data;
using Tessary.Util;
using Vantrel;
using Vantrel.UI;

namespace Tessary.UI;

/// <summary>An ark's six values with their bars, and what a level adds to them.</summary>
public class UIArkDetailStatus : UIBase
{
    const float STATUSBAR_LENGTH_MIN = 12, STATUSBAR_LENGTH_MAX = 180, BAR_DELTA_OFFSET = -4;

    [Authored("each from HP to MND")] Label[] valueTexts = [];
    [Authored(Optional = true)] Label[] deltaTexts = [];
    [Authored(Optional = true)] UIRect[] barTransforms = [], deltaBarTransforms = [];
    [Authored(Optional = true)] SceneObject[] arrowObjects = [];

    int[]? limits;

    public void Setup(UIArkData arkData)
    {
        var values = ArkLevels.Status(arkData, arkData.lv);
        for (var i = 0; i < values.Length; i++) ShowValue(i, $"{values[i]}", values[i], 0);
    }

    public void SetupForUpgrade(UIArkData arkData, int targetLevel)
    {
        var (values, targets) = (ArkLevels.Status(arkData, arkData.lv), ArkLevels.Status(arkData, targetLevel));
        for (var i = 0; i < values.Length; i++)
        {
            ShowValue(i, $"+{values[i]}", values[i], targets[i] - values[i]);
            ShowArrow(i, targets[i] > values[i]);
        }
    }

    /// <summary>Counts from one level's values to the other's.</summary>
    public void SetupForUpgradeEffect(ArkLvMst from, ArkLvMst to, float rate)
    {
        var (starts, ends) = (ArkLevels.Status(from), ArkLevels.Status(to));
        for (var i = 0; i < starts.Length; i++)
        {
            var value = starts[i] + (int)((ends[i] - starts[i]) * rate);
            ShowValue(i, $"+{value}", value, 0);
            valueTexts[i].Color = ends[i] > starts[i] ? UIConst.UpColor : UIConst.NormalColor;
            ShowArrow(i, ends[i] > starts[i]);
        }
    }

    void ShowValue(int index, string text, int value, int delta)
    {
        valueTexts[index].Text = text;
        if (index < deltaTexts.Length) deltaTexts[index].Text = delta > 0 ? $"+{delta}" : "";
        if (index >= barTransforms.Length) return;
        var bar = barTransforms[index];
        bar.Owner.Active = value > 0;
        bar.SetSize(0, float.Lerp(STATUSBAR_LENGTH_MIN, STATUSBAR_LENGTH_MAX, ShareOf(index, value)));
        if (index >= deltaBarTransforms.Length) return;
        var rise = deltaBarTransforms[index];
        rise.Owner.Active = delta > 0;
        rise.SetSize(0, ShareOf(index, delta) * STATUSBAR_LENGTH_MAX);
        rise.AnchoredPosition = bar.AnchoredPosition + new Vector2(bar.Width + BAR_DELTA_OFFSET, 0);
    }

    void ShowArrow(int index, bool show)
    {
        if (index < arrowObjects.Length) arrowObjects[index].Active = show;
    }

    float ShareOf(int index, int value)
    {
        limits ??= CommonUtil.SplitParamString(
            MasterUtil.GetDefineMstValue(DefineMstConst.DEFINE_STATUS_BAR_LIMIT), UtilityConst.Connma) ?? [];
        return limits.ElementAtOrDefault(index) is > 0 and var limit ? Math.Clamp((float)value / limit, 0, 1) : 1;
    }
}
