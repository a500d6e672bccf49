/*
 * Keeps a unit's status icons from the moment they leave the pool of BuffIconManager until they
 * are disposed, and passes them to the row of their category. Setup must come first, or Show gives
 * null. Show takes back an icon with the same group and picture, or else gets one from the pool.
 * Remove only makes the row let go of an icon; it stays in the list until its Dispose calls
 * Forget, and so can be taken back while it fades. Balloons are the exception: their row makes and
 * holds them.
 */
using static Tessary.Battle.UI.BtlIconBase;

namespace Tessary.Battle.UI;

/// <summary>
/// The status icons of one unit. Buffs of one group and picture share an icon, which stays here until it has faded: a
/// buff that returns meanwhile gets it back. The three rows may be one and the same.
/// </summary>
public class BuffIconContainer : Component
{
    [Authored(Optional = true)] public BtlIconRotator? buffIconGroup, debuffIconGroup, badStatusIconGroup;
    [Authored("the row of bad statuses is one of balloons")] bool badStatusBaloon;
    [Authored] float iconWidth = 40, iconHeight = 40;

    readonly List<BattleBuffIcon> icons = [];
    int sortFactor;
    bool isSetUp;

    /// <summary>Without the balloons.</summary>
    public IReadOnlyList<BtlIconBase> Icons => icons;

    BtlBaloonIconRotator? Baloon => badStatusBaloon ? badStatusIconGroup as BtlBaloonIconRotator : null;

    public void Setup()
    {
        // Restarting while icons remain would sort new ones in front of them.
        if (icons.Count == 0) sortFactor = 0;
        isSetUp = true;
        for (var category = Category.BadStatus; category <= Category.Debuff; category++)
            if (RowOf(category) is var row && row != null) row.Setup();
    }

    public void Clear()
    {
        HideAllIcons();
        isSetUp = false;
    }

    public void HideAllIcons()
    {
        // Balloons are not in the list here, so they are disposed while their row still knows
        // them.
        if (Baloon != null)
            foreach (var icon in Baloon.Icons) icon.Dispose();
        for (var category = Category.BadStatus; category <= Category.Debuff; category++)
            if (RowOf(category) is var row && row != null) row.Clear();
        // Backwards, as Dispose removes the icon from this list through Forget.
        for (var i = icons.Count - 1; i >= 0; i--)
            if (icons[i] != null) icons[i].Dispose();
        icons.Clear();
    }

    public void AddBuffIcon(Buff buff)
    {
        if (buff.BuffMst is not { BuffIconID: not 0 } mst) return;
        var category = mst.isDebuff ? Category.Debuff : Category.Buff;
        var icon = Show(new Identifier(category, buff.BuffGroup, buff.BuffID, mst.BuffIconID, mst.AssetBundleID));
        icon.IfExists?.AddBuff(buff);
    }

    public void RemoveBuffIcon(Buff buff, bool immediately)
    {
        // Without a BuffMst the id is 0, which AddBuffIcon turns away, so nothing is found.
        var icon = FindIcon(buff.BuffGroup, buff.BuffMst?.BuffIconID ?? 0);
        if (icon != null && icon.RemoveBuff(buff)) Remove(icon, immediately);
    }

    public void AddBadStatusIcon(int type)
    {
        if (Baloon != null)
        {
            Baloon.AddBadStatusIcon((BadStatusType)type);
            return;
        }
        var iconID = BattleBuffIcon.GetBadStatusIconID(type);
        var known = FindIcon(Identifier.BadStatusGroup, iconID);
        // A standing icon stays as it is; one on its way out is taken back by Show.
        if (known == null || known.IsLeaving)
            Show(new Identifier(Category.BadStatus, Identifier.BadStatusGroup, type, iconID,
                BattleBuffIcon.IconBundleID));
    }

    public void RemoveBadStatusIcon(int type, bool immediately)
    {
        Baloon.IfExists?.RemoveBadStatusIcon((BadStatusType)type);
        var icon = FindIcon(Identifier.BadStatusGroup, BattleBuffIcon.GetBadStatusIconID(type));
        if (icon != null) Remove(icon, immediately);
    }

    public BattleBuffIcon? FindIcon(int group, int iconID)
    {
        foreach (var icon in icons)
            if (icon.ids.group == group && icon.ids.iconID == iconID) return icon;
        return null;
    }

    internal void Forget(BattleBuffIcon icon)
    {
        icons.Remove(icon);
        icon.Container = null;
    }

    BattleBuffIcon? Show(in Identifier ids)
    {
        var icon = FindIcon(ids.group, ids.iconID);
        // An icon that is found goes by its own category, which can differ from the one asked for.
        var (row, pool) = (RowOf(icon != null ? icon.ids.category : ids.category), BuffIconManager.Current);
        if (!isSetUp || row == null || pool == null) return null;
        if (icon != null) icon.CancelRemove();
        else
        {
            icon = pool.GetIcon(ids.iconID, row.iconGroup);
            icons.Add(icon);
            icon.Container = this;
            icon.SetSize(iconWidth, iconHeight);
            // Only a new icon gets a number; one that returns keeps its old one, and with it its
            // place in a sorted row.
            icon.Setup(ids with { sortFactor = ++sortFactor });
        }
        row.AddIcon(icon);
        return icon;
    }

    /// <summary>By the identity that it was added with, whichever of its buffs ended last.</summary>
    void Remove(BattleBuffIcon icon, bool immediately)
    {
        var row = RowOf(icon.ids.category);
        row.IfExists?.RemoveIcon(icon.ids, immediately);
    }

    BtlIconRotator? RowOf(Category category) => category switch
    {
        Category.BadStatus => badStatusIconGroup,
        Category.Buff => buffIconGroup,
        _ => debuffIconGroup,
    };
}
