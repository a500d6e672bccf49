using static Tessary.Battle.Unit.UnitBuffBase;

namespace Tessary.Battle.Unit;

/// <summary>What its buffs make of a unit beside its numbers: its speed, its shield, and what it can't do.</summary>
public sealed class BuffEffects(BattleUnit unit)
{
    public const int NormalTargetability = 100;
    const int LowestTargetability = -3;

    /// <summary>100 % in the battle's ratios.</summary>
    const float Whole = 10000f;

    int spdEditAdd, spdEditMul, spdFix;
    bool hasSpdFix;

    /// <summary>A buff has changed its maximum.</summary>
    bool changesHp, changesMp;

    static ReadOnlySpan<int> TargetabilityTable => [0, 25, 50, 100, 200, 500, 1200, 2500, 5000];

    /// <summary>Its weight when scripts pick a target.</summary>
    public int Targetability { get; set; } = NormalTargetability;

    /// <summary>Its walking speed, in scene units a second. A sub-unit has its main unit's.</summary>
    public float Speed { get => unit.MainUnit != null ? unit.MainUnit.BuffEffects.Speed : field; private set; }

    BattleUnitStatus Status => unit.Status;
    BattleUnitBuff Buffs => unit.Status.Buff;

    /// <summary>Its buffs change at any time, and so do the ratios that they go by.</summary>
    public void Step()
    {
        const int TwoHandsBase = 100;
        if (Status.IsTwoHands)
        {
            var ratio = Buffs.CombineSingleIntFlags(BuffFlag.TwoHands, TwoHandsBase);
            Status.TwoHandsDamageRatio = ratio > 0 ? ratio / Whole : 1;
        }
        var edit = Buffs.FindAllFlagsWithFilter(BuffFlag.SpdEdit, FindFilter.AddMul, 0);
        var fix = Buffs.FindAllFlagsWithFilter(BuffFlag.SpdFix, FindFilter.GetVal, 0);
        // A passive from before the battle lies apart.
        if (!fix.flag) fix = Buffs.FindAllFlagsWithFilter(BuffFlag.SpdFix, FindFilter.GetVal, 0, UnitBank);
        spdEditAdd = edit.par1;
        spdEditMul = edit.par2;
        hasSpdFix = fix.flag;
        spdFix = fix.par1;
        Speed = CalcSpeed(GetSpdParam(out var mul), mul);
    }

    public int GetSpdParam(out int mul)
    {
        mul = hasSpdFix ? 0 : spdEditMul;
        return hasSpdFix ? spdFix : Status.GetMaxStatus(StatusType.Spd, true) + spdEditAdd;
    }

    public static float CalcSpeed(int baseSpd, int spdMul) => (baseSpd * 0.5f + 5) * MathF.Max(1 + spdMul / Whole, 0);

    /// <returns>Whether a buff has changed the maximum of either since the last call.</returns>
    public (bool Hp, bool Mp) TakeNewMaximums()
    {
        var changes = (changesHp, changesMp);
        changesHp = changesMp = false;
        return changes;
    }

    public void OnActivateBuff(Buff buff, bool activate)
    {
        if (activate && !buff.IsActive) return;
        for (var i = 0; i < buff.numFlags; i++)
        {
            switch (buff.GetFlag(i))
            {
                case BuffFlag.SpRecoverValue or BuffFlag.SpRecoverInterval:
                    ApplySpRecoverValue();
                    break;
                case BuffFlag.GuardShieldEdit:
                    ApplyGuardShield();
                    break;
                case BuffFlag.Targetability:
                    ApplyTargetability();
                    break;
                case BuffFlag.Uncontrol:
                    UncontrolByProcess();
                    break;
                case BuffFlag.AddCharaType:
                    CollectCharaTypes();
                    break;
                case BuffFlag.Status:
                    changesHp |= buff.GetActiveParam(i).StatType == StatusType.Hp;
                    changesMp |= buff.GetActiveParam(i).StatType == StatusType.Mp;
                    break;
            }
        }
        if (buff.forStatus) Status.battleDirty = true;
    }

    /// <summary>What the unit has brought along is the base of what the battle makes of its skills' recovery.</summary>
    public void ApplySpRecoverValue()
    {
        var broughtAlong = Buffs.CombineAddMulFlags(BuffFlag.SpRecoverValue, 0, UnitBank);
        var gained = Buffs.CombineAddMulFlags(BuffFlag.SpRecoverValue, 0);
        var interval = Buffs.CombineSingleIntFlags(BuffFlag.SpRecoverInterval);
        foreach (var skill in Status.SkillList)
        {
            skill.SetBaseRecoverParam(broughtAlong);
            skill.SpRecovEdit = gained;
            skill.SpRecovInterval = interval;
            skill.CalcSpRecover();
        }
    }

    void ApplyGuardShield()
    {
        const int ComparedOn = 1000;
        var edit = Buffs.CombineAddMulFlags(BuffFlag.GuardShieldEdit, ComparedOn);
        Status.Guard.Edit(Status.GetMaxStatus(StatusType.Hp, true), edit);
    }

    public void ApplyTargetability()
    {
        var level = Buffs.CombineSingleIntFlags(BuffFlag.Targetability);
        Targetability = TargetabilityTable[Math.Clamp(level - LowestTargetability, 0, TargetabilityTable.Length - 1)];
    }

    void UncontrolByProcess()
    {
        const int Skills = 0, Magic = 1, Both = 2;
        bool noSkills = false, noMagic = false;
        for (var i = Buffs.FindAllFlags(BuffFlag.Uncontrol) - 1; i >= 0; i--)
        {
            noSkills |= FoundValue(i) is Skills or Both;
            noMagic |= FoundValue(i) is Magic or Both;
        }
        Status.SetDisabledByProcess(noSkills, noMagic);
        unit.ApplyBadStatusToPanel(false);
    }

    /// <summary>Its own type stays first, and those that buffs add follow in the order they came.</summary>
    void CollectCharaTypes()
    {
        var types = Status.CharTypes;
        var before = types.Count;
        var used = 1;
        var found = Buffs.FindAllFlags(BuffFlag.AddCharaType);
        for (var i = 0; i < found; i++)
        {
            var type = (CharacterType)FoundValue(i);
            if (!types.Contains(type)) types.Add(type);
            used |= 1 << types.IndexOf(type);
        }
        if (used == (1 << before) - 1) return;
        Status.UnitTriggers.ChgCharTypes = true;
        for (var i = types.Count - 1; i > 0; i--)
            if ((used & 1 << i) == 0) types.RemoveAt(i);
    }

    /// <summary>The first value of one of the flags that the last search found.</summary>
    int FoundValue(int index)
    {
        var found = Indices[index];
        return Buffs.GetBank(BattleBank)[found.buffIdx].GetValues(found.opeIdx) is [var value, ..] ? value : 0;
    }
}
