/*
 * Previews an ark at its next level beside the cost in souls, then has the server raise it. Setup
 * fills the panes and keeps the ark; a click goes through the soul purchase window, whose
 * callbacks lead to the request. The caller hears true only once the request succeeds, and false
 * on the other ways of closing.
 */
namespace Tessary.UI;

/// <summary>Shows an ark's next level and its price in souls, and buys it.</summary>
public sealed class UIArkDetailUpgradeDialog : UICommonWindow
{
    public delegate void EndCallback(UIArkData arkData, bool isUpdated);

    const int SoulCount = 30200209;

    [Authored] UIRect frame;
    [Authored] UIArkIcon arkIcon;
    [Authored] UIArkDetailCaption captionPane;
    [Authored] UIArkDetailStatus statusPane;
    [Authored] UIArkDetailDescription descPane;
    [Authored] UIArkDetailSkillDescription skillDescPane;
    [Authored("blue, red")] UISimpleResourceIndicator[] requirementSouls = [], currentSouls = [];
    [Authored] UIProxyButton DecideButton;

    EndCallback? endCallback;
    UIArkData arkData = new();

    public static UIArkDetailUpgradeDialog CreateInstance(SceneObject template) =>
        template.Copy().Get<UIArkDetailUpgradeDialog>()!;

    public void EnterModal(LayerTypes dispLayer, EndCallback? endCallback)
    {
        this.endCallback = endCallback;
        DecideButton.SetClickCallback(OnClickUpgrade);
        this.BindTexts();
        StartModal(null, dispLayer, true);
    }

    public void Setup(UIArkData arkData)
    {
        this.arkData = arkData;
        // At the top level the target is the present level, so the panes aren't asked for a level
        // beyond it.
        var target = arkData.isMaxLv ? arkData.lv : arkData.lv + 1;
        arkIcon.Create(arkData, false, 0);
        arkIcon.ShowNameText(false);
        captionPane.SetupForUpgrade(arkData, target);
        statusPane.SetupForUpgrade(arkData, target);
        descPane.Setup(arkData, target, arkData.lv);
        if (!skillDescPane.Setup(arkData, target))
        {
            skillDescPane.Show(false);
            // Takes the hidden pane's height off the frame, which then moves by half of that: with
            // a pane 80 high, a frame of 400 becomes 320 and shifts by 40.
            frame.SetSize(1, frame.Height - skillDescPane.Height);
            // The button stays where it was, for those who raise several levels.
            frame.AnchoredPosition -= new Vector2(0, skillDescPane.Height / 2);
        }
        var reqSouls = ArkLevels.UpgradeCost(arkData, arkData.lv);
        var curSouls = DataManager.Instance.UserItem.SoulInfo;
        ShowSouls(0, reqSouls.Blue, curSouls.Blue);
        ShowSouls(1, reqSouls.Red, curSouls.Red);
    }

    public override void Close() => End(false);

    protected override void OnCloseCallback() => End(false);

    void ShowSouls(int color, int needed, int held)
    {
        requirementSouls[color].Owner.Active = needed > 0;
        requirementSouls[color].SetValueText(Wording.Of(SoulCount, needed));
        currentSouls[color].SetValueText(Wording.Of(SoulCount, held));
        // Holding exactly the price is enough: 500 held for 500 needed keeps NormalColor.
        currentSouls[color].SetValueTextColor(held < needed ? UIConst.AlertColor : UIConst.NormalColor);
    }

    void OnClickUpgrade()
    {
        var (blue, red) = ArkLevels.UpgradeCost(arkData, arkData.lv);
        CommonUIManager.Instance.OpenBuySoulByCrystalWindow(blue, red, () => OnFinishedCheckUseCrystal(false),
            isUseCrystal =>
        {
            // An answer of false sends nothing and leaves this dialog as it is.
            if (isUseCrystal) OnFinishedCheckUseCrystal(true);
        }, Close);
    }

    void OnFinishedCheckUseCrystal(bool isUseCrystal)
    {
        // Stays off while the request runs, so that one click buys one level; a failure turns it
        // on again.
        DecideButton.SetSelectable(false, true);
        ServerCall.Send(this, new ArkLvUpRequest(arkData.id, isUseCrystal),
            () => End(true), () => DecideButton.SetSelectable(true, true));
    }

    void End(bool isUpdated)
    {
        // Emptied before the call, so a later End, such as one from OnCloseCallback, can't report
        // false after true.
        var ended = endCallback;
        endCallback = null;
        ended?.Invoke(arkData, isUpdated);
        ExitModal();
    }
}
