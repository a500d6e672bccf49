/*
 * Shows one unit of the party with its name, its figure and its level gauge. Show prepares the
 * gauge from the states before and after but leaves it at rest; Play lets it run, and the gauge
 * calls back after each segment so that the figure can cheer.
 */
using Tessary.UI.Unit;
using UnitSaveInfo = Tessary.Data.BattleSaveInfo.UnitSaveInfo;

namespace Tessary.UI;

/// <summary>A unit that is back from its quest, cheering, over its level gauge.</summary>
public sealed class UIPartyPlace : Component
{
    /// <summary>
    /// For a whole level; half a level takes 0.45.
    /// </summary>
    const float SecondsForLevel = 0.9f;
    const string Cheer = "win";

    [Authored] UnitFigure figure;
    [Authored] Label nameText;
    [Authored] UIUnitDressExpAnimator gauge;

    public void Show(UnitSaveInfo before, UnitSaveInfo after)
    {
        Owner.Active = true;
        var dressId = after.unitDressID;
        nameText.Text = MasterUtil.GetUnitDressMst(dressId).NAME_SHORTValue() ?? "";
        figure.ShowOwn(after.unitID, UnitFigure.WinLoop);
        gauge.Show(true);
        gauge.Setup(new()
        {
            srcLv = before.lv, srcExp = before.exp, dstLv = after.lv, dstExp = after.exp,
            maxLv = UnitDataHolder.GetUnit(after.unitID).GetNowDressInfo().MaxLv,
            expMap = UnitUtil.GetUnitExpMap(dressId), animationSegmentTime = SecondsForLevel,
        }, (segment, _) =>
        {
            // Called for every level, so a unit that rises by two cheers twice, while a
            // part-filled last level brings no cheer.
            if (segment.hasLevelUp) figure.Play(Cheer);
        });
    }

    /// <summary>
    /// In a place that never had a unit the gauge has no segments, and this does nothing.
    /// </summary>
    public void Play() => gauge.StartAnimation();

    public void Clear()
    {
        gauge.Show(false);
        Owner.Active = false;
    }
}
