using Tessary.Battle.Log;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle;

/// <summary>
/// A tap on a skill that its unit can't follow at once: it is tried again in each step, until the skill has begun.
/// </summary>
public sealed partial class BattleManager
{
    /// <param name="Index">Of the skill's button.</param>
    /// <param name="Used">How many skills the unit had used when it was tapped.</param>
    readonly record struct Wish(BattleUnit Unit, BattleSkill Skill, int Index, int Used);

    Wish? wish;

    void BeginWish(BattleUnit unit, int index)
    {
        var skill = index == SpecialButton ? unit.Status.SpecialSkill : unit.Status.SkillList.ElementAtOrDefault(index);
        if (skill is null || !CanPay(unit, skill)) wish = null;
        else
        {
            wish = new(unit, skill, index, unit.NumSkillUsed);
            // Seen and heard, even if something else has to end first.
            unit.Hud.FlashSkill(index);
        }
        Command(unit, index);
    }

    void UpdateWish()
    {
        if (wish is not var (unit, skill, index, used)) return;
        var begins = unit != null && unit.ActiveSkill.skill == skill;
        if (unit == null || unit != OperationUnit || !unit.IsAlive() || !CanPay(unit, skill)
            || begins && unit.NumSkillUsed > used)
            wish = null;
        else if (!unit.Status.IsInBreak && !(begins && unit.nowState != UnitState.Main)
            && !LogMng.IsContains(unit, BtlLogType.ActionDecision))
            Command(unit, index);
    }

    static void Command(BattleUnit unit, int index)
    {
        if (index == SpecialButton) unit.TouchSpecial();
        else unit.TouchSkillBtn(index);
    }

    static bool CanPay(BattleUnit unit, BattleSkill skill) => skill.IsSpecial() ? unit.IsEtherMax() : skill.CheckCost();
}
