namespace Tessary.Data;

/// <summary>What one outfit has equipped, and what of it the server knows.</summary>
public struct UnitDressEquipInfo
{
    public int UnitDressID;
    public string EquipInfo;
    public string PassiveSkillInfo;
    public string MagicInfo;
    /// <summary>The skills in the form that the server takes them.</summary>
    public string PassiveSkillString;
    public string MagicString;
    public string SavedEquipInfo;
    public string SavedPassiveSkillInfo;
    public string SavedMagicInfo;
    public EquipId EquippedId;

    public readonly bool IsChangedSkill => PassiveSkillInfo != SavedPassiveSkillInfo || MagicInfo != SavedMagicInfo;

    public readonly bool IsChangedEquipment => EquipInfo != SavedEquipInfo;

    public void CreateEmpty()
    {
        EquipInfo = PassiveSkillInfo = MagicInfo = "";
        SavedEquipInfo = SavedPassiveSkillInfo = SavedMagicInfo = "";
        EquippedId.Init();
    }
}
