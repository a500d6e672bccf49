using Tessary.Master;

namespace Tessary.Util;

public static partial class UnitUtil
{
    /// <summary>What an ark gives at a level, with its passives where there is a list for them.</summary>
    public static void CalcArkStatus(ref StatusParam status, int arkId, int lv, List<ProcessParam>? passives = null)
    {
        status.Init();
        if (!MasterUtil.TryGetArkLvMst(out var row, arkId, lv)) return;
        Add(ref status, [row.HP, row.MP, row.ATK, row.DEF, row.MATK, row.MDEF]);
        if (passives is not null)
            GetProcessParam(
                row.PROCESS_INFOValue(), passives, PassiveAffiliation.Ark, arkId, 0,
                false);
    }

    /// <summary>Adds what an ark gives; nothing without an ark.</summary>
    public static void GetArkParam(ref StatusParam status, int arkId, int arkLv, List<ProcessParam>? passives = null)
    {
        if (arkId == 0 || arkLv <= 0) return;
        var ark = new StatusParam();
        CalcArkStatus(ref ark, arkId, arkLv, passives);
        Add(ref status, [ark.Hp, ark.Mp, ark.Atk, ark.Def, ark.Matk, ark.Mdef]);
    }

    public static void AddArkParameter(ref StatusParam status, int arkId, int level) =>
        GetArkParam(ref status, arkId, level);

    /// <summary>The status of a non-player character, and what it wears.</summary>
    public static void CalcNpcStatus(ref UnitDressInfo info, Accessor<NpcMst> accessor, NpcMst row)
    {
        ref var param = ref info.Param;
        param.Hp = row.HP;
        param.Mp = row.MP;
        param.Vit = row.VIT;
        param.Atk = row.ATK;
        param.Def = row.DEF;
        param.Matk = row.MATK;
        param.Mdef = row.MDEF;
        DecodeResistElemString(ref param.ResistElem, row.RESIST_ELEM_INFOValue(accessor));
        DecodeResistStatusString(ref param.ResistStat, row.RESIST_STATUS_INFOValue(accessor));
        GetNpcEquipInfo(row.EQUIP_INFOValue(accessor), ref info.equipInfo.EquippedId);
    }

    /// <param name="npcEquipStr">
    /// Weapon, armour and accessory, as in "1001:2001:0". Items that don't exist count as none.
    /// </param>
    public static void GetNpcEquipInfo(string? npcEquipStr, ref EquipId equippedId)
    {
        equippedId.Init();
        var ids = new PackedText(npcEquipStr);
        equippedId.Weapon = Known(ids.Number(0));
        equippedId.Armor = Known(ids.Number(1));
        equippedId.Accessories![0] = Known(ids.Number(2));

        static int Known(int itemId) => MasterUtil.TryGetItemEquipMst(out _, itemId) ? itemId : 0;
    }
}
