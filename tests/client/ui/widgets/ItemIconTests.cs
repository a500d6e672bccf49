/*
 * Sets up one item icon in several ways and reads back the marks, texts, colours and picture size
 * it shows. The constructor copies the weapon icon out of a sample into the High layer, and xUnit
 * builds the class anew for each case, so no case sees another's icon. The tests call the icon's
 * setters directly and look up its parts by name below its owner. Pictures come later than texts,
 * so the test that loads them counts callbacks and steps until they have come.
 */
namespace Vantrel.Tests;

public class ItemIconTests : SharedUITest
{
    readonly UIItemIcon icon;

    public ItemIconTests() => icon = SampleWorld.Open("samples").Get<SceneObject>("sample-item-icons")!
        .FindBelow("weapon")!.Copy(UI.GetLayer(LayerTypes.High)).Get<UIItemIcon>()!;

    /// <summary>
    /// Names of the active direct children, in child order, so the expected strings depend on the
    /// order of the marks in the sample. The three names left out are not counted as marks.
    /// </summary>
    string Marks => string.Join(' ', icon.Transform.Children
        .Where(static mark => mark.Owner.Active && mark.Name is not ("touch" or "frame" or "name"))
        .Select(static mark => mark.Name));

    string TextOf(string place) => icon.Owner.FindBelow(place)!.Get<Label>()!.Text;

    [Theory]
    [InlineData(ItemCategory.Weapon, 0, 1, "category equipped rarity")]
    [InlineData(ItemCategory.Armor, 5, 1, "category equipped param")]
    [InlineData(ItemCategory.Material, 0, 5, "category rarity count")]
    [InlineData(ItemCategory.Material, 4, 5, "category price count")]
    [InlineData(ItemCategory.Important, 0, 1, "selected category shortcut rarity")]
    [InlineData(ItemCategory.Important, 0, 2, "selected category shortcut rarity count")]
    [InlineData(ItemCategory.UnitSoul, 0, 3, "count")]
    [InlineData(ItemCategory.Summon, 0, 1, "levels")]
    public void EachKindHasItsMarks(ItemCategory category, int sort, int possession, string marks)
    {
        // Has the same id as the item below; the Summon case then expects two active children
        // under "levels".
        Store.UserItem.BeastInfoList[7] = new BeastInfo { BeastID = 7, Lv = 3 };
        // What another item leaves must not stay.
        icon.SetPrice(true, true, 10);
        // The sort parameter is set before Setup and decides which mark takes the place of
        // "rarity": for the material, 0 gives "rarity" and 4 gives "price", while 5 gives the
        // armor "param".
        icon.SetSortParamId(sort);
        icon.Setup(new UIItemIcon.Parameter
        {
            itemData = new()
            {
                id = 7, category = category, subType = 10, subCategory = 2, rarity = 4, possession = possession,
                equipParams = [0, 0, -3],
            },
            isEquipped = true, isSelected = true, isShortcut = true,
        });
        Assert.Equal(marks, Marks);
        // The value is the third entry of equipParams, shown with its sign.
        if (category == ItemCategory.Armor) Assert.Equal("-3", TextOf("param/value"));
        var levels = icon.Owner.FindBelow("levels")!.Transform.Children;
        if (category == ItemCategory.Summon) Assert.Equal(2, levels.Count(static mark => mark.Owner.Active));
        // An empty parameter has to clear every mark the item before it switched on.
        icon.Setup(new UIItemIcon.Parameter());
        Assert.Equal("", Marks);
    }

    /// <summary>
    /// The number is held between 0 and 999, so 1500 reads 999 and -1 reads 0. The warning colour
    /// starts at 999 itself, not above it.
    /// </summary>
    [Theory]
    [InlineData(1500, "×999", true)]
    [InlineData(999, "×999", true)]
    [InlineData(998, "×998", false)]
    [InlineData(-1, "×0", false)]
    public void FullBagsWarn(int count, string text, bool warns)
    {
        icon.SetPossesionNumText(count, true, true);
        var label = icon.Owner.FindBelow("count/value")!.Get<Label>()!;
        Assert.Equal((text, warns ? UIItemIcon.WarnColor : UIConst.NormalColor), (label.Text, label.Color));
    }

    [Fact]
    public void ItemsFromTheTablesShowTheirPicture()
    {
        new MasterTables().Add<ItemMaterialMst>(
            static sheet => new() { ITEM_MATERIAL_ID = 101, SERIAL_NUM = 101, NAME_SHORT = sheet.Text("切手") },
            static sheet => new() { ITEM_MATERIAL_ID = 102, SERIAL_NUM = 102, NAME_SHORT = sheet.Text("灯心") }).Load();
        var loaded = 0;
        icon.Setup(CmnItemType.CmnItemTypeItemMaterial, 101, 3, selectable: true, () => loaded++);
        StepUntil(() => loaded == 1);
        Assert.True(icon.selectable && icon.GetIconImage(out _, out _));
        icon.Setup(CmnItemType.CmnItemTypeItemMaterial, 102, 3, selectable: false, () => loaded++);
        // Name and count are there right after Setup, before the second picture has loaded.
        Assert.Equal((false, "灯心", "×3"), (icon.selectable, TextOf("name"), TextOf("count/value")));
        StepUntil(() => loaded == 2);
        // The same picture isn't asked for again, and an item that doesn't exist has none.
        icon.Setup(CmnItemType.CmnItemTypeItemMaterial, 102, 3, selectable: false, () => loaded++);
        // The tables hold 101 and 102, so 999 finds no row. The callback count stays at 2 and the
        // picture of 102 must be gone.
        icon.Setup(CmnItemType.CmnItemTypeItemMaterial, 999, 3, selectable: false, () => loaded++);
        Play.Step(5);
        Assert.Equal((2, false), (loaded, icon.GetIconImage(out _, out _)));
    }

    /// <summary>
    /// A picture that is too large shrinks with its proportions kept, 240 by 120 to 120 by 60,
    /// while one of 60 by 60 is not enlarged.
    /// </summary>
    [Theory]
    [InlineData(240, 120, 120, 60)]
    [InlineData(60, 60, 60, 60)]
    public void PicturesFitTheirSlot(int width, int height, int shownWidth, int shownHeight)
    {
        var image = icon.Owner.FindBelow("picture")!.Get<Image>()!;
        icon.SetIconImage(new Sprite(new Texture(256, 256), new Rect(0, 0, width, height)), Material.Plain, new(0.5f));
        Assert.Equal((shownWidth, shownHeight), (image.Owner.Rect.Width, image.Owner.Rect.Height));
    }
}
