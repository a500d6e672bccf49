/*
 * Fills a layout with one image per status, reusing its children, copying the template when they
 * run out and hiding those left over.
 */
namespace Tessary.Battle.UI;

/// <summary>A unit's icons in a menu, where they stand still.</summary>
public class BtlSimpleIconGroup : Component
{
    [Authored("holds an image for each icon, and lays them out")] UIRect iconGroup;
    [Authored] SceneObject iconTemplate;

    /// <returns>Any icon shows.</returns>
    public bool Setup(BattleUnit unit)
    {
        var count = 0;
        foreach (var type in unit.ShownBadStatuses())
            Load(count++, BattleBuffIcon.GetBadStatusIconID(type), BattleBuffIcon.IconBundleID);
        // Buffs and debuffs with the same BuffIconID share one image, from the first of them.
        foreach (var icon in unit.ShownBuffs(debuffs: false).Concat(unit.ShownBuffs(debuffs: true))
            .Select(static buff => buff.BuffMst!).DistinctBy(static row => row.BuffIconID))
            Load(count++, icon.BuffIconID, icon.AssetBundleID);
        // With 5 children and 3 icons, children 4 and 3 are hidden and wait for a later Setup.
        for (var i = iconGroup.ChildCount - 1; i >= count; i--) iconGroup.Children[i].SetShown(false);
        return count > 0;
    }

    void Load(int index, int iconId, int bundleId)
    {
        var holder = index < iconGroup.ChildCount ? iconGroup.Children[index].Owner : iconTemplate.Copy(iconGroup);
        holder.Active = true;
        UIPageManager.Instance.LoadIcon(IconCollectionType.buff, iconId, bundleId, holder.Get<Image>()!.Expect());
    }
}
