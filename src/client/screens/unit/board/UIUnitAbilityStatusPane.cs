using Tessary.UI.Base;
using Vantrel;
using Vantrel.UI;

namespace Tessary.UI.Unit;

/// <summary>The unit's values over the board, with the pieces' share. It makes way while the board moves.</summary>
public sealed class UIUnitAbilityStatusPane : UIBase
{
    const float FadeInTime = 0.75f, FadeOutTime = 0.5f, AppearWaitTime = 1.5f;

    [Authored] Image CharacterImage;
    [Authored] Label NameText;
    [Authored] UIUnitDetailStatusPane StatusPane;
    [Authored] CanvasGroup paneAlphaGroup;

    UIUnitAbilityBoard? board;
    float calmTime;

    public void Setup(UIUnitAbilityBoard board, int unitDressId)
    {
        (this.board, paneAlphaGroup.Alpha, calmTime) = (board, 0, 0);
        NameText.Text = UnitLooks.FullName(unitDressId);
        CharacterImage.ShowPortrait(unitDressId, IconCollectionType.unitTab);
        StatusPane.ShowValues(false);
    }

    public void SetParameters(int[] baseValues, int[] diffValues)
    {
        StatusPane.Setup(baseValues, diffValues);
        StatusPane.ShowValues(true);
    }

    protected override void OnUpdate()
    {
        var isCalm = board != null && !board.IsBoardMoving && !board.IsDemonstration && !board.IsTransitionBusy();
        calmTime = isCalm ? calmTime + Time.Delta : 0;
        var step = Time.Delta / (calmTime > AppearWaitTime ? FadeInTime : -FadeOutTime);
        paneAlphaGroup.Alpha = Math.Clamp(paneAlphaGroup.Alpha + step, 0, 1);
    }
}
