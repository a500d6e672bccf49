/*
 * Builds the crystal page as a scrolling list with one tall item, which stacks four inner lists.
 * SetCallback has to come before Setup, which gathers the packs in MakeLayoutItem and has
 * UIDiamondItem fill its sections. Each UIDiamondList works out its own height, and from their sum
 * follow the size of the item and of the parent that holds it. The inner lists don't scroll; drags
 * go through to the outer one.
 */
using Tessary.UI.Shop;

namespace Tessary.UI.Diamond;

/// <summary>
/// The crystal page's list. Its only item stacks packs on offer, plain packs, sold-out ones and notices.
/// </summary>
public sealed class UIDiamondGrid : UIItemGrid
{
    public enum DiamondType { Banner = 0, Regular = 1, Rule = 2 }

    public enum DiamondRuleType { None = 0, SCTL = 1, FSL = 2 }

    /// <param name="ID">For a notice, its <see cref="DiamondRuleType"/>.</param>
    /// <param name="Amount">The price, in money.</param>
    /// <param name="SerialNum">Chooses the icon, from 1.</param>
    public sealed record DiamondData(DiamondType DiamondType, int ID, string Name = "", string ProductID = "",
        int Amount = 0, int Pay = 0, int Free = 0, int SerialNum = 0);

    public sealed record LayoutItem(DiamondData[] diaBannerList, DiamondData[] diaNomalList, DiamondData[] diaRuleList,
        UIShopCampaignSpData[] topCampaignList, UIShopCampaignSpData[] bottomCampaignList);

    /// <summary>Where the taps go.</summary>
    public sealed record Callbacks(
        Action<DiamondData> PurchaseCallback, Action<UIShopCampaignSpData> SpCallback, Action SCTLCallback,
        Action FSLCallback);

    /// <summary>
    /// Read whenever a renderer is set up, so a later SetCallback reaches the rows only when they
    /// are set up again.
    /// </summary>
    Callbacks callbacks;

    public void SetCallback(Action<DiamondData> purchaseCallback, Action<UIShopCampaignSpData> spCallback,
        Action SCTLCallback, Action FSLCallback) =>
            callbacks = new(purchaseCallback, spCallback, SCTLCallback, FSLCallback);

    public void Setup()
    {
        Init();
        // Everything goes into one data object, which is why ShowBanner needs to look only at
        // renderer 0.
        CreateItems([MakeLayoutItem()]);
        LayoutItems();
        // Comes last, because the content gets its size in the steps before.
        ScrollRect.ResetPosition();
    }

    public void ShowBanner(bool isShow)
    {
        if (GetRendererByOrder(0) is UIDiamondItem item) item.ShowBanner(isShow);
    }

    public static LayoutItem MakeLayoutItem()
    {
        var table = MasterUtil.GetDiamondMstAccessor();
        // Splits the campaign packs by whether they are sold out: packs[false] go to the top
        // section, packs[true] below the plain packs. A slot without packs adds nothing, and a key
        // that the lookup lacks gives an empty sequence, so neither needs a check.
        var packs = ShopExchangeDataHolder.GetCampignSpDataArray().SelectMany(static slot => slot.spDatas ?? [])
            .ToLookup(static pack => pack.IsSoldOut);
        return new([.. Rows(PurchaseEventType.EventTypeEvent, DiamondType.Banner)],
            [.. Rows(PurchaseEventType.EventTypeNomal, DiamondType.Regular).OrderBy(static pack => pack.Amount)],
            [new(DiamondType.Rule, (int)DiamondRuleType.SCTL), new(DiamondType.Rule, (int)DiamondRuleType.FSL)],
            [.. packs[false]], [.. packs[true]]);

        // Takes only the rows for the platform the game runs on. The kind picks them by
        // EVENT_TYPE, and the type is merely stamped on the result. Missing names and product ids
        // become empty strings.
        IEnumerable<DiamondData> Rows(PurchaseEventType kind, DiamondType type) => table
            .Where(row => row.PLATFORM == PlatformUtil.DiamondMstPlatformType && row.EVENT_TYPE == (int)kind)
            .Select(row => new DiamondData(type, row.DIAMOND_ID, row.NAMEValue(table) ?? "",
                row.PRODUCT_IDValue(table) ?? "", row.AMOUNT, row.PAY, row.FREE, row.SERIAL_NUM));
    }

    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        renderer.Activate(true);
        ((UIDiamondItem)renderer).Setup((LayoutItem)data!, callbacks);
    }
}

/// <summary>
/// Compared as numbers with EVENT_TYPE in the master data, so the values must stay as they are
/// there.
/// </summary>
public enum PurchaseEventType { EventTypeNomal = 0, EventTypeEvent = 1 }

public sealed class UIDiamondItem : UIItemRenderer
{
    [Authored] UIDiamondList topCampaignList, regularList, bottomCampaignList, ruleList;

    public Vector2 ContentSize { get; private set; }

    public void Setup(UIDiamondGrid.LayoutItem lists, UIDiamondGrid.Callbacks callbacks)
    {
        UserData = lists;
        // Grows with each section and is also the next one's offset. With heights of 0, 400, 200
        // and 100, the sections start at 0, 0, −400 and −600, and the total is 700. The order of
        // the Stack calls is thus the order on the page.
        var height = 0f;
        Stack(topCampaignList, lists.topCampaignList);
        Stack(regularList, lists.diaNomalList);
        Stack(bottomCampaignList, lists.bottomCampaignList);
        Stack(ruleList, lists.diaRuleList);
        Owner.Rect.AnchorMin = Owner.Rect.AnchorMax = Owner.Rect.Pivot;
        Owner.Rect.AnchoredPosition = Vector2.Zero;
        Owner.Rect.SizeDelta = ContentSize = new Vector2(Width, height);
        // The margin is added to the parent only, not to ContentSize: 700 with a margin of 40
        // makes the parent 740 high.
        Owner.Parent!.Rect.SetSize(1, height + Owner.GetAbove<UIDiamondGrid>()!.bottomMargin);

        void Stack(UIDiamondList section, IEnumerable<object> entries)
        {
            section.Owner.Rect.AnchoredPosition = new Vector2(0, -height);
            // A section knows its height only after SetUp, so it must be filled before the height
            // is added.
            section.SetUp([.. entries], callbacks);
            height += section.Height;
        }
    }

    public void ShowBanner(bool isShow)
    {
        // Inactive packs are included, so that hidden ones follow the switch, too. Those without
        // UserData have not been given an entry and are passed over.
        foreach (var pack in Owner.GetAllBelow<UIShopProductItem>(includeInactive: true))
            if (pack.UserData is not null) pack.ShowBanner(isShow);
    }
}

/// <summary>A section: as high as its entries, and moved only by the list around it.</summary>
public sealed class UIDiamondList : UIItemGrid
{
    UIDiamondGrid.Callbacks callbacks;

    public void SetUp(object[] entries, UIDiamondGrid.Callbacks callbacks)
    {
        // Has to be set before CreateItems, because SetupRenderer takes the taps' targets from it.
        this.callbacks = callbacks;
        Init();
        ScrollRect.EnableDrag(false);
        ScrollRect.EnableThroughDragParent(true);
        CreateItems(entries);
        LayoutItems();
        // An empty section counts as 0 whatever height its content has, so the next one closes up
        // without a gap.
        Height = entries is [] ? 0 : ScrollRect.Content!.Height;
        // Switched off, it leaves the wheel to the list around it, too.
        ScrollRect.Enabled = false;
    }

    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        renderer.Activate(true);
        // The renderer's own type decides how it is filled. Campaign packs accept any data, the
        // others only a DiamondData; a pair that fits no case is activated but left unfilled.
        switch (renderer, data)
        {
            case (UIShopProductItem pack, _):
                pack.SetCallback(callbacks.SpCallback);
                pack.SetData(itemIndex, data);
                break;
            case (UIDiamondRegularItem regular, UIDiamondGrid.DiamondData entry):
                regular.Setup(entry, callbacks.PurchaseCallback);
                break;
            case (UIDiamondBannerItem banner, UIDiamondGrid.DiamondData entry):
                banner.Setup(entry, callbacks.PurchaseCallback, null);
                break;
            case (UIDiamondRuleItem rule, UIDiamondGrid.DiamondData entry):
                rule.Setup(entry, callbacks.SCTLCallback, callbacks.FSLCallback);
                break;
        }
    }
}
