namespace Tessary.Connect;

public struct SkillEditParam
{
    public int unitDressID;
    public string passiveSkillInfo;
    public string magicInfo;
}
