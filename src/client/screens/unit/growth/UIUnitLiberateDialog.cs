/*
 * Presents an outfit before it is liberated, with its first values, its soul cost and an animated
 * figure. Setup fills everything but the figure, which UpdateLoadDot loads once the popup has
 * finished opening. The decision goes straight to Pay in the base class, which sends the request
 * and closes the dialog.
 */
using Tessary.UI.Calc;

namespace Tessary.UI.Unit;

/// <summary>Shows an outfit as it will arrive, and liberates it for souls.</summary>
public sealed class UIUnitLiberateDialog : UnitGrowthDialog
{
    const float FigureFadeTime = 0.5f;

    [Authored] Image unitCharacterImage;
    [Authored] Label dressNameText;
    [Authored] UIUnitDetailCharType charType;
    [Authored] UIUnitDetailStatusPane statusPane;
    [Authored] UIRequirementUnitSoulPane unitSoulPane;
    [Authored] UISliceBar unitSoulGauge;
    [Authored] UIUnitDetailDot UnitDetailDot;

    int DressId;

    public void Setup(UIUnitDressIcon.Parameter inData)
    {
        DressId = inData.UnitDressID;
        // The values shown are worked out from a record made here, at level 1 and awakening 1, and
        // not from the player's own outfits. CalcUnitStatus fills it by reference, so it must run
        // before the panes read it.
        var dress = new UnitDressInfo { UnitDressID = DressId, Lv = 1, AwakeLv = 1 };
        UnitUtil.CalcUnitStatus(ref dress, DressId, dress.Lv);
        title.ShowText(UnitLooks.FullName(DressId));
        dressNameText.Text = UnitLooks.DressName(DressId);
        unitCharacterImage.ShowPortrait(DressId, IconCollectionType.unitTab, inData.CharIndex);
        charType.Setup(dress);
        statusPane.Setup(UIUnitDressStatusCalculator.StatusParamToInts(dress.Param), null);
        unitSoulPane.Setup(inData.reqItemId, inData.quantity, inData.reqQuantity);
        // A need below 1 gives an empty gauge instead of a division by zero. 30 of 40 fills 0.75,
        // and 50 of 40 stops at 1.
        unitSoulGauge.fillAmount = inData.reqQuantity < 1
            ? 0
            : Math.Min(1, (float)inData.quantity / inData.reqQuantity);
        SetSelectableDecide(inData.CanLiberate);
    }

    protected override void OnPopupFinish() => StartRoutine(UpdateLoadDot());

    /// <summary>
    /// There is no star to light, so nothing is celebrated and no extra seconds are waited after
    /// the server agrees.
    /// </summary>
    protected override void OnClickDecide() => Pay(new UnitDressLiberationRequest(DressId), null, 0);

    IEnumerator UpdateLoadDot()
    {
        // The figure fades in only once it reports ready, so it is not shown half loaded.
        UnitDetailDot.LoadUnit(DressId, 0);
        while (!UnitDetailDot.IsReady()) yield return null;
        UnitDetailDot.FadeIn(FigureFadeTime);
    }
}
