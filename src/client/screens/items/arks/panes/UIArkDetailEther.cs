/*
 * Shows an ark's purity as a filled tank with a number, and a button for raising it. Setup either
 * fills the tank at once or, after an update, plays a flash and leaves the old fill standing.
 * OnUpdate then raises that fill to nextPurity once the flash has cleared isEffect.
 */
namespace Tessary.UI;

/// <summary>The tank that shows how pure an ark is. After a tuning it flashes and then fills.</summary>
public class UIArkDetailEther : UIBase
{
    const uint flashSeId = 100980;
    const float FlashDelay = 0.2f, FlashTime = 0.3f, FlashEndScale = 1.5f;
    /// <summary>Of the whole tank, in a second.</summary>
    const float FillSpeed = 0.06f;

    [Authored] Label etherValueText;
    [Authored] UIPlusButton upgradeEtherButton;
    [Authored("filled as far as the ark is pure")] Image etherEffect;
    [Authored] Image flash;

    float nextPurity;
    bool isEffect;

    /// <summary>The material that makes arks purer; 0 where there is none.</summary>
    public static int GetEtherionItemID() => MasterUtil.GetDefineNumber(DefineMstConst.DEFINE_ARK_TUNE_ITEM_INFO) ?? 0;

    public void Setup(UIArkData arkData, Action? clickAction, bool isUpdate)
    {
        this.BindTexts();
        // Set before Fill, which colours the number by comparing it with this target.
        nextPurity = ArkLevels.PurityRate(arkData, arkData.purity);
        if (!isUpdate) Fill(nextPurity);
        else Flash();
        var canRise = arkData.purity < arkData.maxPurity;
        // Missing item data counts as having none, so the first argument below is true only with
        // purity left to gain and material in hand.
        var etherion = ItemDataHolder.GetData(GetEtherionItemID(), CmnItemType.CmnItemTypeItemMaterial);
        upgradeEtherButton.Setup(canRise && etherion is { possession: > 0 }, clickAction, canRise);
    }

    public void SetActiveUpgradeEtherButton(bool active) => upgradeEtherButton.Owner.Active = active;

    protected override void OnUpdate()
    {
        // Going from 0.2 to 0.5 takes five seconds. Min makes the last step land on the target
        // exactly, which ends the filling and gives the number its normal colour again.
        if (!isEffect && etherEffect.FillAmount < nextPurity)
            Fill(Math.Min(etherEffect.FillAmount + FillSpeed * Time.Delta, nextPurity));
    }

    void Fill(float rate)
    {
        etherEffect.FillAmount = rate;
        etherValueText.Text = ArkUtil.GetArkPurityIndicatorString(rate, true);
        etherValueText.Color = rate < nextPurity ? UIConst.UpColor : UIConst.NormalColor;
    }

    void Flash()
    {
        // Stops a flash that is still running, so that two sequences don't drive the same image.
        Tweens.Kill(this);
        isEffect = true;
        flash.Transform.LocalScale = Vector3.Zero;
        flash.Color = flash.Color.WithAlpha(0);
        // Joined tweens run beside the one before them, so the whole lasts 0.2 + 0.3 + 0.3 = 0.8
        // seconds, and only then may the tank fill.
        new Sequence().OwnedBy(this)
            .AppendPause(FlashDelay)
            .Append(() => GameSound.PlaySe(flashSeId))
            .Append(flash.FadeTo(1, FlashTime)).Join(flash.Transform.ScaleTo(1, FlashTime))
            .Append(flash.FadeTo(0, FlashTime)).Join(flash.Transform.ScaleTo(FlashEndScale, FlashTime))
            .OnComplete(() => isEffect = false);
    }
}
