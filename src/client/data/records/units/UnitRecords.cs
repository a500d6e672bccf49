namespace Tessary.Connect;

public struct EquipEditParam
{
    public int unitDressId;
    public string equipInfo;
}

public struct SkillEditParam
{
    public int unitDressID;
    public string passiveSkillInfo;
    public string magicInfo;
}
