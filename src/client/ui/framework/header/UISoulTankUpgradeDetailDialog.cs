/*
 * Shows what one tank gains from its next level and what that costs, and sends the request for it.
 * EnterModal reads the tank once, and the texts, the cost and the request all work from that copy.
 * A soul cost goes through the crystal window first, while any other goes straight to the server.
 * The outcome is gathered in isUpgraded and toShop, which must be set before Close, because
 * OnCloseStart passes them to the caller.
 */
using static Tessary.UI.AreaMap.UISoulTankUpgradeListDialog;

namespace Tessary.UI.AreaMap;

/// <summary>Offers one tank's next level. It closes after the server's answer, whatever that is.</summary>
public sealed class UISoulTankUpgradeDetailDialog : UICommonWindow
{
    public delegate void EndCallback(bool isUpdate, bool toShop);

    [Authored] Label instructionText, soultankNameText, soultankCapacityText;
    [Authored("blue and red")] ChangeSpriteImage soultankMainImage, soultankIconImage;
    [Authored] LevelMark level;
    [Authored("icons: zel, blue, red")] UISimpleResourceIndicator requireResource, currentResource;
    [Authored] UIProxyButton DecideButton;
    [Authored("on it, while it can be pressed")] SceneObject ButtonAnime;

    EndCallback? closeCallback;
    SoulTank tank;
    bool isUpgraded, toShop;

    /// <summary>Without the help of crystals.</summary>
    public static bool CheckCanUpgradeTank(SoulType type) =>
        SoulTank.Of(type) is { IsTop: false, Cost: var cost } && (cost.IsZel || cost.IsSoul)
            && cost.Owned >= cost.Amount;

    public void EnterModal(SoulType type, EndCallback closeCallback)
    {
        tank = SoulTank.Of(type);
        this.closeCallback = closeCallback;
        Get<UIMsgTextBinder>()!.Reset();
        DecideButton.SetClickCallback(OnClickDecideUpgrade);
        StartModal(null, LayerTypes.High, enableCloseBt: true);
        ShowTank();
        ShowCost(tank.Cost);
    }

    protected override void OnCloseStart()
    {
        closeCallback?.Invoke(isUpgraded, toShop);
        // Cleared so that the caller is told once, even if closing should start again.
        closeCallback = null;
    }

    void ShowTank()
    {
        var isBlue = tank.Type == SoulType.SoulTypeBlue;
        instructionText.Text = Text(isBlue ? UiMsg.MSG_UI_AREA_30100111 : UiMsg.MSG_UI_AREA_30100112);
        soultankNameText.Text = Text(isBlue ? UiMsg.MSG_UI_AREA_30100103 : UiMsg.MSG_UI_AREA_30100104);
        soultankMainImage.SetImageSprite(tank.Type.Index());
        soultankIconImage.SetImageSprite(tank.Type.Index());
        // At the top level NEXT_LV is below 1 and names no level. The mark then shows its text for
        // the last level, and the capacity text takes the branch that doesn't read next.Capacity.
        var next = tank with { Level = tank.Row.NEXT_LV };
        level.Show(next.Level, tank.IsTop);
        // With a capacity of 500 now and 800 next, the text gets 500 and the gain of 300.
        soultankCapacityText.Text = tank.IsTop
            ? Text(UiMsg.MSG_UI_AREA_30100115, tank.Capacity)
            : Text(UiMsg.MSG_UI_AREA_30100114, tank.Capacity, next.Capacity - tank.Capacity);
    }

    /// <summary>
    /// A soul cost never counts as short here, because the crystal window deals with what is
    /// missing. Zel is short when less is owned than asked, such as 300 of 500. A cost of any other
    /// kind, as from an unreadable master text, is short whatever is owned, which keeps the button
    /// off.
    /// </summary>
    void ShowCost(SoulCost cost)
    {
        // Crystals can make up for souls, but not for zel.
        var isShort = !cost.IsSoul && !(cost.IsZel && cost.Owned >= cost.Amount);
        Fill(requireResource, cost.IsZel ? UiMsg.MSG_UI_PURCHASE_30700111 : UiMsg.MSG_UI_PURCHASE_30700114,
            Text(UiMsg.MSG_UI_PURCHASE_30700104, cost.Amount));
        Fill(currentResource, cost.IsZel ? UiMsg.MSG_UI_PURCHASE_30700121 : UiMsg.MSG_UI_PURCHASE_30700124,
            Text(isShort ? UiMsg.MSG_UI_PURCHASE_30700105 : UiMsg.MSG_UI_PURCHASE_30700104, cost.Owned));
        SetSelectableDecide(!isShort && !tank.IsTop);

        void Fill(UISimpleResourceIndicator line, UiMsg title, string value)
        {
            line.SetIconSprite(cost.Icon);
            line.SetTitleText(Text(title));
            line.SetValueText(value);
        }
    }

    void SetSelectableDecide(bool enable)
    {
        DecideButton.SetSelectable(enable, true);
        DecideButton.PlayUnSelectableSe = !enable;
        ButtonAnime.Active = enable;
    }

    void OnClickDecideUpgrade()
    {
        var cost = tank.Cost;
        if (!cost.IsSoul)
        {
            StartUpgradeRequest(usesCrystal: false);
            return;
        }
        // The window takes both colours at once, so a blue cost of 300 becomes 300 and 0.
        var (needBlueSoulNum, needRedSoulNum) =
            cost.SoulType == SoulType.SoulTypeBlue ? (cost.Amount, 0) : (0, cost.Amount);
        // The first callback upgrades without crystals. OnCrystalOffer upgrades with them if the
        // offer is taken, and otherwise leaves this dialog open. LeaveForShop closes it without a
        // request.
        CommonUIManager.Instance.OpenBuySoulByCrystalWindow(needBlueSoulNum, needRedSoulNum,
            () => StartUpgradeRequest(usesCrystal: false), OnCrystalOffer, LeaveForShop);

        void OnCrystalOffer(bool isTaken)
        {
            if (isTaken) StartUpgradeRequest(usesCrystal: true);
        }

        void LeaveForShop()
        {
            toShop = true;
            Close();
        }
    }

    /// <summary>
    /// The last argument closes the dialog without setting isUpgraded, so the list plays no effect.
    /// On success the header is redrawn before the dialog closes.
    /// </summary>
    void StartUpgradeRequest(bool usesCrystal) =>
        ServerCall.Send(this, new SoulTankLvUpRequest((int)tank.Type, usesCrystal), () =>
        {
            isUpgraded = true;
            if (CommonUIManager.Instance.HeaderRenderer is { Exists: true } header) header.ApplyAssets();
            Close();
        }, Close);
}
