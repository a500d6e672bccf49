using System.Diagnostics.CodeAnalysis;
using Tessary.Battle.Log;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle;

/// <summary>
/// The last tap that can't be followed at once, for its unit is busy or a show holds the fight: it is tried again in
/// each step of the fight until it is obeyed.
/// </summary>
public sealed class Wishes(BattleManager battle)
{
    /// <param name="Index">Of the skill's button.</param>
    /// <param name="Used">How many skills the unit had used when it was tapped.</param>
    readonly record struct SkillWish(BattleUnit Unit, BattleSkill Skill, int Index, int Used);

    SkillWish? skillWish;
    bool wantsMagic;
    BattleUnit? leader;

    public void ForSkill(int index)
    {
        if (!TakeTap(out var unit)) return;
        var skill = index == SpecialButton ? unit.Status.SpecialSkill : unit.Status.SkillList.ElementAtOrDefault(index);
        if (skill is not null && !unit.Aim.HasTargetFor(skill))
        {
            BattleUtils.PlaySe2(BattleSoundIDs.Refuse);
            return;
        }
        if (skill is not null && CanPay(unit, skill))
        {
            skillWish = new(unit, skill, index, unit.NumSkillUsed);
            // Seen and heard, even if something else has to end first.
            unit.Hud.FlashSkill(index);
        }
        if (battle.IsFighting || battle.IsSelecting) Command(unit, index);
    }

    public void ForMagic()
    {
        if (!TakeTap(out _)) return;
        BattleUtils.PlaySe2(BattleSoundIDs.Decide);
        wantsMagic = true;
        if (battle.IsSelecting) OpenMagic();
    }

    public void ForLeader(BattleUnit unit)
    {
        BattleUtils.PlaySe2(BattleSoundIDs.Decide);
        Forget();
        leader = unit;
    }

    /// <summary>The magic's choice is open.</summary>
    public void OnMagicOpened() => wantsMagic = false;

    public void Follow()
    {
        FollowSkill();
        if (leader is { Exists: true } next && battle.IsCalm)
        {
            leader = null;
            next.TouchChangeOperation();
        }
        if (wantsMagic && battle.IsCalm && battle.OperationUnit is { Exists: true } unit && unit.IsAlive()) OpenMagic();
    }

    /// <summary>The skill's unit, when it is free, asks before it thinks of something by itself.</summary>
    /// <returns>It has just been taken up.</returns>
    public bool FollowSkill()
    {
        if (skillWish is not var (unit, skill, index, used)) return false;
        var begins = unit != null && unit.ActiveSkill.skill == skill;
        if (unit == null || unit != battle.OperationUnit || !unit.IsAlive() || !CanPay(unit, skill)
            || begins && unit.NumSkillUsed > used || !begins && !unit.Aim.HasTargetFor(skill))
            skillWish = null;
        else if (!unit.Status.IsInBreak && !(begins && unit.nowState != UnitState.Main)
            && !battle.LogMng.IsContains(unit, BtlLogType.ActionDecision))
            return Command(unit, index);
        return false;
    }

    /// <summary>The last one counts. During a choice it confirms that first.</summary>
    bool TakeTap([NotNullWhen(true)] out BattleUnit? unit)
    {
        unit = null;
        if (!battle.Allows(HudTouches.Skills) || battle.OperationUnit == null) return false;
        if (battle.IsSelecting) battle.Hud.SelectCurrent();
        Forget();
        unit = battle.OperationUnit;
        return true;
    }

    void Forget() => (skillWish, wantsMagic, leader) = (null, false, null);

    void OpenMagic() => battle.ReserveNextState(BattleManager.StateType.Magic, forceChange: true);

    bool Command(BattleUnit unit, int index) => !battle.SkillTurns.IsBlocked
        && (index == SpecialButton ? unit.TouchSpecial() : unit.TouchSkillBtn(index));

    static bool CanPay(BattleUnit unit, BattleSkill skill) => skill.IsSpecial() ? unit.IsEtherMax() : skill.CheckCost();
}
