using static Tessary.Battle.Unit.UnitBuffBase;

namespace Tessary.Battle.Unit;

// HP, MP and ether, what skills cost, and how fast it is. MP and ether count in thousandths of a shown point.
public abstract partial class BattleUnit
{
    const int Point = 1000;

    /// <summary>100 % in the battle's ratios.</summary>
    const float Whole = 10000f;

    const int NoMagicCost = 9999 * Point;

    public int maxCastLv;
    public int maxCastBuffUID;

    /// <summary>What its cheapest magic costs.</summary>
    public int minMagicCost;

    int spdEditAdd, spdEditMul, spdFix;
    bool hasSpdFix;

    /// <summary>Its walking speed, in scene units a second. A sub-unit has its main unit's.</summary>
    public float finalSpd { get => MainUnit != null ? MainUnit.finalSpd : field; private set; }

    public virtual void AddHp(int val) => Status.AddHp(val);
    public virtual void DecHp(int val, bool saveLife) => Status.DecHp(val, saveLife);
    public virtual void AddMp(int val) => Status.AddMp(val);
    public virtual void DecMp(int val) => Status.DecMp(val);
    public virtual void DecEther(int val) => Status.DecEther(val);
    public virtual void OnUpdateMp() { }
    public virtual void OnCalculatedStatus() { }

    public virtual void AddEther(int val, int actionID)
    {
        ProcessWork.CheckEtherPower(this, out var add, out var mul, actionID);
        Status.AddEther((int)MathF.Round((1 + mul / Whole) * (val + add)));
    }

    public virtual void EditEther(int add, float mul, int actionID)
    {
        ProcessWork.CheckEtherPower(this, out var buffAdd, out var buffMul, actionID);
        Status.EditEther(add, mul, buffAdd, buffMul);
    }

    public bool IsEtherMax() => Status.IsMax(StatusType.Ether);

    /// <summary>
    /// Whether it can pay for the active skill; with <paramref name="reduce"/> it does. Enemies never pay.
    /// </summary>
    bool DecSkillCost(bool reduce)
    {
        if (this is EnemyUnit) return true;
        var skill = ActiveSkill.skill!;
        var pays = reduce && !IgnoreSkillCost;
        switch (ActiveSkill.SkillType)
        {
            case SkillType.SkillTypeNorm:
                if (!IgnoreSkillCost && !skill.CheckCost()) return false;
                skillCurSp = skill.Sp.ValueNormalized;
                skillAftSp = pays ? skillCurSp - 1 : skillCurSp;
                if (pays) skill.DecSp();
                break;
            case SkillType.SkillTypeMagic or SkillType.SkillTypeCast:
                if (!IgnoreSkillCost && !Status.CheckMp(skill)) return false;
                skillCurSp = Status.GetMp() / Point;
                skillAftSp = pays ? skillCurSp - skill.CurrentCost / Point : skillCurSp;
                if (pays) DecMp(skill.CurrentCost);
                break;
            case SkillType.SkillTypeSpecial when reduce:
                (skillCurSp, skillAftSp) = (1, 0);
                DecEther(Status.GetMaxStatus(StatusType.Ether, true));
                break;
            case SkillType.SkillTypeSpecial or SkillType.SkillTypeAttack:
                skillCurSp = skillAftSp = 1;
                break;
        }
        // Asking must not use up a free skill before it is paid.
        if (reduce) IgnoreSkillCost = false;
        return true;
    }

    public bool CheckMaxCastLevel(int buffUID, SkillRole skillRole) =>
        maxCastBuffUID == 0 || buffUID == maxCastBuffUID || !IsCastRole(skillRole);

    static bool IsCastRole(SkillRole role) => role is SkillRole.SkillRoleCast2 or SkillRole.SkillRoleCast3;

    /// <summary>Works out what its buffs make of its magics' costs, its second weapon and its speed.</summary>
    public void UpdateMagicCostRate()
    {
        const int TwoHandsBase = 100;
        Status.UnitTriggers.NewCastLv = maxCastLv = 1;
        maxCastBuffUID = 0;
        minMagicCost = NoMagicCost;
        foreach (var magic in Status.MagicList)
            CalcMagicCost(magic);

        if (Status.IsTwoHands)
        {
            var ratio = Status.Buff.CombineSingleIntFlags(BuffFlag.TwoHands, TwoHandsBase);
            Status.TwoHandsDamageRatio = ratio > 0 ? ratio / Whole : 1;
        }

        var edit = FindFlags(BuffFlag.SpdEdit, FindFilter.AddMul);
        var fix = FindFlags(BuffFlag.SpdFix, FindFilter.GetVal);
        (spdEditAdd, spdEditMul, hasSpdFix, spdFix) = (edit.par1, edit.par2, fix.flag, fix.par1);
        finalSpd = CalcSpeed(GetSpdParam(out var mul), mul);
    }

    /// <summary>No buff brings a magic that costs anything below one point.</summary>
    void CalcMagicCost(BattleSkill skill)
    {
        var (buffs, mst) = (Status.Buff, skill.Mst);
        int add = 0, mul = 0, postAdd = 0;
        if (skill.Cost > 0)
        {
            var forRole = FindFlags(BuffFlag.SkillRole, FindFilter.TypeFilter, (int)mst.SkillRole).count;
            Sum(forRole, CombineFilter.MagicFilter, skill.Index);
            Sum(FindAllFlags(BuffFlag.MpCostElem), CombineFilter.CompareVal0, mst.Element);
            Sum(FindAllFlags(BuffFlag.MpCostID), CombineFilter.CompareVal0, mst.SkillId);
        }
        skill.CurrentCost = skill.Cost > 0
            ? Math.Max(BuffAddMul.Calc(skill.Cost, add * Point, mul, postAdd * Point), Point)
            : skill.Cost;
        if (!IsCastRole(mst.SkillRole)) minMagicCost = Math.Min(minMagicCost, skill.CurrentCost);

        void Sum(int found, CombineFilter filter, int value)
        {
            if (found == 0) return;
            var slots = buffs.CombineBuffsWithFilter(found, skill.Cost, filter, value);
            CombineAddMulsSimple(slots, out var moreAdd, out var moreMul, out var morePostAdd);
            (add, mul, postAdd) = (add + moreAdd, mul + moreMul, postAdd + morePostAdd);
        }
    }

    public int GetSpdParam(out int mul)
    {
        mul = hasSpdFix ? 0 : spdEditMul;
        return hasSpdFix ? spdFix : Status.GetMaxStatus(StatusType.Spd, true) + spdEditAdd;
    }

    public static float CalcSpeed(int baseSpd, int spdMul) => (baseSpd * 0.5f + 5) * MathF.Max(1 + spdMul / Whole, 0);
}
