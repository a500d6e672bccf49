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
        if (Count == rows.Count) rows.Add(SceneObject.Copy(rowTemplate, Transform));
        var row = rows[Count++];
        row.Owner.Active = true;
        row.SetRow(Count);
        row.SetLabel(label, color);
        row.SetDescription(description);
        row.SetIcon(null);
        return row;
    }

    public void AddBadStatuses(IEnumerable<BtlIconBase> icons)
    {
        var table = MasterUtil.GetBadStatusMstAccessor();
        foreach (var id in Staying(icons, badStatuses: true).Select(static icon => icon.ids.infoID).Distinct())
        {
            var row = MasterUtil.GetBadStatusMst(id);
            Add(row.NAMEValue(table), ColorIndex.Down, row.EXPLAINValue(table))
                .LoadIcon(IconCollectionType.buff, BattleBuffIcon.GetBadStatusIconID(id), BattleBuffIcon.IconBundleID);
        }
    }

    /// <summary>Each once, with the first icon that stands for it.</summary>
    public void AddBuffs(IEnumerable<BtlIconBase> icons, bool debuffs)
    {
        var known = new HashSet<int>();
        foreach (var source in Staying(icons, badStatuses: false).OfType<BattleBuffIcon>())
            foreach (var buff in source.Buffs)
            {
                if (buff.Info.IsDebuff != debuffs || !known.Add(buff.BuffID)) continue;
                var name = MasterUtil.GetBuffMst(buff.BuffID).NAMEValue(MasterUtil.GetBuffMstAccessor());
                var text = MasterUtil.GetBuffExplainMst(buff.BuffID)
                    .EXPLAIN_LONGValue(MasterUtil.GetBuffExplainMstAccessor());
                Add(name, debuffs ? ColorIndex.Down : ColorIndex.Up, text).SetIcon(source.icon);
            }
    }

    /// <returns>Its height.</returns>
    public float Finish(int emptyMessage = NothingMessage)
    {
        if (Count == 0 && emptyRow == null && emptyTemplate != null)
            emptyRow = SceneObject.Copy(emptyTemplate, Transform);
        emptyRow.SetShown(Count == 0);
        if (emptyRow != null) emptyRow.SetLabel(UiMsgUtil.GetUiMsg(emptyMessage), ColorIndex.Normal);
        return Owner.Rect.FitToRows();
    }

    static IEnumerable<BtlIconBase> Staying(IEnumerable<BtlIconBase> icons, bool badStatuses) =>
        icons.Where(icon => !icon.IsLeaving && icon.ids.category == BtlIconBase.Category.BadStatus == badStatuses);
}
