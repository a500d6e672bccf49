namespace Tessary.UI.Data;

/// <summary>A skill that a unit has learned or is learning.</summary>
public struct UnitLearningSkillData
{
    public SkillType type;
    public int skillId;
    public string name;
    public bool mastered;
    /// <summary>The points gathered so far.</summary>
    public int curAP;
    public int cost;
    /// <summary>What using it costs; 0 for a passive skill.</summary>
    public int sp;

    public readonly bool IsMagic() => type is SkillType.SkillTypeMagic or SkillType.SkillTypeCast;

    public readonly bool IsPassive() => type == SkillType.SkillTypePassive;
}
