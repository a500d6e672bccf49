namespace Tessary.Battle.Data;

/// <summary>One skill of a unit in battle, with the gauge that pays for it.</summary>
public sealed class BattleSkill
{
    /// <summary>Without edits a gauge gains a thousand points in sixty frames.</summary>
    const int RecoverPerPeriod = 1000, PeriodFrames = 60;
    const int Whole = 10000;

    /// <summary>Names the skill in the battle log.</summary>
    public int RUID;
    public SkillMst Mst;
    public int SkillLv;
    public TimerPoint Sp;
    public int Cost;
    /// <summary>What the unit's buffs make of the cost.</summary>
    public int CurrentCost;
    /// <summary>Among the unit's skills of its type.</summary>
    public int Index;
    public int SlotIndex;
    public bool Hidden;
    public int SortGroup;
    public int SortOrder;
    /// <summary>Where its motion starts when it follows another skill; −1 when it can't.</summary>
    public int GroundReStartFrame = -1, SkyReStartFrame = -1;
    public bool IsDisabled;
    public BuffAddMul SpRecovEdit;
    /// <summary>In ten-thousandths; positive is faster.</summary>
    public int SpRecovInterval;

    int baseRecoverVal = RecoverPerPeriod;

    public BattleSkill(SkillMst mst, int lv, int index)
    {
        Mst = mst;
        SkillLv = lv;
        Index = index;
        Sp = new(0, mst.Sp, 1, (float)RecoverPerPeriod / PeriodFrames, 0, Math.Max(mst.SpStack - 1, 0));
        Cost = CurrentCost = mst.Sp;
    }

    public int SkillID => Mst.SkillId;

    public SkillType SkillType => (SkillType)Mst.SkillType;

    public bool IsNormal() => SkillType == SkillType.SkillTypeNorm;

    public bool IsMagic() => SkillType is SkillType.SkillTypeMagic or SkillType.SkillTypeCast;

    public bool IsSummon() => SkillType == SkillType.SkillTypeSummon;

    public bool IsSpecial() => SkillType == SkillType.SkillTypeSpecial;

    public bool IsAttack() => SkillType == SkillType.SkillTypeAttack;

    /// <summary>What the passives that the unit brings into battle make of its recovery.</summary>
    public void SetBaseRecoverParam(in BuffAddMul edit) =>
        baseRecoverVal = (int)MathF.Ceiling(EditedRecovery(RecoverPerPeriod, edit));

    public void CalcSpRecover()
    {
        var points = EditedRecovery(baseRecoverVal, SpRecovEdit);
        var period = (float)(Whole - Math.Min(0, SpRecovInterval)) / (Whole + Math.Max(0, SpRecovInterval));
        Sp.Recovery = period > 0 ? points / (period * PeriodFrames) : 0;
    }

    public void UpdateMe() => Sp.UpdateMe();

    public bool CheckCost()
    {
        if (BattleDebug.IsSet(BattleDebug.DebugFlg.SkillCostIgnore)) return true;
        var cost = ProcessUtils.CalcSkillCost(CurrentCost);
        return cost == 0 || Sp.NowStack >= 1 || Sp.Now >= cost;
    }

    public void DecSp() => Sp.DecPoint(CurrentCost);

    public void EditSp(int add, float mul) => Sp.Edit(add, mul);

    public void RecoveryFull() => Sp.FullCharge();

    /// <summary>With an empty gauge, and without what buffs did to its recovery.</summary>
    public BattleSkill Clone() => new(Mst, SkillLv, Index)
    {
        CurrentCost = CurrentCost,
        SlotIndex = SlotIndex,
        Hidden = Hidden,
        SortGroup = SortGroup,
        SortOrder = SortOrder,
        GroundReStartFrame = GroundReStartFrame,
        SkyReStartFrame = SkyReStartFrame,
        IsDisabled = IsDisabled,
        SpRecovInterval = SpRecovInterval,
    };

    static float EditedRecovery(int points, in BuffAddMul edit) =>
        Math.Max(Math.Max(1 + edit.mul * 0.0001f, 0) * Math.Max(points + edit.add, 0) + edit.postAdd, 0);
}
