namespace Tessary.Util;

/// <summary>
/// The rules of outfits, the part of a unit that grows: status, skills, ability board and looks. Six status numbers
/// always stand in the order HP, MP, attack, defence, magic, magic defence.
/// </summary>
public static partial class UnitUtil
{
    /// <summary>What <see cref="CalcUnitStatus"/> is to take into account.</summary>
    public struct CalcUnitStatusParam
    {
        /// <summary>Without what the outfit wears.</summary>
        public bool unitOnly;
        /// <summary>Read the ability board anew, with the bonuses of its pieces.</summary>
        public bool getAbilitySkill;
        /// <summary>All own skills count as learned.</summary>
        public bool isForceMasterSkill;
        /// <summary>For the caller's own use.</summary>
        public List<ProcessParam>? passives;
        /// <summary>Receives the levels of the passive skills.</summary>
        public Dictionary<int, int>? passiveLevels;
        public int characterIndex;
        /// <summary>0 for none.</summary>
        public int arkID;
        public int arkLv;
    }

    /// <summary>
    /// Works out an outfit's status and skills at a level. What the server tells of it must be filled in.
    /// </summary>
    /// <param name="equip">For units of others; by default what the player's own outfit wears.</param>
    public static void CalcUnitStatus(
        ref UnitDressInfo info, int dressId, int lv, CalcUnitStatusParam? cond = null, UnitDressEquipInfo? equip = null)
    {
        var options = cond ?? new CalcUnitStatusParam { isForceMasterSkill = true };
        var dress = MasterUtil.GetUnitDressMst(dressId);

        var type = MasterUtil.GetCharacterTypeMst(dress.CHARACTER_TYPE);
        info.Type = (CharacterType)type.CHARACTER_TYPE;
        info.TypeName = type.NAMEValue()!;
        var character = MasterUtil.GetCharacterMst(GetCharacterId(dressId, options.characterIndex));
        info.SerialNum = character.SERIAL_NUM;
        info.IconBundleId = character.LIST_ICON_AB_ID;
        info.ImageColorType = character.IMAGE_COLOR_TYPE;
        info.EquipType = CommonUtil.SplitSwitchString(dress.EQUIP_TYPE_INFOValue()) ?? [];
        var expMap = GetUnitExpMap(dressId);
        info.NextExp = lv > 0 && lv <= expMap.Length ? expMap[lv - 1] : 0;

        info.Param.Init();
        Add(ref info.Param, GetUnitBasicStatus(dressId, lv));
        info.Param.Vit = dress.VIT;
        DecodeResistElemString(ref info.Param.ResistElem, dress.RESIST_ELEM_INFOValue());
        DecodeResistStatusString(ref info.Param.ResistStat, dress.RESIST_STATUS_INFOValue());
        info.MaxLimitbreakLv = GetMaxLimitbreakLv(dressId);
        info.MaxAwakeLv = GetMaxAwakeLv(dressId);
        if (info.AwakeLv <= info.MaxAwakeLv) Add(ref info.Param, GetUnitAwakenStatus(dressId, info.AwakeLv));

        if (options.getAbilitySkill) GetAbilitySkillInfo(ref info, options.passiveLevels);
        info.skills = GetOwnSkills(info, dressId, options.isForceMasterSkill, options.passiveLevels);
        GetUnitDressAbilitySkillMagicAndPassive(info, out info.abilityMagicIDs, out info.abilityPassiveIDs);

        info.equipInfo = equip ?? GetEquipment(dressId);
        foreach (var id in GetUnitDressEquippedAutoSkillIDs(info))
            Add(info.skills, UISkillDataEx.CreatePassiveSkill(id));
        foreach (var id in GetUnitDressEquippedMagicSkillIDs(info))
            Add(info.skills, UISkillDataEx.CreateActiveSkill(id, 1));
        DecodeEquipMasterIds(ref info.equipInfo);
        if (!options.unitOnly) AddEquipParameters(ref info.Param, info.equipInfo.EquippedId);
        if (options.arkID != 0) AddArkParameter(ref info.Param, options.arkID, options.arkLv);
    }

    static UnitDressEquipInfo GetEquipment(int dressId)
    {
        if (DataManager.Instance.UserUnit.PublicInfo.UnitDressEquipInfoList.TryGetValue(dressId, out var equip))
            return equip;
        equip.UnitDressID = dressId;
        equip.CreateEmpty();
        return equip;
    }

    static void Add(List<UISkillDataEx> skills, UISkillDataEx? skill)
    {
        if (skill is not null) skills.Add(skill);
    }
}
