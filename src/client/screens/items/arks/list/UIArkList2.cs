/*
 * Fills a sorted and filtered grid with the player's arks, led on request by an entry for taking
 * the ark off, and draws a band behind each row. Setup stores the options that later rendering
 * reads, so it has to come before FollowStore, which rebuilds the entries with the same options.
 * The take-off entry has a renderer of its own, kept apart from the pooled ones.
 */
namespace Tessary.UI;

/// <summary>The player's arks, a row on each shelf.</summary>
public class UIArkList2 : UISortedGrid<UIArkData>
{
    const string NormalSortFilterName = "UIArkList2", DeckEditSortFilterName = "UIArkList2Deck";
    const int NoArks = 30200002, TakeOff = 31000202;
    const int MostCounted = 999;

    [Authored("stands for taking the ark off")] UIArkIcon EmptyRenderer;
    [Authored("copied for each row")] Image band;

    readonly List<Image> bands = [];
    UIArkSelectPage.SelectParam selectParam;
    bool isUseEmpty, isDefaultShowSoul;

    protected override SortFactors<UIArkData> Factors => UIArkSortDialog.Factors;

    protected override FilterGroups<UIArkData> Groups => UIArkFilterDialog.Groups;

    /// <summary>
    /// The take-off entry is in the data but isn't an ark, so the amount shown to the player leaves
    /// it out.
    /// </summary>
    protected override int NumUncounted => isUseEmpty ? 1 : 0;

    UIArkData[] Arks => isUseEmpty ? [ArkDataHolder.Empty, .. ArkDataHolder.All] : ArkDataHolder.All;

    public void Setup(UIArkSelectPage.SelectParam param, bool isUseEmpty, bool isDefaultShowSoul, bool isDeckEdit)
    {
        selectParam = param;
        this.isUseEmpty = isUseEmpty;
        this.isDefaultShowSoul = isDefaultShowSoul;
        DetachRenderer(EmptyRenderer);
        EmptyRenderer.Show(false);
        ListEmptyPlateMessageID = NoArks;
        InitSortFilterDialogParameter(isDeckEdit ? DeckEditSortFilterName : NormalSortFilterName);
        ShowItems([.. Arks]);
        sortFilterPane!.SetControllable(true, true);
        ShowAmount();
    }

    /// <summary>The player has other arks, or the same ones in another state.</summary>
    public void FollowStore()
    {
        ReplaceItems([.. Arks]);
        ShowAmount();
    }

    public UIItemRenderer? GetTutorialFocusTarget() => GetRendererByOrder(0);

    protected override UIArkData? EntryOf(object? data) => data is UIArkData { empty: false } ark ? ark : null;

    protected override UIItemRenderer ProvideRenderer(object? data) =>
        data is UIArkData { empty: false } ? base.ProvideRenderer(data) : EmptyRenderer;

    protected override void PoolRenderer(UIItemRenderer renderer)
    {
        // The single EmptyRenderer must stay out of the pool, or it could be handed out for an
        // ordinary ark.
        if (renderer != EmptyRenderer) base.PoolRenderer(renderer);
    }

    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        base.SetupRenderer(renderer, itemIndex, data);
        var icon = (UIArkIcon)renderer;
        var ark = (UIArkData)data!;
        icon.TouchEvent = TouchEvent;
        icon.hilited = ark.selected && !ark.empty;
        icon.Create(ark, isDefaultShowSoul, selectParam.limitedEventId);
        // Comes after Create, which writes the general no-ark text to the same label.
        if (ark.empty && selectParam.forDeckSet) icon.SetEmptyText(TakeOff);
        icon.InUsed(selectParam.forDeckSet && !ark.empty && IsInDeck(ark));
        // Needs Create first, since it reads the record and the soul setting stored there.
        icon.ShowInfo(true, sortParam.Index);
    }

    bool IsInDeck(UIArkData ark) => Enumerable.Range(0, UIDeckData.GetMaxUnitNum())
        .Any(slot => ark.CheckOtherEquipped(selectParam.selectDeckType, selectParam.selectDeckNo, slot));

    void ShowAmount()
    {
        // Rounds up to whole rows: 13 entries in 5 columns give 17 / 5 = 3.
        PlaceBands((NumDatas + MaxColumns - 1) / MaxColumns);
        amountValueText!.Text = $"{Math.Min(NumDatas - NumUncounted, MostCounted)}";
    }

    /// <summary>The shelves fill the view, however few arks stand on them.</summary>
    void PlaceBands(int rows)
    {
        var pitch = itemSize.Y + gap.Y;
        // A view 500 high with a pitch of 120 gets at least 4 bands, the fraction being cut.
        rows = Math.Max(rows, (int)(Owner.Rect.Height / pitch));
        while (bands.Count < rows) bands.Add(SceneObject.Copy(band, ScrollRect.Content));
        // Goes over all bands, so those left from a longer list are switched off and kept for
        // reuse. As first siblings they lie behind the icons.
        for (var row = 0; row < bands.Count; row++)
        {
            bands[row].Owner.Active = row < rows;
            bands[row].Transform.SetAsFirstSibling();
            bands[row].Owner.Rect.AnchoredPosition = new Vector2(0, -topMargin - row * pitch);
        }
    }
}
