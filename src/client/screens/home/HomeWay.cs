using Tessary.UI.Friend;
using Tessary.UI.Shop;
using Tessary.UI.Unit;
using static Tessary.UI.UIPageManager;

namespace Tessary.UI.Home;

/// <summary>An icon of the home or its menu that leads to a page, with the number of what waits there.</summary>
[AuthoredRecord]
public struct HomeWay
{
    public UIHomeIconMenu Icon;
    public Page Page;

    readonly int Title => Page switch
    {
        Page.Messages => HomeMsg.Presents,
        Page.News => HomeMsg.News,
        Page.Friend => HomeMsg.Friends,
        Page.Profile => HomeMsg.Profile,
        Page.Belongings => UIBelongingsSelectPage.Title,
        Page.UnitStoryUnitList => SkillMsg.Stories,
        Page.Shop => ShopMsg.Shop,
        Page.Help => HomeMsg.Help,
        Page.ExternalLink => HomeMsg.Links,
        _ => HomeMsg.Other,
    };

    readonly int Waiting => Page switch
    {
        Page.Messages => DataManager.Instance.OpeCycleHomeUpdate.NoReadMailCnt,
        Page.News => NewsDataHolder.GetNewCount(-1),
        Page.Friend =>
            UIFriendGiftList.GetReceiveCnt(null) + DataManager.Instance.FriendLeadUnitInfoResList.Count,
        Page.Shop => ShopExchangeDataHolder.GetNewCount(),
        Page.Belongings => ItemDataHolder.GetNewItemNum(ItemCategory.Important),
        Page.UnitStoryUnitList => UIUnitStorySelectUnitPage.GetStoryNum().New,
        _ => 0,
    };

    /// <summary>Again whenever the number may have changed.</summary>
    /// <param name="go">Is handed the way's opening, to call it when the time has come.</param>
    public readonly void Setup(Action<Action> go)
    {
        var page = Page;
        Icon.Setup(Wording.Of(Title), () => go(() => Open(page)), Waiting);
    }

    static void Open(Page page)
    {
        if (page == Page.Profile) DataManager.Instance.SetProfileDataFromMySelf(UIProfileData.UIProfileType.MySelf);
        if (page == Page.Friend) UIPageManager.Instance.ShowFriend();
        else UIPageManager.Instance.RequestShowPage(page);
    }
}
