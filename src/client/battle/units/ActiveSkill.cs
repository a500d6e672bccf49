namespace Tessary.Battle.Unit;

/// <summary>A skill under way or reserved, with what makes its timeline play the same in a replay.</summary>
public struct ActiveSkill
{
    public BattleSkill? skill;

    /// <summary>The play id of its timeline.</summary>
    public int puid;

    public int randSeed;
    public int skipFrame;
    public int actionID;

    public readonly bool IsValid => skill != null;

    /// <summary>0 without a skill.</summary>
    public readonly SkillType SkillType => (SkillType)(skill?.Mst.SkillType ?? 0);

    public readonly bool IsSpecial => SkillType == SkillType.SkillTypeSpecial;
    public readonly bool IsAttack => SkillType == SkillType.SkillTypeAttack;
    public readonly bool IsMagic => SkillType is SkillType.SkillTypeMagic or SkillType.SkillTypeCast;

    public void Set(BattleSkill? skill, int puid, int randSeed) =>
        this = new ActiveSkill { skill = skill, puid = puid, randSeed = randSeed };

    public void Clear()
    {
        skill = null;
        puid = 0;
        randSeed = 0;
    }
}
