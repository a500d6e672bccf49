/*
 * Shows a unit's cost limit for magics or skills, with the icon and explanation that fit. The
 * figure is read from unitData as it stands, so a raise must already be in it when
 * EnterModalSkillCostLimit is called. The appearing animation stays off until OnPopupFinish
 * switches it on.
 */
namespace Tessary.UI.Unit;

/// <summary>Tells how much more skills or magics a unit can carry now.</summary>
public class UICmnResult : UICostWindow
{
    const int MagicCost = 1;

    [Authored] UIRect SkillCostGroup;
    [Authored("shows up once the window stands")] UIRect skill_appear_anime;
    [Authored] Image icon_cost_mgc;
    [Authored] Image icon_cost_psv;
    [Authored] Label skillcost_after_figure;

    public static UICmnResult CreateInstance(SceneObject template) => template.Copy().Get<UICmnResult>()!;

    /// <param name="costType">1 for magics, anything else for skills.</param>
    public void EnterModalSkillCostLimit(UIUnitData unitData, int costType, OkCallback? okCallback)
    {
        EnterModelCommon(okCallback);
        SkillCostGroup.Owner.Active = true;
        // Must come before Open, as an earlier showing of the same window leaves it on.
        skill_appear_anime.Owner.Active = false;
        SetUp();
        var isMagic = costType == MagicCost;
        icon_cost_mgc.Owner.Active = isMagic;
        icon_cost_psv.Owner.Active = !isMagic;
        var cost = isMagic ? unitData.magicCost : unitData.skillCost;
        skillcost_after_figure.Text = cost.ToString(CultureInfo.InvariantCulture);
        Explain.Text = Wording.Of(isMagic ? UiMsg.MSG_UI_UNIT_30900018 : UiMsg.MSG_UI_UNIT_30900019);
        Open(UiMsg.MSG_UI_UNIT_30900010);
    }

    protected override void OnPopupFinish() => skill_appear_anime.Owner.Active = true;
}
