namespace Tessary.Util;

public static partial class UnitUtil
{
    /// <summary>
    /// Works out the outfit's own skills, and adds the bonuses of its ability board to its status.
    /// </summary>
    public static void GetAbilitySkillInfo(ref UnitDressInfo info, Dictionary<int, int>? passiveLevels = null)
    {
        info.abilitySkillInfo = OwnSkills.Of(info);
        foreach (var lesson in Board.Taught(info)) Apply(ref info, lesson, passiveLevels);
    }

    /// <summary>Notes a skill, or raises the one that it is or takes the place of.</summary>
    /// <param name="baseSkillId">The skill that it takes the place of; 0 for none.</param>
    public static void AddMasteredSkill(
        List<AbilitySkillInfo> list, bool isPassive, int skillId, int level, int baseSkillId)
    {
        foreach (ref var known in CollectionsMarshal.AsSpan(list))
        {
            if (known.isPassive != isPassive
                || (known.skillID != skillId && (baseSkillId == 0 || known.baseSkillID != baseSkillId)))
                continue;
            if (known.level < level)
            {
                known.skillID = skillId;
                known.level = level;
            }
            return;
        }
        list.Add(new()
        {
            isPassive = isPassive,
            skillID = skillId,
            level = level,
            baseSkillID = baseSkillId != 0 ? baseSkillId : skillId,
        });
    }

    /// <summary>The magics and passive skills that the board lets the outfit equip.</summary>
    public static void GetUnitDressAbilitySkillMagicAndPassive(
        UnitDressInfo info, out List<int> magicIDs, out List<int> passiveIDs)
    {
        magicIDs = [];
        passiveIDs = [];
        foreach (var lesson in Board.Taught(info))
        {
            if (lesson.Type == AbilityPieceType.AbilityPieceTypeMagicLearn) magicIDs.Add(lesson[0]);
            else if (lesson.Type == AbilityPieceType.AbilityPieceTypePassiveSkillLearn) passiveIDs.Add(lesson[0]);
        }
    }

    static void Apply(ref UnitDressInfo info, Lesson lesson, Dictionary<int, int>? passiveLevels)
    {
        var value = lesson[0];
        switch (lesson.Type)
        {
            case AbilityPieceType.AbilityPieceTypeHp: info.Param.Hp += value; break;
            case AbilityPieceType.AbilityPieceTypeMp: info.Param.Mp += value; break;
            case AbilityPieceType.AbilityPieceTypeStr: info.Param.Atk += value; break;
            case AbilityPieceType.AbilityPieceTypeDef: info.Param.Def += value; break;
            case AbilityPieceType.AbilityPieceTypeInt: info.Param.Matk += value; break;
            case AbilityPieceType.AbilityPieceTypeMnd: info.Param.Mdef += value; break;
            case AbilityPieceType.AbilityPieceTypeResistElem:
                info.Param.ResistElem.AddValue((ElementType)value, lesson[1]);
                break;
            case AbilityPieceType.AbilityPieceTypePersonalLearn or AbilityPieceType.AbilityPieceTypePersonalEnhance:
                if (passiveLevels is not null) AddPassiveLevel(passiveLevels, value, lesson[1], true);
                break;
        }
    }
}
