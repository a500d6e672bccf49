/*
 * Shows the outfit's name, portrait and values, and fades by what the board is doing. UpdateLogic
 * checks this every frame: a moving or demonstrating board sends the pane out, and 1.5 calm
 * seconds bring it back.
 */
namespace Tessary.UI.Unit;

/// <summary>The unit's values over the board, with the pieces' share. It makes way while the board moves.</summary>
public sealed class UIUnitAbilityStatusPane : UIBase
{
    /// <param name="Timespan">Seconds for the whole way from one end to the other.</param>
    record struct FadeWork(float DstAlpha, float Timespan);

    const float FadeInTime = 0.75f, FadeOutTime = 0.5f, AppearWaitTime = 1.5f;

    [Authored] Image CharacterImage;
    [Authored] Label NameText;
    [Authored] UIUnitDetailStatusPane StatusPane;
    [Authored] CanvasGroup paneAlphaGroup;

    UIUnitAbilityBoard? board;
    FadeWork fw = new(0, FadeOutTime);
    float calmTime;

    public void Setup(UIUnitAbilityBoard board, int unitDressId)
    {
        this.board = board;
        paneAlphaGroup.Alpha = 0;
        calmTime = 0;
        FadeReq(true, FadeOutTime);
        NameText.Text = UnitLooks.FullName(unitDressId);
        CharacterImage.ShowPortrait(unitDressId, IconCollectionType.unitTab);
        // The numbers stay hidden until SetParameters delivers them, which may be after the pane
        // has faded in.
        StatusPane.ShowValues(false);
    }

    public void SetParameters(int[] baseValues, int[] diffValues)
    {
        StatusPane.Setup(baseValues, diffValues);
        StatusPane.ShowValues(true);
    }

    /// <summary>The board closes.</summary>
    public void FadeOut()
    {
        // Without a board the calm time stays at 0, so the pane can't fade in again during
        // closing.
        board = null;
        FadeReq(true, FadeInTime);
    }

    protected override void OnUpdate() =>
        UpdateLogic(Time.Delta, board != null && (board.IsBoardMoving || board.IsDemonstration));

    void FadeReq(bool isFadeOut, float timespan) => fw = new(isFadeOut ? 0 : 1, timespan);

    void UpdateLogic(float deltaTime, bool reqFadeOut)
    {
        calmTime = reqFadeOut || board == null ? 0 : calmTime + deltaTime;
        if (reqFadeOut) FadeReq(true, FadeOutTime);
        else if (calmTime > AppearWaitTime) FadeReq(false, FadeInTime);
        // A frame of 0.015 s in a fade of 0.75 s moves alpha by 0.02. Clamping the remaining
        // distance to that step keeps it from overshooting.
        var step = deltaTime / fw.Timespan;
        paneAlphaGroup.Alpha += Math.Clamp(fw.DstAlpha - paneAlphaGroup.Alpha, -step, step);
    }
}
