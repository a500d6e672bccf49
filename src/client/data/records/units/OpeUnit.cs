namespace Tessary.Data;

public struct OpeUnit
{
    public string UnitId;
    public string UnitDressId;
    public string EquipInfo;
    public string EquipPassiveSkillInfo;
    public string EquipMagicInfo;
    public string MaterialType;
    public string MaterialInfo;
    public string ArkId;
}
