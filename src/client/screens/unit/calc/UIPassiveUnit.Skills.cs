/*
 * Fills a unit's skill holder and works out what a magic costs under the unit's buffs. SetupSkills
 * disposes of the old content and branches on IsNpc; both branches pass their ids to AddSkill,
 * which puts each skill it gets into a slot. CalcMpCost reads Buff, so its answer reflects the
 * passives only after the steps of CalcStatus have run them.
 */
namespace Tessary.UI.Calc;

/// <summary>Its skills, for passives that ask about them, and what they cost.</summary>
public sealed partial class UIPassiveUnit
{
    readonly BattleSkillHolder status = new();

    /// <summary>What a magic costs with the unit's passives; at least 1, unless it is free.</summary>
    public int CalcMpCost(Master.SkillMst skill)
    {
        // The sum runs in fractions of MP and the last division rounds down. With 1000 to one MP,
        // a cost of 5 that buffs lower to 4500 gives 4, and one lowered to 300 is first raised to
        // 1000 and gives 1.
        const int Unit = BattleUnitStatus.MpUnit;
        if (skill.INVOKE_COST < 1) return skill.INVOKE_COST;
        var cost = skill.INVOKE_COST * Unit;
        var edit = new BuffAddMul();
        Sum(BuffFlag.SkillRole, (buff, i) => buff.GetValue(i, 3) == 0
            && (buff.GetValue(i, 0) == 0 || buff.GetValue(i, 0) == skill.SKILL_ROLE));
        Sum(BuffFlag.MpCostElem, (buff, i) => buff.GetValue(i, 0) == skill.ELEM);
        Sum(BuffFlag.MpCostID, (buff, i) => buff.GetValue(i, 0) == skill.SKILL_ID);
        return Math.Max(BuffAddMul.Calc(cost, edit.add * Unit, edit.mul, edit.postAdd * Unit), Unit) / Unit;

        void Sum(BuffFlag flag, UnitBuffBase.CombineCallback counts)
        {
            for (var bank = UnitBuffBase.UnitBank; bank <= UnitBuffBase.BattleBank; bank++)
                edit += Buff.CombineAddMuls(Buff.FindAllFlags(flag, counts, bank), cost, bank);
        }
    }

    void SetupSkills()
    {
        status.Dispose();
        // IsNpc and NpcID must be set by now, so SetNpcAndSupport has to come before a Setup that
        // asks for skills.
        if (IsNpc) SetupNpcSkills();
        else SetupDressSkills();
    }

    void SetupNpcSkills()
    {
        var row = MasterUtil.GetNpcMst(NpcID);
        var texts = MasterUtil.GetNpcMstAccessor();
        status.UnitName = row.NAMEValue(texts) ?? "";
        AddSkill(new PackedText(row.PRESET_SKILLValue(texts)).Number(0), 1);
        var skills = new PackedText(row.SKILL_INFOValue(texts));
        // Ids and levels alternate: 101, 3, 205, 1 gives skill 101 at level 3 and skill 205 at
        // level 1.
        for (var i = 0; i < skills.Count; i += 2) AddSkill(skills.Number(i), skills.Number(i + 1));
        foreach (var id in CommonUtil.SplitSwitchString(row.MAGIC_INFOValue(texts)) ?? []) AddSkill(id, 1);
        foreach (var id in CommonUtil.SplitSwitchString(row.SKILL_SLOT_INFOValue(texts)) ?? [])
            AddSkill(id, 1)?.Hidden = true;
    }

    void SetupDressSkills()
    {
        status.UnitName = UnitName;
        AddSkill(new PackedText(dressMst.PRESET_SKILLValue()).Number(0), 1);
        foreach (var id in UnitUtil.GetUnitDressActiveSkillIDs(dressInfo.UnitDressID))
            if (dressInfo.GetAbilitySkillLevel(false, id) is > 0 and var level) AddSkill(id, level);
        foreach (var id in UnitUtil.GetUnitDressEquippedMagicSkillIDs(dressInfo)) AddSkill(id, 1);
    }

    BattleSkill? AddSkill(int skillId, int level)
    {
        // Id 0 means no skill and takes no slot.
        if (skillId == 0) return null;
        var skill = status.AddSkillByMst(MstManager.Instance.GetSkillMst(skillId), level, status.SkillSlot.Count);
        if (skill is not null) status.SkillToSlot(skill);
        return skill;
    }
}
