/*
 * Converts worn equipment between packed text and item ids, and turns those ids into status
 * numbers, resistances and passives. GetEquipmentParam reads an item's master row into new arrays,
 * and the AddEquipParameter overloads add them to a status. The overload for screens takes the six
 * status numbers alone; the one for battle first applies edits, then adds resistances and collects
 * passives too. Item id 0 stands for an empty place, and both overloads return before reading a
 * row for it.
 */
using Tessary.Master;

namespace Tessary.Util;

public static partial class UnitUtil
{
    /// <summary>What an item gives to whoever wears it.</summary>
    public struct EquipParamInfo
    {
        public EquipType equipType;
        /// <summary>The six status numbers.</summary>
        public int[] equipParams;
        /// <summary>From fire to darkness.</summary>
        public int[] resistElms;
        /// <summary>From poison to silence.</summary>
        public int[] resistStats;
        /// <summary>Null when there are none or nobody asked for them.</summary>
        public ProcessParam[]? passiveParams;
    }

    /// <summary>Reads what the outfit wears, as in "1:1001-2:0-3:0-4:3002", into its item ids.</summary>
    public static void DecodeEquipMasterIds(ref UnitDressEquipInfo equip)
    {
        // Comes before the loop because the loop writes only places that have an item: with
        // "1:1001-2:0" the armour keeps what Init gave it.
        equip.EquippedId.Init();
        foreach (var piece in equip.EquipInfo?.Split(UtilityConst.Hyphen) ?? [])
        {
            var entry = new PackedText(piece);
            var itemId = entry.Number(1);
            if (itemId == 0) continue;
            switch ((EquipPos)entry.Number(0))
            {
                case EquipPos.EquipPosWeapon: equip.EquippedId.Weapon = itemId; break;
                case EquipPos.EquipPosArmor: equip.EquippedId.Armor = itemId; break;
                case EquipPos.EquipPosAccessory1: equip.EquippedId.Accessories![0] = itemId; break;
                case EquipPos.EquipPosAccessory2: equip.EquippedId.Accessories![1] = itemId; break;
            }
        }
    }

    /// <summary>The reverse, always with all four places.</summary>
    public static string EncodeEquipmentIds(UnitDressEquipInfo equip)
    {
        // Places count from 1 in the text and in EquipPos, hence the i + 1. The order is weapon,
        // armour, first accessory, second accessory, as DecodeEquipMasterIds reads them.
        var places = new string[4];
        for (var i = 0; i < places.Length; i++)
            places[i] = $"{i + 1}:{equip.EquippedId.GetItemId((EquipPos)(i + 1))}";
        return string.Join(UtilityConst.Hyphen, places);
    }

    /// <summary>
    /// The id must name an item, so callers rule out 0 first. The arrays are made anew on each
    /// call, which lets the battle overload change them in place. Without requirePassive no passive
    /// skill is looked up.
    /// </summary>
    public static EquipParamInfo GetEquipmentParam(int equipId, bool requirePassive)
    {
        var row = MasterUtil.GetItemEquipMst(equipId);
        return new()
        {
            equipType = (EquipType)row.EQUIP_TYPE,
            equipParams = ReadSix(row.PARAMETER_INFOValue()),
            resistElms = ReadSix(row.RESIST_ELEM_INFOValue()),
            resistStats = ReadSix(row.RESIST_STATUS_INFOValue()),
            passiveParams = requirePassive ? GetEquipPassives(row, row.PASSIVE_SKILL_INFOValue()) : null,
        };
    }

    public static int GetEquipmentType(int equipId) => GetEquipmentType(equipId, out _);

    /// <param name="elem">The weapon's element.</param>
    public static int GetEquipmentType(int equipId, out ElementType elem)
    {
        var row = MasterUtil.GetItemEquipMst(equipId);
        elem = (ElementType)row.ELEM;
        return row.EQUIP_TYPE;
    }

    /// <summary>Adds the status numbers of all items worn, as screens show them.</summary>
    public static void AddEquipParameters(ref StatusParam status, EquipId equippedId)
    {
        // Counts through the enum, so the places must stay consecutive from weapon to second
        // accessory.
        for (var pos = EquipPos.EquipPosWeapon; pos <= EquipPos.EquipPosAccessory2; pos++)
            AddEquipParameter(ref status, equippedId.GetItemId(pos));
    }

    /// <summary>Adds an item's status numbers without resistances and passives, as screens show them.</summary>
    public static void AddEquipParameter(ref StatusParam status, int equipId)
    {
        if (equipId != 0) Add(ref status, GetEquipmentParam(equipId, false).equipParams);
    }

    /// <summary>Adds all that an item gives in battle.</summary>
    /// <param name="edits">What passives make of its kind of equipment.</param>
    public static void AddEquipParameter(
        ref StatusParam status, List<ProcessParam>? passives, int equipId, List<LogEditEquip>? edits)
    {
        if (equipId == 0) return;
        var item = GetEquipmentParam(equipId, passives is not null);
        // A null list gives an empty span, so no edits means no change.
        foreach (ref var edit in CollectionsMarshal.AsSpan(edits))
        {
            // The edit's type serves as an index into the six numbers, in the order HP, MP, ATK,
            // DEF, MATK, MDEF; types past the last are skipped. Several edits apply one after
            // another and each cuts off the fraction: 101 with 1.5 twice becomes 151, then 226,
            // not 227.
            if (edit.EquipType == item.equipType && (int)edit.Type < item.equipParams.Length)
                item.equipParams[(int)edit.Type] = (int)(edit.Mul * item.equipParams[(int)edit.Type]);
        }
        // Added after the edits, so they scale this item's share and not what the status already
        // held. Resistances below are not touched by edits.
        Add(ref status, item.equipParams);
        var elem = new UnitResistElem();
        elem.FromArray(item.resistElms);
        status.ResistElem.Add(elem);
        var stat = new UnitResistStatus();
        stat.FromArray(item.resistStats);
        status.ResistStat.Add(stat);
        passives?.AddRange(item.passiveParams ?? []);
    }

    static ProcessParam[]? GetEquipPassives(ItemEquipMst row, string? text)
    {
        if (string.IsNullOrEmpty(text)) return null;
        // The kind of equipment decides the place. Both accessory places share one affiliation,
        // and a kind without a place gets None.
        var affiliation = ItemUtil.GetEquipPosFromEquipType((EquipType)row.EQUIP_TYPE, out var pos)
            ? pos switch
            {
                EquipPos.EquipPosWeapon => PassiveAffiliation.Weapon,
                EquipPos.EquipPosArmor => PassiveAffiliation.Armor,
                _ => PassiveAffiliation.Accessory,
            }
            : PassiveAffiliation.None;
        var passives = new List<ProcessParam>();
        // The owner recorded with each process is the equipment type, not the item id. Skill ids
        // without a master row are passed over, so the result can be empty rather than null.
        GetProcessesParam(text, passives, affiliation, row.EQUIP_TYPE);
        return [.. passives];
    }

    /// <summary>
    /// The result is six long whatever the text holds, because Add reads indexes 0 to 5; further
    /// numbers are dropped.
    /// </summary>
    static int[] ReadSix(string? text)
    {
        var numbers = new PackedText(text);
        var six = new int[6];
        for (var i = 0; i < six.Length; i++)
            six[i] = numbers.Number(i);
        return six;
    }
}
