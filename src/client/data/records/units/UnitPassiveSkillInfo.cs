namespace Tessary.Data;

public struct UnitPassiveSkillInfo
{
    public int UnitID;
    public int PassiveSkillID;
    public int Ap;
}
