namespace Tessary.Data;

public struct UnitSkillInfo
{
    public int UnitID;
    public int SkillID;
    public int Lv;
    public int Ap;
}
