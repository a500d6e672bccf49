namespace Tessary.Data;

/// <summary>One outfit of a unit: what the server tells of it, and what the client works out for display.</summary>
public struct UnitDressInfo
{
    public int UnitDressID;
    public int Lv;
    public int MaxLv;
    public int LimitbreakLv;
    public int MaxLimitbreakLv;
    public int AwakeLv;
    public int MaxAwakeLv;
    public int Exp;
    public int NextExp;
    public string Name;
    public CharacterType Type;
    /// <summary>The levels that open the accessory slots.</summary>
    public int AccOpenLv1;
    public int AccOpenLv2;
    public string TypeName;
    public int Hp;
    public int Mp;
    public int Atk;
    public int Def;
    public int Matk;
    public int Mdef;
    public int Vit;
    public string AbilityPieceOpenInfo;
    public string AbilityPieceInfo;
    public int LeaveType;
    public int SerialNum;
    public int IconBundleId;
    public int ImageColorType;
    public int CostGrowthMagic;
    public int CostGrowthSkill;
    /// <summary>The kinds of equipment that it can wear.</summary>
    public int[] EquipType;
    public StatusParam Param;
    public List<UISkillDataEx>? skills;
    public UnitDressEquipInfo equipInfo;
    public List<int>? abilityMagicIDs;
    public List<int>? abilityPassiveIDs;
    public List<AbilitySkillInfo>? abilitySkillInfo;

    /// <summary>How far abilities raise the skill; 0 when none does.</summary>
    public readonly int GetAbilitySkillLevel(bool isPassive, int skillId) =>
        GetAbilitySkillLevelEx(isPassive, skillId, out _);

    /// <summary>Also tells which skill takes the place of the given one.</summary>
    public readonly int GetAbilitySkillLevelEx(bool isPassive, int skillId, out int foundSkillId)
    {
        foreach (var info in abilitySkillInfo ?? [])
        {
            if (info.isPassive == isPassive && (info.baseSkillID == skillId || info.skillID == skillId))
            {
                foundSkillId = info.skillID;
                return info.level;
            }
        }
        foundSkillId = skillId;
        return 0;
    }
}

/// <summary>A skill that an ability raises.</summary>
public struct AbilitySkillInfo
{
    public bool isPassive;
    public int skillID;
    public int level;
    /// <summary>The skill that it takes the place of.</summary>
    public int baseSkillID;
}
