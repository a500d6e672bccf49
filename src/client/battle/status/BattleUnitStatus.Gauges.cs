namespace Tessary.Battle.Unit;

/// <summary>HP, MP, ether, and the break gauge with the break that follows it.</summary>
public sealed partial class BattleUnitStatus
{
    /// <summary>Frames that a break lasts.</summary>
    public int BreakTime;
    public float BreakRemain;
    public int BreakCount;
    /// <summary>From the start of a break until the manager ends it, which may be after its time.</summary>
    bool isInBreak;

    public int MpRecoverTimer { get; private set; }

    public bool IsAlive => Current.Hp > 0;

    public bool IsInBreak => BreakRemain > 0;

    ref CurrentStatus Current => ref BattleStatus.Current;

    /// <summary>The frames of a break that pass in one step.</summary>
    float BreakRate => MathF.Pow(
        2, Buff.CombineSingleIntFlags(BuffFlag.BreakTime) * 0.0001f);

    public int GetHp() => Current.Hp;

    public int GetMp() => Current.Mp;

    public int GetVit() => Current.Vit;

    /// <summary>Values without a gauge are always full.</summary>
    public bool IsMax(StatusType type) => GetNowStatus(type, true) >= MaxOf(type);

    public float GetStatusRatio(StatusType type) =>
        type is StatusType.Hp or StatusType.Mp or StatusType.Ether && MaxOf(type) > 0
            ? (float)GetNowStatus(type, true) / MaxOf(type)
            : 0;

    public bool CheckMp(BattleSkill magic) => Current.Mp >= ProcessUtils.CalcSkillCost(magic.CurrentCost);

    public void AddHp(int val)
    {
        if (val >= 0) Current.Hp = Within(Current.Hp + (long)val, MaxOf(StatusType.Hp));
        UnitTriggers.Hp |= val > 0;
    }

    /// <param name="saveLife">A living unit keeps its last point.</param>
    public void DecHp(int val, bool saveLife)
    {
        if (val < 1) return;
        isFresh = false;
        Current.Hp = Math.Max(Current.Hp - val, saveLife && IsAlive ? 1 : 0);
        UnitTriggers.Hp = true;
    }

    public void AddMp(int val)
    {
        if (val >= 0) Current.Mp = Within(Current.Mp + (long)val, MaxOf(StatusType.Mp));
        UnitTriggers.Mp |= val > 0;
    }

    public void DecMp(int val)
    {
        if (val < 1 || Current.Mp == 0) return;
        isFresh = false;
        Current.Mp = Math.Max(Current.Mp - val, 0);
        UnitTriggers.Mp = true;
    }

    public void AddVit(int val) => Current.Vit = Within(Current.Vit + (long)val, MaxOf(StatusType.Vit));

    /// <summary>A broken unit has nothing to lose.</summary>
    /// <returns>This has emptied the gauge: the unit breaks.</returns>
    public bool DecVit(int val)
    {
        if (isInBreak) return false;
        var before = Current.Vit;
        AddVit(-val);
        return before > 0 && Current.Vit == 0;
    }

    public void AddEther(int val) =>
        Current.Ether += Math.Clamp(val, 0, Math.Max(MaxOf(StatusType.Ether) - Current.Ether, 0));

    public void DecEther(int val)
    {
        if (val > 0) Current.Ether = Within(Current.Ether - val, MaxOf(StatusType.Ether));
    }

    /// <param name="mul">A share of the whole gauge.</param>
    /// <param name="buffMul">In ten-thousandths.</param>
    public void EditEther(int add, float mul, int buffAdd, int buffMul)
    {
        var max = MaxOf(StatusType.Ether);
        Current.Ether = Within((long)((buffMul * 0.0001f + 1) * (max * mul + add + buffAdd) + Current.Ether), max);
    }

    /// <summary>The break gauge keeps a point, so that the unit can still be broken.</summary>
    public void ClipNowValue()
    {
        Current.Hp = Within(Current.Hp, MaxOf(StatusType.Hp));
        Current.Mp = Within(Current.Mp, MaxOf(StatusType.Mp));
        Current.Vit = Within(Math.Max(Current.Vit, 1), MaxOf(StatusType.Vit));
    }

    public void LendArmor(int armor, int castArmor) => BattleStatus.LendArmor(armor, castArmor);

    public void InitArenaMp()
    {
        var points = MaxOf(StatusType.Mp) / MpUnit;
        var share = (int)MathF.Ceiling(BattleConstants.ArenaInitialMpPct * 0.0001f * points);
        Current.Mp = Math.Min(share + BattleConstants.ArenaInitialMp, points) * MpUnit;
        MpRecoverTimer = 0;
    }

    /// <summary>One step of the arena, where MP come with time.</summary>
    /// <returns>The points that players see have changed.</returns>
    public bool ArenaRecoverMp()
    {
        var before = Current.Mp;
        var max = MaxOf(StatusType.Mp);
        if (before < max && ++MpRecoverTimer < BattleConstants.ArenaMpRecoverFrame) return false;
        MpRecoverTimer = 0;
        if (before >= max) return false;
        var gain = BattleConstants.ArenaMpRecoverValuePct * 0.0001f * max
            + BattleConstants.ArenaMpRecoverValue * MpUnit;
        Current.Mp = Within(before + (long)MathF.Ceiling(Math.Max(gain, 0)), max);
        return Current.Mp / MpUnit != before / MpUnit;
    }

    public void StartBreak()
    {
        if (isInBreak) return;
        isInBreak = UnitTriggers.EnterBreak = true;
        BreakRemain = BreakTime;
        BreakCount++;
    }

    public void EndBreak()
    {
        if (!isInBreak) return;
        isInBreak = false;
        BreakRemain = 0;
        UnitTriggers.EnterBreak = true;
        if (IsAlive) AddVit(MaxOf(StatusType.Vit));
    }

    public void ShortenBreak(int frames)
    {
        if (IsInBreak) BreakRemain -= BreakRate * frames;
    }

    /// <summary>The break ends with the next step.</summary>
    public void CutDownBreakTime()
    {
        if (IsInBreak) BreakRemain = float.Epsilon;
    }

    static int Within(long value, int max) => (int)Math.Clamp(value, 0, Math.Max(max, 0));

    int MaxOf(StatusType type) => GetMaxStatus(type, true);
}
