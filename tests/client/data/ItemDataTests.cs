/*
 * Checks the item objects that ItemDataHolder builds from the player's possessions and the item
 * tables. The constructor gives the player three pieces of equipment, one material, two important
 * items and a beast. Objects are shared: a lookup and the lists return the same instance, and
 * Store.OnEdited updates it after the Store's entries are replaced. The tests read items by id, by
 * category and by filter, then count new ones and find who wears them.
 */
namespace Vantrel.Tests;

public class ItemDataTests : RulesTest
{
    const CmnItemType Equipment = CmnItemType.CmnItemTypeItemEquip, Material = CmnItemType.CmnItemTypeItemMaterial;

    public ItemDataTests()
    {
        // The types decide the category: 10 is listed as a weapon, 21 as armor and 30 as an
        // accessory.
        Tables.Add(
            sheet => new ItemEquipMst { ITEM_EQUIP_ID = 1, EQUIP_TYPE = 10, NAME = sheet.Text("Sword") },
            _ => new ItemEquipMst { ITEM_EQUIP_ID = 2, EQUIP_TYPE = 21 },
            _ => new ItemEquipMst { ITEM_EQUIP_ID = 3, EQUIP_TYPE = 30 });
        Tables.Add(_ => new ItemMaterialMst { ITEM_MATERIAL_ID = 7, MATERIAL_TYPE = 4, MAX_POSSESSION = 99 });
        Tables.Add(
            sheet => new ItemImportantMst { ITEM_IMPORTANT_ID = 5, PARAM = sheet.Text("12") },
            sheet => new ItemImportantMst { ITEM_IMPORTANT_ID = 6, PARAM = sheet.Text("x"), LIST_INVISIBLE = 1 });
        Tables.Load();

        var items = Store.UserItem;
        // Possession is one less than the id, so item 1 is on record with none left. It is still
        // in EquipItems but falls out when possessingOnly is asked for.
        foreach (var id in (int[])[1, 2, 3])
            items.ItemEquipInfoList[id] = new() { ItemEquipID = id, Possession = id - 1, NewRecord = 1 };
        items.ItemMaterialInfoList[7] = new() { ItemMaterialID = 7, Possession = 20 };
        items.ItemImportantInfoList[5] = new() { ItemImportantID = 5, Possession = 1, NewRecord = 1 };
        items.ItemImportantInfoList[6] = new() { ItemImportantID = 6, Possession = 1, NewRecord = 1 };
        items.BeastInfoList[9] = new() { BeastID = 9 };
    }

    [Fact]
    public void WhatThePlayerOwnsIsListedOnce()
    {
        Assert.Equal([1, 2, 3], ItemDataHolder.EquipItems.Select(static item => item.id));
        Assert.Same(ItemDataHolder.EquipItems[0], ItemDataHolder.GetData(1, Equipment));
        Assert.Null(ItemDataHolder.GetData(0, Material));

        var held = ItemDataHolder.GetData(7, Material)!;
        var lacking = ItemDataHolder.GetData(8, Material)!;
        // The new entries leave out ItemMaterialID, so the key alone has to tell which item they
        // belong to. Item 8 was looked up before the player had it, and that same object must now
        // join the list.
        Store.UserItem.ItemMaterialInfoList[7] = new() { Possession = 30 };
        Store.UserItem.ItemMaterialInfoList[8] = new() { Possession = 1 };
        Store.OnEdited();
        Assert.Equal([held, lacking], ItemDataHolder.MaterialItems);
        Assert.Equal((30, 1), (held.possession, lacking.possession));
    }

    [Fact]
    public void ListsTakeWhatWasAskedFor()
    {
        int[] List(ItemCategory category, ItemDataHolder.GetParam choice)
        {
            var list = new List<UIItemData>();
            ItemDataHolder.GetDataArrayByCategory(list, category, choice);
            return [.. list.Select(item => item.id)];
        }

        // The empty choice is an item with id 0 at the front of the list.
        Assert.Equal([0, 1], List(ItemCategory.Weapon, new() { insertEmpty = true }));
        Assert.Equal([], List(ItemCategory.Weapon, new() { possessingOnly = true }));
        Assert.Equal([5], List(ItemCategory.Important, new() { excludeListInvisible = true }));
        // Filter 20 also takes type 21, so it is not compared for equality; with Excluded the same
        // match removes the item.
        Assert.Equal([2], List(ItemCategory.Armor, new() { subTypeFilter = [20] }));
        Assert.Equal([], List(ItemCategory.Armor, new()
        {
            subTypeFilter = [20], filterBehaviour = ItemDataHolder.FilterBehaviour.Excluded,
        }));
    }

    [Fact]
    public void HiddenItemsAreNeverNew()
    {
        // Three pieces of equipment and important item 5 make 4. Item 6 has a NewRecord as well,
        // but it is hidden from lists and would leave a mark the player could never clear.
        Assert.Equal((4, 1, 1),
            (ItemDataHolder.GetNewItemNum(ItemCategory.None), ItemDataHolder.GetNewItemNum(ItemCategory.Accessory),
                ItemDataHolder.GetNewItemNum(ItemCategory.Important)));
        ItemDataHolder.GetData(3, Equipment)!.ClearNewData();
        Assert.Equal(0, ItemDataHolder.GetNewItemNum(ItemCategory.Accessory));
        // Clearing the mark is not final: a replaced entry with a higher NewRecord makes the item
        // new again.
        Store.UserItem.ItemEquipInfoList[3] = new() { ItemEquipID = 3, Possession = 3, NewRecord = 2 };
        Store.OnEdited();
        Assert.Equal(1, ItemDataHolder.GetNewItemNum(ItemCategory.Accessory));
    }

    [Fact]
    public void EquipmentKnowsWhoWearsIt()
    {
        Tables.Add(_ => new UnitMst { UNIT_ID = 5 });
        Tables.Add(
            _ => new UnitDressMst { UNIT_DRESS_ID = 501, UNIT_ID = 5 },
            _ => new UnitDressMst { UNIT_DRESS_ID = 502, UNIT_ID = 5 }).Load();
        var own = Store.UserUnit.PublicInfo;
        own.UnitInfoList[5] = new() { UnitID = 5, UnitDressID = 501 };
        foreach (var dress in (int[])[501, 502])
        {
            own.UnitDressInfoList[dress] = new() { UnitDressID = dress, Lv = 1 };
            // Pairs of equipment slot and item id, where 0 is an empty slot. Both outfits wear
            // weapon 1 and accessory 3.
            own.UnitDressEquipInfoList[dress] = new() { UnitDressID = dress, EquipInfo = "1:1-2:0-3:3-4:0" };
        }

        Store.OnEdited();
        var accessory = ItemDataHolder.GetData(3, Equipment)!;
        Assert.Equal([new(5, 501), new(5, 502)], accessory.accessoryOwners!);
        // The single owner fields hold the last outfit found, 502, although the unit is wearing
        // 501. Armor 2 is worn by nobody and reports 0.
        Assert.Equal((5, 502, 0),
            (accessory.ownerUnit, accessory.ownerDressId, ItemDataHolder.GetData(2, Equipment)!.ownerUnit));
    }
}
