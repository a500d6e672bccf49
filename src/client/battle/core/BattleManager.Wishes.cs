using System.Diagnostics.CodeAnalysis;
using Tessary.Battle.Log;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle;

/// <summary>
/// A tap that can't be followed at once, for its unit is busy or a show holds the fight: it is tried again in each
/// step of the fight until it is obeyed.
/// </summary>
public sealed partial class BattleManager
{
    /// <param name="Index">Of the skill's button.</param>
    /// <param name="Used">How many skills the unit had used when it was tapped.</param>
    readonly record struct Wish(BattleUnit Unit, BattleSkill Skill, int Index, int Used);

    void BeginWish(int index)
    {
        if (!TakeWish()) return;
        var unit = OperationUnit;
        var skill = index == SpecialButton ? unit.Status.SpecialSkill : unit.Status.SkillList.ElementAtOrDefault(index);
        if (skill is not null && !unit.Aim.HasTargetFor(skill))
        {
            BattleUtils.PlaySe2(BattleSoundIDs.Refuse);
            return;
        }
        if (skill is not null && CanPay(unit, skill))
        {
            wave.Wish = new(unit, skill, index, unit.NumSkillUsed);
            // Seen and heard, even if something else has to end first.
            unit.Hud.FlashSkill(index);
        }
        if (IsFighting || IsSelecting) Command(unit, index);
    }

    void WishForMagic()
    {
        if (!TakeWish()) return;
        BattleUtils.PlaySe2(BattleSoundIDs.Decide);
        wave.WantsMagic = true;
        if (IsSelecting) ReserveNextState(StateType.Magic, forceChange: true);
    }

    /// <summary>The last one counts. During a choice it confirms that first.</summary>
    [MemberNotNullWhen(true, nameof(OperationUnit))]
    bool TakeWish()
    {
        if (!Allows(HudTouches.Skills) || OperationUnit == null) return false;
        if (IsSelecting) Hud.SelectCurrent();
        ForgetWishes();
        return true;
    }

    void WishForLeader(BattleUnit unit)
    {
        BattleUtils.PlaySe2(BattleSoundIDs.Decide);
        ForgetWishes();
        wave.WantedLeader = unit;
    }

    void ForgetWishes() => (wave.Wish, wave.WantsMagic, wave.WantedLeader) = (null, false, null);

    void FollowWishes()
    {
        FollowWish();
        if (wave.WantedLeader is { Exists: true } leader && IsCalm)
        {
            wave.WantedLeader = null;
            leader.TouchChangeOperation();
        }
        if (wave.WantsMagic && IsCalm && OperationUnit is { Exists: true } unit && unit.IsAlive())
            ReserveNextState(StateType.Magic, forceChange: true);
    }

    /// <summary>Its unit, when it is free, asks before it thinks of something by itself.</summary>
    /// <returns>It has just been taken up.</returns>
    public bool FollowWish()
    {
        if (wave.Wish is not var (unit, skill, index, used)) return false;
        var begins = unit != null && unit.ActiveSkill.skill == skill;
        if (unit == null || unit != OperationUnit || !unit.IsAlive() || !CanPay(unit, skill)
            || begins && unit.NumSkillUsed > used || !begins && !unit.Aim.HasTargetFor(skill))
            wave.Wish = null;
        else if (!unit.Status.IsInBreak && !(begins && unit.nowState != UnitState.Main)
            && !LogMng.IsContains(unit, BtlLogType.ActionDecision))
            return Command(unit, index);
        return false;
    }

    bool Command(BattleUnit unit, int index) =>
        !SkillTurns.IsBlocked && (index == SpecialButton ? unit.TouchSpecial() : unit.TouchSkillBtn(index));

    static bool CanPay(BattleUnit unit, BattleSkill skill) => skill.IsSpecial() ? unit.IsEtherMax() : skill.CheckCost();
}
