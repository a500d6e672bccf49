namespace Tessary.Battle.UI;

/// <summary>Explains a unit's icons. It hangs from its top edge, and is as tall as its rows, up to a limit.</summary>
public sealed class BtlToast : BattleMenuBaseDlg
{
    const int bgTopMargin = 11, bgBottomMargin = 11;

    [Authored("the list's content")] BtlDescriptionList rows;
    [Authored] float topPositionY;
    [Authored] int maxHeight;

    public void Setup(BattleUnit unit) => Open(() =>
    {
        rows.Clear();
        rows.AddBadStatuses(unit);
        rows.AddBuffs(unit, debuffs: false);
        rows.AddBuffs(unit, debuffs: true);
        var content = rows.Finish();
        SetContentSize(content);
        var height = Math.Min(content, maxHeight) + bgTopMargin + bgBottomMargin;
        Owner.Rect.SetSize(1, height);
        Owner.Rect.SetY(topPositionY - height / 2);
    }, null);
}
