namespace Tessary.Battle.Common;

/// <summary>
/// An operation that can stand on a unit. Carried out, it raises its flag in its buff; without a buff it asks for one
/// on the target. What the flag means is up to whoever looks for it.
/// </summary>
public abstract class ProcOpeBuffGeneric : ProcOpe
{
    /// <summary>So many of the parameters are its values.</summary>
    protected readonly int numValues;

    readonly BuffFlag defenceFlag, offenceFlag;

    /// <param name="keyed">The first value says what the others are for.</param>
    protected ProcOpeBuffGeneric(
        BuffFlag flag, int numValues = 0, bool keyed = false, bool forStatus = false, bool isMiss = false)
    {
        this.flag = flag;
        this.numValues = numValues;
        this.forStatus = forStatus;
        this.isMiss = isMiss;
        if (keyed) valueTypeIndex = 0;
    }

    /// <summary>One that counts for what its owner deals or for what it takes, by its trigger.</summary>
    protected ProcOpeBuffGeneric(BuffFlag offence, BuffFlag defence, int numValues)
    {
        offenceFlag = offence;
        defenceFlag = defence;
        this.numValues = numValues;
    }

    /// <summary>It reports its flag even when it has a buff: the flag may be meant for the bullet.</summary>
    protected virtual bool forceAddFlag => false;

    bool IsPaired => offenceFlag != BuffFlag.None;

    public override bool Register(ILuaUnit unit, in ProcessParam param, int buffUID, int option)
    {
        InitFromParam(param);
        var values = SetParams(param.Params, out var lifeType, out var life);
        if (Amount(values ?? []) is { } amount)
        {
            lifeType = LifeType.Amount;
            life = amount;
        }
        CreateBuff(unit, buffUID, param, lifeType, life, values).MagicNumber = option;
        return true;
    }

    public override Buff NewBuff(int[]? values, BuffFlag flag, LogEditParam? edit)
    {
        FixDebuff(flag, values);
        this.edit = edit ?? this.edit;
        buff = new() { Info = this.edit.Info, Trigger = trigger, forStatus = forStatus };
        buff.Info.IsDebuff = isDebuff;
        buff.SetProcOpe(this, this.flag, values);
        return buff;
    }

    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        FixFlag(flag);
        if (buff != null) trigger = work.procTrigger;
        if (buff != null && !forceAddFlag) Activate(buff, work, work.FlagLife(method));
        else work.SetAddFlag(ref result, flag, isDebuff, method);
        return true;
    }

    public override BuffFlag GetOpeFlag(int[] parameters) =>
        !IsPaired ? flag : isSubjTrigger ? offenceFlag : defenceFlag;

    /// <summary>A buff of the tables says itself whether it harms; otherwise the values tell.</summary>
    protected void FixDebuff(BuffFlag flag, int[]? values)
    {
        if (buffID == 0 && values != null) isDebuff = Harms(values);
        FixFlag(flag);
    }

    protected virtual void FixFlag(BuffFlag flag)
    {
        if (IsPaired) this.flag = GetOpeFlag([]);
        else if (flag != BuffFlag.None) this.flag = flag;
    }

    protected virtual bool Harms(int[] values) => false;

    /// <summary>For a passive that is used up: how much of it there is.</summary>
    protected virtual int? Amount(int[] values) => null;

    protected void Activate(Buff holder, ProcessWork work, LifeType life) =>
        holder.ActivateFlag(flag, GetCombineInfo(), life, valueTypeIndex, work.parameters, 1);

    int[]? SetParams(int[]? procParams, out LifeType lifeType, out int life)
    {
        var row = ProcessMst!;
        var followsStatus = ProcessWork.IsStatusTrigger((ProcTrigger)row.Trigger);
        lifeType = followsStatus ? LifeType.Status : LifeType.Ever;
        life = followsStatus ? row.Trigger : 1;
        // A process that gives a buff starts with the buff's life.
        var count = allValues ? procParams?.Length ?? 0 : numValues + (row.Method == (int)ProcMethod.Buff ? 1 : 0);
        return count < 1 ? null : CopyParam(procParams, count);
    }
}

/// <summary>One number, after the key if there is one. Of a group of buffs the strongest counts.</summary>
public abstract class ProcOpeBuffSingleInt : ProcOpeBuffGeneric
{
    protected ProcOpeBuffSingleInt(BuffFlag flag, bool keyed = false, bool forStatus = false)
        : base(flag, keyed ? 2 : 1, keyed, forStatus) { }

    protected ProcOpeBuffSingleInt(BuffFlag offence, BuffFlag defence) : base(offence, defence, 1) { }

    public override BuffCombineInfo GetCombineInfo() =>
        new() { type = BuffCombineType.SingleInt, paramIndex = numValues - 1 };

    protected override bool Harms(int[] values) => values.Length >= numValues && values[numValues - 1] < 0;
}

/// <summary>Add, multiply and add after; with a key before them only the first two.</summary>
public abstract class ProcOpeBuffAddMul : ProcOpeBuffGeneric
{
    protected ProcOpeBuffAddMul(
        BuffFlag flag, int numValues = 3, bool keyed = false, bool forStatus = false, bool isMiss = false)
        : base(flag, numValues, keyed, forStatus, isMiss) { }

    protected ProcOpeBuffAddMul(BuffFlag offence, BuffFlag defence, int numValues)
        : base(offence, defence, numValues) { }

    /// <summary>As with a cost: more is worse.</summary>
    protected virtual bool MoreHarms => false;

    public override BuffCombineInfo GetCombineInfo() => valueTypeIndex == 0
        ? new() { type = BuffCombineType.AddMul, paramIndex = 1, numParams = 2 }
        : new() { type = BuffCombineType.AddMul, numParams = numValues };

    protected override bool Harms(int[] values)
    {
        var combine = GetCombineInfo();
        return values.Skip(combine.paramIndex).Take(combine.numParams).Any(value => MoreHarms ? value > 0 : value < 0);
    }
}

/// <summary>A chance and what it brings.</summary>
public abstract class ProcOpeBuffProbabilityAndValue(BuffFlag flag) : ProcOpeBuffGeneric(flag, 2)
{
    public override BuffCombineInfo GetCombineInfo() => new() { type = BuffCombineType.Probability };
}

/// <summary>Holds a script's place in a buff; the flags that the script raises join it there.</summary>
public sealed class ProcOpeByScript : ProcOpeBuffGeneric
{
    public ProcOpeByScript() : base(BuffFlag.ByScript) => allValues = true;

    public override Buff NewBuff(int[]? values, BuffFlag flag, LogEditParam? edit)
    {
        var made = base.NewBuff(values, flag, edit);
        made.byScript = true;
        return made;
    }

    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result,
        ProcMethod method) =>
        false;
}
