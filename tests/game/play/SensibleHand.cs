using Tessary.Battle.Data;

namespace Vantrel.Tests;

/// <summary>
/// Plays a battle simply, but sensibly: it leads one unit, heals in need, keeps the special for a break, and taps each
/// skill that glows.
/// </summary>
public sealed class SensibleHand(BattleManager battle)
{
    const int FramesATap = 15;
    const float Need = 0.5f;

    int frames;

    /// <summary>Once a frame.</summary>
    public void Play()
    {
        if (++frames % FramesATap != 0 || !battle.IsNowState(BattleManager.StateType.Main)
            || battle.OperationUnit is not { Exists: true } led)
            return;
        var inNeed = battle.PlayerParty.UnitList.Exists(static unit => unit.IsAlive()
            && unit.GetNowStatus(StatusType.Hp, false) < Need * unit.GetMaxStatus(StatusType.Hp, true));
        var breaks = battle.EnemyParty.UnitList.Exists(static foe => foe.IsAlive() && foe.Status.IsInBreak);
        if (breaks && led.IsEtherMax()) battle.OnTouchSpecialBtn();
        else if (led.Status.SkillList.FindIndex(IsWorthIt) is >= 0 and var skill) battle.OnTouchSkill(skill);

        bool IsWorthIt(BattleSkill skill) =>
            skill.CheckCost() && (inNeed || skill.Mst.SkillRole != SkillRole.SkillRoleHeal);
    }
}
