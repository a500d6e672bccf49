/*
 * Drives the home's buttons, badges and banners, and fades them against a dark veil as pages come
 * and go. Setup wires the quest button, Refresh updates footer badges and news, and Show starts
 * the fades and switches input. The update recounts returned patrols when the clock's value has
 * changed, and moves the banners while the buttons accept input.
 */
using Tessary.UI.Unit;

namespace Tessary.UI.Home;

/// <summary>The buttons over the square. They make way for pages, and the square gets dark behind those.</summary>
public sealed class UIHomeTop : Component
{
    const float FadeTime = 0.25f, VeilAlpha = 0.62f;

    [Authored] CanvasGroup group;
    [Authored("between the square and the pages")] Image veil;
    [Authored("off on adventure")] UIProxyButton questButton;
    [Authored("for patrols that are back")] SceneObject questNotice;
    [Authored] Label questNoticeValue;
    [Authored] HomeWay[] ways = [];
    [Authored] UINewsBannerScroll banners;

    /// <summary>
    /// The notice ids that the banners were last set up with, in order.
    /// </summary>
    int[] shownNews = [];
    long shownSecond;
    Tween? fade;

    /// <summary>
    /// False before the first Show and again once the buttons' fade is over.
    /// </summary>
    public bool IsBusy => fade is { IsOver: false };

    /// <param name="openMap">Leaves for the map.</param>
    public void Setup(Action openMap)
    {
        this.BindTexts();
        questButton.SetClickCallback(openMap);
    }

    /// <summary>Badges and banners.</summary>
    public void Refresh()
    {
        foreach (var way in ways) way.Setup(UnlessBusy);
        CommonUIManager.Instance.SetFooterButtonNotice(FooterButton.Gacha,
            GachaDataHolder.HasFreeDraw(ConnectHost.Current.GetNowJST()) ? 1 : 0, isSymbol: true);
        CommonUIManager.Instance.SetFooterButtonNotice(FooterButton.Unit,
            UIUnitDressConbinedGrid.ListLiberable().Count(static dress => dress.CanLiberate), isSymbol: true);
        CommonUIManager.Instance.SetFooterButtonNotice(FooterButton.Menu,
            ItemDataHolder.GetNewItemNum(ItemCategory.Important), isSymbol: true);
        var news = Array.ConvertAll(
            NewsDataHolder.GetBannerData(NewsLocation.HomeNewsPage), static item => item.Mst.NoticeId);
        // Order counts: 3, 5 after 5, 3 sets the banners up again, while the same ids in the same
        // order leave them running.
        if (news.SequenceEqual(shownNews)) return;
        shownNews = news;
        banners.Owner.Active = banners.Setup(true, null, null, null, NewsLocation.HomeNewsPage);
    }

    public void Show(bool show)
    {
        // Otherwise an unfinished fade would go on pulling the same group the other way.
        fade?.Kill();
        // Input switches at once, so buttons that are still fading out can't be pressed.
        group.Interactable = group.BlocksRaycasts = show;
        fade = group.FadeTo(show ? 1 : 0, FadeTime);
        veil.FadeTo(show ? 0 : VeilAlpha, FadeTime);
    }

    protected override void OnUpdate()
    {
        if (shownSecond != AppManager.Instance.TimeManager.GetNowTime()) ShowPatrols();
        if (group.Interactable && banners.IsActiveAndEnabled) banners.UpdateLogic();
    }

    protected override void OnDestroyed() => banners.DestroyLogic();

    void ShowPatrols()
    {
        shownSecond = AppManager.Instance.TimeManager.GetNowTime();
        var back = ConquerQuestDataHolder.GetDataList().Count(static patrol => patrol.IsOver);
        questNotice.Active = back > 0;
        questNoticeValue.ShowNumber(back);
    }

    /// <summary>
    /// A press during a page transition is dropped, not kept for later.
    /// </summary>
    static void UnlessBusy(Action open)
    {
        if (!UIPageManager.Instance.IsSomePageTransitionBusy()) open();
    }
}
