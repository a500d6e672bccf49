namespace Tessary.UI.Data;

/// <summary>A skill that an ark teaches.</summary>
public struct ArkSkillData
{
    public int lv;
    /// <summary>The ark's level that opens it.</summary>
    public int openLv;
    /// <summary>The ark's purity that opens it.</summary>
    public int openPurity;
    public SkillType type;
    public int skillId;
    public string name;
    public int learningAP;
    /// <summary>The points that it takes to learn it.</summary>
    public int requireAP;

    public readonly bool IsTypePassive => type == SkillType.SkillTypePassive;
}
