using Parameter = Tessary.UI.EventDungeon.UIEventDungeonItem.Parameter;

namespace Tessary.UI.EventDungeon;

/// <summary>The dungeons of one type, in a mount for each kind of orb.</summary>
public sealed class UIEventTypeList : Component
{
    [Authored] UIEventMountItem mountTemplate;

    Copies<UIEventMountItem>? mounts;

    public List<UIEventMountItem> Mounts => (mounts ??= new(mountTemplate)).InUse;

    public void SetUp(List<Parameter> rows, UIEventDungeonItem item)
    {
        (mounts ??= new(mountTemplate)).ReturnAll();
        foreach (var group in Group(rows)) mounts.Take().Setup(group, item);
    }

    /// <summary>The group with the highest display order comes first. Sealed dungeons are one group.</summary>
    public static IEnumerable<List<Parameter>> Group(List<Parameter> rows) => rows
        .GroupBy(static row => row.type == UIEventDungeonItem.EventDungeonType.Sealed ? 0 : row.OrbID)
        .OrderByDescending(static group => group.Max(static row => row.Disporder))
        .Select(static group => group.ToList());
}

/// <summary>Banners below a title, with the orbs or keys that they take.</summary>
public sealed class UIEventMountItem : Component
{
    const float BottomMargin = 8;

    [Authored("hangs below the title")] UIEventBannerList list;
    [Authored(Optional = true)] Label? sealedNumText;
    [Authored(Optional = true)] UIEventDungeonOrb? orbInfo;

    List<Parameter> param = [];

    public void Setup(List<Parameter> param, UIEventDungeonItem item)
    {
        this.param = param;
        SetKeyInfo();
        orbInfo.IfExists?.SetOrb(param[0].OrbID);
        SetOrbEnable(param.TrueForAll(static row => row.IsOrb));
        list.SetUp(param, item, this);
    }

    public void SetKeyInfo() => sealedNumText.IfExists?.ShowKeys(param, UIConst.UpColor);

    public void SetOrbEnable(bool enable) => orbInfo.IfExists?.Owner.Active = enable;

    /// <returns>The open banner is one of its own.</returns>
    public bool Layout(float depth, UIEventBannerItem? open, float share)
    {
        var hasFocus = list.Layout(open, share);
        Owner.Rect.HangAt(depth);
        Owner.Rect.SetHeight(list.Owner.Rect.Height - list.Owner.Rect.AnchoredPosition.Y + BottomMargin);
        return hasFocus;
    }
}

/// <summary>Banners one below the other, cut off at its edges. An open one pushes the others out.</summary>
public sealed class UIEventBannerList : Component
{
    const float Gap = 10;

    [Authored] UIEventBannerItem bannerTemplate;

    Copies<UIEventBannerItem>? banners;

    public void SetUp(List<Parameter> rows, UIEventDungeonItem item, UIEventMountItem mount)
    {
        (banners ??= new(bannerTemplate)).ReturnAll();
        foreach (var row in rows) banners.Take().Setup(row, item, mount);
    }

    /// <returns>The open banner is one of its own.</returns>
    public bool Layout(UIEventBannerItem? open, float share)
    {
        var all = banners!.InUse;
        var step = bannerTemplate.Owner.Rect.Height + Gap;
        var focus = open == null ? -1 : all.IndexOf(open);
        var (unfolded, lift) = focus < 0 ? (0, 0) : (open!.Unfold(share), focus * step * share);
        for (var i = 0; i < all.Count; i++)
            all[i].Owner.Rect.HangAt(Gap + i * step - lift + (i > focus ? unfolded : 0));
        Owner.Rect.SetHeight(float.Lerp(all.Count * step, step, focus < 0 ? 0 : share) + unfolded);
        return focus >= 0;
    }
}
