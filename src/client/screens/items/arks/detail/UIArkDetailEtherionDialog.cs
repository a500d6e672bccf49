/*
 * Lets the player spend one etherion on an ark, showing the held count and the purity before and
 * after. EnterModal stores the two callbacks and opens the window, while Setup fills it and keeps
 * the ark and etherion records that a click later checks and sends. A click locks both buttons
 * until the request fails or a refusal is closed; success ends the dialog instead. Both ways out
 * meet in End, which runs at most one of the two callbacks per opening.
 */
namespace Tessary.UI;

/// <summary>Spends one etherion to make an ark purer, and shows what full purity brings.</summary>
public sealed class UIArkDetailEtherionDialog : UICommonWindow
{
    public delegate void EndCallback(UIArkDetailEtherionDialog dialog);

    const int UsesItem = 30200304, HeldBefore = 30200306, HeldAfter = 30200307, NoneHeld = 30200308;
    const int PurityBefore = 30200310, PurityAfter = 30200311, LacksEtherion = 30200313, IsPure = 30200314;
    const int MaterialTypeNorm = 10;

    [Authored] UIProxyButton decideButton, cancelButton;
    [Authored] Label itemNameText;
    [Authored] Image itemImage;
    [Authored("the counts before and after")] UIRect etherionIndicatorTransform;
    [Authored] Label amountEtherionBValueText, amountEtherionAValueText;
    [Authored("the only count, where nothing can be tuned")] Label amountEtherionZValueText;
    [Authored] Label arkPurityBValueText, arkPurityAValueText, rewardItemName;
    [Authored] UIItemIcon rewardItemIcon;
    [Authored] UIArkDetailSkills LearnSkill;

    EndCallback? decideCallback, closedCallback;
    UIArkData arkData = new();
    UIItemData? etherionData;

    public static UIArkDetailEtherionDialog CreateInstance(SceneObject template) =>
        template.Copy().Get<UIArkDetailEtherionDialog>()!;

    public void EnterModal(LayerTypes dispLayer, EndCallback? decideCallback, EndCallback? closeCallback)
    {
        this.decideCallback = decideCallback;
        closedCallback = closeCallback;
        cancelButton.SetClickCallback(Close);
        decideButton.SetClickCallback(OnClickDecide);
        this.BindTexts();
        StartModal(null, dispLayer, false);
    }

    public void Setup(UIArkData arkData)
    {
        this.arkData = arkData;
        var id = UIArkDetailEther.GetEtherionItemID();
        etherionData = ItemDataHolder.GetData(id, CmnItemType.CmnItemTypeItemMaterial);
        var held = etherionData?.possession ?? 0;
        var canRise = arkData.purity < arkData.maxPurity;
        itemNameText.Text = Wording.Of(UsesItem, etherionData?.name);
        UIPageManager.Instance.LoadIcon(CmnItemType.CmnItemTypeItemMaterial, id, itemImage.Expect());

        // Tuning needs both room below the maximum and an etherion in hand. This one flag picks
        // between the before-and-after counts and the single count, so exactly one of them is
        // active.
        var canTune = canRise && held > 0;
        etherionIndicatorTransform.Owner.Active = canTune;
        amountEtherionZValueText.Owner.Active = !canTune;
        amountEtherionBValueText.Text = Wording.Of(HeldBefore, held);
        // With none held this comes to -1, but the group of before and after counts is inactive
        // then.
        amountEtherionAValueText.Text = Wording.Of(HeldAfter, held - 1);
        // The single count serves two cases: an ark that can rise but has no etherion gets the
        // NoneHeld wording in DownColor, and one at full purity gets the bare number in
        // NormalColor.
        amountEtherionZValueText.Text = canRise ? Wording.Of(NoneHeld, held) : $"{held}";
        amountEtherionZValueText.Color = canRise ? UIConst.DownColor : UIConst.NormalColor;
        decideButton.SetSelectable(canTune, true);

        // The gain stops at the maximum: purity 95 with a PARAM of 10 and a maximum of 100 gives
        // 100, not 105.
        var after = Math.Min(arkData.purity + MasterUtil.GetItemMaterialMst(id).PARAM, arkData.maxPurity);
        arkPurityBValueText.Text = Wording.Of(PurityBefore, ArkLevels.PurityRate(arkData, arkData.purity) * 100);
        arkPurityAValueText.Text =
            canRise ? Wording.Of(PurityAfter, ArkLevels.PurityRate(arkData, after) * 100) : "---";
        arkPurityAValueText.Color = canRise ? UIConst.UpColor : UIConst.NormalColor;
        SetRewardItem(arkData.purityGetItem);
        LearnSkill.Setup(arkData, 0, arkData.maxPurity);
    }

    public override void Close() => End(closedCallback);

    void SetRewardItem(PurityGetItem reward)
    {
        rewardItemName.Text = ItemUtil.GetTypicalName(reward.Type, reward.ItemId, isShort: false) ?? "";
        var item = ItemDataHolder.GetData(reward.ItemId, reward.Type);
        rewardItemIcon.Show(item is not null);
        if (item is null) return;
        rewardItemIcon.Setup(reward.Type, reward.ItemId, reward.Count, true, null);
        rewardItemIcon.SetItemNameText(null, false);
        rewardItemIcon.Get<UIProxyButton>()!.SetClickCallback(
            () => UIItemDetailDialog.Show(reward.Type, reward.ItemId));
    }

    void OnClickDecide()
    {
        // Locked before the checks, so a second click can't send a second request. Each branch
        // below has to unlock the buttons again or end the dialog.
        SetButtons(false);
        if (arkData.purity >= arkData.maxPurity) Refuse(IsPure);
        else if (etherionData is not { possession: > 0 } etherion) Refuse(LacksEtherion);
        else
        {
            var spent = new ItemParam { type = CmnItemType.CmnItemTypeItemMaterial, itemID = etherion.id, amount = 1 };
            ServerCall.Send(this, new ArkTuneRequest(arkData.id, MaterialTypeNorm, [spent]),
                () => End(decideCallback), () => SetButtons(true));
        }
    }

    void Refuse(int reason) => MessageBox.Tell(ItemTexts.Notice, Wording.Of(reason), closed: () => SetButtons(true));

    void SetButtons(bool selectable)
    {
        decideButton.SetSelectable(selectable, true);
        cancelButton.SetSelectable(selectable, true);
    }

    /// <summary>
    /// Takes the callback as an argument because both fields are cleared before it runs; if it
    /// calls Close, that finds null and nothing is told twice. It runs before ExitModal, so the
    /// receiver can still read the dialog.
    /// </summary>
    void End(EndCallback? told)
    {
        decideCallback = null;
        closedCallback = null;
        told?.Invoke(this);
        ExitModal();
    }
}
