/*
 * Finds the skills an outfit has and those it has equipped. Its active and own passive skills are
 * ids in master text, read by ReadIds; equipped ones are switch indexes unpacked from flags and
 * looked up in the skill holders. GetOwnSkills joins the master ids with the levels in the
 * outfit's info and trims the caller's passive levels to match its list.
 */
namespace Tessary.Util;

public static partial class UnitUtil
{
    public const int IMAGE_OFFSET_ATTACK_SKILL = 1;
    public const int IMAGE_OFFSET_HEAL_SKILL = 2;
    public const int IMAGE_OFFSET_SUPPORT_SKILL = 3;
    public const int IMAGE_OFFSET_PASSIVE_SKILL = 4;

    /// <summary>
    /// Three roles share the support icon. The numbers start at 1 because a missing role yields 0.
    /// </summary>
    public static readonly IReadOnlyDictionary<SkillRole, int> SkillRoleToIndex = new Dictionary<SkillRole, int>
    {
        [SkillRole.SkillRoleAttack] = IMAGE_OFFSET_ATTACK_SKILL,
        [SkillRole.SkillRoleHeal] = IMAGE_OFFSET_HEAL_SKILL,
        [SkillRole.SkillRoleSupport] = IMAGE_OFFSET_SUPPORT_SKILL,
        [SkillRole.SkillRoleCast2] = IMAGE_OFFSET_SUPPORT_SKILL,
        [SkillRole.SkillRoleCast3] = IMAGE_OFFSET_SUPPORT_SKILL,
    };

    /// <summary>0 for a role without an icon.</summary>
    public static int GetSkillRoleIconId(bool isPassive, SkillRole skillRole) =>
        isPassive ? IMAGE_OFFSET_PASSIVE_SKILL : SkillRoleToIndex.GetValueOrDefault(skillRole);

    public static int[] GetUnitDressActiveSkillIDs(int unitDressId) =>
        ReadIds(MasterUtil.GetUnitDressMst(unitDressId).SKILL_SLOT_INFOValue());

    /// <summary>The passive skills that are an outfit's own.</summary>
    public static int[] GetUnitDressPassiveSkillIDs(int unitDressId) =>
        ReadIds(MasterUtil.GetUnitDressMst(unitDressId).PERSONAL_SKILLValue());

    public static List<int> GetUnitDressEquippedAutoSkillIDs(UnitDressInfo dressInfo)
    {
        var ids = new List<int>();
        // The flags hold switch indexes, not skill ids, so each needs a lookup; an index without a
        // skill is left out.
        foreach (var index in CommonUtil.FlagDecryptor(dressInfo.equipInfo.PassiveSkillInfo) ?? [])
            if (PassiveSkillDataHolder.GetSkillMstBySwitchIndex(index, out var row)) ids.Add(row.PASSIVE_SKILL_ID);
        return ids;
    }

    public static List<int> GetUnitDressEquippedMagicSkillIDs(UnitDressInfo dressInfo)
    {
        var ids = new List<int>();
        foreach (var index in CommonUtil.FlagDecryptor(dressInfo.equipInfo.MagicInfo) ?? [])
            if (SkillDataHolder.GetSkillMstBySwitchIndex(index, out var row)) ids.Add(row.SKILL_ID);
        return ids;
    }

    /// <summary>An outfit's own skills and those of its ability board, without what it has equipped.</summary>
    static List<UISkillDataEx> GetOwnSkills(
        UnitDressInfo info, int dressId, bool force, Dictionary<int, int>? passiveLevels)
    {
        var skills = new List<UISkillDataEx>();
        foreach (var id in GetUnitDressActiveSkillIDs(dressId))
        {
            // A level of 0 leaves the skill out. With force it counts as 1, while a learned level
            // of 3 stays 3.
            var level = Math.Max(info.GetAbilitySkillLevel(false, id), force ? 1 : 0);
            if (level > 0) Add(skills, UISkillDataEx.CreateActiveSkill(id, level));
        }
        foreach (var id in GetUnitDressPassiveSkillIDs(dressId))
        {
            // The lookup can hand back another skill id: the list entry is made from that one,
            // while the level goes under the outfit's id.
            var level = Math.Max(info.GetAbilitySkillLevelEx(true, id, out var overrideSkillId), force ? 1 : 0);
            if (level > 0) AddPassive(overrideSkillId, id, level);
        }
        foreach (ref var learned in CollectionsMarshal.AsSpan(info.abilitySkillInfo))
        {
            var id = learned.skillID;
            if (learned.isPassive && !HasPassive(id)) AddPassive(id, id, learned.level);
        }
        // Runs last, since it compares with the finished list. The keys are copied first because
        // entries are removed during the loop.
        foreach (var id in passiveLevels?.Keys.ToArray() ?? [])
            if (!HasPassive(id)) passiveLevels!.Remove(id);
        return skills;

        void AddPassive(int skillId, int levelId, int level)
        {
            Add(skills, UISkillDataEx.CreatePassiveSkill(skillId));
            // Marked as the outfit's own, level 3 is stored as 7, and a higher number already
            // there stays.
            if (passiveLevels is not null) AddPassiveLevel(passiveLevels, levelId, level, true);
        }

        bool HasPassive(int id) => skills.Exists(skill => skill.isAutoSkill && skill.id == id);
    }

    /// <summary>
    /// Null text gives an empty array, and zeros are dropped: "1001:0:1003" gives two ids.
    /// </summary>
    static int[] ReadIds(string? text) =>
        Array.FindAll(CommonUtil.SplitParamString(text, UtilityConst.Colon) ?? [], id => id != 0);
}
