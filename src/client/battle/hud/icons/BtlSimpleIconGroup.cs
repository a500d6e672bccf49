namespace Tessary.Battle.UI;

/// <summary>A still copy of a unit's icons, for menus.</summary>
public class BtlSimpleIconGroup : Component
{
    [Authored("holds an image for each icon, and lays them out")] UIRect iconGroup;
    [Authored] SceneObject iconTemplate;

    /// <summary>Both lists may be one mixed list.</summary>
    /// <returns>Any icon shows.</returns>
    public bool Setup(IReadOnlyList<BtlIconBase>? iconList, IReadOnlyList<BtlIconBase>? badStatusList)
    {
        var count = 0;
        foreach (var source in badStatusList ?? [])
            if (!source.IsLeaving && source.ids.category == BtlIconBase.Category.BadStatus)
                LoadBadStatus(ImageAt(count++), source.ids.infoID);
        foreach (var source in iconList ?? [])
        {
            if (source.IsLeaving || source.ids.category == BtlIconBase.Category.BadStatus) continue;
            var (image, pool) = (ImageAt(count++), BuffIconManager.Current);
            image.ExpectNothing();
            image.Sprite = source.icon.Sprite;
            image.Material = pool != null ? pool.GetNormalMaterial(source.icon.Material) : source.icon.Material;
            image.Enabled = image.Sprite != null;
        }
        for (var i = iconGroup.ChildCount - 1; i >= count; i--) iconGroup.Children[i].SetShown(false);
        return count > 0;
    }

    static void LoadBadStatus(Image image, int type) => UIPageManager.Instance.LoadIcon(
        IconCollectionType.buff, BattleBuffIcon.GetBadStatusIconID(type), BattleBuffIcon.IconBundleID, image.Expect());

    Image ImageAt(int index)
    {
        var holder = index < iconGroup.ChildCount ? iconGroup.Children[index].Owner : iconTemplate.Copy(iconGroup);
        holder.Active = true;
        return holder.Get<Image>()!;
    }
}
