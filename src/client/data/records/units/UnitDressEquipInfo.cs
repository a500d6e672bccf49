namespace Tessary.Data;

/// <summary>What one outfit has equipped.</summary>
public struct UnitDressEquipInfo
{
    public int UnitDressID;
    public string EquipInfo;
    public string PassiveSkillInfo;
    public string MagicInfo;
    /// <summary>The skills in the form that the server takes them.</summary>
    public string PassiveSkillString;
    public string MagicString;
    public EquipId EquippedId;

    public void CreateEmpty()
    {
        EquipInfo = PassiveSkillInfo = MagicInfo = "";
        EquippedId.Init();
    }
}

/// <summary>The part of it that one request changes.</summary>
public readonly record struct EquippedSkills(string PassiveInfo, string MagicInfo, string PassiveIds, string MagicIds)
{
    public EquippedSkills(in UnitDressEquipInfo worn)
        : this(worn.PassiveSkillInfo, worn.MagicInfo, worn.PassiveSkillString, worn.MagicString) { }

    public UnitDressEquipInfo PutOn(UnitDressEquipInfo worn)
    {
        worn.PassiveSkillInfo = PassiveInfo;
        worn.MagicInfo = MagicInfo;
        worn.PassiveSkillString = PassiveIds;
        worn.MagicString = MagicIds;
        return worn;
    }
}
