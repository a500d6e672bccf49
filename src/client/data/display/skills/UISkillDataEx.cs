namespace Tessary.UI.Data;

/// <summary>A skill at a unit's own level, apart from the holders' records.</summary>
public class UISkillDataEx : UISkillData
{
    /// <summary>Null for a skill that doesn't exist.</summary>
    public static UISkillDataEx? CreateActiveSkill(int skillId, int level)
    {
        if (!SkillDataHolder.GetSkillMst(skillId, out var mst)) return null;
        var skill = new UISkillDataEx { level = level };
        if ((SkillType)mst.SKILL_TYPE is SkillType.SkillTypeAttack
            or (>= SkillType.SkillTypeNorm and < SkillType.SkillTypePassive))
            skill.SetSkillData(SkillDataHolder.GetData(skillId, true)!);
        return skill;
    }

    /// <summary>Null for a skill that doesn't exist.</summary>
    public static UISkillDataEx? CreatePassiveSkill(int skillId)
    {
        if (!PassiveSkillDataHolder.GetPassiveSkillMst(skillId, out _)) return null;
        var skill = new UISkillDataEx();
        skill.SetSkillData(PassiveSkillDataHolder.GetData(skillId, false)!);
        return skill;
    }

    public void SetSkillData(UISkillData baseData)
    {
        id = baseData.id;
        isAutoSkill = baseData.isAutoSkill;
        if (isAutoSkill) AutoSkillMst = baseData.AutoSkillMst;
        else SkillMst = baseData.SkillMst;
        name = baseData.name;
        flavorText = baseData.flavorText;
        cost = baseData.cost;
        skillType = baseData.skillType;
    }
}
