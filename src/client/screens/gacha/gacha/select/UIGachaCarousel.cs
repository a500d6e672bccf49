/*
 * Builds one card for each draw, lays the cards out and decides which of them can be used. Init
 * must come first, since Clear, which Setup calls, needs basePage; then LoadStart creates the
 * cards and LoadStartAdvertises fills in their adverts. Each of these loads is a coroutine on msm,
 * which OnUpdate drives along with the glide. gachaBodies and gachaDatas run in parallel by index
 * once the cards exist, and carouselResult holds the current layout, from which CurrentIndex is
 * taken.
 */
using Ovrane.Localization;
using Tessary.UI.Shop;

namespace Tessary.UI.Gacha;

/// <summary>A card for each draw, side by side on a ring. Only the one at rest in the middle can be used.</summary>
public sealed partial class UIGachaCarousel : UIBase
{
    const string LocalizeResolverAdvertiseNameFormat = "GachaAdvertise{0}Local";
    const float Stride = 540, DotGap = 2;

    public delegate void LoadComplete(UIGachaCarousel carousel);

    [AuthoredRecord]
    public struct IndexIndicator
    {
        public UIRect Anchor, OffStarOrg, OnStarOrg;
    }

    [Authored] UIRect AnchorNode;
    [Authored] UIGachaDragDetector dragDetector;
    [Authored("copied for each draw")] SceneObject GachaBodySkeleton;
    [Authored] IndexIndicator IndexIndicatorInfo;

    readonly MiniStateMachines msm = new();
    /// <summary>
    /// Kept through Clear and reused. It only grows, and SetupIndexIndicator hides the dots beyond
    /// the number of draws.
    /// </summary>
    readonly List<UIRect> offStars = [];
    UIGachaSelectPage basePage;
    List<UIGachaData> gachaDatas = [];
    UIGachaBodyBase[] gachaBodies = [];
    CarouselResult carouselResult;
    int startIndex;

    public int ItemCount => gachaBodies.Length;

    public int CurrentIndex => carouselResult.PageH;

    public UIGachaSelectPage GetBasePage() => basePage;

    public UIGachaBodyBase[] GetGachaBodyArray() => gachaBodies;

    /// <summary>
    /// Null when there is no card at that index, as before the cards are created.
    /// </summary>
    public UIGachaBodyBase? GetGachaBody(int index) => gachaBodies.ElementAtOrDefault(index);

    public UIGachaBodyBase? GetCurrentGachaBody() => GetGachaBody(CurrentIndex);

    public void Init(UIGachaSelectPage basePage)
    {
        this.basePage = basePage;
        dragDetector.Init(OnScroll, OnSwipe);
    }

    public void Setup(List<UIGachaData> gachaDatas, int startIndex)
    {
        Clear();
        this.gachaDatas = gachaDatas;
        this.startIndex = startIndex;
    }

    public void LoadStart(LoadComplete loadComplete) => msm.Run(nameof(CreateBodies), CreateBodies(loadComplete));

    public void LoadStartAdvertises(LoadComplete loadAdvertiseComplete) =>
        msm.Run(nameof(LoadAdvertises), LoadAdvertises(loadAdvertiseComplete));

    public void Clear()
    {
        // Comes before the cards are destroyed, or a load or glide under way would go on to touch
        // them.
        msm.StopAllStateMachines();
        // A stopped glide never reaches the end of ComeToRest, where its busy bits are cleared.
        basePage.ClrBusy(Moving);
        foreach (var body in gachaBodies) Destroy(body.Owner);
        gachaBodies = [];
        gachaDatas = [];
        carouselResult = default;
        carouselPosition = 0;
        isGapDirty = false;
        IndexIndicatorInfo.Anchor.Owner.Active = false;
    }

    public void SetActiveDetector(bool enable) => dragDetector.SetActiveDetector(enable);

    public void RefleshButtons()
    {
        for (var i = 0; i < ItemCount; i++) gachaBodies[i].ApplyButtons(gachaDatas[i]);
    }

    protected override void OnUpdate()
    {
        // Glides advance first, so CheckGapTrim sees the state after this frame's step and doesn't
        // restart one that has just ended.
        msm.Update();
        CheckGapTrim();
    }

    IEnumerator CreateBodies(LoadComplete loadComplete)
    {
        // Needs at least one draw, because ApplyIndexIndicator looks up a dot by CurrentIndex; the
        // page doesn't call LoadStart for an empty list.
        gachaBodies = [.. gachaDatas.Select(_ => GachaBodySkeleton.Copy(AnchorNode).Get<UIGachaBodyBase>()!)];
        for (var i = 0; i < ItemCount; i++) gachaBodies[i].Init(this, gachaDatas[i]);
        // The dots must exist before ApplyGachaBody puts the lit star on one of them.
        SetupIndexIndicator();
        // With startIndex 2 the ring starts at −1080, which brings the third card to the middle.
        MoveTo(-Stride * startIndex);
        ApplyGachaBody();
        yield return null;
        loadComplete(this);
    }

    /// <summary>The card in sight comes first. A draw whose adverts are missing goes without.</summary>
    IEnumerator LoadAdvertises(LoadComplete loadAdvertiseComplete)
    {
        // False sorts before true, so the current card leads. The order is fixed here and doesn't
        // change if the player moves on during loading.
        foreach (var body in gachaBodies.OrderBy(body => body != GetCurrentGachaBody()).ToArray())
        {
            // A gachaId of 12 gives GachaAdvertise12Local.
            var name = string.Format(
                CultureInfo.InvariantCulture, LocalizeResolverAdvertiseNameFormat, body.GachaData.gachaId);
            var set = Flows.Await<SceneObject?>(give => LanguageManager.Instance.LoadTemplate(name, give));
            yield return set;
            var resolvers = set.Value != null ? set.Value.Get<LocalizeResolvers>() : null;
            body.SetAdvertises(resolvers != null ? resolvers.GetEnumeratorEntries2D() : []);
            // This card may have appeared before its adverts arrived, so it is told again now that
            // it has them.
            if (body == GetCurrentGachaBody()) body.OnAppearance();
        }
        loadAdvertiseComplete(this);
    }

    void SetupIndexIndicator()
    {
        var row = IndexIndicatorInfo.Anchor;
        while (offStars.Count < ItemCount) offStars.Add(IndexIndicatorInfo.OffStarOrg.Owner.Copy(row).Rect);
        // With five dots from an earlier visit and three draws now, the last two are switched off.
        for (var i = 0; i < offStars.Count; i++) offStars[i].Owner.Active = i < ItemCount;
        UILayoutUtil.LayoutHolizontal(UILayoutUtil.HolizontalAlign.MID_CENTER_L, [.. offStars], DotGap);
        row.Owner.Active = ItemCount > 1;
    }

    void ApplyGachaPosition(float position)
    {
        // Leaves carouselPosition untouched, which OnScroll relies on during a drag; MoveTo is the
        // one that sets both.
        carouselResult = new(position, Stride, ItemCount);
        for (var i = 0; i < ItemCount; i++)
        {
            gachaBodies[i].Owner.Rect.AnchoredPosition = new Vector2(carouselResult.PositionOf(i), 0);
            gachaBodies[i].SetFadeAlpha(carouselResult.InteriorRateOf(i));
        }
    }

    /// <summary>The card that has come to rest in the middle comes to life.</summary>
    void ApplyGachaBody()
    {
        SetSelectableBlock(false);
        foreach (var body in gachaBodies)
        {
            if (body == GetCurrentGachaBody()) body.OnAppearance();
            else body.OnDisappearance();
        }
        ApplyIndexIndicator();
    }

    void ApplyIndexIndicator()
    {
        var onStar = IndexIndicatorInfo.OnStarOrg;
        // There is a single lit star, which is hung under the dot of the current card. It moves
        // only when the ring comes to rest.
        onStar.SetParent(offStars[CurrentIndex]);
        onStar.AnchoredPosition = Vector2.Zero;
    }

    void SetSelectableBlock(bool enable)
    {
        // True blocks the whole ring. False frees the current card alone: with three cards and
        // CurrentIndex 1, only the second accepts input.
        for (var i = 0; i < ItemCount; i++) gachaBodies[i].SetActiveSelectableObjects(!enable && i == CurrentIndex);
    }
}
