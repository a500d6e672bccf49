/*
 * Asks for consent before a cost is paid, with the amount held before and after. Both entry
 * methods wire the buttons, pick the group for souls or items, fill in the figures and open the
 * window under a title of their own. Nothing is spent here: the OK button runs okCallback and then
 * closes, and the cancel button only closes.
 */
namespace Tessary.UI.Unit;

/// <summary>Asks whether an item or unit souls are to be spent, and shows how many are left.</summary>
public class UICmnConfirm : UICostWindow
{
    [Authored] Label itemName;
    [Authored] UIRect ItemMaterialGroup;
    [Authored] UIRect UnitSoulGroup;
    [Authored] Label PossessionFigureBefore;
    [Authored] Label PossessionFigureAfter;
    [Authored] UIProxyButton CancelButton;

    public static UICmnConfirm CreateInstance(SceneObject template) => template.Copy().Get<UICmnConfirm>()!;

    public void EnterModalLimitbreak(int unitSoulid, int needCnt, int possessionSoulCnt, OkCallback? okCallback)
    {
        EnterModelCommon(okCallback);
        ShowKind(isSoul: true);
        var soul = MasterUtil.GetItemUnitSoulMst(unitSoulid);
        itemName.Text = soul.NAMEValue() ?? "";
        SetUp(needCnt, possessionSoulCnt);
        Open(UiMsg.MSG_UI_UNIT_30900006);
    }

    public void EnterModelSkillCostLimit(UIItemData itemData, OkCallback? okCallback)
    {
        EnterModelCommon(okCallback);
        ShowKind(isSoul: false);
        itemName.Text = itemData.name;
        var need = MasterUtil.GetDefineMstValue(DefineMstConst.DEFINE_COST_UP_USE_CNT);
        // A value that is no number leaves needCnt at 0, and both figures are then the same.
        int.TryParse(need, CultureInfo.InvariantCulture, out var needCnt);
        SetUp(needCnt, itemData.possession);
        Open(UiMsg.MSG_UI_UNIT_30900010);
    }

    public override void EnterModelCommon(OkCallback? okCallback)
    {
        base.EnterModelCommon(okCallback);
        // Goes straight to closing, so okCallback is not run on this way out.
        CancelButton.SetClickCallback(OnCloseCallback);
        Explain.Text = Wording.Of(UiMsg.MSG_UI_CMN_30000000);
    }

    /// <summary>What is left may be negative.</summary>
    public void SetUp(int needCnt, int possessionCnt)
    {
        PossessionFigureBefore.Text = possessionCnt.ToString(CultureInfo.InvariantCulture);
        // Holding 5 and needing 7 shows 5 and −2.
        PossessionFigureAfter.Text = (possessionCnt - needCnt).ToString(CultureInfo.InvariantCulture);
        SetUp();
    }

    void ShowKind(bool isSoul)
    {
        ItemMaterialGroup.Owner.Active = !isSoul;
        UnitSoulGroup.Owner.Active = isSoul;
    }
}
