namespace Tessary.Data;

/// <summary>
/// The spells and passive skills that a unit has learned, as flag texts and as the flags set in them.
/// </summary>
public struct UnitLearningSkillInfo
{
    public int UnitID;
    public string SkillInfo;
    public string PassiveSkillInfo;
    public int[]? SkillInfoList;
    public int[]? PassiveSkillInfoList;

    public void SetSkillInfo(string text)
    {
        SkillInfo = text;
        SkillInfoList = CommonUtil.FlagDecryptor(text);
    }

    public void SetPassiveSkillInfo(string text)
    {
        PassiveSkillInfo = text;
        PassiveSkillInfoList = CommonUtil.FlagDecryptor(text);
    }
}
