/*
 * Files a unit's skills by kind and finds them again by id, by kind and index, or by slot.
 * AddSkill puts a skill into one of three lists or one of two single places, and ListOf and
 * SingleOf repeat that split for the lookups. Slots are a separate numbering that SkillToSlot
 * hands out, so a skill that was only added can't be found by slot.
 */
namespace Tessary.Battle.Unit;

public enum UnitSex
{
    UnitSexMan = 1,
    UnitSexWoman = 2,
    UnitSexUnknown = 3,
}

/// <summary>The skills of one unit by kind, and the slots by which controls and scripts name them.</summary>
public class BattleSkillHolder
{
    public string UnitName = "";
    /// <summary>
    /// Holds the skill of type SkillTypeAttack; those of type SkillTypeNorm go into SkillList.
    /// </summary>
    public BattleSkill? NormalAttack;
    public readonly List<BattleSkill> SkillList = [];
    public readonly List<BattleSkill> MagicList = [];
    public readonly List<BattleSkill> PrecastList = [];
    public BattleSkill? SpecialSkill;
    public readonly Dictionary<int, BattleSkill> SkillSlot = [];
    public UnitSex Gender;
    public CharacterType BaseCharType;
    /// <summary>The unit's own type first, then those that buffs add.</summary>
    public readonly List<CharacterType> CharTypes = [];

    public virtual void Dispose()
    {
        SkillSlot.Clear();
        CharTypes.Clear();
        MagicList.Clear();
        PrecastList.Clear();
        SkillList.Clear();
    }

    public virtual void SetSpecialSkill(BattleSkill? skill) => SpecialSkill = skill;

    /// <summary>
    /// Drops the types that buffs have added, and leaves the base type as the only entry.
    /// </summary>
    public void SetCharType(CharacterType charType)
    {
        BaseCharType = charType;
        CharTypes.Clear();
        CharTypes.Add(charType);
    }

    /// <returns>Null for a kind of skill that units don't hold.</returns>
    public BattleSkill? AddSkillByMst(SkillMst skillMst, int lv, int slotIndex)
    {
        // The index 0 is provisional: AddSkill replaces it for the kinds kept in lists. The slot
        // number is only noted on the skill, not entered in SkillSlot.
        var skill = new BattleSkill(skillMst, lv, 0) { SlotIndex = slotIndex };
        return AddSkill(skill) ? skill : null;
    }

    /// <summary>Gives the skill the next free slot, unless it has one.</summary>
    public void SkillToSlot(BattleSkill skill)
    {
        // Compares by reference, so a clone counts as another skill and gets its own slot.
        if (SkillSlot.ContainsValue(skill)) return;
        // The search starts at the count, and gaps below it stay empty: with slots 0, 1 and 3
        // taken it tries 3, then settles on 4.
        skill.SlotIndex = SkillSlot.Count;
        while (!SkillSlot.TryAdd(skill.SlotIndex, skill)) skill.SlotIndex++;
    }

    /// <summary>Doesn't find the normal attack.</summary>
    public BattleSkill? GetSkillOrMagic(int skillId) => GetSkill(skillId) ?? GetMagic(skillId) ?? GetPrecast(skillId)
        ?? (SpecialSkill?.SkillID == skillId ? SpecialSkill : null);

    public BattleSkill? GetSkill(int skillId) => GetSkillWithList(SkillList, skillId);

    public BattleSkill? GetMagic(int magicId) => GetSkillWithList(MagicList, magicId);

    public BattleSkill? GetPrecast(int magicId) => GetSkillWithList(PrecastList, magicId);

    public static BattleSkill? GetSkillWithList(List<BattleSkill> list, int skillId)
    {
        foreach (var skill in list)
            if (skill.SkillID == skillId) return skill;
        return null;
    }

    public BattleSkill? GetSkillOrMagic(SkillType skillType, int skillIndex)
    {
        // Lets the −1 of SkillIdToIndex be passed straight in, giving null.
        if (skillIndex < 0) return null;
        // For the kinds with a single place, any index from 0 up gives that skill, or null if
        // there is none.
        if (ListOf(skillType) is not { } list) return SingleOf(skillType);
        return skillIndex < list.Count ? list[skillIndex] : null;
    }

    public BattleSkill? GetSkillBySlotIndex(int slotIndex) => SkillSlot.GetValueOrDefault(slotIndex);

    public int NumSkills(SkillType skillType) => ListOf(skillType)?.Count ?? (SingleOf(skillType) is null ? 0 : 1);

    /// <returns>−1 for a skill that the unit doesn't have.</returns>
    public int SkillIdToIndex(SkillType skillType, int skillId)
    {
        for (var i = 0; i < NumSkills(skillType); i++)
            if (GetSkillOrMagic(skillType, i)!.SkillID == skillId) return i;
        return -1;
    }

    /// <summary>Files a skill by its kind.</summary>
    protected bool AddSkill(BattleSkill skill)
    {
        if (ListOf(skill.SkillType) is { } list)
        {
            // Taken before the skill is added, so Index equals its position in the list. Removing
            // or reordering entries would break that.
            skill.Index = list.Count;
            list.Add(skill);
        }
        else if (skill.IsSpecial()) SetSpecialSkill(skill);
        else if (skill.IsAttack()) NormalAttack = skill;
        else return false;
        return true;
    }

    /// <summary>
    /// A new kind of skill needs an arm here or in SingleOf; with neither, NumSkills gives 0 for it
    /// and the lookups by kind give null.
    /// </summary>
    List<BattleSkill>? ListOf(SkillType type) => type switch
    {
        SkillType.SkillTypeNorm => SkillList,
        SkillType.SkillTypeMagic => MagicList,
        SkillType.SkillTypeCast => PrecastList,
        _ => null,
    };

    BattleSkill? SingleOf(SkillType type) => type switch
    {
        SkillType.SkillTypeSpecial => SpecialSkill,
        SkillType.SkillTypeAttack => NormalAttack,
        _ => null,
    };
}
