/*
 * Builds the rows of an ark's or an outfit's episodes and keeps them stacked while one of them
 * grows. Both setup methods call Bind, read the master rows, let Judge decide the state of each
 * episode and pass them to Fill. A clicked row becomes moving, and OnUpdate then stacks the rows
 * and scrolls after it each frame until no row is busy. targetId remembers whose rows are built,
 * so that they are not built again without need.
 */
namespace Tessary.UI;

/// <summary>
/// The episodes of an ark or an outfit. Its rows grow, so all of them stay alive and it places them itself.
/// </summary>
public sealed class UICollectionEpisodeList : UIItemGrid
{
    const float ContentAdjustBlank = 50;
    /// <summary>Of the way to the row that moves, each frame.</summary>
    const float FollowShare = 0.25f;
    const int NeedsLevel = 32100203;

    UICollectionEpisodeItem.ClickOpenCallback? clickOpenCallback;
    UICollectionEpisodeItem? moving;
    int targetId;

    public UICollectionImageLoader? ImageLoader { get; private set; }

    public void SetupForArk(UIArkData arkData, int arkId, UICollectionEpisodeItem.ClickOpenCallback? clickOpenCallback,
        bool isForceUpdate)
    {
        if (!Bind(arkId, "ark", $"ot_ark_{arkId}_episodeCollection", clickOpenCallback, isForceUpdate)) return;
        var texts = MasterUtil.GetArkExplainMstAccessor();
        var partTexts = MasterUtil.GetArkExplainDetailMstAccessor();
        // Sorted before the grouping, since a lookup keeps the order of its source within each
        // group. An episode without parts gets an empty group, not an error.
        var parts = MasterUtil.GetArkExplainDetailMstList(arkId).OrderBy(static part => part.INDEX)
            .ToLookup(static part => part.DISPORDER,
                part => new UICollectionEpisodeItem.Explain(part.EXPLAIN_TYPE, part.PARAMValue(partTexts) ?? ""));
        Fill(MasterUtil.GetArkExplainMstList(arkId).Select(row => Judge(
            new(row.DISPORDER, row.CAPTIONValue(texts), row.EXPLAIN_OPEN_REWARDValue(texts), [.. parts[row.DISPORDER]]),
            row.SWITCH_ID, row.EXPLAIN_OPEN_TYPE, row.EXPLAIN_OPEN_PARAM, ExplainOpenType.ExplainOpenTypeArkLv,
            arkData.lv)));
    }

    public void SetupForUnitDress(UIUnitData unitData, int unitDressId,
        UICollectionEpisodeItem.ClickOpenCallback? clickOpenCallback, bool isForceUpdate)
    {
        if (!Bind(unitDressId, "character", $"ot_unit_{unitDressId}_episodeCollection", clickOpenCallback,
            isForceUpdate))
            return;
        var texts = MasterUtil.GetUnitDressExplainMstAccessor();
        var partTexts = MasterUtil.GetUnitDressExplainDetailMstAccessor();
        // The level that counts is the outfit's own.
        var level = unitData.dressInfo.Find(dress => dress.UnitDressID == unitDressId).Lv;
        var parts = MasterUtil.GetUnitDressExplainDetailMstList(unitDressId).OrderBy(static part => part.INDEX)
            .ToLookup(static part => part.DISPORDER,
                part => new UICollectionEpisodeItem.Explain(part.EXPLAIN_TYPE, part.PARAMValue(partTexts) ?? ""));
        Fill(MasterUtil.GetUnitDressExplainMstList(unitDressId).Select(row => Judge(
            new(row.DISPORDER, row.CAPTIONValue(texts), row.EXPLAIN_OPEN_REWARDValue(texts), [.. parts[row.DISPORDER]]),
            row.SWITCH_ID, row.EXPLAIN_OPEN_TYPE, row.EXPLAIN_OPEN_PARAM, ExplainOpenType.ExplainOpenTypeUnitLv,
            level)));
    }

    /// <summary>Closes every row.</summary>
    public void SetDefaultShapePosition()
    {
        foreach (var row in GetItemRenderersEnumerator()) ((UICollectionEpisodeItem)row).SetDefaultShapePosition();
        moving = null;
        Stack();
    }

    public void ClearLocalData()
    {
        ImageLoader?.Unload();
        ImageLoader = null;
        // Makes the next Bind build the rows anew, as their pictures are unloaded.
        targetId = 0;
    }

    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        // The release callback is looked up at the click, so rows that Bind kept use the one given
        // last.
        renderer.Activate(true);
        ((UICollectionEpisodeItem)renderer).Setup(this, (UICollectionEpisodeItem.Parameter)data!, OnClickAccordion,
            row => clickOpenCallback?.Invoke(row));
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        ImageLoader?.UpdateLogic();
        if (moving == null) return;
        // Comes first, since the scroll target needs the rows' new positions and the new content
        // height.
        var isBusy = Stack();
        var room = ScrollRect.Content!.Height - ScrollRect.Owner.Rect.Height;
        // 1 is the top and 0 the bottom. With 600 of room, a row at -300 gives 0.5, and one at
        // -900 gives -0.5, raised to 0. Without room the result means nothing, and the check below
        // keeps it from being used.
        var target = Math.Max(1 + moving.Owner.Rect.AnchoredPosition.Y / room, 0);
        if (room > 0)
            ScrollRect.VerticalPosition = float.Lerp(ScrollRect.VerticalPosition, target, isBusy ? FollowShare : 1);
        // Let go only after a last step with a share of 1, which lands exactly on the target.
        if (!isBusy) moving = null;
    }

    protected override void OnDestroyed()
    {
        ClearLocalData();
        base.OnDestroyed();
    }

    void OnClickAccordion(UICollectionEpisodeItem item) => moving = item;

    static UICollectionEpisodeItem.Parameter Judge(UICollectionEpisodeItem.Parameter episode, int switchId,
        int openType, int neededLevel, ExplainOpenType levelType, int level)
    {
        // Episodes that need nothing, or whose switch is on, are open. Otherwise a level of 9
        // against a needed 10 is locked, while 10 is not: that row waits to be released. Any other
        // kind of condition is locked without a text.
        if (openType == (int)ExplainOpenType.ExplainOpenTypeNone || DataManager.Instance.IsSwitch(switchId, false))
            return episode with { IsOpened = true };
        return openType == (int)levelType
            ? episode with { IsLocked = level < neededLevel, RequireUnlockStr = Wording.Of(NeedsLevel, neededLevel) }
            : episode with { IsLocked = true };
    }

    /// <returns>Whether the rows have to be built.</returns>
    bool Bind(int id, string archive, string pictures, UICollectionEpisodeItem.ClickOpenCallback? clickOpenCallback,
        bool isForceUpdate)
    {
        Init();
        // The callback and the scroll position are renewed even when the rows are kept.
        this.clickOpenCallback = clickOpenCallback;
        ScrollRect.ResetPosition();
        if (id == targetId && !isForceUpdate) return false;
        // Must come before the id is set, since it puts targetId back to 0. The new loader must be
        // there before Fill, because the rows ask it for pictures as they are set up.
        ClearLocalData();
        targetId = id;
        ImageLoader = new UICollectionImageLoader(archive, pictures);
        return true;
    }

    void Fill(IEnumerable<UICollectionEpisodeItem.Parameter> episodes)
    {
        CreateItems([.. episodes.OrderBy(static episode => episode.EpisodeId)]);
        LayoutItems();
        SetDefaultShapePosition();
    }

    /// <returns>Whether a row is still opening or closing.</returns>
    bool Stack()
    {
        // Two closed rows of 230 stand at 0 and -230, and the content becomes 460 + 50 = 510 high.
        var y = 0f;
        var isBusy = false;
        for (var i = 0; i < NumItems; i++)
        {
            if (GetRendererByOrder(i) is not UICollectionEpisodeItem row) continue;
            row.Owner.Rect.AnchoredPosition = new Vector2(0, -y);
            y += row.Height;
            isBusy |= row.IsAccordionBusy;
        }
        ScrollRect.Content!.SetSize(1, y + ContentAdjustBlank);
        return isBusy;
    }
}
