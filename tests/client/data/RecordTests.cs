/*
 * Checks rules that player records apply to their own data: equipment places, account validity,
 * ability skills, knock-down counts and copied outfits. Each test builds its records in memory and
 * shares no state with the others, so their order does not matter.
 */
namespace Vantrel.Tests;

public class RecordTests
{
    [Fact]
    public void AnItemIsWornInOnePlaceOnly()
    {
        var worn = new EquipId();
        worn.SetItemId(EquipPos.EquipPosWeapon, 500);
        // The assignment must take a real snapshot. The last checks expect 500 still in the weapon
        // place here, so EquipId may not share its places between copies.
        var before = worn;
        // Putting item 500 in a second place has to empty the first, which is why Weapon reads 0
        // afterwards.
        worn.SetItemId(EquipPos.EquipPosAccessory1, 500);

        Assert.Equal((0, 500), (worn.Weapon, worn.GetItemId(EquipPos.EquipPosAccessory1)));
        Assert.True(worn.TryGetEquipPos(out var pos, 500));
        Assert.Equal(EquipPos.EquipPosAccessory1, pos);
        Assert.Equal((500, 0), (before.Weapon, before.GetItemId(EquipPos.EquipPosAccessory1)));
        Assert.False(worn.TryGetEquipPos(out _, 7));
    }

    [Fact]
    public void AnUnfinishedAccountIsNotValid()
    {
        var user = new UserInfo { UserID = "12", LoginStatus = UserInfo.LoginStatusTypes.CreateNew };
        // The check also changes the record: a failed one blanks the UserID, so the id is set
        // again below.
        Assert.False(user.IsValid());
        Assert.Equal("", user.UserID);

        user.UserID = "12";
        user.LoginStatus = UserInfo.LoginStatusTypes.LoginOK;
        Assert.True(user.IsValid());
    }

    [Fact]
    public void AbilitiesRaiseASkillOrTakeItsPlace()
    {
        var dress = new UnitDressInfo { abilitySkillInfo = [new() { skillID = 8, baseSkillID = 3, level = 2 }] };

        Assert.Equal(2, dress.GetAbilitySkillLevelEx(false, 3, out var found));
        Assert.Equal(8, found);
        // With true the ability entry is not matched, so the asked id 3 comes back with level 0.
        Assert.Equal(0, dress.GetAbilitySkillLevelEx(true, 3, out found));
        Assert.Equal(3, found);
    }

    [Fact]
    public void KnockDownsAreCountedByPlace()
    {
        var book = new UserMonsterDictInfo { KnockDownInfo = "5,,9" };

        // The empty middle entry, the place past the end and the negative place count as 0 instead
        // of throwing.
        Assert.Equal([5, 0, 9, 0, 0], new[] { 0, 1, 2, 3, -1 }.Select(book.GetKnockDownCount));
    }

    [Fact]
    public void OutfitsAreCopiedForTheUnitsThatWearThem()
    {
        var own = new PublicUserUnit();
        own.CopyUnitInfoList(new()
        {
            [0] = new() { UnitDressID = 1 }, [1] = new() { UnitDressID = 2, IsNpc = true },
            [2] = new() { UnitDressID = 9 },
        });
        // The units must be copied first, because they decide which outfits are kept. Outfit 3 is
        // worn by nobody and goes; outfit 2, worn by an NPC, keeps its equipment but not its
        // outfit data.
        own.CopyUnitDressInfo(new() { [1] = default, [2] = default, [3] = default }, copyAll: false);
        own.CopyUnitEquipInfo(new() { [1] = default, [2] = default, [3] = default }, copyAll: false);

        Assert.Equal([1], own.UnitDressInfoList.Keys);
        Assert.Equal([1, 2], own.UnitDressEquipInfoList.Keys);
    }
}
