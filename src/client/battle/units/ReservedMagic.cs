using System.Diagnostics.CodeAnalysis;

namespace Tessary.Battle.Unit;

/// <summary>A magic that waits until its caster is free to cast it.</summary>
public sealed class ReservedMagic(BattleUnit unit)
{
    ActiveSkill magic;
    BattleUnit? target;

    public bool IsOn => magic.IsValid;
    public int Puid => magic.puid;

    /// <summary>Null as long as it has no target, too.</summary>
    public BattleSkill? Coming => target != null ? magic.skill : null;

    /// <summary>The player has picked a magic, and its record is yet to come.</summary>
    public void Prepare(BattleSkill skill)
    {
        magic.skill = skill;
        magic.puid = 0;
        target = null;
    }

    public void ProcLog(BattleUnit? target, BattleSkill skill, int puid, int randSeed)
    {
        if (!unit.Status.IsAlive) return;
        magic.Set(skill, puid, randSeed);
        this.target = target;
    }

    /// <summary>Hands over the one that can begin.</summary>
    public bool Take(out ActiveSkill skill, [NotNullWhen(true)] out BattleUnit? at)
    {
        skill = magic;
        at = target;
        if (!magic.IsValid || at == null) return false;
        Drop();
        return true;
    }

    public void Drop()
    {
        magic.Clear();
        target = null;
        unit.manager.SkillTurns.GiveUp(unit);
        unit.manager.Specials.GiveUp(unit);
    }
}
