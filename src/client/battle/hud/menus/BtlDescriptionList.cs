/*
 * Keeps a pool of rows for lists such as a unit's bad statuses and buffs. A filling runs in order:
 * Clear, then the calls to Add, AddBadStatuses and AddBuffs, then Finish, which settles the empty
 * row and measures the height. Count says how many rows are in use; those past it are hidden.
 */
using Tessary.Master;
using static Tessary.Battle.UI.BtlMenuComponent;

namespace Tessary.Battle.UI;

/// <summary>Rows that name and explain something. It keeps its rows from one filling to the next.</summary>
public sealed class BtlDescriptionList : Component
{
    public const int NothingMessage = 60033251;

    [Authored] BtlSettingLabel rowTemplate;
    [Authored("stands in an empty list", Optional = true)] BtlSettingLabel? emptyTemplate;

    readonly List<BtlSettingLabel> rows = [];
    BtlSettingLabel? emptyRow;

    public int Count { get; private set; }

    public void Clear()
    {
        foreach (var row in rows) row.Owner.Active = false;
        Count = 0;
    }

    public BtlSettingLabel Add(string? label, ColorIndex color, string? description)
    {
        // Copies a row only when all are in use: after a filling of 3, Clear and 2 Adds reuse the
        // first two and leave the third hidden.
        if (Count == rows.Count) rows.Add(SceneObject.Copy(rowTemplate, Transform));
        var row = rows[Count++];
        row.Owner.Active = true;
        row.SetRow(Count);
        row.SetLabel(label, color);
        row.SetDescription(description);
        // A reused row may still carry its last icon; callers that want one load it after this.
        row.HideIcon();
        return row;
    }

    public void AddBadStatuses(BattleUnit unit)
    {
        foreach (var id in unit.ShownBadStatuses())
        {
            var row = MasterUtil.GetBadStatusMst(id);
            Add(row.NAMEValue(), ColorIndex.Down, row.EXPLAINValue())
                .LoadIcon(IconCollectionType.buff, BattleBuffIcon.GetBadStatusIconID(id), BattleBuffIcon.IconBundleID);
        }
    }

    public void AddBuffs(BattleUnit unit, bool debuffs)
    {
        foreach (var buff in unit.ShownBuffs(debuffs))
        {
            var name = MasterUtil.GetBuffMst(buff.BuffID).NAMEValue();
            var text = MasterUtil.GetBuffExplainMst(buff.BuffID)
                .EXPLAIN_LONGValue();
            Add(name, debuffs ? ColorIndex.Down : ColorIndex.Up, text)
                .LoadIcon(IconCollectionType.buff, buff.BuffMst!.BuffIconID, buff.BuffMst.AssetBundleID);
        }
    }

    /// <returns>Its height.</returns>
    public float Finish(int emptyMessage = NothingMessage)
    {
        // Made at the first empty filling and kept; later ones only show or hide it.
        if (Count == 0 && emptyRow == null && emptyTemplate != null)
            emptyRow = SceneObject.Copy(emptyTemplate, Transform);
        emptyRow.SetShown(Count == 0);
        emptyRow.IfExists?.SetLabel(Wording.Of(emptyMessage), ColorIndex.Normal);
        return Owner.Rect.FitToRows();
    }
}
