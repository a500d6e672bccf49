/*
 * Asks UIPageManager for icons by collection and number, or by item type and id, and checks which
 * sprites come back and in which order. Answers arrive in callbacks some frames later, so each
 * test asks, steps the game and then compares the entries that Note has written into got. Setting
 * App.IsOffline makes loads fail, and the item test first fills master tables from which the icon
 * numbers are found.
 */
namespace Vantrel.Tests;

public class IconTests : SharedUITest
{
    readonly List<string> got = [];

    static UIPageManager Pages => UIPageManager.Instance;

    /// <summary>
    /// A number without a picture is answered with a null sprite, which is noted as "none" so that
    /// it still takes its place in the order.
    /// </summary>
    void Note(int id, Vantrel.Rendering.Sprite? sprite) => got.Add($"{id} {(sprite != null ? sprite.Name : "none")}");

    void Ask(int number, IconCollectionType kind = IconCollectionType.etc) =>
        Pages.LoadIcon(kind, number, 0, (id, sprite, _, _) => Note(id, sprite));

    [Fact]
    public void IconsComeInTheOrderTheyWereAskedFor()
    {
        Ask(2);
        Ask(999);
        Pages.LoadIcon(IconCollectionType.etc, 1, 0, (_, _, _, _) =>
        {
            // Whoever asks again while icons are handed out gets them, too.
            Ask(5);
            throw new InvalidOperationException("a screen's fault");
        });
        Ask(2);
        Play.Step(10);
        // The callback for 1 throws before noting anything, so it leaves no entry. The 5 it asks
        // for joins the queue behind the second 2, which had already been asked for when the
        // callbacks ran.
        Assert.Equal(
            ["2 ot_item_icon_etc_000002", "999 none", "2 ot_item_icon_etc_000002", "5 ot_item_icon_etc_000005"], got);
        Assert.Contains("a screen's fault", Assert.Single(Errors));
        Errors.Clear();
    }

    [Fact]
    public void RequestsOutlastALoadThatFails()
    {
        App.IsOffline = true;
        // This request fails to load but stays queued without an answer. The next request, made
        // online, brings both, the older one first.
        Ask(1);
        Play.Step(10);
        Assert.Empty(got);
        App.IsOffline = false;
        Ask(2);
        Play.Step(10);
        Assert.Equal(["1 ot_item_icon_etc_000001", "2 ot_item_icon_etc_000002"], got);

        // The loader waits a while for more, and unloaded icons come again.
        Play.Step(120);
        Pages.UnloadIcon(IconCollectionType.etc);
        Ask(3);
        Play.Step(400);
        Ask(4);
        Play.Step(10);
        // The first two entries belong to the first half of the test, so the comparison starts
        // behind them.
        Assert.Equal(["3 ot_item_icon_etc_000003", "4 ot_item_icon_etc_000004"], got[2..]);
    }

    [Fact]
    public void ItemsKnowTheirPictures()
    {
        new MasterTables()
            .Add(_ => new ItemEquipMst { ITEM_EQUIP_ID = 1, EQUIP_TYPE = 13, SERIAL_NUM = 1301 },
                _ => new ItemEquipMst { ITEM_EQUIP_ID = 2, EQUIP_TYPE = 21, SERIAL_NUM = 2101 },
                _ => new ItemEquipMst { ITEM_EQUIP_ID = 3, EQUIP_TYPE = 30, SERIAL_NUM = 3001 })
            .Add(_ => new ItemMaterialMst { ITEM_MATERIAL_ID = 7, SERIAL_NUM = 201 })
            .Load();
        (CmnItemType Type, int Id, string Icon)[] expected =
        [
            (CmnItemType.CmnItemTypeItemEquip, 1, "ot_item_icon_wep_001301"),
            (CmnItemType.CmnItemTypeItemEquip, 2, "ot_item_icon_arm_002101"),
            (CmnItemType.CmnItemTypeItemEquip, 3, "ot_item_icon_acc_003001"),
            (CmnItemType.CmnItemTypeItemMaterial, 7, "ot_item_icon_mat_000201"),
            (CmnItemType.CmnItemTypeDia, 0, "ot_item_icon_etc_000001"),
            (CmnItemType.CmnItemTypeFriendPoint, 0, "ot_item_icon_imp_700910"),
        ];
        foreach (var (type, id, icon) in expected)
        {
            got.Clear();
            // Notes the item id from the table above and not the id handed to the callback, which
            // is ignored here.
            Pages.LoadIcon(type, id, (_, sprite, _, _) => Note(id, sprite));
            Play.Step(5);
            Assert.Equal([$"{id} {icon}"], got);
        }
        got.Clear();
        // A soul's colour stands beside its id.
        Pages.LoadIcon(new ItemParam { type = CmnItemType.CmnItemTypeSoul, itemID = 1, extType = 2 },
            (_, sprite, _, _) => Note(0, sprite));
        Play.Step(5);
        Assert.Equal(["0 ot_item_icon_etc_000004"], got);
    }
}
