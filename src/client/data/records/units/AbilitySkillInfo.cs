namespace Tessary.Data;

/// <summary>A skill that an ability raises.</summary>
public struct AbilitySkillInfo
{
    public bool isPassive;
    public int skillID;
    public int level;
    /// <summary>The skill that it takes the place of.</summary>
    public int baseSkillID;
}
