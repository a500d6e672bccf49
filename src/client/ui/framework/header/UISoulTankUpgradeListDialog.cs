/*
 * Lists the blue and the red tank with level, fill and cost, and opens the detail dialog for the
 * one that is pressed. A caller creates it with CreateInstance, then calls EnterModal and Setup.
 * While the detail dialog is open this one is suspended; its answer either closes the list for the
 * shop or resumes it, and a finished upgrade redraws both tanks and plays the effect. What
 * happened is kept in isUpgraded and isForceDestroy until OnCloseStart reports it.
 */
namespace Tessary.UI.AreaMap;

/// <summary>The player's two soul tanks, and what it costs to enlarge them.</summary>
public class UISoulTankUpgradeListDialog : UICommonWindow
{
    /// <param name="isForceDestroy">The player has left to buy crystals.</param>
    public delegate void EndCallback(bool isUpdate, UISoulTankUpgradeListDialog dialog, bool isForceDestroy);

    [AuthoredRecord]
    public sealed class TankInfo
    {
        public LevelMark level;
        public Label tankAmountText;
        public Image tankGauge;
        public SceneObject tankGaugeMaxImage, flashBtnEff;
        public UIProxyButton tankUpgradeButton;
        public UISimpleResourceIndicator tankResouceValue;
        public SkeletalAnimationController upgradeEff;
    }

    const string UPGRADE_EFF_NAME = "cmn_soultank_str_eff";
    const float UpgradeSoundDelay = 0.5f;

    [Authored("blue and red")] TankInfo[] tankInfos = [];
    [Authored] UISoulTankUpgradeDetailDialog upgradeDetailDialogTemplate;

    EndCallback? closeCallback;
    /// <summary>
    /// The team info from before the next upgrade, against which a gain in rank or experience is
    /// shown.
    /// </summary>
    UserTeamInfo userInfoOrg;
    bool isUpgraded, isForceDestroy;

    public static UISoulTankUpgradeListDialog? CreateInstance(SceneObject template) =>
        template.Copy().Get<UISoulTankUpgradeListDialog>();

    public virtual void EnterModal(LayerTypes dispLayer, EndCallback closeCallback)
    {
        this.closeCallback = closeCallback;
        userInfoOrg = DataManager.Instance.UserTeamInfo;
        Get<UIMsgTextBinder>()!.Reset();
        StartModal(null, dispLayer, enableCloseBt: true);
    }

    /// <summary>
    /// Reads both tanks anew from the player's data, so ShowUpgrade can call it again to show the
    /// new level.
    /// </summary>
    public virtual void Setup()
    {
        SetupTank(SoulTank.Of(SoulType.SoulTypeBlue));
        SetupTank(SoulTank.Of(SoulType.SoulTypeRed));
    }

    internal static string Text(UiMsg format, params ReadOnlySpan<object?> values) => Wording.Of(format, values);

    protected override void OnCloseStart()
    {
        closeCallback?.Invoke(isUpgraded, this, isForceDestroy);
        closeCallback = null;
    }

    TankInfo GetTankInfo(SoulType type) => tankInfos[type.Index()];

    void SetupTank(SoulTank tank)
    {
        var row = GetTankInfo(tank.Type);
        // 150 of 200 gives 0.75. An overfull tank stops at 1 while its text still tells the real
        // amount, and a capacity of 0 gives an empty gauge instead of a division by zero.
        var share = tank.Capacity > 0 ? Math.Min((float)tank.Amount / tank.Capacity, 1) : 0;
        row.level.Show(tank.Level, tank.IsTop);
        row.tankGauge.FillAmount = share;
        row.tankGaugeMaxImage.Active = share >= 1;
        row.tankAmountText.Text =
            Text(share >= 1 ? UiMsg.MSG_UI_AREA_30100106 : UiMsg.MSG_UI_AREA_30100105, tank.Amount, tank.Capacity);
        row.tankResouceValue.SetIconSprite(tank.Cost.Icon);
        // The last level has no next one to pay for, so a dash stands for the cost and the button
        // is turned off below.
        row.tankResouceValue.SetValueText(tank.IsTop ? "-" : Text(UiMsg.MSG_UI_PURCHASE_30700104, tank.Cost.Amount));
        row.tankUpgradeButton.SetSelectable(!tank.IsTop, true);
        row.flashBtnEff.Active = !tank.IsTop;
        row.tankUpgradeButton.SetClickCallback(() => OpenDetailDialog(tank.Type));
    }

    void OpenDetailDialog(SoulType type)
    {
        // Hides the effect of an earlier upgrade, so that it doesn't show again when the list
        // resumes.
        foreach (var row in tankInfos) row.upgradeEff.Owner.Active = false;
        Suspend();
        SceneObject.Copy(upgradeDetailDialogTemplate).EnterModal(type, (isUpdate, toShop) =>
        {
            // The list may have been destroyed while the detail dialog was open.
            if (this == null) return;
            isForceDestroy = toShop;
            if (toShop) Close();
            else Resume();
            if (isUpdate) ShowUpgrade(type);
        });
    }

    void ShowUpgrade(SoulType type)
    {
        isUpgraded = true;
        Setup();
        var effect = GetTankInfo(type).upgradeEff;
        effect.Owner.Active = true;
        effect.Play(UPGRADE_EFF_NAME, loop: false);
        Tweens.After(UpgradeSoundDelay, static () => GameSound.PlaySe((uint)SeId.Release)).OwnedBy(this);
        CommonUtil.TryLaunchPlayerRankExpSequence(userInfoOrg, DataManager.Instance.UserTeamInfo);
        // Moves the starting point on, so a second upgrade in the same dialog doesn't show the
        // first one's gain again.
        userInfoOrg = DataManager.Instance.UserTeamInfo;
    }
}
