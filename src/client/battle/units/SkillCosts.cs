/*
 * Tells whether a unit can afford a skill, takes the price from its SP, MP or ether, and keeps the
 * points before and after. CanPay and Pay both run Charge, which deducts only when paying, so the
 * two can't disagree on the price. Step must run after buffs change, because Charge reads the
 * CurrentCost that Step left on each magic.
 */
using static Tessary.Battle.Unit.BattleUnit;
using static Tessary.Battle.Unit.UnitBuffBase;

namespace Tessary.Battle.Unit;

/// <summary>What a unit's skills cost it, and what it has paid for the last. Enemies never pay.</summary>
public sealed class SkillCosts(BattleUnit unit)
{
    /// <summary>The next skill is free.</summary>
    public bool AreWaived { get; set; }

    /// <summary>What the last skill was paid from.</summary>
    public float PointsBefore { get; private set; }

    public float PointsAfter { get; private set; }

    /// <summary>
    /// Asking overwrites PointsBefore and PointsAfter too, so read what a payment left before
    /// asking again.
    /// </summary>
    public bool CanPay(in ActiveSkill active) => Charge(active, pays: false);

    /// <summary>Asking doesn't use up a free skill; paying does.</summary>
    public void Pay(in ActiveSkill active)
    {
        Charge(active, pays: true);
        AreWaived = false;
    }

    bool Charge(in ActiveSkill active, bool pays)
    {
        // Enemies leave with both at 0, before the skill is touched, and so do skill types without
        // a case below.
        PointsBefore = PointsAfter = 0;
        if (unit is EnemyUnit) return true;
        var status = unit.Status;
        var skill = active.skill!;
        var isCharged = pays && !AreWaived;
        switch (active.SkillType)
        {
            case SkillType.SkillTypeNorm:
                if (!AreWaived && !skill.CheckCost()) return false;
                PointsBefore = skill.Sp.ValueNormalized;
                // PointsBefore is read before DecSp, so 3 points become 3 and 2, or 3 and 3 when
                // the skill is free or only asked about.
                PointsAfter = isCharged ? PointsBefore - 1 : PointsBefore;
                if (isCharged) skill.DecSp();
                break;
            case SkillType.SkillTypeMagic or SkillType.SkillTypeCast:
                if (!AreWaived && !status.CheckMp(skill)) return false;
                PointsBefore = status.GetMp() / Point;
                PointsAfter = isCharged ? PointsBefore - skill.CurrentCost / Point : PointsBefore;
                if (isCharged) unit.DecMp(skill.CurrentCost);
                break;
            // PointsAfter keeps its 0, so a paid special shows 1 falling to 0. Merely asking falls
            // through to the next case, which doesn't look at the ether; TouchSpecial does that
            // itself.
            case SkillType.SkillTypeSpecial when pays:
                PointsBefore = 1;
                unit.DecEther(status.GetMaxStatus(StatusType.Ether, true));
                break;
            case SkillType.SkillTypeSpecial or SkillType.SkillTypeAttack:
                PointsBefore = PointsAfter = 1;
                break;
        }
        return true;
    }

    /// <summary>What its buffs make of its magics' costs now.</summary>
    public void Step()
    {
        // Starts from the fixed Cost each time, so repeated steps don't pile up the same buffs.
        foreach (var magic in unit.Status.MagicList)
            magic.CurrentCost = CostOf(magic);
    }

    /// <summary>No buff brings a magic that costs anything below one point.</summary>
    int CostOf(BattleSkill magic)
    {
        // Leaves early, or the floor of one point below would put a price on a free magic.
        if (magic.Cost <= 0) return magic.Cost;
        var buffs = unit.Status.Buff;
        var mst = magic.Mst;
        var edit = new BuffAddMul();
        var forRole = buffs.FindAllFlagsWithFilter(BuffFlag.SkillRole, FindFilter.TypeFilter, (int)mst.SkillRole).count;
        Sum(forRole, CombineFilter.MagicFilter, magic.Index);
        Sum(buffs.FindAllFlags(BuffFlag.MpCostElem), CombineFilter.CompareVal0, mst.Element);
        Sum(buffs.FindAllFlags(BuffFlag.MpCostID), CombineFilter.CompareVal0, mst.SkillId);
        return Math.Max(BuffAddMul.Calc(magic.Cost, edit.add * Point, edit.mul, edit.postAdd * Point), Point);

        // Only the count of the latest search is handed over, so each search is combined before
        // the next one runs.
        void Sum(int found, CombineFilter filter, int value)
        {
            if (found == 0) return;
            edit += CombineAddMulsSimple(buffs.CombineBuffsWithFilter(found, magic.Cost, filter, value));
        }
    }
}
