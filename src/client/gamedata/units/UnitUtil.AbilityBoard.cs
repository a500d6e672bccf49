using Tessary.Master;

namespace Tessary.Util;

public static partial class UnitUtil
{
    /// <summary>
    /// Works out what the mastered pieces of the outfit's ability board teach, and adds their bonuses to its status.
    /// The battle's master records must be ready.
    /// </summary>
    public static void GetAbilitySkillInfo(ref UnitDressInfo info, Dictionary<int, int>? passiveLevels = null)
    {
        info.abilitySkillInfo = [];
        foreach (var id in GetUnitDressActiveSkillIDs(info.UnitDressID))
        {
            if (MstManager.Instance.GetSkillMst(id).SkillType != (int)SkillType.SkillTypeSpecial) continue;
            AddMasteredSkill(info.abilitySkillInfo, false, id, info.AwakeLv, 0);
            break;
        }
        foreach (var (type, param) in GetMasteredPieces(info))
            Apply(ref info, type, param, passiveLevels);
    }

    /// <param name="switchText">The piece's flags, joined by ",".</param>
    public static bool IsMasteredAbility(UnitDressInfo info, string? switchText)
    {
        var flags = CommonUtil.SplitSwitchString(switchText);
        return flags is not null
            && Array.TrueForAll(flags, flag => CommonUtil.CheckDecryptor(info.AbilityPieceInfo, flag));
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
            if (known.level < level) (known.skillID, known.level) = (skillId, level);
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
        (magicIDs, passiveIDs) = ([], []);
        foreach (var (type, param) in GetMasteredPieces(info))
        {
            if (type == AbilityPieceType.AbilityPieceTypeMagicLearn) magicIDs.Add(param.Number(0));
            else if (type == AbilityPieceType.AbilityPieceTypePassiveSkillLearn) passiveIDs.Add(param.Number(0));
        }
    }

    static IEnumerable<(AbilityPieceType Type, PackedText Param)> GetMasteredPieces(UnitDressInfo info)
    {
        var texts = MasterUtil.GetUnitDressAbilityPieceMstAccessor();
        foreach (var piece in MasterUtil.GetUnitDressAbilityPieceMstList(info.UnitDressID))
        {
            if (IsMasteredAbility(info, piece.SWITCH_INDEXValue(texts)))
                yield return ((AbilityPieceType)piece.ABILITY_PIECE_TYPE, new PackedText(piece.PARAMValue(texts)));
        }
    }

    static void Apply(
        ref UnitDressInfo info, AbilityPieceType type, PackedText param, Dictionary<int, int>? passiveLevels)
    {
        var value = param.Number(0);
        switch (type)
        {
            case AbilityPieceType.AbilityPieceTypeHp: info.Param.Hp += value; break;
            case AbilityPieceType.AbilityPieceTypeMp: info.Param.Mp += value; break;
            case AbilityPieceType.AbilityPieceTypeStr: info.Param.Atk += value; break;
            case AbilityPieceType.AbilityPieceTypeDef: info.Param.Def += value; break;
            case AbilityPieceType.AbilityPieceTypeInt: info.Param.Matk += value; break;
            case AbilityPieceType.AbilityPieceTypeMnd: info.Param.Mdef += value; break;
            case AbilityPieceType.AbilityPieceTypeResistElem:
                info.Param.ResistElem.AddValue((ElementType)value, param.Number(1));
                break;
            case AbilityPieceType.AbilityPieceTypeSkillLearn or AbilityPieceType.AbilityPieceTypeSkillEnhance:
                AddMasteredSkill(info.abilitySkillInfo!, false, value, param.Number(1), 0);
                break;
            case AbilityPieceType.AbilityPieceTypePersonalLearn or AbilityPieceType.AbilityPieceTypePersonalEnhance:
                AddMasteredSkill(info.abilitySkillInfo!, true, value, param.Number(1), param.Number(2));
                if (passiveLevels is not null) AddPassiveLevel(passiveLevels, value, param.Number(1), true);
                break;
        }
    }
}
