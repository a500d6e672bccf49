namespace Tessary.Rules;

/// <summary>
/// Which skills an outfit has of its own, and their levels: the highest that its board and, for the special, its
/// awakening give.
/// </summary>
public static class OwnSkills
{
    public static List<AbilitySkillInfo> Of(in UnitDressInfo outfit)
    {
        var skills = new List<AbilitySkillInfo>();
        var special = Array.Find(UnitUtil.GetUnitDressActiveSkillIDs(outfit.UnitDressID), IsSpecial);
        if (special != 0) UnitUtil.AddMasteredSkill(skills, false, special, outfit.AwakeLv, 0);
        foreach (var lesson in Board.Taught(outfit))
        {
            if (lesson.Type is AbilityPieceType.AbilityPieceTypeSkillLearn
                or AbilityPieceType.AbilityPieceTypeSkillEnhance)
                UnitUtil.AddMasteredSkill(skills, false, lesson[0], lesson[1], 0);
            else if (lesson.Type is AbilityPieceType.AbilityPieceTypePersonalLearn
                or AbilityPieceType.AbilityPieceTypePersonalEnhance)
                UnitUtil.AddMasteredSkill(skills, true, lesson[0], lesson[1], lesson[2]);
        }
        return skills;
    }

    /// <summary>0 for a skill that the outfit doesn't have. What it has equipped is of the first level.</summary>
    public static int LevelOf(in UnitDressInfo outfit, int skillId, bool isPassive = false)
    {
        var known = outfit with { abilitySkillInfo = Of(outfit) };
        if (known.GetAbilitySkillLevel(isPassive, skillId) is > 0 and var level) return level;
        var equipped = isPassive
            ? UnitUtil.GetUnitDressEquippedAutoSkillIDs(outfit)
            : UnitUtil.GetUnitDressEquippedMagicSkillIDs(outfit);
        return equipped.Contains(skillId) ? 1 : 0;
    }

    static bool IsSpecial(int skillId) =>
        MasterUtil.GetSkillMst(skillId).SKILL_TYPE == (int)SkillType.SkillTypeSpecial;
}
