namespace Tessary.Data;

/// <summary>A monster of the quest that the player is on.</summary>
public struct MonsterMst
{
    public int ID;
    public string Name;
    public int Lv;
    public int CharacterType;
    public int Hp;
    public int Mp;
    public int Atk;
    public int Def;
    public int MAtk;
    public int MDef;
    public int Vit;
    public int Spd;
    public int Critical;
    public string ElementRegist;
    public string StatusRegist;
    public int ScaleType;
    public int Scale;
    public int EtherDropResist;
    public int BreakTime;
    public int UnitExp;
    public string SubUnitBehavior;
    public int RewardAp;
    public int RewardZel;
    public int RewardBlueSoul;
    public int RewardRedSoul;
    public string? ItemDropInfo;
    public int MonsterDictID;
    public int InheritUnitDressID;
    public int AIResourceID;
    public string SkillSlotInfo;
    public string PassiveSkillInfo;

    /// <summary>For battles that no server has sent.</summary>
    public static MonsterMst Of(in Master.MonsterMst row, Ovrane.BinarySheet.IAccessHelper texts) => new()
    {
        ID = row.MONSTER_ID, Name = row.NAMEValue(texts) ?? "", Lv = row.LV, CharacterType = row.CHARACTER_TYPE,
        Hp = row.HP, Mp = row.MP, Atk = row.ATK, Def = row.DEF, MAtk = row.MATK, MDef = row.MDEF, Vit = row.VIT,
        Spd = row.MOVE_SPEED, Critical = row.CRITICAL_RATE, ScaleType = row.SCALE_TYPE, Scale = row.SCALE,
        ElementRegist = row.RESIST_ELEM_INFOValue(texts) ?? "", StatusRegist = row.RESIST_STATUS_INFOValue(texts) ?? "",
        EtherDropResist = row.ETHER_DROP_RESIST, BreakTime = row.BREAK_TIME, UnitExp = row.UNIT_EXP,
        SubUnitBehavior = row.SUB_UNIT_BEHAVIORValue(texts) ?? "", RewardAp = row.REWARD_AP, RewardZel = row.REWARD_ZEL,
        RewardBlueSoul = row.REWARD_BLUE_SOUL, RewardRedSoul = row.REWARD_RED_SOUL, MonsterDictID = row.MONSTER_DICT_ID,
        InheritUnitDressID = row.INHERIT_UNIT_DRESS_ID, AIResourceID = row.AI_RESOURCE_ID,
        SkillSlotInfo = row.SKILL_SLOT_INFOValue(texts) ?? "",
        PassiveSkillInfo = row.PASSIVE_SKILL_INFOValue(texts) ?? "",
    };
}
