/*
 * Builds the whole list of options as a single item of the grid. Setup first creates a block for
 * each category, which creates its own rows and so knows its height, and stacks the blocks to get
 * the total. The grid item is then made at that size, and UIOptionListItem takes the finished
 * blocks in as children. The order is fixed by the heights: rows give the block's height, and
 * blocks give the item's.
 */
namespace Tessary.UI.Option;

/// <summary>The categories of the options. They differ in height, so all of them scroll as one tall item.</summary>
public sealed class UIOptionList : UIItemGrid
{
    const float IndicatorSpan = 10;

    [Authored] SceneObject indicatorTemplate;

    /// <param name="Name">Of its object.</param>
    /// <param name="Header">Number of a text.</param>
    public readonly record struct Category(string Name, int Header, SettingInfo[] Settings);

    public void Setup(Category[] categories)
    {
        var (indicators, totalHeight) = CreateIndicator(categories);
        // The item's size must be known before CreateItems, which is why the blocks are built
        // first, without a parent.
        itemSize = new(Owner.Rect.Width, totalHeight);
        CreateItems([new UIOptionListItem.InitializeContainer(itemSize, indicators)]);
        LayoutItems();
    }

    (UIOptionIndicator[] Indicators, float TotalHeight) CreateIndicator(Category[] categories)
    {
        var indicators = new UIOptionIndicator[categories.Length];
        var top = 0f;
        for (var i = 0; i < categories.Length; i++)
        {
            var block = indicators[i] = UIOptionIndicator.CreateInstance(indicatorTemplate);
            block.Setup(categories[i], i);
            block.Owner.Rect.AnchoredPosition = new(0, -top);
            // Heights of 300 and 200 put the blocks at 0 and -310. The running top ends at 520,
            // and taking off the last gap gives a total of 510.
            top += block.Owner.Rect.Height + IndicatorSpan;
        }
        return (indicators, top - IndicatorSpan);
    }
}

public sealed class UIOptionListItem : UIItemRenderer
{
    public sealed record InitializeContainer(Vector2 contentSize, UIOptionIndicator[] indicators);

    /// <summary>
    /// Takes over blocks that are already laid out instead of filling in parts of its own. Data of
    /// another kind, or null, is ignored.
    /// </summary>
    public override void SetData(int index, object? data)
    {
        if (data is not InitializeContainer content) return;
        Owner.Rect.SizeDelta = content.contentSize;
        foreach (var block in content.indicators)
        {
            // Changing the parent can alter the anchored position, so the stacked place is noted
            // before and set again after.
            var place = block.Owner.Rect.AnchoredPosition;
            block.Transform.SetParent(Transform);
            block.Owner.Rect.AnchoredPosition = place;
        }
    }
}

/// <summary>One category: its heading, its rows, and a button that resets them.</summary>
public sealed class UIOptionIndicator : Component
{
    const int Vertical = 1;

    [Authored] ChangeSpriteImage icon;
    [Authored] Label headerText;
    [Authored] UIProxyButton resetBtn;
    [Authored("holds the rows")] UIRect itemRoot;
    [Authored("is drawn over the rows")] UIRect frameTf;
    [Authored] SceneObject singleToggleItemTemplate, multiToggleItemTemplate;
    [Authored] SceneObject toggleGroupItemTemplate, sliderItemTemplate;

    UIOptionItemBase[] itemInstances = [];

    public static UIOptionIndicator CreateInstance(SceneObject template) => template.Copy().Get<UIOptionIndicator>()!;

    public void Setup(UIOptionList.Category category, int iconIndex)
    {
        Owner.Name = category.Name;
        icon.SetImageSprite(iconIndex);
        headerText.Text = Wording.Of(category.Header);
        // Closed settings are dropped before rows are numbered, so the alternating backgrounds
        // have no breaks. They get no row, and the reset button doesn't reach them.
        CreateItems([.. category.Settings.Where(static setting => setting.IsOpen)]);
        // Adds the space above the rows and the frame's overhang below to the rows' height; both
        // offsets are negative when they point down. Rows of 240 with the root at -60 and the
        // frame at -20 give 320.
        Owner.Rect.SetSize(Vertical, itemRoot.Height - itemRoot.AnchoredPosition.Y - frameTf.OffsetMin.Y);
        resetBtn.SetClickCallback(ResetDefault);
        if (Get<UIMsgTextBinder>() is { } binder) binder.Reset();
    }

    public void ResetDefault()
    {
        foreach (var item in itemInstances) item.ResetDefault();
    }

    void CreateItems(SettingInfo[] settings)
    {
        itemInstances = [.. settings.Select(CreateItem)];
        var offsetY = 0f;
        // Each row starts where the one before it ended: heights of 50 and 80 put them at 0 and
        // -50, and make the root 130 high.
        foreach (var item in itemInstances) offsetY = AddLayoutItem(item, offsetY);
        itemRoot.SetSize(Vertical, offsetY);
    }

    UIOptionItemBase CreateItem(SettingInfo setting, int index)
    {
        // The first match wins, so the order matters: a sound setting gets a slider whatever else
        // it holds, and choices go before switches. A setting with none of these is a single
        // switch.
        var item = UIOptionItemBase.CreateInstance(setting switch
        {
            { Key: ConfigSoundType } => sliderItemTemplate,
            { Choices.Length: > 0 } => toggleGroupItemTemplate,
            { Switches.Length: > 0 } => multiToggleItemTemplate,
            _ => singleToggleItemTemplate,
        });
        item.Owner.Name = $"row{index}";
        item.Setup(setting, index);
        return item;
    }

    /// <returns>Where the next row begins.</returns>
    float AddLayoutItem(UIOptionItemBase item, float offsetY)
    {
        // The parent comes first, because the position set next is measured against the root that
        // holds the rows.
        item.Transform.SetParent(itemRoot);
        item.Owner.Rect.AnchoredPosition = new(0, -offsetY);
        return offsetY + item.Owner.Rect.Height;
    }
}
