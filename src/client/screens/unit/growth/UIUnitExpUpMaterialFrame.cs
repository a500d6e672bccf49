/*
 * One row of the experience page: it holds how many of a material are chosen and draws that count.
 * The buttons change the count through AddCnt, which only stores it and calls back; the page then
 * works out the new level and calls ApplyValue on its rows. Setup must come first, and after Setup
 * or Restore the row needs ApplyValue before its figures are right.
 */
namespace Tessary.UI.Unit;

/// <summary>A material that gives experience, and how many of it are to be used.</summary>
public sealed class UIUnitExpUpMaterialFrame : UIBase
{
    const int DispPossessionLimit = 999;

    [Authored("second sprite while some are chosen")] ChangeSpriteImage Tab, CntFigureBg;
    [Authored] Image MaterialIcon;
    [Authored] Label MaterialName, ExpFigure, PossessionFigure, CntFigure;
    [Authored] UIProxyButton UpButton, DownButton;

    Action changeCallback;
    int possession, expEach;

    public int ItemId { get; private set; }
    public int Cnt { get; private set; }
    /// <summary>
    /// Three pieces worth 100 each give 300; the page adds up the rows.
    /// </summary>
    public int Exp => Cnt * expEach;

    public void Setup(int itemId, Action changeCallback)
    {
        var row = MasterUtil.GetItemMaterialMst(itemId);
        ItemId = itemId;
        this.changeCallback = changeCallback;
        expEach = row.PARAM;
        MaterialName.Text = row.NAMEValue() ?? "";
        ExpFigure.Text = string.Create(CultureInfo.InvariantCulture, $"EXP +{expEach:N0}");
        UIPageManager.Instance.LoadIcon(IconCollectionType.material, row.SERIAL_NUM, row.ICON_AB_ID,
            MaterialIcon.Expect());
        UpButton.SetStepCallback(() => AddCnt(1));
        DownButton.SetStepCallback(() => AddCnt(-1));
        // Comes after ItemId is set, because the owned amount is looked up by it.
        Restore();
    }

    /// <summary>Back to none, of what the player has now.</summary>
    public void Restore()
    {
        Cnt = 0;
        // The cap also limits the choice: with 1500 owned, 999 is shown and at most 999 can be
        // used in one go.
        possession = Math.Min(GrowthCosts.Owned(CmnItemType.CmnItemTypeItemMaterial, ItemId), DispPossessionLimit);
    }

    /// <param name="canAdd">More experience would still be of use.</param>
    public void ApplyValue(bool canAdd)
    {
        PossessionFigure.ShowNumber(possession);
        PossessionFigure.Color = possession > 0 ? UIConst.NormalColor : UIConst.DownColor;
        CntFigure.ShowNumber(Cnt);
        CntFigure.Color = Cnt > 0 ? UIConst.UpColor : UIConst.NormalColor;
        Tab.SetImageSprite(Cnt > 0 ? 1 : 0);
        CntFigureBg.SetImageSprite(Cnt > 0 ? 1 : 0);
        DownButton.SetSelectable(Cnt > 0, true);
        // Stops at the owned amount, or earlier when the page finds that the chosen experience
        // already reaches the maximum level.
        UpButton.SetSelectable(canAdd && Cnt < possession, true);
    }

    public void PlayIconAnim()
    {
        // Ends a punch that is still running, so that the next one starts from the icon's resting
        // size.
        Tweens.Complete(MaterialIcon.Transform);
        MaterialIcon.Transform.PunchScale(new(0.5f), 0.5f);
    }

    void AddCnt(int quantity)
    {
        // The clamp keeps repeated steps within zero and the owned amount. The callback runs even
        // if the count did not change, and it is what gets the row redrawn.
        Cnt = Math.Clamp(Cnt + quantity, 0, possession);
        changeCallback();
    }
}
