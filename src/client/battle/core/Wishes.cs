using System.Diagnostics.CodeAnalysis;
using Tessary.Battle.Log;
using static Tessary.Battle.BattleManager;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle;

/// <summary>
/// The taps that can't be followed at once, for their unit is busy or a show holds the fight: they are tried again in
/// each step of the fight until they are obeyed. Of skills the last one waits behind the one that was tapped before.
/// </summary>
public sealed class Wishes(BattleManager battle)
{
    /// <param name="Index">Of the skill's button.</param>
    /// <param name="Used">How many skills the unit had used when it was tapped.</param>
    readonly record struct SkillWish(BattleUnit Unit, BattleSkill Skill, int Index, int Used);

    /// <param name="Menu">The magic's, or the choice of a target or a leader.</param>
    readonly record struct MenuWish(BattleUnit Unit, StateType Menu);

    SkillWish? skillWish, nextSkillWish;
    MenuWish? menuWish;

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
            // Seen and heard, even if something else has to end first.
            unit.Hud.FlashSkill(index);
            var wish = new SkillWish(unit, skill, index, unit.Performance.NumSkillUsed);
            if (skillWish is not { } first || !IsOpen(first))
            {
                skillWish = wish;
                nextSkillWish = null;
            }
            else if (first.Skill != skill) nextSkillWish = wish;
            if (skillWish != wish && !unit.Status.IsInBreak) return;
        }
        if (battle.IsFighting || battle.IsSelecting) Command(unit, index);
    }

    public void ForMagic()
    {
        if (!TakeTap(out var unit)) return;
        BattleUtils.PlaySe2(BattleSoundIDs.Decide);
        menuWish = new(unit, StateType.Magic);
        if (battle.IsSelecting) Open(StateType.Magic);
    }

    /// <summary>What opens at once has a sound of its own.</summary>
    public void ForChoice(StateType choice)
    {
        if (!TakeTap(out var unit)) return;
        menuWish = new(unit, choice);
        if (battle.Menus.CanOpen(choice)) Open(choice);
        else BattleUtils.PlaySe2(BattleSoundIDs.Decide);
    }

    public void ForLeader(BattleUnit unit)
    {
        BattleUtils.PlaySe2(BattleSoundIDs.Decide);
        skillWish = null;
        nextSkillWish = null;
        menuWish = null;
        leader = unit;
    }

    /// <summary>It is open, or the player has turned to another unit.</summary>
    public void DropMenu() => menuWish = null;

    public void Follow()
    {
        FollowSkill();
        if (leader is { Exists: true } next && battle.IsCalm)
        {
            leader = null;
            next.Commands.TouchChangeOperation();
        }
        if (menuWish is not { } wish) return;
        if (!IsLed(wish.Unit)) menuWish = null;
        else if (battle.Menus.CanOpen(wish.Menu)) Open(wish.Menu);
    }

    /// <summary>The skill's unit, when it is free, asks before it thinks of something by itself.</summary>
    /// <returns>It has just been taken up.</returns>
    public bool FollowSkill()
    {
        if (skillWish is { } first && !IsOpen(first))
        {
            skillWish = nextSkillWish is { } next ? next with { Used = next.Unit.Performance.NumSkillUsed } : null;
            nextSkillWish = null;
        }
        if (skillWish is not { } wish || !IsOpen(wish)) return false;
        var unit = wish.Unit;
        var isOnItsWay = Begins(wish) && unit.nowState != UnitState.Main;
        return !unit.Status.IsInBreak && !isOnItsWay && !battle.LogMng.IsContains(unit, BtlLogType.ActionDecision)
            && Command(unit, wish.Index);
    }

    /// <summary>It can still be followed, and hasn't been.</summary>
    bool IsOpen(in SkillWish wish) =>
        IsLed(wish.Unit) && CanPay(wish.Unit, wish.Skill)
        && (Begins(wish) ? wish.Unit.Performance.NumSkillUsed <= wish.Used : wish.Unit.Aim.HasTargetFor(wish.Skill));

    /// <summary>With the unit its wishes end.</summary>
    bool IsLed(BattleUnit unit) => unit != null && unit == battle.OperationUnit && unit.IsAlive();

    static bool Begins(in SkillWish wish) => wish.Unit.Intent.Skill.skill == wish.Skill;

    /// <summary>During a choice it confirms that first.</summary>
    bool TakeTap([NotNullWhen(true)] out BattleUnit? unit)
    {
        unit = null;
        if (!battle.Allows(HudTouches.Skills) || battle.OperationUnit == null) return false;
        if (battle.IsSelecting) battle.Hud.SelectCurrent();
        menuWish = null;
        leader = null;
        unit = battle.OperationUnit;
        return true;
    }

    void Open(StateType menu) => battle.ReserveNextState(menu, forceChange: menu == StateType.Magic);

    bool Command(BattleUnit unit, int index) => !battle.SkillTurns.IsBlocked
        && (index == SpecialButton ? unit.Commands.TouchSpecial() : unit.Commands.TouchSkillBtn(index));

    static bool CanPay(BattleUnit unit, BattleSkill skill) => skill.IsSpecial() ? unit.IsEtherMax() : skill.CheckCost();
}
