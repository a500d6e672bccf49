/*
 * Works out which kinds of equipment an outfit may wear and in which places, and takes off what it
 * may not. Of gathers passive ids from the outfit's skills and the worn items, and the constructor
 * turns them into Kinds and the second-weapon flag. Takes tests one item against these. Keep
 * repeats that test with newly built instances after each removal, since a removed item takes its
 * passives with it.
 */
using Ovrane.BinarySheet;
using Tessary.Master;
using ProcessMst = Tessary.Master.ProcessMst;

namespace Tessary.Rules;

/// <summary>What an outfit can wear: the kinds of its own, and what its passives allow and forbid.</summary>
public sealed class Equipping
{
    /// <summary>What a passive's process does.</summary>
    const int MayWear = 1000, SecondWeapon = 808;

    readonly int dressId, sex;
    readonly bool takesSecondWeapon;

    /// <param name="passives">All that the outfit has, also by what it wears.</param>
    public Equipping(UnitDressMst outfit, IAccessHelper texts, int sex, IEnumerable<int> passives,
        Accessor<PassiveSkillMst> passiveRows, Accessor<ProcessMst> processRows)
    {
        dressId = outfit.UNIT_DRESS_ID;
        this.sex = sex;
        Kinds = [.. (CommonUtil.SplitSwitchString(outfit.EQUIP_TYPE_INFOValue(texts)) ?? []).Cast<EquipType>(),
            EquipType.EquipTypeAccessory];
        // Order counts: when two passives name the same kind, the later one decides. Ids without a
        // row are skipped.
        foreach (var id in passives)
        {
            if (passiveRows.FindInt32(id, out var passive) < 0) continue;
            foreach (var process in (passive.PROCESS_INFOValue(passiveRows) ?? "").Split(UtilityConst.Atmark))
            {
                // The first number is the id of a process row, and that row's OPE_INFO decides
                // what the entry does. If it is MayWear, the numbers 7, 3, 1 add kind 3 and 7, 3,
                // 0 remove it.
                var numbers = new PackedText(process);
                if (processRows.FindInt32(numbers.Number(0), out var row) < 0) continue;
                var kind = (EquipType)numbers.Number(1);
                // This leaves Kinds alone, so a second weapon's kind must still be allowed in its
                // own right.
                if (row.OPE_INFO == SecondWeapon) takesSecondWeapon = true;
                else if (row.OPE_INFO != MayWear) continue;
                else if (numbers.Number(2) != 0) Kinds.Add(kind);
                else Kinds.Remove(kind);
            }
        }
    }

    public HashSet<EquipType> Kinds { get; }

    public static Equipping Of(UnitDressInfo outfit, EquipId worn)
    {
        var row = MasterUtil.GetUnitDressMst(outfit.UnitDressID);
        var items = MasterUtil.GetItemEquipMstAccessor();
        // The worn items' passives come last, so they override what the outfit's own skills say
        // about a kind.
        return new(row, MasterUtil.GetUnitDressMstAccessor(), MasterUtil.GetUnitMst(row.UNIT_ID).SEX,
            [
                .. OwnSkills.Of(outfit).Where(static skill => skill.isPassive).Select(static skill => skill.skillID),
                .. UnitUtil.GetUnitDressEquippedAutoSkillIDs(outfit),
                .. Places(worn).SelectMany(place => PassivesOf(MasterUtil.GetItemEquipMst(place.ItemId), items)),
            ], MasterUtil.GetPassiveSkillMstAccessor(), MasterUtil.GetProcessMstAccessor());
    }

    public static int[] PassivesOf(ItemEquipMst item, IAccessHelper texts) =>
        new PackedText(item.PASSIVE_SKILL_INFOValue(texts)).Numbers();

    /// <summary>What the outfit keeps on. One item may be there by leave of another.</summary>
    public static EquipId Keep(UnitDressInfo outfit, EquipId worn)
    {
        // Ends when the search gives the default tuple, whose ItemId is 0; Places leaves out empty
        // places, so no item looks like that.
        while (Places(worn).FirstOrDefault(place => !Of(outfit, worn).Takes(place.Pos,
            MasterUtil.GetItemEquipMst(place.ItemId))) is { ItemId: not 0 } lost)
            worn.RemoveItemId(lost.ItemId);
        return worn;
    }

    /// <summary>
    /// A SEX or UNIT_DRESS_ID of 0 on the item means no restriction. Besides its own place, a first
    /// accessory's kind also fits the second accessory place, and a weapon fits the armor place
    /// once a passive allows it.
    /// </summary>
    public bool Takes(EquipPos pos, ItemEquipMst item)
    {
        var kind = (EquipType)item.EQUIP_TYPE;
        return Kinds.Contains(kind)
            && (item.SEX == 0 || item.SEX == sex)
            && (item.UNIT_DRESS_ID == 0 || item.UNIT_DRESS_ID == dressId)
            && ItemUtil.GetEquipPosFromEquipType(kind, out var own)
            && (pos == own || (pos, own) is (EquipPos.EquipPosAccessory2, EquipPos.EquipPosAccessory1)
                || (takesSecondWeapon && (pos, own) is (EquipPos.EquipPosArmor, EquipPos.EquipPosWeapon)));
    }

    static IEnumerable<(EquipPos Pos, int ItemId)> Places(EquipId worn)
    {
        for (var pos = EquipPos.EquipPosWeapon; pos <= EquipPos.EquipPosAccessory2; pos++)
            if (worn.GetItemId(pos) is not 0 and var item) yield return (pos, item);
    }
}
