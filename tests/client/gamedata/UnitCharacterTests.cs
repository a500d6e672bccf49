/*
 * Checks the lookups around an outfit's character: which character is shown, where its picture
 * stands, what a level-up opens, who appears on the home screen, and how ingredient lists are
 * read. Most of these unpack small texts from master rows or the Store, so the tests mix good
 * entries with broken ones and expect a fallback instead of an error.
 */
namespace Vantrel.Tests;

public class UnitCharacterTests : RulesTest
{
    [Fact]
    public void ArmourCanChooseAnOutfitsCharacter()
    {
        Tables.Add(sheet => new UnitDressMst { UNIT_DRESS_ID = 1, CHARACTER_INFO = sheet.Text("1:3001@2:3002") });
        Tables.Add(
            sheet => new ItemEquipMst { ITEM_EQUIP_ID = 1, EXT_PARAM = sheet.Text("1:2") },
            sheet => new ItemEquipMst { ITEM_EQUIP_ID = 2, EXT_PARAM = sheet.Text("2:2") },
            sheet => new ItemEquipMst { ITEM_EQUIP_ID = 3, EXT_PARAM = sheet.Text("1:x") }).Load();

        // An index past the last character falls back to the first, so index 2 gives 3001 again.
        Assert.Equal([3001, 3002, 3001], Enumerable.Range(0, 3).Select(index => UnitUtil.GetCharacterId(1, index)));
        // EXT_PARAM must read 1:n, where n counts from 1 and the result from 0, so 1:2 gives 1. No
        // armour, another leading number (2:2) and an unreadable n (1:x) give 0.
        Assert.Equal([0, 1, 0, 0],
            Enumerable.Range(0, 4).Select(armour => UnitUtil.GetCharacterIndex(new EquipId { Armor = armour })));
    }

    [Fact]
    public void PicturesStandWhereTheMasterSays()
    {
        Tables.Add(sheet => new CharacterMst { CHARACTER_ID = 1, UNIT_SS_GET_OFFSET = sheet.Text("12.5:-3") }).Load();

        Assert.Equal(new Vector3(12.5f, -3, 0), UnitUtil.GetUnitSSOffset(UnitUtil.CharSSType.Get, 1));
        // The row has no offset for this kind of picture, which means no shift.
        Assert.Equal(Vector3.Zero, UnitUtil.GetUnitSSOffset(UnitUtil.CharSSType.Home, 1));
    }

    [Fact]
    public void ALevelUpTellsWhatItOpens()
    {
        Tables.Add(
            sheet => new UiMsgMst { UI_MSG_ID = 30900900, PRIMARY = sheet.Text("{0}: slot {1}") },
            sheet => new UiMsgMst { UI_MSG_ID = 30900901, PRIMARY = sheet.Text("{0}: story {1}") },
            sheet => new UiMsgMst { UI_MSG_ID = 30900902, PRIMARY = sheet.Text("{0}: voice {1}") });
        Tables.Add(sheet => new UnitDressMst { UNIT_DRESS_ID = 1, NAME_SHORT = sheet.Text("Lia"),
            ACCE_OPEN_INFO = sheet.Text("20:40") });
        Tables.Add(
            sheet => new UnitDressExplainMst { UNIT_DRESS_ID = 1, DISPORDER = 1, EXPLAIN_OPEN_PARAM = 10,
                CAPTION = sheet.Text("A") },
            sheet => new UnitDressExplainMst { UNIT_DRESS_ID = 1, DISPORDER = 2, EXPLAIN_OPEN_PARAM = 15,
                CAPTION = sheet.Text("B") });
        Tables.Add(sheet => new UnitDressVoiceMst { UNIT_DRESS_ID = 1, VOICE_TAG = sheet.Text("win"), LV = 11,
            NAME = sheet.Text("C") }).Load();

        // Levels above the old one up to and including the new one count. From 10 to 20, story A
        // (10) was open already, while voice C (11), story B (15) and the slot at 20 are new.
        // Slots come first, then stories, then voices.
        Assert.Equal(["Lia: slot 1", "Lia: story B", "Lia: voice C"], UnitUtil.GetUnlockMessageByLevelUp(1, 10, 20)!);
        // Null, not an empty list, says that nothing opens: here no level was gained, and below
        // the next slot waits for level 40.
        Assert.Null(UnitUtil.GetUnlockMessageByLevelUp(1, 20, 20));
        Assert.Null(UnitUtil.GetUnlockMessageByLevelUp(1, 20, 30));
    }

    [Theory]
    [InlineData("1:101-2:102", 101)]
    [InlineData("1", 0)]
    [InlineData("", 0)]
    public void TheFirstDeckLeadsHome(string units, int unitId)
    {
        // Without a deck there is no home unit, and the id is 0.
        Assert.Equal(0, UnitUtil.GetHomeUnitId());
        Store.UserUnit.DeckInfoList.Add(new() { UnitInfo = units });
        // The first unit of the first deck is taken; a text without an id after the colon also
        // gives 0.
        Assert.Equal(unitId, UnitUtil.GetHomeUnitId());
    }

    [Fact]
    public void IngredientsNeedKindIdAndAmount()
    {
        // The list starts with a stale entry, which must be gone afterwards. The second ingredient
        // lacks its amount and is skipped.
        List<ItemParam> items = [default];
        UnitUtil.UnpackIngradients("40:1001:3-41:2002", items);

        Assert.Equal(
            (CmnItemType.CmnItemTypeItemEquip, 1001, 3), (Assert.Single(items).type, items[0].itemID, items[0].amount));
    }
}
