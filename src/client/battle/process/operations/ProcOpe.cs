using Tessary.Battle.Log;

namespace Tessary.Battle.Common;

/// <summary>
/// What a process does. An operation is either made for one use and carried out at once, or it stands on a unit in a
/// buff and is carried out whenever the buff's trigger fires.
/// </summary>
public abstract class ProcOpe
{
    /// <summary>Under which it sits in a buff.</summary>
    public BuffFlag flag;
    /// <summary>It belongs to the side that attacks.</summary>
    public bool isSubjTrigger;
    public bool isDebuff;
    /// <summary>When it fails, the bullet has missed.</summary>
    public bool isMiss;
    /// <summary>The owner's status has to be worked out anew when the buff comes or goes.</summary>
    public bool forStatus;
    /// <summary>The buff keeps all parameters, for a script or a condition to read.</summary>
    public bool allValues;
    /// <summary>The parameter that says what the value is for (an element, a skill); −1 for none.</summary>
    public int valueTypeIndex = -1;

    public int buffID;
    public int processID;
    public ProcessMst? ProcessMst;
    public ProcessParam param;
    public ProcTrigger trigger;
    /// <summary>Of the skill that has given the buff.</summary>
    public SkillRole skillRole;

    public Buff? buff;
    public LogEditParam edit;

    protected virtual BuffFlag SavedFlag => flag;

    /// <summary>Makes it a passive of the unit; false for an operation that can't be one.</summary>
    public virtual bool Register(ILuaUnit unit, in ProcessParam param, int buffUID, int option)
    {
        InitFromParam(param);
        return false;
    }

    public virtual Buff? NewBuff(int[]? values, BuffFlag flag, LogEditParam? edit) => null;

    public virtual BuffCombineInfo GetCombineInfo() => default;

    /// <summary>False when it fails on this target; true also when there is nothing to do.</summary>
    public abstract bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method);

    public virtual BuffFlag GetOpeFlag(int[] parameters) => flag;

    public void InitFromParam(in ProcessParam param)
    {
        (this.param, processID) = (param, param.ProcessID);
        ProcessMst = param.ProcessMst ?? MstManager.Instance.GetProcessMst(processID);
        SetTrigger((ProcTrigger)param.Trigger);
        allValues = flag == BuffFlag.ByScript || ProcessMst.AllValues;
    }

    public void InitFromBuffMst(BuffMst row, int processID)
    {
        (this.processID, buffID, isDebuff, allValues) = (processID, row.BuffId, row.isDebuff, row.AllValues);
        ProcessMst ??= MstManager.Instance.GetProcessMst(processID);
        SetTrigger((ProcTrigger)row.Trigger);
    }

    public void InitFromWork(ProcessWork work, int targUnitId)
    {
        SetTrigger(work.procTrigger);
        if (work.bulletWork?.unit is { } shooter) isSubjTrigger = shooter.GetUniqueID() == targUnitId;
        processID = work.currentProcess?.ProcessId ?? work.procParam.ProcessID;
    }

    /// <summary>From <paramref name="ofs"/> on; all that follow for a count of 0. Missing values are 0.</summary>
    public static int[] CopyParam(ReadOnlySpan<int> values, int num, int ofs = 0)
    {
        values = values[ofs..];
        var copy = new int[num == 0 ? values.Length : num];
        values[..Math.Min(copy.Length, values.Length)].CopyTo(copy);
        return copy;
    }

    public void Save(ref BuffOpeSave dst)
    {
        dst.ope =
        [
            (int)SavedFlag, buffID, processID, (int)trigger, (int)skillRole, valueTypeIndex, edit.Info.Affiliation,
            param.Affiliation, param.LocalID, param.PassiveID, param.Probability, param.Params?.Length ?? 0,
        ];
        if (param.Params.AsSpan().LastIndexOfAnyExcept(0) is >= 0 and var last) dst.opr = param.Params![..(last + 1)];
    }

    public void Load(in BuffOpeSave src)
    {
        var saved = CopyParam(src.ope, 12);
        if (this is not ProcOpeStatEdit) flag = (BuffFlag)saved[0];
        (buffID, processID, trigger, skillRole) = (saved[1], saved[2], (ProcTrigger)saved[3], (SkillRole)saved[4]);
        (valueTypeIndex, edit.Info.Affiliation) = (saved[5], saved[6]);
        if (processID != 0)
        {
            ProcessMst = MstManager.Instance.GetProcessMst(processID);
            param.FromProcessMst(ProcessMst);
        }
        if (buffID != 0) param.FromBuffMst(MstManager.Instance.GetBuffMst(buffID), processID);
        (param.Affiliation, param.LocalID, param.PassiveID, param.Probability) =
            (saved[7], saved[8], saved[9], saved[10]);
        param.Params = saved[11] > 0 ? CopyParam(src.opr, Math.Min(saved[11], byte.MaxValue)) : [];
    }

    protected Buff CreateBuff(ILuaUnit unit, int buffUID, in ProcessParam param, LifeType lifeType, int life,
        int[]? values)
    {
        edit = default;
        edit.FromProcParam(param);
        (edit.Info.LifeType, edit.Info.Life, edit.Info.BuffUID) = (lifeType, life, buffUID);
        var made = NewBuff(values, flag, edit)!;
        unit.AddBuffFlag(this, made, ProcessMst?.TimelineID ?? 0);
        return made;
    }

    void SetTrigger(ProcTrigger value) => (trigger, isSubjTrigger) = (value, ProcessUtils.IsBulletAttackTrigger(value));
}

/// <summary>For what counts only after the battle: more experience, more money.</summary>
public sealed class ProcOpeNop : ProcOpe
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result,
        ProcMethod method) =>
        true;
}
